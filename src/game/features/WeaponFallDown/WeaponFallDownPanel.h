#pragma once
#include "game/data/PetInfoRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class WeaponFallDownPanel : public UnbuiltView {
public:
    void setHeadInfo(const std::vector<Ref<PetInfoRecord>> &) { notBuilt("WeaponFallDownPanel::setHeadInfo"); }
};
