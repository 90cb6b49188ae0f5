/*
 * Builds a label centred inside a sprite, sets the sprite beside a given point but within the
 * visible width, and runs one chain of tweens on it. When the chain is done, the sprite takes
 * itself off the layer.
 */
#include "game/features/battle/BattleFloatText.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/time/Tween.h"

#include <algorithm>

void BattleFloatText::play(Sprite& layer, const std::string& text, Point place, bool toTheRight) {
    constexpr double AWAY = 50;
    const auto field = make<BaseTextField>();
    field->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_NORMAL, QualityColors::YELLOW, true));
    field->setFilters({GlowFilter{.color = QualityColors::RED, .blurX = 2, .blurY = 2, .strength = 10}});
    field->fitText(text);

    const auto shown = make<Sprite>(); // grows about its middle
    field->setPosition(-field->width() / 2, -field->height() / 2);
    shown->add(field);
    // AWAY is counted from the text's near edge, not its middle: a text 80 wide has its middle 50
    // + 40 = 90 from the place.
    const double half = field->width() / 2, reach = AWAY + half;
    // Whoever stands at the edge of the screen has no room beside him.
    const double left = layer.fromStage(StageLayers::rootLayout->toStage({})).x;
    // For a text wider than the screen, max() keeps the upper bound from falling below the lower
    // one, which std::clamp forbids.
    const double x = std::clamp(place.x + (toTheRight ? reach : -reach), left + half,
                                left + std::max(StageLayers::WIN_WIDTH - half, half));
    shown->setPosition(x, place.y + field->height() / 2);
    shown->setAlpha(0);
    shown->setScale(0);
    layer.add(shown);
    Tween::sequence({Tween::to(shown, 0.5).alpha(0.8).scale(1), Tween::to(shown, 1).alpha(1),
                     Tween::to(shown, 0.2).alpha(0).scale(2)})
        .done({shown, &DisplayObject::removeFromParent});
}
