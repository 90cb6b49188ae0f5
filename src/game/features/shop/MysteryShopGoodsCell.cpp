/*
 * Draws one card of the mystery shop and keeps its two states, turned and bought. setGoods fills
 * in at once what the offer itself knows, the price and the count, and then asks for the item's
 * template; onTemplateLoaded adds picture, name and colour when that arrives. A bought card cannot
 * be turned, so setBought has to lift that lock before it turns the card back. What a tap means is
 * left to the owner of clickCallBack.
 */
#include "game/features/shop/MysteryShopGoodsCell.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/StringUtil.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/IconHeadItem.h"
#include "game/widgets/ItemTipManager.h"

namespace {

constexpr Point ICON{21, 25};
constexpr double ICON_SIZE = 88;
constexpr double COUNT_MARGIN = 3; // px between the count and the right edge of the icon

// The word behind the price. The server has one of its own for kinds of money that are new to the texts.
std::string nameOf(const ShopGoodsRecord& goods) {
    // Currency 3, for example, looks for the text MisteryGrid_Currency_3. The fallback puts a
    // space before the trimmed name, because the caller appends the word directly to the number.
    const std::string key = "MisteryGrid_Currency_" + std::to_string(goods.currency);
    return ResourceStore::hasLang(key) ? ResourceStore::getLang(key) : " " + StringUtil::trim(goods.currencyName);
}

} // namespace

MysteryShopGoodsCell::MysteryShopGoodsCell()
    : card_(make<SkinBitmap>("fateslot_cardBg")),
      icon_(make<ClickableHeadItem>("component_grid_bg88", "", "component_grid_border88", true)),
      count_(make<BaseTextField>()), name_(BaseTextField::styled("MisteryGrid_name")),
      price_(BaseTextField::styled("MisteryGrid_price")),
      boughtMark_(make<StyledLabel>("MisteryGrid_buyed", "MisteryGrid_buyed")) {
    add(card_);
    icon_->setPosition(ICON);
    icon_->badgeSkin().setBg("component_btn_card");
    icon_->setBadgeText(ResourceStore::getLang("itemMenu_buy"));
    // The badge with the word for buying is hidden until setTurned shows it.
    icon_->badge->setVisible(false);
    icon_->clickCallBack = {this, [this] { clickCallBack(); }};
    add(icon_);
    count_->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL, QualityColors::YELLOW));
    count_->setTakesPointer(false);
    boughtMark_->setTextColor(QualityColors::GREEN);
    boughtMark_->setVisible(false);
    for (const Ref<BaseTextField>& text : {count_, name_, price_, boughtMark_})
        add(text);
    centre(*boughtMark_, *card_);
}

Point MysteryShopGoodsCell::cardSize() const {
    return {card_->width(), card_->height()};
}

void MysteryShopGoodsCell::setGoods(const Ref<ShopGoodsRecord>& goods) {
    // Compared before goods_ is replaced. The same offer sent again leaves a turned card turned,
    // so the player does not have to tap it once more.
    if (!goods || !goods_ || !goods->isSameOffer(*goods_))
        setTurned(false);
    goods_ = goods;
    // Everything of the former goods is cleared before the early return, so an empty card shows no
    // remains of them and has no tip.
    item_ = nullptr;
    icon_->head().destroy();
    name_->setText("");
    price_->setText("");
    count_->setText("");
    if (!goods)
        return;
    item_ = goods->toItem();
    price_->fitText(std::to_string(goods->price) + nameOf(*goods));
    centre(*price_, *card_);
    // A single piece gets no number.
    if (goods->count > 1) {
        count_->fitText(std::to_string(goods->count));
        // Sets the count against the lower right corner of the icon. A text 20 wide starts at 21 +
        // 88 - 3 - 20 = 86 and so ends at 106, which is 3 short of the icon's edge at 109.
        count_->setPosition(ICON + Point{ICON_SIZE - COUNT_MARGIN - count_->width(), ICON_SIZE - count_->height()});
    }
    controllers().item().getItemTemplate(goods->templateId, {this, &MysteryShopGoodsCell::onTemplateLoaded});
}

void MysteryShopGoodsCell::onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) {
    // The answer may come after the card has been emptied or given other goods. A template that
    // does not belong to the present item is dropped, or the card would show the wrong picture and
    // name.
    if (!kind || !item_ || kind->templateId != item_->templateId)
        return;
    icon_->loadIcon(ResourcePaths::getItemIcon(kind->icon), LoadConstants::ITEM_PRIORITY);
    name_->fitText(kind->name, card_->width());
    name_->setTextColor(QualityColors::getColorByType(kind->color));
    centre(*name_, *card_);
}

void MysteryShopGoodsCell::setBought(bool bought) {
    // setTurned does nothing while isBought_ is set, so the flag is cleared first and takes its
    // new value after the card is turned back.
    isBought_ = false;
    setTurned(false);
    isBought_ = bought;
    boughtMark_->setVisible(bought);
    ColorStateFilters::setbwBitmap(icon_, bought);
    ColorStateFilters::setbwBitmap(count_, bought);
}

void MysteryShopGoodsCell::setTurned(bool turned) {
    if (isBought_)
        return;
    isTurned_ = turned;
    icon_->badge->setVisible(turned);
    // Count and badge take turns: a turned card shows the badge in place of the number.
    count_->setVisible(!turned);
}

void MysteryShopGoodsCell::showLongPressTip() {
    if (item_)
        ItemTipManager::show(item_, BagPackIds::NONE);
}

void MysteryShopGoodsCell::hideLongPressTip() {
    ItemTipManager::hide();
    ToolTip::hide();
}
