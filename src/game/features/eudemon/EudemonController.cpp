#include "game/features/eudemon/EudemonController.h"

#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/PanelIds.h"
#include "game/features/eudemon/EudemonMapView.h"
#include "game/features/eudemon/EudemonMessages.h"
#include "game/features/eudemon/EudemonPanel.h"
#include "game/features/eudemon/EudemonShowPanel.h"
#include "game/features/eudemon/EudemonTalentPanel.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/ItemMergePopup.h"

#include <algorithm>

namespace {

EudemonMapView& map() {
    return views().eudemonMap();
}

EudemonPanel& huntWindow() {
    return views().eudemon();
}

} // namespace

void EudemonController::updateEudemonFollower(HeroAvatar* hero, const std::string& image) {
    if (hero)
        hero->setFollower(image, FollowerTypes::EUDEMON_TYPE);
}

void EudemonController::quickHunt(int choice) {
    if (choice >= 0 && size_t(choice) < quickHuntTimes.size())
        quickHunt_->start(quickHuntTimes[size_t(choice)], quickHuntMax_);
}

void EudemonController::mergeTalent(int slot) {
    EudemonMessages::CG_MERGE_TALENT(slot);
}

void EudemonController::eudemonListReceived(const Long64& battleId, std::vector<Ref<EudemonRecord>> eudemons) {
    // The oldest first, by the half of their ids that counts.
    std::ranges::stable_sort(
        eudemons, {}, [](const Ref<EudemonRecord>& eudemon) { return static_cast<int32_t>(eudemon->eudemonId.bits); });
    map().eudemonList(battleId, eudemons);
}

void EudemonController::battleEudemonReceived(const Long64& id) {
    map().setBattleEudemon(id);
}

void EudemonController::eudemonRemoved(const Long64& id) {
    map().removeEudemon(id);
}

void EudemonController::eudemonUpdated(const Ref<EudemonRecord>& eudemon) {
    map().updateEudemon(eudemon);
}

void EudemonController::huntInfoReceived(const EudemonHuntRecord& hunt) {
    huntWindow().setHuntInfo(hunt);
}

void EudemonController::huntLocksReceived(const std::vector<int>& cells) {
    huntWindow().setHuntLocks(cells);
}

void EudemonController::exchangeTemplateReceived(const Ref<EudemonTemplateRecord>& kind) {
    huntWindow().showExchanged(kind);
}

void EudemonController::templatesReceived(const std::vector<Ref<EudemonTemplateRecord>>& kinds) {
    eudemonList = kinds;
    views().eudemonShow().showList(kinds);
}

void EudemonController::quickHuntPanelReceived(const std::vector<int>& times, int most) {
    quickHuntTimes = times;
    quickHuntMax_ = most;
    if (StageLayers::panel().isPanelOpen(PanelIds::EUDEMON))
        huntWindow().refreshQuickHunt();
}

void EudemonController::quickHuntResult(bool goesOn, int coins, int times) {
    quickHunt_->onResult(goesOn, coins, times);
}

void EudemonController::talentInfoReceived(const EudemonDetailRecord& detail) {
    views().eudemonTalent().showInfo(detail);
}

void EudemonController::mergeTalentInfoReceived(int slot, int merged) {
    // else the book has been sold or moved meanwhile
    if (const Ref<ItemInstanceRecord> book = controllers().item().getItem(BagPackIds::PRIM, slot))
        make<ItemMergePopup>(book, 1, merged, "EudemonTalentMerge_infoText", &EudemonMessages::CG_CONFIRM_MERGE_TALENT)
            ->show();
}
