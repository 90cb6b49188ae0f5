/*
 * Starts a clip of the effect and uses its completion to stop it, fade it over half a second and
 * destroy it, so callers need not keep it.
 */
#include "game/features/battle/BattleEffectPlayer.h"

#include "core/ani/Effect.h"
#include "runtime/time/Tween.h"

void BattleEffectPlayer::play(Sprite& layer, const std::string& effect, Point place, double dir) {
    const Ref<Effect> clip = Effect::play(layer, effect, place);
    clip->setDir(dir);
    clip->completeCallBack = [](FrameAnimation& played) {
        played.completeCallBack = nullptr;
        played.stop();
        Tween::to(&played, 0.5).alpha(0).done({&played, &FrameAnimation::destroy});
    };
}
