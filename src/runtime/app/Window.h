#pragma once
#include "runtime/base/Ref.h"

#include <memory>
#include <string>

class Stage;

// A real window that shows a stage and feeds it with pointer and keyboard. The loop serves it as long as it lives.
class Window {
public:
    Window(Stage &stage, const std::string &title);
    ~Window();

    // Whether this machine has a screen to open a window on.
    static bool possible();

private:
    struct State;
    std::unique_ptr<State> state_;
};
