#include "runtime/display/Bitmap.h"

#include "runtime/display/Painter.h"

void Bitmap::setPicture(Ref<Picture> picture) {
    if (picture == picture_)
        return;
    const Rect before = ownBounds();
    picture_ = std::move(picture);
    if (ownBounds() == before)
        repaint();
    else
        resized();
}

void Bitmap::setSmooth(bool smooth) {
    if (smooth == smooth_)
        return;
    smooth_ = smooth;
    repaint();
}

bool Bitmap::covers(Point local) const {
    return picture_ && picture_->area().contains(local);
}

Rect Bitmap::ownBounds() const {
    return picture_ ? picture_->area() : Rect{};
}

void Bitmap::paint(Painter &painter) {
    if (picture_)
        painter.drawPicture(*picture_, smooth_);
}
