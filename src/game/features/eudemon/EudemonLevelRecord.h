#pragma once
#include "runtime/base/Bytes.h"

// One cell of an eudemon's meridian.
struct EudemonLevelRecord {
    int level = 0; // the eudemon's level that opens the cell
    int pos = 0;   // 0 to 8, row by row
    int propId = 0;
    std::string addText;
    bool freeFlag = false; // false: the cell is locked, and stays when the others are made anew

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
