#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/chat/ChatPartnerRecord.h"

#include <deque>
#include <vector>

class ChatEmotePicker;
class ChatMessageList;
class InputBox;
class ScrollList;

// One private talk, and beside it the heads of all with whom there is one.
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
    void appendMessage(const std::string& line); // to the talk that shows

    std::string typed() const;
    void open();
    void clear();

    Callback<void(const Long64& partnerId)> selectCallBack;
    Callback<void(const Long64& partnerId)> removeCallBack;
    Callback<void(const std::string& text)> sendCallBack;
    Callback<void()> addFriendCallBack;
    Callback<void()> blackListCallBack;

private:
    void send();
    void insertEmote(const std::string& code);

    const Ref<ScrollList> heads_;
    const Ref<BaseTextField> name_;
    const Ref<ChatMessageList> messages_;
    const Ref<InputBox> input_;
    const Ref<ChatEmotePicker> emotes_;
};
