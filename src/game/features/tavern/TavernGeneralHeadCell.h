#pragma once
#include "game/data/PetInfoRecord.h"
#include "game/widgets/IconHeadItem.h"

// The head of one of the player's generals. Holding it tells of him.
class TavernGeneralHeadCell : public IconHeadItem, public IClickable, public ILongPressTip {
public:
    TavernGeneralHeadCell() : IconHeadItem("component_grid_bg128", "", "component_grid_border128") {}

    void setData(const PetInfoRecord* pet);

    Callback<void()> clickHandler;

    void onClick() override { clickHandler(); }
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    Long64 petId_;
};
