/*
 * Shows points as a bar that grows from nothing at each update().
 */
#include "game/features/battle/results/BattleAttackDefenceBar.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "runtime/time/Tween.h"

BattleAttackDefenceBar::BattleAttackDefenceBar() {
    add(make<SkinBitmap>("battle_probg"));
    fill_->setPosition(4, 4);
    add(fill_);
}

// Any kind other than ATTACK gets the picture for defence.
void BattleAttackDefenceBar::update(int value, int kind) {
    constexpr int WIDTH = 240, MAX = 5;
    fill_->setPicture(ResourceStore::getImgData(kind == ATTACK ? "battle_attpro" : "battle_defpro"));
    fill_->setWidth(0);
    // Multiplied before it is divided, as these are integers: 3 points give 720 / 5 = 144, while 3
    // / 5 would give 0. The caller keeps the value from 0 to 5, which fills all 240.
    Tween::to(fill_, 0.8).width(value * WIDTH / MAX);
}
