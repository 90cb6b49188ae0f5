#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/base/Callback.h"

// Three stars that come in one after the other: golden ones for what has been earned, grey ones for the rest.
class BattleStarRating : public StyledSprite {
public:
    void update(int count, const Callback<void()>& landed = {}); // called for each star
};
