#pragma once
#include "game/frame/NotBuilt.h"

class ActivityListPanel : public UnbuiltView {
public:
    void applyRight(int) { notBuilt("ActivityListPanel::applyRight"); }
};
