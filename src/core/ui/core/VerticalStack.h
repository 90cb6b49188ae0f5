#pragma once
#include "core/ui/core/StyledSprite.h"

// Stacks its children from the top down.
class VerticalStack : public StyledSprite {
public:
    DisplayObject* addChild(DisplayObject* child); // stacks all children too, which other ways to add one don't do
    void relayout();

    bool autoLayout = true; // false: the children are stacked only by `relayout`
    int gap = 0;
};
