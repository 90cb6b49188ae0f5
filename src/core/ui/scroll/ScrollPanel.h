#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/scroll/ScrollAxis.h"
#include "runtime/app/Loop.h"
#include "runtime/time/Timer.h"

// A window onto a content that the finger drags: the content follows it, coasts on when it is let go, and springs back
// from beyond its ends. Mostly used through a ScrollList.
//
// What lies in it gets taps, and presses before the panel does. A touch that has scrolled, or has stopped the content,
// is no tap.
class ScrollPanel : public Sprite, public IPressable, public IDraggable, public IDragScrollSurface {
public:
    ScrollPanel(DisplayObject& content, double width, double height);

    DisplayObject& content() const { return *content_; }
    void setViewportSize(double width, double height);
    double viewWidth() const { return maskShape_->width(); }
    double viewHeight() const { return maskShape_->height(); }
    void setShowBars(bool show);

    // These scroll at once.
    void reset(); // to the beginning
    void scrollToEnd();
    void scrollToShow(int right, int bottom); // brings this point of the content to the lower right corner of the view
    // Lets the content spring back when it has become too short for where it is. To be called when rows have gone.
    void settle();
    // Whether a finger that has moved so far on something in the panel wants to scroll: along it, and there is more.
    bool wantsToScroll(Point moved) const;
    bool isAtEnd() const; // the end can be seen, or nearly, and no finger holds the content
    // To be called when so much of the content's beginning has gone: the reader sees what he saw before.
    void skip(Point dropped);

    bool scrollVertical = true;
    bool scrollHorizontal = true;
    double dragStartDistance = 40; // a finger that has moved no further may still be tapping
    // Whether there is more before and after what can be seen, with every frame in which something may have moved.
    Callback<void(bool back, bool forward)> updateArrows;
    Callback<void()> scrolled; // the content stands elsewhere, or may

    void onPress() override;
    bool pressEnabled() override { return true; }
    void onDragMove() override;
    void onDragEnd() override;

private:
    template <class Work> void eachAxis(const Work& work);
    Point finger();        // where the finger is, or was before it left the window
    double passed() const; // frames that have passed since the last one that was painted
    Point speed();         // of the finger since the last frame
    void handleEnterFrame();
    void betweenFrames();
    void arrowStatus();

    const Ref<DisplayObject> content_;
    const Ref<Shape> maskShape_ = make<Shape>();
    ScrollAxis vertical_;
    ScrollAxis horizontal_;
    Timer halfway_{Loop::FRAME / 2, 1, {this, &ScrollPanel::betweenFrames}};
    bool isDragging_ = false;
    bool hasStopped_ = false; // the finger has caught a content that was coasting
    Point finger_;
    Point lastPos_;       // where the finger was at the last frame
    double lastTime_ = 0; // when the last frame was
    Point diffOffset_;    // the finger's speed up to the last frame
};
