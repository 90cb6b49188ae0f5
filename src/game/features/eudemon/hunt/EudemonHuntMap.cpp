/*
 * Lays out the cells of the hunt with lines between them, and shows the player's cell, the ways on
 * from it and the locks on these ways. A hunt record drives it: setHuntInfo takes the player's
 * cell from it, moves the light, makes new locks and then colours the cells. The locks depend on
 * both the current cell and the lock right, so setLockRight has to come before setHuntInfo to
 * count for it. Taps are passed on through huntCallBack and lockCallBack and change nothing here.
 */
#include "game/features/eudemon/hunt/EudemonHuntMap.h"

#include "core/res/ResourceStore.h"
#include "game/features/eudemon/EudemonHuntRecord.h"
#include "game/features/eudemon/hunt/EudemonHuntPathHighlighter.h"
#include "game/features/eudemon/hunt/EudemonHuntPathLock.h"

#include <algorithm>

using Constants = EudemonConstants;

namespace {

constexpr int ROW = EudemonHuntGridCell::ROW;

// Indices run row by row, so a step of ROW goes up or down and a step of 1 goes sideways. Cell 5
// gets 1, 6, 9 and 4; cell 0 gets just 1 and 4. The column checks keep cell 3 from taking cell 4,
// the first of the next row, for a neighbour.
std::vector<int> neighboursOf(const EudemonHuntGridCell& cell) {
    std::vector<int> neighbours;
    if (cell.row() > 0)
        neighbours.push_back(cell.index - ROW);
    if (cell.column() < ROW - 1)
        neighbours.push_back(cell.index + 1);
    if (cell.row() < ROW - 1)
        neighbours.push_back(cell.index + ROW);
    if (cell.column() > 0)
        neighbours.push_back(cell.index - 1);
    return neighbours;
}

Point middleOf(const EudemonHuntGridCell& cell) {
    return cell.position() + Point{cell.width(), cell.height()} * 0.5;
}

std::string tipOf(EudemonHuntGridCell& cell) {
    return ResourceStore::getHtmlLang("EudemonPanel_youliGridTips", {EudemonHuntMap::priceOf(cell), cell.index + 1});
}

} // namespace

EudemonHuntMap::EudemonHuntMap() : highlight_(make<EudemonHuntPathHighlighter>()) {
    for (int i = 0; i < Constants::MAPGRIDS_NUM; ++i) {
        const auto cell = make<EudemonHuntGridCell>(i);
        cell->setPosition(cell->column() * (cell->width() + Constants::GRIDGAP),
                          cell->row() * (cell->height() + Constants::GRIDGAP));
        cell->clickCallBack = {this, &EudemonHuntMap::onCell};
        cell->tipCallBack = &tipOf;
        cells_[size_t(i)] = cell;
    }
    // The lines are placed between the middles of the cells, so the cells need their positions by
    // now. They are added before the cells to lie below them.
    addLines();
    for (const Ref<EudemonHuntGridCell>& cell : cells_)
        add(cell);
    highlight_->setTakesPointer(false); // the light lies on the cell that is tapped
    highlight_->setChildrenTakePointer(false);
    add(highlight_);
}

void EudemonHuntMap::addLines() {
    for (const Ref<EudemonHuntGridCell>& cell : cells_)
        for (const int neighbour : neighboursOf(*cell)) {
            if (neighbour < cell->index)
                continue; // the line is there already
            const auto line = make<SkinBitmap>("eudemon_gridLine");
            const Point middle = (middleOf(*cell) + middleOf(*cells_[size_t(neighbour)])) * 0.5;
            if (neighbour == cell->index + 1) {
                line->setPosition(middle - Point{line->width(), line->height()} * 0.5);
            } else {
                // Turned by 90 degrees about its upper left corner, the line reaches to the left
                // by its height and down by its width. So that corner starts half a height to the
                // right of the middle and half a width above it.
                line->setPosition(middle + Point{line->height(), -line->width()} * 0.5);
                line->setRotation(90);
            }
            add(line);
        }
}

