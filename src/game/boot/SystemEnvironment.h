#pragma once
#include "core/Host.h"

class Stage;

// The device: which one it is, how large the game's window is on it, and what it reports by itself: that the
// application leaves the front, the Back key, and errors that nobody has caught.
class SystemEnvironment {
public:
    static constexpr const char* WIN = "WIN";
    static constexpr const char* MAC = "MAC";
    static constexpr const char* LNX = "LNX";
    static constexpr const char* AND = Host::ANDROID;
    static constexpr const char* IPHONE = Host::IPHONE; // also every tablet of that maker with a dense screen
    static constexpr const char* IPAD = Host::IPAD;
    static inline const std::string& PLATFORM = Host::instance().platform; // one of these

    static bool isIPad() { return Host::instance().isIPad(); }
    static bool isMobile() { return Host::instance().isMobile; }
    static inline double appScale = 1; // pixels of the screen to a design unit

    // Once, before anything is built on the stage. Fits the window to the screen (StageLayers::WIN_WIDTH ...), and
    // gives the core what it asks of the device (Host).
    static void init(Stage& stage);
    static void checkPlayerVersion(Stage& stage); // the first half of `init`: finds out the device, and fits the window

    static int cacheMax(); // how many files the loader may remember
    static void GC();      // to be called after a scene: frees what only that scene needed
};
