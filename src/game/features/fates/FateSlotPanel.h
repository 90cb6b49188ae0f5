#pragma once
#include "core/ui/core/WindowView.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"

class FateSlotEquipWindow;
class FateSlotItemCell;
struct Notification;

// The window in which generals get their fates. A fate is dragged to where it shall be, or tapped twice; dropped onto
// another one, the better of them swallows the other and grows.
class FateSlotPanel : public WindowView {
public:
    FateSlotPanel();
    ~FateSlotPanel() override;

    void clear() override { curPetId_ = {}; }

    // What the server has changed. While the window is closed, these do nothing.
    void updateCell(int bagId, int slot, const Ref<ItemInstanceRecord>& fate, const Long64& ownerId);
    void setCapacity(int bagId, int count, const Long64& ownerId);

    static int getFateSlot(const Long64& petId); // how much all fates of a general have grown

private:
    void onShow() override;
    void onClose() override;
    void updataPetFatslot(const Ref<PetInfoRecord>& pet);
    void updatePetInfo();
    void onPetChosen(const Notification& note);
    void onTutorPut(const Notification& note);

    void put(FateSlotItemCell& target, FateSlotItemCell& dragged);
    void askToSwallow(FateSlotItemCell& target, FateSlotItemCell& dragged);
    void moveItem(const FateSlotItemCell& from, const FateSlotItemCell& to) const;
    void onDoubleTap(FateSlotItemCell& cell);
    void onBagCellTapped(FateSlotItemCell& cell);
    void askToSwallowAll();

    const Ref<FateSlotEquipWindow> window_;
    Long64 curPetId_;
};
