#pragma once
#include "game/features/noticeboard/NoticeBoardActivityRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <vector>

class NoticeBoardActivityItem;
class ScrollList;

// The rewards for activities and events. Where the edition has gift codes, a row to type one stands below.
class NoticeBoardActivityPage : public Sprite {
public:
    NoticeBoardActivityPage();

    void setActivities(const std::vector<Ref<NoticeBoardActivityRecord>>& rewards);

    Callback<void(int type, int bonusId)> claimCallBack;

private:
    const Ref<ScrollList> list_;
    std::vector<Ref<NoticeBoardActivityItem>> rows_;
};
