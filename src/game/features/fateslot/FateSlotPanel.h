#pragma once
#include "core/data/Long64.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/frame/NotBuilt.h"

class FateSlotPanel : public UnbuiltView {
public:
    void setCapacity(int, int, const Long64&) { notBuilt("FateSlotPanel::setCapacity"); }
    // A general's slot matters only while the window shows him, also when it has been emptied.
    void updateCell(int, int, const Ref<ItemInstanceRecord>&, const Long64&) { notBuilt("FateSlotPanel::updateCell"); }
};
