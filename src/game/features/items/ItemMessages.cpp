/*
 * Turns each request about items into one message: the arguments are written to a body in a fixed
 * order, which goes at once to NetworkFacade under the opcode of the same name. Nothing is kept
 * here and no call returns a result, so a caller cannot tell from it whether the server agreed.
 * The two place helpers write the part that names a slot, and the calls add their own fields
 * behind it.
 */
#include "game/features/items/ItemMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

namespace {

void send(int opcode, ByteView body = {}) {
    NetworkFacade::instance().send(opcode, body);
}

// A byte for the bag, then a short for the index: every message here that names both begins this
// way, so a change to the widths or the order changes them all.
ByteWriter place(int bagId, int index) {
    return ByteWriter().writeByte(bagId).writeShort(index);
}

// The owner always follows the place, and what a single call adds, such as mergeType or isQuick,
// comes after the owner.
ByteWriter place(int bagId, int index, const Long64& ownerId) {
    return place(bagId, index).write(ownerId);
}

} // namespace

void ItemMessages::CG_BAG_INFO(int bagId) {
    send(OpcodeTable::CG_BAG_INFO, ByteWriter().writeByte(bagId));
}

void ItemMessages::CG_ITEM_TEMPLATES(int templateId) {
    // The short is the count of the ids behind it, so the 1 must go with exactly one writeInt.
    send(OpcodeTable::CG_ITEM_TEMPLATES, ByteWriter().writeShort(1).writeInt(templateId)); // a list of one
}

void ItemMessages::CG_OPEN_SLOT(int bagId, int index) {
    send(OpcodeTable::CG_OPEN_SLOT, place(bagId, index));
}

void ItemMessages::CG_TIDY_BAG(int bagId) {
    send(OpcodeTable::CG_TIDY_BAG, ByteWriter().writeByte(bagId));
}

void ItemMessages::CG_QUICK_STORE() {
    send(OpcodeTable::CG_QUICK_STORE);
}

void ItemMessages::CG_GET_ITEMINFO(const std::string& link) {
    send(OpcodeTable::CG_GET_ITEMINFO, ByteWriter().writeUTF(link));
}

void ItemMessages::CG_MOVE_ITEM(int fromBag, int fromIndex, int toBag, int toIndex, const Long64& ownerId) {
    // The owner is written once, behind both places: bag and index to move from, bag and index to
    // move to, owner. One move can therefore name only one owner for its two ends.
    send(OpcodeTable::CG_MOVE_ITEM, place(fromBag, fromIndex).writeBytes(place(toBag, toIndex, ownerId)));
}

void ItemMessages::CG_USE_ITEM(int bagId, int index, const Long64& ownerId) {
    send(OpcodeTable::CG_USE_ITEM, place(bagId, index, ownerId));
}

void ItemMessages::CG_BATCH_USE_ITEM(int bagId, int index) {
    send(OpcodeTable::CG_BATCH_USE_ITEM, place(bagId, index));
}

void ItemMessages::CG_OPEN_ITEM(int bagId, int index, const Long64& ownerId) {
    send(OpcodeTable::CG_OPEN_ITEM, place(bagId, index, ownerId));
}

void ItemMessages::CG_SELL_ITEM(int bagId, int index) {
    send(OpcodeTable::CG_SELL_ITEM, place(bagId, index));
}

void ItemMessages::CG_SELL_ONE_ITEM(int bagId, int index) {
    send(OpcodeTable::CG_SELL_ONE_ITEM, place(bagId, index));
}

void ItemMessages::CG_MERGE_ITEM(int bagId, int index, const Long64& ownerId, int mergeType) {
    send(OpcodeTable::CG_MERGE_ITEM, place(bagId, index, ownerId).writeByte(mergeType));
}

void ItemMessages::CG_EQUIP_ENHANCE(int bagId, int index, const Long64& ownerId, bool isQuick) {
    send(OpcodeTable::CG_EQUIP_ENHANCE, place(bagId, index, ownerId).writeBoolean(isQuick));
}

void ItemMessages::CG_PUT_MERGE_SKILL_STONE(int index) {
    send(OpcodeTable::CG_PUT_MERGE_SKILL_STONE, ByteWriter().writeShort(index));
}

void ItemMessages::CG_MERGE_SKILL_STONE(int index) {
    send(OpcodeTable::CG_MERGE_SKILL_STONE, ByteWriter().writeShort(index));
}

void ItemMessages::CG_BATCH_MERGE_STONE(int level) {
    send(OpcodeTable::CG_BATCH_MERGE_STONE, ByteWriter().writeByte(level));
}

void ItemMessages::CG_WEAPON_REFINE_INFO() {
    send(OpcodeTable::CG_WEAPON_REFINE_INFO);
}

void ItemMessages::CG_REFINE_WEAPON(int kind, const Long64& generalId) {
    send(OpcodeTable::CG_REFINE_WEAPON, ByteWriter().writeByte(kind).write(generalId));
}

void ItemMessages::CG_SHENBING_ENHANCE(int bagId, int index, const Long64& ownerId, int pieceIndex) {
    send(OpcodeTable::CG_SHENBING_ENHANCE, place(bagId, index, ownerId).writeShort(pieceIndex));
}
