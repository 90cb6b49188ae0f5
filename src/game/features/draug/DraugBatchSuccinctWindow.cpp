#include "game/features/draug/DraugBatchSuccinctWindow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/draug/DraugBatchResultRow.h"
#include "game/features/draug/DraugInfo.h"
#include "game/features/draug/DraugPropLine.h"
#include "game/features/draug/DraugSiftCost.h"
#include "game/features/draug/DraugSiftTypes.h"
#include "game/features/draug/DraugStoneCell.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/time/Tween.h"

namespace {

constexpr Point FIRST_LINE = {200, 10};
constexpr int LINE_WIDTH = 245;
constexpr int PROPS_BEFORE = 285, PROPS_AFTER = 60; // where the draug stands
constexpr double SECONDS = 0.5;

void centre(BaseTextField& text, const char* styleName) {
    const StyleRecord style = ResourceStore::getStyle(styleName);
    text.setX(style.x + (style.w - text.width()) / 2);
}

Ref<BaseTextField> addText(Sprite& area, const char* styleName, const char* key = "") {
    const auto text = BaseTextField::styled(styleName);
    if (*key) {
        text->singleLineHtml(ResourceStore::getHtmlLang(key));
        centre(*text, styleName);
    }
    area.add(text);
    return text;
}

} // namespace

DraugBatchSuccinctWindow::DraugBatchSuccinctWindow()
    : cell_(make<DraugStoneCell>()), name_(addText(*propArea_, "draugBatch_draugname")),
      cost_(addText(*askArea_, "draugBatch_costText")),
      results_(make<GridList>(&GridList::row<DraugBatchResultRow>, "draugBatch_scrollArea")),
      replace_(make<Button>(ResourceStore::getLang("draugBatch_replacebtn"), ButtonLook::PLAIN)) {
    setTitle(ResourceStore::getLang("draugBatchTitle"));

    propArea_->addAt(make<SkinBitmap>("draug_gridbg"), 0);
    cell_->setState(ItemTypes::OPEN);
    cell_->dragEnabled = false;
    cell_->setPosition(ResourceStore::getStyle("draugBatch_iconBg").place());
    propArea_->add(cell_);
    propArea_->add(name_);
    for (int i = 0; i < DraugInfo::MOST; ++i) {
        const auto line = make<DraugBatchPropLine>(i);
        line->setPosition(FIRST_LINE + Point{double(i * LINE_WIDTH), 0});
        line->lockCallBack = {this, &DraugBatchSuccinctWindow::onLock};
        propArea_->add(line);
        lines_.push_back(line);
    }
    propArea_->setPosition(ResourceStore::getStyle("draugBatch_propArea").place());
    add(propArea_);

    addText(*askArea_, "draugBatch_batchPrompt", "draugBatch_batch10");
    const auto prompt = addText(*askArea_, "draugBatch_batchPrompt", "draugBatch_batchPrompt");
    prompt->setY(prompt->y() + 25);
    const auto sift = make<Button>(ResourceStore::getLang("draugSuccint_btnBatch"), ButtonLook::WIDE_PLAIN);
    sift->setStyleName("draugBatch_btn");
    sift->clickCallBack = {this, &DraugBatchSuccinctWindow::onSift};
    askArea_->add(sift);
    add(askArea_);

    resultArea_->add(make<SkinBitmap>("component_bg_draug"));
    addText(*resultArea_, "draugBatch_noSelect", "draugBatch_noSelect");
    resultArea_->add(results_);
    const auto keep = make<Button>("", "draug_cancel", "draug_cancel");
    keep->glowOnPress = true;
    keep->setStyleName("draugBatch_retentionbtn");
    keep->clickCallBack = {this, &DraugBatchSuccinctWindow::onKeep};
    resultArea_->add(keep);
    resultArea_->setPosition(ResourceStore::getStyle("draugBatch_result").place());
    add(resultArea_);
    replace_->setStyleName("draugBatchSiftItem_cbx");
    replace_->clickCallBack = {this, &DraugBatchSuccinctWindow::onReplace};
    results_->clickItemCallBack = {this, [this](GridListItem& row) { row.add(replace_); }};
}

