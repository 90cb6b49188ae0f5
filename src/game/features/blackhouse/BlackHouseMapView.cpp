/*
 * Stands between the server's answers, the scene and the player's wishes. Answers are handed to
 * the scene or its dice views, and notifications from the scene become messages to the server. The
 * state of the run is kept in curState_. Its end is shown by restoreState, which may have to wait
 * for a turn to finish, or by exitBattle when a fight is still open.
 */
#include "game/features/blackhouse/BlackHouseMapView.h"

#include "core/config/NotificationIds.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/blackhouse/BlackHouseBossDiceView.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseEscapeDiceView.h"
#include "game/features/blackhouse/BlackHouseMessages.h"
#include "game/features/blackhouse/BlackHouseScene.h"
#include "game/features/player/DailyCounterController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

using Constants = BlackHouseConstants;
using Ids = NotificationIds;

BlackHouseMapView::BlackHouseMapView() : blackHouseUI_(make<BlackHouseScene>()) {
    // Makes up for the restoreState that applyState leaves out while a turn is playing.
    blackHouseUI_->finishCallBack = {this, &BlackHouseMapView::restoreState};
}

// Stands here because the header only declares BlackHouseScene, whose full type is known in this
// file.
BlackHouseMapView::~BlackHouseMapView() = default;

void BlackHouseMapView::show() {
    // When the house is already open, a new role info only refreshes the scene and leaves the
    // subscriptions as they are.
    if (views().stageLayers->currentScene() == blackHouseUI_)
        return;
    views().changeScene(blackHouseUI_);
    updateResetTimes();
    listen();
}

void BlackHouseMapView::close() {
    views().leaveScene(blackHouseUI_);
}

void BlackHouseMapView::listen() {
    Subscriptions& heard = blackHouseUI_->heard;
    // The scene is used again at the next visit. Without this, a second show would add each
    // listener twice, and one tap would send two messages.
    heard.clear();
    heard.add(Ids::BLACKHOUSE_EXIT, {this, [this] {
                                         BlackHouseMessages::CG_EXIT_BLACK_HOUSE();
                                         close();
                                     }});
    heard.add(Ids::BLACKHOUSE_ROOMDICE, &BlackHouseMessages::CG_ROTE_ROOM_DICE);
    heard.add(Ids::BLACKHOUSE_ISENTER, [](const Notification& choice) {
        // The server gets a yes or no: only CARDGHOST_START means yes, and every other choice
        // means later.
        BlackHouseMessages::CG_SELECT_ENTER_NEXT_STATE(choice.body.toInt() == Constants::CARDGHOST_START);
    });
    heard.add(Ids::BLACKHOUSE_BATTLEDICE, &BlackHouseMessages::CG_ROTE_BATTLE_DICE);
    heard.add(Ids::BLACKHOUSE_GETBONUS, &BlackHouseMessages::CG_GET_HOUSE_BONUS);
    heard.add(Ids::BLACKHOUSE_ESCAPEDICE, &BlackHouseMessages::CG_ROTE_ESCAPE_DICE);
    heard.add(Ids::BLACKHOUSE_RESET, &BlackHouseMessages::CG_BLACK_HOUSE_RESET);
    heard.add(Ids::BLACKHOUSE_EXITBATTLE, {this, &BlackHouseMapView::exitBattle});
    heard.add(Ids::DAILY_UPDATE, {this, [this](const Notification& update) {
                                      const auto counter = update.body.object<DailyCounterRecord>();
                                      // The notification also tells of other counters, and its
                                      // body may hold no such record.
                                      if (counter && counter->dataType == DailyCounterTypes::BLACKHOUSE)
                                          updateResetTimes();
                                  }});
}

void BlackHouseMapView::updateResetTimes() {
    blackHouseUI_->updateResetTimes(controllers().dailyCounter().times(DailyCounterTypes::BLACKHOUSE));
}

// ---- The run

void BlackHouseMapView::showRoleInfo(const BlackHouseRoleRecord& role) {
    blackHouseUI_->setInfo(role);
    show();
}

