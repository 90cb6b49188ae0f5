#pragma once
#include "game/frame/NotBuilt.h"

class SkillStonePanel : public UnbuiltView {
public:
    void refreshQuench() { notBuilt("SkillStonePanel::refreshQuench"); }
};
