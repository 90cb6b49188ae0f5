/*
 * Names the item won, if there is one, and asks for the oil battle panel to be opened once the
 * battle has been left.
 */
#include "game/features/battle/results/OilBattleResultPopup.h"

#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "game/features/battle/BattleResultData.h"
#include "game/features/oil/OilMessages.h"

OilBattleResultPopup::OilBattleResultPopup(const BattleResultData& result) : BattleResultViewBase(result.hasWon()) {
    showHudBars();
    // Only the first item is named. front() must not be called on an empty list, so that is
    // checked before.
    if (result.hasWon() && !result.bonusItems.empty())
        write("assistRoleBattleResultUI_bonus",
              ResourceStore::getHtmlLang("twelveHero_BattleBonus", {Html::plain(result.bonusItems.front().name)}));
}

void OilBattleResultPopup::onLeft() {
    OilMessages::CG_OPEN_OIL_BATTLE_PANEL();
}
