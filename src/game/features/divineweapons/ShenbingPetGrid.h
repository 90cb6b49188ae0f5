#pragma once
#include "game/widgets/BagItemCell.h"

// A general's place for a divine weapon: the weapon alone, without a square around it.
class ShenbingPetGrid : public BagItemCell {
public:
    static constexpr double SIZE = 100;

    ShenbingPetGrid();

    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) override;

private:
    void centreIcon();
};
