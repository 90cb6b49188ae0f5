#pragma once
#include "core/mvc/IView.h"
#include "game/features/blackhouse/BlackHouseRecords.h"

#include <optional>

class BlackHouseScene;

// Leads the player into the black house and out again, and asks the server for all that he wants to do there.
class BlackHouseMapView : public IView {
public:
    BlackHouseMapView();
    ~BlackHouseMapView() override;

    void show() override;
    void close() override;

    // ---- What the server says

    void showRoleInfo(const BlackHouseRoleRecord& role); // opens the house
    void showRoad(const BlackHouseRoadRecord& road);
    void showRoomInfo(const BlackHouseTurnRecord& turn); // the answer to a throw of the white die
    void applyState(int state);                          // the state of the run; is seen when the turn has ended
    void startBossFight(const BlackHouseBossRecord& boss);
    void battleDiceResult(int result, const BlackHouseBattleRoundRecord& round);
    void startEscape(const BlackHouseEscapeRecord& escape);
    void playEscapeDice(int result, const BlackHouseEscapeRollRecord& thrown);
    void updateLeftRound(int rounds);
    void selectBonus();
    void showEvent(const BlackHouseEventRecord& card);
    void finishNoBonus(const std::string& text, const BlackHouseEventRecord& card); // the run is over
    void showBonusText(const std::string& text);                                    // what the reward is
    void updateHp(int hp);
    void updateFullDice(int state);

private:
    void listen();
    void restoreState();
    void showFinish();
    void exitBattle();
    void updateResetTimes();

    const Ref<BlackHouseScene> blackHouseUI_;
    int curState_ = 0;                                // of the run
    std::optional<BlackHouseEventRecord> finishCard_; // leads to the reward, until that has been taken
};
