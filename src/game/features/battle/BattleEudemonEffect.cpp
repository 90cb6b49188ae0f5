/*
 * Keeps at most one clip for its side and replaces it on each call.
 */
#include "game/features/battle/BattleEudemonEffect.h"

#include "core/ani/Effect.h"
#include "core/ui/core/StageLayers.h"

void BattleEudemonEffect::playEudemon(const std::string& effect) {
    if (const Ref<Effect> last = std::exchange(effect_, nullptr))
        last->destroy();
    if (effect.empty())
        return;
    effect_ = Effect::fetch();
    effect_->hasStandIn = false;
    effect_->setDir(isRight_ ? -1 : 1);
    effect_->setPosition(isRight_ ? StageLayers::WIN_WIDTH - 78 : 115, StageLayers::WIN_HEIGHT / 2.0 + 30);
    // The width is known only with the first frame; the clip then moves to half its width from its
    // edge, so 200 wide gives x = 100 on the left.
    effect_->firstFrameCallBack = [isRight = isRight_](FrameAnimation& eudemon) {
        const double half = eudemon.frameBitmap->width() / 2;
        eudemon.setX(isRight ? StageLayers::WIN_WIDTH - half : half);
    };
    add(effect_);
    effect_->load(effect);
}
