/*
 * Draws one row of the mall: the name and cell of the goods, the price before and now, and a
 * button to buy. The constructor builds the fixed pieces once, and setData fills them again for
 * the goods that the row is given, so a mark that one record shows has to be hidden again for the
 * next. A tap on the button hands the current goods to buyCallBack.
 */
#include "game/features/shop/MarketGoodsItem.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "game/config/GamePropertyKeys.h"
#include "game/widgets/BagItemCell.h"

namespace {

constexpr int WIDTH = 322, HEIGHT = 124;
constexpr int GAP = 9; // between two rows, in addition to the gap of the list
constexpr int BOX_WIDTH = 78, BOX_HEIGHT = 34;
constexpr double MARGIN = 4, MONEY_SIZE = 24;
constexpr int PRICE_SIZE = 16, SMALLEST_SIZE = 6; // of the letters

// The empty name for an unknown kind of money is also what setData takes as the sign to disable
// the button.
const char* iconOf(int moneyType) {
    switch (moneyType) {
    case MarketGoodsRecord::GOLD:
        return "main_yuanbaobtn";
    case MarketGoodsRecord::POINTS:
        return "market_jinfen";
    default:
        return "";
    }
}

// A long price gets smaller letters, since the player has to see all of it.
void showAmount(BaseTextField& text, int amount) {
    // This leaves 78 - 8 - 24 = 46 for the digits beside the picture of the money.
    const double room = BOX_WIDTH - 2 * MARGIN - MONEY_SIZE;
    // The middle is kept, because the height of the text changes with the size of its letters.
    const double middle = text.y() + text.height() / 2;
    // Tries 16, 15 and so on until the number fits; at 6 it stays, even if it is still too wide.
    for (int size = PRICE_SIZE; size >= SMALLEST_SIZE; --size) {
        text.setDefaultFormat(BaseTextField::getTextFormat(size, QualityColors::WHITE2));
        text.fitText(std::to_string(amount));
        if (text.width() <= room)
            break;
    }
    text.setY(middle - text.height() / 2);
}

} // namespace

MarketGoodsItem::MarketGoodsItem()
    : GridListItem(WIDTH, HEIGHT + GAP), name_(BaseTextField::styled("market_sellitem_titleName")),
      cell_(make<BagItemCell>()), before_(addPrice("market_sellitem_primePriceText")),
      now_(addPrice("market_sellitem_nowPriceText")),
      buyButton_(make<Button>(ResourceStore::getLang("market_searchArea_buyBtn"), ButtonLook::PLAIN)),
      discount_(make<SkinBitmap>("market_zhe", "market_sellitem_itemZheTM")),
      limit_(make<StyledLabel>("market_sellItem_limitLabel", "market_sellItem_limitLabel")) {
    // addPrice has already added its boxes while the members were set up, so the background must
    // go in at the bottom.
    addAt(make<SkinBitmap>("market_itembg"), 0);
    add(name_);
    cell_->setState(ItemTypes::OPEN);
    cell_->dragEnabled = false;
    cell_->setPosition(ResourceStore::getStyle("market_sellitem_item").place());
    add(cell_);
    buyButton_->setStyleName("market_sellitem_buyBtn");
    buyButton_->clickCallBack = {this, &MarketGoodsItem::buy};
    add(buyButton_);
    add(discount_);
    add(limit_);
}

MarketGoodsItem::Price MarketGoodsItem::addPrice(const std::string& label) {
    const auto title = make<StyledLabel>(label, label);
    add(title);
    const Ref<Shape> box = SkinResources::getScaleBitmap("component_bg_changebg", BOX_WIDTH, BOX_HEIGHT);
    // The box ends just left of the buy button, so its place follows the button's style.
    const double right = ResourceStore::getStyle("market_sellitem_buyBtn").x - MARGIN;
    box->setPosition(right - BOX_WIDTH, title->y() + (title->height() - BOX_HEIGHT) / 2);
    add(box);
    const Price price{make<BaseTextField>(), make<SkinBitmap>()};
    // A first amount gives the text its height, which the centring below needs.
    showAmount(*price.amount, 0);
    price.amount->setPosition(box->x() + MARGIN, box->y() + (BOX_HEIGHT - price.amount->height()) / 2);
    add(price.amount);
    price.money->setPosition(right - MARGIN - MONEY_SIZE, box->y() + (BOX_HEIGHT - MONEY_SIZE) / 2);
    add(price.money);
    return price;
}

void MarketGoodsItem::setData(const Ref<DataGridRowBase>& data) {
    GridListItem::setData(data);
    goods_ = data.as<MarketGoodsRecord>();
    cell_->setData(goods_ ? goods_->itemInstance : nullptr);
    if (!goods_)
        return;
    // The name leaves room at the left for the discount mark. With a mark 40 wide it gets 322 - 40
    // = 282 and is centred between 40 and 322.
    const double left = goods_->discountFlag ? discount_->width() : 0;
    name_->fitText(goods_->name, WIDTH - left);
    name_->setTextColor(QualityColors::getColorByType(goods_->color));
    centre(*name_, left, WIDTH);
    discount_->setVisible(goods_->discountFlag != 0);
    limit_->setVisible(goods_->limit(GamePropertyKeys::MALL_ITEM_START_TIME).has_value());
    const std::string icon = iconOf(goods_->moneyType);
    for (const auto& [price, amount] : {std::pair(&before_, goods_->price), {&now_, goods_->salePrice}}) {
        showAmount(*price->amount, amount);
        price->money->setBg(icon);
        price->money->setSize(MONEY_SIZE, MONEY_SIZE);
    }
    buyButton_->setDisabled(icon.empty()); // a kind of money that no player has
}

void MarketGoodsItem::buy() {
    // The row may have no goods, and then there is nothing to buy.
    if (goods_)
        buyCallBack(goods_);
}

void MarketGoodsItem::showLongPressTip() {
    cell_->showLongPressTip();
    ColorStateFilters::setGlow(this);
}

void MarketGoodsItem::hideLongPressTip() {
    cell_->hideLongPressTip();
    ColorStateFilters::setGlow(this, false);
}
