#pragma once
#include "game/features/mission/MissionStageStates.h"
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"

// A mission: a chapter of battles, which are its stages.
struct MissionRecord : Object {
    int id = 0;
    std::string name;
    int type = 0;     // MissionStageStates::MISSION_NORMAL or MISSION_BEST
    int state = 0;    // MissionStageStates
    int progress = 0; // in percent
    int starCount = 0;
    int starTotal = 0;
    std::string icon;          // for ResourcePaths::getMissionIcon
    int entryLevel = 0;        // of the player
    std::string needPetName;   // a general whom the player must have; empty for nobody
    std::string needQuestName; // a quest that the player must have done

    static Ref<MissionRecord> read(ByteReader& body);

    bool isEnterable() const { return MissionStageStates::isEnterable(state); }
};
