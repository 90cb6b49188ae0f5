#pragma once
#include "game/frame/NotBuilt.h"
#include "runtime/base/Text.h"

struct ChatConfig {
    static constexpr int CHANNEL_ALL = 0;

    // The server's links, "[l 1;00000000000000ab;Ann]", as links that can be tapped.
    static std::string formatLinkForClient(const std::string& text) {
        if (hasPart(text, "[l "))
            notBuilt("ChatConfig::formatLinkForClient");
        return text;
    }
};
