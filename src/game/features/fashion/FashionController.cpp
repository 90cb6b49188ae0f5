/*
 * Gathers the player's fashions for the windows that work on them, and opens, feeds and closes
 * these windows. getFashionList walks through the generals and the bags, and getDDLInfoData turns
 * each item into an entry with its bag, slot, general and template, by which the item can be found
 * again later. The two open methods show their window only if AwaitedWindow does not report that
 * it comes too late.
 */
#include "game/features/fashion/FashionController.h"

#include "core/config/QualityColors.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/fashion/FashionAddWearPanel.h"
#include "game/features/fashion/FashionEnchantPanel.h"
#include "game/features/fashion/FashionStoneShopPanel.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

constexpr int LABEL_SIZE = 24;

ItemBagController& items() {
    return controllers().item();
}

} // namespace

// The entries keep this order: the fashions of each general in turn, then those in PRIM, then
// those in STORE. A general's fashion bag is taken whole, while the other two go through
// getBagFashions, which drops whatever is no fashion.
std::vector<FashionItemData> FashionController::getFashionList() const {
    std::vector<FashionItemData> fashions;
    for (const Ref<PetInfoRecord>& general : controllers().pet().petList)
        for (const Ref<ItemInstanceRecord>& item : items().getBagItems(BagPackIds::FASHION, general->petId))
            fashions.push_back(getDDLInfoData(general, *item));
    for (const int bagId : {BagPackIds::PRIM, BagPackIds::STORE})
        for (const Ref<ItemInstanceRecord>& item : getBagFashions(bagId))
            fashions.push_back(getDDLInfoData(nullptr, *item));
    return fashions;
}

std::vector<Ref<ItemInstanceRecord>> FashionController::getBagFashions(int bagId) const {
    if (bagId != BagPackIds::PRIM && bagId != BagPackIds::STORE)
        return {};
    // This list is a copy, so erasing from it leaves the bag itself as it is.
    std::vector<Ref<ItemInstanceRecord>> found = items().getBagItems(bagId);
    // An item counts as a fashion if its FASHION_IMAGE property is not empty.
    std::erase_if(found, [](const Ref<ItemInstanceRecord>& item) {
        return ItemInstanceRecord::getAddonProByKey(item, Keys::FASHION_IMAGE).empty();
    });
    return found;
}

FashionItemData FashionController::getDDLInfoData(const PetInfoRecord* general, const ItemInstanceRecord& item) {
    // The template may not be there yet. The title that the item carries itself then stands in for
    // the name.
    const Ref<ItemTemplateRecord> kind = items().getItemTemplate(item.templateId);
    FashionItemData data;
    data.fashionName = kind ? kind->name : ItemInstanceRecord::getAddonProByKey(&item, Keys::FASHION_TITLE);
    // The name of the general goes in brackets before that of the fashion, so a general Ann with a
    // Red Robe gives "[Ann]Red Robe". In a bag there is no general and the brackets are left out.
    data.label = Html::coloured("    " + Html::plain((general ? "[" + general->name + "]" : "") + data.fashionName),
                                QualityColors::YELLOW2, LABEL_SIZE);
    data.fashionBagId = item.bagId;
    data.fashionSlot = item.index;
    // An empty id marks a fashion that lies in a bag and belongs to no general.
    data.generalId = general ? general->petId : Long64();
    data.templateId = item.templateId;
    data.wearValue = ItemInstanceRecord::getAddonProByKey(&item, Keys::FASHION_WEARVALUE);
    return data;
}

void FashionController::openAddWear() {
    // When takeLate returns true, the answer has come too late and the window stays closed.
    if (!AwaitedWindow<OpcodeTable::CG_USE_ITEM>::takeLate(views().fashionAddWear))
        views().fashionAddWear().show();
}

void FashionController::onWearDetails(int amount, const std::string& text) {
    views().fashionAddWear.tell(&FashionAddWearPanel::onWearDetails, amount, text);
}

void FashionController::onAddWearResult() {
    views().fashionAddWear.close();
}

void FashionController::openEnchant() {
    if (!AwaitedWindow<OpcodeTable::CG_USE_ITEM>::takeLate())
        views().fashionEnchant().show();
}

void FashionController::onEnchantSaved() {
    views().fashionEnchant().onEnchantSaved();
}

void FashionController::showStoneGoods(const std::vector<Ref<ShopGoodsRecord>>& goods) {
    views().fashionStoneShop().showStoneGoods(goods);
}
