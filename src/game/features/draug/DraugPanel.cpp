/*
 * Connects the window of draugs with the item, general and property controllers and with the
 * requests to the server. Choosing a general leads from selectPet over showPet to showWeapon,
 * which fills the board once the weapon's template is known. Templates can arrive late, so each
 * step looks up the weapon again instead of keeping it. Changes from the server come in through
 * setHeadInfo, updateStoneNum, updateCell and showBatchResults. What the player does goes out
 * through the callbacks set in the constructor.
 */
#include "game/features/draug/DraugPanel.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/utils/Html.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/draug/DraugBagStrip.h"
#include "game/features/draug/DraugBatchSuccinctWindow.h"
#include "game/features/draug/DraugEquipBoard.h"
#include "game/features/draug/DraugMessages.h"
#include "game/features/draug/DraugSuccinctPanel.h"
#include "game/features/draug/DraugView.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/EquipPositions.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

std::string idOf(const ItemInstanceRecord* weapon) {
    return ItemInstanceRecord::getSpecProByKey(weapon, Keys::ITEM_UUID);
}

// A draug carries the id of its weapon. The weapon must have an id itself, or a draug bound to
// none would match it; weapon() sees to that.
bool livesIn(const ItemInstanceRecord& weapon, const ItemInstanceRecord& draug) {
    return ItemInstanceRecord::getAddonProByKey(&draug, Keys::DRAUG_BIND_WEAPON_ID) == idOf(&weapon);
}

std::string nameOf(const ItemInstanceRecord& weapon, const ItemTemplateRecord& kind) {
    const int level = toInt(ItemInstanceRecord::getSpecProByKey(&weapon, Keys::ENHANCE_LEVEL));
    // Ten levels make one grade, and the last of them counts as 10, not 0. Level 10 gives
    // "upgrade_1" with 10, level 11 gives "upgrade_2" with 1.
    const std::string grade =
        ResourceStore::getLang("upgrade_" + std::to_string((level + 9) / 10), {level % 10 ? level % 10 : 10});
    return Html::coloured(ResourceStore::getLang("draugEquipArea_name", {Html::plain(kind.name), grade}),
                          QualityColors::getColorByType(kind.color));
}

} // namespace

DraugPanel::DraugPanel() : window_(own<DraugView>()) {
    window_->selectCallBack = {this, &DraugPanel::selectPet};
    window_->mayLeaveCallBack = {this, &DraugPanel::noRefinePanelOpen};
    // Board and strip share one handler, so a draug can be moved within either or between them.
    window_->board->putCallBack = window_->strip->putCallBack = {this, &DraugPanel::putCallBack};

    DraugSuccinctPanel& once = *window_->succinctPanel;
    once.siftCallBack = &DraugMessages::CG_DRAUG_SIFT_PROP;
    once.activeCallBack = &DraugMessages::CG_DRAUG_ACTIVE_PROP;
    once.lockCallBack = &DraugMessages::CG_DRAUG_LOCK_PROP;
    // The draug is read when the button is tapped, so the batch window gets the one that the panel
    // holds then.
    once.batchCallBack = {this, [this] { window_->openBatchWindow(window_->succinctPanel->draug()); }};

    DraugBatchSuccinctWindow& batch = *window_->batchWindow;
    batch.siftCallBack = &DraugMessages::CG_DRAUG_SIFT_PROP;
    batch.saveCallBack = &DraugMessages::CG_DRAUG_SAVE_PROP;
    batch.dropCallBack = &DraugMessages::CG_CLOSE_BATCH_PANEL;
    batch.lockCallBack = &DraugMessages::CG_DRAUG_LOCK_PROP;
}

DraugPanel::~DraugPanel() = default;

// Listens first and then fills everything from the controllers, as the update methods ignore
// changes while the window is closed. setHeadInfo also chooses a general and thereby fills the
// board.
void DraugPanel::onShow() {
    heard.add(NotificationIds::RIGHT_UPDATE, {this, &DraugPanel::onRight});
    heard.add(NotificationIds::DAILY_UPDATE, {this, &DraugPanel::setFreeTimes});
    window_->board->refreshSelectable();
    window_->strip->fill(controllers().item().getBagItems(BagPackIds::FENGLING));
    setFreeTimes();
    updateStoneNum();
    setHeadInfo(controllers().pet().petList);
}

void DraugPanel::onRight() {
    window_->board->refreshSelectable();
    window_->succinctPanel->updateBatchButton();
}

void DraugPanel::setFreeTimes() {
    window_->succinctPanel->setFreeTimes(controllers().dailyCounter().times(DailyCounterTypes::DRAUG_FREE_SIFT));
}

void DraugPanel::updateStoneNum() {
    if (isOpen())
        window_->updateStoneNum(controllers().playerProps().playerPropMap[Keys::STONE].toInt());
}

// ---- The generals and their weapons

