#pragma once
#include "runtime/display/Sprite.h"

#include <string>
#include <vector>

class Frame;

// The root of all that is shown, and the place where input arrives. It has a size in stage units and is painted in the
// pixels of the screen, `pixelsPerUnit` to a unit, so that texts and lines stay sharp.
//
// It works the same with a window and without one: a test feeds it with input and takes pictures of it.
class Stage : public Sprite {
public:
    Stage(double width, double height, double pixelsPerUnit = 1);
    ~Stage() override;

    // The stage of the running application: the first one that was made, as long as it lives.
    static Stage* main();

    double stageWidth() const { return stageWidth_; }
    double stageHeight() const { return stageHeight_; }
    double pixelsPerUnit() const { return pixelsPerUnit_; }
    void resize(double width, double height, double pixelsPerUnit = 1);
    // Where its point (0, 0) lies on the screen, in units from the upper left corner. On a screen that is wider or
    // higher than what is laid out for it, this is where that begins, and the rest has coordinates too.
    Point origin() const { return origin_; }
    void setOrigin(Point origin);

    // ---- Input

    Point pointerPosition() const { return pointer_; }
    // The object that the pointer would have as its target at a point: the top-most one that takes the pointer, else
    // the stage itself.
    DisplayObject* targetAt(Point point);
    // All objects whose own drawing covers the point, from the bottom up, whether or not they take the pointer. Left
    // out is what is invisible, masked away or clipped away.
    std::vector<Ref<DisplayObject>> objectsAt(Point point);

    Signal<const PointerEvent&> pointerDown;
    Signal<const PointerEvent&> pointerMoved;
    Signal<const PointerEvent&> pointerUp;
    Signal<const PointerEvent&> tapped;
    Signal<const PointerEvent&> doubleTapped; // only over targets that take double taps
    Signal<const KeyEvent&> keyPressed;
    Signal<const KeyEvent&> keyReleased;

    DisplayObject* focus() const { return focus_; }
    void setFocus(DisplayObject* object); // nullptr takes the focus away

    // What the window or a test reports. Taps follow from presses and releases.
    void press(Point position, bool ctrl = false, bool shift = false);
    void move(Point position);
    void release(Point position);
    void key(const KeyEvent& event);
    void type(const std::string& text);

    // ---- Painting

    // Brings the frame up to date and returns what changed in it, in pixels; nothing when nothing did. A mask, filter
    // or picture costs only what it covers.
    const std::vector<Rect>& paintFrame();
    const Picture& frame() const;          // in pixels
    bool savePng(const std::string& path); // paints first

private:
    friend class DisplayObject;

    // Whether the object lets the point be seen: it is visible, no mask, and not clipped or masked away there. The
    // point changes from the parent's coordinates to the object's.
    static bool shows(const DisplayObject& object, Point& point, Point onStage);
    static bool masks(const DisplayObject& mask, const Matrix& placed, Point point);
    static DisplayObject* findTarget(DisplayObject& object, Point point, Point onStage);
    static void collect(DisplayObject& object, Point point, Point onStage, std::vector<Ref<DisplayObject>>& found);
    void report(const PointerEvent& event, Signal<const PointerEvent&>& signal);
    void dropLostFocus(); // an object that has left the display does not keep it

    double stageWidth_;
    double stageHeight_;
    double pixelsPerUnit_;
    Point origin_;
    Point pointer_;
    Weak<DisplayObject> focus_;
    Weak<DisplayObject> pressed_; // the target of the last press
    Weak<DisplayObject> lastTapped_;
    double lastTapTime_ = -1e9;
    Point lastTapPosition_;
    std::unique_ptr<Frame> frame_;
};
