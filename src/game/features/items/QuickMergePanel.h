#pragma once
#include "core/data/Long64.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/items/ItemSourceRecord.h"
#include "game/frame/NotBuilt.h"

class QuickMergePanel : public UnbuiltView {
public:
    // What is to be merged; opens the window.
    void updateData(int, int, const Long64&) { notBuilt("QuickMergePanel::updateData"); }
    // The first cell shows what comes of it, the others the materials.
    void updateGrid(int, const Ref<ItemInstanceRecord>&) { notBuilt("QuickMergePanel::updateGrid"); }
    void updateGrid(int, const Ref<ItemSourceRecord>&) { notBuilt("QuickMergePanel::updateGrid"); }
    void setPrice(int) { notBuilt("QuickMergePanel::setPrice"); }
};
