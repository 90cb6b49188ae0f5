#pragma once
#include "core/ani/AnimationData.h"

#include <string>
#include <vector>

// The animations that a scene will need, read before it is seen and kept until it ends: figures, blows, words. Whatever
// plays one of them has it at once.
//
//   SceneAnimations animations_; // a member of the view
//   animations_.load({ResourcePaths::getCharPath("b1"), ResourcePaths::getEffectPath("24002")}, {this, &Camp::open});
//   animations_.clear();         // when the scene closes
class SceneAnimations : public Object {
public:
    // Reads those files too. `ready` comes once, maybe before this returns, when each of them has been read or cannot
    // be had: a missing one stops nothing, its stand-in will show.
    void load(const std::vector<std::string>& paths, const Callback<void()>& ready = {});
    void clear(); // lets go of all; a `ready` that has not come yet does not come any more

private:
    struct Reading;
    std::vector<Ref<AnimationData>> kept_;
    std::vector<Ref<Reading>> readings_;
};
