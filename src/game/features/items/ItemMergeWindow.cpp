/*
 * Builds the merge window once and then fills it through its setters. The window decides nothing
 * about the merge: clicks on buttons and materials go out through mergeCallBack and
 * sourceCallBack. The texts of the result need its template, so setResult clears them and
 * resultHandler writes them when the template is there, which may be at once or later.
 */
#include "game/features/items/ItemMergeWindow.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/PanelIds.h"
#include "game/features/items/EquipMergeConstants.h"
#include "game/features/items/EquipUpgradeListItem.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/MergeMaterialCell.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

// The name is centred on this x: a text 100 wide starts at 271 - 50 = 221.
constexpr double MIDDLE = 271; // of what comes of the merge
constexpr double MERGE_X = 480, MERGE_X_BESIDE_QUICK = 550;

// Place 0 is the result and 1 to 6 are the materials, so a material's slot number is one higher
// than its index in materials_.
void prepare(ItemCell& cell, int place) {
    cell.packId = BagPackIds::MERGE;
    cell.slotIndex = place;
    cell.dragEnabled = false;
    cell.setState(ItemTypes::OPEN);
}

} // namespace

ItemMergeWindow::ItemMergeWindow()
    : result_(make<BagItemCell>()), name_(addText(*this, "MergeMetialUI.nameText")),
      nameAndGrade_(addText(*this, "MergeMetialUI.name_lvText")), props_(addText(*this, "MergeMetialUI.propText")),
      mergeBtn_(make<Button>(ResourceStore::getLang("mergeStart"))),
      quickBtn_(make<Button>(ResourceStore::getLang("mergeQuick"), ButtonLook::PLAIN)) {
    panelId = PanelIds::MERGE;
    const Ref<DisplayObject> below[] = {SkinResources::getRectShape("component_bg_rect", "merge_frame"),
                                        make<SkinBitmap>("merge_bg", "merge_bg"),
                                        make<SkinBitmap>("component_bg_line", "merge_line"),
                                        make<SkinBitmap>("component_grid_bg150", "resultMergeGridbg"),
                                        make<SkinBitmap>("component_grid_border150", "resultMergeGridbg")};
    // The texts were added by the initialisers above. Inserting the pictures at 0 to 4 puts them
    // behind those texts, in the order of this list.
    for (int i = 0; i < int(std::size(below)); ++i)
        addAt(below[i], i);
    prepare(*result_, 0);
    result_->setPosition(ResourceStore::getStyle("resultMergeGrid").place());
    add(result_);
    add(make<StyledLabel>("mergeNeed", "mergeNeed"));

    const StyleRecord cells = ResourceStore::getStyle("MergeMetialGrid");
    // At least 1, because the loop divides by it.
    const int inRow = std::max(cells.number("row"), 1);
    for (int i = 0; i < MATERIALS; ++i) {
        const auto cell = make<MergeMaterialCell>();
        prepare(*cell, i + 1);
        // Fills row by row: with 3 in a row, i = 4 lands in column 1 of row 1, both counted from
        // 0.
        cell->setPosition(cells.x + i % inRow * cells.w, cells.y + i / inRow * cells.h);
        cell->clickFun = {this, &ItemMergeWindow::onClickHandle};
        add(cell);
        materials_.push_back(cell);
    }

    mergeBtn_->setStyleName("mergeBtn");
    // The lambda looks up mergeCallBack when the button is clicked, so it may be set after the
    // window has been built.
    mergeBtn_->clickCallBack = {this, [this] { mergeCallBack(EquipMergeConstants::MERGE_TYPE_NORMAL); }};
    add(mergeBtn_);
    quickBtn_->setStyleName("quickBtn");
    quickBtn_->clickCallBack = {this, [this] { mergeCallBack(EquipMergeConstants::MERGE_TYPE_DIRECT); }};
    add(quickBtn_);
}

void ItemMergeWindow::setResult(const Ref<ItemInstanceRecord>& item) {
    // Cleared first, so that the former result's texts do not stay while the template is on its
    // way, or when there is no item.
    for (const Ref<BaseTextField>& text : {name_, nameAndGrade_, props_})
        text->setText("");
    // Must come before the template is asked for: a known template calls resultHandler at once,
    // and that reads the item from this cell.
    result_->setData(item);
    if (item)
        controllers().item().getItemTemplate(item->templateId, {this, &ItemMergeWindow::resultHandler});
}

void ItemMergeWindow::resultHandler(const Ref<ItemTemplateRecord>& kind) {
    const ItemInstanceRecord* item = result_->data();
    // An answer may come after another item has been set or the cell has been emptied. Such a late
    // one is ignored.
    if (!item || item->templateId != kind->templateId)
        return;
    const uint32_t colour = QualityColors::getColorByType(kind->color);
    const std::string name = Html::plain(kind->name);
    name_->singleLineHtml(Html::coloured(name, colour, FontSizes::FONT_SIZE_NORMAL));
    // The width is right only after the text has been set.
    name_->setX(MIDDLE - name_->width() / 2);
    const bool hasGrade = toInt(ItemInstanceRecord::getSpecProByKey(item, GamePropertyKeys::ENHANCE_LEVEL)) != 0;
    nameAndGrade_->singleLineHtml(Html::coloured(name, colour, FontSizes::FONT_SIZE_BIG) +
                                      (hasGrade ? "【" + EquipUpgradeListItem::gradeText(item) + "】" : ""),
                                  ResourceStore::getStyle("MergeMetialUI.name_lvText").w);
    // For other types the field stays empty, as setResult left it.
    if (kind->type == ItemTypes::EQUIP || kind->type == ItemTypes::DANYAO)
        props_->fitHtml(ItemTipView::getPropertyText(item->baseProps) +
                        (kind->type == ItemTypes::EQUIP ? "<br>" : "<br><br>") +
                        ItemTipView::getAddonAttrs(item->addonProps));
}

void ItemMergeWindow::setMaterial(int place, const Ref<ItemSourceRecord>& source, const Long64& ownerId) {
    // Places outside 0 to 5 are ignored.
    if (place >= 0 && place < MATERIALS)
        materials_[place]->setMaterial(source, ownerId);
}

bool ItemMergeWindow::isMaterialMissing() const {
    return std::ranges::any_of(materials_, &MergeMaterialCell::isMissing);
}

void ItemMergeWindow::setPrice(int price) {
    // A price above 0 means that something is missing, so the normal merge is blocked. At 0 it is
    // open again.
    mergeBtn_->setDisabled(price > 0);
    quickBtn_->tipText = ResourceStore::getHtmlLang("quickMerge", {price});
}

void ItemMergeWindow::setQuickVisible(bool visible) {
    quickBtn_->setVisible(visible);
    // Alone, the merge button stands at 480. With the quick button shown it moves to 550.
    mergeBtn_->setX(visible ? MERGE_X_BESIDE_QUICK : MERGE_X);
}

void ItemMergeWindow::onClickHandle(ItemCell& cell) {
    // The cast holds because the material cells are the ones given this handler, not the result
    // cell. A click on an empty place calls nobody.
    if (const Ref<ItemSourceRecord> source = static_cast<MergeMaterialCell&>(cell).material())
        sourceCallBack(*source);
}
