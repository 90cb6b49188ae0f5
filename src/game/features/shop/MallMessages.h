#pragma once

// The server has several malls. Each request names the one that is meant: MallController::mallType.
struct MallMessages {
    static void CG_OPEN_MALL(int mallType);
    static void CG_BUY_MALL_ITEM(int mallType, int goodsId); // buys one piece
};
