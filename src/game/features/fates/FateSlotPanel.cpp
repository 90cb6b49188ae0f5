#include "game/features/fates/FateSlotPanel.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/ToolTip.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/fates/FateHuntMapView.h"
#include "game/features/fates/FateSlotController.h"
#include "game/features/fates/FateSlotEquipWindow.h"
#include "game/features/fates/FateSlotMessages.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Numbers.h"

#include <optional>

namespace {

using Cell = FateSlotItemCell;
using Keys = GamePropertyKeys;

constexpr int FREE_CELLS = 4; // of the bag

ItemBagController& items() {
    return controllers().item();
}

PetRosterController& roster() {
    return controllers().pet();
}

PetHeadStrip& heads() {
    return views().petHeadStrip();
}

int expOf(const ItemInstanceRecord* fate) {
    return toInt(ItemInstanceRecord::getSpecProByKey(fate, Keys::CUR_EXP));
}

// The first one costs 2, the next one 4, and so on.
int priceOfCells(int open, int slot) {
    return (open + slot + 2 - 2 * FREE_CELLS) * (slot - open + 1);
}

struct Meal {
    const Cell &eater, &eaten;
    int exp; // that it gives
};

// Who swallows whom. A fate that is nothing but experience is always swallowed, and two of them leave each other alone.
// So do those of which the server has not told yet what they are.
std::optional<Meal> checkEat(const Cell& dragged, const Cell& target) {
    if (dragged.itemName().empty() || target.itemName().empty())
        return {};
    const auto given = [](const Cell& cell) {
        return toInt(ItemInstanceRecord::getBaseProByKey(cell.data(), Keys::FATESLOT_EXP));
    };
    if (given(dragged) && given(target))
        return {};
    if (given(dragged))
        return Meal{target, dragged, given(dragged)};
    if (given(target))
        return Meal{dragged, target, given(target)};
    const auto rank = [](const Cell& cell) { return std::pair(cell.color(), cell.level()); };
    const bool isTargetBetter = rank(target) > rank(dragged);
    const Cell &eater = isTargetBetter ? target : dragged, &eaten = isTargetBetter ? dragged : target;
    const int worth = controllers().fateSlot().getSwallowExp(eaten.color());
    return Meal{eater, eaten, expOf(eaten.data()) + worth};
}

} // namespace

FateSlotPanel::FateSlotPanel() : window_(own<FateSlotEquipWindow>()) {
    window_->putCallBack = {this, &FateSlotPanel::put};
    window_->clickCallBack = {this, &FateSlotPanel::onBagCellTapped};
    window_->doubleClickCallBack = {this, &FateSlotPanel::onDoubleTap};
    window_->chooseCallBack = {this, [] { heads().toggle(); }};
    window_->huntCallBack = {this, [] { views().fateHunt().show(); }};
    window_->swallowCallBack = {this, &FateSlotPanel::askToSwallowAll};
}

FateSlotPanel::~FateSlotPanel() = default;

void FateSlotPanel::onShow() {
    heard.add(NotificationIds::SELECT_PET, {this, &FateSlotPanel::onPetChosen});
    heard.add(NotificationIds::FATESLOT_TUTOR_PUT, {this, &FateSlotPanel::onTutorPut});
    window_->setCapacity(BagPackIds::FATESLOT, items().getCapacity(BagPackIds::FATESLOT));
    for (int slot = 0; slot < FateSlotEquipWindow::BAG_CELL_COUNT; ++slot)
        window_->updateCell(BagPackIds::FATESLOT, slot, items().getItem(BagPackIds::FATESLOT, slot));
    if (!roster().petList.empty())
        updataPetFatslot(roster().petList.front());
}

