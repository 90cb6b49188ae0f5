#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "runtime/display/Sprite.h"

#include <string>
#include <vector>

class BagItemCell;
class BaseTextField;
class ItemCell;
class ScrollList;

// The slots of a bag, in rows that scroll, with "20 of 30" beside them. Taps, double taps and drops go out as
// notifications, so whoever shows several bags hears of all of them in one place:
//
//   const ItemGrid::Look look{"storeGrid", "store_grids_scroll", "store_usedNumText"};
//   grid_ = make<ItemGrid>(BagPackIds::STORE, 54, look);
//   add(grid_);
//   grid_->setCapacity(24);
//   grid_->fill(items.getBagItems(BagPackIds::STORE));
//   heard.add(NotificationIds::ONCLICK_GRID, ...);        // body: the cell
//   heard.add(NotificationIds::ONDOUBLE_CLICK_GRID, ...); // body: the cell
//   heard.add(NotificationIds::ONPUT_GRID, ...);          // body: the cell that would take it; type: the dragged one
class ItemGrid : public Sprite {
public:
    // The names of styles.
    struct Look {
        std::string cells; // x, y of the first cell, and "rowMax" cells a row
        std::string list;  // the area in which they scroll
        std::string used;  // how many slots are in use; the text ends where its style does. Empty: nobody tells
    };
    ItemGrid(int packId, int slots, const Look& look);

    void fill(const std::vector<Ref<ItemInstanceRecord>>& items); // each in its slot, and nothing else
    // One after another in this order, whatever their slots are: for bags that are sorted or sifted. The cells take the
    // slots of their items, and an empty one is any free slot. There are as many cells as are needed.
    void fillInOrder(const std::vector<Ref<ItemInstanceRecord>>& items);
    void setItem(int slot, ItemInstanceRecord* item); // nullptr empties the slot
    void setCapacity(int capacity);                   // the slots from there on are locked
    int usedCount() const;

    std::vector<Ref<BagItemCell>> cells; // by slot

    // Makes a cell that stands elsewhere, as of what a general wears, say the same.
    static void announce(ItemCell& cell);

private:
    void addCell();
    void showUsed();

    const int packId_;
    const Look look_;
    int capacity_ = 0;
    const Ref<BaseTextField> used_;
    double usedEnd_ = 0;
    const Ref<ScrollList> list_;
};
