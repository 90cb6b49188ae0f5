/*
 * Reads the server's cooldown messages and passes them to the cooldown controller, keeping nothing
 * itself. The constructor ties each opcode to its method.
 */
#include "game/features/cooldowns/CdQueueMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/frame/ControllerRegistry.h"

CdQueueMessageHandlers::CdQueueMessageHandlers() {
    on(OpcodeTable::GC_CD_LIST, &CdQueueMessageHandlers::GC_CD_LIST);
    on(OpcodeTable::GC_CD_UPDATE, &CdQueueMessageHandlers::GC_CD_UPDATE);
    on(OpcodeTable::GC_CD_CLEAR_COST, &CdQueueMessageHandlers::GC_CD_CLEAR_COST);
}

void CdQueueMessageHandlers::GC_CD_LIST(ByteReader& body) {
    controllers().cd().setCdList(body.readList(CdRecord::read));
}

void CdQueueMessageHandlers::GC_CD_UPDATE(ByteReader& body) {
    controllers().cd().updateCdRecord(CdRecord::read(body));
}

void CdQueueMessageHandlers::GC_CD_CLEAR_COST(ByteReader& body) {
    // Read in a statement of its own because C++ does not fix the order in which arguments are
    // evaluated; with both reads inside the call, the short might be taken before the byte.
    const int type = body.readByte();
    controllers().cd().setClearPrice(type, body.readShort());
}
