#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"

// How often the player can still do something today, or how often he has done it.
struct DailyCounterRecord : Object {
    int dataType = 0; // DailyCounterTypes
    int times = 0;
    int maxTimes = 0; // the number with which a day begins

    static Ref<DailyCounterRecord> read(ByteReader& body);
};
