/*
 * Puts a glowing effect on a button and takes it off again, with effect_ itself recording whether
 * the light is on.
 */
#include "game/features/hud/ButtonGlow.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"

void ButtonGlow::show(bool on) {
    if (on == bool(effect_))
        return;
    // Emptied before destroy(), so the next show(true) fetches a new effect.
    if (const Ref<Effect> ended = std::exchange(effect_, nullptr))
        return ended->destroy();
    effect_ = Effect::fetch();
    effect_->load(ResourcePaths::ACTIVITY_FRAME);
    effect_->setPosition(middle_);
    button_.add(effect_);
}
