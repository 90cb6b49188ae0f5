/*
 * Lays out the fragments in a grid and works out from their counts which exchange is on offer.
 * setBagCounts writes the counts into the cells, and the offer, the spares and the list from
 * counts are all read back from there. To learn which cells have gained, risenCells must be asked
 * before setBagCounts stores the new numbers.
 */
#include "game/features/eudemon/hunt/EudemonFragmentBoard.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/TipArea.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/txt/BaseTextField.h"

#include <algorithm>

using Constants = EudemonConstants;

namespace {

constexpr int OVERLAP = 2; // px that neighbouring cells share
constexpr int LABEL_GAP = 5;
constexpr int FLASH = 30; // where a token arrives in its cell
constexpr double FLASH_SCALE = 0.5;

std::string tipOf(EudemonHuntGridCell& cell) {
    // The first fragment of a cell is not spare: a count of 3 leaves 2. The lower bound keeps an
    // empty cell at 0 instead of -1.
    const int kind = EudemonFragmentBoard::kindOf(cell), spare = std::max(cell.count() - 1, 0);
    const std::string souls = Constants::getHunNameByType(kind);
    return ResourceStore::getHtmlLang(cell.count() > 0 ? "EudemonPanel_canjuanTips" : "EudemonPanel_canjuanTips2",
                                      {cell.index + 1, Constants::getEudemonColorNameByColorType(kind), spare, souls,
                                       Constants::getHunCountsByType(kind, spare), souls});
}

} // namespace

int EudemonFragmentBoard::kindOf(const EudemonHuntGridCell& cell) {
    // The smaller coordinate decides, so kind 1 fills the whole first row and column, and the cell
    // at row 2, column 4 is of kind 3.
    return std::min(cell.row(), cell.column()) + 1;
}

EudemonFragmentBoard::EudemonFragmentBoard() : offer_(make<BaseTextField>()) {
    layer_->setPosition(ResourceStore::getStyle("EudemonPanel_leftGridLayout").place());
    add(layer_);
    for (int i = 0; i < Constants::MAPGRIDS_NUM; ++i) {
        const auto cell = make<EudemonHuntGridCell>(i);
        cell->setPosition(cell->column() * (cell->width() - OVERLAP), cell->row() * (cell->height() - OVERLAP));
        // Kinds above SHENHUN share its icon, while the tip still uses the uncapped kind.
        cell->setTypeIcon("eudemon_hunicon" + std::to_string(std::min(kindOf(*cell), Constants::SHENHUN)));
        cell->setCount(0);
        cell->clickCallBack = {this, [this](EudemonHuntGridCell& tapped) { cellCallBack(tapped.index); }};
        cell->tipCallBack = &tipOf;
        layer_->add(cell);
        cells_[size_t(i)] = cell;
    }

    const auto label = make<StyledLabel>("EudemonPanel_exchangeLabel", "EudemonPanel_exchangeLabel");
    offer_->setStyleName("EudemonPanel_exchangeTxt");
    // The text width is multiplied by the label's scale to find where its visible text ends.
    offer_->setX(label->x() + label->textWidth() * label->scaleX() + LABEL_GAP);
    const auto offerArea = make<TipArea>();
    offerArea->add(label);
    offerArea->add(offer_);
    // Both texts are read when the pointer arrives, so the tip follows later changes of the offer.
    offerArea->overCallBack = {this, [this, label] { ToolTip::show(label->text() + ": " + offer_->text()); }};
    offerArea->outCallBack = &ToolTip::hide;
    add(offerArea);

    const auto invite = addButton(*this, "EudemonPanel_exchangeEudemon", "EudemonPanel_exchangeEudemon",
                                  {this, [this](Button&) { exchangeCallBack(); }});
    invite->tipText = ResourceStore::getLang("EudemonPanel_exchangeEudemonTip");
    const auto give = addButton(*this, "EudemonPanel_exchangeHun", "EudemonPanel_exchangeHun",
                                {this, [this](Button&) { exchangeHunCallBack(); }}, ButtonLook::PLAIN);
    give->tipText = ResourceStore::getHtmlLang("EudemonPanel_exchangeHunTip");
}

void EudemonFragmentBoard::setBagCounts(const std::vector<int>& counts) {
    // A shorter list leaves the remaining cells as they are, and surplus numbers are ignored.
    for (size_t i = 0; i < std::min(counts.size(), cells_.size()); ++i)
        cells_[i]->setCount(counts[i]);
    showOffer();
}

std::vector<int> EudemonFragmentBoard::risenCells(const std::vector<int>& counts) const {
    std::vector<int> risen;
    // Compares with the counts still on the board. Cells that stay equal or fall are left out.
    for (size_t i = 0; i < std::min(counts.size(), cells_.size()); ++i)
        if (counts[i] > cells_[i]->count())
            risen.push_back(int(i));
    return risen;
}

void EudemonFragmentBoard::showOffer() {
    // Tests the square of this side in the upper left corner. Cells outside it pass at once, so
    // side 2 depends on just four cells.
    const auto isFull = [this](int side) {
        return std::ranges::all_of(cells_, [side](const Ref<EudemonHuntGridCell>& cell) {
            return cell->row() >= side || cell->column() >= side || cell->count() > 0;
        });
    };
    int side = 0;
    // Each square contains the smaller ones, so the search can stop at the first that is not full.
    // With three rows and columns filled but not the fourth, side is 3 and the text key ends in 2.
    while (side < EudemonHuntGridCell::ROW && isFull(side + 1))
        ++side;
    hasOffer_ = side > 0;
    offer_->fitHtml(hasOffer_ ? ResourceStore::getHtmlLang("EudemonPanel_exchangeTxt" + std::to_string(side - 1))
                              : ResourceStore::getLang("convoyboattip_none"));
}

bool EudemonFragmentBoard::hasSpares() const {
    // Two are needed for a spare, in step with tipOf, which sets the first one aside.
    return std::ranges::any_of(cells_, [](const Ref<EudemonHuntGridCell>& cell) { return cell->count() >= 2; });
}

Value::List EudemonFragmentBoard::counts() const {
    Value::List counts;
    // The order is that of the cell indices, the same that setBagCounts expects.
    for (const Ref<EudemonHuntGridCell>& cell : cells_)
        counts.emplace_back(cell->count());
    return counts;
}

void EudemonFragmentBoard::playFragmentBomb(int index) {
    // The effect is added to the layer, so the cell's position within it can be used without
    // conversion.
    Effect::play(*layer_, ResourcePaths::EUDEMON_BOMB, cell(index).position() + Point{FLASH, FLASH})
        ->setScale(FLASH_SCALE);
}
