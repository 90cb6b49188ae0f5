/*
 * Shows a change of health as a row of digits that appears after a wait, rises by 30, then fades
 * out and leaves its layer.
 */
#include "game/features/battle/BattleDamageNumber.h"

#include "runtime/time/Tween.h"

#include <array>

namespace {

struct Look {
    const char* family;
    const char* sign;
};
// Indexed by Kind, so the rows must stay in the order PLUS, NEGA, CRT, BOSS.
constexpr std::array<Look, 4> LOOKS = {{{"battle_plus_", "battle_plus_plus"},
                                        {"battle_nega_", "battle_nega_nega"},
                                        {"battle_crt_", "battle_plus_plus"},
                                        {"boss_nega_", "boss_nega_nega"}}};
constexpr double STEP = 20; // from digit to digit

} // namespace

BattleDamageNumber::BattleDamageNumber(Kind kind) : DigitNumber(LOOKS[kind].family, every(STEP)) {}

void BattleDamageNumber::play(Sprite& layer, int change, Point place, Kind kind, const Timing& timing) {
    const auto number = make<BattleDamageNumber>(kind);
    number->setNumber(change, LOOKS[kind].sign);
    // Set after the digits, as the width that centres the number depends on them.
    number->setPosition(place.x - number->width() / 2, place.y - number->height());
    number->setVisible(false);
    layer.add(number);
    const auto appear = [shown = number.get()] { shown->setVisible(true); };
    Tween::to(number, timing.rise).y(number->y() - 30).delay(timing.wait).started({number.get(), appear});
    // With the default timing the fade runs from 1 s to 1.5 s.
    Tween::to(number, timing.fade)
        .alpha(0)
        .delay(timing.wait + timing.rise)
        .done({number, &DisplayObject::removeFromParent});
}
