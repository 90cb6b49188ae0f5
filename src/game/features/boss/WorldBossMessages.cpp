/*
 * Sends the player's requests in the boss scene to the server. Only the hearten request has a
 * body, one int for its kind; results arrive later as messages of their own.
 */
#include "game/features/boss/WorldBossMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void WorldBossMessages::CG_ATTACK_BOSS() {
    NetworkFacade::instance().send(OpcodeTable::CG_ATTACK_BOSS);
}

void WorldBossMessages::CG_QUIT_BOSS_ACT() {
    NetworkFacade::instance().send(OpcodeTable::CG_QUIT_BOSS_ACT);
}

void WorldBossMessages::CG_BOSS_HEARTEN(int kind) {
    NetworkFacade::instance().send(OpcodeTable::CG_BOSS_HEARTEN, ByteWriter().writeInt(kind));
}

void WorldBossMessages::CG_BOSS_REVIVE() {
    NetworkFacade::instance().send(OpcodeTable::CG_BOSS_REVIVE);
}
