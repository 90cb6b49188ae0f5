#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"

// How often the player can still do something today, or has done it: DailyCounterTypes says what each counts.
struct DailyCounterRecord : Object {
    int dataType = 0;
    int times = 0;
    int maxTimes = 0; // what a day begins with

    static Ref<DailyCounterRecord> read(ByteReader& body);
};
