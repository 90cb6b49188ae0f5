/*
 * Shows the storehouse grid and turns its buttons and double taps into requests. The bag
 * controller holds items and capacity; onShow reads both, and later changes come through setItem
 * and setCapacity, which ignore other bags.
 */
#include "game/features/role/RoleStorePage.h"

#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ItemCell.h"
#include "game/widgets/ItemGrid.h"

namespace {

constexpr int SLOTS = 54;
constexpr int IN_ROW = 3;
const ItemGrid::Look LOOK{"storeGrid", "store_grids_scroll", "store_usedNumText"};

ItemBagController& items() {
    return controllers().item();
}

} // namespace

RoleStorePage::RoleStorePage()
    : grid_(make<ItemGrid>(BagPackIds::STORE, SLOTS, LOOK)),
      expandBtn_(addButton(*this, "store_expand", "store_expand", {this, &RoleStorePage::expand}, ButtonLook::PLAIN)) {
    add(grid_);
    addText(*this, "bag_title", "store_title");
    addButton(*this, "store_tidy", "store_tidy", {this, [] { ItemMessages::CG_TIDY_BAG(BagPackIds::STORE); }},
              ButtonLook::PLAIN);
}

void RoleStorePage::onShow() {
    // Goes through setCapacity so that the expand button is set along with the grid.
    setCapacity(BagPackIds::STORE, items().getCapacity(BagPackIds::STORE));
    grid_->fill(items().getBagItems(BagPackIds::STORE));
}

void RoleStorePage::setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64&) {
    if (bagId == BagPackIds::STORE)
        grid_->setItem(slot, item);
}

void RoleStorePage::setCapacity(int bagId, int slots) {
    if (bagId != BagPackIds::STORE)
        return;
    grid_->setCapacity(slots);
    expandBtn_->setDisabled(slots >= SLOTS);
}

bool RoleStorePage::onDoubleTap(ItemCell& cell) {
    // False leaves the item to RolePanel, which moves one from the storehouse back into the bag.
    if (cell.packId != BagPackIds::PRIM)
        return false;
    items().moveItem(cell.packId, cell.slotIndex, BagPackIds::STORE, -1);
    return true;
}

// As far as the row goes in which the first locked slot lies.
void RoleStorePage::expand() {
    const int open = items().getCapacity(BagPackIds::STORE);
    // With 18 open this names slot 20, so three are bought; with 19 open it is slot 20 again, and
    // two are bought. SLOTS is a multiple of IN_ROW, so the last row ends at slot 53.
    role().askForSlots(BagPackIds::STORE, open + IN_ROW - 1 - open % IN_ROW);
}
