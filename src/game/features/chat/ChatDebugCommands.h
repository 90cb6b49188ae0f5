#pragma once
#include <string>
#include <vector>

// Commands to the client itself, for those who look for a fault on a player's device: "~~!dbgshow", typed into the
// chat, opens the log.
struct ChatDebugCommands {
    static void run(const std::vector<std::string>& words); // in lower case; an unknown command does nothing
};
