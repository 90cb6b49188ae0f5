/*
 * Places the follower beside the hero and plays a pose after a tap, during which playOnce ignores
 * other actions.
 */
#include "game/features/scene/BeautyFollowerClip.h"

void BeautyFollowerClip::placeByDir(double dir, int) {
    setDir(dir);
    setPosition(dir < 0 ? 80 : -80, 20);
}

void BeautyFollowerClip::playOnce(int action) {
    if (isPlayingGirl_)
        return;
    setActionType(action);
    loopCount = LOOP_ONE;
    completeCallBack = {this, &BeautyFollowerClip::onPlayed};
}

void BeautyFollowerClip::onPlayed() {
    setActionType(STAND);
    isPlayingGirl_ = false;
}

void BeautyFollowerClip::onClick() {
    if (!hasAction_)
        return FollowerClip::onClick();
    clickCallBack();
    playOnce(ATTACT);
    // Set only after playOnce, which would otherwise refuse the pose.
    isPlayingGirl_ = true;
}

void BeautyFollowerClip::destroy() {
    // Else a pose cut short would block playOnce for good.
    isPlayingGirl_ = false;
    FollowerClip::destroy();
}
