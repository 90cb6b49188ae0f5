/*
 * Sends the request for a cultivation battle: the general, then the assistant, then the position
 * as a single byte.
 */
#include "game/features/generals/AssistRoleBattleMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void AssistRoleBattleMessages::CG_CULTIVATE_BATTLE(const Long64& petId, const Long64& assistantId, int position) {
    NetworkFacade::instance().send(OpcodeTable::CG_CULTIVATE_BATTLE,
                                   ByteWriter().write(petId).write(assistantId).writeByte(position));
}
