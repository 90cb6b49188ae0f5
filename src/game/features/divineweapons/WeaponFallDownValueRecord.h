#pragma once
#include "runtime/base/Bytes.h"

// How many of the pieces that fit everywhere it takes to raise a divine weapon of a colour by one level.
struct WeaponFallDownValueRecord {
    int colorType = 0;
    int pieceCount = 0;

    static WeaponFallDownValueRecord read(ByteReader& body) { return {body.readByte(), body.readInt()}; }
};
