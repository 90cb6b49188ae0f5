/*
 * Runs the window in which fates are moved between the bag and one general. The window reports
 * drags and taps through callbacks; these become either a move sent through the item controller or
 * a question whose offer does the sending once it is paid. The server's changes come back through
 * updateCell() and setCapacity(), which pass on what concerns the bag or the general on show.
 * curPetId_ says who that is, and nearly everything about the general's cells depends on it.
 */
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

std::string idOf(const ItemInstanceRecord* fate) {
    return ItemInstanceRecord::getSpecProByKey(fate, Keys::ITEM_UUID);
}

int expOf(const ItemInstanceRecord* fate) {
    return toInt(ItemInstanceRecord::getSpecProByKey(fate, Keys::CUR_EXP));
}

// All locked cells up to the one that was tapped. The first cell costs 2, the next one 4, and so on.
Offer cellsUpTo(int slot) {
    const int open = items().getCapacity(BagPackIds::FATESLOT);
    if (open < FREE_CELLS || slot < open)
        return Offer::none(); // the server has not told yet, or the cell is open
    // The sum of an even series: the mean price of the cells times their number. With 4 open, slot
    // 4 costs (4 + 4 + 2 - 8) * 1 = 2, and slot 5 costs (4 + 5 + 2 - 8) * 2 = 6, which is 2 + 4.
    const int price = (open + slot + 2 - 2 * FREE_CELLS) * (slot - open + 1);
    return {.question = ResourceStore::getHtmlLang("opengridCost", {hexText(QualityColors::YELLOW, 6), price}),
            .pay = [slot] { ItemMessages::CG_OPEN_SLOT(BagPackIds::FATESLOT, slot); },
            .subject = {slot}};
}

// The best fate of the bag swallows the others.
Offer mergeAll() {
    Offer offer = {.question = ResourceStore::getHtmlLang("fateslot_hecheng"),
                   .pay = &FateSlotMessages::CG_SWALLOWALL_FATESLOT,
                   .costsMoney = false};
    // The offer's subject lists the fates by id, so it differs as soon as the bag holds other
    // fates.
    for (const Ref<ItemInstanceRecord>& fate : items().getBagItems(BagPackIds::FATESLOT))
        offer.subject.push_back(idOf(fate));
    return offer;
}

// Refers to the cells and copies nothing, so it must not outlive them.
struct Meal {
    const Cell &eater, &eaten;
    int exp; // what the eater gains
};

// Decides which of two fates swallows the other. A fate that is nothing but experience is always swallowed. Nothing
// happens between two of those, nor before the server has told what kind each fate is.
std::optional<Meal> checkEat(const Cell& dragged, const Cell& target) {
    // An empty name means that the kind is unknown, and then the grade is still 0 and would lose
    // every comparison.
    if (dragged.itemName().empty() || target.itemName().empty())
        return {};
    const auto given = [](const Cell& cell) {
        return toInt(ItemInstanceRecord::getBaseProByKey(cell.data(), Keys::FATESLOT_EXP));
    };
    if (given(dragged) && given(target))
        return {};
    // The eater gains just the FATESLOT_EXP of such a fate; its grade and level play no part.
    if (given(dragged))
        return Meal{target, dragged, given(dragged)};
    if (given(target))
        return Meal{dragged, target, given(target)};
    // Grade counts first and level only between equal grades, so grade 4 at level 1 beats grade 3
    // at level 9. On a tie the dragged fate is the eater, since the target must be strictly
    // better.
    const auto rank = [](const Cell& cell) { return std::pair(cell.color(), cell.level()); };
    const bool isTargetBetter = rank(target) > rank(dragged);
    const Cell &eater = isTargetBetter ? target : dragged, &eaten = isTargetBetter ? dragged : target;
    const int worth = controllers().fateSlot().getSwallowExp(eaten.color());
    // The eater gains what the other has gathered and a fixed worth for its grade: 120 gathered
    // and a worth of 50 give 170.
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

// Fills the window from the controllers, since updateCell() and setCapacity() ignore whatever
// changes while it is closed.
void FateSlotPanel::onShow() {
    heard.add(NotificationIds::SELECT_PET, {this, &FateSlotPanel::onPetChosen});
    heard.add(NotificationIds::FATESLOT_TUTOR_PUT, {this, &FateSlotPanel::onTutorPut});
    window_->setCapacity(BagPackIds::FATESLOT, items().getCapacity(BagPackIds::FATESLOT));
    // Each cell is set, also where the bag has no fate, so that nothing from an earlier showing
    // remains.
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
    // Set first, because the calls below ask for capacity, fates and level by this id.
    curPetId_ = pet->petId;
    window_->loadFigure(ResourcePaths::getNpcBodyHeadIcon(pet->bodyImg + "0"));
    // The loop below touches only slots that hold a fate. Without this, fates of the general shown
    // before would stay in the others.
    window_->clearGeneralCells();
    window_->setCapacity(BagPackIds::PET_FATESLOT, roster().getFateSlotCapacity(curPetId_));
    for (const Ref<ItemInstanceRecord>& fate : items().getBagItems(BagPackIds::PET_FATESLOT, curPetId_))
        window_->updateCell(BagPackIds::PET_FATESLOT, fate->index, fate);
    updatePetInfo();
}

void FateSlotPanel::updatePetInfo() {
    // When the roster no longer knows the general, the texts stay as they are.
    if (const Ref<PetInfoRecord> pet = roster().getPetById(curPetId_))
        window_->updatePetInfo(ResourceStore::getLang("fatSlotUI.petName",
                                                      {pet->name, controllers().playerProps().getPetLevel(curPetId_)}),
                               std::to_string(getFateSlot(curPetId_)));
}

// Adds up the experience of all worn fates and counts one for each full 10, plus one as soon as
// there is any: 0 gives 0, 5 gives 1 and 95 gives 10.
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
    // Long64::compare is true for equal ids. The owner matters only for a general's cell; a cell
    // of the bag is updated whoever is on show.
    if (!isOpen() || (bagId == BagPackIds::PET_FATESLOT && !Long64::compare(ownerId, curPetId_)))
        return;
    window_->updateCell(bagId, slot, fate);
    // The sum of experience may have changed with the cell.
    updatePetInfo();
}

