#pragma once
#include "game/frame/NotBuilt.h"

class BeautyReceiveMapView : public UnbuiltView {
public:
    void updateReceiveCount(int) { notBuilt("BeautyReceiveMapView::updateReceiveCount"); }
};
