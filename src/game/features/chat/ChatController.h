#pragma once
#include "core/mvc/IController.h"
#include "game/features/chat/ChatConfig.h"

#include <deque>
#include <map>
#include <vector>

struct ChatPartnerRecord;

// All talk goes through here. What players say becomes lines of the chat box or of a private talk. A tap on a link is
// answered here as well, wherever the text with the link stands.
//
//   text->linkTapped.add({this, [](TextField&, const std::string& link) {
//                            controllers().chat().linkClickHandler(link);
//                        }});
class ChatController : public IController {
public:
    // Puts a line of rich text into the chat. Of several lines that come at once, the strip of the HUD shows the first
    // one and those with `force`.
    void appendMessage(const std::string& line, int channel, bool force = false);
    std::string formatChannelLine(int channel, const std::string& html) const; // begins with the channel's name

    // The player has tapped a link of ChatConfig. When it stands in a line of the chat, he can report that line.
    void linkClickHandler(const std::string& payload, int channel = 0, const std::string& line = "");

    void sendMsg(int channel, const std::string& text); // words as typed; they may be a command to the client

    // Asks the server to open the talk with another player. During a battle, the player is told to wait.
    void openPrivateChat(const Long64& roleId);
    void holdPrivateChat(const Long64& roleId); // the talk waits behind the HUD's button for friends
    bool openHeldPrivateChats();                // opens all talks that wait there; false when there are none
    void refreshFriendNotice() const;           // marks that button as long as somebody waits for the player

    // ---- What the server says. Contents are the words that players have typed, escaped.

    void receiveChatMessage(const ChatConfig::Message& message, const std::string& content);
    void receivePrivateMessage(const Long64& partnerId, const std::string& speaker, const std::string& content);
    void onPrivateChatOpened(const ChatPartnerRecord& partner);

    void clear() override;

private:
    // Lines of a partner whose talk is not open.
    struct Held {
        std::deque<std::string> lines;
        double askedAt = -1e9; // when the server was last asked to open the talk
    };

    void clickMenu(int action, const Long64& roleId, int channel, const std::string& line);
    void callPartner(const Long64& partnerId); // a partner has written, and his talk is not open
    void deliver(const Long64& partnerId);
    void forgetNotice(const Long64& partnerId);

    double stripTime_ = -1e9; // when the strip has got its last line
    std::map<Long64, Held> held_;
    std::vector<Long64> waiting_; // partners whose talks wait behind the button for friends
    Long64 wanted_;               // the partner with whom the player himself has asked to talk
};
