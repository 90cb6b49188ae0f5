#pragma once
#include "runtime/display/Sprite.h"

class ScrollList;

// The column at the right edge of the screen, into which features put small things of their own while they have
// something to say. A feature owns its widget, pushes it and pops it, whichever scene is shown.
class RightSideWidgetStack : public Sprite {
public:
    RightSideWidgetStack();

    void push(DisplayObject* widget); // adds the widget at the lower end, unless it is there already
    void pop(DisplayObject* widget);
    void layoutItems(); // after a widget has grown or shrunk
    void scrollTo(DisplayObject* widget);
    void setViewHeight(int height);

    void show();
    void close();
    void clear(); // empties the column, and destroys those widgets that can be destroyed

private:
    int viewHeight_ = 300;
    const Ref<ScrollList> list_;
};
