#pragma once
#include "game/data/ItemInstanceRecord.h"

#include <cstdint>
#include <string>
#include <vector>

struct PetInfoRecord;

// The description of an item, and its lines of rich text for windows that show a part of it.
class ItemTipView {
public:
    using Props = std::vector<PropertyPair>;
    using Keys = std::vector<int>; // which properties to show; all when it is empty

    // "name:value" for each property, in their order. What the player does not meet yet is red; `general` is the one
    // who would use the item, by default the selected one. Without keys the last line ends with a "<br>" too.
    static std::string getPropertyText(const Props &props, const Keys &keys = {},
                                       const PetInfoRecord *general = nullptr, int bagId = -1);
    // Of a template. Properties without a name are left out here and below.
    static std::string getTmpSpecAttrs(const Props &props, uint32_t colour = 0xFFFFFF, int kind = 0, int bagId = -1);
    static std::string getAddonAttrs(const Props &props, const Keys &keys = {});

    // One line of a draug, empty where it has none. With `percent` the value counts hundredths of a percent.
    static std::string getDraugBaseAttStr(const ItemInstanceRecord *item, int index, bool percent);
    static std::string getDraugAttrByAttInfoData(const PropertyPair &prop, const std::string &draugType,
                                                 uint32_t colour, bool percent);
};
