#pragma once
#include "runtime/base/Signal.h"

#include <string>

// What the client can ask of the machine that it runs on. A window on the desktop plays a phone: its values are set by
// the program's options.
struct Device {
    std::string version = "IOS 1,0,0,0"; // system and runtime version, in the shape "NAME 1,2,3,4"
    double density = 200;                // pixels an inch
    int screenWidth = 960;               // in pixels, the longer side
    int screenHeight = 640;

    static Device& instance();
    bool hasBackKey() const { return version.starts_with("AND"); }

    Signal<> activated;   // the application comes to the front
    Signal<> deactivated; // the application leaves the front
    Signal<> exiting;

    void openUrl(const std::string& url); // in the system's browser; only http and https
    // Opens addresses in the browser's place, in tests and where the platform has a way of its own.
    Callback<void(const std::string&)> urlOpener;

    void copyText(const std::string& text);
    std::string pastedText() const;
    void exit(); // says so through `exiting`, then ends the loop
};
