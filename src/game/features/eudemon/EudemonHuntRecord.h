#pragma once
#include "runtime/base/Bytes.h"

// The board of the hunt.
struct EudemonHuntRecord {
    std::vector<int> counts;      // fragments in each of the 16 cells
    std::vector<int> lockedCells; // to which the way from the present cell is locked
    int cell = 0;                 // the present one
    int cellMask = 0;             // a bit for each cell that is in colour
    bool isQuick = false;         // nothing flies

    static EudemonHuntRecord read(ByteReader& body) {
        EudemonHuntRecord record;
        record.counts = body.readList(&ByteReader::readInt);
        record.lockedCells = body.readList(&ByteReader::readInt);
        record.cell = body.readInt();
        record.cellMask = body.readInt();
        record.isQuick = body.readBoolean();
        return record;
    }
};
