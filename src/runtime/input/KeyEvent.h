#pragma once

// The codes of keys that are no letter or digit. A letter's code is its capital, a digit's its character.
namespace Key {
constexpr int BACKSPACE = 8, TAB = 9, ENTER = 13, SHIFT = 16, CONTROL = 17, ESCAPE = 27, SPACE = 32;
constexpr int PAGE_UP = 33, PAGE_DOWN = 34, END = 35, HOME = 36, LEFT = 37, UP = 38, RIGHT = 39, DOWN = 40;
constexpr int DELETE = 46, F1 = 112, BACK = 0x01000016; // Back is the phone's own key
} // namespace Key

struct KeyEvent {
    bool down = true;
    int code = 0;
    bool ctrl = false;
    bool shift = false;
    bool alt = false;
    // A listener sets this to stop what the system would do by itself: leave the application on Back.
    mutable bool prevented = false;
};
