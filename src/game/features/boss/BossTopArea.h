#pragma once
#include "game/features/boss/WorldBossRecords.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;
class ProgressBar;

// Who the boss is, how much life he has left, and how long he stays.
class BossTopArea : public Sprite {
public:
    BossTopArea();

    void setBoss(const WorldBossInfoRecord& boss);
    void updateHp(int currentHp);
    void playHit(int damage, double delay, double riseTime); // takes it from the bar, and shows it above
    void setTimeLeft(const std::string& time);               // empty before he can be attacked

private:
    const Ref<LoadImage> head_;
    const Ref<BaseTextField> name_, time_;
    const Ref<ProgressBar> hp_;
    const Ref<Sprite> hits_ = make<Sprite>();
    double barWidth_;
    int maxHp_ = 0;
    int lastHp_ = 0;
};
