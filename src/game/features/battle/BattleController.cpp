/*
 * Decodes the text of a battle report, preloads the files that the report lists and starts the
 * playback when they are there. The two play methods and the replay share this path through decode
 * and load, and differ in what they change in the report in between. The text is kept, not the
 * parsed report, so that a replay starts from a fresh one.
 */
#include "game/features/battle/BattleController.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/boot/GamePreloader.h"
#include "game/features/battle/BattleField.h"
#include "game/features/battle/BattlePlaybackView.h"
#include "game/frame/ViewManager.h"

void BattleController::clear() {
    lastReport_.clear();
    isLoading_ = false;
}

void BattleController::playReport(const std::string& reportText, int replayFlag, int skipFlag) {
    load(decode(reportText, replayFlag, skipFlag));
}

void BattleController::playPvpReport(const std::string& reportText, const BattleReportParser::Sides& sides, int outcome,
                                     int coins, int prestige) {
    constexpr const char* COINS = "3";
    const Ref<BattleReportParser> report = decode(reportText, 1, 0);
    report->sides = sides;
    // Any outcome other than 1 becomes 2, so 0 and 3 are stored alike.
    report->result.attackWin = outcome == 1 ? 1 : 2;
    report->result.coinBonuses = {{COINS, std::to_string(coins)}};
    report->result.prestigeBonus = prestige;
    load(report);
}

void BattleController::replay() {
    if (lastReport_.empty())
        return;
    const Ref<BattleReportParser> report = decode(lastReport_, 1, 0);
    report->isWatchedAgain = true;
    load(report);
}

bool BattleController::isUnderWay() const {
    return isLoading_ || views().curSceneType == SceneTypeIds::BATTLE;
}

Ref<BattleReportParser> BattleController::decode(const std::string& reportText, int replayFlag, int skipFlag) {
    const Ref<BattleReportParser> report = BattleReportParser::decode(reportText, replayFlag, skipFlag);
    // Must come before load, which takes the report's list of files as it then stands.
    BattleField::addRes(*report);
    lastReport_ = reportText;
    return report;
}

void BattleController::load(const Ref<BattleReportParser>& report) {
    isLoading_ = true;
    const auto begin = [this, report] {
        // Cleared only now, so that isUnderWay also holds while the files load and the scene type
        // is still another.
        isLoading_ = false;
        views().battle().beginBattle(report);
    };
    GamePreloader::instance().loadBattleRes({this, begin}, report->resList());
    NotificationBus::sendNotification(NotificationIds::TUTOR_PAUSE);
}
