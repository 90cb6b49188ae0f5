#include "game/features/newactivity/NewActivityRewardRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/widgets/PrizeCells.h"

namespace {

constexpr int NUM = 4, GAP = 2; // of the cells
constexpr Point CELLS{140, 10};

} // namespace

NewActivityRewardRow::NewActivityRewardRow()
    : condition_(BaseTextField::styled("newactivity_tiaojianTF")), cells_(make<PrizeCells>(NUM, NUM, GAP)),
      claimBtn_(make<Button>()) {
    add(condition_);
    cells_->setPosition(CELLS);
    add(cells_);
    claimBtn_->setStyleName("newactivity_lingBtn");
    claimBtn_->clickCallBack = {this, [this] { claimCallBack(entryId_); }};
    add(claimBtn_);
}

void NewActivityRewardRow::refresh(const NewActivityRecord::Entry& entry) {
    entryId_ = entry.id;
    condition_->fitHtml(entry.desc);
    cells_->setItems(entry.awardItems);
    applyBtnState(entry.awardState);
}

void NewActivityRewardRow::applyBtnState(int awardState) {
    claimBtn_->setDisabled(awardState != 0);
    claimBtn_->setText(ResourceStore::getLang(awardState == 1 ? "newactivity_yilingqu" : "newactivity_lingqujiangli"));
}
