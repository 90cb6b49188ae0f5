#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says about items, for the ItemBagController.
class ItemMessageHandlers : public MessageHandlerBase {
public:
    ItemMessageHandlers();

private:
    // Bags and what is in them.
    void GC_BAG_CAPACITY(ByteReader& body);
    void GC_BAG_CONTENT(ByteReader& body);
    void GC_BAG_ITEM_UPDATE(ByteReader& body);
    void GC_BAG_ITEM_REMOVE(ByteReader& body);
    void GC_BAG_ITEM_MOVE(ByteReader& body);
    void GC_ITEM_TEMPLATES(ByteReader& body);
    void GC_STORE_BOX_OPEN(ByteReader& body);
    void GC_ITEMINFO(ByteReader& body);
    void GC_ITEM_ACK(ByteReader&) {} // nobody waits for it

    // Merging, forging, skill stones and divine weapons.
    void GC_MERGE_ITEM_INFO(ByteReader& body);
    void GC_EQUIP_ENHANCE_DONE(ByteReader& body);
    void GC_MERGE_SKILL_STONE_PREVIEW(ByteReader& body);
    void GC_MERGE_SKILL_STONE_RESULT(ByteReader& body);
    void GC_SKILL_STONE_LIST(ByteReader& body);
    void GC_WEAPON_FALLDOWN_VALUES(ByteReader& body);
};
