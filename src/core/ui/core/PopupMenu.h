#pragma once
#include "runtime/base/Callback.h"

#include <string>
#include <utility>
#include <vector>

// A short list of choices at a point, above everything. A row is chosen when it is touched.
class PopupMenu {
public:
    using Items = std::vector<std::pair<std::string, int>>; // text and value

    static void show(const Items &items, int x, int y, const Callback<void(int value)> &chosen);
    static void hide();
    static bool isShowing();
};
