#pragma once
#include "core/mvc/IController.h"
#include "game/features/chat/ChatConfig.h"

#include <deque>
#include <map>
#include <vector>

struct ChatPartnerRecord;

// All talk goes through here: what players say becomes lines of the chat box or of a private talk, and what is done
// with a link in a text is decided here, wherever the text stands.
//
//   text->linkTapped.add({this, [](TextField&, const std::string& link) {
//                            controllers().chat().linkClickHandler(link);
//                        }});
class ChatController : public IController {
public:
    // Puts a line of rich text into the chat. The strip of the HUD shows one of several that come at once; with `force`
    // it shows this one.
    void appendMessage(const std::string& line, int channel, bool force = false);
    std::string formatChannelLine(int channel, const std::string& html) const; // with the channel's name before it

    // A link of ChatConfig was tapped. In a line of the chat, that line and its channel can be reported.
    void linkClickHandler(const std::string& payload, int channel = 0, const std::string& line = "");

    void sendMsg(int channel, const std::string& text); // as it was typed; it may be a command to the client

    // The server opens the talk, or not. Not for the player himself, and not during a battle.
    void openPrivateChat(const Long64& roleId);
    void holdPrivateChat(const Long64& roleId); // it waits behind the button of the friends
    bool openHeldPrivateChats();                // all that wait there. False when there are none.

    // ---- What the server says. Contents are what players have typed, escaped.

    void receiveChatMessage(const ChatConfig::Message& message, const std::string& content);
    void receivePrivateMessage(const Long64& partnerId, const std::string& speaker, const std::string& content);
    void onPrivateChatOpened(const ChatPartnerRecord& partner);

    void clear() override;

private:
    // Lines of somebody with whom no talk is open.
    struct Held {
        std::deque<std::string> lines;
        double askedAt = -1e9; // when the server was asked to open it
    };

    void clickMenu(int action, const Long64& roleId, int channel, const std::string& line);
    void callPartner(const Long64& partnerId); // he has written, and the player does not see it yet
    void deliver(const Long64& partnerId);
    void forgetNotice(const Long64& partnerId);

    double stripTime_ = -1e9; // of its last line
    std::map<Long64, Held> held_;
    std::vector<Long64> waiting_;
    Long64 wanted_; // the player himself wants to talk with him
};
