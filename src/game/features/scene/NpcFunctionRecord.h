#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// One choice in a talk with an NPC.
struct NpcFunctionRecord {
    std::string title;
    int functionId = 0; // its kind: 3 is a daily task, the others are quests
    int id = 0;
    int status = 0;
    int label = 0; // of a daily task: the function that it opens, see OperationAvailability
    int npcFuncParam = 0;

    static NpcFunctionRecord read(ByteReader& body) {
        return {body.readUTF(), body.readShort(), body.readInt(), body.readShort(), body.readByte(), body.readInt()};
    }
};
