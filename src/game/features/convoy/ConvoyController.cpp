/*
 * Takes the server's news and passes it on through three nested helpers: tellRiver reaches the
 * scene, tellPreparation the preparation panel in it, and tellInviteArea the invite area in that
 * panel. onBoatList shows the view; the helpers drop their news when there is none. Grades,
 * enemies and guard are stored before the river is told, because ConvoyMapView's constructor reads
 * them from here. Attack reports and the highlight of the event do not go through the river, but
 * to a dialog and the main HUD.
 */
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

// News for a river that the player has not been to make none.
template <class News> void tellRiver(const News& news) {
    if (const ConvoyMapView* view = views().convoy.ifMade())
        news(view->scene());
}

template <class News> void tellPreparation(const News& news) {
    tellRiver([&](const ConvoySceneView& river) { news(river.modifiedBoatArea()); });
}

template <class News> void tellInviteArea(const News& news) {
    tellPreparation([&](const ConvoyPreparePanel& preparation) { news(preparation.inviteArea()); });
}

} // namespace

// ---- The river

void ConvoyController::onBoatList(const std::vector<ConvoyBoatRecord>& boats) {
    ConvoyMapView& view = views().convoy();
    // show comes first: on opening it empties the boat list, which would lose boats added earlier,
    // and it sets the flag without which the two countdown updates do nothing.
    view.show();
    view.scene().updateBoats(boats);
    view.updateConvoyCd();
    view.updateInterceptCd();
}

void ConvoyController::onBoatTemplates(const std::vector<ConvoyBoatTemplateRecord>& boatGrades) {
    grades = boatGrades;
    tellRiver([&](ConvoySceneView& river) { river.setBoatTemplates(grades); });
}

void ConvoyController::onEnemyList(const std::vector<Long64>& ids) {
    enemies = ids;
    tellRiver([&](ConvoySceneView& river) { river.updateEnemies(enemies); });
}

void ConvoyController::onHelpInvite(const ConvoyHelpAskRecord& invited) {
    guard = invited;
    tellRiver([&](ConvoySceneView& river) { river.showMilitaryInfo(*guard); });
}

void ConvoyController::onBoatUpdate(const ConvoyBoatRecord& boat) {
    tellRiver([&](ConvoySceneView& river) {
        // compare is true for equal ids. The player's own boat is now on the river, so there is
        // nothing left to prepare and the panel closes. News of other boats leaves it open.
        if (Long64::compare(boat.ownerId, controllers().playerProps().playerBrief.roleId))
            river.modifiedBoatArea().closePanel();
        river.updateBoats({boat});
    });
}

void ConvoyController::onBoatsRemoved(const std::vector<Long64>& ownerIds) {
    tellRiver([&](ConvoySceneView& river) { river.removeBoats(ownerIds); });
}

void ConvoyController::onAttackNotice(const ConvoyAttackNoticeRecord& notice) {
    tellRiver([&](ConvoySceneView& river) { river.updateLog(notice); });
}

void ConvoyController::onPanelClose() {
    views().convoy.close();
}

// ---- The player's boat

void ConvoyController::onPrepareInfo(int grade, const ConvoyRefitRecord& refit) {
    tellPreparation([&](ConvoyPreparePanel& preparation) {
        preparation.updateRights();
        preparation.setPrepareInfo(grade, refit);
    });
}

void ConvoyController::onRepairSuccess(int grade, int slot) {
    tellPreparation([&](ConvoyPreparePanel& preparation) { preparation.showRefitSuccess(grade, slot); });
}

void ConvoyController::onRepairFail(int imageIndex) {
    tellPreparation([&](ConvoyPreparePanel& preparation) { preparation.showRefitFail(imageIndex); });
}

void ConvoyController::onFriendList(const std::vector<ConvoyFriendRecord>& friends) {
    tellInviteArea([&](ConvoyGuardInviteArea& area) { area.updateFriendList(friends); });
}

void ConvoyController::onStrangerList(const std::vector<ConvoyStrangerRecord>& strangers) {
    tellInviteArea([&](ConvoyGuardInviteArea& area) { area.updateStrangerList(strangers); });
}

// The time is a moment on the server's clock and not a length: the area subtracts the present time
// from it.
void ConvoyController::onInviteTime(int endTime) {
    tellInviteArea([&](ConvoyGuardInviteArea& area) { area.startInviteWait(endTime); });
}

void ConvoyController::onInviteClear() {
    tellInviteArea([](ConvoyGuardInviteArea& area) { area.clear(); });
}

// ---- Everywhere

// During a fight the player is not disturbed.
void ConvoyController::onAttackReport(const std::string& reportId, const std::string& attackerName) {
    const SceneBackground* scene = views().stageLayers->currentScene();
    const int id = scene ? scene->id : -1;
    // A report that comes during a fight, or while an earlier question is open, is dropped and not
    // kept for later.
    if (id == SceneTypeIds::BATTLE || id == SceneTypeIds::BOSS || id == SceneTypeIds::CAMP || reportQuestion_)
        return;
    // An empty token that marks the question as open. The dialog's callback holds the strong
    // reference and reportQuestion_ only a weak one, so the mark goes out by itself when the
    // callback is destroyed, whichever button was pressed.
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

// Forgets what was stored for a view not yet made, so that the next one is not built with old
// grades, enemies or an old invitation. A scene that already exists is not told.
void ConvoyController::clear() {
    grades.clear();
    enemies.clear();
    guard.reset();
}
