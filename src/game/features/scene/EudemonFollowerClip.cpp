/*
 * Draws the eudemon at nine tenths of its size, raised and on the side behind the hero.
 */
#include "game/features/scene/EudemonFollowerClip.h"

bool EudemonFollowerClip::load(const std::string& effectName, int priority) {
    setScale(0.9);
    return FollowerClip::load(effectName, priority);
}

void EudemonFollowerClip::placeByDir(double dir, int) {
    setDir(dir);
    setPosition(dir < 0 ? 115 : -110, -90);
}
