/*
 * Shows the generals for hire, in its own window or inside the tavern's, and sends the hiring. The
 * roster holds the offer and the team, and update copies both into the window. While shown, it
 * follows the player's prestige through PROP_CHANGE.
 */
#include "game/features/generals/GeneralRecruitPanel.h"

#include "core/config/NotificationIds.h"
#include "game/features/generals/HireablePetRecord.h"
#include "game/features/generals/PetMessages.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/generals/TavernHireWindow.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

GeneralRecruitPanel::GeneralRecruitPanel() : window_(own<TavernHireWindow>()) {
    window_->hireCallBack = {this, &GeneralRecruitPanel::hire};
}

void GeneralRecruitPanel::toggle() {
    if (isOpen())
        close();
    else
        controllers().pet().requestHireablePets();
}

void GeneralRecruitPanel::showIn(BasePanel& tavern) {
    tavern.addChildPanel(window_);
    // onShow is called directly here and adds its listener each time, so the old one must go first
    // or prestige would be updated twice.
    heard.clear();
    onShow();
}

void GeneralRecruitPanel::onShow() {
    heard.add(NotificationIds::PROP_CHANGE, {this, &GeneralRecruitPanel::showPrestige});
    showPrestige();
    update();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

void GeneralRecruitPanel::onClose() {
    controllers().tutor().showLastTutorStep(TutorConstants::PARTNER);
}

void GeneralRecruitPanel::update() {
    // Nothing is lost by skipping a closed window, since onShow calls this again.
    if (!isOpen())
        return;
    const PetRosterController& roster = controllers().pet();
    window_->setTeamCount(int(roster.petList.size()), roster.maxPetCount);
    window_->setHireList(roster.hireablePets);
}

void GeneralRecruitPanel::showPrestige() {
    window_->updatePrestige(controllers().playerProps().playerPropMap[GamePropertyKeys::PRESTIGE].toInt());
}

void GeneralRecruitPanel::hire(const HireablePetRecord& pet) {
    // Copied, so that the request does not depend on the record still existing when it is sent.
    const int tmplId = pet.petTemplate.tmplId;
    // With returnFlag 1 no money is involved, whatever needCoin says; with returnFlag 0, a
    // needCoin of 500 counts as a cost and 0 does not.
    PriceQuestion::pay({.pay = [tmplId] { PetMessages::CG_HIRE_PET(tmplId); },
                        .subject = {tmplId},
                        .costsMoney = pet.returnFlag != 1 && pet.needCoin > 0});
}
