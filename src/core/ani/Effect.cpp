#include "core/ani/Effect.h"

#include "core/config/ResourcePaths.h"
#include "core/utils/Pool.h"

namespace {

Pool<Effect> pool;

} // namespace

Ref<Effect> Effect::fetch() {
    return pool.fetch(Token());
}

Ref<Effect> Effect::play(Sprite& container, const std::string& id, Point place, const Callback<void()>& done,
                         int times) {
    const Ref<Effect> effect = fetch();
    effect->loopCount = times;
    effect->hasStandIn = false;
    effect->completeCallBack = [done](FrameAnimation& played) {
        played.destroy();
        done();
    };
    effect->setPosition(place);
    container.add(effect);
    if (id.empty())
        effect->playNothing();
    else
        effect->load(id);
    return effect;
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
    pool.release(keep);
}
