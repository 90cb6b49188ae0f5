/*
 * Sends the player's three GodDart requests; each is a bare opcode without a body, so the server
 * gets no details from here.
 */
#include "game/features/goddart/GodDartMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void GodDartMessages::CG_THROW_DART_START() {
    NetworkFacade::instance().send(OpcodeTable::CG_THROW_DART_START);
}

void GodDartMessages::CG_THROW_DART() {
    NetworkFacade::instance().send(OpcodeTable::CG_THROW_DART);
}

void GodDartMessages::CG_DART_CONTINUE() {
    NetworkFacade::instance().send(OpcodeTable::CG_DART_CONTINUE);
}
