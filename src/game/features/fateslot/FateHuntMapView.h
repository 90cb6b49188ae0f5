/*
 * A placeholder whose two methods only report by name that they are not built.
 */
#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "game/frame/NotBuilt.h"

class FateHuntMapView : public UnbuiltView {
public:
    void refreshProps() { notBuilt("FateHuntMapView::refreshProps"); } // the debris of fates
    void updateCell(int, const Ref<ItemInstanceRecord>&) { notBuilt("FateHuntMapView::updateCell"); }
};
