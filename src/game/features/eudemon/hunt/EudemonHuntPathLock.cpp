/*
 * Shows the state of one lock by its alpha: pale while it is open, full once it is locked or while
 * its tip is held. A locked one never opens again; the map replaces its locks instead.
 */
#include "game/features/eudemon/hunt/EudemonHuntPathLock.h"

#include "core/utils/DisplayUtil.h"

namespace {

constexpr double OPEN_ALPHA = 0.7;
constexpr int SPACE = 8; // around it, for the finger

} // namespace

EudemonHuntPathLock::EudemonHuntPathLock(int neighbour, const Callback<void(int)>& tapped)
    : IconButton("eudemon_pathLock", tapped), target(neighbour) {
    setId(neighbour);
    setAlpha(OPEN_ALPHA);
    DisplayUtil::drawHitBySpace(this, SPACE);
}

void EudemonHuntPathLock::placeAt(Point middle) {
    // The picture alone is measured, not the button, since the space for the finger is no part of
    // what has to look centred.
    const DisplayObject& picture = *childAt(0);
    setPosition(middle - Point{picture.width(), picture.height()} * 0.5);
}

void EudemonHuntPathLock::lock() {
    isLocked_ = true;
    setAlpha(1);
}

void EudemonHuntPathLock::showLongPressTip() {
    setAlpha(1);
    IconButton::showLongPressTip();
}

void EudemonHuntPathLock::hideLongPressTip() {
    IconButton::hideLongPressTip();
    setAlpha(isLocked_ ? 1 : OPEN_ALPHA);
}
