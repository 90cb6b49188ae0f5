/*
 * Shows a fixed text on the outcome over a background of its own, with a button to leave.
 */
#include "game/features/battle/results/LandlordsBattleResultView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/battle/BattleResultData.h"

LandlordsBattleResultView::LandlordsBattleResultView(const BattleResultData& result)
    : BattleResultViewBase(result.hasWon()) {
    showHudBars();
    resultBg->setBg("battle_bg2");
    // The type of result ends the key, so each type needs a text. No amounts are in it, hence a
    // finished string instead of a counting writer.
    write("landlords_BattleResultUI_bonus",
          ResourceStore::getHtmlLang("landlordsBattleBonus_" + result.landownerResultType));
    addLeaveButton("battle_yesBtn", "assistRoleBattleResultUI_yesBtn");
}
