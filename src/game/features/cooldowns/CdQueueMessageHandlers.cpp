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
    ControllerRegistry::instance().cd().setCdList(body.readList(CdRecord::read));
}

void CdQueueMessageHandlers::GC_CD_UPDATE(ByteReader& body) {
    ControllerRegistry::instance().cd().updateCdRecord(CdRecord::read(body));
}

void CdQueueMessageHandlers::GC_CD_CLEAR_COST(ByteReader& body) {
    const int type = body.readByte();
    ControllerRegistry::instance().cd().setClearPrice(type, body.readShort());
}
