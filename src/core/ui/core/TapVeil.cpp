/*
 * Puts an invisible, tap-blocking sprite into the prompt layer for a limited time. A timer started
 * on creation removes it, and prolong can put that moment off.
 */
#include "core/ui/core/TapVeil.h"

#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"

namespace {

class Veil : public Sprite, public IMouseBlocker {
public:
    Veil(const Rect& place, double milliseconds)
        : end_(Clock::milliseconds() + milliseconds), leaving_(milliseconds, 1, {this, &Veil::removeFromParent}) {
        // Alpha 0 leaves the veil unseen, yet the rectangle gives it an area to catch taps.
        DisplayUtil::drawRect(this, place, 0);
        leaving_.start();
    }

    void prolong() {
        const double end = Clock::milliseconds() + TapVeil::SECOND_TAP;
        // Only ever lengthens: with 1000 ms left nothing changes, with 100 ms left it becomes 400.
        if (end <= end_)
            return;
        end_ = end;
        leaving_.setInterval(TapVeil::SECOND_TAP);
        leaving_.start();
    }

private:
    double end_;
    Timer leaving_;
};

} // namespace

void TapVeil::cover(const DisplayObject& changed, double milliseconds) {
    // Measured in the prompt layer's coordinates, since the veil is added there.
    cover(changed.bounds(&StageLayers::prompt()), milliseconds);
}

void TapVeil::cover(const Rect& place, double milliseconds) {
    StageLayers::prompt().add(make<Veil>(place, milliseconds));
}

void TapVeil::prolong(DisplayObject& veil) {
    if (Veil* found = dynamic_cast<Veil*>(&veil))
        found->prolong();
}

bool TapVeil::isVeil(const DisplayObject& object) {
    return dynamic_cast<const Veil*>(&object);
}
