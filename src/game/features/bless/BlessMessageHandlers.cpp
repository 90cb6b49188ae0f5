/*
 * Registers a handler for each of the shrine's three messages, reads their fields in the order
 * sent and passes them to BlessController.
 */
#include "game/features/bless/BlessMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/bless/BlessController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

BlessController& bless() {
    return controllers().bless();
}

} // namespace

BlessMessageHandlers::BlessMessageHandlers() {
    on(OpcodeTable::GC_BLESS_INFO, &BlessMessageHandlers::GC_BLESS_INFO);
    on(OpcodeTable::GC_BLESS_NOTICE, &BlessMessageHandlers::GC_BLESS_NOTICE);
    on(OpcodeTable::GC_BLESS_RESULT, &BlessMessageHandlers::GC_BLESS_RESULT);
}

void BlessMessageHandlers::GC_BLESS_INFO(ByteReader& body) {
    const int incenseId = body.readInt();
    BlessGifts gifts;
    // Three lists, in the order of BlessGifts.
    for (auto& list : gifts)
        list = body.readList(&ItemInstanceRecord::read);
    bless().setBlessInfo(incenseId, gifts);
}

void BlessMessageHandlers::GC_BLESS_NOTICE(ByteReader& body) {
    bless().setBlessNotice(body.readList(&ByteReader::readUTF));
}

void BlessMessageHandlers::GC_BLESS_RESULT(ByteReader& body) {
    // Read into a variable first: C++ leaves the order in which arguments are evaluated open, and
    // the byte stands before the list.
    const int kind = body.readByte();
    bless().setBlessResult(kind, body.readList(BlessBonusItemRecord::read));
}
