#pragma once
#include "runtime/base/Callback.h"

#include <string>

// What the core and the widgets ask of the game above them. The game fills it in while it starts; what it leaves open
// has the answer that stands here, so every part of the core also runs alone.
struct Host {
    static Host& instance();

    // Kinds of devices, as `platform` names them.
    static constexpr const char* IPHONE = "iPhone";
    static constexpr const char* IPAD = "iPad";
    static constexpr const char* ANDROID = "AND";

    std::string platform = IPHONE; // else the system's own code: "WIN", "MAC", "LNX"
    bool isMobile = true;
    int cacheMax = 30; // items that each of the loader's caches holds
    bool isIPad() const { return platform == IPAD; }

    // Whether the player wants to be asked before this kind of spending, and what he ticked in the question itself.
    Callback<bool(const std::string& key)> getCheckOption;
    Callback<void(const std::string& key, bool ask)> setCheckOption;

    Callback<void()> sendPing;                // the request that the server answers with its time
    Callback<void()> hideItemTip;             // when a window closes
    Callback<void()> collectMemory;           // after a scene has been cleared
    Callback<void(const std::string&)> trace; // diagnostic lines that only a debug edition shows

    std::string ownServerId; // where the player's role was born; names from there are shown without their suffix
};
