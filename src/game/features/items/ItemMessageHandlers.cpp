/*
 * Turns the server's item messages into calls of the ItemBagController. The constructor binds
 * opcodes to methods, and a method then reads its body from front to back and hands the values on.
 * Nothing is kept here, so what a message changes is found in the controller. The order of the
 * reads is the layout of the message and must match what the server sends.
 */
#include "game/features/items/ItemMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

ItemBagController& items() {
    return controllers().item();
}

} // namespace

// A message needs its line here as well as its method, since this is where the two are joined.
ItemMessageHandlers::ItemMessageHandlers() {
    on(OpcodeTable::GC_BAG_CAPACITY, &ItemMessageHandlers::GC_BAG_CAPACITY);
    on(OpcodeTable::GC_BAG_CONTENT, &ItemMessageHandlers::GC_BAG_CONTENT);
    on(OpcodeTable::GC_BAG_ITEM_UPDATE, &ItemMessageHandlers::GC_BAG_ITEM_UPDATE);
    on(OpcodeTable::GC_BAG_ITEM_REMOVE, &ItemMessageHandlers::GC_BAG_ITEM_REMOVE);
    on(OpcodeTable::GC_BAG_ITEM_MOVE, &ItemMessageHandlers::GC_BAG_ITEM_MOVE);
    on(OpcodeTable::GC_ITEM_TEMPLATES, &ItemMessageHandlers::GC_ITEM_TEMPLATES);
    on(OpcodeTable::GC_STORE_BOX_OPEN, &ItemMessageHandlers::GC_STORE_BOX_OPEN);
    on(OpcodeTable::GC_ITEMINFO, &ItemMessageHandlers::GC_ITEMINFO);
    on(OpcodeTable::GC_ITEM_ACK, &ItemMessageHandlers::GC_ITEM_ACK);
    on(OpcodeTable::GC_MERGE_ITEM_INFO, &ItemMessageHandlers::GC_MERGE_ITEM_INFO);
    on(OpcodeTable::GC_EQUIP_ENHANCE_DONE, &ItemMessageHandlers::GC_EQUIP_ENHANCE_DONE);
    on(OpcodeTable::GC_MERGE_SKILL_STONE_PREVIEW, &ItemMessageHandlers::GC_MERGE_SKILL_STONE_PREVIEW);
    on(OpcodeTable::GC_MERGE_SKILL_STONE_RESULT, &ItemMessageHandlers::GC_MERGE_SKILL_STONE_RESULT);
    on(OpcodeTable::GC_SKILL_STONE_LIST, &ItemMessageHandlers::GC_SKILL_STONE_LIST);
    on(OpcodeTable::GC_WEAPON_FALLDOWN_VALUES, &ItemMessageHandlers::GC_WEAPON_FALLDOWN_VALUES);
}

void ItemMessageHandlers::GC_BAG_CAPACITY(ByteReader& body) {
    // The fields are read into variables first. C++ does not fix the order in which arguments are
    // evaluated, so reads inside the call could take the bytes in the wrong order.
    const int bagId = body.readByte();
    const int count = body.readShort();
    const Long64 ownerId = Long64::read(body);
    items().setBagCapacity(bagId, count, ownerId);
}

void ItemMessageHandlers::GC_BAG_CONTENT(ByteReader& body) {
    // Read although it is not used: without this, the fields after it would be taken from the
    // wrong bytes.
    Long64::read(body); // the player; a general's id says whose he is
    const Long64 ownerId = Long64::read(body);
    const int bagId = body.readByte();
    const int capacity = body.readShort();
    const ItemBagController::Items content = body.readList(ItemInstanceRecord::read);
    items().setBagContent(ownerId, bagId, capacity, content);
}

void ItemMessageHandlers::GC_BAG_ITEM_UPDATE(ByteReader& body) {
    // Here the owner comes before the bag, while in the messages for removing and moving he comes
    // last. The slot is not a field of its own, because updateBagItem takes it from the item.
    const Long64 ownerId = Long64::read(body);
    const int bagId = body.readByte();
    const Ref<ItemInstanceRecord> item = ItemInstanceRecord::read(body);
    items().updateBagItem(ownerId, bagId, item);
}

