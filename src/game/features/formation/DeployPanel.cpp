/*
 * Connects the formation window with the ArrayTalentController. On opening it shows what the
 * controller already holds and asks for the list, whose answer comes back through updateArrays.
 * The window's notifications become requests to the server, while looking at another formation
 * just moves selectDeploy and draws again.
 */
#include "game/features/formation/DeployPanel.h"

#include "core/config/NotificationIds.h"
#include "game/features/formation/ArrayTalentController.h"
#include "game/features/formation/DeployFormationWindow.h"
#include "game/features/formation/FormationArrayMessages.h"
#include "game/features/generals/PetRosterController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

ArrayTalentController& controller() {
    return controllers().arrayTalent();
}

} // namespace

DeployPanel::DeployPanel() : window_(own<DeployFormationWindow>()) {
    window_->labelCallBack = {this, &DeployPanel::onLabel};
}

void DeployPanel::onShow() {
    heard.add(NotificationIds::DEPLOYDRAG, {&controller(), &ArrayTalentController::deployDragHandler});
    heard.add(NotificationIds::DEPLOY_USEIT, {this, &DeployPanel::onUseArray});
    heard.add(NotificationIds::DEPLOY_TEAMLEADER, {this, &DeployPanel::onSetLeader});
    // The heads come before the formations, because drawing a formation sets the marks on the
    // heads.
    refreshHeads();
    updateArrays(); // as it was, until the answer comes
    controller().requestArrayList();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

void DeployPanel::refreshHeads() {
    std::vector<Ref<PetInfoRecord>> pets;
    // The hero is left out of the heads that can be dragged.
    for (const Ref<PetInfoRecord>& pet : controllers().pet().petList)
        if (!pet->leaderFlag)
            pets.push_back(pet);
    window_->setPets(pets);
}

void DeployPanel::updateArrays() {
    const ArrayTalentController& arrays = controller();
    if (isOpen())
        window_->setArrays(arrays.arrayList, arrays.selectDeploy, arrays.arrayInUse());
}

void DeployPanel::onArrayUsed() {
    // Draws first, so that the effect plays around the generals now in the slots.
    updateArrays();
    if (isOpen())
        window_->playEffect();
}

void DeployPanel::showLeaderPosition(int index, int position) {
    // The window shows one formation; a new leader in another one is seen when that one is
    // selected.
    if (isOpen() && index == controller().selectDeploy)
        window_->setLeaderMark(position);
}

void DeployPanel::onLabel(int index) {
    if (index == controller().selectDeploy)
        return;
    // Set before updateArrays, which reads the selection from the controller.
    controller().selectDeploy = index;
    updateArrays();
    window_->showDesc(index);
}

void DeployPanel::onUseArray(const Notification& note) {
    controller().requestUseArray(note.body.toInt());
}

void DeployPanel::onSetLeader(const Notification& note) {
    FormationArrayMessages::CG_CHANGE_LEADER(note.body.toInt(), note.type.toInt());
}
