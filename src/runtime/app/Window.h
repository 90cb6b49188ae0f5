#pragma once
#include "runtime/base/Ref.h"

#include <string>

class Stage;

// A real window that shows a stage and feeds it with pointer and keyboard. The loop serves it as long as it lives. It
// opens at the stage's size and in its pixels, twice as many on a dense screen. At any other size that the user or the
// system gives it, it shows the whole stage as large as it fits in, just as sharp.
//
// Escape plays the Back key of a phone that has one: unless a listener prevents it, it leaves the application, as
// closing the window does.
class Window {
public:
    Window(Stage& stage, const std::string& title); // throws std::runtime_error where no window can be opened
    ~Window();

    // Whether this machine has a screen to open a window on.
    static bool possible();

private:
    struct State;
    Ref<State> state_;
};
