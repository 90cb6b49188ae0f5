#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Geometry.h"

#include <functional>

class Sprite;

// Decides who gets a tap, a press, a long press or a drag: the top-most object under the finger that bears the role,
// down to the first blocker.
class MouseDispatcher {
public:
    static constexpr double DOWNMOUSE_STALL = 300; // ms: a longer press is no tap but shows a tip
    static double SCROLL_CLICKSTALL;               // ms: a longer drag swallows the tap that ends it
    static constexpr double TREMBLE = 10;          // a finger is never quite still: so far it may move while it taps

    static void init();
    static void setDragFocus(IDraggable* draggable); // the one before is told that its drag has ended
    static void clearDragFocus() { setDragFocus(nullptr); }
    static void effectHandler(Point point); // the ring where the finger was

    // Visits what lies under a point from the top down, each container after all that was hit in it, until the visitor
    // answers false.
    using Visitor = std::function<bool(const Ref<DisplayObject>&)>;
    static void searchDown(Point point, const Visitor& goesOn);

    // Whether a finger could touch the object now. What belongs to `besides` is not in its way.
    static bool isInReach(const DisplayObject& object, const Sprite* besides = nullptr);

    // Whether one finger has tapped quickly on one spot since then: all these taps mean what the first one has found.
    static bool hasNotPausedSince(double moment);

    static Point p;                              // the last pointer position inside the window
    static Ref<IDraggable> fcousObj;             // what is dragged right now
    static Ref<IDragScrollSurface> lastFcousObj; // what has been scrolled by the touch that ends now
    static bool hold; // set before each `onClick`; cleared there, it lets the tap go on to the next object down
    static Callback<void()> gloalmove; // the pointer has moved
};
