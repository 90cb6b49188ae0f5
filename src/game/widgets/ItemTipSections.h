#pragma once
#include <string>
#include <vector>

struct ItemInstanceRecord;
struct ItemTemplateRecord;

// What the tip of an item says below its name, as rich text.
class ItemTipSections {
public:
    // Power, attributes, who can use it, what it is, what it needs, its price: as far as the item has them.
    static std::vector<std::string> texts(const ItemInstanceRecord& item, const ItemTemplateRecord& kind);
    // What the player can do with an item from this bag, or whose it is. See ItemTipManager::show.
    static std::string hint(const ItemTemplateRecord& kind, int bagId, const std::string& ownerName);

    static bool isFashion(const ItemTemplateRecord& kind);
    static int oilLevel(const ItemInstanceRecord& item);
};
