#pragma once
#include "demo/walk/Walker.h"

#include <functional>
#include <string>
#include <vector>

// A window or scene as the ViewManager calls it, how it is opened, and how it is left.
struct WindowVisit {
    std::string name;
    std::function<void(Walker&)> open, close;
    bool isCalled = false; // the server opens it, each time that it says what belongs to it

    static const std::vector<WindowVisit>& all();      // EveryWindow.cpp has the list
    static const std::vector<WindowVisit>& journeys(); // scenes to which others lead
};

// What the client and the server beside it hold in memory, without the caches: these have a limit, which some players
// reach late.
double heldMegabytes();
