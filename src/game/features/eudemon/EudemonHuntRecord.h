#pragma once
#include "game/features/eudemon/EudemonConstants.h"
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
        if (record.cell < 0 || record.cell >= EudemonConstants::MAPGRIDS_NUM)
            throw DataError("the hunt has no cell " + std::to_string(record.cell));
        record.cellMask = body.readInt();
        record.isQuick = body.readBoolean();
        return record;
    }
};
