#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

#include <string>
#include <vector>

// One queue in which the server lets a player wait. A queue is busy from the start of something until its end.
struct CdRecord : Object {
    int id = 0;                         // CdQueueTypes
    int index = 0;                      // within the type; the only queue of a feature has 1
    bool showInBar = false;             // the HUD shows the queue, beside its left edge
    bool opened = false;                // false: the player has still to buy the queue
    int endTime = 0;                    // in server seconds; 0: the player does not wait
    std::vector<PropertyPair> propList; // of a levy: the first value is the general's id in 16 hexadecimal digits

    static Ref<CdRecord> read(ByteReader& body);

    int64_t secondsLeft() const; // negative when the wait is over
    bool isCooling() const { return endTime != 0 && secondsLeft() > 0; }
    bool isFree() const { return opened && !isCooling(); }
};
