#pragma once
#include "game/features/cd/CdRecord.h"
#include "game/frame/NotBuilt.h"

class ArenaMapView : public UnbuiltView {
public:
    void updateCd(const Ref<CdRecord>&) { notBuilt("ArenaMapView::updateCd"); }
};
