/*
 * Draws one line of a draug in two forms, one for single refines and one for batches. setData is
 * the way in for both: it stores the draug and derives texts, lock and visibility from it through
 * DraugInfo. Taps change nothing in the draug; they call lockCallBack or activeCallBack, and the
 * line follows when setData is called with the changed draug.
 */
#include "game/features/draug/DraugPropLine.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/CheckBox.h"
#include "core/utils/Html.h"
#include "game/features/draug/DraugInfo.h"

namespace {

std::string grey(const std::string& html) {
    return Html::coloured(html, QualityColors::GRAY);
}

} // namespace

DraugPropLine::DraugPropLine(int number)
    : line(number), ground(make<SkinBitmap>("draug_inputBg")), text(make<BaseTextField>()) {
    // The ground goes in first to lie at the bottom. The derived classes add their lock or state
    // after it.
    add(ground);
    add(text);
}

void DraugPropLine::setData(const Ref<ItemInstanceRecord>& item) {
    draug = item;
}

// ---- Single refines

DraugSuccinctPropLine::DraugSuccinctPropLine(int number)
    : DraugPropLine(number), lockBox_(make<CheckBox>(ResourceStore::getLang("draugSuccintItem_checkbox"))) {
    text->setStyleName("draugSuccintItem_showText");
    lockBox_->setStyleName("draugSuccintItem_checkbox");
    lockBox_->clickCallBack = {this, &DraugSuccinctPropLine::onLockClick};
    add(lockBox_);
}

void DraugSuccinctPropLine::setData(const Ref<ItemInstanceRecord>& item) {
    DraugPropLine::setData(item);
    const bool isActive = DraugInfo::isActive(draug, line);
    // The box is hidden where the lock cannot change, such as on a sleeping line or the sole
    // active one.
    lockBox_->setVisible(DraugInfo::canLock(draug, line));
    lockBox_->setSelected(DraugInfo::isLocked(draug, line));
    text->singleLineHtml(isActive ? DraugInfo::textWithRange(draug, line)
                                  : grey(ResourceStore::getHtmlLang("draugSuccintItem_costTip")));
}

void DraugSuccinctPropLine::onLockClick() {
    // The box has already switched itself at the tap, so it holds the wish. It is set back until
    // the server agrees: on an open line it reads true, returns to false, and true is reported.
    const bool isLocked = lockBox_->selected();
    lockBox_->setSelected(!isLocked);
    lockCallBack(line, isLocked);
}

void DraugSuccinctPropLine::onClick() {
    PriceQuestion::ask(*this, {this, &DraugSuccinctPropLine::activation});
}

// The server wakes the draug's next line, whichever was tapped.
Offer DraugSuccinctPropLine::activation() const {
    // A line that is awake has nothing to buy, so a tap on it offers nothing.
    if (!draug || DraugInfo::isActive(draug, line))
        return Offer::none();
    // The number of awake lines is part of the subject, so it changes from {id, 1} to {id, 2} once
    // the second line has woken.
    return {.question = ResourceStore::getHtmlLang("draugSuccintItem_activeAlert"),
            .pay = activeCallBack,
            .subject = {DraugInfo::idOf(draug), draug->baseProps.size()},
            .costsMoney = false};
}

// ---- Batches

DraugBatchPropLine::DraugBatchPropLine(int number) : DraugPropLine(number), state_(make<BaseTextField>()) {
    text->setStyleName("draugBatchItem_showText");
    state_->setStyleName("draugBatch_stateText");
    state_->setAlpha(0.6);
    add(state_);
}

void DraugBatchPropLine::setData(const Ref<ItemInstanceRecord>& item) {
    DraugPropLine::setData(item);
    const bool isActive = DraugInfo::isActive(draug, line);
    // A lock bit is regarded for an awake line alone. A sleeping line still gets the locked ground
    // below, but through isActive.
    const bool isLocked = isActive && DraugInfo::isLocked(draug, line);
    ground->setBg(isActive && !isLocked ? "draug_batchopen" : "draug_batchlock");
    text->singleLineHtml(isActive ? DraugInfo::text(draug, line)
                                  : grey(ResourceStore::getLang("draugSuccint_noactive")));
    // Has to follow the new text, whose height it uses.
    text->setY((ground->height() - text->height()) / 2);
    centre(*text, *ground);
    state_->setVisible(DraugInfo::canLock(draug, line));
    state_->fitText(ResourceStore::getLang(isLocked ? "draugBatch_lock" : "draugSuccint_stateopen"));
    centre(*state_, *ground);
}

void DraugBatchPropLine::onClick() {
    // Reports the opposite of the lock that the draug has now.
    if (!disabled && DraugInfo::canLock(draug, line))
        lockCallBack(line, !DraugInfo::isLocked(draug, line));
}
