#pragma once
#include "runtime/base/Bytes.h"

// A step of the ladder on which the twelve heroes wait.
struct OilEquipIconRecord {
    int icon = 0; // a picture that no window shows
    int id = 0;   // number of the step, from 1

    static OilEquipIconRecord read(ByteReader& body) { return {body.readByte(), body.readByte()}; }
};
