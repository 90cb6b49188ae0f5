/*
 * Shows the main bag in a grid, with tabs that turn the other half of the window or open shops.
 * onShow fills the whole grid, and setItem and setCapacity then keep it current. A tap on shop or
 * storehouse acts at once where the free right is open; otherwise PriceQuestion gets a function
 * that builds the Offer. Each Offer carries turns_, which ties it to the page that stood beside
 * the bag when it was built.
 */
#include "game/features/role/RoleBagPage.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/utils/ColorStateFilters.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/role/RolePanel.h"
#include "game/features/shop/PortableShopController.h"
#include "game/features/shop/RoleMallPage.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/ItemGrid.h"
#include "game/widgets/PriceQuestion.h"

namespace {

// The size the grid starts with; onShow replaces it with the bag's real capacity.
constexpr int SLOTS = 36;
const ItemGrid::Look LOOK{"bagGrid", "grids_scroll", "bagPack_usedNumText"};

bool isFree() {
    return FeatureGate::isVisable(FunctionRightIds::FREE_QUICK_SHOP);
}

} // namespace

RoleBagPage::RoleBagPage()
    : grid_(make<ItemGrid>(BagPackIds::PRIM, SLOTS, LOOK)),
      roleTab_(addTab("role_role", "bag_role_btn", &RoleBagPage::showRole)),
      shopTab_(addTab("role_shop", "bag_shop_btn", &RoleBagPage::openShop)),
      storeTab_(addTab("role_store", "bag_store_btn", &RoleBagPage::openStore)),
      secretTab_(addTab("role_secret", "bag_secrit_btn", &RoleBagPage::openSecretShop)) {
    add(grid_);
    addText(*this, "bag_title", "bag_title");
    addButton(*this, "bag_tidy_btn", "bag_tidy", {this, [] { ItemMessages::CG_TIDY_BAG(BagPackIds::PRIM); }},
              ButtonLook::PLAIN);
}

Ref<Button> RoleBagPage::addTab(const char* skin, const char* style, void (RoleBagPage::*tapped)()) {
    return addButton(*this, style, "", {this, tapped}, {skin, skin});
}

void RoleBagPage::onShow() {
    const ItemBagController& items = controllers().item();
    // Read anew at each opening, since the window passes changes on only while the page can be
    // seen.
    grid_->setCapacity(items.getCapacity(BagPackIds::PRIM));
    grid_->fill(items.getBagItems(BagPackIds::PRIM));
}

void RoleBagPage::applyRights() {
    FeatureGate::setBtnDisabled(FunctionRightIds::MISTERY_SHOP, secretTab_);
}

void RoleBagPage::setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64&) {
    // The owner is not looked at, because the bag's number alone decides. Without this test, a
    // change in a general's equipment would land in the same slot of this grid.
    if (bagId == BagPackIds::PRIM)
        grid_->setItem(slot, item);
}

void RoleBagPage::setCapacity(int bagId, int slots) {
    if (bagId == BagPackIds::PRIM)
        grid_->setCapacity(slots);
}

void RoleBagPage::setNeighbour(int pageId) {
    // Counts every call, also the one made when the window opens with the same neighbour as
    // before. An Offer built before such a call therefore has another subject than one built after
    // it.
    ++turns_;
    ColorStateFilters::setGlow(roleTab_, pageId == PanelIds::ROLE_INFO_BOX);
    ColorStateFilters::setGlow(shopTab_, pageId == PanelIds::ROLE_MALL_BOX);
    ColorStateFilters::setGlow(storeTab_, pageId == PanelIds::ROLE_STORE_BOX);
}

void RoleBagPage::showRole() {
    role().turnTo(PanelIds::ROLE_INFO_BOX);
}

// ---- Shop and storehouse from afar, for which most players pay

void RoleBagPage::openShop() {
    // With the mall already there and stocked, a tap must not open it again or ask for a price. A
    // mall page without goods does not stop the tap.
    if (role().leftPageId() == PanelIds::ROLE_MALL_BOX && role().page<RoleMallPage>().hasGoods())
        return;
    if (isFree())
        controllers().carryShop().openCarryShop();
    else
        PriceQuestion::ask(*this, {this, &RoleBagPage::shopFromAfar});
}

Offer RoleBagPage::shopFromAfar() const {
    return {.question = ResourceStore::getLang("quick_shop"),
            .pay = [] { controllers().carryShop().openCarryShop(); },
            .subject = {turns_}};
}

void RoleBagPage::openStore() {
    if (isFree())
        role().turnTo(PanelIds::ROLE_STORE_BOX);
    else
        PriceQuestion::ask(*this, {this, &RoleBagPage::storeFromAfar});
}

// The server's answer opens the storehouse: see ItemBagController::openStorePage.
Offer RoleBagPage::storeFromAfar() const {
    // Checked here and not in openStore, as the free way needs no check: turnTo does nothing when
    // the page is already in its half.
    if (role().leftPageId() == PanelIds::ROLE_STORE_BOX)
        return Offer::none();
    return {
        .question = ResourceStore::getLang("quick_store"), .pay = &ItemMessages::CG_QUICK_STORE, .subject = {turns_}};
}

void RoleBagPage::openSecretShop() {
    controllers().carryShop().openMisteryShop();
}
