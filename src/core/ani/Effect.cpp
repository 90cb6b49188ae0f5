#include "core/ani/Effect.h"

#include "core/config/ResourcePaths.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

std::vector<Ref<Effect>> pool;

} // namespace

Ref<Effect> Effect::fetch() {
    if (pool.empty())
        return make<Effect>(Token());
    const Ref<Effect> effect = pool.back();
    pool.pop_back();
    return effect;
}

int Effect::getLength() {
    return int(pool.size());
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
    if (std::find(pool.begin(), pool.end(), keep) == pool.end())
        pool.push_back(keep);
}
