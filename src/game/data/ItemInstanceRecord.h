#pragma once
#include "core/data/Long64.h"
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

// An item, or a stack of them, in its slot. What all items of its kind have in common is in its ItemTemplateRecord.
struct ItemInstanceRecord : Object {
    int index = 0; // the slot
    int templateId = 0;
    int amount = 0;
    int price = 0;                        // of the whole stack; of divine weapons, what they are exchanged for
    std::vector<PropertyPair> specProps;  // what it is: ITEM_UUID, ENHANCE_LEVEL, CUR_EXP, EQUIP_NEED_LEVEL ...
    std::vector<PropertyPair> baseProps;  // what it gives by itself
    std::vector<PropertyPair> addonProps; // what has been added to it

    // Where it is. The bag controller knows this, not the message.
    int bagId = 0;
    Long64 ownerPetId; // the general whose equipment, fashion or fates it belongs to

    static Ref<ItemInstanceRecord> read(ByteReader& body);

    // Whether both are the same item. The server sends a new record with every change of one.
    static bool isSame(const ItemInstanceRecord* a, const ItemInstanceRecord* b);

    // The value of a property; empty when there is no such property, or no item.
    static std::string getSpecProByKey(const auto& record, int key) { // of any record with specProps
        return record ? PropertyPair::getProByKey(record->specProps, key) : std::string();
    }
    static std::string getBaseProByKey(const ItemInstanceRecord* item, int key) {
        return item ? PropertyPair::getProByKey(item->baseProps, key) : std::string();
    }
    static std::string getAddonProByKey(const ItemInstanceRecord* item, int key) {
        return item ? PropertyPair::getProByKey(item->addonProps, key) : std::string();
    }
};
