#pragma once
#include "game/frame/NotBuilt.h"

class SixArtsPanel : public UnbuiltView {
public:
    void updateBuff() { notBuilt("SixArtsPanel::updateBuff"); }
};
