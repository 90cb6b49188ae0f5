/*
 * Puts the server's cultivation levels into the controller. The constructor ties the opcode to its
 * handler, and each message replaces the whole list.
 */
#include "game/features/generals/AssistRoleLevelMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/generals/AssistRoleController.h"
#include "game/frame/ControllerRegistry.h"

AssistRoleLevelMessageHandlers::AssistRoleLevelMessageHandlers() {
    on(OpcodeTable::GC_ASSIST_ROLE_LEVELS, &AssistRoleLevelMessageHandlers::GC_ASSIST_ROLE_LEVELS);
}

void AssistRoleLevelMessageHandlers::GC_ASSIST_ROLE_LEVELS(ByteReader& body) {
    controllers().assistRole().levels = body.readList(AssistRoleLevelRecord::read);
}
