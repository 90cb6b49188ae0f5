#pragma once
#include "game/frame/NotBuilt.h"

class BeautyReceiveMapView : public UnbuiltView {
public:
    void updateReceiveCount(int) {} // of the day's sign-ins
    void setStateInfo() { notBuilt("BeautyReceiveMapView::setStateInfo"); }
    void showRechargeReceived() { notBuilt("BeautyReceiveMapView::showRechargeReceived"); }
};
