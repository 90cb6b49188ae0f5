#pragma once

// The type is the one with which the server has opened the mall.
struct MallMessages {
    static void CG_OPEN_MALL(int mallType);
    static void CG_BUY_MALL_ITEM(int mallType, int goodsId); // buys one piece
};
