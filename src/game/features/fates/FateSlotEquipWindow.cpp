/*
 * Lays out the general with his fate cells on the left and the bag of fates on the right. Both
 * sides use the same kind of cell, made once in the constructor and kept in two lists where the
 * position equals the slot. Taps, drops and buttons leave through callbacks, and data comes back
 * through updateCell, setCapacity, updatePetInfo and loadFigure. Whether a cell is open and what
 * lies in it are set separately, and findFreeCell looks at both.
 */
#include "game/features/fates/FateSlotEquipWindow.h"

#include "core/config/FontSizes.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StyledSprite.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/tutor/TutorTargets.h"

#include <algorithm>

namespace {

constexpr double NAME_WIDTH = 280; // up to the button beside it
constexpr Rect GENERAL_AREA = {12, 60, 527, 526};
constexpr Rect BAG_AREA = {548, 60, 400, 526};
constexpr double FEET = 451; // the general's

constexpr Point CELL_SIZE = {82, 124};
constexpr Point BAG_GAP = {45, 60};
constexpr Point BESIDE_HIM[] = {{33, 210}, {435, 210}};
constexpr Point BELOW_HIM = {33, 403};

// Slots 0 and 1 stand at his sides, the others in a row below with a step of 82 + 18 = 100: slot 2
// is at x 33, slot 3 at x 133, both at y 403.
Point placeOfPetCell(int slot) {
    return slot < 2 ? BESIDE_HIM[slot] : Point{BELOW_HIM.x + (slot - 2) * (CELL_SIZE.x + 18), BELOW_HIM.y};
}

// The bag has two rows, and is filled column by column.
Point placeOfBagCell(int slot) {
    // Slot 0 is at (30, 70), slot 1 below it at (30, 254), slot 2 in the next column at (157, 70).
    // The whole-number division makes two slots share a column. The places count from the scroll
    // list, not from the window.
    return {30 + slot / 2 * (CELL_SIZE.x + BAG_GAP.x), 70 + slot % 2 * (CELL_SIZE.y + BAG_GAP.y)};
}

// The general's picture. A tap on it chooses another general.
class ClickableImage : public Sprite, public IClickable {
public:
    ClickableImage(const Ref<LoadImage>& image, const Callback<void()>& tapped) : tapped_(tapped) { add(image); }
    void onClick() override { tapped_(); }

private:
    const Callback<void()> tapped_;
};

// The number of the general's fates. As long as it is held, it says what it means.
class ClickableTipArea : public Sprite, public ILongPressTip {
public:
    void showLongPressTip() override { ToolTip::showPos(ResourceStore::getHtmlLang("fatSlotUI.desc"), this); }
    void hideLongPressTip() override { ToolTip::hide(); }
};

} // namespace

FateSlotEquipWindow::FateSlotEquipWindow()
    : figure_(make<LoadImage>()), petName_(BaseTextField::styled("fatSlotUI.petName")),
      fateValue_(BaseTextField::styled("fatSlotUI.ftxt")),
      bagList_(make<ScrollList>("fatSlotUI.sbContainer", this, true, true, true)) {
    panelId = PanelIds::FATSLOT;
    modal = false;
    setTitle(ResourceStore::getLang("fatSlotUI.title"));
    tips->fitText(ResourceStore::getLang("panel_tianming"));
    addScaledBg("component_bg_rect", GENERAL_AREA);
    addScaledBg("component_bg_rect", BAG_AREA);
    add(make<SkinBitmap>("component_bg_vline", "fatesolt_bgHLine"));
    addGeneralArea();
    addBagArea();
    offerTargets();
}

void FateSlotEquipWindow::addGeneralArea() {
    add(make<SkinBitmap>("fateslot_petBG", "fatSlotUI.humanModelBg"));
    // The callback is wrapped in a lambda so that it is looked up at the tap, and may be assigned
    // after the window has been built. The other callbacks here work the same way.
    add(make<ClickableImage>(figure_, Callback<void()>{this, [this] { chooseCallBack(); }}));
    add(petName_);
    addButton(*this, "fatSlotUI.selecteBtn", "fatSlotUI.selecteTxt", {this, [this] { chooseCallBack(); }},
              {"component_bg_changebg", "component_bg_changebg"});
    addFateValue();
    for (int slot = 0; slot < PET_CELL_COUNT; ++slot) {
        // The general's cells start closed as FENG, the bag's as SUO; setCapacity opens them.
        petItemList_.push_back(makeCell(BagPackIds::PET_FATESLOT, slot, Cell::FENG));
        petItemList_.back()->setPosition(placeOfPetCell(slot));
        add(petItemList_.back());
    }
}

void FateSlotEquipWindow::addFateValue() {
    // Background, icon and number share one area, so that holding any of them brings up the same
    // tip.
    const auto area = make<ClickableTipArea>();
    area->add(make<SkinBitmap>("fateslot_num", "fatSlotUI.ftxtBg"));
    area->add(make<SkinBitmap>("fateslot_icon1", "fatSlotUI.ficon"));
    area->add(fateValue_);
    add(area);
}

