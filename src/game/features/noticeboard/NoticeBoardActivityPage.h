#pragma once
#include "game/features/noticeboard/NoticeBoardActivityRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <vector>

class InputBox;
class NoticeBoardActivityItem;
class ScrollList;

// The rewards for activities and events, and a place for the code of a gift.
class NoticeBoardActivityPage : public Sprite {
public:
    NoticeBoardActivityPage();

    void setActivities(const std::vector<Ref<NoticeBoardActivityRecord>>& rewards);

    Callback<void(int type, int bonusId)> claimCallBack;

private:
    void addGiftCode();
    void sendGiftCode();

    const Ref<ScrollList> list_;
    std::vector<Ref<NoticeBoardActivityItem>> rows_;
    Ref<InputBox> codeInput_; // some editions have none
};
