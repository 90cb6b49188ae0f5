#include "core/ui/datagrid/GridList.h"

namespace {

constexpr double GAP = 1;

} // namespace

GridList::GridList(RowMaker newRow, const std::string& scrollStyleName, bool defaultSelect,
                   const std::optional<Rect>& rect)
    : scrollContent(make<LoadMoreScrollList>(scrollStyleName, this, false, true, true, rect)), newRow_(newRow),
      defaultSelect_(defaultSelect) {}

Ref<GridListItem> GridList::take(const Ref<DataGridRowBase>& data) {
    Ref<GridListItem> row;
    if (itemCacheList_.empty()) {
        row = newRow_();
        row->clickItemCallBack = {this, &GridList::onRow};
    } else {
        row = itemCacheList_.back();
        itemCacheList_.pop_back();
    }
    show(*row, data);
    return row;
}

void GridList::show(GridListItem& row, const Ref<DataGridRowBase>& data) {
    row.setData(data);
    const bool isChosen = chosen_ && data && (!currentItem_ || currentItem_ == &row) && data->isSame(*chosen_);
    if (isChosen) {
        chosen_ = data;
        currentItem_ = &row;
    }
    row.setSelected(isChosen);
}

void GridList::addItem(const Ref<DataGridRowBase>& data, bool reorder) {
    const Ref<GridListItem> row = take(data);
    list_.push_back(row);
    if (reorder)
        reorderItems();
    if (defaultSelect_ && !chosen_)
        row->onClick();
}

void GridList::addItemFirst(const Ref<DataGridRowBase>& data) {
    list_.insert(list_.begin(), take(data));
    reorderItems();
}

bool GridList::updateItem(const Ref<DataGridRowBase>& data) {
    for (const Ref<GridListItem>& row : list_) {
        if (!row->data() || !data->isSame(*row->data()))
            continue;
        const Ref<GridListItem> changed = row;
        const double height = changed->rowHeight();
        show(*changed, data);
        if (changed->rowHeight() != height)
            reorderItems();
        return true;
    }
    return false;
}

void GridList::removeItem(int index) {
    if (index >= 0 && index < length()) {
        if (list_[index] == currentItem_)
            currentItem_ = nullptr;
        list_[index]->setData(nullptr);
        list_.erase(list_.begin() + index);
    }
    reorderItems();
}

void GridList::recycleItems() {
    currentItem_ = nullptr;
    for (const Ref<GridListItem>& row : list_)
        row->setData(nullptr);
    itemCacheList_.insert(itemCacheList_.end(), list_.rbegin(), list_.rend()); // the first one is used again first
    list_.clear();
    reorderItems();
}

void GridList::reorderItems() {
    scrollContent->removeAll();
    double y = 0;
    for (const Ref<GridListItem>& row : list_) {
        row->setY(y);
        y += row->rowHeight() + GAP;
        scrollContent->add(row);
    }
    if (showLoadMore_)
        scrollContent->setLoadMoreVisible(true);
    scrollContent->settle();
}

void GridList::setShowLoadMore(bool show) {
    showLoadMore_ = show;
    scrollContent->setLoadMoreVisible(show);
}

DataGridRowBase* GridList::getDataAt(int index) const {
    return index >= 0 && index < length() ? list_[index]->data() : nullptr;
}

void GridList::onRow(GridListItem& row) {
    const Ref<GridListItem> keep = &row;
    if (currentItem_ && currentItem_ != &row)
        currentItem_->setSelected(false);
    currentItem_ = keep;
    chosen_ = row.data();
    row.setSelected(true);
    clickItemCallBack(row);
}

void GridList::deselect() {
    chosen_ = nullptr;
    if (const Ref<GridListItem> row = std::exchange(currentItem_, nullptr))
        row->setSelected(false);
}
