/*
 * Shows one fate with its price and an exchange button, and can be filled again and again with
 * other fates. setData decides what is visible and whether the button can be pressed, from the
 * player's level and debris at that moment, so it has to run again when these change. A tap is
 * only reported to the owner, who then calls showExchangeButton on this card and hideTip on the
 * one chosen before.
 */
#include "game/features/fates/DebrisExchangeRow.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

namespace {

using Keys = GamePropertyKeys;

constexpr double CARD_WIDTH = 130;
constexpr double BUTTON_BOTTOM = 200; // a little below the card

PlayerPropertyController& player() {
    return controllers().playerProps();
}

// The level is a special property of the template, kept as text and turned into a number at each
// call.
int levelFor(const ItemTemplateRecord& fate) {
    return toInt(ItemTemplateRecord::getSpecProByKey(&fate, Keys::FATESLOT_DEBRIS_LEVEL));
}

} // namespace

DebrisExchangeRow::DebrisExchangeRow()
    : icon_(make<LoadImage>()), name_(make<BaseTextField>()), price_(make<BaseTextField>()),
      exchangeButton_(make<Button>(ResourceStore::getLang("debrisRender_changeBtn"))) {
    add(make<SkinBitmap>("fateslot_cardBg"));
    icon_->setStyleName("DebrisRender_icon");
    add(icon_);
    name_->setStyleName("DebrisRenderTxt");
    add(name_);

    addFrame(*countSprite_, "DebrisRender_Count_Shape");
    countSprite_->add(make<SkinBitmap>("fateslot_icon2", "fateSlot_icon_count"));
    price_->setStyleName("fateSlot_need_text");
    countSprite_->add(price_);
    exchangeButton_->setY(BUTTON_BOTTOM - exchangeButton_->height());
    centre(*exchangeButton_, 0, CARD_WIDTH);
    // Hidden until the owner answers a tap on the card with showExchangeButton.
    exchangeButton_->setVisible(false);
    // Reads record_ at the time of the tap, so the button offers the fate that the card shows now,
    // not the one it was first filled with.
    exchangeButton_->clickCallBack = {this, [this](Button&) { exchangeCallBack(record_); }};
    countSprite_->add(exchangeButton_);
}

int DebrisExchangeRow::priceOf(const ItemTemplateRecord& fate) {
    return toInt(ItemTemplateRecord::getSpecProByKey(&fate, Keys::FATESLOT_DEBRIS_NUM));
}

bool DebrisExchangeRow::canExchange(const ItemTemplateRecord& fate) {
    // Both limits are inclusive: with a price of 50, a player who has exactly 50 debris can pay. A
    // price of 0 passes as well, but setData takes the button away in that case.
    return player().level() >= levelFor(fate) && player().playerPropMap[Keys::FATESLOT_DEBRIS].toInt() >= priceOf(fate);
}

void DebrisExchangeRow::setData(const Ref<ItemTemplateRecord>& fate) {
    record_ = fate;
    const int price = fate ? priceOf(*fate) : 0;
    // The button hangs on countSprite_ too, so a card without a price has neither price nor
    // button, whatever showExchangeButton does.
    if (price > 0)
        add(countSprite_);
    else
        countSprite_->removeFromParent();
    // An emptied card must also lose its old picture and name, as rows are reused.
    if (!fate) {
        icon_->destroy();
        name_->setText("");
        return;
    }
    icon_->load(ResourcePaths::getItemIcon(fate->icon), {}, LoadConstants::ITEM_PRIORITY);
    name_->fitText(fate->name, CARD_WIDTH);
    name_->setTextColor(QualityColors::getFateColor(fate->color));
    centre(*name_, 0, CARD_WIDTH);
    price_->fitText(std::to_string(price));
    exchangeButton_->setDisabled(!canExchange(*fate));
}

void DebrisExchangeRow::showExchangeButton() {
    exchangeButton_->setVisible(true);
}

void DebrisExchangeRow::hideTip() {
    ToolTip::hide();
    exchangeButton_->setVisible(false);
}

void DebrisExchangeRow::onClick() {
    if (record_)
        clickCallBack(*this);
}

void DebrisExchangeRow::showLongPressTip() {
    if (!record_)
        return;
    std::string text = record_->desc;
    // A level that is too low comes before the price. If a fate needs level 40 and costs 120, a
    // player of level 35 reads about the level and one of level 40 about the 120 debris. Without a
    // price only the description is left.
    if (player().level() < levelFor(*record_))
        text += "<br>" + ResourceStore::getLang("debrisRender_changeBtn_tip_level", {levelFor(*record_)});
    else if (const int price = priceOf(*record_))
        text += "<br>" + ResourceStore::getLang("debrisRender_changeBtn_tip", {price});
    ToolTip::showPos(text, this);
}

void DebrisExchangeRow::hideLongPressTip() {
    ToolTip::hide();
}
