/*
 * Puts a short line of text above a place on a layer, lets it stand, then lifts and fades it until
 * it removes itself. play() builds and places the line, clearPlace() pushes older lines of the
 * same layer out of its way, and rise() starts the movement.
 */
#include "game/features/fates/FateSlotFloatingText.h"

#include "core/config/FontSizes.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

constexpr double STANDS = 0.5, LASTS = 1.5; // seconds
constexpr double RISES = 100;

} // namespace

void FateSlotFloatingText::play(Sprite& layer, const std::string& html, Point place, const Sides& sides) {
    const auto text = make<FateSlotFloatingText>();
    text->setDefaultFormat(getTextFormat(FontSizes::FONT_SIZE_SMALLL));
    text->singleLineHtml(html);
    // std::clamp needs its upper bound not below the lower one, so a text wider than the gap
    // starts at the left side.
    const double most = std::max(sides.right - text->width(), sides.left);
    text->setPosition(std::clamp(place.x - text->width() / 2, sides.left, most), place.y);
    layer.add(text);
    // This reads parent(), so the line must be on the layer already.
    text->clearPlace();
    text->rise(STANDS);
}

void FateSlotFloatingText::rise(double delay) {
    // All lines rise at the same pace, so that none meets another on the way.
    Tween::to(this, LASTS)
        .delay(delay)
        .y(y() - RISES)
        .alpha(0)
        .ease(&Ease::linear)
        .done({this, &FateSlotFloatingText::destroy});
}

// From the newest line upwards, since each that rises may meet the one before.
void FateSlotFloatingText::clearPlace() const {
    double top = y();
    const auto& lines = parent()->children();
    for (auto line = lines.rbegin(); line != lines.rend(); ++line) {
        const Ref<FateSlotFloatingText> other = line->as<FateSlotFloatingText>();
        const bool isInColumn =
            other && other != this && other->x() < x() + width() && x() < other->x() + other->width();
        // Lines below the new one, or wholly above the place cleared so far, stay. With heights of
        // 20 and a new line at 200, one at 195 goes to 180, and one at 170 then goes to 160.
        if (!isInColumn || other->y() > y() || other->y() + other->height() <= top)
            continue;
        // The old tween would pull against the new one. rise() measures from y(), so the line is
        // moved first.
        Tween::stopAll(other);
        other->setY(top - other->height());
        other->rise(0);
        top = other->y();
    }
}
