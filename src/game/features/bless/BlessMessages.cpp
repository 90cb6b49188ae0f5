/*
 * Sends the client's two requests for the shrine, each with a single value: a flag for the panel,
 * a byte for the blessing.
 */
#include "game/features/bless/BlessMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void BlessMessages::CG_OPEN_BLESS_PANEL(bool needLists) {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_BLESS_PANEL, ByteWriter().writeBoolean(needLists));
}

void BlessMessages::CG_BLESS(int kind) {
    NetworkFacade::instance().send(OpcodeTable::CG_BLESS, ByteWriter().writeByte(kind));
}
