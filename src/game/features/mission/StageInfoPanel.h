#pragma once
#include "game/features/cd/CdRecord.h"
#include "game/frame/NotBuilt.h"

class StageInfoPanel : public UnbuiltView {
public:
    void updateCd(const Ref<CdRecord>&) { notBuilt("StageInfoPanel::updateCd"); }
};
