#pragma once
#include "core/interactive/MouseDispatcher.h"
#include "runtime/display/Picture.h"

// What the finger can take along to another place: an item, a head. A picture of it follows the finger; what happens
// where it is let go is up to the subclass.
//
// In a list that scrolls, a finger that moves along the list scrolls it, and any other one takes the thing out. Where
// the way to the other place leads along the list, `letsListScroll` is false, and one scrolls beside the things.
class DragSource : public IPressable, public IDraggable {
public:
    static constexpr double DRAG_START = 10; // how far a finger moves before it drags anything

    void onPress() override;
    bool pressEnabled() override { return bool(dragPicture()); }
    void onDragMove() override;
    void onDragEnd() override;

protected:
    virtual Ref<Picture> dragPicture() = 0; // nothing, where there is nothing to take
    virtual bool letsListScroll() const { return true; }
    virtual void onDragBegin() {}
    virtual void onDragOver() {} // the finger has moved on: mark what would take the thing
    virtual void onDrop() = 0;   // at the end of every drag, wherever that is

    // The top-most object of a class below the finger. What blocks the pointer covers the things behind it; the ground
    // of a scene does not.
    template <class T> static Ref<T> underFinger() {
        Ref<T> found;
        search([&](const Ref<DisplayObject>& object) { return !(found = object.as<T>()); });
        return found;
    }

private:
    static void search(const MouseDispatcher::Visitor& goesOn);
    bool scrollsInstead();
};
