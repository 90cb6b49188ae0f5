#pragma once
#include "runtime/base/Bytes.h"

#include <vector>

// Generals who belong together: whoever has the members can hire the others. All are ids of templates.
struct TavernCollectionRecord {
    int collectId = 0;
    std::vector<int> memberIds;
    std::vector<int> rewardIds;

    static TavernCollectionRecord read(ByteReader& body) {
        const auto id = [](ByteReader& from) { return from.readInt(); };
        return {body.readInt(), body.readList(id), body.readList(id)};
    }
};
