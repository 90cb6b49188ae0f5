#pragma once
#include "runtime/base/Bytes.h"

// The colour of a gem that a general wears.
struct JewelSlotRecord {
    int tmplId = 0;
    int colorType = 0; // see QualityColors

    static JewelSlotRecord read(ByteReader& body) {
        const int tmplId = body.readInt();
        return {tmplId, body.readInt()};
    }
};
