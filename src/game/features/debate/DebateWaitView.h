#pragma once
#include "game/frame/NotBuilt.h"

class DebateWaitView : public UnbuiltView {
public:
    // Opens it too.
    void updateWaitTime(int /*seconds*/) { notBuilt("DebateWaitView::updateWaitTime"); }
};
