/*
 * Runs the window in which teachers of one kind are used up to raise a general. Nearly all of it
 * hangs on three values: feedType_, the kind shown; chosen_, the teacher whose card is open; and
 * targetId_, the general. A first tap opens a card through selectFood, and a second one sends the
 * lesson to the server. The teacher leaves the grid when the controller reports it through
 * removeFoodHero, not at the tap. Methods that redraw do nothing while the window has no parent.
 */
#include "game/features/tavern/TavernFeedView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/tavern/TavernController.h"
#include "game/features/tavern/TavernFeedTargetItem.h"
#include "game/features/tavern/TavernFoodDetailItem.h"
#include "game/features/tavern/TavernFoodHeroGrid.h"
#include "game/features/tavern/TavernHeroData.h"
#include "game/features/tavern/TavernHeroGridCell.h"
#include "game/features/tavern/TavernOneKeyDismissPopup.h"
#include "game/features/tavern/TavernOneKeySendPopup.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

void close(BasePanel& popup) {
    // A popup that is not shown is left alone, so callers need not ask first.
    if (popup.parent())
        popup.hide();
}

} // namespace

TavernFeedView::TavernFeedView()
    : target_(make<TavernFeedTargetItem>()), grid_(make<TavernFoodHeroGrid>()), detail_(make<TavernFoodDetailItem>()),
      sendBtn_(addButton(*this, "tavernselectfooditem_send", "oneKeySend", {this, &TavernFeedView::showOneKeySend})),
      dismissBtn_(addButton(*this, "tavernselectfooditem_sell", "oneKeyDismiss",
                            {this, &TavernFeedView::showOneKeyDismiss}, ButtonLook::PLAIN)),
      sendPopup_(make<TavernOneKeySendPopup>()), dismissPopup_(make<TavernOneKeyDismissPopup>()) {
    addScaledBg("component_bg_rect", {15, 60, 930, 530});
    add(make<SkinBitmap>("component_bg_embed", "tavernfoodpanelbg"));
    add(make<SkinBitmap>("component_bg_line2", "tavernfoodpanel_line2"));
    add(make<SkinBitmap>("tavern_arrow", "tavernfoodpanel_arrow"));
    target_->setStyleName("tavernfoodpanel_leftArea");
    add(target_);
    grid_->setStyleName("tavernfoodpanel_foodarea");
    grid_->clickCallBack = {this, &TavernFeedView::onCell};
    add(grid_);
    detail_->setStyleName("tavernfoodpanel_detail");
    add(detail_);
    add(sendBtn_); // above the ground
    add(dismissBtn_);
}

// The order matters: setFoodHeroes filters by feedType_ and returns at once without a parent, so
// both must be set before it. With chosen_ empty, it opens the card near the start, not the one
// from the last time.
void TavernFeedView::showIn(BasePanel& tavern, int kind) {
    feedType_ = kind;
    setTitle(ResourceStore::getLang(kind == TavernHeroRecord::FOOD ? "tavernfoodpanelTitle" : "tavernwellpanelTitle"));
    tavern.addChildPanel(this);
    chosen_ = nullptr;
    setFoodHeroes();
    grid_->toStart();
}

// The popups and the strip of heads are opened from here but are closed one by one, so that none
// outlives the window.
void TavernFeedView::hide() {
    close(*sendPopup_);
    close(*dismissPopup_);
    WindowPanel::hide();
    views().petHeadStrip.tell(&PetHeadStrip::hide);
}

void TavernFeedView::setFoodHeroes() {
    if (!parent())
        return;
    grid_->setHeroes(controllers().tavern().foodHeroes, feedType_);
    // The cells may be new after setHeroes, so the open card is looked up again by its hero. If he
    // is gone, the first card takes his place.
    TavernHeroGridCell* chosen = chosen_ ? grid_->cellOf(*chosen_) : nullptr;
    selectFood(chosen ? chosen : grid_->cellNear(0));
    refreshPopups();
    rest();
}

void TavernFeedView::removeFoodHero(const TavernHeroRecord& hero, bool eaten) {
    // The message may be about a teacher of the other kind, who has no cell in this grid.
    if (!parent() || hero.kind != feedType_)
        return;
    // Comes before selectFood, which lays out the lines again for the next teacher. For a teacher
    // who raises no value, attributeOf gives -1 and nothing plays.
    if (eaten)
        target_->updateEffect(TavernHeroData::attributeOf(hero));
    // removeHero tells where the card was, so the choice passes to a neighbour and the player can
    // go on from the same place.
    selectFood(grid_->cellNear(grid_->removeHero(hero)));
    refreshPopups();
    rest();
}