void BlackHouseMapView::showRoad(const BlackHouseRoadRecord& road) {
    // The road comes first, because applyState may show the end of the run on it at once.
    blackHouseUI_->initRoad(road);
    applyState(road.runState);
}

void BlackHouseMapView::showRoomInfo(const BlackHouseTurnRecord& turn) {
    blackHouseUI_->startRoomTurn(turn);
}

void BlackHouseMapView::applyState(int state) {
    curState_ = blackHouseUI_->houseState = state;
    if (state != Constants::FINISH_NOBONUS)
        finishCard_.reset(); // another run has begun, or its reward is taken
    // During a turn only the state is stored, and finishCallBack shows it afterwards.
    if (!blackHouseUI_->isPlaying())
        restoreState();
}

// Acts on the two finished states only; in any other state the scene stays as it is.
void BlackHouseMapView::restoreState() {
    if (curState_ == Constants::FINISH) {
        blackHouseUI_->switchLayer(Constants::NORMALLAYER);
        blackHouseUI_->showFinishImage();
    } else if (curState_ == Constants::FINISH_NOBONUS &&
               !blackHouseUI_->isInFight()) { // after a fight, `exitBattle` does it
        blackHouseUI_->switchLayer(Constants::NORMALLAYER);
        showFinish();
    }
}

void BlackHouseMapView::showFinish() {
    blackHouseUI_->placeFinishChest();
    // The card would cover the choice of a reward, so it is held back then. It stays in
    // finishCard_ after it is shown and can therefore be shown again.
    if (finishCard_ && !blackHouseUI_->isChoosingReward())
        blackHouseUI_->showEventCard(*finishCard_);
}

void BlackHouseMapView::finishNoBonus(const std::string& text, const BlackHouseEventRecord& card) {
    // Card and text are stored before the state is applied, since applyState can lead straight to
    // showFinish. It does not drop the card, because the state is FINISH_NOBONUS.
    finishCard_ = card;
    blackHouseUI_->resultText = text;
    applyState(Constants::FINISH_NOBONUS);
}

void BlackHouseMapView::showBonusText(const std::string& text) {
    blackHouseUI_->resultText = text;
    blackHouseUI_->showVipBonus();
}

// ---- Ghosts

void BlackHouseMapView::startBossFight(const BlackHouseBossRecord& boss) {
    // The view is filled before its layer appears, so that no values of an earlier fight are seen.
    // startEscape keeps the same order.
    blackHouseUI_->bossView->startBattle(boss);
    blackHouseUI_->switchLayer(Constants::BOSSLAYER);
}

void BlackHouseMapView::battleDiceResult(int result, const BlackHouseBattleRoundRecord& round) {
    blackHouseUI_->bossView->diceResult(result, round);
}

void BlackHouseMapView::startEscape(const BlackHouseEscapeRecord& escape) {
    blackHouseUI_->escapeView->startBattle(escape);
    blackHouseUI_->switchLayer(Constants::ESCAPELAYER);
}

void BlackHouseMapView::playEscapeDice(int result, const BlackHouseEscapeRollRecord& thrown) {
    blackHouseUI_->escapeView->diceResult(result, thrown);
}

// Shows the end of the run that restoreState passed over during the fight, once the normal layer
// is back.
void BlackHouseMapView::exitBattle() {
    blackHouseUI_->switchLayer(Constants::NORMALLAYER);
    if (curState_ == Constants::FINISH_NOBONUS)
        showFinish();
}

// ---- What else is to be seen

void BlackHouseMapView::updateLeftRound(int rounds) {
    blackHouseUI_->showLeftRound(rounds);
}

void BlackHouseMapView::selectBonus() {
    blackHouseUI_->showSelectBonus();
}

void BlackHouseMapView::showEvent(const BlackHouseEventRecord& card) {
    // An event takes the place of the reward choice, which is put away first.
    blackHouseUI_->hideSelectBonus();
    blackHouseUI_->showEventCard(card);
}

void BlackHouseMapView::updateHp(int hp) {
    blackHouseUI_->setHp(hp);
}

void BlackHouseMapView::updateFullDice(int state) {
    blackHouseUI_->setFullDiceState(state);
}
