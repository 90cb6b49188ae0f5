#pragma once
#include "core/ui/core/StyledSprite.h"

// A glowing circle on a button that is new. It grows faint and bright again as long as it plays.
class TutorCircle : public StyledSprite {
public:
    TutorCircle();

    void play();
    void clear(); // stops, and leaves the button
};
