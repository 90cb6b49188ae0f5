#pragma once
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"

// The road from one point of a formation to the next. It ends at its own lower right corner, about which it is turned.
class FormationRoadArrow : public Sprite {
public:
    explicit FormationRoadArrow(int pointId);

    void setLength(double length); // one to three arrows long
    void setState(int state);      // of the point that it leads to

    const int pointId; // which is this one

private:
    const Ref<Picture> arrow_;
    const Ref<Shape> shape_ = make<Shape>();
};
