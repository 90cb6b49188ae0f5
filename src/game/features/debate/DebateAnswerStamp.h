#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/time/Tween.h"

class SkinBitmap;

// A stamp that comes down on the question when the right answer is known, and says whether the player was right.
class DebateAnswerStamp : public StyledSprite {
public:
    DebateAnswerStamp();

    void start(bool right); // begins anew when the stamp is still coming down
    void clear();

private:
    const Ref<SkinBitmap> mark_; // centred on the origin, from which the stamp grows
    Tween running_;
};
