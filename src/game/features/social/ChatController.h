#pragma once
#include "game/frame/NotBuilt.h"

class ChatController : public UnbuiltController {
public:
    void appendMessage(const std::string&, int /*channel*/, bool /*force*/ = false) {
        notBuilt("ChatController::appendMessage");
    }
    std::string formatChannelLine(int /*channel*/, const std::string& text) const { // with the channel's name before it
        notBuilt("ChatController::formatChannelLine");
        return text;
    }
    void linkClickHandler(const std::string&) { notBuilt("ChatController::linkClickHandler"); }
    void sendChatMessage(int /*channel*/, const std::string& /*text*/, const std::string& /*html*/) {
        notBuilt("ChatController::sendChatMessage");
    }
};
