/*
 * Runs a batch in two pages that share the draug's area: one asks and shows the price, the other
 * lists the outcomes. setInfo must come first, since the price, the locks and the requests all use
 * draug_. hasResults_ decides which page is visible, whether locks can be changed and whether
 * closing needs a question. Requests leave through the callbacks, and showResults brings the
 * outcomes in.
 */
#include "game/features/draug/DraugBatchSuccinctWindow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/draug/DraugBatchResultRow.h"
#include "game/features/draug/DraugInfo.h"
#include "game/features/draug/DraugPropLine.h"
#include "game/features/draug/DraugSiftCost.h"
#include "game/features/draug/DraugSiftTypes.h"
#include "game/features/draug/DraugStoneCell.h"
#include "runtime/time/Tween.h"

namespace {

constexpr Point FIRST_LINE = {200, 10};
constexpr int LINE_WIDTH = 245;
constexpr int PROPS_BEFORE = 285, PROPS_AFTER = 60; // where the draug stands on either page
constexpr double SECONDS = 0.5;

// In the middle of the place that its style gives it.
Ref<BaseTextField> addPrompt(Sprite& area, const std::string& style, const std::string& key) {
    const Ref<BaseTextField> text = addText(area, style);
    text->singleLineHtml(ResourceStore::getHtmlLang(key));
    centre(*text, style);
    return text;
}

} // namespace

// The texts are added to propArea_ and askArea_ during initialization, so those two must stay
// declared before name_ and cost_ in the class.
DraugBatchSuccinctWindow::DraugBatchSuccinctWindow()
    : cell_(make<DraugStoneCell>()), name_(addText(*propArea_, "draugBatch_draugname")),
      cost_(addText(*askArea_, "draugBatch_costText")),
      results_(make<GridList>([this] { return makeRow(); }, "draugBatch_scrollArea")) {
    setTitle(ResourceStore::getLang("draugBatchTitle"));

    // name_ is already in the area, so the background goes in at index 0 to lie beneath it.
    propArea_->addAt(make<SkinBitmap>("draug_gridbg"), 0);
    cell_->setState(ItemTypes::OPEN);
    cell_->dragEnabled = false;
    cell_->setPosition(ResourceStore::getStyle("draugBatch_iconBg").place());
    propArea_->add(cell_);
    // Adding the name a second time brings it in front of the background and the cell.
    propArea_->add(name_);
    for (int i = 0; i < DraugInfo::MOST; ++i) {
        const auto line = make<DraugBatchPropLine>(i);
        // The first line stands at x 200, the second at 445, and so on in steps of 245.
        line->setPosition(FIRST_LINE + Point{double(i * LINE_WIDTH), 0});
        line->lockCallBack = {this, &DraugBatchSuccinctWindow::onLock};
        propArea_->add(line);
        lines_.push_back(line);
    }
    propArea_->setPosition(ResourceStore::getStyle("draugBatch_propArea").place());
    add(propArea_);

    addPrompt(*askArea_, "draugBatch_batchPrompt", "draugBatch_batch10");
    const auto prompt = addPrompt(*askArea_, "draugBatch_batchPrompt", "draugBatch_batchPrompt");
    prompt->setY(prompt->y() + 25);
    addButton(*askArea_, "draugBatch_btn", "draugSuccint_btnBatch", {this, &DraugBatchSuccinctWindow::onSift},
              ButtonLook::WIDE_PLAIN);
    add(askArea_);

    resultArea_->add(make<SkinBitmap>("component_bg_draug"));
    addPrompt(*resultArea_, "draugBatch_noSelect", "draugBatch_noSelect");
    resultArea_->add(results_);
    addButton(*resultArea_, "draugBatch_retentionbtn", "", {this, &DraugBatchSuccinctWindow::onKeep},
              {"draug_cancel", "draug_cancel"})
        ->glowOnPress = true;
    resultArea_->setPosition(ResourceStore::getStyle("draugBatch_result").place());
    add(resultArea_);
}

Ref<GridListItem> DraugBatchSuccinctWindow::makeRow() {
    const auto row = make<DraugBatchResultRow>();
    // draug_ is read when the button is tapped, so a row made earlier still names the draug shown
    // now. The outcome is named by its index in the server's list, not by its row.
    row->takeCallBack = {this, [this](const DraugColorPropsRecord& outcome) {
                             saveCallBack(draug_->bagId, draug_->index, outcome.index);
                         }};
    return row;
}

// ---- What the window shows

void DraugBatchSuccinctWindow::setInfo(const Ref<ItemInstanceRecord>& draug) {
    draug_ = draug;
    cell_->setData(draug);
    name_->singleLineHtml(DraugInfo::nameOf(draug), ResourceStore::getStyle("draugBatch_draugname").w);
    centre(*name_, "draugBatch_draugname");
    for (const Ref<DraugBatchPropLine>& line : lines_)
        line->setData(draug);
    showCost(DraugInfo::countLocks(draug));
    // The outcomes are only forgotten here. dropCallBack is not called, unlike in onKeep and
    // leave.
    hasResults_ = false;
    showPages();
}

void DraugBatchSuccinctWindow::showCost(int locks) {
    // The count is kept so that refreshCost and sift work with the same number of locks as the
    // price on show.
    locks_ = locks;
    cost_->fitText(DraugSiftCost::of(draug_, DraugSiftTypes::BATCHSIFT, locks).text());
    centre(*cost_, "draugBatch_costText");
}

void DraugBatchSuccinctWindow::refreshCost() {
    showCost(locks_);
}

void DraugBatchSuccinctWindow::showResults(const std::vector<Ref<DraugColorPropsRecord>>& results) {
    hasResults_ = true;
    // This sets the area back to its starting height, so it must come before the tween that moves
    // it from 285 up to 60.
    showPages();
    results_->deselect();
    results_->recycleItems();
    for (const Ref<DraugColorPropsRecord>& result : results)
        results_->addItem(result, false);
    results_->reorderItems();
    results_->resetScroll();
    Tween::to(propArea_, SECONDS).y(PROPS_AFTER);
    resultArea_->setAlpha(0);
    Tween::to(resultArea_, SECONDS).alpha(1);
    TapVeil::cover(*resultArea_); // the player may have meant the page before
}

void DraugBatchSuccinctWindow::showPages() {
    // A slide from showResults may still be running and would carry the area away from the height
    // set next.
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
    // The count starts from the draug's own locks, which do not yet hold this change: with one
    // line locked, locking another gives 2, and unlocking the one gives 0.
    showCost(DraugInfo::countLocks(draug_) + (isLocked ? 1 : -1));
}

void DraugBatchSuccinctWindow::onSift() {
    // The question gets the function and not a finished offer, so the offer is made from draug_
    // and locks_ as they are when it is called.
    PriceQuestion::ask(*this, {this, &DraugBatchSuccinctWindow::sift});
}

Offer DraugBatchSuccinctWindow::sift() const {
    return DraugSiftCost::offer(*draug_, DraugSiftTypes::BATCHSIFT, locks_, siftCallBack);
}

void DraugBatchSuccinctWindow::onKeep() {
    // Only a confirmed question drops the outcomes. The window then stays open and returns to the
    // asking page, ready for another batch.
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
    // This is called on each way out, even when no outcomes were listed, so the receiver must
    // expect it without a batch.
    dropCallBack();
    // The base class is called by name. The window's own hide would find no outcomes, call leave
    // again and never end.
    WindowPanel::hide();
}
