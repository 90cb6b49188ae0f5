#pragma once
#include "runtime/base/Bytes.h"

// One of the three blessings among which the player chooses.
struct SixArtsValueRecord {
    int index = 0; // 1 to 3
    int value = 0;
    int nextValue = 0;   // at its next level; 0 when there is none
    int nextTipArg1 = 0; // what that takes: in tenths,
    int nextTipArg2 = 0; // and whole

    static SixArtsValueRecord read(ByteReader& body) {
        return {body.readByte(), body.readInt(), body.readInt(), body.readInt(), body.readShort()};
    }
};
