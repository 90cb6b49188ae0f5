#pragma once

class DisplayObject;

// What a display object may be to the pointer. An object bears as many roles as it likes; MouseDispatcher finds them.
//
// A press goes to the top-most object that wants it: an item in a list gets it before the list does. The search then
// goes on for what shows a tip, down to an object that is pressed and shows a tip itself, or to a blocker.

// A marker: taps and presses go no further down than this object.
class IMouseBlocker {
public:
    virtual ~IMouseBlocker() = default;
};

// A blocker that lets the search go on below it while it answers true. What it shows belongs into a container of its
// own: a direct child stops every tap, whatever `passThrough` answers.
class IPassThroughBlocker : public IMouseBlocker {
public:
    virtual bool passThrough() = 0;
};

class IClickable {
public:
    virtual ~IClickable() = default;
    virtual void onClick() = 0; // a tap of at most 300 ms
};

// A marker for the answers of a talk, and for all that a story is tapped through by. Quick taps on one spot all mean
// what the first one has found, but whoever taps his way through a talk or a story means each step that comes there.
class ITalkAnswer {
public:
    virtual ~ITalkAnswer() = default;
};

class IDoubleClickable {
public:
    virtual ~IDoubleClickable() = default;
    virtual void doubleClick() = 0;
};

class IPressable {
public:
    virtual ~IPressable() = default;
    virtual void onPress() = 0; // the finger comes down
    virtual bool pressEnabled() = 0;
};

class ILongPressTip {
public:
    virtual ~ILongPressTip() = default;
    virtual void showLongPressTip() = 0; // after 300 ms of holding
    virtual void hideLongPressTip() = 0; // at every release
};

// Holds the pointer while a drag lasts.
class IDraggable {
public:
    virtual ~IDraggable() = default;
    virtual void onDragMove() = 0;
    virtual void onDragEnd() = 0;
};

// A marker for what is scrolled or lies on a scrolled surface: the tap that ends a scrolling drag is not for it, nor
// for anything in it.
class IDragScrollSurface {
public:
    virtual ~IDragScrollSurface() = default;
};

// Ends its life in a scene, list or pool by itself: leaves its parent, stops its callbacks, returns to its pool.
class IDisposable {
public:
    virtual ~IDisposable() = default;
    virtual void destroy() = 0;
};

class IMousePassFilter {
public:
    virtual ~IMousePassFilter() = default;
    virtual bool mousePass(DisplayObject* target) = 0;
};
