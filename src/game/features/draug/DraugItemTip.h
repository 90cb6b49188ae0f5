#pragma once
#include "runtime/base/Callback.h"

struct ItemInstanceRecord;

// The card in the middle of the window that tells all about a draug from the bag, and has a button for each of
// DraugItemActions. Taps beside these go to what lies below.
class DraugItemTip {
public:
    static void show(ItemInstanceRecord* draug, const Callback<void(int action)>& chosen);
    static void close();
};
