/*
 * Passes the server's news of the battle on to CampBattleMapView and answers by itself in one
 * case, when the player's waiting ends while his men fight on by themselves. Opening and closing
 * frame the rest: the info shows the scene, and the close leaves it at once or, during a fight,
 * sets exitPending_. That flag is the only state kept here, and exitCampIfPending() acts on it
 * after the fight.
 */
#include "game/features/camp/CampBattleController.h"

#include "core/config/SceneTypeIds.h"
#include "game/features/camp/CampBattleMapView.h"
#include "game/features/camp/CampBattleMessages.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

// Sent from onCampStopped() without a tap of the player, so the server can tell it from the modes
// that his buttons send.
constexpr int BY_ITSELF_AGAIN = 2;

void highlight(bool on) {
    views().mainHud().setTopFuncHighlight(TopFunctionIds::ACTIVITY, on);
}

} // namespace

bool CampBattleController::autoStart() const {
    const CampBattleMapView* view = views().camp.ifMade();
    return view && view->autoStart();
}

void CampBattleController::onCampOpen() {
    highlight(true);
    views().camp.tell(&CampBattleMapView::forgetLast);
}

void CampBattleController::onCampInfo(const CampInfo& info) {
    CampBattleMapView& view = views().camp();
    // This must be asked before show(), which sets isOpen() to true. If the info comes while the
    // camp is open, a pending end stays pending.
    if (!view.isOpen())
        exitPending_ = false; // the pending end was that of the last battle
    view.show();
    view.setInfo(info);
}

void CampBattleController::onCampStarted() {
    views().camp().setCampStarted(true);
}

void CampBattleController::onCampStopped() {
    views().camp().setCampStarted(false);
    // The started state is taken back first; then, with auto start on, the player is entered again
    // at once.
    if (autoStart())
        CampBattleMessages::CG_ENTER_CAMP(BY_ITSELF_AGAIN);
}

void CampBattleController::onFightList(const std::vector<CampFightRecord>& fights) {
    for (const CampFightRecord& fight : fights)
        views().camp().addFightResult(fight); // also before the camp opens: nobody tells of it again
}

void CampBattleController::onSideList(const std::vector<CampSideRecord>& sides) {
    views().camp.tell(&CampBattleMapView::updateSides, sides);
}

void CampBattleController::onScore(const CampScoreRecord& score) {
    views().camp.tell(&CampBattleMapView::updateScore, score);
}

void CampBattleController::onMemberInfo(const CampMemberRecord& member) {
    views().camp.tell(&CampBattleMapView::showStreak, member);
}

void CampBattleController::onHeartenValue(int percent) {
    views().camp.tell(&CampBattleMapView::heartenSucceeded, percent);
}

void CampBattleController::onHeartenFail() {
    views().camp.tell(&CampBattleMapView::heartenFailed);
}

void CampBattleController::onSelfFight(int amount1, int amount2) {
    const PlayerBriefData& player = controllers().playerProps().playerBrief;
    // The winner's fields keep their defaults. The player's own id as the loser brings the record
    // into his personal log too.
    CampFightRecord fight;
    fight.loserId = player.roleId;
    fight.loserName = player.name;
    fight.loserAmount1 = amount1;
    fight.loserAmount2 = amount2;
    views().camp().addFightResult(fight);
}

void CampBattleController::onCampClose() {
    highlight(false);
    if (views().curSceneType == SceneTypeIds::BATTLE)
        exitPending_ = true;
    else
        views().camp.tell(&CampBattleMapView::leave);
}

void CampBattleController::exitCampIfPending() {
    // The flag is taken back as it is read, so one close leads to one leave() at most.
    if (std::exchange(exitPending_, false))
        views().camp.tell(&CampBattleMapView::leave);
}
