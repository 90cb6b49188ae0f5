/*
 * Binds three opcodes to handlers that decode a body and pass the result straight to
 * KitBonusController, keeping nothing themselves.
 */
#include "game/features/kits/KitsMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/kits/KitBonusController.h"
#include "game/frame/ControllerRegistry.h"

KitsMessageHandlers::KitsMessageHandlers() {
    on(OpcodeTable::GC_KITS_INFO, &KitsMessageHandlers::GC_KITS_INFO);
    on(OpcodeTable::GC_KITS_STATUS, &KitsMessageHandlers::GC_KITS_STATUS);
    on(OpcodeTable::GC_KITS_LIST, &KitsMessageHandlers::GC_KITS_LIST);
}

void KitsMessageHandlers::GC_KITS_INFO(ByteReader& body) {
    controllers().kits().onKitInfo(KitsRecord::read(body));
}

void KitsMessageHandlers::GC_KITS_STATUS(ByteReader& body) {
    // Read in a statement of its own: C++ does not fix the order in which arguments are evaluated,
    // so two reads inside one call could be swapped.
    const int goalId = body.readInt();
    controllers().kits().onKitStatus(goalId, body.readByte());
}

void KitsMessageHandlers::GC_KITS_LIST(ByteReader& body) {
    controllers().kits().onKitsList(body.readList(KitsRecord::read));
}