void FateSlotPanel::onClose() {
    heads().hide();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

// ---- The general

void FateSlotPanel::updataPetFatslot(const Ref<PetInfoRecord>& pet) {
    curPetId_ = pet->petId;
    window_->loadFigure(ResourcePaths::getNpcBodyHeadIcon(pet->bodyImg + "0"));
    window_->clearGeneralCells();
    window_->setCapacity(BagPackIds::PET_FATESLOT, roster().getFateSlotCapacity(curPetId_));
    for (const Ref<ItemInstanceRecord>& fate : items().getBagItems(BagPackIds::PET_FATESLOT, curPetId_))
        window_->updateCell(BagPackIds::PET_FATESLOT, fate->index, fate);
    updatePetInfo();
}

void FateSlotPanel::updatePetInfo() {
    if (const Ref<PetInfoRecord> pet = roster().getPetById(curPetId_))
        window_->updatePetInfo(ResourceStore::getLang("fatSlotUI.petName",
                                                      {pet->name, controllers().playerProps().getPetLevel(curPetId_)}),
                               std::to_string(getFateSlot(curPetId_)));
}

int FateSlotPanel::getFateSlot(const Long64& petId) {
    int exp = 0;
    for (const Ref<ItemInstanceRecord>& fate : items().getBagItems(BagPackIds::PET_FATESLOT, petId))
        exp += expOf(fate);
    return exp == 0 ? 0 : exp / 10 + 1;
}

void FateSlotPanel::onPetChosen(const Notification& note) {
    heads().hide();
    if (const Ref<PetInfoRecord> pet = note.body.object<PetInfoRecord>())
        updataPetFatslot(pet);
}

void FateSlotPanel::updateCell(int bagId, int slot, const Ref<ItemInstanceRecord>& fate, const Long64& ownerId) {
    if (!isOpen() || (bagId == BagPackIds::PET_FATESLOT && !Long64::compare(ownerId, curPetId_)))
        return;
    window_->updateCell(bagId, slot, fate);
    updatePetInfo();
}

void FateSlotPanel::setCapacity(int bagId, int count, const Long64& ownerId) {
    if (isOpen() && (bagId == BagPackIds::FATESLOT || Long64::compare(ownerId, curPetId_)))
        window_->setCapacity(bagId, count);
}

// ---- What the player does with fates. The server's answers change what is shown.

void FateSlotPanel::put(Cell& target, Cell& dragged) {
    if (target.state() != Cell::DEFAULT || &target == &dragged)
        return;
    if (target.data() && dragged.data())
        askToSwallow(target, dragged);
    else
        moveItem(dragged, target);
    ToolTip::hide();
}

void FateSlotPanel::askToSwallow(Cell& target, Cell& dragged) {
    const std::optional<Meal> meal = checkEat(dragged, target);
    if (!meal)
        return;
    const FateSlotController& fates = controllers().fateSlot();
    const Cell& eater = meal->eater;
    if (eater.level() >= fates.getMaxLevel(eater.color()))
        return FloatingNotice::showFailTip(ResourceStore::getLang("fateslot_maxlevel"));

    const int level = fates.getLevelByExp(eater.color(), expOf(eater.data()) + meal->exp);
    const Value::List told = {eater.nameHtml(), meal->eaten.nameHtml(), meal->exp, level};
    const std::string question = ResourceStore::getHtmlLang(level > eater.level() ? "eat_uplevel" : "eat", told);
    // Until the answer comes, other fates may have got there.
    const Ref<ItemInstanceRecord> from = dragged.data(), to = target.data();
    const auto isThere = [this](const Ref<ItemInstanceRecord>& fate, int bagId, int slot) {
        return ItemInstanceRecord::isSame(items().getItem(bagId, slot, curPetId_), fate);
    };
    PriceQuestion::ask(*window_, question,
                       {this, [this, isThere, from, to, source = Ref(&dragged), place = Ref(&target), pet = curPetId_] {
                            if (Long64::compare(pet, curPetId_) && isThere(from, source->packId, source->slotIndex) &&
                                isThere(to, place->packId, place->slotIndex))
                                moveItem(*source, *place);
                        }});
}

void FateSlotPanel::moveItem(const Cell& from, const Cell& to) const {
    items().moveItem(from.packId, from.slotIndex, to.packId, to.slotIndex, curPetId_);
}

void FateSlotPanel::onDoubleTap(Cell& cell) {
    if (cell.state() != Cell::DEFAULT || !cell.data())
        return;
    const bool isInBag = cell.packId == BagPackIds::FATESLOT;
    const Ref<Cell> free = window_->findFreeCell(isInBag ? BagPackIds::PET_FATESLOT : BagPackIds::FATESLOT);
    if (free)
        moveItem(cell, *free);
    else
        FloatingNotice::showFailTip(ResourceStore::getLang("noPos"));
}

void FateSlotPanel::onTutorPut(const Notification& note) {
    if (note.args.size() < 2)
        return;
    const Ref<Cell> target = note.args[0].object<Cell>(), dragged = note.args[1].object<Cell>();
    if (target && dragged)
        put(*target, *dragged);
}

// ---- What costs something

void FateSlotPanel::onBagCellTapped(Cell& cell) {
    const int open = items().getCapacity(BagPackIds::FATESLOT), slot = cell.slotIndex;
    if (open < FREE_CELLS || slot < open)
        return; // the server has not told yet, or it is open
    const std::string colour = hexText(QualityColors::YELLOW, 6);
    PriceQuestion::ask(*window_, ResourceStore::getHtmlLang("opengridCost", {colour, priceOfCells(open, slot)}),
                       {this, [open, slot] {
                            if (items().getCapacity(BagPackIds::FATESLOT) == open) // else it has another price now
                                ItemMessages::CG_OPEN_SLOT(BagPackIds::FATESLOT, slot);
                        }});
}

void FateSlotPanel::askToSwallowAll() {
    heads().hide();
    PriceQuestion::ask(*window_, ResourceStore::getHtmlLang("fateslot_hecheng"),
                       &FateSlotMessages::CG_SWALLOWALL_FATESLOT);
}
