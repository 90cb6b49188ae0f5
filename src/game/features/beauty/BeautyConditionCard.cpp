/*
 * Shows one beauty who can be won, in one of two states. At first the card has a bright portrait,
 * a badge with the condition and a button; setData() checks the progress for this card's type and,
 * once she is won, swaps in the dark portrait and the stamp. The visibility of the stamp is the
 * only record of that state, and both setData() and onClick() go by it.
 */
#include "game/features/beauty/BeautyConditionCard.h"

#include "core/config/ResourcePaths.h"
#include "core/load/LoadPaths.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/beauty/BeautyConditionBadge.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyRecords.h"
#include "runtime/base/Value.h"

using Constants = BeautyConstants;

namespace {

constexpr double WIDTH = 224, HEIGHT = 535;
constexpr double BADGE = 340; // from the top of the card

// In the order of the card types: type 1 is the first row.
const struct {
    const char *condition, *buttonText, *styleName;
} TYPES[] = {{"beauty_act_recharge", "beauty_getTxt", "beautyReceive_beautyFour"},
             {"beauty_act_sign7", "beauty_signinTxt", "beautyReceive_beautyTwo"},
             {"beauty_act_sign25", "beauty_signinTxt", "beautyReceive_beautyThree"},
             {"beauty_act_phone", "beauty_getTxt", "beautyReceive_beautyOne"}};

} // namespace

BeautyConditionCard::BeautyConditionCard(int type)
    : type_(type), body_(make<LoadImage>()), stamp_(make<SkinBitmap>("beauty_hasreceived")) {
    // There is no check here, so type must be from 1 to 4.
    const auto& looks = TYPES[type - 1];
    setStyleName(looks.styleName);
    body_->load(ResourcePaths::getBeautyImg("light" + std::to_string(type)), {}, LoadConstants::CHAR_PRIORITY);
    add(body_);

    const Ref<BeautyConditionBadge> badge = make<BeautyConditionBadge>(looks.condition);
    badge->setY(BADGE);
    const Ref<Button> button = make<Button>("", ButtonLook::GREAT_MAIN);
    button->setTextImage(looks.buttonText);
    button->clickCallBack = {this, &BeautyConditionCard::onClick};
    button->setY(HEIGHT - button->height());
    // Both are turned into the same type because a braced list in a loop needs one.
    for (const Ref<DisplayObject>& part : {badge.as<DisplayObject>(), button.as<DisplayObject>()}) {
        centre(*part, 0, WIDTH);
        condition_->add(part);
    }
    add(condition_);

    centre(*stamp_, 0, WIDTH);
    stamp_->setY(HEIGHT - 10 - stamp_->height());
    stamp_->setVisible(false);
    add(stamp_);
}

// The first card goes by a property, the others by a number. Cards 2 and 3 count the same visits:
// after 10 days, card 2 is won (7) and card 3 is not (25).
bool BeautyConditionCard::isWonBy(const BeautyActionResultRecord& act) const {
    switch (type_) {
    case 1:
        return Value(PropertyPair::getProByKey(act.propList, GamePropertyKeys::BEAUTY_GOT_BONUS)).toInt() > 0;
    case 2:
        return act.result >= Constants::SIGN_ONE_TIME;
    case 3:
        return act.result >= Constants::SIGN_TWO_TIME;
    default:
        return act.result >= Constants::PHONE_SIGN;
    }
}

void BeautyConditionCard::setData(const BeautyActionResultRecord& act) {
    if (stamp_->visible() || !isWonBy(act)) // a beauty who has been won stays so
        return;
    body_->load(ResourcePaths::getBeautyImg("dark" + std::to_string(type_)), {}, LoadConstants::CHAR_PRIORITY);
    // Hides the badge and the button together, as both are children of condition_.
    condition_->setVisible(false);
    stamp_->setVisible(true);
}

void BeautyConditionCard::onClick() {
    // The card itself can be tapped too, so hiding the button is not enough to stop visits to a
    // beauty who has been won.
    if (!stamp_->visible())
        answerCallBack(type_);
}
