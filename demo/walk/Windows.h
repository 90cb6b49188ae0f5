#pragma once
#include "demo/walk/Walker.h"

#include <functional>
#include <string>
#include <vector>

// A window or scene as the ViewManager calls it, how it is opened, and how it is left.
struct Window {
    std::string name;
    std::function<void(Walker&)> open, close;
    bool isCalled = false; // the server opens it, each time that it says what belongs to it

    static const std::vector<Window>& all();      // EveryWindow.cpp has the list
    static const std::vector<Window>& journeys(); // scenes to which others lead
};
