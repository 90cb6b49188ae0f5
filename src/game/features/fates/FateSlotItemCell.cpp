/*
 * Draws one fate in a cell: its icon, its name and level in the colour of its grade, and a tip on
 * a long press. setData() takes the fate and wipes the old texts, and onTemplateLoaded() fills
 * them in once the kind of fate is known. setState() picks the ground for a sealed, locked or open
 * cell, and tip() answers by that state when the cell holds no fate.
 */
#include "game/features/fates/FateSlotItemCell.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/base/Numbers.h"

namespace {

using Keys = GamePropertyKeys;

constexpr double CELL_WIDTH = 82;
constexpr double ICON_SCALE = 72.0 / 88; // the icons are drawn for cells of 88
// A name may be wider than the cell: one of the full 100 sticks out 9 on each side of the 82.
constexpr double NAME_WIDTH = 100;       // as far as from one cell to the next

} // namespace

FateSlotItemCell::FateSlotItemCell(int bagId, int slot)
    : nameText_(make<BaseTextField>()), levelText_(make<BaseTextField>()) {
    packId = bagId;
    slotIndex = slot;
    setTakesDoubleTap(true);
    iconImage->setStyleName("fateSlotItem_icon");
    iconImage->setScale(ICON_SCALE);
    nameText_->setStyleName("FateSlotItem_name");
    levelText_->setStyleName("FateSlotItem_level");
    add(nameText_);
    add(levelText_);
}

int FateSlotItemCell::level() const {
    return toInt(ItemInstanceRecord::getSpecProByKey(itemData, Keys::ENHANCE_LEVEL));
}

std::string FateSlotItemCell::nameHtml() const {
    return StringUtil::styleStr(Html::plain(itemName_), QualityColors::getFateColor(color_));
}

// A state other than FENG and SUO gets the default ground. The border for a selected cell is there
// for DEFAULT alone, so a sealed or locked cell has none.
void FateSlotItemCell::setState(int state) {
    ItemCell::setState(state);
    bgImage->setPicture(ResourceStore::getImgData(state == FENG  ? "fateslot_feng"
                                                  : state == SUO ? "fateslot_lock"
                                                                 : "fateslot_default"));
    selectBorder = state == DEFAULT ? SkinResources::selectBorder82 : nullptr;
}

void FateSlotItemCell::setData(ItemInstanceRecord* fate) {
    // Wiped before the base takes the new fate, so that the name and grade of the old one do not
    // stay while the new kind is unknown. Wiping afterwards could erase what the base call has
    // just brought.
    itemName_.clear();
    color_ = 0;
    nameText_->setText("");
    levelText_->setText("");
    ItemCell::setData(fate);
    hideCountText();
}

void FateSlotItemCell::onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) {
    iconImage->load(ResourcePaths::getItemIcon(kind->icon), {}, LoadConstants::ITEM_PRIORITY);
    itemName_ = kind->name;
    // itemData must be set here, since the grade depends on the fate itself as well as on its
    // kind. Name and colour come before showTexts(), which reads both.
    color_ = colorOf(*itemData, *kind);
    showTexts();
}

int FateSlotItemCell::colorOf(const ItemInstanceRecord& fate, const ItemTemplateRecord& kind) {
    // Two base properties or more make a fate GOLDEN, whatever the kind says: a kind of colour 3
    // counts as 6.
    return fate.baseProps.size() > 1 ? GOLDEN : kind.color;
}

void FateSlotItemCell::showTexts() {
    nameText_->fitText(itemName_, NAME_WIDTH);
    levelText_->fitText(ResourceStore::getLang("FateSlotItem_level", {level()}));
    for (const Ref<BaseTextField>& text : {nameText_, levelText_}) {
        text->setTextColor(QualityColors::getFateColor(color_));
        // Centred after the text is fitted, since the place depends on the new width.
        centre(*text, 0, CELL_WIDTH);
    }
}

void FateSlotItemCell::showLongPressTip() {
    ToolTip::showPos(tip(), this);
}

// The result is empty for an empty cell that is open or locked. A sealed one names the level that
// opens it: slot 3 gives 3 * 10 + 20 = 50.
std::string FateSlotItemCell::tip() const {
    if (!itemData) // a general's first sealed cell opens at level 20
        return state() == FENG ? ResourceStore::getLang("fateslot_fengtip", {slotIndex * 10 + 20}) : "";
    const uint32_t colour = QualityColors::getFateColor(color_);
    const std::string power = ItemInstanceRecord::getAddonProByKey(itemData, Keys::ITEM_BATTLE_FORCE);
    const std::string given = StringUtil::replace(ItemTipView::getPropertyText(itemData->baseProps), " ", "");
    std::string text = StringUtil::styleStr(Html::plain(itemName_ + " " + levelText_->text()), colour);
    // A fate without battle force gets no line for it, instead of a line with a gap.
    if (!power.empty())
        text += "<br>" + Html::coloured(ResourceStore::getLang("itemTip_fightPower", {power}), QualityColors::YELLOW);
    text += "<br>" + Html::coloured(given, QualityColors::YELLOW2);
    text += ResourceStore::getHtmlLang("fateexp", {ItemInstanceRecord::getSpecProByKey(itemData, Keys::CUR_EXP),
                                                   ItemInstanceRecord::getSpecProByKey(itemData, Keys::UPGRADE_EXP)});
    return text + ResourceStore::getHtmlLang("fateslotItemDesc");
}
