#pragma once
#include "game/features/scene/SceneNpcRecord.h"
#include "runtime/base/Ref.h"

#include <vector>

// A building of a scene: a spot to which the hero can run, and where NPCs stand.
struct SceneBuildingRecord : Object {
    int id = 0;
    int functionId = 0; // SceneTypeIds::FUNC_...: what opens when the hero arrives
    int funcParam = 0;
    int x = 0; // on the map of 1200 x 768
    int y = 0;
    std::vector<SceneNpcRecord> npcs;
    std::string buildImg; // the picture of its sign; some buildings have none

    static Ref<SceneBuildingRecord> read(ByteReader& body);

    const SceneNpcRecord* getNpc(int npcId) const; // nothing when the NPC stands elsewhere
};
