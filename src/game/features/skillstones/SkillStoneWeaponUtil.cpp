/*
 * Finds a general's weapon, the stone that belongs to a weapon, and whether an item counts as a
 * weapon. Nothing is stored here: each lookup reads the bags of the item controller. Weapon and
 * stone are tied by an id that both carry as a property, not by a pointer.
 */
#include "game/features/skillstones/SkillStoneWeaponUtil.h"

#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/EquipPositions.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

namespace {

const ItemBagController& items() {
    return controllers().item();
}

} // namespace

// A general's equipment shares one bag id, so the general's own id is needed beside the bag and
// the weapon's place.
Ref<ItemInstanceRecord> SkillStoneWeaponUtil::getPetWeapon(const Long64& petId) {
    return items().getItem(BagPackIds::PET_EQUIP, EquipPositions::WUQI_POSITION, petId);
}

Ref<ItemInstanceRecord> SkillStoneWeaponUtil::getEmbeddedStone(const ItemInstanceRecord* weapon) {
    const std::string id = ItemInstanceRecord::getSpecProByKey(weapon, GamePropertyKeys::ITEM_UUID);
    // Without this, an empty id would equal the empty property of a stone that is set in no
    // weapon, and that stone would be returned.
    if (id.empty())
        return nullptr;
    // Walks the bag of set stones until one names this weapon's id; the first match wins.
    for (const Ref<ItemInstanceRecord>& stone : items().getBagItems(BagPackIds::PET_WEAPON_SKILL))
        if (ItemInstanceRecord::getAddonProByKey(stone, GamePropertyKeys::WEAPON_SKILL_ID) == id)
            return stone;
    return nullptr;
}

bool SkillStoneWeaponUtil::isWeaponItem(const ItemInstanceRecord* item, const ItemTemplateRecord* kind) {
    if (!item)
        return false;
    // Bag and place are enough here, so a worn weapon is recognised before the template is looked
    // at.
    if (item->bagId == BagPackIds::PET_EQUIP && item->index == EquipPositions::WUQI_POSITION)
        return true;
    if (!kind)
        return false;
    // The template counts places from one higher than the bag index does: a weapon worn at index n
    // has n + 1 here.
    const int position = toInt(ItemTemplateRecord::getSpecProByKey(kind, GamePropertyKeys::EQUIP_POSITION));
    const bool isInBag = item->bagId == BagPackIds::PRIM || item->bagId == BagPackIds::STORE;
    // The place counts only in the two bags above, while an item that carries a weapon skill's
    // name passes from whichever bag it is in.
    return (isInBag && position == EquipPositions::WUQI_POSITION + 1) ||
           !ItemInstanceRecord::getAddonProByKey(item, GamePropertyKeys::WEAPON_SKILL_NAME).empty();
}
