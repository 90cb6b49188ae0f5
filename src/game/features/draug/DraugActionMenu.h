#pragma once
#include "runtime/base/Callback.h"

// What the player can do with a draug that a general's weapon wears: a list of DraugItemActions beside it. Taps beside
// the list go to what lies below.
class DraugActionMenu {
public:
    static void show(const Callback<void(int action)>& chosen); // on the side of the window where the finger is
    static void close();
};
