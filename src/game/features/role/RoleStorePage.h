#pragma once
#include "game/config/PanelIds.h"
#include "game/features/role/RolePageBase.h"

class ItemGrid;

// The player's storehouse. More slots can be bought, row by row.
class RoleStorePage : public RolePageBase {
public:
    static constexpr int ID = PanelIds::ROLE_STORE_BOX;

    RoleStorePage();

    void setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId) override;
    void setCapacity(int bagId, int slots) override;
    bool onDoubleTap(ItemCell& cell) override; // an item of the bag goes into the storehouse

private:
    void onShow() override;
    void expand();

    const Ref<ItemGrid> grid_;
    const Ref<Button> expandBtn_;
};
