/*
 * Turns presses, drags and double clicks on a draug's cell into a tip or a menu, and carries out
 * the action chosen there. openMenu picks the popup by the bag that the cell belongs to, and both
 * popups report to menuCallBack. From there the way leads to the refine panel, to a sale with a
 * question before it, or to doubleClickFun.
 */
#include "game/features/draug/DraugStoneCell.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/draug/DraugActionMenu.h"
#include "game/features/draug/DraugInfo.h"
#include "game/features/draug/DraugItemActions.h"
#include "game/features/draug/DraugItemTip.h"
#include "game/features/draug/DraugPanel.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/base/Numbers.h"

namespace {

void closeMenus() {
    DraugItemTip::close();
    DraugActionMenu::close();
}

DraugPanel& window() {
    return views().draug();
}

} // namespace

void DraugStoneCell::openMenu() {
    // Kept so that onDragMove can measure how far the pointer has strayed from the press.
    pressedAt_ = pointer();
    if (packId == BagPackIds::FENGLING)
        DraugItemTip::show(itemData, {this, &DraugStoneCell::menuCallBack});
    else if (packId == BagPackIds::PET_FENGLING)
        DraugActionMenu::show({this, &DraugStoneCell::menuCallBack});
}

void DraugStoneCell::onDragMove() {
    // A pointer that moves by less than TREMBLE leaves the popup open; the base class gets the
    // move either way.
    if (distance(pointer(), pressedAt_) >= MouseDispatcher::TREMBLE)
        closeMenus();
    ItemCell::onDragMove();
}

void DraugStoneCell::doubleClick() {
    closeMenus();
    ItemCell::doubleClick();
}

void DraugStoneCell::showLongPressTip() {
    if (state() == ItemTypes::CLOSE)
        lockTipCallBack();
    else if (!tip.empty())
        ToolTip::show(tip);
}

void DraugStoneCell::onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) {
    BagItemCell::onTemplateLoaded(kind);
    templateCallBack(kind);
}

void DraugStoneCell::menuCallBack(int action) {
    closeMenus();
    // The popup is gone by now in any case, but the chosen action is dropped when isAsPressed() is
    // false.
    if (!isAsPressed())
        return;
    switch (action) {
    case DraugItemActions::SUCCINT:
        return window().openSiftPanel(itemData);
    case DraugItemActions::SELL:
        // The cell can receive another item while the question is open. The callback therefore
        // compares the present item with the one captured as meant, and a different one yields an
        // empty offer with a message in place of a sale.
        return PriceQuestion::ask(*this, {this, [this, meant = itemData] {
                                              return ItemInstanceRecord::isSame(meant, itemData)
                                                         ? sale()
                                                         : Offer::none(ResourceStore::getLang("draug_moved"));
                                          }});
    case DraugItemActions::GETDOWN:
    case DraugItemActions::TOEQUIP:
        return doubleClickFun(*this);
    }
}

Offer DraugStoneCell::sale() const {
    if (!itemData || !window().noRefinePanelOpen())
        return Offer::none();
    const Ref<ItemTemplateRecord> kind = controllers().item().getItemTemplate(itemData->templateId);
    const int stones = toInt(ItemTemplateRecord::getSpecProByKey(kind, GamePropertyKeys::DRAUG_SELL_STONE));
    // Without a positive number of stones the question gets an empty text in their place.
    const std::string stoneText = stones > 0 ? ResourceStore::getLang("draug_sellStone", {stones}) : "";
    // The pay callback copies bag and slot, so it names the place as it was when the offer was
    // made, even if the cell changes later.
    return {.question = ResourceStore::getHtmlLang("draug_sellAlert",
                                                   {DraugInfo::nameOf(itemData), stoneText, itemData->price}),
            .pay = [bag = packId, slot = slotIndex] { ItemMessages::CG_SELL_ITEM(bag, slot); },
            .subject = {DraugInfo::idOf(itemData), packId, slotIndex}};
}
