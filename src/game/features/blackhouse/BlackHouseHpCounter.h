#pragma once
#include "game/features/blackhouse/BlackHouseCounter.h"
#include "game/widgets/PriceQuestion.h"

class Button;

// The player's spirits, which are his lives, and a button that buys one more.
class BlackHouseHpCounter : public BlackHouseCounter {
public:
    BlackHouseHpCounter();

    static constexpr int HPMAX = 20; // nobody can buy more

    void setCount(int count) override;
    void setLockAddHp(bool locked); // no spirits can be bought now

private:
    void applyLimit();
    Offer cupOfTea() const;
    void addMsOver() const;

    const Ref<Button> addHpBtn_;
    bool isLocked_ = false;
};
