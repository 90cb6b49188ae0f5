/*
 * Shows one draug with its property lines, the price of a single refine and the buttons for one or
 * many. setData fills the panel; a lock toggled on a line goes out through lockCallBack and
 * changes the price at once; the sift button hands an offer to PriceQuestion. The price text and
 * the offer share locks_ and freeTimes_. setData must come before the lines or the sift button are
 * used, since their handlers dereference draug_.
 */
#include "game/features/draug/DraugSuccinctPanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/draug/DraugInfo.h"
#include "game/features/draug/DraugPropLine.h"
#include "game/features/draug/DraugSiftCost.h"
#include "game/features/draug/DraugSiftTypes.h"
#include "game/features/draug/DraugStoneCell.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/FeatureGate.h"

namespace {

constexpr int LINE_HEIGHT = 80;
constexpr int BTNSPACEWIDTH = 100;
constexpr int ALONE = 200; // from the button to the right edge, as long as the player has no right to batches

} // namespace

DraugSuccinctPanel::DraugSuccinctPanel()
    : cell_(make<DraugStoneCell>()), name_(BaseTextField::styled("draugSuccint_draugname")),
      cost_(BaseTextField::styled("draugSuccint_costText")),
      siftButton_(make<Button>("", "draug_succint", "draug_succint")),
      batchButton_(make<Button>("", "draug_succintBatch", "draug_succintBatch")) {
    const auto ground = make<SkinBitmap>("component_bg_sysPropBg", "draugSuccint_bg");
    DisplayUtil::drawRect(this, {0, 0, ground->width(), ground->height()}); // the window must not shine through
    add(ground);
    add(make<SkinBitmap>("draug_pricebg", "DraugSuccinct_pricebg"));
    add(make<SkinBitmap>("fateslot_cardBg", "draugSuccint_iconBg"));
    cell_->setState(ItemTypes::OPEN);
    cell_->dragEnabled = false;
    cell_->setPosition(ResourceStore::getStyle("draugSuccint_item").place());
    add(cell_);
    add(name_);

    const Point place = ResourceStore::getStyle("draugSuccint_itemArea").place();
    for (int i = 0; i < DraugInfo::MOST; ++i) {
        const auto line = make<DraugSuccinctPropLine>(i);
        line->setPosition(place + Point{0, double(i * LINE_HEIGHT)});
        line->lockCallBack = {this, &DraugSuccinctPanel::onLock};
        // draug_ is read when the callback runs, so lines built once serve whichever draug is set
        // later.
        line->activeCallBack = {this, [this] { activeCallBack(draug_->bagId, draug_->index); }};
        add(line);
        lines_.push_back(line);
    }

    add(cost_);
    for (const Ref<Button>& button : {siftButton_, batchButton_}) {
        button->setStyleName("draugSuccint_btn");
        button->glowOnPress = true;
    }
    siftButton_->clickCallBack = {this, &DraugSuccinctPanel::onSift};
    batchButton_->clickCallBack = {this, [this] { batchCallBack(); }};
    // The batch button is not added here, because updateBatchButton decides by the player's rights
    // whether it belongs in the panel.
    add(siftButton_);

    addButton(*this, "draugSuccint_closeBtn", "", {this, [this] { removeFromParent(); }},
              {"component_close_btn_light", "component_close_btn_up"});
}

void DraugSuccinctPanel::setData(const Ref<ItemInstanceRecord>& draug) {
    draug_ = draug;
    cell_->setData(draug);
    name_->singleLineHtml(DraugInfo::nameOf(draug), ResourceStore::getStyle("draugSuccint_draugname").w);
    centre(*name_, "draugSuccint_draugname");
    for (const Ref<DraugSuccinctPropLine>& line : lines_)
        line->setData(draug);
    // Counting the draug's own locks replaces a count that onLock had put ahead of the record.
    showCost(DraugInfo::countLocks(draug));
}

void DraugSuccinctPanel::showCost(int locks) {
    locks_ = locks;
    // Free times hide the price: with 2 left the text speaks of 2 free refines, with 0 it gives
    // the cost for this number of locks.
    cost_->fitHtml(freeTimes_ > 0 ? ResourceStore::getHtmlLang("draugSuccint_freeSuccinct", {freeTimes_})
                                  : DraugSiftCost::of(draug_, DraugSiftTypes::NORMALSIFT, locks).text());
}

void DraugSuccinctPanel::refreshCost() {
    if (draug_)
        showCost(locks_);
}

void DraugSuccinctPanel::setFreeTimes(int count) {
    freeTimes_ = count;
    refreshCost();
}

void DraugSuccinctPanel::updateBatchButton() {
    const double width = this->width();
    if (!FeatureGate::isVisable(FunctionRightIds::DRAUG_BATCH_SIFT)) {
        siftButton_->setX(width - siftButton_->width() - ALONE);
        return remove(batchButton_);
    }
    // Half of BTNSPACEWIDTH lies between the buttons and half at the right edge. In a panel 640
    // wide with buttons of 150 each, they start at 240 and 440, and 50 stay free at the edge.
    siftButton_->setX(width - siftButton_->width() - batchButton_->width() - BTNSPACEWIDTH);
    batchButton_->setX(siftButton_->x() + siftButton_->width() + BTNSPACEWIDTH / 2.0);
    add(batchButton_);
}

void DraugSuccinctPanel::onLock(int line, bool isLocked) {
    lockCallBack(draug_->bagId, draug_->index, line, isLocked, DraugSiftTypes::NORMALSIFT);
    // The record is counted as it was before the change, so the new lock is added by hand: from
    // two locks, setting one gives 3 and releasing one gives 1.
    showCost(DraugInfo::countLocks(draug_) + (isLocked ? 1 : -1));
}

void DraugSuccinctPanel::onSift() {
    PriceQuestion::ask(*this, {this, &DraugSuccinctPanel::sift});
}

Offer DraugSuccinctPanel::sift() const {
    Offer offer = DraugSiftCost::offer(*draug_, DraugSiftTypes::NORMALSIFT, locks_, siftCallBack);
    // With the free times in the subject, an offer made with one free refine left differs from one
    // made with none.
    offer.subject.push_back(freeTimes_);
    // A free refine is marked as costing no money and loses its question text; a paid one keeps
    // both.
    offer.costsMoney = freeTimes_ <= 0;
    if (freeTimes_ > 0)
        offer.question.clear();
    offer.neverAskKey = LocalSettingKeys::DRAUGSUCCINT;
    return offer;
}
