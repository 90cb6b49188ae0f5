#pragma once
#include "runtime/display/Geometry.h"

class Picture;
struct _cairo;

// Where objects draw themselves. Its coordinates are those of the object that it is handed to.
class Painter {
public:
    _cairo *context() const { return context_; }
    double alpha() const { return alpha_; }                 // of the object and all its ancestors
    double pixelsPerUnit() const { return pixelsPerUnit_; } // how many pixels a unit of the object has here

    // A picture at its own size with its upper left corner at (0, 0): scaled and mirrored versions are kept.
    void drawPicture(const Picture &picture, bool smooth = true);

private:
    _cairo *context_ = nullptr;
    double alpha_ = 1;
    double pixelsPerUnit_ = 1;
};
