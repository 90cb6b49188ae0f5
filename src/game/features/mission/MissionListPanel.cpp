/*
 * Switches one window between the city's missions and the elite ones, with curType_ as the kind on
 * show. showKind shows what the controller already knows; answers that come later arrive through
 * update, which drops those for the other kind. Choosing a mission asks for its stages and closes
 * the list, and the map opens only with the answer.
 */
#include "game/features/mission/MissionListPanel.h"

#include "core/config/NotificationIds.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/mission/MissionMapWindow.h"
#include "game/features/mission/MissionMessages.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/tax/TaxLevyController.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"

MissionListPanel::MissionListPanel() : window_(own<MissionMapWindow>()) {
    window_->kindCallback = {this, &MissionListPanel::showKind};
    window_->taxCallback = {this, &MissionListPanel::levy};
    // An entry of the list sends it, and so does a hero who finds his way to a stage.
    NotificationBus::subscribeNotification(NotificationIds::GOTO_STAGEMAP, {this, &MissionListPanel::openMission});
}

void MissionListPanel::show() {
    if (!isOpen())
        WindowView::show();
}

// A list last left on the normal kind is filled directly. Otherwise, also at the first opening,
// the window is told to select its first entry; kindCallback is the way by which its choice
// reaches showKind.
void MissionListPanel::onShow() {
    heard.add(NotificationIds::RIGHT_UPDATE, {this, &MissionListPanel::showTax});
    if (curType_ == MissionStageStates::MISSION_NORMAL)
        showKind(curType_);
    else
        window_->selectIndex(0);
    MissionMessages::CG_GET_ELITE_MISSION_LIST();
}

void MissionListPanel::onClose() {
    controllers().tutor().showLastTutorStep(TutorConstants::TAX);
}

void MissionListPanel::showKind(int kind) {
    // Set first, because showTax and update both compare with it.
    curType_ = kind;
    showTax();
    const MissionController& missions = controllers().mission();
    const MissionController::Missions* known = kind == MissionStageStates::MISSION_NORMAL
                                                   ? missions.getMissionList(views().city().currentSceneId())
                                                   : missions.requestEliteMissions();
    if (known)
        update(*known, kind);
}

void MissionListPanel::update(const MissionController::Missions& missions, int kind) {
    if (isOpen() && kind == curType_)
        window_->setMissions(missions);
}

// Works on a closed list too, unlike update.
void MissionListPanel::updateCell(const MissionRecord& mission) {
    if (mission.type == curType_)
        window_->updateCell(mission);
}

void MissionListPanel::showTax() {
    window_->setTaxVisible(curType_ == MissionStageStates::MISSION_NORMAL &&
                           FeatureGate::isVisable(FunctionRightIds::TAX_GENERAL));
}

// Shows the entry without asking FeatureGate or looking at the kind; the next showTax decides
// anew.
void MissionListPanel::showTaxEntry() {
    window_->setTaxVisible(true);
}

void MissionListPanel::levy() {
    controllers().tax().openLevy();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

void MissionListPanel::openMission(const Notification& chosen) {
    const Ref<MissionRecord> mission = chosen.body.object<MissionRecord>();
    // Returning before close leaves the list open, and MissionEntryItem::onClick relies on that to
    // show its tip.
    if (!mission || !mission->isEnterable())
        return;
    controllers().mission().requestStageList(mission->id);
    close();
}
