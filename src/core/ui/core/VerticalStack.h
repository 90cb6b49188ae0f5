#pragma once
#include "core/ui/core/StyledSprite.h"

// Stacks its children from the top down.
class VerticalStack : public StyledSprite {
public:
    DisplayObject* addChild(DisplayObject* child); // on top, then stacks them all; other ways to add don't
    void relayout();

    bool autoLayout = true; // when not, only `relayout` stacks
    int gap = 0;
};
