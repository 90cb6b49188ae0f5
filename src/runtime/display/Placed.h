#pragma once
#include "runtime/display/Damage.h"
#include "runtime/display/Filter.h"

class DisplayObject;

// A surface that a part of the tree is painted on: the frame, or the picture that is made of a composed object.
struct Canvas {
    Matrix fromStage;     // from stage coordinates to its pixels
    double pixelsPerUnit; // of the stage: filters reach equally far at every scale
};

// How an object shows on a canvas. What looks for damage and what paints must agree on it.
struct Placed {
    Placed(const DisplayObject& object, const Matrix& matrix, double alphaAbove);

    Matrix matrix; // from the object's coordinates to pixels
    double alpha;  // together with all containers above
    bool composed; // it is painted by itself first: see Composed

    bool shows(const DisplayObject& object) const; // not hidden, no mask, not squeezed to nothing
    // What is left of a window behind the object's clip and mask, or a little more.
    Area cut(const DisplayObject& object, const Canvas& canvas, const Area& window) const;
    Area origin() const; // the pixel nearest to the object's origin, as an area without size
};

int reachOfFilters(const DisplayObject& object, const Canvas& canvas); // in pixels
bool changesColours(const ColorTransform& transform);                  // more than the alpha as a whole
bool isUpright(const Matrix& matrix);                                  // rectangles stay rectangles
