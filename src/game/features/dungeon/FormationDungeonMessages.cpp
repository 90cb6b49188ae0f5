/*
 * Sends the player's requests about the dungeon of formations, each under its own opcode through
 * the shared NetworkFacade. No result comes back to the caller.
 */
#include "game/features/dungeon/FormationDungeonMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void FormationDungeonMessages::CG_OPEN_FORMATION() {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_FORMATION);
}

void FormationDungeonMessages::CG_BREAK_FROMATION(int keeperId, int pointId, int formationId) {
    // The order keeper, point, formation is part of the message. All three are ints, so the
    // compiler would not notice a swapped pair.
    NetworkFacade::instance().send(OpcodeTable::CG_BREAK_FROMATION,
                                   ByteWriter().writeInt(keeperId).writeInt(pointId).writeInt(formationId));
}

void FormationDungeonMessages::CG_WIPOUT_FORMATION_START() {
    NetworkFacade::instance().send(OpcodeTable::CG_WIPOUT_FORMATION_START);
}

void FormationDungeonMessages::CG_WIPOUT_FORMATION(int keeperId, int pointId, int formationId) {
    // The body is the same as for CG_BREAK_FROMATION; only the opcode tells them apart.
    NetworkFacade::instance().send(OpcodeTable::CG_WIPOUT_FORMATION,
                                   ByteWriter().writeInt(keeperId).writeInt(pointId).writeInt(formationId));
}

void FormationDungeonMessages::CG_WIPOUT_CANCEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_WIPOUT_CANCEL);
}

void FormationDungeonMessages::CG_RESET_FORMATION() {
    NetworkFacade::instance().send(OpcodeTable::CG_RESET_FORMATION);
}
