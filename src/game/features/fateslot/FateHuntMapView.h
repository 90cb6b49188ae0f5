#pragma once
#include "game/frame/NotBuilt.h"

class FateHuntMapView : public UnbuiltView {
public:
    void refreshProps() { notBuilt("FateHuntMapView::refreshProps"); } // the debris of fates
};
