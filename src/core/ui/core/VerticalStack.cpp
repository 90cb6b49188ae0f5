/*
 * Puts each child below the heights and gaps before it: heights 20, 30, 10 with gap 5 give y 0,
 * 25, 60.
 */
#include "core/ui/core/VerticalStack.h"

DisplayObject* VerticalStack::addChild(DisplayObject* child) {
    add(child);
    if (autoLayout)
        relayout();
    return child;
}

void VerticalStack::relayout() {
    double y = 0;
    for (const Ref<DisplayObject>& child : children()) {
        child->setY(y);
        y += child->height() + gap;
    }
}
