#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowView.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/items/ItemSourceRecord.h"

class ItemMergeWindow;

// Makes one item of several. The server opens it with what it takes, in answer to the use of a blueprint, and decides
// what comes of it.
class QuickMergePanel : public WindowView {
public:
    QuickMergePanel();

    // What is to be merged, by the place of its blueprint or of what it makes better; opens the window.
    void updateData(int bagId, int index, const Long64& petId);
    // The first cell shows what comes of it, the others the materials.
    void updateGrid(int index, const Ref<ItemInstanceRecord>& result);
    void updateGrid(int index, const Ref<ItemSourceRecord>& material);
    void setPrice(int price); // of the materials that are missing

private:
    void merge(int mergeType);
    void findMaterial(const ItemSourceRecord& source);

    const Ref<ItemMergeWindow> window_;
    int bagId_ = 0;
    int itemSlot_ = 0;
    Long64 petId_;
    int price_ = 0;
};
