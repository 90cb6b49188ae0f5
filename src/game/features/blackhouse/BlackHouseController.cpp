/*
 * Passes each message about a run on to the map view. It stores, checks and reorders nothing, so
 * the view gets the messages in the order of the calls and has to cope with that order itself. The
 * view is asked for anew at every call.
 */
#include "game/features/blackhouse/BlackHouseController.h"

#include "game/features/blackhouse/BlackHouseMapView.h"
#include "game/frame/ViewManager.h"

namespace {

// News of a run may come before the player enters the house, and nobody tells them again.
BlackHouseMapView& view() {
    return views().blackhouseMap();
}

} // namespace

void BlackHouseController::showRoleInfo(const BlackHouseRoleRecord& role) {
    view().showRoleInfo(role);
}

void BlackHouseController::showRoad(const BlackHouseRoadRecord& road) {
    view().showRoad(road);
}

void BlackHouseController::showRoomInfo(const BlackHouseTurnRecord& turn) {
    view().showRoomInfo(turn);
}

// The FINISH states 4 and 5 mean that the run is over, and any other number that it goes on.
void BlackHouseController::applyState(int state) {
    view().applyState(state);
}

// This starts the fight in the view; the rounds come through `battleDiceResult`.
void BlackHouseController::showBossInfo(const BlackHouseBossRecord& boss) {
    view().startBossFight(boss);
}

void BlackHouseController::battleDiceResult(int result, const BlackHouseBattleRoundRecord& round) {
    view().battleDiceResult(result, round);
}

void BlackHouseController::startEscape(const BlackHouseEscapeRecord& escape) {
    view().startEscape(escape);
}

// As in a fight, a `result` of 0 means that another round follows.
void BlackHouseController::escapeDiceResult(int result, const BlackHouseEscapeRollRecord& thrown) {
    view().playEscapeDice(result, thrown);
}

void BlackHouseController::updateLeftRound(int rounds) {
    view().updateLeftRound(rounds);
}

void BlackHouseController::selectBonus() {
    view().selectBonus();
}

void BlackHouseController::showEvent(const BlackHouseEventRecord& card) {
    view().showEvent(card);
}

void BlackHouseController::finishNoBonus(const std::string& text, const BlackHouseEventRecord& card) {
    view().finishNoBonus(text, card);
}

void BlackHouseController::showBonusText(const std::string& text) {
    view().showBonusText(text);
}

void BlackHouseController::updateHp(int hp) {
    view().updateHp(hp);
}

void BlackHouseController::updateFullDice(int state) {
    view().updateFullDice(state);
}
