/*
 * Writes the body of each request about gems and sends it under its opcode; nothing is remembered
 * here. The order and width of the fields must match what the server reads: slots and counts are
 * shorts, the parts of a socket's place are bytes, and a template is an int.
 */
#include "game/features/gems/JewelMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

// Only asks; nothing is merged until CG_CONFIRM_MERGE_JEWEL follows from the popup that the answer
// opens.
void JewelMessages::CG_MERGE_JEWEL(int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_MERGE_JEWEL, ByteWriter().writeShort(index));
}

void JewelMessages::CG_CONFIRM_MERGE_JEWEL(int index, int count) {
    NetworkFacade::instance().send(OpcodeTable::CG_CONFIRM_MERGE_JEWEL,
                                   ByteWriter().writeShort(index).writeShort(count));
}

void JewelMessages::CG_TRANSFER_JEWEL(int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_TRANSFER_JEWEL, ByteWriter().writeShort(index));
}

// The count is the number of transfers, not of gems, as GemTransferPopup multiplies it by the gems
// each one takes.
void JewelMessages::CG_CONFIRM_TRANSFER_JEWEL(int index, int count, int templateId) {
    NetworkFacade::instance().send(OpcodeTable::CG_CONFIRM_TRANSFER_JEWEL,
                                   ByteWriter().writeShort(index).writeShort(count).writeInt(templateId));
}

// The socket comes first and the bag slot of the gem last.
void JewelMessages::CG_INSERT_JEWEL(const Long64& generalId, int position, int row, int column, int index) {
    NetworkFacade::instance().send(
        OpcodeTable::CG_INSERT_JEWEL,
        ByteWriter().write(generalId).writeByte(position).writeByte(row).writeByte(column).writeShort(index));
}

void JewelMessages::CG_REMOVE_JEWEL(const Long64& generalId, int position, int row, int column) {
    NetworkFacade::instance().send(OpcodeTable::CG_REMOVE_JEWEL,
                                   ByteWriter().write(generalId).writeByte(position).writeByte(row).writeByte(column));
}

// The body is the same as for a removal, so the opcode alone tells the two apart.
void JewelMessages::CG_OPEN_JEWEL_SLOT(const Long64& generalId, int position, int row, int column) {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_JEWEL_SLOT,
                                   ByteWriter().write(generalId).writeByte(position).writeByte(row).writeByte(column));
}

// Concerns the general as a whole, so no socket is named, unlike in CG_OPEN_JEWEL_SLOT.
void JewelMessages::CG_OPEN_JEWEL(const Long64& generalId) {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_JEWEL, ByteWriter().write(generalId));
}
