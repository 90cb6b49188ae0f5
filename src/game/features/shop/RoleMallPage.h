#pragma once
#include "game/config/PanelIds.h"
#include "game/data/ShopGoodsRecord.h"
#include "game/features/role/RolePageBase.h"

#include <vector>

class MallGoodsCell;
class MallGoodsGrid;
class TabBar;
struct ItemTemplateRecord;

// The carry shop, beside the bag: what it sells, and what the player has sold and can have back. A double tap buys,
// sells or buys back, and so does dragging an item to the other side.
class RoleMallPage : public RolePageBase {
public:
    static constexpr int ID = PanelIds::ROLE_MALL_BOX;
    enum Tab { GOODS, BUYBACK };

    RoleMallPage();

    void setGoods(const std::vector<Ref<ShopGoodsRecord>>& goods);
    bool hasGoods() const; // not while it only shows what was sold
    void showTab(Tab tab);

    void setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId) override;
    bool onDoubleTap(ItemCell& cell) override;
    bool onDrop(ItemCell& target, ItemCell& dragged) override;

private:
    void onShow() override;
    void onTabChanged();
    void onTap(const Notification& note);
    void nameTarget(const Ref<ItemTemplateRecord>& kind);
    void showDetails();

    const Ref<BaseTextField> targetTitle_, targetPrice_;
    const Ref<MallGoodsCell> target_; // what the player has tapped
    const Ref<MallGoodsGrid> goods_, soldItems_;
    const Ref<TabBar> tabs_;
};
