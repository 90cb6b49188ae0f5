/*
 * Sends the number of a tier to the server as a short; the opcode alone tells whether the tier is
 * asked for or claimed.
 */
#include "game/features/chargereward/ChargeRewardMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void ChargeRewardMessages::CG_CALL_CHARGE_REWARD(int page) {
    NetworkFacade::instance().send(OpcodeTable::CG_CALL_CHARGE_REWARD, ByteWriter().writeShort(page));
}

void ChargeRewardMessages::CG_GET_CHARGE_REWARD(int page) {
    NetworkFacade::instance().send(OpcodeTable::CG_GET_CHARGE_REWARD, ByteWriter().writeShort(page));
}
