/*
 * Passes training answers straight to the RoleTrainPage of the role window and keeps nothing
 * itself. If that window has not been made, the answer is dropped.
 */
#include "game/features/generals/PetTrainController.h"

#include "game/features/generals/RoleTrainPage.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ViewManager.h"

void PetTrainController::onTrainPanel(const Long64& petId, const Values& base, const Values& trained, int price) {
    if (RolePanel* role = views().role.ifMade())
        role->page<RoleTrainPage>().showInfo(petId, base, trained, price);
}

void PetTrainController::onTrainResult(const Long64& petId, const std::string& words, const Values& rolled) {
    // The page takes the values before the words, the other way round from this method.
    if (RolePanel* role = views().role.ifMade())
        role->page<RoleTrainPage>().showResult(petId, rolled, words);
}
