/*
 * Turns a press on an item into a menu and the choice into a server message, a question or a call
 * to another controller. openMenu() builds the choices from the item and its template, and
 * onChosen() carries out the one taken. Between the two the server may change the cell, so the
 * choice is checked against the pressed item first. Exchanges go through askForExchange(), which
 * sends nothing before the player has agreed to the price.
 */
#include "game/widgets/BagItemCell.h"

#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/PanelIds.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/features/gems/GemStoneController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/role/RolePanel.h"
#include "game/features/skillstones/SkillStonePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/ItemMenu.h"
#include "game/widgets/ItemTipManager.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Numbers.h"

BagItemCell::BagItemCell() : cellFrame(make<SkinBitmap>("component_grid_depress")) {
    add(cellFrame);
}

void BagItemCell::setData(ItemInstanceRecord* item) {
    ItemCell::setData(item);
    const std::string end = ItemInstanceRecord::getAddonProByKey(item, GamePropertyKeys::FASHION_INVALIDTIME);
    // An item without an end time stays valid. With an end of 1000 it is still valid at second
    // 1000 and invalid from 1001 on.
    setInvalid(!end.empty() && toInt(end) < ServerClock::getServerNowSec());
}

void BagItemCell::showLongPressTip() {
    if (itemData)
        ItemTipManager::show(itemData, packId);
    else
        ToolTip::show(tip);
}

void BagItemCell::onPress() {
    ItemCell::onPress();
    openMenu();
}

void BagItemCell::openMenu() {
    // The template can be missing although there is an item; then the list of choices stays empty,
    // as it does for an empty cell.
    const Ref<ItemTemplateRecord> kind =
        itemData ? controllers().item().getItemTemplate(itemData->templateId) : nullptr;
    const PopupMenu::Items choices =
        kind ? ItemMenu::choices(*itemData, *kind, packId, ItemMenu::openPage()) : PopupMenu::Items();
    PopupMenu::hide();
    PopupMenu::showBeside(choices, *this, {this, &BagItemCell::onChosen});
}

void BagItemCell::onChosen(int choice) {
    ItemTipManager::hide();
    // The menu can outlast the item it was opened for, and packId and slotIndex would then name
    // something else.
    if (!isAsPressed())
        return;
    switch (choice) {
    case ItemMenu::OPEN:
        return ItemMessages::CG_USE_ITEM(packId, slotIndex);
    case ItemMenu::SELL:
        if (packId == BagPackIds::WEAPON_FALLDOWN)
            return askForExchange(false);
        // The panel gets the item itself, so it is told before the sale is sent.
        if (packId == BagPackIds::WEAPON_SKILL)
            views().skillStone.tell(&SkillStonePanel::itemSoldHandler, itemData);
        return ItemMessages::CG_SELL_ITEM(packId, slotIndex);
    case ItemMenu::EXCHANGE_ONE:
        return askForExchange(true);
    case ItemMenu::BATCH_USE:
    case ItemMenu::BATCH_OPEN:
        return ItemMessages::CG_BATCH_USE_ITEM(packId, slotIndex);
    case ItemMenu::USE_GEM:
        return views().role().showPage(PanelIds::ROLE_GEM_BOX);
    case ItemMenu::MERGE_GEM:
        return controllers().jewel().merge(itemData);
    case ItemMenu::TRANSFER_GEM:
        return controllers().jewel().transfer(itemData);
    case ItemMenu::MERGE_TALENT:
        return controllers().eudemon().mergeTalent(slotIndex);
    default:
        if (packId == BagPackIds::PET_EQUIP || packId == BagPackIds::FASHION)
            views().role().turnTo(PanelIds::ROLE_BAG_BOX); // what a general takes off goes there
        return doubleClickFun(*this);                      // the owner knows what it means here
    }
}

void BagItemCell::askForExchange(bool isOne) {
    // The item is remembered now but compared when the offer is made, so a cell that has been
    // refilled meanwhile yields a refusal and no price for the wrong item.
    const auto offer = [this, asked = itemData, isOne] {
        if (!ItemInstanceRecord::isSame(asked, itemData))
            return Offer::none(ResourceStore::getLang("weaponFallDown_moved"));
        // The record's price is for the whole stack: 100 for 3 items gives 33 for one, with the
        // rest cut off. An amount of 0 counts as 1, which avoids a division by zero.
        const int price = isOne ? itemData->price / std::max(itemData->amount, 1) : itemData->price;
        const auto exchange = isOne ? &ItemMessages::CG_SELL_ONE_ITEM : &ItemMessages::CG_SELL_ITEM;
        return Offer{.question = ResourceStore::getLang("weaponFallDown_bagitem_sellconfirm", {price}),
                     .pay = [exchange, bag = packId, slot = slotIndex] { exchange(bag, slot); },
                     .subject = {itemData, isOne}, // after an exchange the rest of a stack has another record
                     .costsMoney = false};
    };
    PriceQuestion::ask(*this, {this, offer});
}
