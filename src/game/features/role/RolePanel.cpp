/*
 * Joins the roster, the item bags and the pages of the hero window. From onShow on it hears grid
 * gestures, taps on heads and property changes. The roster holds the selection, so pet() is read
 * anew on each call and handed to the pages. Double taps and drops are offered to the left page
 * first; what it does not take becomes a request to the bag controller. The strip of heads comes
 * from the view manager, and chosen_ remembers for what purpose it was last opened here.
 */
#include "game/features/role/RolePanel.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/TapVeil.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/role/RoleBagPage.h"
#include "game/features/role/RoleInfoPage.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/ItemCell.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Clock.h"

namespace {

constexpr int FREE_SLOTS = 18; // of a new player; each further one costs more than the one before

PetRosterController& roster() {
    return controllers().pet();
}

ItemBagController& items() {
    return controllers().item();
}

PetHeadStrip& heads() {
    return views().petHeadStrip();
}

// The first slot costs 2 gold, the next one 4, and so on.
int priceOfSlots(int open, int slot) {
    // Slots count from 0, and slot i costs 2 * (i - 17). This is the sum from the first locked
    // slot to the named one: with 20 open and slot 22 named, 6 + 8 + 10 = 24, here (20 + 22 + 2 -
    // 36) * 3.
    return (open + slot + 2 - 2 * FREE_SLOTS) * (slot - open + 1);
}

// All locked slots up to the named one.
Offer slotsUpTo(int bagId, int slot) {
    // Read on each call and not captured by askForSlots, so the price follows the capacity known
    // at that moment.
    const int open = items().getCapacity(bagId);
    if (open < FREE_SLOTS || slot < open)
        return Offer::none(); // the server has not told yet how many are open, or they are open by now
    return {.question = ResourceStore::getHtmlLang("opengridCost",
                                                   {hexText(QualityColors::YELLOW, 6), priceOfSlots(open, slot)}),
            .pay = [bagId, slot] { ItemMessages::CG_OPEN_SLOT(bagId, slot); },
            .subject = {bagId, slot}};
}

} // namespace

RolePanel::RolePanel() : window_(own<RoleBagWindow>()) {
    window_->pageOpened = {this, &RolePanel::onPageOpened};
}

void RolePanel::onShow() {
    heard.add(NotificationIds::ONCLICK_GRID, {this, &RolePanel::onTap});
    heard.add(NotificationIds::ONDOUBLE_CLICK_GRID, {this, &RolePanel::onDoubleTap});
    heard.add(NotificationIds::ONPUT_GRID, {this, &RolePanel::onDrop});
    heard.add(NotificationIds::SELECT_PET, {this, &RolePanel::onPetTapped});
    heard.add(NotificationIds::PROP_CHANGE, {this, &RolePanel::onPropsChanged});
    window_->openPages();
}

void RolePanel::onClose() {
    window_->closePages();
    heads().hide();
    chosen_ = nullptr;
}

// ---- Pages

void RolePanel::showPage(int pageId) {
    // Both halves are turned before the window opens, so that openPages finds the pages that are
    // wanted.
    turnTo(RoleBagWindow::partnerOf(pageId));
    turnTo(pageId);
    if (!isOpen())
        show();
}

void RolePanel::turnTo(int pageId) {
    if (chosen_) // the page that asked for a general may be gone now
        heads().hide();
    window_->turnTo(pageId);
}

Button* RolePanel::trainBtn() {
    return page<RoleInfoPage>().trainBtn;
}

Button* RolePanel::assistRoleBtn() {
    return page<RoleInfoPage>().assistRoleBtn;
}

// ---- Whom it shows

Ref<PetInfoRecord> RolePanel::pet() const {
    return roster().getSelectedPet();
}

void RolePanel::selectPet(const Ref<PetInfoRecord>& pet) {
    // The roster changes first, so that a page which calls pet() meanwhile finds the new general.
    // The given one must not be null.
    roster().selectedPetId = pet->petId;
    window_->eachPage([&](RolePageBase& page) { page.showPet(*pet); });
}

