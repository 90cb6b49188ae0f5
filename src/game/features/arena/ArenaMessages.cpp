#include "game/features/arena/ArenaMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void ArenaMessages::CG_GET_ARENA_BONUS() {
    NetworkFacade::instance().send(OpcodeTable::CG_GET_ARENA_BONUS);
}
