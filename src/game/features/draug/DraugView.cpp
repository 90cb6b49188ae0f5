/*
 * Puts together the draug window from the generals' tabs, the weapon board, the bag strip, the
 * stone count and the two places for refining. A tab press runs through onTab, which asks
 * mayLeaveCallBack before it reports the choice by selectCallBack. Whether succinctPanel or
 * batchWindow is open is told only by its having a parent. Opening the batch window takes the
 * panel away, and openSiftPanel does nothing while the batch window is up.
 */
#include "game/features/draug/DraugView.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/TabScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/draug/DraugActionMenu.h"
#include "game/features/draug/DraugBagStrip.h"
#include "game/features/draug/DraugBatchSuccinctWindow.h"
#include "game/features/draug/DraugEquipBoard.h"
#include "game/features/draug/DraugItemTip.h"
#include "game/features/draug/DraugSuccinctPanel.h"
#include "runtime/base/Numbers.h"

namespace {

constexpr Rect CHOSEN_TAB = {396, 0, 128, 61};
constexpr int NAME_WIDTH = 8;
constexpr Point SIFT_PANEL = {0, 390};

std::string labelOf(const PetInfoRecord& pet) {
    const std::string name = StringUtil::getSpliteStr(pet.name, NAME_WIDTH);
    // Two dots follow a name that getSpliteStr has changed. The name passes through Html::plain
    // before it is put into the markup of the label.
    const std::string shown = Html::plain(name == pet.name ? name : name + "..");
    const uint32_t colour = pet.inFormation ? QualityColors::ORANGE : QualityColors::GRAY;
    return ResourceStore::getHtmlLang("tabbar_petname", {shown, hexText(colour)});
}

} // namespace

DraugView::DraugView()
    : board(make<DraugEquipBoard>()), strip(make<DraugBagStrip>()), succinctPanel(make<DraugSuccinctPanel>()),
      batchWindow(make<DraugBatchSuccinctWindow>()), stones_(make<BaseTextField>()),
      tabs_(make<TabScrollList>("component_tabbar_bg", "component_tabbar_top", CHOSEN_TAB)) {
    panelId = PanelIds::DRAUGPANEL;
    setTitle(ResourceStore::getLang("draugPanelTitle"));
    board->setPosition(ResourceStore::getStyle("draugpanel_EquipArea").place());
    add(board);
    strip->setPosition(ResourceStore::getStyle("draugpanel_gridArea").place());
    add(strip);
    tabs_->setPosition(ResourceStore::getStyle("draugPanel_tabbar").place());
    add(tabs_);

    const Ref<Sprite> stoneArea = make<Sprite>();
    stoneArea->setPosition(ResourceStore::getStyle("draugpanel_leftBottomArea").place());
    stoneArea->add(make<SkinBitmap>("draug_stonebg"));
    stoneArea->add(make<SkinBitmap>("draug_stoneIcon", "draugpanel_stoneIcon"));
    stones_->setStyleName("draugpanel_stoneNumText");
    stoneArea->add(stones_);
    add(stoneArea);
    tips->fitText(ResourceStore::getLang("draugpanel_tips"));
    tips->setPosition(ResourceStore::getStyle("draugpanel_tips").place());
}

void DraugView::hide() {
    // The popups and the refine panel go before the window itself, so the next opening starts
    // without them.
    DraugItemTip::close();
    DraugActionMenu::close();
    remove(succinctPanel);
    WindowPanel::hide();
}

void DraugView::updateStoneNum(int count) {
    stones_->fitText(ResourceStore::getLang("draugpanel_stoneNumText", {count}));
    // A closed panel can be skipped, because openSiftPanel works out its price anew through
    // setData.
    if (succinctPanel->parent())
        succinctPanel->refreshCost();
    if (batchWindow->parent())
        batchWindow->refreshCost();
}

// ---- The generals

void DraugView::setTabs(const std::vector<Ref<PetInfoRecord>>& pets, int index) {
    // Set before the tabs are filled, so that the onTab call for this same index returns early and
    // no choice of the player is reported.
    chosenTab_ = index;
    tabs_->removeAllItems();
    for (const Ref<PetInfoRecord>& pet : pets)
        tabs_->addItem(labelOf(*pet), {this, &DraugView::onTab});
    tabs_->selectIndex(index);
}

// The list of tabs also calls this for the tab that is chosen already, whenever the tabs are new.
void DraugView::onTab() {
    const int index = tabs_->currentIndex;
    if (index == chosenTab_)
        return;
    // The list has already moved to the new tab, so a refusal selects the old one again.
    // chosenTab_ is still unchanged, and an onTab call set off by this ends at the comparison
    // above. From tab 0 to a refused tab 2, the list goes back to 0 and selectCallBack is not
    // called.
    if (!mayLeaveCallBack())
        return tabs_->selectIndex(chosenTab_);
    chosenTab_ = index;
    selectCallBack(index);
}

// ---- Refining

void DraugView::openSiftPanel(const Ref<ItemInstanceRecord>& draug) {
    if (batchWindow->parent())
        return;
    succinctPanel->setPosition(SIFT_PANEL);
    succinctPanel->setData(draug);
    // Done on each opening, so a change in the player's rights shows the next time the panel
    // opens.
    succinctPanel->updateBatchButton();
    add(succinctPanel);
}

void DraugView::openBatchWindow(const Ref<ItemInstanceRecord>& draug) {
    remove(succinctPanel);
    batchWindow->setInfo(draug);
    addChildPanel(batchWindow);
}

bool DraugView::isRefining() const {
    return succinctPanel->parent() || batchWindow->parent();
}

void DraugView::refreshRefined(const Ref<ItemInstanceRecord>& draug) {
    // The parent is tested first, since a panel that was never opened has no draug to read. Bag
    // and index are compared rather than the record, so a new record for the same place replaces
    // the old one, while a draug at index 4 leaves a panel that shows index 5 alone.
    const auto isShown = [&](const auto& panel) {
        return panel->parent() && panel->draug()->bagId == draug->bagId && panel->draug()->index == draug->index;
    };
    if (isShown(succinctPanel))
        succinctPanel->setData(draug);
    if (isShown(batchWindow))
        batchWindow->setInfo(draug);
}

void DraugView::endRefining() {
    remove(succinctPanel);
    remove(batchWindow);
}
