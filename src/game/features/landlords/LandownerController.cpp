#include "game/features/landlords/LandownerController.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/PanelIds.h"
#include "game/features/cooldowns/LeftQueueBar.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordMessages.h"
#include "game/features/landlords/LandlordOwnerRecord.h"
#include "game/features/landlords/LandlordsPanel.h"
#include "game/frame/ViewManager.h"

namespace {

// None until the player has opened it once: it asks for everything then.
LandlordsPanel* view() {
    return views().landlords.ifMade();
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
    if (LandlordsPanel* panel = view())
        panel->updateLandownerInfo(expText1, expText2, logs);
}

void LandownerController::updatePlayerList(int listKind, const std::vector<Ref<LandlordPlayerRecord>>& players) {
    if (LandlordsPanel* panel = view())
        panel->updatePlayerList(listKind, players);
}

void LandownerController::appendLog(const LandlordListRecord& log) {
    if (LandlordsPanel* panel = view())
        panel->appendLog(log);
}

void LandownerController::playerListChanged(int listKind) {
    if (StageLayers::panel().isPanelOpen(PanelIds::LANDLORDS))
        LandlordMessages::CG_LANDOWNER_PLAYER_LIST(listKind);
}

void LandownerController::updateOwnerInfo(const LandlordOwnerRecord& owner) {
    ownerId_ = owner.ownerId;
    if (LandlordsPanel* panel = view())
        panel->updateOwnerInfo(owner);
}

void LandownerController::expExtracted() {
    if (LandlordsPanel* panel = view())
        panel->expExtracted();
}

void LandownerController::updateIdentity(int identity) {
    identity_ = identity;
    ownerId_ = {}; // perhaps somebody else has caught him
    views().mainHud().leftBar().updateInfo(ResourceStore::getLang("landlords_leftqueue") +
                                               ResourceStore::getLang("landlords_identity_" + std::to_string(identity)),
                                           FunctionRightIds::LANDOWNER, 1, iconOf(identity));
    if (LandlordsPanel* panel = view())
        panel->updateIdentity(identity);
}

void LandownerController::clear() {
    identity_ = 0;
    ownerId_ = {};
}
