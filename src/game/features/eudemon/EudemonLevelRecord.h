#pragma once
#include "runtime/base/Bytes.h"

// One cell of an eudemon's meridian.
struct EudemonLevelRecord {
    int level = 0; // of the eudemon that opens it
    int pos = 0;   // 0 to 8, row by row
    int propId = 0;
    std::string addText;
    bool freeFlag = false; // false: it is locked

    static EudemonLevelRecord read(ByteReader& body) {
        EudemonLevelRecord record;
        record.level = body.readInt();
        record.pos = body.readInt();
        record.propId = body.readInt();
        record.addText = body.readUTF();
        record.freeFlag = body.readInt() != 0;
        return record;
    }
};
