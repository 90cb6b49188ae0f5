#pragma once
#include "game/features/eudemon/EudemonConstants.h"
#include "runtime/base/Bytes.h"

// Where the player is on the map of the hunt, and what has been found so far.
struct EudemonHuntRecord {
    std::vector<int> counts;      // tokens of each of the 16 cells
    std::vector<int> lockedCells; // cells to which the way from the player's cell is locked
    int cell = 0;                 // where the player is
    int cellMask = 0;             // a bit for each cell that is in colour
    bool isQuick = false;         // new tokens show at once, and do not fly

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
