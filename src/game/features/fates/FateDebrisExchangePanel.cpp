/*
 * Joins the exchange window to the player's debris and to the controller that does the exchange.
 * On opening, and whenever the amount changes, it writes the amount and fills all cards again. A
 * tap on a card's button comes back through exchangeCallBack and becomes an offer, which
 * PriceQuestion puts to the player.
 */
#include "game/features/fates/FateDebrisExchangePanel.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/fates/DebrisExchangeRow.h"
#include "game/features/fates/FateDebrisExchangeWindow.h"
#include "game/features/fates/FateSlotController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

namespace {

FateSlotController& fates() {
    return controllers().fateSlot();
}

int debris() {
    return controllers().playerProps().playerPropMap[GamePropertyKeys::FATESLOT_DEBRIS].toInt();
}

Offer tradeFor(const ItemTemplateRecord& fate) {
    const int price = DebrisExchangeRow::priceOf(fate);
    // Checked here again, although the button is disabled then, because the offer is built apart
    // from the card. The refusal names the price.
    if (!DebrisExchangeRow::canExchange(fate))
        return Offer::none(ResourceStore::getLang("debrisRender_changeBtn_tip", {price}));
    const std::string name =
        "[" + StringUtil::styleStr(Html::plain(fate.name), QualityColors::getFateColor(fate.color)) + "]";
    return {.question = ResourceStore::getHtmlLang("debrisRender_changeAlert", {price, name}),
            .pay = [id = fate.templateId] { fates().exchangeDebris(id); },
            .subject = {fate.templateId, debris()},
            .costsMoney = false};
}

} // namespace

FateDebrisExchangePanel::FateDebrisExchangePanel() : debrisUI_(own<FateDebrisExchangeWindow>()) {
    debrisUI_->exchangeCallBack = {this, &FateDebrisExchangePanel::exchange};
}

FateDebrisExchangePanel::~FateDebrisExchangePanel() = default;

void FateDebrisExchangePanel::updateDebrisNum() {
    if (!isOpen())
        return;
    debrisUI_->updateDebrisNum(debris());
    // Filling the cards also renews which buttons are enabled, so it is needed even when the fates
    // are the same.
    debrisUI_->fillTemplates(fates().debrisTemplates);
}

void FateDebrisExchangePanel::exchange(const Ref<ItemTemplateRecord>& fate) {
    // Passes a function instead of a finished offer, so that the offer can be worked out from the
    // current debris. The fate is never null here, because an empty card has no button on display.
    PriceQuestion::ask(*debrisUI_, [fate] { return tradeFor(*fate); });
}
