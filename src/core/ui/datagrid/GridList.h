#pragma once
#include "core/ui/core/StyledSprite.h"
#include "core/ui/datagrid/GridListItem.h"
#include "core/ui/scroll/LoadMoreScrollList.h"

#include <functional>

// A scrolled list of records, each shown by a row of one class. One of them is chosen: the one that was tapped last.
//
//   members_ = make<GridList>(&GridList::row<GuildMemberRow>, "guild_members");
//   members_->clickItemCallBack = {this, &GuildPanel::onMember};
//
//   members_->recycleItems();
//   for (const Ref<GuildMember>& member : members)
//       members_->addItem(member, false);
//   members_->reorderItems();
//
// The choice belongs to the record, not to the row. When the list is filled anew, whichever row shows the chosen record
// then is lit and is the current one, wherever it stands; `DataGridRowBase::isSame` tells. While no row shows it, none
// is current.
//
// A thousand records cost no more than ten, as long as their rows are equally high (see GridListItem): a row that
// leaves the view shows the record that enters it.
class GridList : public StyledSprite {
public:
    using RowMaker = std::function<Ref<GridListItem>()>; // a row may be told there whom to call
    template <class Row> static Ref<GridListItem> row() { return make<Row>(); }

    // With `defaultSelect` the first row that comes while nothing is chosen is tapped at once. The rectangle counts
    // when there is no style name.
    GridList(const RowMaker& newRow, const std::string& scrollStyleName, bool defaultSelect = false,
             const std::optional<Rect>& rect = {});

    void addItem(const Ref<DataGridRowBase>& data, bool reorder = true);
    void addItemFirst(const Ref<DataGridRowBase>& data);
    // Shows a record that has changed in the row that it has already; all others, and what plays in them, stay as they
    // are. Whether there was such a row.
    bool updateItem(const Ref<DataGridRowBase>& data);
    void removeItem(int index);
    void recycleItems(); // empties the list; the next records get its rows
    void reorderItems();
    void resetScroll() { scrollContent->reset(); }
    void scrollToEnd() { scrollContent->scrollToEnd(); }
    void setShowLoadMore(bool show); // a last row that asks for more, until this is called again

    int length() const { return int(list_.size()); }
    DataGridRowBase* getDataAt(int index) const; // none when there is no such row

    Callback<void(GridListItem&)> clickItemCallBack; // a row was tapped, and is the current one now
    GridListItem* currentItem() const { return currentItem_; }
    bool hasChoice() const { return bool(chosen_); } // also while no row shows it
    void deselect();                                 // from now on, no record is chosen
    void selectLast();                               // as if the player had scrolled there and tapped it

protected:
    const Ref<LoadMoreScrollList> scrollContent;

private:
    struct Entry {
        Ref<DataGridRowBase> data;
        Ref<GridListItem> row; // none while it would be out of view
    };
    GridListItem& rowOf(Entry& entry);
    void putAway(Entry& entry);
    void show(GridListItem& row, const Ref<DataGridRowBase>& data);
    void showSeen();
    void onRow(GridListItem& row);

    const RowMaker newRow_;
    const bool defaultSelect_;
    bool showLoadMore_ = false;
    std::vector<Entry> list_;
    std::vector<Ref<GridListItem>> spareRows_;
    int fixedHeight_ = 0; // the height that all rows share; known from the first row on
    static constexpr std::pair NOT_YET{-1, -1};
    std::pair<int, int> shown_ = NOT_YET; // the first row that can be seen, and the one behind the last
    Ref<DataGridRowBase> chosen_;         // also while no row shows it
    Ref<GridListItem> currentItem_;
};
