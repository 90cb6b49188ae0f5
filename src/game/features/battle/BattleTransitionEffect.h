#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Tween.h"

class Effect;

// The black curtain before a battle, with the call to arms on it.
class BattleTransitionEffect : public Sprite, public IMouseBlocker {
public:
    BattleTransitionEffect();

    void play(const Callback<void()>& raised); // until `raised` comes, the curtain covers the scene
    void stop();                               // `raised` does not come any more

private:
    void callToArms(const Callback<void()>& raised);

    Tween wait_;
    Ref<Effect> effect_;
};
