/*
 * Sends two requests: one for the battle force, without a body, and one that joins accounts, with
 * name, password and role id in that order.
 */
#include "game/features/generals/BattleForceMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void BattleForceMessages::CG_HUMAN_BATTLEFORCE_INFO() {
    NetworkFacade::instance().send(OpcodeTable::CG_HUMAN_BATTLEFORCE_INFO);
}

void BattleForceMessages::CG_BIND_MERGE_ACCOUNT(const std::string& name, const std::string& password,
                                                const Long64& roleId) {
    NetworkFacade::instance().send(OpcodeTable::CG_BIND_MERGE_ACCOUNT,
                                   ByteWriter().writeUTF(name).writeUTF(password).write(roleId));
}
