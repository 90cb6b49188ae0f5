#pragma once

// Requests to all shops but the mall: the carry shop beside the player's bag, the mystery shop with its cards, and the
// sale of single goods that a window needs.
struct ShopMessages {
    static void CG_OPEN_CARRYSHOP();
    static void CG_BUY_GOODS(int goodsId); // from the carry shop
    static void CG_OPEN_MISTERYSHOP();
    static void CG_REFRESH_MISTERYSHOP();
    static void CG_BUY_MISTERYSHOP_GOODS(int slot); // the card, 0 to 5
    static void CG_SINGLE_INFO(int goodsId);        // the answer opens the SingleGoodsBuyPanel
    static void CG_SINGLE_BUY(int goodsId, int count);
};
