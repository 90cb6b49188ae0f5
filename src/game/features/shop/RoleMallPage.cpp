/*
 * Shows goods for sale and items already sold in two grids, one at a time under a tab bar. Goods
 * are handed in through setGoods, while sold items are read from the bag controller whenever its
 * buyback pack changes. A tap copies the tapped cell into a separate detail cell, which the price,
 * the name and the item tip then follow. Double taps and drops end in a request to sell or in a
 * price question. Neither changes the grids here, which wait for new data.
 */
#include "game/features/shop/RoleMallPage.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/TabBar.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/shop/MallGoodsCell.h"
#include "game/features/shop/MallGoodsGrid.h"
#include "game/features/shop/ShopMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ItemTipManager.h"
#include "game/widgets/PriceQuestion.h"

namespace {

ItemBagController& items() {
    return controllers().item();
}

// Goods bring the name of their own currency; a cell with item data alone is priced in the one
// currency of the language entry. An empty cell gives an empty text, which clears the price field.
std::string priceOf(const MallGoodsCell& cell) {
    if (const Ref<ShopGoodsRecord>& goods = cell.goods())
        return goods->currencyName + " " + std::to_string(goods->price);
    return cell.data() ? ResourceStore::getLang("currency_3") + " " + std::to_string(cell.data()->price) : "";
}

} // namespace

RoleMallPage::RoleMallPage()
    : targetTitle_(addText(*this, "mall_targetTitle")), targetPrice_(addText(*this, "mall_targetPrice")),
      target_(make<MallGoodsCell>()), goods_(make<MallGoodsGrid>(BagPackIds::SHOP)),
      soldItems_(make<MallGoodsGrid>(BagPackIds::BUYBACK)), tabs_(make<TabBar>()) {
    addText(*this, "mall_title", "mall_title");
    add(make<SkinBitmap>("component_bg_line", "mall_line"));
    target_->setPosition(ResourceStore::getStyle("mall_target").place());
    target_->setState(ItemTypes::OPEN);
    add(target_);
    addButton(*this, "mall_targetBtn", "", {this, &RoleMallPage::toggleDetails}, {"role_detail", "role_detail"});
    add(goods_);
    add(soldItems_);
    tabs_->setStyleName("mallTabbar");
    tabs_->addItem("BuyTitle", {this, &RoleMallPage::onTabChanged});
    tabs_->addItem("RepoTitle", {this, &RoleMallPage::onTabChanged});
    tabs_->selectIndex(GOODS);
    add(tabs_);
}

void RoleMallPage::onShow() {
    heard.add(NotificationIds::ONCLICK_GRID, {this, &RoleMallPage::onTap});
    // The null item makes setItem fill the sold grid without leaving the present tab, since only a
    // real item switches to BUYBACK.
    setItem(BagPackIds::BUYBACK, 0, nullptr, {});
}

void RoleMallPage::setGoods(const std::vector<Ref<ShopGoodsRecord>>& goods) {
    // Runs over the cells and not over the goods, so that cells past the end of the list are
    // emptied and nothing of a former list stays. With 3 goods, cells 0 to 2 are filled and the
    // rest get null; goods beyond the last cell are not shown.
    for (size_t i = 0; i < goods_->cells.size(); ++i)
        goods_->cells[i]->setGoods(i < goods.size() ? goods[i] : nullptr);
    showTab(GOODS);
}

// The first cell is enough, because setGoods fills from cell 0 onwards and an empty list sets it
// to null.
bool RoleMallPage::hasGoods() const {
    return bool(goods_->cells[0]->goods());
}

void RoleMallPage::showTab(Tab tab) {
    tabs_->selectIndex(tab);
}

void RoleMallPage::onClose() {
    ItemTipManager::stillHide();
}

