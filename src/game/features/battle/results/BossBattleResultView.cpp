/*
 * Fills the common result window with one counting text: the damage dealt to the boss, then the
 * money and prestige gained.
 */
#include "game/features/battle/results/BossBattleResultView.h"

#include "core/res/ResourceStore.h"
#include "game/features/battle/results/BattleSpoils.h"

BossBattleResultView::BossBattleResultView(const BattleResultData& result) : BattleResultViewBase(result.hasWon()) {
    showHudBars();
    // The result is captured as a copy because the text is written again while it counts, long
    // after this constructor has returned.
    write("bossBattleResultUI_bonus", [result](double counted) {
        return ResourceStore::getHtmlLang("bossBattleResult_damage",
                                          {BattleSpoils::part(result.totalDamage, counted)}) +
               "," +
               ResourceStore::getLang("bossBattleBonus",
                                      {BattleSpoils::coins(result, counted), BattleSpoils::prestige(result, counted)});
    });
}
