#include "game/features/mission/MissionMonsterItem.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

MissionMonsterItem::MissionMonsterItem()
    : icon_(make<SkinBitmap>("", "monsterItemIcon")), name_(make<BaseTextField>()) {
    setTakesPointer(false);
    setChildrenTakePointer(false);
    name_->setStyleName("monsterItemName");
    add(icon_);
    add(name_);
}

void MissionMonsterItem::setData(const MissionDropLabel& monster) {
    name_->fitText(monster.label);
    icon_->setBg(monster.label.empty() ? "" : "battle_tt" + std::to_string(monster.iconId));
}
