#pragma once
#include "core/ui/core/StyledSprite.h"
#include "core/ui/datagrid/GridListItem.h"
#include "core/ui/scroll/LoadMoreScrollList.h"

// A scrolled list of records, each shown by a row of one class. It remembers the row that was tapped last.
//
//   members_ = make<GridList>(&GridList::row<GuildMemberRow>, "guild_members");
//   members_->clickItemCallBack = {this, &GuildPanel::onMember};
//
//   members_->recycleItems();
//   for (const Ref<GuildMember>& member : members)
//       members_->addItem(member, false);
//   members_->reorderItems();
class GridList : public StyledSprite, public ILongPressTip {
public:
    using RowMaker = Ref<GridListItem> (*)();
    template <class Row> static Ref<GridListItem> row() { return make<Row>(); }

    // With `defaultSelect` the first row that comes while none is current is tapped at once. The rectangle counts when
    // there is no style name.
    GridList(RowMaker newRow, const std::string& scrollStyleName, bool defaultSelect = false,
             const std::optional<Rect>& rect = {});

    void addItem(const Ref<DataGridRowBase>& data, bool reorder = true);
    void addItemFirst(const Ref<DataGridRowBase>& data);
    void removeItem(int index);
    void recycleItems(); // empties the list; the next records get its rows, each at its place, the chosen one too
    void reorderItems();
    void resetScroll() { scrollContent->reset(); }
    void setShowLoadMore(bool show) { scrollContent->setLoadMoreVisible(show); } // until the rows change

    int length() const { return int(list_.size()); }
    DataGridRowBase* getDataAt(int index) const; // none when there is no such row

    Callback<void(GridListItem&)> clickItemCallBack;
    Ref<GridListItem> currentItem; // tapped last; also after it has left the list

    void showLongPressTip() override {}
    void hideLongPressTip() override {}

protected:
    const Ref<LoadMoreScrollList> scrollContent;

private:
    Ref<GridListItem> take(const Ref<DataGridRowBase>& data);
    void onRow(GridListItem& row);

    const RowMaker newRow_;
    const bool defaultSelect_;
    std::vector<Ref<GridListItem>> list_;
    std::vector<Ref<GridListItem>> itemCacheList_;
};
