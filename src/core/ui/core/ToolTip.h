#pragma once
#include "runtime/base/Callback.h"

#include <string>
#include <utility>
#include <vector>

class DisplayObject;

// A framed box with up to eight lines, shown while something is held.
class ToolTip {
public:
    using Lines = std::vector<std::string>;

    static void show(const std::string &line, bool atPointer = false, bool wordWrap = true, bool follow = false);
    static void show(const Lines &lines, bool atPointer = false, bool wordWrap = true, bool follow = false);
    static void showPos(const Lines &lines, DisplayObject *target); // just above it
    static void hide();
    static bool isShowing();
    static void move(); // the pointer has moved
};

// A short list of choices at a point. A row is chosen when it is touched.
class PopupMenu {
public:
    using Items = std::vector<std::pair<std::string, int>>; // text and value

    static void show(const Items &items, int x, int y, const Callback<void(int value)> &chosen);
    static void hide();
    static bool isShowing();
};
