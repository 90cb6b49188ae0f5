#pragma once
#include "game/features/blackhouse/BlackHouseCounter.h"

class Button;

// The player's lives, and a button by which he buys one more.
class BlackHouseHpCounter : public BlackHouseCounter {
public:
    BlackHouseHpCounter();

    static constexpr int HPMAX = 20;

    void setLockAddHp(bool locked); // whoever has all lives now cannot buy any until he is asked again

private:
    void addHpBtnHandler();
    void addMsOver() const;

    const Ref<Button> addHpBtn_;
};
