#pragma once
#include "runtime/base/Callback.h"

#include <string>
#include <utility>
#include <vector>

class DisplayObject;

// A short list of choices at a point, above everything. A row is chosen when it is touched.
class PopupMenu {
public:
    using Items = std::vector<std::pair<std::string, int>>; // text and value

    static void show(const Items& items, int x, int y, const Callback<void(int value)>& chosen);
    // Above an object, or at its side where there is no room: rows under the finger would take a second tap.
    static void showBeside(const Items& items, const DisplayObject& object, const Callback<void(int value)>& chosen);
    static void showAtPointer(const Items& items, const Callback<void(int value)>& chosen); // beside it, just so
    static void hide();
    static bool isShowing();
};
