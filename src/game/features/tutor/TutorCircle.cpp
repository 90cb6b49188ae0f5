/*
 * Pulses by an endless tween on its own alpha; clear() must stop that tween before it restores
 * full alpha, so that the same circle can be used on another button.
 */
#include "game/features/tutor/TutorCircle.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/utils/ColorStateFilters.h"
#include "runtime/time/Tween.h"

namespace {

constexpr double PULSE = 0.6; // seconds
constexpr double FAINTEST = 0.4;

} // namespace

TutorCircle::TutorCircle() {
    add(make<SkinBitmap>("tutor_circle"));
    ColorStateFilters::setGlow(this);
}

void TutorCircle::play() {
    Tween::to(this, PULSE).alpha(FAINTEST).ease(&Ease::linear).yoyo(-1);
}

void TutorCircle::clear() {
    Tween::stopAll(this);
    setAlpha(1);
    removeFromParent();
}
