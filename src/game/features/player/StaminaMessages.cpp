/*
 * Sends the purchase request as a bare opcode, without price or amount.
 */
#include "game/features/player/StaminaMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void StaminaMessages::CG_BUY_STAMINA() {
    NetworkFacade::instance().send(OpcodeTable::CG_BUY_STAMINA);
}
