#pragma once
#include "game/features/tavern/TavernOneKeyPopupBase.h"

class BaseTextField;
struct Offer;

// Sends all teachers of some qualities home.
class TavernOneKeyDismissPopup : public TavernOneKeyPopupBase {
public:
    TavernOneKeyDismissPopup();

    void setFoodType(int kind); // TavernHeroRecord::FOOD or WELL

protected:
    void confirm() override;

private:
    Offer farewell() const;

    const Ref<BaseTextField> price_;
    int kind_ = TavernHeroRecord::FOOD;
};
