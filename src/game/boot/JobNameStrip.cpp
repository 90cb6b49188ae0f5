/*
 * Shows three name pictures in a row, the current one at full size and its neighbours smaller,
 * fainter and filtered.
 */
#include "game/boot/JobNameStrip.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/utils/ColorStateFilters.h"

JobNameStrip::JobNameStrip() : previous_(addNeighbour(-60)), current_(make<SkinBitmap>()), next_(addNeighbour(92)) {
    // Comes last, since addNeighbour has already added both others: the current name lies on top.
    add(current_);
}

Ref<SkinBitmap> JobNameStrip::addNeighbour(double x) {
    const Ref<SkinBitmap> image = make<SkinBitmap>();
    image->setPosition(x, 16);
    image->setScale(0.6);
    image->setAlpha(0.6);
    ColorStateFilters::setbwBitmap(image);
    add(image);
    return image;
}

void JobNameStrip::setJobs(int previous, int current, int next) {
    previous_->setBg("selectchar_name" + std::to_string(previous));
    current_->setBg("selectchar_name" + std::to_string(current));
    next_->setBg("selectchar_name" + std::to_string(next));
}
