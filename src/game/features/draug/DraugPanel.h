#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowView.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"

#include <vector>

struct DraugColorPropsRecord;
class DraugView;
struct ItemTemplateRecord;

// Opens the window of draugs, which live in the weapons of generals and make them stronger. The player puts them into
// weapons, takes them out, and refines one at a time. As long as one is refined, none can be moved or sold.
class DraugPanel : public WindowView {
public:
    DraugPanel();
    ~DraugPanel() override;

    void openSiftPanel(const Ref<ItemInstanceRecord>& draug); // where the draug is refined
    // Whether draugs can be moved and sold now. When one is being refined, the player is told to finish first.
    bool noRefinePanelOpen();
    void showBatchResults(const ItemInstanceRecord& draug, const std::vector<Ref<DraugColorPropsRecord>>& results);

    // What the server has changed. A closed window takes no notice.
    void setHeadInfo(const std::vector<Ref<PetInfoRecord>>& pets);
    void updateStoneNum();
    void updateCell(int bagId, int index, const Ref<ItemInstanceRecord>& draug); // without a draug, the slot is empty

private:
    void onShow() override;
    void onRight();
    void setFreeTimes();
    void selectPet(int index);
    void showPet();
    void showWeapon(const Ref<ItemTemplateRecord>& kind);
    Ref<ItemInstanceRecord> weapon() const; // of the selected general; none without room for draugs
    bool hasPlace(const ItemInstanceRecord& draug);
    void putCallBack(int fromBag, int fromIndex, int toBag, int toIndex);

    const Ref<DraugView> window_;
    std::vector<Long64> tabs_; // the generals, in the order of their tabs
    Long64 selectedPetId_;
};
