/*
 * Shows a badge and a label for one kind of enemy, and lets the pointer pass through.
 */
#include "game/features/mission/MissionMonsterItem.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

MissionMonsterItem::MissionMonsterItem()
    : icon_(make<SkinBitmap>("", "monsterItemIcon")), name_(BaseTextField::styled("monsterItemName")) {
    setTakesPointer(false);
    setChildrenTakePointer(false);
    add(icon_);
    add(name_);
}

void MissionMonsterItem::setData(const MissionDropLabel& monster) {
    name_->fitText(monster.label);
    // Icon 7 gives "battle_tt7"; an empty label also removes the badge left from earlier data.
    icon_->setBg(monster.label.empty() ? "" : "battle_tt" + std::to_string(monster.iconId));
}