void RolePanel::onPageOpened(RolePageBase& page) {
    if (const Ref<PetInfoRecord> shown = pet())
        page.showPet(*shown);
}

void RolePanel::onPropsChanged() {
    // Pages get updatePet here and not showPet, because showPet may send a request and this may
    // itself be the answer to one.
    if (const Ref<PetInfoRecord> shown = pet())
        window_->eachPage([&](RolePageBase& page) { page.updatePet(*shown); });
}

void RolePanel::choosePet(const Pets& pets, const Chosen& chosen) {
    // Compared before chosen_ is overwritten. A strip opened for another purpose is not hidden but
    // filled with the new generals.
    const bool isAgain = heads().isShown() && chosen == chosen_;
    chosen_ = chosen;
    if (isAgain)
        return heads().hide();
    heads().show(pets);
    if (!chosen)
        heads().selectById(roster().selectedPetId);
}

void RolePanel::onPetTapped(const Notification& note) {
    heads().hide();
    const Ref<PetInfoRecord> tapped = note.body.object<PetInfoRecord>();
    if (!tapped)
        return;
    // chosen_ is empty when the strip was opened without a callback; then the tap changes the
    // general of the whole window.
    if (chosen_)
        chosen_(tapped);
    else
        selectPet(tapped);
}

// ---- Items

void RolePanel::setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId) {
    window_->eachPage([&](RolePageBase& page) { page.setItem(bagId, slot, item, ownerId); });
}

void RolePanel::setCapacity(int bagId, int slots) {
    window_->eachPage([&](RolePageBase& page) { page.setCapacity(bagId, slots); });
}

void RolePanel::askForSlots(int bagId, int slot) {
    PriceQuestion::ask(*window_, [bagId, slot] { return slotsUpTo(bagId, slot); });
}

void RolePanel::onTap(const Notification& note) {
    // Kept for onDoubleTap, which must know which page was on the left when the first tap came.
    tapTime_ = Clock::milliseconds();
    tapPageId_ = leftPageId();
    const Ref<ItemCell> cell = note.body.object<ItemCell>();
    const bool isBag = cell && (cell->packId == BagPackIds::PRIM || cell->packId == BagPackIds::STORE);
    if (isBag && cell->state() == ItemTypes::CLOSE)
        askForSlots(cell->packId, cell->slotIndex);
}

void RolePanel::onDoubleTap(const Notification& note) {
    const Ref<ItemCell> cell = note.body.object<ItemCell>();
    // Within the span of a double tap, the left page must still be the one that the first tap met;
    // if the first tap turned the page, the second is dropped.
    const bool isSecondTap = !Clock::reached(tapTime_ + TapVeil::SECOND_TAP);
    if (!cell || (isSecondTap && tapPageId_ != leftPageId())) // who wants to wear a sword does not want to sell it
        return;
    // Set before the page is asked, so its onDoubleTap can already read the slot.
    lastGridIndex = cell->slotIndex;
    PopupMenu::hide();
    // True from the page means that it has dealt with the item; going on would send a second
    // request for it.
    if (!cell->data() || rightPageId() != RoleBagPage::ID || window_->page(leftPageId()).onDoubleTap(*cell))
        return;
    // What lies in the player's bag is used for the selected general; an item from any other place
    // goes into the bag, with -1 instead of a slot.
    if (cell->packId == BagPackIds::PRIM)
        items().useItem(cell->packId, cell->slotIndex, roster().selectedPetId);
    else
        items().moveItem(cell->packId, cell->slotIndex, BagPackIds::PRIM, -1, roster().selectedPetId);
}

void RolePanel::onDrop(const Notification& note) {
    // The cell under the finger comes as the body of the notification, the dragged one as its
    // type.
    const Ref<ItemCell> target = note.body.object<ItemCell>(), dragged = note.type.object<ItemCell>();
    PopupMenu::hide();
    if (!target || !dragged || target == dragged || window_->page(leftPageId()).onDrop(*target, *dragged))
        return;
    items().moveItem(dragged->packId, dragged->slotIndex, target->packId, target->slotIndex, roster().selectedPetId);
}
