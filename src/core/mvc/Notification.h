#pragma once
#include "runtime/base/Value.h"

#include <cstdint>

// What a subscriber receives.
struct Notification {
    uint32_t name = 0; // the notification's id
    Value body;
    Value type;
    Value::List args; // whatever else the sender gave

    void clear() { *this = Notification(); }
};
