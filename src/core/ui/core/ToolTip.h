#pragma once
#include <string>
#include <vector>

class DisplayObject;

// A framed box with up to eight lines of rich text, which shows while a finger holds something. Every tap hides the
// box.
class ToolTip {
public:
    using Lines = std::vector<std::string>;

    // Near the top of the window, or where the finger is.
    static void show(const std::string& line, bool atPointer = false, bool wordWrap = true, bool follow = false);
    static void show(const Lines& lines, bool atPointer = false, bool wordWrap = true, bool follow = false);
    static void showPos(const std::string& line, DisplayObject* target); // just above the target
    static void showPos(const Lines& lines, DisplayObject* target);
    static void hide();
    static bool isShowing();
    static void move(); // to be called when the pointer has moved
};
