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
    row->setData(data);
    return row;
}

void GridList::addItem(const Ref<DataGridRowBase>& data, bool reorder) {
    const Ref<GridListItem> row = take(data);
    list_.push_back(row);
    if (reorder)
        reorderItems();
    if (defaultSelect_ && !currentItem)
        row->onClick();
}

void GridList::addItemFirst(const Ref<DataGridRowBase>& data) {
    list_.insert(list_.begin(), take(data));
    reorderItems();
}

void GridList::removeItem(int index) {
    if (index >= 0 && index < length()) {
        list_[index]->setData(nullptr);
        list_.erase(list_.begin() + index);
    }
    reorderItems();
}

void GridList::recycleItems() {
    for (const Ref<GridListItem>& row : list_)
        row->setData(nullptr);
    itemCacheList_.insert(itemCacheList_.end(), list_.rbegin(), list_.rend()); // the first one is used again first
    list_.clear();
    scrollContent->removeAll();
}

void GridList::reorderItems() {
    scrollContent->removeAll();
    double y = 0;
    for (const Ref<GridListItem>& row : list_) {
        row->setY(y);
        y += row->rowHeight() + GAP;
        scrollContent->add(row);
    }
    scrollContent->settle();
}

DataGridRowBase* GridList::getDataAt(int index) const {
    return index >= 0 && index < length() ? list_[index]->data() : nullptr;
}

void GridList::onRow(GridListItem& row) {
    const Ref<GridListItem> keep = &row;
    clickItemCallBack(row);
    currentItem = keep;
}
