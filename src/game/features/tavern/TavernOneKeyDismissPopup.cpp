/*
 * Lets the player tick qualities and sends the heroes of one kind home by a notification, after a
 * question. setFoodType() sets the kind, confirm() hands farewell() to PriceQuestion, and
 * farewell() turns kind and ticks into an offer.
 */
#include "game/features/tavern/TavernOneKeyDismissPopup.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/tab/CheckBox.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/widgets/PriceQuestion.h"

TavernOneKeyDismissPopup::TavernOneKeyDismissPopup()
    : TavernOneKeyPopupBase("oneKeyDismiss", "OneKeyDismiss_cbk", "OneKeyDismiss_oneKeycbk", "OneKeyDismiss_sellBtn"),
      price_(addText(*this, "OneKeyDismiss_desc2")) {
    addText(*this, "OneKeyDismiss_desc1", "OneKeyDismiss_desc1");
    // One colour for each box, in the order in which farewell() reads the ticks.
    constexpr uint32_t COLOURS[] = {QualityColors::GREEN, QualityColors::BLUE, QualityColors::PURPLE};
    for (size_t i = 0; i < BOXES; ++i) {
        boxes[i]->setSelectedTextColor(COLOURS[i]);
        boxes[i]->setNormalTextColor(COLOURS[i]);
    }
}

// Has to be called when the kind changes, since both the text and the later notification depend on
// it.
void TavernOneKeyDismissPopup::setFoodType(int kind) {
    kind_ = kind;
    price_->fitText(
        ResourceStore::getLang(kind == TavernHeroRecord::FOOD ? "OneKeyDismiss_desc2" : "OneKeyDismiss_desc3"));
}

void TavernOneKeyDismissPopup::confirm() {
    PriceQuestion::ask(*this, {this, &TavernOneKeyDismissPopup::farewell});
}

Offer TavernOneKeyDismissPopup::farewell() const {
    // The ticks are read once, and pay keeps its own copy of them and of the kind. Boxes that
    // change afterwards do not alter what this offer sends.
    const Value::List ticked = {isTicked(0), isTicked(1), isTicked(2)};
    return {.question = ResourceStore::getLang("oneKeyAllDismissTip"),
            .pay = [kind = kind_,
                    ticked] { NotificationBus::sendNotification(NotificationIds::ONEKEY_DISMISS, kind, {}, ticked); },
            .subject = {kind_, ticked},
            .costsMoney = false,
            .neverAskKey = LocalSettingKeys::TAVERN_ONEKEY_DISSMISS};
}
