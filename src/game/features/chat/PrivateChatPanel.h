#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/chat/ChatPartnerRecord.h"

#include <deque>
#include <map>

class PrivateChatWindow;

// Keeps the private talks with other players until the player leaves the game, and opens the window that shows one of
// them. Only the server's answer to ChatController::openPrivateChat opens it.
class PrivateChatPanel : public WindowView {
public:
    PrivateChatPanel();

    // Shows the talk with this partner. When the player is typing to somebody else, he goes on with that, unless he has
    // asked for this talk himself.
    void openPartner(const ChatPartnerRecord& partner, bool isWanted);
    bool isPartner(const Long64& roleId) const { return talks_.contains(roleId); }
    // The partner has to be known already; the line is rich text.
    void appendMessage(const Long64& partnerId, const std::string& line);

private:
    struct Talk {
        ChatPartnerRecord partner;
        std::deque<std::string> lines;
        std::string typed;    // words that the player has not sent yet
        bool hasNews = false; // the player has not seen the last lines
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
    Long64 current_; // the partner whose talk the window shows
};
