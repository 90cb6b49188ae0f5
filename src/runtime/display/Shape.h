#pragma once
#include "runtime/display/DisplayObject.h"
#include "runtime/display/Drawing.h"

// An object with a drawing of its own. See Drawing for what can be drawn.
class Shape : public DisplayObject {
public:
    Shape() : Shape(Kind::DRAWING) {}

    Drawing& drawing() { return drawing_; }
    const Drawing& drawing() const { return drawing_; }

    bool covers(Point local) const override { return drawing_.covers(local); }
    Rect ownBounds() const override { return drawing_.bounds(); }
    void paint(Painter& painter) override;
    uint32_t picturesVersion() const override { return drawing_.picturesVersion(); }

protected:
    explicit Shape(Kind kind) : DisplayObject(kind), drawing_(*this) {}

private:
    Drawing drawing_;
};
