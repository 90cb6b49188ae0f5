#pragma once
#include "runtime/display/Sprite.h"

#include <vector>

class Effect;
class EudemonHuntGridCell;

// The light on the map of the hunt: around the player's cell, and along the ways that lead on.
class EudemonHuntPathHighlighter : public Sprite {
public:
    void play(const EudemonHuntGridCell& cell, const std::vector<int>& neighbours);
    void destroy(); // puts the light out

private:
    const Ref<Sprite> lines_ = make<Sprite>();
    Ref<Effect> border_;
};
