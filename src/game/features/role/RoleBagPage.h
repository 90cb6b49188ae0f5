#pragma once
#include "game/config/PanelIds.h"
#include "game/features/role/RolePageBase.h"

class ItemGrid;
struct Offer;

// The player's bag, with tabs for what stands beside it: the general, the carry shop or the storehouse.
class RoleBagPage : public RolePageBase {
public:
    static constexpr int ID = PanelIds::ROLE_BAG_BOX;

    RoleBagPage();

    void setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId) override;
    void setCapacity(int bagId, int slots) override;
    void setNeighbour(int pageId) override; // the tab of that page glows

private:
    void onShow() override;
    void applyRights() override;
    Ref<Button> addTab(const char* skin, const char* style, void (RoleBagPage::*tapped)());
    void showRole();
    void openShop();
    void openStore();
    void openSecretShop();
    Offer shopFromAfar() const;
    Offer storeFromAfar() const;

    const Ref<ItemGrid> grid_;
    const Ref<Button> roleTab_, shopTab_, storeTab_, secretTab_;
    int turns_ = 0; // how often another page has come beside the bag
};
