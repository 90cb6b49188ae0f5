#pragma once
#include "game/features/tavern/TavernOneKeyPopupBase.h"

// Sends all teachers of some qualities home.
class TavernOneKeyDismissPopup : public TavernOneKeyPopupBase {
public:
    TavernOneKeyDismissPopup();

    void setFoodType(int kind); // of the teachers

protected:
    void confirm() override;

private:
    const Ref<BaseTextField> price_;
    int kind_ = TavernHeroRecord::FOOD;
};
