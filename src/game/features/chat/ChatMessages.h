#pragma once
#include "core/data/Long64.h"

#include <string>

// What the player says in the chat and in private talks. Channels are those of ChatConfig.
struct ChatMessages {
    static void CG_CHAT_MSG(int channel, const std::string& text);
    static void CG_PRIVATECHAT_PANEL(const Long64& roleId); // the answer opens the talk with that player
    static void CG_PRIVATECHAT_MSG(const Long64& roleId, const std::string& text);
    static void CG_REPORT_PLAYER(const Long64& roleId, int channel, const std::string& line);
};
