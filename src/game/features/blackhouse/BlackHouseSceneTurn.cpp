/*
 * Plays one turn as a chain of animations: the die, the walk, the card with its own dice, the
 * buff, the omen and perhaps a ghost. callBack() receives the end of a step and starts the next;
 * where a die or the walk declines to play, the code reports that step itself, so the chain goes
 * on. turn_ holds the data from startRoomTurn() until settleTurn(), which both the normal end and
 * an early end run through.
 */
#include "core/ui/core/StageLayers.h"
#include "game/features/blackhouse/BlackHouseBattleDiceRoll.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseGhostCard.h"
#include "game/features/blackhouse/BlackHouseRoadBoard.h"
#include "game/features/blackhouse/BlackHouseRoadCard.h"
#include "game/features/blackhouse/BlackHouseRoleInfoPanel.h"
#include "game/features/blackhouse/BlackHouseRoomDiceRoll.h"
#include "game/features/blackhouse/BlackHouseScene.h"

using Constants = BlackHouseConstants;

void BlackHouseScene::startRoomTurn(const BlackHouseTurnRecord& turn) {
    settleTurn(); // the player may have asked twice
    removeCard(); // a card that is still closing would end this turn
    turn_ = turn;
    if (slot())
        baseInfoArea->announce(slot()->properties);
    setBusy(true);
    // play() sends no callback when it returns false, so the step has to be reported by hand or
    // the turn would stop here.
    if (!roomDice_->play(turn.steps, 1))
        callBack(Constants::CALLBACK_ROOMDICE);
}

// The server's answer to the throw for a card. There is none for a card that is shown outside of a turn.
BlackHouseCardSlotRecord* BlackHouseScene::slot() {
    return turn_ && !turn_->slots.empty() ? &turn_->slots.front() : nullptr;
}

// Each animation ends here, and the next one begins.
void BlackHouseScene::callBack(int step) {
    switch (step) {
    case Constants::CALLBACK_ROOMDICE:
        roomDice_->clear();
        if (!roadArea_->startWalk(turn_->steps, turn_->target))
            callBack(Constants::CALLBACK_ROAD);
        return;
    case Constants::CALLBACK_ROAD:
        roadArea_->setGridState(turn_->target, turn_->card.cardType);
        return showEventCard(turn_->card);
    case Constants::CALLBACK_NOCARDDICE:
        return baseInfoArea->showAnnounced();
    case Constants::CALLBACK_CARDDICE:
        return throwCardDice();
    case Constants::CALLBACK_CARDDICEEND:
        cardDice_->clear();
        if (!slot())
            return callBack(Constants::CALLBACK_CARDBUFFEND);
        return card_->showResult(slot()->diceResult, slot()->cardInfo);
    case Constants::CALLBACK_CARDBUFFSTART:
        return showOutcome();
    case Constants::CALLBACK_CARDBUFFEND:
        card_->onFinish();
        return baseInfoArea->showAnnounced();
    case Constants::CALLBACK_CLOSECARD:
        return closeCard();
    case Constants::CALLBACK_CLOSECARDGHOST:
        return finish();
    case Constants::CALLBACK_VIPBONUS:
        showVipBonus();
        [[fallthrough]];
    case Constants::CALLBACK_STARTCARD:
        // Outside of a turn there is nothing to go on with, so closeCard() and its finish() are
        // passed over.
        if (turn_)
            closeCard();
        return;
    }
}

void BlackHouseScene::throwCardDice() {
    const Point middle{StageLayers::WIN_WIDTH / 2.0, StageLayers::WIN_HEIGHT / 2.0};
    if (!slot() || !cardDice_->play(slot()->diceResult, baseInfoArea->diceNum(), middle))
        callBack(Constants::CALLBACK_CARDDICEEND);
}

void BlackHouseScene::showOutcome() {
    // The exchange clears isBuff as it reads it, so settleTurn() does not add the same buff again
    // at the end of the turn.
    if (!slot() || !std::exchange(slot()->cardInfo.isBuff, false))
        return callBack(Constants::CALLBACK_CARDBUFFEND);
    const BlackHouseCardRecord& won = slot()->cardInfo;
    baseInfoArea->addBuff(won, card_->getBuffPoint(won), {this, [this] { callBack(Constants::CALLBACK_CARDBUFFEND); }});
}

void BlackHouseScene::closeCard() {
    setBusy(false);
    if (!turn_)
        return finish();
    baseInfoArea->setOmen(turn_->omenNum);
    if (turn_->encounters.empty())
        return finish();
    baseInfoArea->flashOmen({this, &BlackHouseScene::showGhost});
}

void BlackHouseScene::showGhost() {
    cardGhost_->setData(turn_->encounters.front());
    cardGhost_->setPosition(cardArea_->fromStage(baseInfoArea->getOmenPoint()));
    cardArea_->add(cardGhost_);
    cardGhost_->show();
}

void BlackHouseScene::finish() {
    settleTurn(); // a card that came on the way may have been closed before the player arrived
    roomDice_->init();
    // turn_ is empty by now, so isPlaying() is false in the callback and a layer that it asks for
    // is shown at once. The switch below then changes nothing.
    finishCallBack();
    switchLayer(cacheState_, false);
}

void BlackHouseScene::settleTurn() {
    if (!turn_)
        return;
    roomDice_->clear();
    roadArea_->standAt(turn_->target);
    roadArea_->setGridState(turn_->target, turn_->card.cardType);
    // Still set when the turn is cut short before showOutcome(); the buff is then added without a
    // starting point or callback.
    if (slot() && slot()->cardInfo.isBuff)
        baseInfoArea->addBuff(slot()->cardInfo, {}, {});
    baseInfoArea->setOmen(turn_->omenNum);
    baseInfoArea->settle();
    removeCard();
    cardGhost_->clear();
    setBusy(false);
    // Last, because slot() and the lines above read from turn_.
    turn_.reset();
}