void FateSlotEquipWindow::addBagArea() {
    // The list was made with this window as its parent before the backgrounds were added, so it
    // has to be lifted above them.
    bagList_->bringToFront();
    for (int slot = 0; slot < BAG_CELL_COUNT; ++slot) {
        const Ref<Cell> cell = makeCell(BagPackIds::FATESLOT, slot, Cell::SUO);
        // A single tap is wired here for bag cells alone; drops and double taps are wired in
        // makeCell for both sides.
        cell->clickFun = {this, [this](ItemCell& tapped) { clickCallBack(static_cast<Cell&>(tapped)); }};
        cell->setPosition(placeOfBagCell(slot));
        bagList_->add(cell);
        bagItemList_.push_back(cell);
    }
    addButton(*this, "fatSlotUI.tanButton", "tanButton", {this, [this] { huntCallBack(); }});
    addButton(*this, "fatSlotUI.heButton", "heButton", {this, [this] { swallowCallBack(); }});
    addText(*this, "fatSlotUI.operaDescLabel", "fatSlotUI.dragDesc");
}

Ref<FateSlotItemCell> FateSlotEquipWindow::makeCell(int bagId, int slot, int state) {
    const auto cell = make<Cell>(bagId, slot);
    cell->setState(state);
    cell->dropFun = {this, [this](ItemCell& target, ItemCell& dragged) {
                         putCallBack(static_cast<Cell&>(target), static_cast<Cell&>(dragged));
                     }};
    cell->doubleClickFun = {this, [this](ItemCell& tapped) { doubleClickCallBack(static_cast<Cell&>(tapped)); }};
    return cell;
}

void FateSlotEquipWindow::offerTargets() {
    TutorTargets::offer(TutorTargets::FATE_ITEM, {this, [this] {
                                                      // There is no target while the first bag cell is
                                                      // empty.
                                                      const auto& first = bagItemList_.front();
                                                      return first->data() ? first.get() : nullptr;
                                                  }});
    TutorTargets::offer(TutorTargets::FATE_SLOT, {this, [this] { return petItemList_.front().get(); }});
    TutorTargets::offer(TutorTargets::FATE_CLOSE, {this, [this] { return closeBtn.get(); }});
}

// ---- The general

void FateSlotEquipWindow::loadFigure(const std::string& path) {
    // The previous picture is dropped first; placeFigure runs when the new one has loaded, since
    // its size is needed to place it.
    figure_->destroy();
    figure_->load(path, {this, &FateSlotEquipWindow::placeFigure});
}

// The general stands in the middle. The empty part of his picture does not count.
void FateSlotEquipWindow::placeFigure() {
    // Trimming has to come before measuring. A trimmed figure 227 wide and 400 high lands at x 12
    // + (527 - 227) / 2 = 162 and y 451 - 400 = 51, with its lower edge on FEET.
    figure_->setPicture(DisplayUtil::clearTransparent(figure_->picture()));
    figure_->setPosition(GENERAL_AREA.x + (GENERAL_AREA.width - figure_->width()) / 2, FEET - figure_->height());
}

void FateSlotEquipWindow::updatePetInfo(const std::string& name, const std::string& fateValue) {
    petName_->fitText(name, NAME_WIDTH);
    centre(*petName_, GENERAL_AREA.x, GENERAL_AREA.right());
    fateValue_->fitText(fateValue);
}

// Empties the cells but leaves them open or closed as they were.
void FateSlotEquipWindow::clearGeneralCells() {
    for (const Ref<Cell>& cell : petItemList_)
        cell->setData(nullptr);
}

// ---- Cells

const FateSlotEquipWindow::Cells& FateSlotEquipWindow::cellsOf(int bagId) const {
    // Any bag id other than FATESLOT means the general's cells.
    return bagId == BagPackIds::FATESLOT ? bagItemList_ : petItemList_;
}

// A slot outside the list is ignored, and a null fate empties the cell.
void FateSlotEquipWindow::updateCell(int bagId, int slot, ItemInstanceRecord* fate) {
    const Cells& cells = cellsOf(bagId);
    if (slot >= 0 && size_t(slot) < cells.size())
        cells[size_t(slot)]->setData(fate);
}

// A count of 3 opens slots 0 to 2 and closes the rest; 0 closes them all, and a count beyond the
// list opens them all. What lies in the cells is not touched.
void FateSlotEquipWindow::setCapacity(int bagId, int count) {
    const int closed = bagId == BagPackIds::FATESLOT ? Cell::SUO : Cell::FENG;
    for (const Ref<Cell>& cell : cellsOf(bagId))
        cell->setState(cell->slotIndex < count ? Cell::DEFAULT : closed);
}

// Gives the lowest slot that is both open and empty, or null if there is none. Closed cells are
// empty too, so the state has to be checked as well.
Ref<FateSlotItemCell> FateSlotEquipWindow::findFreeCell(int bagId) const {
    const Cells& cells = cellsOf(bagId);
    const auto free = std::ranges::find_if(
        cells, [](const Ref<Cell>& cell) { return cell->state() == Cell::DEFAULT && !cell->data(); });
    return free == cells.end() ? nullptr : *free;
}
