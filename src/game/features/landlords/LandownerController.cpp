#include "game/features/landlords/LandownerController.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/PanelIds.h"
#include "game/features/cd/LeftQueueBar.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordMessages.h"
#include "game/features/landlords/LandlordsPanel.h"
#include "game/frame/ViewManager.h"

namespace {

LandlordsPanel& view() {
    return ViewManager::instance().landlords();
}

std::string iconOf(int identity) {
    switch (identity) {
    case LandlordConstants::LANDLORD:
        return "main_zhu";
    case LandlordConstants::MOIL:
        return "main_gong";
    default:
        return "main_dou";
    }
}

} // namespace

void LandownerController::updateLandownerInfo(const std::string& expText1, const std::string& expText2,
                                              const std::vector<LandlordListRecord>& logs) {
    view().updateLandownerInfo(expText1, expText2, logs);
}

void LandownerController::updatePlayerList(int listKind, const std::vector<LandlordPlayerRecord>& players) {
    view().updatePlayerList(listKind, players);
}

void LandownerController::appendLog(const LandlordListRecord& log) {
    view().appendLog(log);
}

void LandownerController::playerListChanged(int listKind) {
    if (StageLayers::panel().isPanelOpen(PanelIds::LANDLORDS))
        LandlordMessages::CG_LANDOWNER_PLAYER_LIST(listKind);
}

void LandownerController::updateOwnerInfo(const LandlordOwnerRecord& owner) {
    view().updateOwnerInfo(owner);
}

void LandownerController::expExtracted() {
    view().expExtracted();
}

void LandownerController::updateIdentity(int identity) {
    identity_ = identity;
    ViewManager::instance().mainHud().leftBar().updateInfo(
        ResourceStore::getLang("landlords_leftqueue") +
            ResourceStore::getLang("landlords_identity_" + std::to_string(identity)),
        FunctionRightIds::LANDOWNER, 1, iconOf(identity));
    view().updateIdentity(identity);
}
