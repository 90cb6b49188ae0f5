/*
 * Requests the levy window and fills it when the server answers: openLevy() only sends,
 * showLevyPanel() picks the generals and passes them on with price and grades, onLevySuccess()
 * plays the effect.
 */
#include "game/features/tax/TaxLevyController.h"

#include "game/config/OpcodeTable.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/tax/TaxMessages.h"
#include "game/features/tax/TaxPanel.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

void TaxLevyController::openLevy() {
    TaxMessages::CG_TAX_ACTION();
}

void TaxLevyController::showLevyPanel(int chancePrice, const std::vector<TaxFactorRecord>& grades) {
    // If takeFor() fails, the answer is dropped and no window opens.
    if (!AwaitedWindow<OpcodeTable::CG_TAX_ACTION>::takeFor(views().tax))
        return;
    const PetRosterController& roster = controllers().pet();
    const auto& known = controllers().playerProps().petProps; // the leader is not among them
    std::vector<Ref<PetInfoRecord>> generals;
    // A general without an entry in petProps is left out, as is the leader.
    for (const Ref<PetInfoRecord>& pet : roster.petList)
        if (!Long64::compare(pet->petId, roster.leaderPetId) && known.contains(pet->petId))
            generals.push_back(pet);
    views().tax().showLevy(chancePrice, grades, std::move(generals));
}

void TaxLevyController::onLevySuccess() {
    views().tax.tell(&TaxPanel::playLevyEffect);
}
