/*
 * Packs each request about a queue into two bytes, the type and then the index, and sends it under
 * its own opcode.
 */
#include "game/features/cooldowns/CdQueueMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void CdQueueMessages::CG_QUICK_CD(int type, int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_QUICK_CD, ByteWriter().writeByte(type).writeByte(index));
}

void CdQueueMessages::CG_OPEN_CD(int type, int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_CD, ByteWriter().writeByte(type).writeByte(index));
}
