/*
 * Draws one place of the weapon: a cell, a name plate over its lower edge and the draug's lines
 * beside it. setItem blanks the texts and hands the draug to the cell; the texts return in
 * onTemplateLoaded, once the cell reports the template. The owner sets the cell's tap and drop
 * handlers.
 */
#include "game/features/draug/DraugEquipSlot.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/draug/DraugInfo.h"
#include "game/features/draug/DraugStoneCell.h"

namespace {

constexpr double CELL = 88;
constexpr double PLATE = 25;
constexpr double LINE = 29;
constexpr double GAP = 5;
constexpr int FIRST_LEVEL = 60, LEVELS = 20; // the first place opens at level 60, the others 20 levels apart

} // namespace

DraugEquipSlot::DraugEquipSlot(int place)
    : position(place), cell(make<DraugStoneCell>()), name_(make<BaseTextField>()) {
    cell->packId = BagPackIds::PET_FENGLING;
    cell->slotIndex = -position;
    cell->setState(ItemTypes::OPEN);
    cell->setTakesDoubleTap(true);
    cell->templateCallBack = {this, &DraugEquipSlot::onTemplateLoaded};
    cell->lockTipCallBack = {this, &DraugEquipSlot::lockTipCallBack};
    add(cell);
    // The plate covers the lowest 25 of the cell's 88, from y 63 down.
    DisplayUtil::drawRect(plate_, {0, CELL - PLATE, CELL, PLATE}, 0.6);
    name_->setStyleName("draugEquipItem_name");
    // Both are added after the cell, so they lie over its picture, and stay hidden until a
    // template is there.
    for (const Ref<DisplayObject>& above : {Ref<DisplayObject>(plate_), Ref<DisplayObject>(name_)}) {
        above->setVisible(false);
        add(above);
    }
    for (int i = 0; i < DraugInfo::MOST; ++i) {
        const auto line = BaseTextField::styled("draugEquipItem_pro");
        line->setY(i * LINE);
        add(line);
        lines_.push_back(line);
    }
}

ItemInstanceRecord* DraugEquipSlot::item() const {
    return cell->data();
}

void DraugEquipSlot::setItem(ItemInstanceRecord* draug) {
    for (const Ref<BaseTextField>& line : lines_)
        line->setText("");
    plate_->setVisible(false);
    name_->setVisible(false);
    cell->slotIndex = draug ? draug->index : -position; // an empty place is no slot of the bag
    // The cell gets its data last, so that the hiding above cannot undo what onTemplateLoaded
    // shows.
    cell->setData(draug);
}

void DraugEquipSlot::onTemplateLoaded(const Ref<ItemTemplateRecord>&) {
    plate_->setVisible(true);
    name_->setVisible(true);
    name_->singleLineHtml(DraugInfo::nameOf(item()), CELL);
    // The name rests on the cell's lower edge: a text 20 high is put at y 68.
    name_->setY(CELL - name_->height());
    centre(*name_, 0, CELL);
    const bool isLeft = position <= 3;
    for (int i = 0; i < DraugInfo::MOST; ++i) {
        lines_[size_t(i)]->singleLineHtml(DraugInfo::text(item(), i));
        // Lines point inwards from both columns. Left places have them start at x 93; at right
        // places they end 5 before the cell, so a text 100 wide is put at x -105.
        lines_[size_t(i)]->setX(isLeft ? CELL + GAP : -lines_[size_t(i)]->width() - GAP);
    }
}

void DraugEquipSlot::lockTipCallBack() {
    // Place 1 gives level 60, place 3 gives 60 + 2 * 20 = 100 and place 6 gives 160.
    ToolTip::show(ResourceStore::getHtmlLang("draugEquip_lockTip", {FIRST_LEVEL + (position - 1) * LEVELS}));
}
