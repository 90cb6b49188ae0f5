#pragma once
#include "runtime/base/Bytes.h"

// What refining can make of one property of a draug.
struct DraugRefreshValueRecord {
    int draugType = 0;
    int propKey = 0; // the property's key and one more digit: 1 for plain values, 2 for hundredths of a percent
    double maxValue = 0;
    double minValue = 0;

    static DraugRefreshValueRecord read(ByteReader& body) {
        return {body.readShort(), body.readInt(), body.readFloat(), body.readFloat()};
    }
};
