#include "game/features/fates/DebrisExchangeRow.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

namespace {

using Keys = GamePropertyKeys;

constexpr double MIDDLE = 65;         // of the card
constexpr double BUTTON_BOTTOM = 200; // a little below it
constexpr double CARD_WIDTH = 130;

PlayerPropertyController& player() {
    return controllers().playerProps();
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

    countSprite_->add(SkinResources::getRectShape("component_bg_rect", "DebrisRender_Count_Shape"));
    countSprite_->add(make<SkinBitmap>("fateslot_icon2", "fateSlot_icon_count"));
    price_->setStyleName("fateSlot_need_text");
    countSprite_->add(price_);
    exchangeButton_->setPosition(MIDDLE - exchangeButton_->width() / 2, BUTTON_BOTTOM - exchangeButton_->height());
    exchangeButton_->setVisible(false);
    exchangeButton_->clickCallBack = {this, [this](Button&) { exchangeCallBack(*record_); }};
    countSprite_->add(exchangeButton_);
}

int DebrisExchangeRow::priceOf(const ItemTemplateRecord& fate) {
    return toInt(ItemTemplateRecord::getSpecProByKey(&fate, Keys::FATESLOT_DEBRIS_NUM));
}

int DebrisExchangeRow::requiredLevel() const {
    return toInt(ItemTemplateRecord::getSpecProByKey(record_, Keys::FATESLOT_DEBRIS_LEVEL));
}

bool DebrisExchangeRow::canExchange() const {
    return player().level() >= requiredLevel() &&
           player().playerPropMap[Keys::FATESLOT_DEBRIS].toInt() >= priceOf(*record_);
}

void DebrisExchangeRow::setData(const Ref<ItemTemplateRecord>& fate) {
    record_ = fate;
    const int price = fate ? priceOf(*fate) : 0;
    if (price > 0)
        add(countSprite_);
    else
        countSprite_->removeFromParent();
    if (!fate) {
        icon_->destroy();
        name_->setText("");
        return;
    }
    icon_->load(ResourcePaths::getItemIcon(fate->icon), {}, LoadConstants::ITEM_PRIORITY);
    name_->fitText(fate->name, CARD_WIDTH);
    name_->setTextColor(QualityColors::getFateColor(fate->color));
    name_->setX(MIDDLE - name_->width() / 2);
    price_->fitText(std::to_string(price));
    exchangeButton_->setDisabled(!canExchange());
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
    if (player().level() < requiredLevel())
        text += "<br>" + ResourceStore::getLang("debrisRender_changeBtn_tip_level", {requiredLevel()});
    else if (const int price = priceOf(*record_))
        text += "<br>" + ResourceStore::getLang("debrisRender_changeBtn_tip", {price});
    ToolTip::showPos(text, this);
}

void DebrisExchangeRow::hideLongPressTip() {
    ToolTip::hide();
}
