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
    const double most = std::max(sides.right - text->width(), sides.left);
    text->setPosition(std::clamp(place.x - text->width() / 2, sides.left, most), place.y);
    layer.add(text);
    Tween::to(text, LASTS).delay(STANDS).y(place.y - RISES).alpha(0).done({text, &FateSlotFloatingText::destroy});
}
