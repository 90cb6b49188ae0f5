/*
 * Packs the client's general requests and hands them to the network at once; a request without
 * fields is sent as its opcode alone.
 */
#include "game/features/notices/SystemMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void SystemMessages::CG_PING() {
    NetworkFacade::instance().send(OpcodeTable::CG_PING);
}

void SystemMessages::CG_CONFIRM_DIALOG(int dialogId, int answer) {
    // The id takes a whole int but the answer a single byte, so button codes must fit into one.
    NetworkFacade::instance().send(OpcodeTable::CG_CONFIRM_DIALOG, ByteWriter().writeInt(dialogId).writeByte(answer));
}

void SystemMessages::CG_ASSISTANT_PANEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_ASSISTANT_PANEL);
}

void SystemMessages::CG_CHECK_FEATURE(int checkId) {
    NetworkFacade::instance().send(OpcodeTable::CG_CHECK_FEATURE, ByteWriter().writeInt(checkId));
}

void SystemMessages::CG_CHECK_ALL() {
    NetworkFacade::instance().send(OpcodeTable::CG_CHECK_ALL);
}
