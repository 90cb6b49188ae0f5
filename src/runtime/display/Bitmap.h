#pragma once
#include "runtime/display/DisplayObject.h"
#include "runtime/display/Picture.h"

// Shows a picture, which it shares with whoever else shows it. Another picture keeps the scale.
class Bitmap : public DisplayObject {
public:
    Bitmap() : DisplayObject(Kind::DRAWING) {}
    explicit Bitmap(Ref<Picture> picture) : Bitmap() { setPicture(std::move(picture)); }

    Picture* picture() const { return picture_; }
    void setPicture(Ref<Picture> picture);

    bool covers(Point local) const override;
    Rect ownBounds() const override;
    void paint(Painter& painter) override;
    uint32_t picturesVersion() const override { return picture_ ? picture_->version() : 0; }

private:
    Ref<Picture> picture_;
};
