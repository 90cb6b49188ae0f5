#pragma once
#include "runtime/base/Bytes.h"

// One of the three friends of winter, of whom the player chooses one. Each makes him stronger in another way.
struct SixArtsValueRecord {
    int index = 0; // 1 to 3
    int value = 0;
    int nextValue = 0;   // the value at the next level; 0 when there is none
    int nextTipArg1 = 0; // tenths of a percent in every art that the next level needs
    int nextTipArg2 = 0; // culture that the next level needs

    static SixArtsValueRecord read(ByteReader& body) {
        return {body.readByte(), body.readInt(), body.readInt(), body.readInt(), body.readShort()};
    }
};
