/*
 * Reads two server messages and hands them to FunctionRightsController: the whole set of rights,
 * or the id of one that has just opened.
 */
#include "game/features/scene/FunctionOpenMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

FunctionOpenMessageHandlers::FunctionOpenMessageHandlers() {
    on(OpcodeTable::GC_FUNCTION_RIGHTS, &FunctionOpenMessageHandlers::GC_FUNCTION_RIGHTS);
    on(OpcodeTable::GC_FUNCTION_OPEN, &FunctionOpenMessageHandlers::GC_FUNCTION_OPEN);
}

void FunctionOpenMessageHandlers::GC_FUNCTION_RIGHTS(ByteReader& body) {
    // A negative count would become a huge size_t, so it is raised to 0.
    const int count = std::max(0, body.readShort());
    controllers().right().setRights(body.readBytes(size_t(count)));
}

void FunctionOpenMessageHandlers::GC_FUNCTION_OPEN(ByteReader& body) {
    controllers().right().openRight(body.readShort());
}
