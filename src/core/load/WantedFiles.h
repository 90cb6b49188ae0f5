#pragma once
#include "core/load/LoadItem.h"
#include "runtime/display/DisplayObject.h"

// Files that a bad line has kept away, and that something on the display still wants. Each is asked for again whenever
// that is worth an attempt, as long as its owner is on the display. For an owner that has left the display, they are
// asked for when it comes back.
class WantedFiles {
public:
    // For whoever has just heard that a file has failed: `again` is called once, to load it. A file that does not exist
    // is never asked for again. A second wish of the same object replaces the first.
    static void askAgain(DisplayObject& owner, const LoadItem& failed, const Callback<void()>& again);
};
