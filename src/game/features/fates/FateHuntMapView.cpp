/*
 * Stands between the hunting scene, the server and the player's data. Taps in the scene arrive
 * through callbacks and leave as messages, while nothing in the scene changes until the server
 * answers through the set, show and update methods. The scene object lives as long as this view,
 * so it takes in the masters even while it is closed; cards and notices are skipped then, and show
 * fills the cards again from the bag. Anything that may cost the player something dear is asked
 * through PriceQuestion first.
 */
#include "game/features/fates/FateHuntMapView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/fates/FateDebrisExchangePanel.h"
#include "game/features/fates/FateHuntSceneView.h"
#include "game/features/fates/FateSlotController.h"
#include "game/features/fates/FateSlotMessages.h"
#include "game/features/fates/FateSlotPanel.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr double NOTICE_SECONDS = 0.5; // from one notice to the next

Offer saleOfAll() {
    int price = 0;
    Value::List fates;
    // Adds up the prices and notes the unique id of each fate, so that the subject of the offer
    // names exactly the fates that this price was reckoned for.
    for (const Ref<ItemInstanceRecord>& fate : controllers().item().getBagItems(BagPackIds::HUNTFATE)) {
        price += fate->price;
        fates.push_back(ItemInstanceRecord::getSpecProByKey(fate, GamePropertyKeys::ITEM_UUID));
    }
    return {.question = ResourceStore::getHtmlLang("fateslot_sellAll", {price}),
            .pay = &FateSlotMessages::CG_SELLALL_FATESLOT,
            .subject = fates};
}

} // namespace

FateHuntMapView::FateHuntMapView() : scene_(make<FateHuntSceneView>()) {
    scene_->huntCallBack = {this, &FateHuntMapView::hunt};
    scene_->cardCallBack = {this, &FateHuntMapView::onCardTapped};
    scene_->closeCallBack = {this, &FateHuntMapView::close};
    scene_->bagCallBack = {this, &FateHuntMapView::openBag};
    // This offer has no question and goes straight to pay.
    scene_->autoHuntCallBack = [] { PriceQuestion::pay({.pay = &FateSlotMessages::CG_AUTO_HUNT}); };
    scene_->pickAllCallBack = &FateSlotMessages::CG_GETALL_FATESLOT;
    scene_->sellAllCallBack = {this, &FateHuntMapView::sellAll};
    scene_->callCallBack = {this, &FateHuntMapView::askToCall};
    // Holds no view, as it only passes the wish on to the controller.
    scene_->exchangeCallBack = [] { controllers().fateSlot().openDebrisExchange(); };
}

FateHuntMapView::~FateHuntMapView() = default;

void FateHuntMapView::show() {
    start();
    views().changeScene(scene_);
    // The scene is reused, so the old subscriptions go first; otherwise each opening would add
    // another pair of listeners.
    scene_->heard.clear();
    scene_->heard.add(NotificationIds::RIGHT_UPDATE, {scene_, &FateHuntSceneView::applyRights});
    scene_->heard.add(NotificationIds::DAILY_UPDATE, {this, &FateHuntMapView::refreshCallTimes});
    scene_->applyRights();
    // Takes all cards from the bag, which makes up for the changes that updateCell passed over
    // while the scene was closed.
    scene_->fill(controllers().item().getBagItems(BagPackIds::HUNTFATE));
    refreshCallTimes();
    refreshProps();
}

// Asks the server which masters are here, and which fates lie on the ground. Once it has answered, it tells of changes
// by itself.
void FateHuntMapView::start() {
    // The flag is set by the answer and not by the question, so opening the scene again before the
    // answer has come asks again.
    if (knowsHunters_)
        return;
    FateSlotMessages::CG_START_HUNTFATE();
    ItemMessages::CG_BAG_INFO(BagPackIds::HUNTFATE);
}

void FateHuntMapView::close() {
    views().leaveScene(scene_);
}

// ---- What the server says

