#include "game/features/blackhouse/BlackHouseController.h"

#include "game/features/blackhouse/BlackHouseMapView.h"
#include "game/frame/ViewManager.h"

void BlackHouseController::showRoleInfo(const BlackHouseRoleRecord& role) {
    views().blackhouseMap().showRoleInfo(role);
}

void BlackHouseController::showRoad(const BlackHouseRoadRecord& road) {
    views().blackhouseMap.tell(&BlackHouseMapView::showRoad, road);
}

void BlackHouseController::showRoomInfo(const BlackHouseTurnRecord& turn) {
    views().blackhouseMap.tell(&BlackHouseMapView::showRoomInfo, turn);
}

void BlackHouseController::applyState(int state) {
    views().blackhouseMap.tell(&BlackHouseMapView::applyState, state);
}

void BlackHouseController::showBossInfo(const BlackHouseBossRecord& boss) {
    views().blackhouseMap.tell(&BlackHouseMapView::startBossFight, boss);
}

void BlackHouseController::battleDiceResult(int result, const BlackHouseBattleRoundRecord& round) {
    views().blackhouseMap.tell(&BlackHouseMapView::battleDiceResult, result, round);
}

void BlackHouseController::startEscape(const BlackHouseEscapeRecord& escape) {
    views().blackhouseMap.tell(&BlackHouseMapView::startEscape, escape);
}

void BlackHouseController::escapeDiceResult(int result, const BlackHouseEscapeRollRecord& thrown) {
    views().blackhouseMap.tell(&BlackHouseMapView::playEscapeDice, result, thrown);
}

void BlackHouseController::updateLeftRound(int rounds) {
    views().blackhouseMap.tell(&BlackHouseMapView::updateLeftRound, rounds);
}

void BlackHouseController::selectBonus() {
    views().blackhouseMap.tell(&BlackHouseMapView::selectBonus);
}

void BlackHouseController::showEvent(const BlackHouseEventRecord& card) {
    views().blackhouseMap.tell(&BlackHouseMapView::showEvent, card);
}

void BlackHouseController::finishNoBonus(const std::string& text, const BlackHouseEventRecord& card) {
    views().blackhouseMap.tell(&BlackHouseMapView::finishNoBonus, text, card);
}

void BlackHouseController::showBonusText(const std::string& text) {
    views().blackhouseMap.tell(&BlackHouseMapView::showBonusText, text);
}

void BlackHouseController::updateHp(int hp) {
    views().blackhouseMap.tell(&BlackHouseMapView::updateHp, hp);
}

void BlackHouseController::updateFullDice(int state) {
    views().blackhouseMap.tell(&BlackHouseMapView::updateFullDice, state);
}
