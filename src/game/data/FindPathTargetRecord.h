#pragma once
#include "runtime/base/Bytes.h"

// Where the hero walks by himself, for SceneController::findway.
struct FindPathTargetRecord {
    int targetType = 0; // SceneTypeIds::FIND_PATH_NPC, FIND_PATH_MISSION or FIND_PATH_FUNCTION
    int targetId = 0;   // the NPC or function
    int sceneId = 0;    // the city that has the building
    int buildingId = 0;
    int missionId = 0;

    static FindPathTargetRecord read(ByteReader& body) {
        return {body.readShort(), body.readInt(), body.readInt(), body.readInt(), body.readInt()};
    }
};
