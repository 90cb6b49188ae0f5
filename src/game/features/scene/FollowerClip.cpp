/*
 * Loads a follower at character priority, whatever priority is passed, and reduces the hero's
 * actions to running or standing.
 */
#include "game/features/scene/FollowerClip.h"

#include "core/config/ResourcePaths.h"
#include "core/load/LoadPaths.h"

bool FollowerClip::load(const std::string& effectName, int) {
    return FrameAnimation::load(ResourcePaths::getEffectPath(effectName), LoadConstants::CHAR_PRIORITY);
}

void FollowerClip::followAction(int action) {
    setActionType(action == RUN ? RUN : STAND);
    play();
}
