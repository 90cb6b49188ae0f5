#pragma once
#include "game/config/PanelIds.h"
#include "game/data/ShopGoodsRecord.h"
#include "game/features/role/RolePageBase.h"

#include <vector>

class MallGoodsCell;
class MallGoodsGrid;
class TabBar;
struct ItemTemplateRecord;

// The carry shop, beside the bag: goods for sale, and what the player has sold and can have back. A double tap buys,
// sells or buys back, and so does dragging an item to the other side.
class RoleMallPage : public RolePageBase {
public:
    static constexpr int ID = PanelIds::ROLE_MALL_BOX;
    enum Tab { GOODS, BUYBACK };

    RoleMallPage();

    void setGoods(const std::vector<Ref<ShopGoodsRecord>>& goods);
    bool hasGoods() const; // false when the page shows only what the player has sold
    void showTab(Tab tab);

    void setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId) override;
    bool onDoubleTap(ItemCell& cell) override;
    bool onDrop(ItemCell& target, ItemCell& dragged) override;

private:
    void onShow() override;
    void onClose() override;
    void onTabChanged();
    void onTap(const Notification& note);
    void nameTarget(const Ref<ItemTemplateRecord>& kind);
    void toggleDetails();
    void showDetails(); // of the chosen item

    const Ref<BaseTextField> targetTitle_, targetPrice_;
    const Ref<MallGoodsCell> target_; // the item that the player has tapped last
    const Ref<MallGoodsGrid> goods_, soldItems_;
    const Ref<TabBar> tabs_;
};
