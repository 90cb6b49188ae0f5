/*
 * Draws one piece of equipment in two steps: setData keeps the record and asks for its template,
 * and onTemplate fills in name, grade and icon when that is there. The badge is separate from this
 * and follows setState, which the owner of the list calls. A tap is handed to clickCallBack, so
 * the row itself decides nothing about choosing or paying.
 */
#include "game/features/items/EquipUpgradeListItem.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

namespace {

constexpr double CELL = 88;
// Wider than the cell on purpose: a name of full width is centred at x = (88 - 140) / 2 = -26 and
// overhangs by 26 on both sides.
constexpr double NAME_WIDTH = 140; // the next piece begins 6 units further on
constexpr int LEVELS = 10;         // of one grade

} // namespace

EquipUpgradeListItem::EquipUpgradeListItem()
    : IconHeadItem("component_grid_bg88", "", "component_grid_border88", true),
      name_(BaseTextField::styled("upgrade_armlist_name")), level_(BaseTextField::styled("UpgradeArmItem_level")) {
    badge->setVisible(false);
    setVisible(false);
    add(name_);
    add(level_);
}

std::string EquipUpgradeListItem::gradeText(const ItemInstanceRecord* item) {
    const int level = toInt(ItemInstanceRecord::getSpecProByKey(item, GamePropertyKeys::ENHANCE_LEVEL));
    // Rounds up, so that the tenth level still belongs to its grade: level 20 gives grade 2 with
    // 10, and level 21 gives grade 3 with 1.
    const int grade = (level + LEVELS - 1) / LEVELS;
    return ResourceStore::getLang("upgrade_" + std::to_string(grade), {level % LEVELS == 0 ? LEVELS : level % LEVELS});
}

// Leaves the state alone, so a chosen row keeps its badge when a better record of the same piece
// comes in. Whoever puts another piece here has to reset the state first.
void EquipUpgradeListItem::setData(const Ref<ItemInstanceRecord>& item) {
    item_ = item;
    setVisible(bool(item));
    if (item)
        controllers().item().getItemTemplate(item->templateId, {this, &EquipUpgradeListItem::onTemplate});
    else
        head().destroy();
}

void EquipUpgradeListItem::onTemplate(const Ref<ItemTemplateRecord>& kind) {
    // The row may have been emptied or given another piece between the request and this answer,
    // which would then draw the wrong name and icon.
    if (!item_ || item_->templateId != kind->templateId)
        return;
    const uint32_t colour = QualityColors::getColorByType(kind->color);
    name_->singleLineHtml(Html::coloured(Html::plain(kind->name), colour, FontSizes::FONT_SIZE_SMALLL_BEST),
                          NAME_WIDTH);
    name_->setX((CELL - name_->width()) / 2);
    level_->fitText(gradeText(item_));
    level_->setX((CELL - level_->width()) / 2);
    loadIcon(ResourcePaths::getItemIcon(kind->icon));
}

void EquipUpgradeListItem::setState(State state) {
    // The window sets the state again every second, mostly to the same value; this spares the
    // badge a new skin and text each time.
    if (state == state_)
        return;
    state_ = state;
    badge->setVisible(state != INIT);
    if (state == INIT)
        return;
    badgeSkin().setBg(state == DISABLE ? "component_btn_card2" : "component_btn_card");
    // DISABLE has the same text as OK and differs by the skin alone.
    setBadgeText(ResourceStore::getLang(state == CD ? "upgrade_cding" : "upgrade_levup"));
}

void EquipUpgradeListItem::onClick() {
    DisplayUtil::bringToFront(this, SkinResources::depress);
    clickCallBack(*this);
}

void EquipUpgradeListItem::showLongPressTip() {
    ColorStateFilters::setColorState(this, ColorStateFilters::HIGHTLIGHT);
}

void EquipUpgradeListItem::hideLongPressTip() {
    ColorStateFilters::setColorState(this);
}

void EquipUpgradeListItem::destroy() {
    IconHeadItem::destroy();
    setState(INIT);
    name_->setText("");
    level_->setText("");
}
