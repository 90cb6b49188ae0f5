#pragma once
#include "game/data/ShopGoodsRecord.h"

#include <string>

// What the mystery shop has for one player.
struct MysteryShopRecord {
    static constexpr int CARDS = 6;

    std::string player;  // whose it is; goods are bought by their place, so another player's must never be shown
    int askedAt = 0;     // seconds of the server, as below
    int refreshTime = 0; // new goods come then
    std::vector<Ref<ShopGoodsRecord>> goods{};
    int bought = 0;                     // a bit for each card
    std::vector<std::string> records{}; // what others have bought

    bool isBought(int card) const { return bought >> card & 1; }
};
