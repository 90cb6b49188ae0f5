#pragma once
#include "runtime/base/Callback.h"

struct ItemInstanceRecord;

// The card of a draug that the player carries, in the middle of the window. It tells all about the draug and has a
// button for each of DraugItemActions. Taps beside the buttons go to what lies below.
class DraugItemTip {
public:
    static void show(ItemInstanceRecord* draug, const Callback<void(int action)>& chosen);
    static void close();
};
