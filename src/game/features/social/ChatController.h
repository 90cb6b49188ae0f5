#pragma once
#include "core/data/Long64.h"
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
    void sendMsg(int /*channel*/, const std::string& /*text*/, const std::string& /*html*/) {
        notBuilt("ChatController::sendMsg");
    }

    void openPrivateChat(const Long64&) { notBuilt("ChatController::openPrivateChat"); }
    // With those who wrote during a battle. False when there are none.
    bool openHeldPrivateChats() {
        notBuilt("ChatController::openHeldPrivateChats");
        return false;
    }
};
