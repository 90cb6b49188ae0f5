#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/time/Tween.h"

class SkinBitmap;

// Comes down on the question when the right answer is known, and says whether it was the player's.
class DebateAnswerStamp : public StyledSprite {
public:
    DebateAnswerStamp();

    void start(bool right); // also while the last one plays
    void clear();

private:
    const Ref<SkinBitmap> mark_; // its middle lies in the stamp's origin
    Tween running_;
};
