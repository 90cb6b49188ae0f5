#pragma once
#include "game/frame/NotBuilt.h"

class TavernPanel : public UnbuiltView {
public:
    void refreshView() { notBuilt("TavernPanel::refreshView"); } // its page of food
    void onHireableList() { notBuilt("TavernPanel::onHireableList"); }
};
