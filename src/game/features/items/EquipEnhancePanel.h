#pragma once
#include "game/frame/NotBuilt.h"

class EquipEnhancePanel : public UnbuiltView {
public:
    void updateCd() { notBuilt("EquipEnhancePanel::updateCd"); }
};
