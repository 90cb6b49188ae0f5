#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/noticeboard/NoticeBoardActivityRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;

// A reward for an activity or an event. A tap on the row claims the reward when that is possible; a tap on the picture
// tells what the reward is.
class NoticeBoardActivityItem : public Sprite, public IClickable {
public:
    static constexpr int HEIGHT = 151;

    NoticeBoardActivityItem();

    void setData(const Ref<NoticeBoardActivityRecord>& reward); // the same again shows its changes
    void onClick() override;

    Callback<void(int type, int bonusId)> claimCallBack;

private:
    class ActivityIconBox;

    void showStatus();
    void showTip() const;

    Ref<NoticeBoardActivityRecord> data_;
    const Ref<Sprite> content_ = make<Sprite>();
    Ref<ActivityIconBox> icon_;
    Ref<BaseTextField> title_, time_, desc_, status_;
};
