#pragma once
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class CheckBox;

// An hour at which the boss of the guild can come, with a box to choose it.
class GuildBossTimeOption : public Sprite {
public:
    GuildBossTimeOption(int slot, int weekday, int hour); // Monday is 1

    const int slot; // the server's number for the hour

    void updateView(int firstSlot, int secondSlot, bool isThisWeek); // no box is ticked
    void setLocked(bool lock);                                       // a tick can still be taken away
    // The boss comes at this hour: its box is ticked, or the hour was chosen before and has passed.
    bool selected() const;

    Callback<void()> selectCallBack; // the player has tapped the box

private:
    bool isPassed() const; // in this week

    const int weekday_;
    const int hour_;
    const Ref<CheckBox> box_;
    const Ref<BaseTextField> mark_;
    bool isThisWeek_ = false;
    bool isBossTime_ = false;
};
