#include "game/features/generals/PetTrainController.h"

#include "game/features/generals/RoleTrainPage.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ViewManager.h"

namespace {

RoleTrainPage& page() {
    return views().role().page<RoleTrainPage>();
}

} // namespace

void PetTrainController::onTrainPanel(const Long64& petId, const Values& base, const Values& trained, int price) {
    page().showInfo(petId, base, trained, price);
}

void PetTrainController::onTrainResult(const Values& rolled, const std::string& words) {
    page().showResult(rolled, words);
}
