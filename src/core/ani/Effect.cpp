/*
 * Plays effect clips that are used again and again. `play` takes one from the pool, sets how it
 * ends, puts it into the container and loads its file; when it completes, `destroy` clears it and
 * returns it to the pool.
 */
#include "core/ani/Effect.h"

#include "core/config/ResourcePaths.h"
#include "core/utils/Pool.h"
#include "runtime/time/Tween.h"

namespace {

constexpr double PATIENCE = 1; // seconds, for a file that is still on its way

Pool<Effect>& pool = *new Pool<Effect>; // never ends: some effects do so after the program

} // namespace

Ref<Effect> Effect::fetch() {
    return pool.fetch(Token());
}

Ref<Effect> Effect::play(Sprite& container, const std::string& id, Point place, const Callback<void()>& done,
                         int times) {
    const Ref<Effect> effect = fetch();
    effect->loopCount = times;
    // A missing file shall end the effect, not show the default animation in its place.
    effect->hasStandIn = false;
    effect->completeCallBack = [done](FrameAnimation& played) {
        // It goes back first, so `done` may already get this same effect for the next clip.
        played.destroy();
        done();
    };
    effect->setPosition(place);
    container.add(effect);
    if (id.empty())
        effect->playNothing();
    else
        effect->load(id);
    // Endless effects may wait for their file as long as it takes; one whose data is already there
    // needs no limit.
    if (times != LOOP_INFINITER && !effect->aniData) {
        const auto passOver = [played = effect.get()] {
            if (!played->aniData)
                played->playNothing();
        };
        Tween::to(effect, PATIENCE).done({effect.get(), passOver}); // `destroy` ends it
    }
    return effect;
}

int Effect::getLength() {
    return pool.size();
}

bool Effect::load(const std::string& id, int) {
    return FrameAnimation::load(ResourcePaths::getEffectPath(id));
}

void Effect::destroy() {
    // Leaving the parent may drop the last other reference before the effect has reached the pool.
    const Ref<Effect> keep = this;
    FrameAnimation::destroy();
    pool.release(keep);
}
