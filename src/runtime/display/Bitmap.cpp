/*
 * Takes its bounds, its hit area and its painting from one shared picture, and is empty without
 * one.
 */
#include "runtime/display/Bitmap.h"

#include "runtime/display/Painter.h"

void Bitmap::setPicture(Ref<Picture> picture) {
    if (picture == picture_)
        return;
    // Has to be taken before the exchange, as ownBounds reads picture_.
    const Rect before = ownBounds();
    picture_ = std::move(picture);
    if (ownBounds() == before)
        repaint();
    else
        resized();
}

bool Bitmap::covers(Point local) const {
    return picture_ && picture_->area().contains(local);
}

Rect Bitmap::ownBounds() const {
    return picture_ ? picture_->area() : Rect{};
}

void Bitmap::paint(Painter& painter) {
    if (picture_)
        painter.drawPicture(*picture_);
}
