/*
 * Writes the requests of the notice board and sends them at once through NetworkFacade.
 */
#include "game/features/noticeboard/ActivityBonusMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void ActivityBonusMessages::CG_QUERY_ACTIVITY_BONUS() {
    NetworkFacade::instance().send(OpcodeTable::CG_QUERY_ACTIVITY_BONUS);
}

void ActivityBonusMessages::CG_GET_BONUS(int kind, int bonusId) {
    // The order and widths of the fields are part of the protocol: kind as one byte, then the id
    // as an int.
    NetworkFacade::instance().send(OpcodeTable::CG_GET_BONUS, ByteWriter().writeByte(kind).writeInt(bonusId));
}

void ActivityBonusMessages::CG_PRIZE_PLATFORM_ACTIVE(const std::string& code) {
    NetworkFacade::instance().send(OpcodeTable::CG_PRIZE_PLATFORM_ACTIVE, ByteWriter().writeUTF(code));
}
