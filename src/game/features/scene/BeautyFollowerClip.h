#pragma once
#include "game/features/scene/FollowerClip.h"

// A beauty who follows the hero. Made with `hasAction`, she shows her pose once when she is tapped.
class BeautyFollowerClip : public FollowerClip {
public:
    explicit BeautyFollowerClip(bool hasAction = true) : hasAction_(hasAction) {}

    void placeByDir(double dir, int index) override;
    void playOnce(int action = STAND); // does nothing while she shows a pose after a tap
    void onClick() override;
    void destroy() override;

private:
    void onPlayed();

    const bool hasAction_;
    bool isPlayingGirl_ = false;
};
