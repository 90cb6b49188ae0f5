#pragma once
#include "runtime/base/Callback.h"

// The file that says where the chosen game server listens.
struct GameServerConfig {
    // Sets ResourceStore::SERVER_IP and SERVER_PORTS. Something else than such a file counts as failed too.
    // Only the last request is answered.
    static void load(const Callback<void()>& done, const Callback<void()>& failed, bool useCookies = false);
    static void forget(); // back to the start screen: whoever waits is not answered any more
};
