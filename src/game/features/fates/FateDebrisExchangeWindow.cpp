/*
 * Lays out a fixed set of cards in a scrolling grid and fills them from a list of fates. The cards
 * are made once and only get new data later. At most one of them is the chosen card, and choosing
 * another hides the button of the one before.
 */
#include "game/features/fates/FateDebrisExchangeWindow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/scroll/ScrollList.h"
#include "game/config/PanelIds.h"
#include "game/features/fates/DebrisExchangeRow.h"

namespace {

constexpr int IN_LINE = 5;
constexpr Point STEP = {190, 270};
constexpr double TOP = 20;

} // namespace

FateDebrisExchangeWindow::FateDebrisExchangeWindow()
    : count_(addText(*this, "debris_num")), list_(make<ScrollList>("debris_itemContainer", this, false, true, true)) {
    panelId = PanelIds::DEBRIS;
    tips->fitText(ResourceStore::getLang("panel_tianming"));
    addText(*this, "debris_descTxt", "debris_descTxt");
    addText(*this, "debris_numTxt", "debris_numTxt");
    for (int i = 0; i < ITEMMAX; ++i) {
        const auto row = make<DebrisExchangeRow>();
        row->setPosition(STEP.x * (i % IN_LINE), TOP + STEP.y * (i / IN_LINE));
        row->clickCallBack = {this, &FateDebrisExchangeWindow::select};
        // The lambda looks up exchangeCallBack when the button is tapped, since the panel sets it
        // only after this constructor has run.
        row->exchangeCallBack = {this, [this](const Ref<ItemTemplateRecord>& fate) { exchangeCallBack(fate); }};
        list_->add(row);
        rows_.push_back(row);
    }
}

void FateDebrisExchangeWindow::updateDebrisNum(int count) {
    count_->fitText(std::to_string(count));
}

void FateDebrisExchangeWindow::fillTemplates(const std::vector<Ref<ItemTemplateRecord>>& fates) {
    // Cards past the end of the list are emptied; fates past the last card are not shown.
    for (size_t i = 0; i < rows_.size(); ++i)
        rows_[i]->setData(i < fates.size() ? fates[i] : nullptr);
}

void FateDebrisExchangeWindow::select(DebrisExchangeRow& row) {
    // The old button is hidden before the new one is shown, so a second tap on the same card
    // leaves its button visible.
    if (selectedItem_)
        selectedItem_->hideTip();
    selectedItem_ = &row;
    row.showExchangeButton();
}