void ItemMessageHandlers::GC_BAG_ITEM_REMOVE(ByteReader& body) {
    const int bagId = body.readByte();
    // No item comes with this message, so the slot has to be named.
    const int index = body.readShort();
    const Long64 ownerId = Long64::read(body);
    items().removeBagItem(bagId, index, ownerId);
}

void ItemMessageHandlers::GC_BAG_ITEM_MOVE(ByteReader& body) {
    const int fromBag = body.readByte();
    const int fromIndex = body.readShort();
    const int toBag = body.readByte();
    const int toIndex = body.readShort();
    // One owner serves both ends. When an item goes from the player's bag to a general, the
    // controller ignores the id for the player's side.
    const Long64 ownerId = Long64::read(body);
    items().swapBagItems(fromBag, fromIndex, toBag, toIndex, ownerId);
}

void ItemMessageHandlers::GC_ITEM_TEMPLATES(ByteReader& body) {
    // Reading inside the call is fine here, as there is one argument and so no order to keep.
    items().addItemTemplates(body.readList(ItemTemplateRecord::read));
}

void ItemMessageHandlers::GC_STORE_BOX_OPEN(ByteReader&) {
    items().openStorePage();
}

void ItemMessageHandlers::GC_ITEMINFO(ByteReader& body) {
    // Skipped, but it has to be read to reach the owner's name.
    body.readUTF(); // the link that was asked for
    const std::string ownerName = body.readUTF();
    const Ref<ItemInstanceRecord> item = ItemInstanceRecord::read(body);
    items().showChatItemInfo(ownerName, item);
}

void ItemMessageHandlers::GC_MERGE_ITEM_INFO(ByteReader& body) {
    const int bagId = body.readByte();
    const int index = body.readShort();
    const Long64 ownerId = Long64::read(body);
    // The two prices are not added up here. They go to mergeCost, which works out the sum from
    // what is missing.
    const int equipCost = body.readInt();
    const int fullCost = body.readInt();
    const std::vector<Ref<ItemSourceRecord>> sources = body.readList(ItemSourceRecord::read);
    const Ref<ItemInstanceRecord> item = ItemInstanceRecord::read(body);
    items().showMergeInfo(bagId, index, ownerId, equipCost, fullCost, sources, item);
}

void ItemMessageHandlers::GC_EQUIP_ENHANCE_DONE(ByteReader& body) {
    const int bagId = body.readByte();
    const int index = body.readShort();
    const Long64 ownerId = Long64::read(body);
    // Names the place without the item, so the controller passes on the record it already holds
    // there.
    items().enhanceDone(bagId, index, ownerId);
}

void ItemMessageHandlers::GC_MERGE_SKILL_STONE_PREVIEW(ByteReader& body) {
    // The message brings a whole template, which the controller stores like any other before it
    // shows the stone.
    items().showSkillStoneMergePreview(ItemTemplateRecord::read(body));
}

void ItemMessageHandlers::GC_MERGE_SKILL_STONE_RESULT(ByteReader& body) {
    items().skillStoneMergeResult(body.readShort());
}

void ItemMessageHandlers::GC_SKILL_STONE_LIST(ByteReader& body) {
    // Tells whether the list is complete or holds changes. It is passed on as it is, and so is a
    // value that is not known.
    const int kind = body.readByte();
    const std::vector<SkillStoneRecord> records = body.readList(SkillStoneRecord::read);
    items().setSkillStoneList(kind, records);
}

void ItemMessageHandlers::GC_WEAPON_FALLDOWN_VALUES(ByteReader& body) {
    // The new list replaces the former one as a whole, so a value that is not in it is gone.
    items().setWeaponFallDownValues(body.readList(WeaponFallDownValueRecord::read));
}
