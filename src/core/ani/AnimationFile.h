#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/display/Picture.h"

#include <vector>

// One picture of an animation, and where its top left corner stands from the point where the figure stands.
struct AnimationFrame {
    int x = 0;
    int y = 0;
    Ref<Picture> data;
};

// Writes animation files (".img"), for tools and tests. docs/formats.md has their layout, AnimationData reads them.
struct AnimationFile {
    struct Action {
        int number;    // FrameAnimation::STAND ...
        int frameTime; // ms
        std::vector<AnimationFrame> frames;
    };
    static Bytes write(const std::vector<Action>& actions);
};
