#pragma once
#include "game/features/boss/WorldBossRecords.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;
class ProgressBar;

// The boss's name and head, the life that is left of him, and the time until he goes.
class BossTopArea : public Sprite {
public:
    BossTopArea();

    void setBoss(const WorldBossInfoRecord& boss);
    void updateHp(int currentHp);
    void playHit(int damage, double delay, double riseTime); // the bar drops, and the damage rises from it
    void setTimeLeft(const std::string& time);               // empty: there is none to show

private:
    const Ref<LoadImage> head_;
    const Ref<BaseTextField> name_, time_;
    const Ref<ProgressBar> hp_;
    const Ref<Sprite> hits_ = make<Sprite>();
    double barWidth_;
    int maxHp_ = 0;
    int lastHp_ = 0;
};
