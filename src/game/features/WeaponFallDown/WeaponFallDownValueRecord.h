#pragma once
#include "runtime/base/Bytes.h"

// How many pieces the player has that fit any divine weapon of a colour.
struct WeaponFallDownValueRecord {
    int colorType = 0;
    int pieceCount = 0;

    static WeaponFallDownValueRecord read(ByteReader& body) { return {body.readByte(), body.readInt()}; }
};
