/*
 * Keeps two facts, what the player is and for whom he works, and passes the rest of the server's
 * news on to the window without storing it. The two facts depend on each other: updateIdentity
 * forgets the landlord, and updateOwnerInfo accepts one only while the player is a MOIL. The
 * identity therefore has to arrive before the owner. In the other direction, interaction wraps a
 * request to the server as an Offer, which sends nothing until its `pay` is called.
 */
#include "game/features/landlords/LandownerController.h"

#include "core/res/ResourceStore.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/cooldowns/LeftQueueBar.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordMessages.h"
#include "game/features/landlords/LandlordOwnerRecord.h"
#include "game/features/landlords/LandlordsPanel.h"
#include "game/features/player/DailyCounterController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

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

// The subject holds all that tells one offer from another: the action, the target, the caller's
// state and five of the day's counters. Once a try has been counted, the same action on the same
// target thus gives a different subject. `pay` captures copies, so it can run after the arguments
// are gone. Only PUMP and SHUSHENBTN are marked as costing money.
Offer LandownerController::interaction(int action, const Long64& targetId, const std::string& state) const {
    Value::List subject{OpcodeTable::CG_LANDOWNER_ACT_INTERACTION, action, targetId.toHexString(), state};
    for (const int counter : {DailyCounterTypes::LANDOWNER_CAPTURE, DailyCounterTypes::LANDOWNER_RESCUE,
                              DailyCounterTypes::LANDOWNER_SEEK_HELP, DailyCounterTypes::LANDOWNER_INTERACT,
                              DailyCounterTypes::LANDOWNER_AGAINST})
        subject.emplace_back(controllers().dailyCounter().times(counter));
    return {.pay = [action, targetId] { LandlordMessages::CG_LANDOWNER_ACT_INTERACTION(action, targetId); },
            .subject = subject,
            .costsMoney = action == LandlordConstants::PUMP || action == LandlordConstants::SHUSHENBTN};
}

void LandownerController::updateLandownerInfo(const std::string& expText1, const std::string& expText2,
                                              const std::vector<LandlordListRecord>& logs) {
    views().landlords.tell(&LandlordsPanel::updateLandownerInfo, expText1, expText2, logs);
}

void LandownerController::updatePlayerList(int listKind, const std::vector<Ref<LandlordPlayerRecord>>& players) {
    views().landlords.tell(&LandlordsPanel::updatePlayerList, listKind, players);
}

void LandownerController::appendLog(const LandlordListRecord& log) {
    views().landlords.tell(&LandlordsPanel::appendLog, log);
}

void LandownerController::playerListChanged(int listKind) {
    views().landlords.tell(&LandlordsPanel::playerListChanged, listKind);
}

// An answer that is dropped here reaches neither ownerId_ nor the window.
void LandownerController::updateOwnerInfo(const LandlordOwnerRecord& owner) {
    if (identity_ != LandlordConstants::MOIL) // the player has become free before the answer came
        return;
    ownerId_ = owner.ownerId;
    views().landlords.tell(&LandlordsPanel::updateOwnerInfo, owner);
}

void LandownerController::expExtracted() {
    views().landlords.tell(&LandlordsPanel::expExtracted);
}

// Both fields are set before the bar and the window are told, so whoever asks back finds the new
// identity and no old landlord. The landlord is forgotten even when the identity stays the same.
void LandownerController::updateIdentity(int identity) {
    identity_ = identity;
    ownerId_ = {}; // somebody else may have caught the player
    views().mainHud().leftBar().updateInfo(ResourceStore::getLang("landlords_leftqueue") +
                                               ResourceStore::getLang("landlords_identity_" + std::to_string(identity)),
                                           FunctionRightIds::LANDOWNER, 1, iconOf(identity));
    views().landlords.tell(&LandlordsPanel::updateIdentity, identity);
}

void LandownerController::clear() {
    identity_ = 0;
    ownerId_ = {};
}
