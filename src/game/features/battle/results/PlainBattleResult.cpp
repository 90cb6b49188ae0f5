/*
 * Shows the common result window with a leave button and, if known, the two leaders.
 */
#include "game/features/battle/results/PlainBattleResult.h"

#include "core/ui/core/Button.h"
#include "game/features/battle/BattleReportParser.h"

PlainBattleResult::PlainBattleResult(const BattleReportParser& report) : BattleResultViewBase(report.result.hasWon()) {
    showHudBars();
    // The record needs both leaders. If one is missing, the window opens without it.
    if (report.getWinnerLeader() && report.getLoserLeader())
        writeRecord(report);
    addLeaveButton("battle_yesBtn", "assistRoleBattleResultUI_yesBtn");
}
