/*
 * Builds a window for buying one kind of goods, with a price, an editable count and a running
 * total. Each edit goes through changeCallBack, which holds the count between 1 and what the
 * player can pay, and then through showTotal. Icon, name and description follow when the item's
 * template arrives. Buying sends the request and hides the dialog, and hiding tells the other
 * windows a moment later that the number owned may have changed.
 */
#include "game/features/shop/SingleGoodsBuyDialog.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/shop/ShopMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/IconHeadItem.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Tween.h"

#include <algorithm>

namespace {

// Keeps the typed number within an int: the largest, 99999999, is well below 2147483647.
constexpr int MOST_DIGITS = 8;
constexpr double TELL_AFTER = 0.5; // seconds, in which the bought items reach the bag

} // namespace

SingleGoodsBuyDialog::SingleGoodsBuyDialog(const Ref<ShopGoodsRecord>& goods)
    : goods_(goods), content_(make<Sprite>()), icon_(make<IconHeadItem>()),
      name_(addText(*content_, "SingleGoodsUI_name")), desc_(addText(*content_, "SingleGoodsUI_desc")),
      total_(addText(*content_, "SingleGoodsUI_totalPrice")), count_(make<BaseTextField>(true)) {
    content_->setX((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0);
    // Takes the exit button's place in the order of children, so that the button stays above the
    // content.
    addAt(content_, indexOf(exitBtn));
    icon_->setStyleName("SingleGoodsUI_icon");
    content_->add(icon_);
    addText(*content_, "SingleGoodsUI_priceLabel", "Singlebuy_price");
    addText(*content_, "SingleGoodsUI_price")->fitText(std::to_string(goods->price) + goods->currencyName);
    addText(*content_, "SingleGoodsUI_buycountLabel", "Singlebuy_count");

    content_->add(make<SkinBitmap>("component_bg_inputbg", "SingleGoodsUI_buycountbg"));
    count_->setStyleName("SingleGoodsUI_buycounttext");
    count_->setEditable(true);
    count_->setMaxChars(MOST_DIGITS);
    count_->setRestrict("0-9");
    count_->setClearOnFocus(true);
    count_->setText("1");
    count_->changeCallBack = {this, &SingleGoodsBuyDialog::changeCallBack};
    count_->focusInCallBack = {this, &SingleGoodsBuyDialog::showTotal};
    count_->focusOutCallBack = {this, &SingleGoodsBuyDialog::focusOutCallBack};
    content_->add(count_);
    showTotal();

    addButton(*content_, "SingleGoodsUI_buy", "itemMenu_buy", {this, [this](Button&) { buy(); }});
    controllers().item().getItemTemplate(goods->templateId, {this, &SingleGoodsBuyDialog::onTemplateLoaded});
}

void SingleGoodsBuyDialog::onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) {
    icon_->loadIcon(ResourcePaths::getItemIcon(kind->icon), LoadConstants::ITEM_PRIORITY);
    name_->fitText(kind->name);
    name_->setTextColor(QualityColors::getColorByType(kind->color));
    desc_->fitHtml(kind->desc);
}

void SingleGoodsBuyDialog::hide() {
    // A dialog that is not on the stage has nothing to hide. This lets SingleGoodsBuyPanel keep
    // its reference and call again after the player has closed the dialog, without a second
    // notification.
    if (!parent())
        return;
    PromptPopup::hide();
    // Sent after every closing, whether or not something was bought. The closure captures nothing
    // of the dialog, so it can run after the dialog is gone.
    Tween::call(TELL_AFTER, [] { NotificationBus::sendNotification(NotificationIds::SINGLE_GOODSNUM_CHANGE); });
}

// ---- How many

int SingleGoodsBuyDialog::getMaxNum() const {
    const PropertyMap& props = controllers().playerProps().playerPropMap;
    // Whole pieces that the gold covers: 105 gold at a price of 10 gives 10. The test keeps a
    // price of 0 from dividing by zero; the result is then 0, which changeCallBack raises to 1.
    return goods_->price > 0 ? props[GamePropertyKeys::YUANBAO].toInt() / goods_->price : 0;
}

int SingleGoodsBuyDialog::count() const {
    return std::max(toInt(count_->text()), 1);
}

void SingleGoodsBuyDialog::changeCallBack() {
    if (count_->text().empty()) // the player is about to type another number
        return showTotal();
    // With 55 gold at a price of 10, a typed 9 becomes 5. With only 5 gold the maximum would be 0,
    // but the field still goes down no further than 1. The second test looks at the raw text,
    // because count() already turns a typed 0 into 1 and would hide it.
    if (const int most = std::max(getMaxNum(), 1); count() > most)
        count_->setText(std::to_string(most));
    else if (toInt(count_->text()) == 0)
        count_->setText("1");
    showTotal();
}

void SingleGoodsBuyDialog::focusOutCallBack() {
    // Writes the effective count back, so that a field left empty shows 1 and 007 becomes 7.
    count_->setText(std::to_string(count()));
    showTotal();
}

void SingleGoodsBuyDialog::showTotal() {
    total_->fitHtml(
        ResourceStore::getHtmlLang("Singlebuy_totalprice", {count() * goods_->price, goods_->currencyName}));
}

// The dialog closes with the first tap, so there is no second one that could pay again.
void SingleGoodsBuyDialog::buy() {
    ShopMessages::CG_SINGLE_BUY(goods_->goodsId, count());
    hide();
}
