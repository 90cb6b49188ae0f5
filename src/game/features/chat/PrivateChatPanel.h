#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/chat/ChatPartnerRecord.h"

#include <deque>
#include <map>

class PrivateChatWindow;

// Private talks with any number of players, of which the window shows one. They last until the player leaves the game.
// Only the server's answer to ChatController::openPrivateChat opens the window.
class PrivateChatPanel : public WindowView {
public:
    PrivateChatPanel();

    // Whoever is in the middle of a sentence to somebody else goes on with it, unless he wants to talk with this one.
    void openPartner(const ChatPartnerRecord& partner, bool isWanted);
    bool isPartner(const Long64& roleId) const { return talks_.contains(roleId); }
    void appendMessage(const Long64& partnerId, const std::string& line); // rich text, of a partner

    void clear() override;

private:
    struct Talk {
        ChatPartnerRecord partner;
        std::deque<std::string> lines;
        std::string typed;    // and not sent yet
        bool hasNews = false; // the player has not seen its last lines
    };

    void onShow() override;
    void onClose() override;
    void leave();
    void select(const Long64& partnerId);
    void showHeads();
    void remove(const Long64& partnerId);
    void send(const std::string& text);
    void askToBlackList();

    const Ref<PrivateChatWindow> window_;
    std::map<Long64, Talk> talks_;
    Long64 current_; // whose talk the window shows
};