void RoleMallPage::onTabChanged() {
    // A menu or tip may belong to an item in the grid that is about to be hidden, so both go
    // first.
    PopupMenu::hide();
    ItemTipManager::stillHide();
    goods_->setVisible(tabs_->selectedIndex() == GOODS);
    soldItems_->setVisible(tabs_->selectedIndex() == BUYBACK);
    if (tabs_->selectedIndex() == BUYBACK)
        NotificationBus::sendNotification(NotificationIds::TAB_BUYBACK);
}

// What was sold last comes first, so each change moves all.
void RoleMallPage::setItem(int bagId, int, ItemInstanceRecord* item, const Long64&) {
    if (bagId != BagPackIds::BUYBACK)
        return;
    const ItemBagController::Items& sold = items().getBagItems(BagPackIds::BUYBACK);
    for (size_t i = 0; i < soldItems_->cells.size(); ++i)
        soldItems_->cells[i]->setData(i < sold.size() ? sold[i].get() : nullptr);
    // An item that comes in brings its tab to the front; a null item only fills the cells again.
    if (item)
        showTab(BUYBACK);
}

// ---- The chosen item

void RoleMallPage::onTap(const Notification& note) {
    const Ref<MallGoodsCell> tapped = note.body.object<MallGoodsCell>();
    if (!tapped)
        return;
    if (tapped->goods())
        target_->setGoods(tapped->goods());
    else
        target_->setData(tapped->data());
    targetPrice_->fitText(priceOf(*tapped));
    // Cleared before the template is asked for, so that the former item's name does not stand
    // beside the new one while the answer is on its way, and an answer that comes at once is not
    // wiped out.
    targetTitle_->setText("");
    if (tapped->data())
        items().getItemTemplate(tapped->data()->templateId, {this, &RoleMallPage::nameTarget});
    // Open details follow the new choice; closed ones stay closed.
    if (ItemTipManager::isShowing())
        showDetails();
}

// The player may have tapped something else before the template arrives. After taps on templates
// 100 and then 200, the answer for 100 no longer matches the target and is dropped.
void RoleMallPage::nameTarget(const Ref<ItemTemplateRecord>& kind) {
    if (kind && target_->data() && target_->data()->templateId == kind->templateId)
        targetTitle_->fitText(kind->name);
}

void RoleMallPage::toggleDetails() {
    if (ItemTipManager::isShowing())
        ItemTipManager::stillHide();
    else
        showDetails();
}

void RoleMallPage::showDetails() {
    if (target_->data())
        ItemTipManager::show(target_->data(), BagPackIds::NONE);
    else
        ItemTipManager::stillHide();
}

// ---- Buying and selling

bool RoleMallPage::onDoubleTap(ItemCell& cell) {
    if (cell.packId == BagPackIds::PRIM) {
        items().sellItem(cell.packId, cell.slotIndex);
        return true;
    }
    // A cell of another kind, or one without goods, gives false and so is left to the caller.
    const MallGoodsCell* offered = dynamic_cast<MallGoodsCell*>(&cell);
    if (!offered || !offered->goods())
        return false;
    const ShopGoodsRecord& goods = *offered->goods();
    // The closure holds a copy of the id, so the purchase is for the goods that were asked about
    // even if the cell holds others by then.
    PriceQuestion::pay({.pay = [id = goods.goodsId] { ShopMessages::CG_BUY_GOODS(id); },
                        .subject = {goods.goodsId, goods.price, items().getItemCount(goods.templateId)},
                        .costsMoney = goods.costsMoney()});
    return true;
}

bool RoleMallPage::onDrop(ItemCell& target, ItemCell& dragged) {
    // Only a drop across the shop's border has an effect: out of the shop it buys like a double
    // tap, into the shop it sells. A drop within the shop counts as handled but does nothing, and
    // one that does not touch the shop gives false.
    const bool fromShop = dragged.packId == BagPackIds::SHOP, toShop = target.packId == BagPackIds::SHOP;
    if (fromShop && !toShop)
        return onDoubleTap(dragged);
    if (toShop && !fromShop)
        items().sellItem(dragged.packId, dragged.slotIndex);
    return fromShop || toShop;
}
