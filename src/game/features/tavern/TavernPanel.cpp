/*
 * Listens to the notifications of the tavern's windows and turns them into requests to the server,
 * some of them by way of PriceQuestion. Answers come in the other direction, through methods such
 * as setDrawnCards() and onCardTaken(), which pass them to window_. The two directions share
 * taking_: getHero() starts a request for a card, onCardTaken() ends it, and setDrawnCards() or
 * clear() drops whatever is still open.
 */
#include "game/features/tavern/TavernPanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "game/config/DailyCounterTypes.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/DailyCounterRecord.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/features/tavern/TavernController.h"
#include "game/features/tavern/TavernMessages.h"
#include "game/features/tavern/TavernVisitView.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

TavernPanel::TavernPanel() : window_(own<TavernVisitView>()) {}

void TavernPanel::onShow() {
    using Ids = NotificationIds;
    heard.add(Ids::TAVERN_OPEN, {this, &TavernPanel::visiteTavern});
    heard.add(Ids::TAVERN_GETHERO, {this, &TavernPanel::getHero});
    heard.add(Ids::TAVERN_FOODHERO, {this, &TavernPanel::foodHero});
    heard.add(Ids::TAVERN_GETTAVERNCOLDATA, {this, &TavernPanel::getTavernColData});
    heard.add(Ids::TAVERN_COLLECTION, {this, &TavernPanel::hireHero});
    heard.add(Ids::TAVERN_GETHIREHEROS, {this, &TavernPanel::getHeros});
    heard.add(Ids::SELECT_PET, {this, &TavernPanel::onSelectPet});
    heard.add(Ids::ONEKEY_SEND, {this, &TavernPanel::oneKeySendHander});
    heard.add(Ids::ONEKEY_DISMISS, {this, &TavernPanel::oneKeyDissmissHander});
    heard.add(Ids::DAILY_UPDATE, {this, &TavernPanel::dailyUpdate});
    // The window emptied its row in hide(), and cards that came while it was closed were not
    // drawn, so the row is filled again from the controller.
    window_->setDrawnCards();
    window_->setOperType(TavernStateRecord::FREE);
    TavernMessages::CG_OPEN_TAVERN(); // answered by the prices and the teachers
}

void TavernPanel::clear() {
    taking_ = {};
    window_->clear();
}

// ---- What the player wants

void TavernPanel::visiteTavern(const Notification& note) {
    const int operType = note.body.toInt();
    // The offer is made by a callback, so price and visits left are read when PriceQuestion calls
    // it.
    PriceQuestion::ask(*window_, {this, [this, operType] { return visit(operType); }});
}

Offer TavernPanel::visit(int operType) const {
    const TavernController& tavern = controllers().tavern();
    const TavernStateRecord* price = tavern.getTavernOperData(operType);
    if (!price)
        return Offer::none(); // the server has not told it yet
    const bool costsGold = price->costType == TavernStateRecord::COSTS_GOLD;
    return {.question = costsGold ? ResourceStore::getHtmlLang("tavernpanel_costAlert", {price->costNum}) : "",
            .pay = [operType] { TavernMessages::CG_VISIT_TAVERN(operType); },
            .subject = {operType, tavern.visitsLeft(operType)},
            .costsMoney = costsGold,
            .neverAskKey = LocalSettingKeys::TAVERN_YB};
}

void TavernPanel::getHero(const Notification& note) {
    const int index = note.body.toInt();
    // Places at or behind asked_ are refused while an answer is due. After a request for card 1,
    // card 2 must wait, as it may become card 1, but card 0 can still go, and asked_ becomes 0.
    if (taking_.isUnderWay() && index >= asked_)
        return;
    taking_.beginAnother();
    asked_ = index;
    // The kind of the card travels as the note's type: junk is sold, all other kinds are hired.
    if (note.type.toInt() == TavernCollectionHeroRecord::JUNK)
        TavernMessages::CG_SELL_HERO(index);
    else
        TavernMessages::CG_HIRE_HERO(index);
}

void TavernPanel::foodHero(const Notification& note) {
    const Ref<TavernHeroRecord> hero = note.body.object<TavernHeroRecord>();
    const Long64* petId = note.type.as<Long64>();
    // Keeps copies of both ids, so that the request does not depend on the note or the record.
    if (hero && petId)
        PriceQuestion::pay({.pay = [petId = *petId, id = hero->id] { TavernMessages::CG_EAT_FOOD_HERO(petId, id); },
                            .subject = {petId->toHexString(), hero->id}});
}

void TavernPanel::getTavernColData() {
    TavernMessages::CG_OPEN_TAVERN_COLLECT();
}

void TavernPanel::hireHero(const Notification& note) {
    TavernMessages::CG_HIRE_COLLECT_HERO(note.body.toInt(), note.type.toInt());
}

void TavernPanel::getHeros() {
    controllers().pet().requestHireablePets();
}

void TavernPanel::onSelectPet(const Notification& note) {
    if (const Ref<PetInfoRecord> pet = note.body.object<PetInfoRecord>())
        window_->setFeedTarget(pet->petId);
    views().petHeadStrip.tell(&PetHeadStrip::hide);
}

void TavernPanel::oneKeySendHander(const Notification& note) {
    // The three flags are the ticks of the boxes in their order, as
    // TavernOneKeySendPopup::lessons() sends them.
    if (const Long64* petId = note.body.as<Long64>())
        TavernMessages::CG_EAT_ALL_FOOD_HERO(*petId, note.args[0].toBool(), note.args[1].toBool(),
                                             note.args[2].toBool());
}

void TavernPanel::oneKeyDissmissHander(const Notification& note) {
    TavernMessages::CG_SELL_ALL_FOOD(note.body.toInt(), note.args[0].toBool(), note.args[1].toBool(),
                                     note.args[2].toBool());
}

void TavernPanel::dailyUpdate(const Notification& note) {
    const Ref<DailyCounterRecord> counter = note.body.object<DailyCounterRecord>();
    if (counter && (counter->dataType == DailyCounterTypes::TAVERN_FREE_TIME ||
                    counter->dataType == DailyCounterTypes::TAVERN_YUANBAO_TIME))
        window_->refreshVisit();
}

// ---- What has changed

void TavernPanel::setOperStates() {
    // Setting the way to visit can start the effect of the start button, which should not play in
    // a closed window.
    if (isOpen())
        window_->setOperType(TavernStateRecord::FREE);
}

void TavernPanel::setDrawnCards() {
    // New cards have new places, so the open requests and asked_ no longer mean anything, even if
    // the tavern is closed.
    taking_ = {};
    if (isOpen())
        window_->setDrawnCards();
}

void TavernPanel::onCardTaken(int index) {
    // Stands before isOpen(): the answer also ends the request when the player has closed the
    // tavern.
    taking_.end();
    if (isOpen())
        window_->removeCard(index);
}

void TavernPanel::setFoodHeroes() {
    // Needs no isOpen(): the window passes this on only to a feed view that has been built.
    window_->setFoodHeroes();
}

void TavernPanel::removeFoodHero(const TavernHeroRecord& hero, bool eaten) {
    window_->removeFoodHero(hero, eaten);
}

void TavernPanel::updateCollections() {
    window_->updateCollections();
}

void TavernPanel::refreshView() {
    window_->refreshView();
}

void TavernPanel::onHireableList() {
    window_->onHireableList();
}
