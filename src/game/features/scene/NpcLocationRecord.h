#pragma once
#include "runtime/base/Bytes.h"

// An NPC, and the building where the NPC stands.
struct NpcLocationRecord {
    int sceneId = 0;
    int buildingId = 0;
    int npcId = 0;

    static NpcLocationRecord read(ByteReader& body) { return {body.readInt(), body.readInt(), body.readInt()}; }

    bool operator==(const NpcLocationRecord&) const = default;
};
