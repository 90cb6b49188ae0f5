/*
 * Colours an amount by its currency, puts the currency's picture before it and shortens what is
 * displayed. The tip is built from the number itself and so names the whole amount.
 */
#include "core/ui/txt/MoneyAmountText.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/StringUtil.h"
#include "runtime/base/Numbers.h"

MoneyAmountText::MoneyAmountText() {
    DisplayUtil::drawHitByRect(this, {-30, 0, 115, 35});
}

void MoneyAmountText::setCurrency(int type) {
    if (type == currency_)
        return;
    currency_ = type;
    setTextColor(type == YUANBAO ? QualityColors::YELLOW : QualityColors::WHITE);
}

void MoneyAmountText::setIcon(int type) {
    if (!iconImage_) {
        iconImage_ = make<Bitmap>();
        add(iconImage_);
    }
    // Without a picture it goes on even when setCurrency() has already chosen this type.
    if (iconImage_->picture() && type == currency_)
        return;
    setCurrency(type);
    iconImage_->setPicture(ResourceStore::getImgData("main_coin_" + std::to_string(type)));
    // The picture has to be set first, as its size places the text and itself. With a text 20
    // high, a picture 18 high stands at (20 + 4 - 18) / 2 = 3.
    textBox->setX(iconImage_->width() + 3);
    iconImage_->setY((textBox->textHeight() + 4 - iconImage_->height()) / 2);
}

void MoneyAmountText::setDisplayText(const std::string& text) {
    FlickerNumberText::setDisplayText(StringUtil::formatMoney(toInt(text)));
}

std::string MoneyAmountText::buildTipText() const {
    return ResourceStore::getHtmlLang("currency_" + std::to_string(currency_)) + ":" + std::to_string(num());
}
