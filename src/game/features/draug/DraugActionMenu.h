#pragma once
#include "runtime/base/Callback.h"

// The menu of a draug that lives in a general's weapon, with one row for each of DraugItemActions. Taps beside the menu
// go to what lies below.
class DraugActionMenu {
public:
    static void show(const Callback<void(int action)>& chosen); // on the half of the window where the finger is
    static void close();
};
