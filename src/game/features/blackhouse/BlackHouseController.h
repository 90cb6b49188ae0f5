#pragma once
#include "core/mvc/IController.h"
#include "game/features/blackhouse/BlackHouseRecords.h"

// A run through the black house: dice on a floor of squares, ghosts, and a reward. The server decides every throw and
// keeps the run. What the server says goes straight to the view, which plays it.
class BlackHouseController : public IController {
public:
    void showRoleInfo(const BlackHouseRoleRecord& role); // opens the house
    void showRoad(const BlackHouseRoadRecord& road);
    void showRoomInfo(const BlackHouseTurnRecord& turn);
    void applyState(int state);
    void showBossInfo(const BlackHouseBossRecord& boss);
    void battleDiceResult(int result, const BlackHouseBattleRoundRecord& round);
    void startEscape(const BlackHouseEscapeRecord& escape);
    void escapeDiceResult(int result, const BlackHouseEscapeRollRecord& thrown);
    void updateLeftRound(int rounds);
    void selectBonus();
    void showEvent(const BlackHouseEventRecord& card);
    void finishNoBonus(const std::string& text, const BlackHouseEventRecord& card);
    void showBonusText(const std::string& text);
    void updateHp(int hp);
    void updateFullDice(int state);
};
