/*
 * Sends the player's wishes in the camp to the server, each as one opcode with at most one number.
 * The mode goes as a short and the kind as an int.
 */
#include "game/features/camp/CampBattleMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void CampBattleMessages::CG_ENTER_CAMP(int mode) {
    NetworkFacade::instance().send(OpcodeTable::CG_ENTER_CAMP, ByteWriter().writeShort(mode));
}

void CampBattleMessages::CG_STOP_CAMP() {
    NetworkFacade::instance().send(OpcodeTable::CG_STOP_CAMP);
}

void CampBattleMessages::CG_EXIT_CAMP() {
    NetworkFacade::instance().send(OpcodeTable::CG_EXIT_CAMP);
}

void CampBattleMessages::CG_HEARTEN_CAMP(int kind) {
    NetworkFacade::instance().send(OpcodeTable::CG_HEARTEN_CAMP, ByteWriter().writeInt(kind));
}
