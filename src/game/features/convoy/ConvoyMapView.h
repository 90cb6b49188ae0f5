#pragma once
#include "game/frame/NotBuilt.h"

class ConvoyMapView : public UnbuiltView {
public:
    void enterConvoy() { notBuilt("ConvoyMapView::enterConvoy"); }
    void updateConvoyCd() { notBuilt("ConvoyMapView::updateConvoyCd"); }
    void updateInterceptCd() { notBuilt("ConvoyMapView::updateInterceptCd"); }
};
