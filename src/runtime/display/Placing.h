#pragma once
#include "runtime/display/DisplayObject.h"
#include "runtime/display/Placed.h"

// Objects whose mask may move without them.
class MaskedObjects {
public:
    void add(DisplayObject& object);
    // Marks those whose mask has changed or moved since the last frame.
    void follow(const DisplayObject& stage);
    // After the frame: the masks are as they have been painted.
    void settle();

private:
    static void settle(DisplayObject& mask);

    struct Entry {
        Weak<DisplayObject> object;
        Matrix mask; // from the mask's coordinates to the object's
    };
    std::vector<Entry> entries_;
};

// Walks down to everything in a tree that has changed, remembers where it lies now, and finds out what has to be
// painted again. What lies outside of all that can be seen is passed over with all that it holds, so a long list costs
// what its window shows.
class Placing {
public:
    Placing(const Canvas& canvas, Damage& damage, MaskedObjects& masked)
        : canvas_(canvas), damage_(damage), masked_(masked) {}

    // What the walk knows from the containers above.
    struct Above {
        double alpha = 1;
        Area window;        // nothing outside it can be seen
        bool moved = false; // everything in it stands or looks differently
        bool shown = true;  // the places of the last frame were on this canvas
    };
    void place(DisplayObject& object, const Matrix& matrix, Above above);

private:
    bool reaches(const DisplayObject& object, const Matrix& matrix, const Area& window) const;
    Area placeContent(DisplayObject& object, const Placed& placed, const Above& above);
    void placeComposed(DisplayObject& object, const Placed& placed, const Above& above);

    const Canvas canvas_;
    Damage& damage_;
    MaskedObjects& masked_;
};