void EudemonHuntMap::setLockRight(int vipLevel) {
    isLockRight_ = vipLevel >= Constants::useLockNeedVip;
}

void EudemonHuntMap::setHuntInfo(const EudemonHuntRecord& hunt) {
    curIndex_ = hunt.cell;
    highlight_->play(cell(curIndex_), neighboursOf(cell(curIndex_)));
    showLocks();
    // The locks that showLocks has just made are all open, so the locked ones are marked
    // afterwards.
    setHuntLocks(hunt.lockedCells);
    // Bit i of the mask belongs to cell i: with a mask of 5, cells 0 and 2 are in colour and the
    // others grey.
    for (const Ref<EudemonHuntGridCell>& cell : cells_)
        cell->setInColour(hunt.cellMask >> cell->index & 1);
}

void EudemonHuntMap::clear() {
    highlight_->destroy();
}

void EudemonHuntMap::onCell(EudemonHuntGridCell& tapped) {
    if (tapped.index == curIndex_)
        huntCallBack();
}

// ---- Locks

void EudemonHuntMap::showLocks() {
    // The locks are children of the map too, so clearing the list alone would leave the old ones
    // on the screen.
    for (const Ref<EudemonHuntPathLock>& lock : locks_)
        lock->removeFromParent();
    locks_.clear();
    if (!isLockRight_)
        return;
    for (const int neighbour : neighboursOf(cell(curIndex_))) {
        const auto lock = make<EudemonHuntPathLock>(
            neighbour, Callback<void(int)>{this, [this](int target) { lockCallBack(target); }});
        // The reference is weak because the function belongs to the lock itself; a strong one
        // would keep the lock alive for good.
        lock->setTipFun({this, [this, piece = Weak<EudemonHuntPathLock>(lock)] { return lockTip(*piece); }});
        lock->placeAt((middleOf(cell(curIndex_)) + middleOf(cell(neighbour))) * 0.5);
        add(lock);
        locks_.push_back(lock);
    }
}

void EudemonHuntMap::setHuntLocks(const std::vector<int>& targets) {
    for (const Ref<EudemonHuntPathLock>& lock : locks_)
        if (std::ranges::count(targets, lock->target) > 0)
            lock->lock();
}

// The farther a place is from the first one, the more it costs to lock the way there.
int EudemonHuntMap::lockPrice(int target) const {
    // Cell 6 lies in row 1 and column 2, so the price for 2 is asked for.
    return Constants::getLockPayYuanBao(std::max(cell(target).row(), cell(target).column()));
}

// One way always stays open, where there are many even two.
std::string EudemonHuntMap::whyNot() const {
    // There is one lock for each neighbour: 2 in a corner, 3 at an edge, 4 inside. Up to
    // CANLOCK_MAXNUM ways allow one to be locked, more ways allow two. Without the lock right
    // there are no locks, and the answer is empty as well.
    const bool isCorner = locks_.size() <= Constants::CANLOCK_MAXNUM;
    if (std::ranges::count_if(locks_, &EudemonHuntPathLock::isLocked) < (isCorner ? 1 : 2))
        return "";
    return ResourceStore::getLang(isCorner ? "EudemonPanel_onelocktip" : "EudemonPanel_maxlocktip");
}

std::string EudemonHuntMap::lockTip(const EudemonHuntPathLock& lock) const {
    if (lock.isLocked())
        return "";
    const std::string reason = whyNot();
    return reason.empty() ? ResourceStore::getLang("EudemonPanel_canlocktip", {lockPrice(lock.target)}) : reason;
}

// Also false while the map has no locks, as it is without the lock right.
bool EudemonHuntMap::isOpen(int target) const {
    return std::ranges::any_of(
        locks_, [target](const Ref<EudemonHuntPathLock>& lock) { return lock->target == target && !lock->isLocked(); });
}
