#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"
#include "game/frame/NotBuilt.h"

class DraugPanel : public UnbuiltView {
public:
    void setHeadInfo(const std::vector<Ref<PetInfoRecord>>&) { notBuilt("DraugPanel::setHeadInfo"); }
    void updateStoneNum() { notBuilt("DraugPanel::updateStoneNum"); }
    void updateCell(int, int, const Ref<ItemInstanceRecord>&) { notBuilt("DraugPanel::updateCell"); }
};
