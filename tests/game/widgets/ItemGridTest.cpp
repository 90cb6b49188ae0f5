/*
 * Checks a grid of cells that shows a bag. fill() and setItem() place items by their slot, while
 * fillInOrder() lines them up and lets each cell take over the slot of its item. The grid counts
 * used and open cells in a label, and announces taps and drops as notifications that carry the
 * cells concerned.
 */
#include "game/widgets/ItemGrid.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/Subscriptions.h"
#include "core/ui/core/PanelLayer.h"
#include "game/widgets/BagItemCell.h"
#include "tests/game/widgets/ItemFixture.h"

namespace {

class ItemGridTest : public ItemFixture {
protected:
    // The label text has places for the used and the open number. Kind 1 is made known first, so
    // the items need not wait for a server.
    ItemGridTest() : ItemFixture("<grid_usedNum text='{0} of {1}'/>") {
        know(1, ItemTypes::EQUIP);
        StageLayers::panel().add(grid);
    }
    static Ref<ItemInstanceRecord> inSlot(int slot) {
        const auto made = item(1);
        made->index = slot;
        return made;
    }
    // Draws the grid as text: x for an item, a dot for an open empty cell and # for a locked one.
    // An item is looked for first, so a filled cell reads as x whatever its state.
    std::string used() const {
        std::string slots;
        for (const Ref<BagItemCell>& cell : grid->cells)
            slots += cell->data() ? "x" : cell->state() == ItemTypes::OPEN ? "." : "#";
        return slots;
    }

    // Without styles all cells lie one under the other, at the corner.
    const Ref<ItemGrid> grid = make<ItemGrid>(BagPackIds::STORE, 6, ItemGrid::Look{"", "", "used"});
};

} // namespace

TEST_F(ItemGridTest, ShowsWhatIsInTheBagAndWhatIsLocked) {
    EXPECT_TRUE(reads("0 of 18"));
    grid->setCapacity(4);
    // Slots 6 and -1 have no cell among the six, so they are neither shown nor counted. With four
    // open, slots 4 and 5 are locked.
    grid->fill({inSlot(2), inSlot(0), inSlot(6), inSlot(-1)});
    EXPECT_EQ(used(), "x.x.##");
    EXPECT_TRUE(reads("2 of 4"));
    // Replaces the whole contents: slots 0 and 2 from the call before are empty again.
    grid->fill({inSlot(1)});
    grid->setItem(3, inSlot(3));
    // Just past the last cell, so nothing may happen.
    grid->setItem(6, inSlot(6));
    EXPECT_EQ(used(), ".x.x##");
    grid->setItem(3, nullptr);
    EXPECT_TRUE(reads("1 of 4"));
}

TEST_F(ItemGridTest, SaysWhatThePlayerDoes) {
    std::string said;
    Subscriptions heard;
    // Writes the notification's number, then the slots of the cells in its body and type. A tap
    // carries one cell, so the other place stays blank.
    const auto say = [&](const Notification& note) {
        const auto slotOf = [](const Value& cell) {
            const Ref<ItemCell> of = cell.object<ItemCell>();
            return of ? std::to_string(of->slotIndex) : "";
        };
        said += std::to_string(note.name) + ":" + slotOf(note.body) + slotOf(note.type) + " ";
    };
    for (const uint32_t id :
         {NotificationIds::ONCLICK_GRID, NotificationIds::ONDOUBLE_CLICK_GRID, NotificationIds::ONPUT_GRID})
        heard.add(id, {this, say});
    BagItemCell& cell = *grid->cells[2];
    cell.onClick();
    cell.doubleClick();
    // Calls the function the grid has given its cells. The result ends in 32: the receiving cell 3
    // is the body, and cell 2, where the item came from, is the type.
    grid->cells[3]->dropFun(*grid->cells[3], cell);
    EXPECT_EQ(said, "6000:2 6002:2 6001:32 ");
}

// For bags that are sorted. What is dropped on an empty cell goes to any free slot, and never onto another item.
TEST_F(ItemGridTest, ItemsInAnyOrderKeepTheirSlots) {
    grid->fillInOrder({inSlot(7), inSlot(0), inSlot(3)});
    EXPECT_EQ(used(), "xxx...");
    const auto slots = [&] {
        std::vector<int> all;
        for (const Ref<BagItemCell>& cell : grid->cells)
            all.push_back(cell->slotIndex);
        return all;
    };
    // Empty cells get -1 and not their own position, since position 3 here is no promise that slot
    // 3 of the bag is free.
    EXPECT_EQ(slots(), (std::vector{7, 0, 3, -1, -1, -1}));
    grid->fillInOrder({inSlot(0)});
    // A shorter list must also reset the cells it no longer fills, or they would keep the slots 0
    // and 3 from before.
    EXPECT_EQ(slots(), (std::vector{0, -1, -1, -1, -1, -1}));
    // Eight entries for six cells: the grid grows, so that nothing in the bag is hidden. The same
    // record stands in all eight.
    grid->fillInOrder(std::vector(8, inSlot(2)));
    EXPECT_EQ(used(), "xxxxxxxx");
}
