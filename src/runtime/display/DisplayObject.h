#pragma once
#include "runtime/base/Ref.h"
#include "runtime/base/Signal.h"
#include "runtime/display/Filter.h"
#include "runtime/display/Geometry.h"
#include "runtime/input/KeyEvent.h"
#include "runtime/input/PointerEvent.h"

#include <cstdint>
#include <memory>
#include <optional>
#include <string>

class Painter;
class Sprite;
class Stage;

// Everything that can be seen: it has a place in its parent, a size, and a look. Any change shows with the next frame.
//
// Width and height are those of what is drawn, in the parent's units, invisible children and fills of alpha 0 included.
// Masks and clips do not reduce them. Writing them sets the scale.
class DisplayObject : public Object {
public:
    DisplayObject();
    ~DisplayObject() override;

    double x() const { return x_; }
    double y() const { return y_; }
    Point position() const { return {x_, y_}; }
    void setX(double x) { setPosition({x, y_}); }
    void setY(double y) { setPosition({x_, y}); }
    void setPosition(Point position);
    void setPosition(double x, double y) { setPosition({x, y}); }

    double scaleX() const { return scaleX_; }
    double scaleY() const { return scaleY_; }
    void setScaleX(double scale); // negative mirrors
    void setScaleY(double scale);
    void setScale(double scale);
    double rotation() const { return rotation_; } // degrees clockwise, above -180, at most 180
    void setRotation(double degrees);

    // Classes may report another size than what they draw.
    virtual double width() const;
    virtual double height() const;
    // The scale follows from the size before scaling, so an object of width 0 can grow again. An object that draws
    // nothing keeps its scale.
    virtual void setWidth(double width);
    virtual void setHeight(double height);
    void setSize(double width, double height);

    double alpha() const { return alpha_; }
    void setAlpha(double alpha); // at 0 it still takes taps
    bool visible() const { return visible_; }
    virtual void setVisible(bool visible);

    // "On the display" in the sense of most of the game: it has a parent.
    Sprite* parent() const { return parent_; }
    Stage* stage() const; // the stage that it is shown on, or nothing
    void removeFromParent();

    // The bounds of all that is drawn in the coordinates of another object (or, without one, of the stage).
    Rect bounds(const DisplayObject* space = nullptr) const;
    Point toStage(Point local) const;
    Point fromStage(Point point) const;
    Point toObject(const DisplayObject& other, Point local) const { return other.fromStage(toStage(local)); }
    Point pointer() const; // where the pointer is, in this object's coordinates

    // Shows only what lies inside a rectangle in this object's coordinates.
    const std::optional<Rect>& clip() const { return clip_; }
    void setClip(std::optional<Rect> clip);
    // Shows only what another object covers, wherever that one stands; it may be a child of this one. A mask is not
    // drawn itself, and fills of alpha 0 mask all the same.
    DisplayObject* mask() const { return mask_; }
    void setMask(DisplayObject* mask);
    bool isMask() const { return bool(masked_); }

    Blend blend() const { return blend_; }
    void setBlend(Blend blend);
    const ColorTransform& colorTransform() const;
    void setColorTransform(const ColorTransform& transform);
    const Filters& filters() const;
    void setFilters(Filters filters); // an empty list removes all

    // Whether the pointer can have this object as its target; when not, the target is what lies below. The search for
    // all objects under a point does not ask.
    bool takesPointer() const { return takesPointer_; }
    void setTakesPointer(bool takes) { takesPointer_ = takes; }
    // Over such a target the second of two quick taps comes as a double tap instead.
    bool takesDoubleTap() const { return takesDoubleTap_; }
    void setTakesDoubleTap(bool takes) { takesDoubleTap_ = takes; }
    // Pointer events whose target is this object or lies in it, innermost listener first. Most widgets take a role of
    // the pointer dispatcher instead.
    Signal<const PointerEvent&>& pointerEvents();

    // Whether this object's own drawing covers the point, its children left out.
    virtual bool covers(Point local) const;

    // ---- For classes of the runtime that draw something of their own.

    // The bounds of the own drawing, in own coordinates and before any scaling.
    virtual Rect ownBounds() const { return {}; }
    // The bounds of the own drawing and all children, in own coordinates. Kept until something in it changes.
    const Rect& contentBounds() const;
    // Draws the own drawing; the painter has set the coordinates.
    virtual void paint(Painter&) {}
    // Changes with the pixels of the pictures that the own drawing shows; nobody calls `repaint` for those.
    virtual uint32_t picturesVersion() const { return 0; }
    // Keyboard, pointer and focus as a text field needs them.
    virtual void handlePointer(const PointerEvent&) {}
    virtual bool takesFocus() const { return false; }
    virtual void handleFocus(bool /*gained*/) {}
    virtual void handleKey(const KeyEvent&) {} // these two while it has the focus
    virtual void handleInput(const std::string&) {}

    // To be called after every change of the own drawing: what it looks like, and where its size changed too.
    void repaint();
    void resized();

    Matrix matrix() const;      // from own coordinates to the parent's
    Matrix stageMatrix() const; // from own coordinates to the stage's

protected:
    // What kind of object this is, where a `dynamic_cast` would be too slow. A drawing (a picture or shape) is never
    // the pointer's target itself: it stands for the container that it lies in.
    enum class Kind : uint8_t { OBJECT, DRAWING, CONTAINER, STAGE };
    explicit DisplayObject(Kind kind);

    virtual Rect measureContent() const { return ownBounds(); }

private:
    friend class Frame;
    friend class MaskedObjects;
    friend class Painter;
    friend class Placing;
    friend class Sprite;
    friend class Stage;

    // What only few objects have.
    struct Extras {
        ColorTransform color;
        Filters filters;
        Signal<const PointerEvent&> pointerEvents;
    };
    // What the painter remembers of the last frame.
    struct Painted;

    Extras& extras();
    void mark(bool& flag); // sets one of the flags below and tells all containers above
    void moved();
    void contentChanged();      // the bounds kept here and in all containers above are not known any more
    void uncover();             // what lies below is painted again where this was shown in the last frame
    void findRedrawnPictures(); // marks what shows a picture into which somebody has drawn
    bool isMarked() const { return changed_ || ownChanged_ || childChanged_; }
    const DisplayObject& root() const;
    const Sprite* asContainer() const;

    double x_ = 0;
    double y_ = 0;
    double scaleX_ = 1;
    double scaleY_ = 1;
    double rotation_ = 0;
    double alpha_ = 1;
    Sprite* parent_ = nullptr;
    mutable Rect content_;
    mutable float filterReach_ = 0; // how far filters in it paint beyond that, in stage units; known when it is
    std::optional<Rect> clip_;
    Weak<DisplayObject> mask_;
    Weak<DisplayObject> masked_; // what this object masks
    std::unique_ptr<Extras> extras_;
    std::unique_ptr<Painted> painted_;
    Blend blend_ = Blend::NORMAL;
    bool visible_ = true;
    bool takesPointer_ = true;
    bool takesDoubleTap_ = false;
    const Kind kind_ = Kind::OBJECT;
    mutable bool contentKnown_ = false; // when it is, so it is for everything in it
    bool isAway_ = false;               // nothing of it reached into what could be seen in the last frame
    // What differs from the frame that was painted last. Whatever is shown and has a flag set also has `childChanged_`
    // set in every container above it.
    bool changed_ = true;      // its place or look
    bool ownChanged_ = true;   // its own drawing
    bool childChanged_ = true; // something in it
};
