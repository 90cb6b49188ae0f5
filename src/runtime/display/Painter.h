#pragma once
#include "runtime/display/Placed.h"

class Composed;
class DisplayObject;
class Picture;
struct _cairo;
struct _cairo_surface;

// Where objects draw themselves. Its coordinates are those of the object that it is handed to.
class Painter {
public:
    _cairo* context() const { return context_; }
    double alpha() const { return alpha_; } // of the object and all its ancestors
    double pixelsPerUnit() const;           // how many pixels a unit of the object has here

    // A picture at its own size with its upper left corner at (0, 0). Unless it is turned, it lies on whole pixels.
    void drawPicture(const Picture& picture);

    // ---- For whoever has a surface to paint a tree on.

    // With `remembered` the places of all objects are known from the search for damage, and nothing is painted that
    // does not meet the part asked for. Without, the tree is painted as it is, and nothing of it is kept.
    Painter(_cairo_surface* surface, const Canvas& canvas, bool remembered);
    ~Painter();
    Painter(const Painter&) = delete;
    Painter& operator=(const Painter&) = delete;

    void clear(const Area& part); // to black
    void paint(DisplayObject& object, const Matrix& matrix, const Area& part);

private:
    void paint(DisplayObject& object, const Placed& placed);
    void paintContent(DisplayObject& object, const Placed& placed);
    void paintComposed(DisplayObject& object, const Placed& placed);
    void paintRecoloured(DisplayObject& object, const Placed& placed, const Matrix& shape);
    void compose(DisplayObject& object, Composed& composed);
    void composeOn(_cairo_surface* surface, DisplayObject& object, const Matrix& shape, const Area& area);
    void cut(const DisplayObject& object, const Placed& placed);
    void cutTo(const Area& area);
    int outline(const DisplayObject& mask, const Matrix& matrix);
    void blit(_cairo_surface* surface, int x, int y, double alpha);

    _cairo* const context_;
    const Canvas canvas_;
    const bool remembered_;
    Area part_;
    Area window_ = Area::everything(); // what the upright clips and masks around the object leave of it
    Matrix matrix_;
    double alpha_ = 1;
};
