#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/display/Bitmap.h"

// How well the player has attacked or defended, from 0 to 5 points: a bar that fills.
class BattleAttackDefenceBar : public StyledSprite {
public:
    static constexpr int ATTACK = 1, DEFENCE = 2;

    BattleAttackDefenceBar();
    void update(int value, int kind);

private:
    const Ref<Bitmap> fill_ = make<Bitmap>();
};