void FateHuntMapView::setHunters(const std::vector<FateHunterRecord>& hunters, int callPrice, int mostCalls) {
    knowsHunters_ = true;
    scene_->setHunters(hunters, callPrice, mostCalls);
}

void FateHuntMapView::setHunterState(int mask) {
    scene_->setHunterState(mask);
}

void FateHuntMapView::showFateGot(const std::vector<FateRecord>& fates) {
    // New notices replace those still waiting, even if the scene is closed or only a single one
    // has come.
    notices_.clear();
    if (!scene_->parent())
        return;
    if (fates.size() == 1)
        return scene_->showFateGot(fates.front());
    notices_ = fates;
    // If the timer still runs, it picks up the new list at its next beat, which keeps the distance
    // between two notices.
    if (!nextNotice_.running())
        showNotice();
}

void FateHuntMapView::showNotice() {
    // The chain ends here: three fates show at 0, 0.5 and 1 second, and the call at 1.5 seconds
    // finds the list empty and starts no further timer.
    if (notices_.empty())
        return;
    scene_->showFateGot(notices_.front());
    notices_.erase(notices_.begin());
    nextNotice_ = Tween::call(NOTICE_SECONDS, {this, &FateHuntMapView::showNotice});
}

void FateHuntMapView::updateCell(int slot, const Ref<ItemInstanceRecord>& fate) {
    if (!scene_->parent())
        return;
    // Without a fate the slot has become empty, and only its number tells which card has to go.
    if (fate)
        scene_->addHuntedCard(fate);
    else
        scene_->removeHuntedCard(slot);
}

void FateHuntMapView::refreshProps() {
    scene_->setDebrisCount(controllers().playerProps().playerPropMap[GamePropertyKeys::FATESLOT_DEBRIS].toInt());
    // The exchange window shows the same amount, so it is told along with the scene.
    views().fateDebrisExchange.tell(&FateDebrisExchangePanel::updateDebrisNum);
}

void FateHuntMapView::refreshCallTimes() {
    scene_->setCallTimes(controllers().dailyCounter().times(DailyCounterTypes::CALL_HUNTER_TIMES));
}

// ---- What the player does

void FateHuntMapView::hunt(int hunterIndex) {
    // Sends the wish only; the card comes later through updateCell, and the notice through
    // showFateGot.
    FateSlotMessages::CG_HUNT_FATE(hunterIndex);
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

void FateHuntMapView::onCardTapped(FateSlotCard& card) {
    // A single tap sells a grey fate and picks up a better one. The record's index is the slot
    // that the server expects.
    if (card.isGray())
        FateSlotMessages::CG_SELL_FATESLOT(card.record().index);
    else
        FateSlotMessages::CG_GET_FATESLOT(card.record().index);
}

void FateHuntMapView::openBag() {
    // An open bag is left as it is, but the tutorial moves on in either case.
    if (!views().fateSlot().isOpen())
        views().fateSlot().show();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

void FateHuntMapView::askToCall() {
    // The call button has a tip of its own, which would otherwise stay up beside the question.
    ToolTip::hide();
    PriceQuestion::ask(*scene_, {this, &FateHuntMapView::call});
}

Offer FateHuntMapView::call() const {
    // Called to build the offer, so the calls left are counted at that time. They are the subject
    // as well, which makes an offer differ from the one before once a call has been made.
    if (scene_->callsLeft() <= 0)
        return Offer::none();
    return {.question = ResourceStore::getHtmlLang("fateslot_confirmConsume", {scene_->callPrice()}),
            .pay = &FateSlotMessages::CG_CALL_HUNTER,
            .subject = {scene_->callsLeft()}};
}

// Grey fates are good for nothing but their price. Better ones, which few hunts bring, are not sold by a mere tap.
void FateHuntMapView::sellAll() {
    if (scene_->hasMoreThanGray())
        PriceQuestion::ask(*scene_, &saleOfAll);
    else
        FateSlotMessages::CG_SELLALL_FATESLOT();
}
