#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowView.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/items/ItemSourceRecord.h"

class ItemMergeWindow;
struct Offer;

// Makes one item of several. The server opens it with what it takes, in answer to the use of a blueprint, and decides
// what comes of it.
class QuickMergePanel : public WindowView {
public:
    QuickMergePanel();

    // Opens the window for a merge: the place is that of the blueprint, or of the piece that becomes better.
    void updateData(int bagId, int index, const Long64& petId);
    // Cell 0 shows the result of the merge, the others show the materials.
    void updateGrid(int index, const Ref<ItemInstanceRecord>& result);
    void updateGrid(int index, const Ref<ItemSourceRecord>& material);
    // What the missing materials cost. The price is asked for again whenever it counts, since items come and go.
    void setPrice(const Callback<int()>& price);

private:
    void merge(int mergeType); // see EquipMergeConstants
    Offer quickMerge();        // for the price of what is missing
    void send(int mergeType);
    void findMaterial(const ItemSourceRecord& source);

    const Ref<ItemMergeWindow> window_;
    int bagId_ = 0;
    int itemSlot_ = 0;
    Long64 petId_;
    Callback<int()> price_;
};
