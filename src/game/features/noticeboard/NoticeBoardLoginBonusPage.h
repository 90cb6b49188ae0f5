#pragma once
#include "game/features/noticeboard/NoticeBoardEntryRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <vector>

class LoginBonusDayItem;

// The days of the login bonus, four in a row.
class NoticeBoardLoginBonusPage : public Sprite {
public:
    NoticeBoardLoginBonusPage();

    void setDays(const std::vector<Ref<NoticeBoardEntryRecord>>& days, int loginBonusTimes);

    Callback<void(int type, int bonusId)> claimCallBack;

private:
    std::vector<Ref<LoginBonusDayItem>> cells_;
};
