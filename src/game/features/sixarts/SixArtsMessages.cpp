/*
 * Sends each six arts request as an opcode, some with a single byte as body. No answer is awaited;
 * news from the server reaches SixArtsController through its message handlers.
 */
#include "game/features/sixarts/SixArtsMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void SixArtsMessages::CG_SIX_ARTS_OPEN_PANEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_SIX_ARTS_OPEN_PANEL);
}

void SixArtsMessages::CG_SIX_ARTS_CULTURE_OPER(int operation) {
    NetworkFacade::instance().send(OpcodeTable::CG_SIX_ARTS_CULTURE_OPER, ByteWriter().writeByte(operation));
}

void SixArtsMessages::CG_SIX_ARTS_STORE_GAS() {
    NetworkFacade::instance().send(OpcodeTable::CG_SIX_ARTS_STORE_GAS);
}

void SixArtsMessages::CG_SIX_ARTS_UPGRADE(int art) {
    // The value is sent as it is given, so the caller adds the 1: the art with index 2 goes out as
    // 3.
    NetworkFacade::instance().send(OpcodeTable::CG_SIX_ARTS_UPGRADE, ByteWriter().writeByte(art));
}

void SixArtsMessages::CG_CHOOSE_SIX_ARTS_BUFF(int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_CHOOSE_SIX_ARTS_BUFF, ByteWriter().writeByte(index));
}
