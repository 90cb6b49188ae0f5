#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// One choice in a talk with an NPC.
struct NpcFunctionRecord {
    std::string title;
    int functionId = 0; // its kind: 3 is something that the NPC does for the player, all others are quests
    int id = 0;         // of the quest
    int status = 0;     // how the quest stands, see QuestConstants
    int label = 0;      // the quest's kind, or what the NPC does, see OperationAvailability
    int npcFuncParam = 0;

    static NpcFunctionRecord read(ByteReader& body) {
        return {body.readUTF(), body.readShort(), body.readInt(), body.readShort(), body.readByte(), body.readInt()};
    }
};
