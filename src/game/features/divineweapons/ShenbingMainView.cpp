/*
 * Lays out the window and keeps its parts up to date. `refresh` passes the general to the hero
 * area, refills the grid, rewrites the count of universal pieces and updates the upgrade window if
 * that is open. The grid is filled from the sorted bag, and again when the server tells about an
 * unknown kind. The upgrade window exists from the start, the intro only from its first opening.
 */
#include "game/features/divineweapons/ShenbingMainView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "game/config/PanelIds.h"
#include "game/features/dailyquest/DailyQuestPanel.h"
#include "game/features/divineweapons/ShenbingHeroArea.h"
#include "game/features/divineweapons/ShenbingIntroView.h"
#include "game/features/divineweapons/ShenbingItems.h"
#include "game/features/divineweapons/ShenbingUpgradeView.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/items/BagPackIds.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/ItemGrid.h"
#include "game/widgets/ItemTipManager.h"

namespace {

constexpr int CELLS = 36;
constexpr ButtonLook ROUND{"shenbing_btn1", "shenbing_btn2"};
constexpr Rect GRID_FRAME{542, 58, 401, 533};
const ItemGrid::Look LOOK{"WeaponFallDownGridArea_cells", "WeaponFallDownGridArea_scroll", ""};

} // namespace

ShenbingMainView::ShenbingMainView()
    : heroArea_(make<ShenbingHeroArea>()), grid_(make<ItemGrid>(BagPackIds::WEAPON_FALLDOWN, CELLS, LOOK)),
      universal_(make<BaseTextField>()), upgrade_(make<ShenbingUpgradeView>()) {
    panelId = PanelIds::WEAPONFALLDOWN_UI;
    add(make<SkinBitmap>("shenbing_leftbg", "weaponFallDownUI_leftBg"));
    addScaledBg("component_bg_border", GRID_FRAME);
    heroArea_->setPosition(ResourceStore::getStyle("weaponFallDownUI_heroArea").place());
    add(heroArea_);
    add(grid_);
    universal_->setStyleName("weaponFallDownUI_wannengPieceTxt");
    add(universal_);
    addButton(*this, "weaponFallDownUI_upgradeBtn", "weaponFallDownUpgrade_upgradeBtn",
              {this, &ShenbingMainView::openUpgrade});
    addButton(*this, "weaponFallDownUI_shenbingIntroBtn", "dqui_btn_sbIntroBtn", {this, &ShenbingMainView::openIntro},
              ROUND);
    addButton(
        *this, "weaponFallDownUI_dailyOpenBtn", "top_dailyQuest", [] { views().dailyQuest().show(); }, ROUND);
    tips->fitText(ResourceStore::getLang("panel_shenbingtianjiang"));
}

void ShenbingMainView::refresh(const Long64& petId) {
    heroArea_->show(petId);
    fillGrid();
    universal_->singleLineHtml(
        ResourceStore::getHtmlLang("weaponFallDownUI_wannengPieceTxt", {ShenbingItems::universalPieces()}));
    narrow(*universal_, ResourceStore::getStyle("weaponFallDownUI_wannengPieceTxt").w);
    // Only while it is attached: `openUpgrade` fills it afresh, so a hidden one needs no news.
    if (upgrade_->parent())
        upgrade_->refresh();
}

void ShenbingMainView::close() {
    heroArea_->hide();
    // The casts give both entries one type for the list. `intro_` is still null if the intro was
    // never opened.
    for (BasePanel* inside : {static_cast<BasePanel*>(upgrade_.get()), static_cast<BasePanel*>(intro_.get())})
        if (inside && inside->parent())
            inside->hide();
}

void ShenbingMainView::fillGrid() {
    // This also runs when the server tells about an unknown kind, which may be after the window
    // has gone; without a parent nothing is filled.
    if (parent())
        grid_->fillInOrder(ShenbingItems::sortedBag({this, &ShenbingMainView::fillGrid}));
}

void ShenbingMainView::openUpgrade() {
    const bool hasPieces = !ShenbingItems::pieces().empty() || ShenbingItems::universalPieces() > 0;
    // Weapons are checked first, so a player with neither weapons nor pieces is told about the
    // weapons. Pieces of either sort are enough to get in, even if none in the bag fits the first
    // weapon.
    if (ShenbingItems::weapons().empty())
        return AlertDialog::confirm(ResourceStore::getLang("weaponFallDownUpgrade_noUpgrade"));
    if (!hasPieces)
        return AlertDialog::confirm(ResourceStore::getLang("weaponFallDownUpgrade_noUpgradePiece"));
    addChildPanel(upgrade_);
    // The same window is used each time, so it must be reset to the first weapon here, or the last
    // choice would still stand.
    upgrade_->fill();
}

void ShenbingMainView::openIntro() {
    if (!intro_)
        intro_ = make<ShenbingIntroView>();
    addChildPanel(intro_);
}

void ShenbingMainView::onClick() {
    ItemTipManager::hide();
    views().petHeadStrip().hide();
}
