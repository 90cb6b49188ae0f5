#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/chat/ChatPartnerRecord.h"

#include <deque>
#include <vector>

class ChatEmotePicker;
class ChatMessageList;
class InputBox;
class ScrollList;

// Shows one private talk, and beside it the heads of all partners with whom the player has one.
class PrivateChatWindow : public WindowPanel {
public:
    PrivateChatWindow();

    struct Head {
        ChatPartnerRecord partner;
        bool isCurrent;
        bool hasNews;
    };
    void setPartners(const std::vector<Head>& heads);
    void showTalk(const ChatPartnerRecord& partner, const std::deque<std::string>& lines, const std::string& typed);
    void appendMessage(const std::string& line); // adds a line to the talk that is shown

    std::string typed() const;
    void open();
    void clear();

    Callback<void(const Long64& partnerId)> selectCallBack;
    Callback<void(const Long64& partnerId)> removeCallBack;
    Callback<void(const std::string& text)> sendCallBack;
    Callback<void()> addFriendCallBack;
    Callback<void()> blackListCallBack;

private:
    void onHead(const Long64& partnerId);
    void send();
    void insertEmote(const std::string& code);

    const Ref<ScrollList> heads_;
    const Ref<BaseTextField> name_;
    const Ref<ChatMessageList> messages_;
    const Ref<InputBox> input_;
    const Ref<ChatEmotePicker> emotes_;
    Long64 removable_; // the partner whose head has the cross that ends the talk
};
