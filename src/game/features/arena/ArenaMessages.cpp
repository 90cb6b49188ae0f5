/*
 * Sends the player's arena requests to the server through the shared network facade, each under
 * its own opcode; only a challenge carries a body, the rank as one int, and no call here waits for
 * an answer.
 */
#include "game/features/arena/ArenaMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void ArenaMessages::CG_ENTER_ARENA() {
    NetworkFacade::instance().send(OpcodeTable::CG_ENTER_ARENA);
}

void ArenaMessages::CG_START_CHALLENGE(int rank) {
    NetworkFacade::instance().send(OpcodeTable::CG_START_CHALLENGE, ByteWriter().writeInt(rank));
}

void ArenaMessages::CG_HERO_LIST() {
    NetworkFacade::instance().send(OpcodeTable::CG_HERO_LIST);
}

void ArenaMessages::CG_BUY_CHALLENGE_COUNT() {
    NetworkFacade::instance().send(OpcodeTable::CG_BUY_CHALLENGE_COUNT);
}

void ArenaMessages::CG_GET_ARENA_BONUS() {
    NetworkFacade::instance().send(OpcodeTable::CG_GET_ARENA_BONUS);
}
