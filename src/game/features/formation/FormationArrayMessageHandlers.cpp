/*
 * Unpacks six server messages about formations and their talents and hands each one on to
 * ArrayTalentController. The constructor ties the opcodes to the methods. Each method reads the
 * fields from the body in the order of the message and keeps nothing itself.
 */
#include "game/features/formation/FormationArrayMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/formation/ArrayTalentController.h"
#include "game/frame/ControllerRegistry.h"

using Handlers = FormationArrayMessageHandlers;

namespace {

ArrayTalentController& controller() {
    return controllers().arrayTalent();
}

} // namespace

FormationArrayMessageHandlers::FormationArrayMessageHandlers() {
    on(OpcodeTable::GC_TALENT_LIST, &Handlers::GC_TALENT_LIST);
    on(OpcodeTable::GC_ARRAY_LIST, &Handlers::GC_ARRAY_LIST);
    on(OpcodeTable::GC_ARRAY_UPDATE, &Handlers::GC_ARRAY_UPDATE);
    on(OpcodeTable::GC_TALENT_UPDATE, &Handlers::GC_TALENT_UPDATE);
    on(OpcodeTable::GC_USE_ARRAY_RESULT, &Handlers::GC_USE_ARRAY_RESULT);
    on(OpcodeTable::GC_ARRAY_LEADER_POSITION, &Handlers::GC_ARRAY_LEADER_POSITION);
}

void Handlers::GC_TALENT_LIST(ByteReader& body) {
    // The reader moves forwards only, so these fields must be taken off the body before the list
    // can be read.
    body.readByte(); // these three have no use here
    body.readInt();
    body.readByte();
    controller().onTalentList(body.readList(ArrayTalentRecord::read));
}

void Handlers::GC_ARRAY_LIST(ByteReader& body) {
    controller().onArrayList(body.readList(ArrayRecord::read));
}

void Handlers::GC_ARRAY_UPDATE(ByteReader& body) {
    controller().onArrayUpdate(ArrayRecord::read(body));
}

void Handlers::GC_TALENT_UPDATE(ByteReader& body) {
    controller().onTalentUpdate(ArrayTalentRecord::read(body));
}

void Handlers::GC_USE_ARRAY_RESULT(ByteReader& body) {
    controller().onUseArrayResult(body.readByte());
}

void Handlers::GC_ARRAY_LEADER_POSITION(ByteReader& body) {
    // Read in a statement of its own, because C++ leaves the order in which arguments are
    // evaluated open, and the index stands before the position in the message.
    const int index = body.readInt();
    controller().onLeaderPosition(index, body.readInt());
}
