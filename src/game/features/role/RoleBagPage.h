#pragma once
#include "game/config/PanelIds.h"
#include "game/features/role/RolePageBase.h"

class ItemGrid;

// The player's bag, with tabs for what stands beside it: the role, the carry shop or the store.
class RoleBagPage : public RolePageBase {
public:
    static constexpr int ID = PanelIds::ROLE_BAG_BOX;

    RoleBagPage();

    void setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId) override;
    void setCapacity(int bagId, int slots) override;
    void setNeighbour(int pageId) override; // its tab glows

private:
    void onShow() override;
    void applyRights() override;
    Ref<Button> addTab(const char* skin, const char* styleName, void (RoleBagPage::*tapped)());
    void showRole();
    void openShop();
    void openStore();
    void openSecretShop();

    const Ref<ItemGrid> grid_;
    const Ref<Button> roleTab_, shopTab_, storeTab_, secretTab_;
};
