/*
 * Sends the two battle requests, each as its opcode with the report's id as the only content of
 * the body.
 */
#include "game/features/battle/BattleMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void BattleMessages::CG_PLAY_BATTLE_REPORT(const std::string& reportId) {
    NetworkFacade::instance().send(OpcodeTable::CG_PLAY_BATTLE_REPORT, ByteWriter().writeUTF(reportId));
}

void BattleMessages::CG_BATTLE_PLAY_FINISH(const std::string& reportId) {
    NetworkFacade::instance().send(OpcodeTable::CG_BATTLE_PLAY_FINISH, ByteWriter().writeUTF(reportId));
}
