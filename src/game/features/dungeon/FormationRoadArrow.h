#pragma once
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"

// The road from one point of a formation to the next. It ends at its own lower right corner, about which it is turned.
class FormationRoadArrow : public Sprite {
public:
    explicit FormationRoadArrow(int pointId);

    void setLength(double length); // one to three arrows long
    void setState(int state);      // the state of the point to which the road leads

    const int pointId; // the point to which the road leads

private:
    const Ref<Picture> arrow_;
    const Ref<Shape> shape_ = make<Shape>();
};
