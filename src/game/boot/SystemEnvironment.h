#pragma once
#include "game/frame/NotBuilt.h"

class Stage;

// The device: which one it is, how large the game's window is on it, and what it reports. `init` gives the stage the
// size of that window, in design units.
class SystemEnvironment {
public:
    static void init(Stage &) { notBuilt("SystemEnvironment::init"); } // before anything is built on the stage
    static void GC() { notBuilt("SystemEnvironment::GC"); }            // gives back what memory it can
    static bool isMobile() { return true; }
};
