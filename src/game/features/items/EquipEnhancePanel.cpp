/*
 * Joins the equipment window to the game's data and to the server. A general is picked by
 * notification or on opening, his pieces are sorted and given to the window, and the window calls
 * back when a piece is first chosen and when the chosen one is tapped again. That second tap leads
 * either to a question about ending a wait or to a payment. The result of a payment arrives apart
 * from it, as UPGRADE_UPDATE, and its record replaces the old one in the list. While the panel is
 * open, a timer and property changes have the window judge the chosen piece afresh.
 */
#include "game/features/items/EquipEnhancePanel.h"

#include "core/config/NotificationIds.h"
#include "core/config/SoundEffectIds.h"
#include "core/res/ResourceStore.h"
#include "core/sound/SoundManager.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/cooldowns/CdQueueBar.h"
#include "game/features/cooldowns/CdQueueItem.h"
#include "game/features/cooldowns/CdQueueMessages.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/EquipPositions.h"
#include "game/features/items/EquipUpgradeWindow.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

#include <algorithm>

namespace {

// The weapon comes first. What lies anywhere else would come before it.
int rankOf(const Ref<ItemInstanceRecord>& item) {
    // The rank is the place in this list, not the slot number: slots 0, 1 and 3 have the ranks 1,
    // 0 and 2, so they are shown as 1, 0, 3.
    constexpr int ORDER[] = {EquipPositions::WUQI_POSITION,   EquipPositions::HUNQI_POSITION,
                             EquipPositions::TOUKUI_POSITION, EquipPositions::YIFU_POSITION,
                             EquipPositions::XIEZI_POSITION,  EquipPositions::MAPI_POSITION};
    const auto found = std::ranges::find(ORDER, item->index);
    return found == std::end(ORDER) ? -1 : int(found - std::begin(ORDER));
}

PetHeadStrip& heads() {
    return views().petHeadStrip();
}

// The callback copies the type and slot number of the queue and holds no reference to it, so it
// can still run after the queue item has changed or gone.
void askQuickCd(EquipUpgradeWindow& window, const CdQueueItem& queue) {
    PriceQuestion::ask(window, [type = queue.getTypeId(), index = queue.getSlotIndex()] {
        return controllers().cd().endOf(type, index, LocalSettingKeys::UPGRADEARM, "clearCD");
    });
}

} // namespace

EquipEnhancePanel::EquipEnhancePanel() : window_(own<EquipUpgradeWindow>()) {
    window_->selectCallBack = &EquipEnhancePanel::sendStep;
    window_->upgradeCallBack = {this, &EquipEnhancePanel::upgradeArmHandler};
}

EquipEnhancePanel::~EquipEnhancePanel() = default;

void EquipEnhancePanel::onShow() {
    heard.add(NotificationIds::SELECT_PET, {this, &EquipEnhancePanel::selectPetHandler});
    heard.add(NotificationIds::UPGRADE_UPDATE, {this, &EquipEnhancePanel::onUpgradeUpdate});
    heard.add(NotificationIds::PROP_CHANGE, {this, &EquipEnhancePanel::updateCd}); // coins, or a level
    // The text of a wait counts down, so it has to be drawn again at each tick. onClose stops the
    // timer.
    second_.start();
    window_->setQuickCdVisible(FeatureGate::isVisable(FunctionRightIds::STRENTHEN_AND_QUICK_CD));

    // The general shown last is tried first, then the leader, since the remembered id may be unset
    // or its general gone. With neither, the list is emptied.
    const PetRosterController& roster = controllers().pet();
    Ref<PetInfoRecord> pet = roster.getPetById(selectedPetId_);
    if (!pet)
        pet = roster.getPetById(roster.leaderPetId);
    heads().show();
    if (!pet)
        return window_->setEquipList({}, "");
    heads().selectById(pet->petId);
    showPetEquips(*pet);
}

// Drops the chosen piece but keeps selectedPetId_, so the next opening returns to the same
// general.
void EquipEnhancePanel::onClose() {
    second_.stop();
    heads().hide();
    window_->clearSelectArm();
    TutorialController& tutor = controllers().tutor();
    tutor.showLastTutorStep(TutorConstants::UPGRADE);
    // A guide that has reached UPGRADE or gone past it moves on to TASK4_UNDONE; an earlier one is
    // left where it is.
    if (tutor.curTutorId() >= TutorConstants::UPGRADE)
        tutor.startTutor(TutorConstants::TASK4_UNDONE);
}

void EquipEnhancePanel::sendStep() {
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

void EquipEnhancePanel::updateCd() {
    if (isOpen())
        window_->updateState();
}

// ---- Whose things

void EquipEnhancePanel::selectPetHandler(const Notification& note) {
    if (const Ref<PetInfoRecord> pet = note.body.object<PetInfoRecord>())
        showPetEquips(*pet);
}

void EquipEnhancePanel::showPetEquips(const PetInfoRecord& pet) {
    selectedPetId_ = pet.petId;
    ItemBagController::Items items = controllers().item().getBagItems(BagPackIds::PET_EQUIP, pet.petId);
    // Pieces of equal rank keep the order in which the bag gave them.
    std::ranges::stable_sort(items, {}, &rankOf);
    window_->setEquipList(items, pet.name);
    sendStep();
}

// ---- The next level

void EquipEnhancePanel::upgradeArmHandler(const Ref<ItemInstanceRecord>& item) {
    // A queue is found here when none is free. The tap then asks about the wait and sends no
    // upgrade; once the wait has ended, the player has to tap again for the level.
    if (const CdQueueItem* queue = views().mainHud().cdBar().soonestEquipItem())
        return askQuickCd(*window_, *queue);
    // Level after level: the price that the player reads is that of the next one only when the last has come.
    const bool isQuick = window_->quickCdSelected();
    // The item and the choice of the checkbox are captured at the tap, so a later change in the
    // window does not alter what is sent. The subject includes the owner because generals share
    // the same slot numbers.
    PriceQuestion::pay(
        {.pay = [item,
                 isQuick] { ItemMessages::CG_EQUIP_ENHANCE(item->bagId, item->index, item->ownerPetId, isQuick); },
         .subject = {item->bagId, item->index, item->ownerPetId.toHexString()},
         .isRepeated = true});
    sendStep();
}

void EquipEnhancePanel::onUpgradeUpdate(const Notification& note) {
    const Ref<ItemInstanceRecord> item = note.body.object<ItemInstanceRecord>();
    // The row is updated even if it is not the chosen one, but then the effect is left out. A
    // message without an item still plays it, and the sound is played in each case.
    if (!item || window_->replaceItem(item)) // else the player looks at another piece by now
        window_->playUpgradeEffect();
    SoundManager::playAudio(SoundEffectIds::ITEM_LEVELUP);
}
