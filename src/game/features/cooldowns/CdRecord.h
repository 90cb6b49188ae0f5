#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

#include <string>
#include <vector>

// One queue in which the server lets a player wait. It is busy from the start of something until its end.
struct CdRecord : Object {
    int id = 0;                         // CdQueueTypes
    int index = 0;                      // within its type; a feature that has but one queue asks for 1
    bool showInBar = false;             // beside the left edge of the HUD
    bool opened = false;                // else it has still to be bought
    int endTime = 0;                    // in server seconds; 0: nothing runs
    std::vector<PropertyPair> propList; // of a levy: the first value is the general's id in 16 hexadecimal digits

    static Ref<CdRecord> read(ByteReader& body);

    int64_t secondsLeft() const; // negative when it is over
    bool isCooling() const { return endTime != 0 && secondsLeft() > 0; }
    bool isFree() const { return opened && !isCooling(); }
};
