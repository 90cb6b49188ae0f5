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

constexpr int BY_ITSELF_AGAIN = 2;

CampBattleMapView& view() {
    return views().camp();
}

void highlight(bool on) {
    views().mainHud().setTopFuncHighlight(TopFunctionIds::ACTIVITY, on);
}

} // namespace

bool CampBattleController::autoStart() const {
    return view().autoStart();
}

void CampBattleController::onCampOpen() {
    highlight(true);
    view().forgetLast();
}

void CampBattleController::onCampInfo(const CampInfo& info) {
    if (!view().isOpen())
        exitPending_ = false; // that was the last battle
    view().show();
    view().setInfo(info);
}

void CampBattleController::onCampStarted() {
    view().setCampStarted(true);
}

void CampBattleController::onCampStopped() {
    view().setCampStarted(false);
    if (autoStart())
        CampBattleMessages::CG_ENTER_CAMP(BY_ITSELF_AGAIN);
}

void CampBattleController::onFightList(const std::vector<CampFightRecord>& fights) {
    for (const CampFightRecord& fight : fights)
        view().addFightResult(fight);
}

void CampBattleController::onSideList(const std::vector<CampSideRecord>& sides) {
    view().updateSides(sides);
}

void CampBattleController::onScore(const CampScoreRecord& score) {
    view().updateScore(score);
}

void CampBattleController::onMemberInfo(const CampMemberRecord& member) {
    view().showStreak(member);
}

void CampBattleController::onHeartenValue(int percent) {
    view().setHeartenValue(percent);
}

void CampBattleController::onHeartenFail() {
    view().showHeartenFail();
}

void CampBattleController::onSelfFight(int amount1, int amount2) {
    const PlayerBriefData& player = controllers().playerProps().playerBrief;
    CampFightRecord fight;
    fight.loserId = player.roleId;
    fight.loserName = player.name;
    fight.loserAmount1 = amount1;
    fight.loserAmount2 = amount2;
    view().addFightResult(fight);
}

void CampBattleController::onCampClose() {
    highlight(false);
    if (views().curSceneType == SceneTypeIds::BATTLE)
        exitPending_ = true;
    else
        view().leave();
}

void CampBattleController::exitCampIfPending() {
    if (std::exchange(exitPending_, false))
        view().leave();
}
