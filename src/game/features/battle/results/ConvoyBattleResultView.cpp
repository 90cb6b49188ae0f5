/*
 * Tells three cases apart: a replay hides the tip, a fresh victory shows money and prestige
 * counting up, and a fresh defeat adds nothing to the common window.
 */
#include "game/features/battle/results/ConvoyBattleResultView.h"

#include "core/res/ResourceStore.h"
#include "game/features/battle/BattleReportParser.h"
#include "game/features/battle/results/BattleSpoils.h"

// The base class learns of a victory only if the battle is not a replay.
ConvoyBattleResultView::ConvoyBattleResultView(const BattleReportParser& report)
    : BattleResultViewBase(report.result.hasWon() && !report.replay) {
    if (report.replay)
        tipText->setVisible(false);
    else if (report.result.hasWon())
        write("bossBattleResultUI_bonus", [result = report.result](double counted) {
            return ResourceStore::getLang(
                "bossBattleBonus", {BattleSpoils::coins(result, counted), BattleSpoils::prestige(result, counted)});
        });
}
