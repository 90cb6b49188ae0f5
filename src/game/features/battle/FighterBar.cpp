/*
 * Lays the bar over a pale strip. setValue() shortens the bar at once and lets the strip follow
 * later, so what sticks out between them is the loss.
 */
#include "game/features/battle/FighterBar.h"

#include "core/res/LayoutKeys.h"
#include "core/res/ResourceStore.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

constexpr int PADDING = 1;
constexpr double LEAST = 0.05;

} // namespace

FighterBar::FighterBar(const std::string& styleName) {
    const StyleRecord style = ResourceStore::getStyle(styleName);
    room_ = style.w - 2 * PADDING;
    const double height = style.h - 2 * PADDING;
    const auto ground = make<SkinBitmap>(style.text(LayoutKeys::BACKGROUND));
    ground->setSize(style.w, style.h);
    add(ground);
    lost_->drawing().fill(0xFFE9C0, 0.9).rect({0, 0, room_, height});
    lost_->setPosition(PADDING, PADDING);
    add(lost_);
    bar_->setBg(style.text(LayoutKeys::BAR));
    bar_->setPosition(PADDING, PADDING);
    bar_->setSize(room_, height);
    add(bar_);
}

void FighterBar::setValue(double value, double most) {
    // The order of the cases matters: nothing left is an empty bar whatever `most` is, and the
    // second case keeps the division from a zero. 3 of 1000 shows 0.05 of the bar instead of
    // 0.003, and 1200 of 1000 shows a full one.
    const double part = value <= 0 ? 0 : most <= 0 ? 1 : std::clamp(value / most, LEAST, 1.0);
    const double width = room_ * part;
    bar_->setWidth(width);
    // A gain, or a value set before the bar is on display, is no loss to be shown, so the strip
    // jumps along.
    if (!parent() || width >= lost_->width())
        lost_->setWidth(width);
    else
        Tween::to(lost_, 0.4).width(width).delay(0.25);
}
