/*
 * Binds three opcodes to the methods that read their bodies and pass the values on to the charge
 * reward controller.
 */
#include "game/features/chargereward/ChargeRewardMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/chargereward/ChargeRewardController.h"
#include "game/frame/ControllerRegistry.h"

ChargeRewardMessageHandlers::ChargeRewardMessageHandlers() {
    on(OpcodeTable::GC_CHARGE_REWARD_INFO, &ChargeRewardMessageHandlers::GC_CHARGE_REWARD_INFO);
    on(OpcodeTable::GC_CHARGE_REWARD_GOT, &ChargeRewardMessageHandlers::GC_CHARGE_REWARD_GOT);
    on(OpcodeTable::GC_CHARGE_REWARD_CLOSE, &ChargeRewardMessageHandlers::GC_CHARGE_REWARD_CLOSE);
}

void ChargeRewardMessageHandlers::GC_CHARGE_REWARD_INFO(ByteReader& body) {
    // The count stands before the tier in the body. It is read in a statement of its own, as C++
    // does not fix the order in which arguments are evaluated.
    const int count = body.readShort();
    controllers().prechargeAward().onTierInfo(count, ChargeRewardTier::read(body));
}

void ChargeRewardMessageHandlers::GC_CHARGE_REWARD_GOT(ByteReader& body) {
    controllers().prechargeAward().tierClaimed(body.readShort());
}

void ChargeRewardMessageHandlers::GC_CHARGE_REWARD_CLOSE(ByteReader&) {
    controllers().prechargeAward().closeReward();
}
