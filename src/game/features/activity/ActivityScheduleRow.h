#pragma once
#include "game/features/activity/ActivityRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class Button;
class CheckBox;
class LoadImage;

// One activity: when it takes place, whether it runs, and a button to take part. Before it runs, players with that
// privilege can send a doll, which is a double that takes part in the player's place.
class ActivityScheduleRow : public Sprite {
public:
    static constexpr int HEIGHT = 140;

    ActivityScheduleRow();

    void setData(const Ref<ActivityRecord>& activity); // the same again shows its changes

    Callback<void(int activityId)> joinCallBack;

private:
    void showState();
    void onDoll();
    void showDollTip() const;

    Ref<ActivityRecord> data_;
    const Ref<LoadImage> icon_;
    const Ref<BaseTextField> title_, time_, desc_, state_;
    const Ref<Button> startBtn_;
    const Ref<Button> wencaiBtn_; // the ranking of the debate
    const Ref<CheckBox> dollCheckBox_;
    int lastWatchSecond_ = 0; // when a doll was last sent or called back, by the server's clock
};
