#pragma once
#include "core/mvc/IController.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PropertyPair.h"
#include "game/features/fashion/FashionItemData.h"

#include <vector>

struct PetInfoRecord;
struct ShopGoodsRecord;

// What the player's generals wear for their looks. The items themselves are with the ItemBagController; this lists them
// for the windows of fashions, and hands the server's answers on to these.
class FashionController : public IController {
public:
    // First the fashions that are worn, in the order of the generals, then those in the bag and in the store.
    std::vector<FashionItemData> getFashionList() const;
    std::vector<Ref<ItemInstanceRecord>> getBagFashions(int bagId) const; // of the bag or the store

    // ---- What the server says

    void openAddWear();
    void onWearDetails(int amount, const std::string& text);
    void onAddWearResult();

    // Enchanting fashions, and the shop for the stones that it takes: both are closed.
    void openEnchant();
    void onEnchantSaved();
    void showStoneGoods(const std::vector<Ref<ShopGoodsRecord>>& goods);

private:
    static FashionItemData getDDLInfoData(const PetInfoRecord* general, const ItemInstanceRecord& item);
};
