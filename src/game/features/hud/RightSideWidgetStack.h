#pragma once
#include "runtime/display/Sprite.h"

class ScrollList;

// The column at the right edge of the screen, into which features put small things of their own while they have
// something to say. A feature keeps its widget, pushes it and pops it; where the player is does not matter.
class RightSideWidgetStack : public Sprite {
public:
    RightSideWidgetStack();

    void push(DisplayObject* widget); // at its lower end, once
    void pop(DisplayObject* widget);
    void layoutItems(); // after a widget has grown or shrunk
    void scrollTo(DisplayObject* widget);
    void setViewHeight(int height);

    void show();
    void close();
    void clear(); // destroys what can be destroyed

private:
    int viewHeight_ = 300;
    const Ref<ScrollList> list_;
};
