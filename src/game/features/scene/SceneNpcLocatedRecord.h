#pragma once
#include "game/features/scene/NpcLocationRecord.h"
#include "game/features/scene/SceneNpcRecord.h"

// A mysterious NPC, who comes to a building for a while.
struct SceneNpcLocatedRecord {
    SceneNpcRecord npc;
    NpcLocationRecord location;

    static SceneNpcLocatedRecord read(ByteReader& body);
};
