#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"
#include "core/ui/scroll/ScrollArrows.h"

#include <cstdint>

// The base of what is swiped: pages, strips of tabs, carousels. It takes every press inside it, and when the finger
// leaves, tells its subclass in which direction it has gone. A swipe is no tap on what lies in the box.
class DragScrollBox : public StyledSprite, public IDraggable, public IPressable, public IDragScrollSurface {
public:
    static constexpr uint32_t LEFT = 1, RIGHT = 2, UP = 3, DOWN = 4; // the direction in which the finger has moved

    uint32_t dragThreshold = 10; // px; a shorter way is no swipe
    bool isHorizontal = true;    // which directions count; a slanting swipe may count as two
    bool isVerticalSwipe = true;

    virtual void onSwipe(uint32_t direction); // calls one of these:
    virtual void onSwipeLeft() {}
    virtual void onSwipeRight() {}
    virtual void onSwipeUp() {}
    virtual void onSwipeDown() {}

    void onPress() override;
    bool pressEnabled() override { return true; }
    void onDragMove() override;
    void onDragEnd() override;

protected:
    virtual void onDragStepX(int /*dx*/) {} // the finger has moved while it holds the box
    virtual void onDragStepY(int /*dy*/) {}

    // Moving arrows so far outside the left and right edge, for the size that the box has now. `updateArrows` says
    // which of them show, none at first.
    void setShowArrows(bool show, double distance = 0);
    bool showArrows() const { return bool(arrows_); }
    void updateArrows(bool back, bool forward);

    static Point finger(); // where the finger is on the stage
    int pressX = 0;        // where the finger came down
    int pressY = 0;
    int dragDistanceX = 0; // how far the last swipe went to the left
    int dragDistanceY = 0; // how far the last swipe went up

private:
    void checkDrag(int pressed, double now, int& distance, uint32_t forward, uint32_t back);

    std::unique_ptr<ScrollArrows> arrows_;
    int tlastX_ = 0;
    int tlastY_ = 0;
};
