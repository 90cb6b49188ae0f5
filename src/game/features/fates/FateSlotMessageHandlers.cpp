/*
 * Turns the server's messages about fates into calls on the fate controller. The constructor ties
 * each opcode to its handler, and a handler reads the body and passes the result on without
 * keeping anything itself.
 */
#include "game/features/fates/FateSlotMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/fates/FateSlotController.h"
#include "game/frame/ControllerRegistry.h"

using Handlers = FateSlotMessageHandlers;

namespace {

FateSlotController& controller() {
    return controllers().fateSlot();
}

} // namespace

// A message without a line here never reaches its handler in this class.
FateSlotMessageHandlers::FateSlotMessageHandlers() {
    on(OpcodeTable::GC_FATE_HUNTER_LIST, &Handlers::GC_FATE_HUNTER_LIST);
    on(OpcodeTable::GC_FATE_HUNTER_STATE, &Handlers::GC_FATE_HUNTER_STATE);
    on(OpcodeTable::GC_HUNTED_FATE_LIST, &Handlers::GC_HUNTED_FATE_LIST);
    on(OpcodeTable::GC_FATE_EXP_TABLE, &Handlers::GC_FATE_EXP_TABLE);
    on(OpcodeTable::GC_FATESLOT_DEBRIS_PANEL, &Handlers::GC_FATESLOT_DEBRIS_PANEL);
}

void Handlers::GC_FATE_HUNTER_LIST(ByteReader& body) {
    const auto hunters = body.readList(FateHunterRecord::read);
    // Read in a statement of its own, because C++ does not fix the order in which arguments are
    // evaluated. With both shorts read inside the call, the price and the number after it could
    // change places.
    const int callPrice = body.readShort();
    controller().setHunters(hunters, callPrice, body.readShort());
}

void Handlers::GC_FATE_HUNTER_STATE(ByteReader& body) {
    controller().setHunterState(body.readByte());
}

void Handlers::GC_HUNTED_FATE_LIST(ByteReader& body) {
    controller().showHuntedFates(body.readList(FateRecord::read));
}

void Handlers::GC_FATE_EXP_TABLE(ByteReader& body) {
    controller().setExpInfos(body.readList(FateExpGroupRecord::read));
}

void Handlers::GC_FATESLOT_DEBRIS_PANEL(ByteReader& body) {
    controller().showDebrisTemplates(body.readList(ItemTemplateRecord::read));
}