// Called after the cards have changed places, when a tap meant for the old card could otherwise
// hit the newly opened one and begin a lesson.
void TavernFeedView::rest() {
    TapVeil::cover(*grid_);
}

void TavernFeedView::setTargetGeneral(const Long64& petId) {
    targetId_ = petId;
    refreshView();
}

// chosen_ can stay, because showIn empties it before the window is used again.
void TavernFeedView::clear() {
    targetId_ = {};
    sendPopup_->clear();
    dismissPopup_->clear();
}

// Falls back to the leader when no general has targetId_, as after clear. The result is still
// empty if the leader is not found either.
Ref<PetInfoRecord> TavernFeedView::targetGeneral() const {
    const PetRosterController& roster = controllers().pet();
    const Ref<PetInfoRecord> chosen = roster.getPetById(targetId_);
    return chosen ? chosen : roster.getPetById(roster.leaderPetId);
}

// The price depends on both the general and the teacher, and is 0 while one of them is missing.
int64_t TavernFeedView::cost() const {
    const Ref<PetInfoRecord> target = targetGeneral();
    return target && chosen_ ? TavernHeroData(*target).costOf(*chosen_) : 0;
}

void TavernFeedView::refreshView() {
    if (!parent())
        return;
    target_->show(targetGeneral(), chosen_, feedType_);
    detail_->show(chosen_, cost());
    refreshPopups();
}

void TavernFeedView::onCell(TavernHeroGridCell& cell) {
    const PetHeadStrip* heads = views().petHeadStrip.ifMade();
    // Must be read before the lines below close these windows. While one of them was open, the
    // price may have been covered, so such a tap just closes it and selects the card.
    const bool isPriceHidden = sendPopup_->parent() || dismissPopup_->parent() || (heads && heads->parent());
    close(*sendPopup_);
    close(*dismissPopup_);
    views().petHeadStrip.tell(&PetHeadStrip::hide);
    // Also takes taps on a disabled card, for which selectFood compares the coins with the price
    // again.
    if (cell.state() != TavernCardButton::OPEN || isPriceHidden)
        return selectFood(&cell);
    if (const Ref<PetInfoRecord> target = targetGeneral())
        NotificationBus::sendNotification(NotificationIds::TAVERN_FOODHERO, cell.data(), Value::of(target->petId));
}

// Opens the card of a teacher, but never begins a lesson: the card may have come to lie under the finger by itself.
void TavernFeedView::selectFood(TavernHeroGridCell* cell) {
    // Set before anything else, because cost() reads it. A null cell means that no teacher is
    // left, and hides both buttons.
    chosen_ = cell ? cell->data().as<TavernHeroRecord>() : nullptr;
    sendBtn_->setVisible(cell && feedType_ == TavernHeroRecord::FOOD);
    dismissBtn_->setVisible(cell);
    grid_->turn(cell);
    // Having exactly the price is enough: with a price of 300, 300 coins open the card and 299
    // disable it. Without a general the price is 0 and the card opens, but onCell then sends
    // nothing.
    if (cell)
        cell->setState(controllers().playerProps().coin() >= cost() ? TavernCardButton::OPEN
                                                                    : TavernCardButton::DISABLE,
                       ResourceStore::getLang(feedType_ == TavernHeroRecord::FOOD ? "tavernselectfooditem_btn"
                                                                                  : "tavernselectwellitem_btn"));
    target_->show(targetGeneral(), chosen_, feedType_);
    detail_->show(chosen_, cost());
}

void TavernFeedView::showOneKeySend() {
    close(*dismissPopup_);
    sendPopup_->open(*this);
    // Comes after open, since refreshPopups fills the popup only while it has a parent. It also
    // closes it again if there is no general to teach.
    refreshPopups();
}

void TavernFeedView::showOneKeyDismiss() {
    close(*sendPopup_);
    // The popup needs the kind before it opens, as it serves both kinds of teachers.
    dismissPopup_->setFoodType(feedType_);
    dismissPopup_->open(*this);
}

void TavernFeedView::refreshPopups() {
    const TavernController& tavern = controllers().tavern();
    const Ref<PetInfoRecord> target = targetGeneral();
    // Without a general or a teacher of this kind neither popup has anything to work on. Otherwise
    // an open send popup gets fresh data, while the one for dismissing stays as it is.
    if (!target || !tavern.hasFoodHero(feedType_)) {
        close(*sendPopup_);
        close(*dismissPopup_);
    } else if (sendPopup_->parent()) {
        sendPopup_->setData(TavernHeroData(*target), tavern.foodHeroes);
    }
}
