#pragma once
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class CheckBox;

// An hour at which the guild's boss can come.
class GuildBossTimeOption : public Sprite {
public:
    GuildBossTimeOption(int slot, int weekday, int hour); // Monday is 1

    const int slot; // by which the server knows it

    void updateView(int firstSlot, int secondSlot, bool isThisWeek); // nothing is ticked
    void setLocked(bool lock);                                       // a tick can still be taken away
    // It will be one of the two: it is ticked, or was one of them and has passed.
    bool selected() const;

    Callback<void()> selectCallBack; // the player has ticked it, or not any more

private:
    bool isPassed() const; // this week

    const int weekday_;
    const int hour_;
    const Ref<CheckBox> box_;
    const Ref<BaseTextField> mark_;
    bool isThisWeek_ = false;
    bool isBossTime_ = false;
};
