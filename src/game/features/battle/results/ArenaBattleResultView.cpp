/*
 * Shows on the shared band what an arena duel has brought in coins and prestige, or for a replay
 * only who has defeated whom.
 */
#include "game/features/battle/results/ArenaBattleResultView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/battle/BattleReportParser.h"
#include "game/features/battle/results/BattleSpoils.h"

ArenaBattleResultView::ArenaBattleResultView(const BattleReportParser& report)
    : BattleResultViewBase(report.result.hasWon()) {
    showHudBars();
    if (report.replay) {
        // The base class has already begun to greet the title. Hiding it also keeps the flash of a
        // victory away, as greet() checks that before it plays.
        titleImg->setVisible(false);
        tipText->setVisible(false);
        writeRecord(report);
        return;
    }
    // The result is copied into the writer, which can so be called without the report while the
    // amounts count up.
    write("ArenaBattleResultUI_bonus", [result = report.result](double counted) {
        return ResourceStore::getLang("arenaBattleBonus",
                                      {BattleSpoils::coins(result, counted), BattleSpoils::prestige(result, counted)});
    });
}
