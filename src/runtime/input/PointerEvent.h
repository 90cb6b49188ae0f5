#pragma once
#include "runtime/display/Geometry.h"

class DisplayObject;

// What the finger or mouse does. Down, any number of moves, up, and then a tap when press and release had the same
// target.
struct PointerEvent {
    enum Kind { DOWN, MOVE, UP, TAP, DOUBLE_TAP };

    Kind kind = DOWN;
    Point position;                  // on the stage
    DisplayObject* target = nullptr; // the innermost object that takes the pointer there; at least the stage
    bool ctrl = false;
    bool shift = false;
    // A listener sets this to keep the event from the containers further out, and from the stage's own listeners.
    mutable bool stopped = false;
};
