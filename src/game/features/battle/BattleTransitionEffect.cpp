/*
 * Covers the scene in three steps, each of which starts the next: a short wait, the call to arms,
 * and the fading of the curtain. `raised` is called as the fading begins, and stop() can break the
 * chain at any step.
 */
#include "game/features/battle/BattleTransitionEffect.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"

BattleTransitionEffect::BattleTransitionEffect() {
    DisplayUtil::drawRect(this, StageLayers::window());
}

void BattleTransitionEffect::play(const Callback<void()>& raised) {
    // Otherwise the wait of an earlier run could still call its `raised`, or an old fade could
    // hide the new curtain.
    stop();
    setAlpha(1);
    setVisible(true);
    wait_ = Tween::call(0.2, {this, [this, raised] { callToArms(raised); }});
}

void BattleTransitionEffect::callToArms(const Callback<void()>& raised) {
    const auto rise = [this, raised] {
        // The effect has played to its end, so it is forgotten here and a later stop() does not
        // destroy it again.
        effect_ = nullptr;
        Tween::to(this, 0.3).alpha(0).done({this, [this] { setVisible(false); }});
        raised();
    };
    effect_ = Effect::play(*this, ResourcePaths::BATTLE_GO_EFFECT,
                           {StageLayers::WIN_WIDTH / 2.0, StageLayers::WIN_HEIGHT / 2.0}, {this, rise});
}

void BattleTransitionEffect::stop() {
    wait_.stop();
    Tween::stopAll(this);
    if (const Ref<Effect> effect = std::exchange(effect_, nullptr))
        effect->destroy();
    setVisible(false);
}
