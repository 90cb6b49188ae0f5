/*
 * Fills one reward row from a record and passes a tap on its button to the owner. The button reads
 * entryId_ at the moment of the tap, not when it is built, so the same row can be refreshed with
 * another entry and still claims the right one.
 */
#include "game/features/newactivity/NewActivityRewardRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "game/widgets/PrizeCells.h"

namespace {

constexpr int CELLS = 4, GAP = 2;
constexpr Point FIRST_CELL{140, 10};

} // namespace

NewActivityRewardRow::NewActivityRewardRow()
    : condition_(BaseTextField::styled("newactivity_tiaojianTF")), cells_(make<PrizeCells>(CELLS, CELLS, GAP)),
      claimBtn_(addButton(*this, "newactivity_lingBtn", "", {this, [this](Button&) { claimCallBack(entryId_); }})) {
    add(condition_);
    cells_->setPosition(FIRST_CELL);
    add(cells_);
    claimBtn_->disabledColor = claimBtn_->normalColor; // the words tell how the reward stands
}

void NewActivityRewardRow::refresh(const NewActivityEntryRecord& entry) {
    entryId_ = entry.id;
    condition_->fitHtml(entry.desc);
    cells_->setItems(entry.awardItems);
    applyBtnState(entry.awardState);
}

// Refresh ends here, and NewActivityWindow::markClaimed calls it alone, so a claim changes the
// button without touching text or items.
void NewActivityRewardRow::applyBtnState(int awardState) {
    claimBtn_->setDisabled(awardState != 0);
    claimBtn_->setText(ResourceStore::getLang(awardState == 1 ? "newactivity_yilingqu" : "newactivity_lingqujiangli"));
}
