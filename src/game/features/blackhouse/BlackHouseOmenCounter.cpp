/*
 * Flashes the omen counter by a glow, a fade out and a fade in, 1.2 seconds in all, and then calls
 * done.
 */
#include "game/features/blackhouse/BlackHouseOmenCounter.h"

#include "core/utils/ColorStateFilters.h"
#include "runtime/time/Tween.h"

namespace {

constexpr double FADE_OUT = 0.4, FADE_IN = 0.8; // seconds
constexpr double FADED = 0.2;

} // namespace

void BlackHouseOmenCounter::flashOmen(const Callback<void()>& done) {
    // A flash still under way is dropped with its done, and the new one starts from full alpha.
    stopFlash();
    ColorStateFilters::setGlow(this);
    const auto end = [this, done] {
        ColorStateFilters::setGlow(this, false);
        done();
    };
    const auto fadeIn = [this, end] { Tween::to(this, FADE_IN).alpha(1).done({this, end}); };
    Tween::to(this, FADE_OUT).alpha(FADED).done({this, fadeIn});
}

void BlackHouseOmenCounter::stopFlash() {
    Tween::stopAll(this);
    setAlpha(1);
    ColorStateFilters::setGlow(this, false);
}