void DraugPanel::setHeadInfo(const std::vector<Ref<PetInfoRecord>>& pets) {
    if (!isOpen() || pets.empty())
        return;
    // compare is true for equal ids, so this finds the general that was selected before.
    const auto selected =
        std::ranges::find_if(pets, [this](const auto& pet) { return Long64::compare(pet->petId, selectedPetId_); });
    const bool isThere = selected != pets.end();
    // When the selected general is gone, refining ends and the first tab is taken instead.
    if (!isThere)
        window_->endRefining();
    const int index = isThere ? int(selected - pets.begin()) : 0;
    // tabs_ must match the new list before selectPet runs, since that turns the index into an id
    // through it.
    tabs_.clear();
    for (const Ref<PetInfoRecord>& pet : pets)
        tabs_.push_back(pet->petId);
    window_->setTabs(pets, index);
    selectPet(index);
}

// The index must be that of an existing tab, as it is not checked. The choice is also left in
// draugPet, where the card of a draug reads it.
void DraugPanel::selectPet(int index) {
    PetRosterController& roster = controllers().pet();
    selectedPetId_ = tabs_[size_t(index)];
    roster.draugPet = roster.getPetById(selectedPetId_);
    showPet();
}

Ref<ItemInstanceRecord> DraugPanel::weapon() const {
    const Ref<ItemInstanceRecord> held =
        controllers().item().getItem(BagPackIds::PET_EQUIP, EquipPositions::WUQI_POSITION, selectedPetId_);
    // A weapon without an id counts as none, as no draug could be bound to it, and the board then
    // shows no equipment.
    return idOf(held).empty() ? nullptr : held;
}

void DraugPanel::showPet() {
    const Ref<ItemInstanceRecord> held = weapon();
    if (!isOpen())
        return;
    if (held)
        controllers().item().getItemTemplate(held->templateId, {this, &DraugPanel::showWeapon});
    else
        window_->board->showNoEquipment();
}

void DraugPanel::showWeapon(const Ref<ItemTemplateRecord>& kind) {
    const Ref<ItemInstanceRecord> held = weapon();
    // By the time the template is there, the window may be closed or another general or weapon
    // chosen. An answer that no longer fits the present weapon is dropped.
    if (!isOpen() || !held || held->templateId != kind->templateId)
        return;
    DraugEquipBoard::Draugs draugs = controllers().item().getBagItems(BagPackIds::PET_FENGLING);
    // livesIn is asked first, so templates are requested just for draugs of this weapon. One whose
    // template is still missing is left out for now and comes with the next showPet.
    std::erase_if(draugs,
                  [&](const Ref<ItemInstanceRecord>& draug) { return !livesIn(*held, *draug) || !hasPlace(*draug); });
    window_->board->showEquipment(draugs, nameOf(*held, *kind),
                                  ItemTemplateRecord::getSpecProByKey(kind, Keys::EQUIP_NEED_JOB));
}

// Whether it is known where in the weapon the draug belongs. If not, all draugs are shown anew when the server has
// told.
bool DraugPanel::hasPlace(const ItemInstanceRecord& draug) {
    ItemBagController& items = controllers().item();
    // With a known template no callback is handed over, so showing the board does not set off
    // another showPet.
    return items.itemTmplMap.contains(draug.templateId) ||
           items.getItemTemplate(draug.templateId, {this, &DraugPanel::showPet});
}

// ---- Draugs

void DraugPanel::updateCell(int bagId, int index, const Ref<ItemInstanceRecord>& draug) {
    // Comes before the check for an open window, so the draug being refined gets its new values in
    // any case.
    if (draug)
        window_->refreshRefined(draug);
    if (!isOpen())
        return;
    if (bagId == BagPackIds::FENGLING)
        return window_->strip->updateCell(index, draug);
    // An empty slot no longer tells which draug or weapon it belonged to, so the board has to go
    // by the index.
    if (!draug)
        return window_->board->removeCell(index);
    // Draugs in the weapons of other generals change nothing on the board. If the template is
    // missing, hasPlace has asked for it and showPet follows.
    if (const Ref<ItemInstanceRecord> held = weapon(); held && livesIn(*held, *draug) && hasPlace(*draug))
        window_->board->updateCell(draug);
}

void DraugPanel::putCallBack(int fromBag, int fromIndex, int toBag, int toIndex) {
    // The refining check comes first, so the notice appears even if the draug is dropped on its
    // own slot. No request is sent for such a drop.
    if (noRefinePanelOpen() && (fromBag != toBag || fromIndex != toIndex))
        controllers().item().moveItem(fromBag, fromIndex, toBag, toIndex, selectedPetId_);
}

bool DraugPanel::noRefinePanelOpen() {
    if (!window_->isRefining())
        return true;
    FloatingNotice::showFailTip(ResourceStore::getHtmlLang("draugpanel_opentip"));
    return false;
}

void DraugPanel::openSiftPanel(const Ref<ItemInstanceRecord>& draug) {
    window_->openSiftPanel(draug);
}

void DraugPanel::showBatchResults(const ItemInstanceRecord& draug,
                                  const std::vector<Ref<DraugColorPropsRecord>>& results) {
    // The batch window counts as open while it has a parent. Outcomes for another draug than the
    // one in it are ignored.
    const Ref<ItemInstanceRecord> refined = window_->batchWindow->parent() ? window_->batchWindow->draug() : nullptr;
    if (ItemInstanceRecord::isSame(refined, &draug))
        window_->batchWindow->showResults(results);
}
