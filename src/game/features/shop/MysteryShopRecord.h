#pragma once
#include "game/data/ShopGoodsRecord.h"

#include <string>

// What the mystery shop has for one player.
struct MysteryShopRecord {
    static constexpr int CARDS = 6;

    std::string player;  // who may buy these goods; other players have others on the same cards
    int askedAt = 0;     // when the server was last asked, in seconds of its clock
    int refreshTime = 0; // when new goods come, in seconds of the server's clock
    std::vector<Ref<ShopGoodsRecord>> goods{};
    bool isChanging = false;            // nobody knows the goods now: others are coming
    int bought = 0;                     // a bit for each card
    std::vector<std::string> records{}; // lines about what other players have bought

    bool isBought(int card) const { return bought >> card & 1; }
};
