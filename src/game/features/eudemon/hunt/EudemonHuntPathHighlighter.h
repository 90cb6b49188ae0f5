#pragma once
#include "runtime/display/Sprite.h"

#include <vector>

class Effect;
class EudemonHuntGridCell;

// Lights up where the player is on the map of the hunt, and the ways that lead on.
class EudemonHuntPathHighlighter : public Sprite {
public:
    void play(const EudemonHuntGridCell& cell, const std::vector<int>& neighbours);
    void destroy(); // dark again

private:
    const Ref<Sprite> lines_ = make<Sprite>();
    Ref<Effect> border_;
};
