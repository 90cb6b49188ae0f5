#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/noticeboard/NoticeBoardEntryRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// One day of the login bonus. A tap tells what the reward is, and claims it when that is possible.
class LoginBonusDayItem : public Sprite, public IClickable, public ILongPressTip {
public:
    static constexpr double SIZE = 128; // of the picture, without the words below

    LoginBonusDayItem();

    void setData(const Ref<NoticeBoardEntryRecord>& day, int loginBonusTimes);

    Callback<void(int type, int bonusId)> claimCallBack;

    void onClick() override;
    void showLongPressTip() override {}
    void hideLongPressTip() override;

private:
    Ref<NoticeBoardEntryRecord> data_;
    bool isClaimable_ = false;
    const Ref<SkinBitmap> coin_;
    const Ref<SkinBitmap> border_;
    const Ref<BaseTextField> text_;
};