// ---- What it shows

void DraugBatchSuccinctWindow::setInfo(const Ref<ItemInstanceRecord>& draug) {
    draug_ = draug;
    cell_->setData(draug);
    name_->singleLineHtml(DraugInfo::nameOf(draug));
    centre(*name_, "draugBatch_draugname");
    for (const Ref<DraugBatchPropLine>& line : lines_)
        line->setData(draug);
    showCost(DraugInfo::countLocks(draug));
    hasResults_ = false;
    showPages();
}

void DraugBatchSuccinctWindow::showCost(int locks) {
    locks_ = locks;
    cost_->fitText(DraugSiftCost::of(draug_, DraugSiftTypes::BATCHSIFT, locks).text());
    centre(*cost_, "draugBatch_costText");
}

void DraugBatchSuccinctWindow::refreshCost() {
    showCost(locks_);
}

void DraugBatchSuccinctWindow::showResults(const std::vector<Ref<DraugColorPropsRecord>>& results) {
    hasResults_ = true;
    showPages();
    replace_->removeFromParent();
    results_->deselect();
    results_->recycleItems();
    for (const Ref<DraugColorPropsRecord>& result : results)
        results_->addItem(result, false);
    results_->reorderItems();
    results_->resetScroll();
    Tween::to(propArea_, SECONDS).y(PROPS_AFTER);
    resultArea_->setAlpha(0);
    Tween::to(resultArea_, SECONDS).alpha(1);
}

void DraugBatchSuccinctWindow::showPages() {
    Tween::stopAll(propArea_);
    propArea_->setY(PROPS_BEFORE);
    askArea_->setVisible(!hasResults_);
    resultArea_->setVisible(hasResults_);
    for (const Ref<DraugBatchPropLine>& line : lines_)
        line->disabled = hasResults_;
}

// ---- Touches

void DraugBatchSuccinctWindow::onLock(int line, bool isLocked) {
    lockCallBack(draug_->bagId, draug_->index, line, isLocked, DraugSiftTypes::BATCHSIFT);
    showCost(DraugInfo::countLocks(draug_) + (isLocked ? 1 : -1));
}

void DraugBatchSuccinctWindow::onSift() {
    const DraugSiftCost cost = DraugSiftCost::of(draug_, DraugSiftTypes::BATCHSIFT, locks_);
    PriceQuestion::ask(*this, cost.question(DraugSiftTypes::BATCHSIFT),
                       {this, [this, asked = draug_] {
                            if (ItemInstanceRecord::isSame(asked, draug_))
                                siftCallBack(draug_->bagId, draug_->index, DraugSiftTypes::BATCHSIFT);
                        }});
}

void DraugBatchSuccinctWindow::onReplace() {
    const GridListItem* chosen = results_->currentItem();
    if (const DraugColorPropsRecord* result = chosen ? static_cast<DraugColorPropsRecord*>(chosen->data()) : nullptr)
        saveCallBack(draug_->bagId, draug_->index, result->index);
}

void DraugBatchSuccinctWindow::onKeep() {
    PriceQuestion::ask(*this, ResourceStore::getLang("draugBatch_retention"), {this, [this] {
                                                                                   dropCallBack();
                                                                                   hasResults_ = false;
                                                                                   showPages();
                                                                               }});
}

void DraugBatchSuccinctWindow::hide() {
    if (!hasResults_)
        return leave();
    PriceQuestion::ask(*this, ResourceStore::getHtmlLang("draugBatch_closePanel"),
                       {this, &DraugBatchSuccinctWindow::leave});
}

void DraugBatchSuccinctWindow::leave() {
    hasResults_ = false;
    dropCallBack();
    WindowPanel::hide();
}
