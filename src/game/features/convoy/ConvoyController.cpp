#include "game/features/convoy/ConvoyController.h"

#include "core/config/SceneTypeIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/Html.h"
#include "game/features/battle/BattleMessages.h"
#include "game/features/convoy/ConvoyGuardInviteArea.h"
#include "game/features/convoy/ConvoyMapView.h"
#include "game/features/convoy/ConvoyPreparePanel.h"
#include "game/features/convoy/ConvoySceneView.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

ConvoyMapView& view() {
    return views().convoy();
}

ConvoySceneView& river() {
    return view().scene();
}

ConvoyPreparePanel& preparation() {
    return river().modifiedBoatArea();
}

} // namespace

// ---- The river

void ConvoyController::onBoatList(const std::vector<ConvoyBoatRecord>& boats) {
    view().show();
    river().updateBoats(boats);
    view().updateConvoyCd();
    view().updateInterceptCd();
}

void ConvoyController::onBoatTemplates(const std::vector<ConvoyBoatTemplateRecord>& grades) {
    river().setBoatTemplates(grades);
}

void ConvoyController::onBoatUpdate(const ConvoyBoatRecord& boat) {
    if (Long64::compare(boat.ownerId, controllers().playerProps().playerBrief.roleId))
        preparation().closePanel();
    river().updateBoats({boat});
}

void ConvoyController::onBoatsRemoved(const std::vector<Long64>& ownerIds) {
    river().removeBoats(ownerIds);
}

void ConvoyController::onEnemyList(const std::vector<Long64>& ids) {
    river().updateEnemies(ids);
}

void ConvoyController::onAttackNotice(const ConvoyAttackNoticeRecord& notice) {
    river().updateLog(notice);
}

void ConvoyController::onHelpInvite(const ConvoyHelpAskRecord& guard) {
    river().showMilitaryInfo(guard);
}

void ConvoyController::onPanelClose() {
    view().close();
}

// ---- The player's boat

void ConvoyController::onPrepareInfo(int grade, const ConvoyRefitRecord& refit) {
    preparation().updateRights();
    preparation().setPrepareInfo(grade, refit);
}

void ConvoyController::onRepairSuccess(int grade, int slot) {
    preparation().showRefitSuccess(grade, slot);
}

void ConvoyController::onRepairFail(int imageIndex) {
    preparation().showRefitFail(imageIndex);
}

void ConvoyController::onFriendList(const std::vector<ConvoyFriendRecord>& friends) {
    preparation().inviteArea().updateFriendList(friends);
}

void ConvoyController::onStrangerList(const std::vector<ConvoyStrangerRecord>& strangers) {
    preparation().inviteArea().updateStrangerList(strangers);
}

void ConvoyController::onInviteTime(int endTime) {
    preparation().inviteArea().startInviteWait(endTime);
}

void ConvoyController::onInviteClear() {
    preparation().inviteArea().clear();
}

// ---- Everywhere

// Nobody is disturbed in a fight.
void ConvoyController::onAttackReport(const std::string& reportId, const std::string& attackerName) {
    const SceneBackground* scene = views().stageLayers->currentScene();
    const int id = scene ? scene->id : -1;
    if (id == SceneTypeIds::BATTLE || id == SceneTypeIds::BOSS || id == SceneTypeIds::CAMP || reportQuestion_)
        return;
    const Ref<Object> question = make<Object>();
    reportQuestion_ = question;
    AlertDialog::askshow(ResourceStore::getLang("convoyAttackReport", {Html::plain(attackerName)}),
                         [question, reportId](int, uint32_t button) {
                             if (button == AlertType::YESBTN)
                                 BattleMessages::CG_PLAY_BATTLE_REPORT(reportId);
                         });
}

void ConvoyController::onConvoyActStart() {
    views().mainHud().setTopFuncHighlight(TopFunctionIds::CONVOY, true);
}

void ConvoyController::onConvoyActEnd() {
    views().mainHud().setTopFuncHighlight(TopFunctionIds::CONVOY, false);
}
