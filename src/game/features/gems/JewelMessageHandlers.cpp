/*
 * Unpacks the server's messages about gems and hands the values to the GemStoneController, which
 * keeps them or tells the page. The constructor ties each opcode to its method. Every read moves
 * the body forward, so the order of the reads is the format of the message. C++ does not fix the
 * order in which arguments are evaluated, so no call contains more than one read of the body; the
 * others stand in statements before it.
 */
#include "game/features/gems/JewelMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/gems/GemStoneController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

GemStoneController& jewel() {
    return controllers().jewel();
}

} // namespace

JewelMessageHandlers::JewelMessageHandlers() {
    on(OpcodeTable::GC_TRANSFER_JEWEL_INFO, &JewelMessageHandlers::GC_TRANSFER_JEWEL_INFO);
    on(OpcodeTable::GC_MERGE_JEWEL_INFO, &JewelMessageHandlers::GC_MERGE_JEWEL_INFO);
    on(OpcodeTable::GC_JEWEL_INSERTED, &JewelMessageHandlers::GC_JEWEL_INSERTED);
    on(OpcodeTable::GC_JEWEL_REMOVED, &JewelMessageHandlers::GC_JEWEL_REMOVED);
    on(OpcodeTable::GC_JEWEL_SLOT_OPENED, &JewelMessageHandlers::GC_JEWEL_SLOT_OPENED);
    on(OpcodeTable::GC_JEWEL_KINDS, &JewelMessageHandlers::GC_JEWEL_KINDS);
    on(OpcodeTable::GC_JEWEL_SLOTS, &JewelMessageHandlers::GC_JEWEL_SLOTS);
}

void JewelMessageHandlers::GC_TRANSFER_JEWEL_INFO(ByteReader& body) {
    // The slot stands before the list in the message, so it is read in a statement of its own.
    const int bagIndex = body.readShort();
    jewel().showTransferJewel(bagIndex, body.readList(JewelNameRecord::read));
}

void JewelMessageHandlers::GC_MERGE_JEWEL_INFO(ByteReader& body) {
    const int bagIndex = body.readShort();
    jewel().showMergeJewel(bagIndex, JewelNameRecord::read(body));
}

void JewelMessageHandlers::GC_JEWEL_INSERTED(ByteReader& body) {
    const Long64 petId = Long64::read(body);
    // Variables in one declaration are initialised from left to right, so this reads position, row
    // and column in that order.
    const int position = body.readByte(), row = body.readByte(), column = body.readByte();
    jewel().jewelInserted(petId, position, row, column, body.readInt());
}

void JewelMessageHandlers::GC_JEWEL_REMOVED(ByteReader& body) {
    const Long64 petId = Long64::read(body);
    const int position = body.readByte(), row = body.readByte();
    // The column is the last field and the only read left for the call.
    jewel().jewelRemoved(petId, position, row, body.readByte());
}

void JewelMessageHandlers::GC_JEWEL_SLOT_OPENED(ByteReader& body) {
    const Long64 petId = Long64::read(body);
    const int position = body.readByte(), row = body.readByte();
    jewel().jewelSlotOpened(petId, position, row, body.readByte());
}

void JewelMessageHandlers::GC_JEWEL_KINDS(ByteReader& body) {
    // `readList` uses the given function for each entry, and the controller files the sets by
    // colour.
    jewel().setJewelKinds(body.readList(JewelKindRecord::read));
}

void JewelMessageHandlers::GC_JEWEL_SLOTS(ByteReader& body) {
    // The id is still read, because the list begins only after it.
    Long64::read(body); // the general; a gem has the same colour wherever it is
    jewel().setPetJewels(body.readList(JewelSlotRecord::read));
}
