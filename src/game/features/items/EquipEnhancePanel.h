#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowView.h"
#include "game/data/ItemInstanceRecord.h"
#include "runtime/time/Timer.h"

class EquipUpgradeWindow;
struct PetInfoRecord;

// The forge: what a general wears is made better, a level at a time, for coins. Each level keeps one of the player's
// queues for equipment busy; while all of them are, gold ends the shortest wait.
class EquipEnhancePanel : public WindowView {
public:
    EquipEnhancePanel();
    ~EquipEnhancePanel() override;

    void updateCd(); // a queue for equipment has changed

private:
    void onShow() override;
    void onClose() override;
    void selectPetHandler(const Notification& note);
    void showPetEquips(const PetInfoRecord& pet);
    void upgradeArmHandler(const Ref<ItemInstanceRecord>& item);
    void onUpgradeUpdate(const Notification& note);
    static void sendStep(); // the guide for new players goes on

    const Ref<EquipUpgradeWindow> window_;
    Long64 selectedPetId_; // the general whose equipment was shown last
    Timer second_{1'000, 0, {this, &EquipEnhancePanel::updateCd}};
};
