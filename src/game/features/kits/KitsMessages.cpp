/*
 * Sends the claim as a bare opcode, without naming a bag.
 */
#include "game/features/kits/KitsMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void KitsMessages::CG_KITS_BONUS() {
    NetworkFacade::instance().send(OpcodeTable::CG_KITS_BONUS);
}
