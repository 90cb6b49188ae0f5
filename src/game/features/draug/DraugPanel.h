#pragma once
#include "game/data/PetInfoRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class DraugPanel : public UnbuiltView {
public:
    void setHeadInfo(const std::vector<Ref<PetInfoRecord>> &) { notBuilt("DraugPanel::setHeadInfo"); }
    void updateStoneNum() { notBuilt("DraugPanel::updateStoneNum"); }
};
