#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

// How many of an item are needed to make another one.
struct MaterialNeedRecord {
    int templateId = 0;
    std::string name;
    int needCount = 0;

    static MaterialNeedRecord read(ByteReader& body) { return {body.readInt(), body.readUTF(), body.readShort()}; }
};

// What all items of one kind have in common. The bag controller keeps the templates, and asks the server for those that
// it does not know yet.
struct ItemTemplateRecord : Object {
    int templateId = 0;
    int type = 0; // ItemTypes
    std::string name;
    std::string icon; // for ResourcePaths::getItemIcon; of divine weapons for getShenbingItemIcon
    int color = 0;    // the grade of quality, for QualityColors
    std::string desc;
    std::vector<PropertyPair> specProps; // what it takes to use it, and where
    std::vector<MaterialNeedRecord> needMaterials;
    std::vector<PropertyPair> effects; // of a piece of a divine weapon: what each level gives

    static Ref<ItemTemplateRecord> read(ByteReader& body);

    // The value of a special property; empty when there is no such property, or no template.
    static std::string getSpecProByKey(const ItemTemplateRecord* item, int key) {
        return item ? PropertyPair::getProByKey(item->specProps, key) : std::string();
    }
};
