#include "game/features/skillStone/SkillStoneWeaponUtil.h"

#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/EquipPositions.h"
#include "runtime/base/Numbers.h"

bool SkillStoneWeaponUtil::isWeaponItem(const ItemInstanceRecord* item, const ItemTemplateRecord* kind) {
    if (!item)
        return false;
    if (item->bagId == BagPackIds::PET_EQUIP && item->index == EquipPositions::WUQI_POSITION)
        return true;
    if (!kind)
        return false;
    const int position = toInt(ItemTemplateRecord::getSpecProByKey(kind, GamePropertyKeys::EQUIP_POSITION));
    const bool isInBag = item->bagId == BagPackIds::PRIM || item->bagId == BagPackIds::STORE;
    return (isInBag && position == EquipPositions::WUQI_POSITION + 1) ||
           !ItemInstanceRecord::getAddonProByKey(item, GamePropertyKeys::WEAPON_SKILL_NAME).empty();
}
