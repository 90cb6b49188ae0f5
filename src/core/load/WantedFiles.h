#pragma once
#include "core/load/LoadItem.h"
#include "runtime/display/DisplayObject.h"

// What could not be had because the line was bad, and is still wanted by something that shows it. It is asked for again
// some seconds later and from then on every few seconds, as long as it can be seen; what is hidden asks when it is
// shown again.
class WantedFiles {
public:
    // For whoever has just heard that a file has failed: `again` is called once, to load it. A file that does not exist
    // is never asked for again. A second wish of the same object replaces the first.
    static void askAgain(DisplayObject& owner, const LoadItem& failed, const Callback<void()>& again);
};
