/*
 * Sends the claim for the time reward, an opcode without a body.
 */
#include "game/features/timereward/TimeRewardMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void TimeRewardMessages::CG_GET_TIMEREWARD() {
    NetworkFacade::instance().send(OpcodeTable::CG_GET_TIMEREWARD);
}
