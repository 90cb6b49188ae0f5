/*
 * Turns a parsed battle report into the window that closes the battle. windowFor() chooses the
 * class by the battleType of the result, for stage and formation battles also by whether they were
 * won, and show() adds what it made to the layer. Some windows are handed the whole report because
 * they also need what lies outside its result, such as the replay flag or the leaders; the others
 * get by with the result alone.
 */
#include "game/features/battle/results/BattleResults.h"

#include "game/features/battle/BattleConstants.h"
#include "game/features/battle/BattleReportParser.h"
#include "game/features/battle/results/ArenaBattleResultView.h"
#include "game/features/battle/results/AssistRoleBattleResultView.h"
#include "game/features/battle/results/BossBattleResultView.h"
#include "game/features/battle/results/CampBattleResultView.h"
#include "game/features/battle/results/ConvoyBattleResultView.h"
#include "game/features/battle/results/FormationBattleFailView.h"
#include "game/features/battle/results/FormationBattleWinView.h"
#include "game/features/battle/results/LandlordsBattleResultView.h"
#include "game/features/battle/results/OilBattleResultPopup.h"
#include "game/features/battle/results/PlainBattleResult.h"
#include "game/features/battle/results/StageBattleFailView.h"
#include "game/features/battle/results/StageBattleWinView.h"
#include "game/features/camp/CampBattleController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

// Makes a new window at each call and keeps none, so the Ref it returns is the only hold on the
// window until show() has added it.
Ref<BattleResultWindow> windowFor(const BattleReportParser& report) {
    const BattleResultData& result = report.result;
    switch (result.battleType) {
    case BattleConstants::STAGE_PVE:
        if (result.hasWon())
            return make<StageBattleWinView>(report);
        return make<StageBattleFailView>(report);
    case BattleConstants::ARENA_PVP:
        return make<ArenaBattleResultView>(report);
    case BattleConstants::FORMATION_PVE:
        if (result.hasWon())
            return make<FormationBattleWinView>(result);
        return make<FormationBattleFailView>();
    case BattleConstants::CONVOY_PVE:
        return make<ConvoyBattleResultView>(report);
    // Both kinds of boss battle share one window, which shows the damage dealt as well as the
    // bonuses.
    case BattleConstants::BOSS_PVE:
    case BattleConstants::GUILD_BOSS_PVE:
        return make<BossBattleResultView>(result);
    case BattleConstants::CAMP_PVP:
        // autoStart() is read once, at this moment. Changing it later neither starts nor stops the
        // countdown of a window that is already open.
        return make<CampBattleResultView>(result, controllers().camp().autoStart());
    case BattleConstants::ASSISTROLE_PVE:
        return make<AssistRoleBattleResultView>(result);
    case BattleConstants::TWELVEHERO_PVE:
        return make<OilBattleResultPopup>(result);
    case BattleConstants::LANDLORDS_PVP:
    case BattleConstants::LANDLORDS_HELP_PVP:
        return make<LandlordsBattleResultView>(result);
    default:
        return make<PlainBattleResult>(report);
    }
}

} // namespace

void BattleResults::show(Sprite& layer, const BattleReportParser& report) {
    // Adds without clearing the layer first, so a second call would put a second window over the
    // first.
    layer.add(windowFor(report));
}
