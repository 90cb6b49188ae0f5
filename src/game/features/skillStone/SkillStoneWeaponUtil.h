#pragma once

struct ItemInstanceRecord;
struct ItemTemplateRecord;

// Weapons and the skill stones that are set in them.
class SkillStoneWeaponUtil {
public:
    // Whether the item is a weapon that can take a stone. A worn one is known without its template.
    static bool isWeaponItem(const ItemInstanceRecord* item, const ItemTemplateRecord* kind);
};
