/*
 * Binds four server opcodes to methods that unpack the message body and hand the values to the
 * GodDart controller. Nothing is kept here, so each message stands on its own.
 */
#include "game/features/goddart/GodDartMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/goddart/GodDartController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

GodDartController& godDart() {
    return controllers().godDart();
}

} // namespace

GodDartMessageHandlers::GodDartMessageHandlers() {
    on(OpcodeTable::GC_GOD_DART_INFO, &GodDartMessageHandlers::GC_GOD_DART_INFO);
    on(OpcodeTable::GC_THROW_DART_START, &GodDartMessageHandlers::GC_THROW_DART_START);
    on(OpcodeTable::GC_THROW_DART_RESULT, &GodDartMessageHandlers::GC_THROW_DART_RESULT);
    on(OpcodeTable::GC_GOD_DART_END, &GodDartMessageHandlers::GC_GOD_DART_END);
}

void GodDartMessageHandlers::GC_GOD_DART_INFO(ByteReader& body) {
    godDart().dartInfoReceived(GodDartStateRecord::read(body));
}

void GodDartMessageHandlers::GC_THROW_DART_START(ByteReader& body) {
    godDart().throwStarted(body.readInt());
}

void GodDartMessageHandlers::GC_THROW_DART_RESULT(ByteReader& body) {
    // The prize is read in a statement of its own because C++ does not fix the order in which
    // arguments are evaluated. With both reads inside the call, the two numbers could change
    // places.
    const int prize = body.readInt();
    godDart().throwResultReceived(prize, body.readInt());
}

void GodDartMessageHandlers::GC_GOD_DART_END(ByteReader&) {
    godDart().dartEnded();
}