void FateSlotPanel::setCapacity(int bagId, int count, const Long64& ownerId) {
    if (isOpen() && (bagId == BagPackIds::FATESLOT || Long64::compare(ownerId, curPetId_)))
        window_->setCapacity(bagId, count);
}

// ---- What the player does with fates. The server's answers change what is shown.

void FateSlotPanel::put(Cell& target, Cell& dragged) {
    // Only an open cell takes a fate, and a fate dropped where it came from stays there without a
    // question.
    if (target.state() != Cell::DEFAULT || &target == &dragged)
        return;
    if (target.data() && dragged.data())
        askToSwallow(target, dragged);
    else
        moveItem(dragged, target);
    ToolTip::hide();
}

// The player means these two fates. When one of them has left its cell before he answers, the other one is safe.
void FateSlotPanel::askToSwallow(Cell& target, Cell& dragged) {
    // The offer is a function, so the cells are looked at when it is asked for and not only at the
    // drop. It keeps the two fates of the drop for comparison, and the Refs keep the cells alive
    // as long as it exists.
    const auto offer = [this, place = Ref(&target), source = Ref(&dragged), to = target.data(), from = dragged.data()] {
        return ItemInstanceRecord::isSame(place->data(), to) && ItemInstanceRecord::isSame(source->data(), from)
                   ? swallowing(*place, *source)
                   : Offer::none(ResourceStore::getLang("fateslot_moved"));
    };
    PriceQuestion::ask(*window_, {this, offer});
}

// Works out who would eat whom and words the question. There is no offer if checkEat() finds no
// meal, and only a notice if the eater has reached the highest level of its grade.
Offer FateSlotPanel::swallowing(const Cell& target, const Cell& dragged) const {
    const std::optional<Meal> meal = checkEat(dragged, target);
    if (!meal)
        return Offer::none();
    const FateSlotController& fates = controllers().fateSlot();
    const Cell& eater = meal->eater;
    if (eater.level() >= fates.getMaxLevel(eater.color()))
        return Offer::none(ResourceStore::getLang("fateslot_maxlevel"));

    // The level after the meal, from the eater's present experience plus the gain. The question
    // has another wording if that is higher than its level now.
    const int level = fates.getLevelByExp(eater.color(), expOf(eater.data()) + meal->exp);
    const Value::List told = {eater.nameHtml(), meal->eaten.nameHtml(), meal->exp, level};
    return {.question = ResourceStore::getHtmlLang(level > eater.level() ? "eat_uplevel" : "eat", told),
            .pay = {this, [this, place = Ref(&target), source = Ref(&dragged)] { moveItem(*source, *place); }},
            .subject = {idOf(target.data()), idOf(dragged.data())},
            .costsMoney = false};
}

void FateSlotPanel::moveItem(const Cell& from, const Cell& to) const {
    // The general's id goes along because a slot number alone does not say whose cell is meant.
    items().moveItem(from.packId, from.slotIndex, to.packId, to.slotIndex, curPetId_);
}

void FateSlotPanel::onDoubleTap(Cell& cell) {
    if (cell.state() != Cell::DEFAULT || !cell.data())
        return;
    // A fate from the bag goes to the general, and one he wears goes to the bag, each time into
    // the first free cell.
    const bool isInBag = cell.packId == BagPackIds::FATESLOT;
    const Ref<Cell> free = window_->findFreeCell(isInBag ? BagPackIds::PET_FATESLOT : BagPackIds::FATESLOT);
    if (free)
        moveItem(cell, *free);
    else
        FloatingNotice::showFailTip(ResourceStore::getLang("noPos"));
}

void FateSlotPanel::onTutorPut(const Notification& note) {
    // The tutorial names the target first and the dragged cell second. It then goes through put(),
    // so the rules for a drag hold here too.
    if (note.args.size() < 2)
        return;
    const Ref<Cell> target = note.args[0].object<Cell>(), dragged = note.args[1].object<Cell>();
    if (target && dragged)
        put(*target, *dragged);
}

// ---- What costs something

void FateSlotPanel::onBagCellTapped(Cell& cell) {
    // Open cells report taps as well; cellsUpTo() has no offer for those. The price is worked out
    // from the capacity at the time the offer is asked for.
    PriceQuestion::ask(*window_, [slot = cell.slotIndex] { return cellsUpTo(slot); });
}

void FateSlotPanel::askToSwallowAll() {
    // The strip of heads is a view of its own, so it has to be closed apart from this window.
    heads().hide();
    PriceQuestion::ask(*window_, &mergeAll);
}
