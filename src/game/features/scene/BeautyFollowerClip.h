#pragma once
#include "game/features/scene/FollowerClip.h"

// A beauty. Where she acts, a tap makes her show her pose once.
class BeautyFollowerClip : public FollowerClip {
public:
    explicit BeautyFollowerClip(bool hasAction = true) : hasAction_(hasAction) {}

    void placeByDir(double dir, int index) override;
    void playOnce(int action = STAND); // and stands again; nothing while a pose from a tap lasts
    void onClick() override;
    void destroy() override;

private:
    void onPlayed();

    const bool hasAction_;
    bool isPlayingGirl_ = false;
};
