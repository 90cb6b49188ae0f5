#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowView.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"

#include <vector>

struct DraugColorPropsRecord;
class DraugView;
struct ItemTemplateRecord;

// Draugs live in the weapons of generals and make them stronger. The player gives them to a general and takes them
// back, and refines one at a time; while he does, none of them can be moved or sold.
class DraugPanel : public WindowView {
public:
    DraugPanel();
    ~DraugPanel() override;

    void openSiftPanel(const Ref<ItemInstanceRecord>& draug); // refines it
    bool noRefinePanelOpen();                                 // when there is one, the player is told to finish first
    void showBatchResults(const ItemInstanceRecord& draug, const std::vector<Ref<DraugColorPropsRecord>>& results);

    // What the window shows has changed.
    void setHeadInfo(const std::vector<Ref<PetInfoRecord>>& pets);
    void updateStoneNum();
    void updateCell(int bagId, int index, const Ref<ItemInstanceRecord>& draug); // nothing: the slot is empty

    void clear() override;

private:
    void onShow() override;
    void onRight();
    void setFreeTimes();
    void selectPet(int index);
    void showPet();
    void showWeapon(const Ref<ItemTemplateRecord>& kind);
    Ref<ItemInstanceRecord> weapon() const; // of the selected general
    bool hasPlace(const ItemInstanceRecord& draug);
    void putCallBack(int fromBag, int fromIndex, int toBag, int toIndex);

    const Ref<DraugView> window_;
    Long64 selectedPetId_;
};
