#pragma once
#include "game/features/chat/ChatPartnerRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

// The head of a partner in the list of private talks, with his name below it.
class PrivateChatPartnerHead : public Sprite {
public:
    PrivateChatPartnerHead(const ChatPartnerRecord& partner, bool isCurrent, bool hasNews);

    void showRemoveButton(); // a cross on the corner, which ends the talk

    Callback<void()> selectCallBack;
    Callback<void()> removeCallBack;
};
