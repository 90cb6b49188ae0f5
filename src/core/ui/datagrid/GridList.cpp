/*
 * Keeps all records in `list_` but, when rows share a fixed height, gives rows only to the records
 * in view. Scrolling and `reorderItems` lead to `showSeen`, which puts rows out of view into
 * `spareRows_` and lets `rowOf` take them from there for the records that enter. Rows of varying
 * height are all made and stacked. The choice is held as a record in `chosen_`, and `show` finds
 * the row for it again.
 */
#include "core/ui/datagrid/GridList.h"

#include "core/utils/DisplayUtil.h"

#include <algorithm>
#include <cmath>
#include <ranges>

namespace {

constexpr double GAP = 1;

} // namespace

GridList::GridList(const RowMaker& newRow, const std::string& scrollStyleName, bool defaultSelect,
                   const std::optional<Rect>& rect)
    : scrollContent(make<LoadMoreScrollList>(scrollStyleName, this, false, true, true, rect)), newRow_(newRow),
      defaultSelect_(defaultSelect) {
    scrollContent->scrolled = {this, &GridList::showSeen};
}

// ---- Rows

GridListItem& GridList::rowOf(Entry& entry) {
    if (entry.row)
        return *entry.row;
    if (spareRows_.empty()) {
        entry.row = newRow_();
        entry.row->clickItemCallBack = {this, &GridList::onRow};
        // Stays 0 for rows as high as their content, which keeps the list on the path where each
        // record has a row.
        fixedHeight_ = entry.row->fixedHeight();
    } else {
        entry.row = spareRows_.back();
        spareRows_.pop_back();
    }
    show(*entry.row, entry.data);
    return *entry.row;
}

void GridList::putAway(Entry& entry) {
    if (!entry.row)
        return;
    const Ref<GridListItem> row = std::exchange(entry.row, nullptr);
    // Only the current row is forgotten; `chosen_` stays, so that the record is lit again when it
    // comes back into view.
    if (currentItem_ == row)
        currentItem_ = nullptr;
    scrollContent->remove(row);
    row->setData(nullptr);
    spareRows_.push_back(row);
}

void GridList::show(GridListItem& row, const Ref<DataGridRowBase>& data) {
    row.setData(data);
    // While another row is the current one, a second record that counts as the same is not lit, so
    // at most one row is chosen here.
    const bool isChosen = chosen_ && data && (!currentItem_ || currentItem_ == &row) && data->isSame(*chosen_);
    if (isChosen) {
        // The record may be a newer one of the same thing, so the choice moves on to it.
        chosen_ = data;
        currentItem_ = &row;
    }
    row.setSelected(isChosen);
}

// ---- Records

void GridList::addItem(const Ref<DataGridRowBase>& data, bool reorder) {
    list_.push_back({data, nullptr});
    const bool isFirstChoice = defaultSelect_ && !chosen_;
    // Without a known fixed height the record needs its row now, as `reorderItems` stacks the rows
    // of all entries. Otherwise `showSeen` makes it when it comes into view.
    if (!fixedHeight_ || isFirstChoice)
        rowOf(list_.back());
    const Ref<GridListItem> row = list_.back().row;
    if (reorder)
        reorderItems();
    if (isFirstChoice)
        row->onClick();
}

void GridList::addItemFirst(const Ref<DataGridRowBase>& data) {
    rowOf(*list_.insert(list_.begin(), {data, nullptr}));
    reorderItems();
}

bool GridList::updateItem(const Ref<DataGridRowBase>& data) {
    const auto changed = std::ranges::find_if(list_, [&](const Entry& entry) { return data->isSame(*entry.data); });
    if (changed == list_.end())
        return false;
    changed->data = data;
    if (const Ref<GridListItem> row = changed->row) {
        const double height = row->rowHeight();
        show(*row, data);
        // Rows of varying height below this one have to move only when its height has changed.
        if (!fixedHeight_ && row->rowHeight() != height)
            reorderItems();
    }
    return true;
}

void GridList::removeItem(int index) {
    if (index >= 0 && index < length()) {
        putAway(list_[size_t(index)]);
        list_.erase(list_.begin() + index);
    }
    reorderItems();
}

void GridList::recycleItems() {
    for (Entry& entry : list_ | std::views::reverse) // so that the first row is the first one to be used again
        putAway(entry);
    list_.clear();
    reorderItems();
}

void GridList::reorderItems() {
    scrollContent->setLoadMoreVisible(false);
    if (fixedHeight_) {
        // Ten rows of 60 take 10 * 61 - 1 = 609. An empty list would give -1, hence the limit at 0
        // below.
        const double length = double(list_.size()) * (fixedHeight_ + GAP) - GAP;
        // Most rows may be absent, so an area of the full length stands in for them and gives the
        // content its height.
        DisplayUtil::drawHitByRect(scrollContent, {0, 0, 1, std::max(0.0, length)});
        // The range in view may be the same as before while other records stand in it; forgetting
        // it makes `showSeen` go through the rows again.
        shown_ = NOT_YET;
        showSeen();
    } else {
        double y = 0;
        for (const Entry& entry : list_) {
            entry.row->setY(y);
            y += entry.row->rowHeight() + GAP;
            scrollContent->add(entry.row);
        }
    }
    scrollContent->setLoadMoreVisible(showLoadMore_);
    scrollContent->settle();
}

void GridList::showSeen() {
    if (!fixedHeight_)
        return;
    const double step = fixedHeight_ + GAP;
    const Rect seen = scrollContent->seen();
    // With rows of 60 the step is 61. A view from 100 to 400 gives first 1 and end 7, so rows 1 to
    // 6 are shown, those cut off at the edges included. The limits hold the range inside the list
    // when the view reaches beyond it.
    const int first = std::clamp(int(std::floor(seen.y / step)), 0, length());
    const int end = std::clamp(int(std::ceil(seen.bottom() / step)), first, length());
    const std::pair now{first, end};
    if (std::exchange(shown_, now) == now)
        return;
    // Rows are put away before others are filled, so that the loop below can use them at once
    // instead of making new ones.
    for (int i = 0; i < length(); ++i)
        if (i < first || i >= end)
            putAway(list_[size_t(i)]);
    for (int i = first; i < end; ++i) {
        GridListItem& row = rowOf(list_[size_t(i)]);
        row.setY(i * step);
        if (!row.parent())
            scrollContent->add(&row);
    }
}

void GridList::setShowLoadMore(bool show) {
    showLoadMore_ = show;
    scrollContent->setLoadMoreVisible(show);
}

DataGridRowBase* GridList::getDataAt(int index) const {
    return index >= 0 && index < length() ? list_[size_t(index)].data.get() : nullptr;
}

void GridList::onRow(GridListItem& row) {
    // Holds the row until the end, whatever the callback does to the list.
    const Ref<GridListItem> keep = &row;
    if (currentItem_ && currentItem_ != &row)
        currentItem_->setSelected(false);
    currentItem_ = keep;
    // The choice is complete before the owner is called, which can therefore rely on `currentItem`
    // and `hasChoice`.
    chosen_ = row.data();
    row.setSelected(true);
    clickItemCallBack(row);
}

void GridList::deselect() {
    chosen_ = nullptr;
    if (const Ref<GridListItem> row = std::exchange(currentItem_, nullptr))
        row->setSelected(false);
}

void GridList::selectLast() {
    if (list_.empty())
        return;
    scrollContent->scrollToEnd();
    // Takes the row that scrolling has brought into view, or gives the record one if it has none
    // yet.
    const Ref<GridListItem> last = &rowOf(list_.back());
    last->onClick();
}
