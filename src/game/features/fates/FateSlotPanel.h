#pragma once
#include "core/ui/core/WindowView.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"
#include "game/widgets/PriceQuestion.h"

class FateSlotEquipWindow;
class FateSlotItemCell;
struct Notification;

// Opens the window in which generals get their fates. The player drags a fate to its new place, or taps it twice.
// Dropped onto another fate, the better of the two swallows the other and grows.
class FateSlotPanel : public WindowView {
public:
    FateSlotPanel();
    ~FateSlotPanel() override;

    // What the server has changed. A closed window takes no notice.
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
    Offer swallowing(const FateSlotItemCell& target, const FateSlotItemCell& dragged) const;
    void moveItem(const FateSlotItemCell& from, const FateSlotItemCell& to) const;
    void onDoubleTap(FateSlotItemCell& cell);
    void onBagCellTapped(FateSlotItemCell& cell);
    void askToSwallowAll();

    const Ref<FateSlotEquipWindow> window_;
    Long64 curPetId_;
};
