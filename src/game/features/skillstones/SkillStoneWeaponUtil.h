#pragma once
#include "core/data/Long64.h"
#include "runtime/base/Ref.h"

struct ItemInstanceRecord;
struct ItemTemplateRecord;

// Weapons and the skill stones that are set in them. Only what a general wears can bear a stone.
class SkillStoneWeaponUtil {
public:
    static Ref<ItemInstanceRecord> getPetWeapon(const Long64& petId); // nothing when the general wears none
    static Ref<ItemInstanceRecord> getEmbeddedStone(const ItemInstanceRecord* weapon);
    // Whether the item is a weapon that can take a stone. A worn one is known without its template.
    static bool isWeaponItem(const ItemInstanceRecord* item, const ItemTemplateRecord* kind);
};
