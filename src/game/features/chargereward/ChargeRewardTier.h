#pragma once
#include "game/data/ItemInstanceRecord.h"

#include <string>
#include <vector>

// A tier of the charge rewards: the items for whoever has paid so much in all.
struct ChargeRewardTier {
    int page = 0; // from 1
    int need = 0; // the sum of all payments
    std::string description;
    std::vector<Ref<ItemInstanceRecord>> items;

    static ChargeRewardTier read(ByteReader& body) {
        ChargeRewardTier tier;
        tier.page = body.readShort();
        tier.need = body.readInt();
        tier.description = body.readUTF();
        tier.items = body.readList(ItemInstanceRecord::read);
        return tier;
    }
};
