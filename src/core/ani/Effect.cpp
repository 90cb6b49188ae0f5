#include "core/ani/Effect.h"

#include "core/config/ResourcePaths.h"
#include "core/utils/Pool.h"
#include "runtime/time/Tween.h"

namespace {

Pool<Effect> pool;

} // namespace

Ref<Effect> Effect::fetch() {
    return pool.fetch(Token());
}

int Effect::getLength() {
    return pool.size();
}

bool Effect::load(const std::string& id, int) {
    return FrameAnimation::load(ResourcePaths::getEffectPath(id));
}

void Effect::destroy() {
    const Ref<Effect> keep = this;
    FrameAnimation::destroy();
    Tween::stopAll(this);
    setScale(1);
    setRotation(0);
    setAlpha(1);
    setVisible(true);
    setFilters({});
    pool.release(keep);
}
