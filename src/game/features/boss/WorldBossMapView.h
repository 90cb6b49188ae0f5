#pragma once
#include "game/features/cd/CdRecord.h"
#include "game/frame/NotBuilt.h"

class WorldBossMapView : public UnbuiltView {
public:
    void updateCd(const Ref<CdRecord>&) { notBuilt("WorldBossMapView::updateCd"); }
};
