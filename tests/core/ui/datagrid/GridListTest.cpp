/*
 * Drives the scrolling list through simulated taps and drags and checks which record they reach.
 * Long runs of records go in with false and are laid out by one reorderItems(); after that the
 * tests read the result through taps, currentItem() and getDataAt(). Rows are few and change their
 * records, so the tests hold apart what belongs to a record, such as its height or being chosen,
 * and what belongs to the row showing it. Column layout and the plain vertical stack are checked
 * at the end.
 */
#include "core/ui/datagrid/GridList.h"

#include "core/ui/core/VerticalStack.h"
#include "core/ui/datagrid/ListColumns.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/app/Loop.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

struct Record : DataGridRowBase {
    explicit Record(int height) : height(height) {}
    int height;
};

// As high as its record says.
class Row : public GridListItem {
public:
    Row() {
        ++made;
        itemWidth = 200;
        itemHeight = 20;
    }
    void setData(const Ref<DataGridRowBase>& data) override {
        GridListItem::setData(data);
        if (const Ref<Record> record = data.as<Record>())
            drawing().clear().fill(0).rect({0, 0, 200, double(record->height)});
    }
    static inline int made;
};

class GridListTest : public LayersFixture {
protected:
    GridListTest() {
        // Static, so it outlives a test and has to start from zero for each one.
        Row::made = 0;
        Resources::addPicture("component_bg_over", 240, 60);
    }
    Ref<GridList> grid(bool defaultSelect = false) {
        const Ref<GridList> made = make<GridList>(&GridList::row<Row>, "", defaultSelect, Rect{30, 50, 200, 100});
        made->clickItemCallBack = {this, [this](GridListItem& row) {
                                       tapped += std::to_string(static_cast<Record*>(row.data())->height) + " ";
                                   }};
        stage->add(made);
        return made;
    }
    std::string tapped;
};

TEST_F(GridListTest, StacksRowsByTheirHeight) {
    const Ref<GridList> list = grid();
    for (const int height : {60, 28, 60})
        list->addItem(make<Record>(height), false);
    list->reorderItems();
    // The list starts at y 50 and rows stand one pixel apart: the first covers 0 to 60, the second
    // 61 to 89, and the third starts at 90, inside the 100 high view.
    tap({40, 55});
    tap({40, 50 + 61}); // the second begins here
    tap({40, 50 + 90});
    tap({40, 50 + 110}); // out of view
    EXPECT_EQ(tapped, "60 28 60 ");
    list->addItemFirst(make<Record>(10));
    EXPECT_EQ(static_cast<Record*>(list->getDataAt(0))->height, 10);
    EXPECT_FALSE(list->getDataAt(4));
    // Four records are in the list, so index 4 is past the end and removes nothing; index 0 takes
    // out the one put in front and leaves three.
    list->removeItem(4);
    list->removeItem(0);
    EXPECT_EQ(list->length(), 3);
}

TEST_F(GridListTest, RowsAreUsedAgain) {
    const Ref<GridList> list = grid(true);
    list->addItem(make<Record>(30), false);
    list->addItem(make<Record>(31));
    EXPECT_EQ(tapped, "30 "); // the first one is current
    const Ref<GridListItem> current = list->currentItem();
    // Keeps the rows for later but takes their records away, so the row held here loses its data.
    list->recycleItems();
    EXPECT_EQ(list->length(), 0);
    EXPECT_FALSE(current->data());
    list->addItem(make<Record>(32));
    list->addItem(make<Record>(33));
    // Refilling calls nobody, and the two rows made before now carry 32 and 33.
    EXPECT_EQ(tapped, "30 ");
    EXPECT_EQ(Row::made, 2);
    EXPECT_EQ(static_cast<Record*>(current->data())->height, 32);
}

struct Guild : DataGridRowBase {
    Guild(int id, std::string name) : id(id), name(std::move(name)) {}
    // Two records are the same guild if their ids agree, whatever the name. The cast relies on a
    // list holding no other kind of record.
    bool isSame(const DataGridRowBase& other) const override { return id == static_cast<const Guild&>(other).id; }
    int id;
    std::string name;
};

// Only the chosen guild has a button.
class GuildRow : public GridListItem {
public:
    GuildRow() : GridListItem(180, 20) {}
    void setSelected(bool selected) override {
        GridListItem::setSelected(selected);
        hasButton = selected;
    }
    std::string name() const { return static_cast<Guild*>(data())->name; }
    bool hasButton = false;
};

TEST_F(GridListTest, TheChoiceFollowsItsRecord) {
    const Ref<GridList> list = make<GridList>(&GridList::row<GuildRow>, "", false, Rect{0, 0, 200, 100});
    stage->add(list);
    // Walks the list's first child down to its rows and joins the names of those with a button, so
    // two chosen rows would give two names. It also checks that the light, the one child of a
    // chosen row, and currentItem() agree with the button.
    const auto chosen = [&] {
        std::string names;
        for (const Ref<DisplayObject>& child : static_cast<Sprite*>(list->childAt(0))->children())
            if (const Ref<Sprite> rows = child.as<Sprite>())
                for (const Ref<DisplayObject>& row : rows->children())
                    if (const Ref<GuildRow> guild = row.as<GuildRow>()) {
                        EXPECT_EQ(guild->hasButton, guild->childCount() == 1) << "light and button part company";
                        names += guild->hasButton ? guild->name() : "";
                    }
        EXPECT_EQ(names, list->currentItem() ? static_cast<GuildRow*>(list->currentItem())->name() : "");
        return names;
    };
    // Swaps the whole content: rows back, records in without layout, one layout for all of them,
    // then the choice is read.
    const auto fill = [&](const std::vector<std::pair<int, std::string>>& guilds) {
        list->recycleItems();
        for (const auto& [id, name] : guilds)
            list->addItem(make<Guild>(id, name), false);
        list->reorderItems();
        return chosen();
    };
    EXPECT_EQ(fill({{1, "Moon"}, {2, "Tide"}, {3, "Reed"}}), "");
    tap({20, 10});
    EXPECT_EQ(chosen(), "Moon");
    tap({20, 21 + 10});
    EXPECT_EQ(chosen(), "Tide");
    // Guild 2 returns at another index under a new name and is still the chosen one, since
    // isSame() looks at the id.
    EXPECT_EQ(fill({{3, "Reed"}, {4, "Wolf"}, {2, "High Tide"}, {1, "Moon"}}), "High Tide");
    EXPECT_EQ(fill({{3, "Reed"}, {1, "Moon"}}), "") << "a search that does not find it";
    // The choice outlasted a fill without guild 2 and takes hold once it's back; removing the
    // guild doesn't end it either, but deselect() does.
    EXPECT_EQ(fill({{1, "Moon"}, {2, "Tide"}}), "Tide");
    list->removeItem(1);
    EXPECT_EQ(chosen(), "");
    list->addItemFirst(make<Guild>(2, "Tide"));
    EXPECT_EQ(chosen(), "Tide");
    list->deselect();
    EXPECT_EQ(chosen(), "");
    EXPECT_EQ(fill({{2, "Tide"}}), "");
}

TEST_F(GridListTest, AChangedRecordLeavesTheOtherRowsAlone) {
    const Ref<GridList> list = make<GridList>(&GridList::row<GuildRow>, "", true, Rect{0, 0, 200, 100});
    list->addItem(make<Guild>(1, "Moon"));
    list->addItem(make<Guild>(2, "Tide"));
    // Finds the record by isSame() and puts the new one in its place; with no match nothing is
    // added and the result is false.
    EXPECT_TRUE(list->updateItem(make<Guild>(1, "New Moon")));
    EXPECT_FALSE(list->updateItem(make<Guild>(3, "Reed")));
    EXPECT_EQ(static_cast<Guild*>(list->getDataAt(0))->name, "New Moon");
    EXPECT_EQ(list->currentItem()->data(), list->getDataAt(0));
    EXPECT_EQ(list->length(), 2);
}

TEST_F(GridListTest, OnlyRowsInViewAreMade) {
    static int made;
    made = 0;
    struct CountedRow : GuildRow {
        CountedRow() { ++made; }
    };
    const Ref<GridList> list = make<GridList>(&GridList::row<CountedRow>, "", false, Rect{0, 0, 200, 100});
    std::string chosen;
    list->clickItemCallBack = {this, [&](GridListItem& row) { chosen = static_cast<GuildRow&>(row).name(); }};
    stage->add(list);
    for (int i = 0; i < 1'000; ++i)
        list->addItem(make<Guild>(i, std::to_string(i)), false);
    list->reorderItems();
    tap({20, 10});
    for (int i = 0; i < 20; ++i) {
        stage->press({20, 95});
        stage->move({20, 5});
        stage->release({20, 5});
        Loop::advance(50);
    }
    Loop::advance(5'000); // until it rests
    EXPECT_FALSE(list->currentItem()) << "it has left the view";
    tap({20, 50});
    // Twenty drags of 90 pixels make 1800, and at 21 pixels a row that is about 85 rows, even
    // before the list runs on by itself.
    EXPECT_GT(std::stoi(chosen), 50);
    // At 21 pixels a row the view touches at most six rows, so ten would mean that rows aren't
    // reused while scrolling.
    EXPECT_LT(made, 10);
    EXPECT_EQ(static_cast<Guild*>(list->getDataAt(999))->name, "999");
    list->recycleItems();
    for (int i = 0; i < 3; ++i)
        list->addItem(make<Guild>(i, std::to_string(i)), false);
    list->reorderItems();
    Loop::advance(5'000);
    tap({20, 10}); // the few that are left have come back into view
    EXPECT_EQ(chosen, "0");
}

TEST_F(GridListTest, TheLastRowComesWhereverTheFingerTurns) {
    const Ref<GridList> list = make<GridList>(&GridList::row<GuildRow>, "", false, Rect{0, 0, 200, 100});
    stage->add(list);
    for (int i = 0; i < 100; ++i)
        list->addItem(make<Guild>(i, std::to_string(i)), false);
    list->reorderItems();
    stage->press({20, 95});
    for (const double scrolled : {52, 44, 23, 31}) // quickly back by a row, and a little on, all within a frame
        stage->move({20, 95 - scrolled});
    Loop::advance(50);
    EXPECT_TRUE(std::ranges::any_of(stage->objectsAt({20, 97}), [](const auto& hit) {
        return bool(hit.template as<GuildRow>());
    })) << "there is a hole at the lower end";
}

TEST_F(GridListTest, AsksForMoreThroughEveryRefill) {
    const Resources resources("", "<scrollUpateTxt text='More'/>");
    const Ref<GridList> list = grid();
    list->setShowLoadMore(true);
    list->recycleItems();
    list->addItem(make<Record>(30));
    tapOn("More");
    list->setShowLoadMore(false);
    list->addItem(make<Record>(30));
    EXPECT_FALSE(reads("More"));
}

TEST_F(GridListTest, RowMayEndItsList) {
    Ref<GridList> list = grid();
    // Drops the stage's and the test's own reference while the list is still handling the tap, so
    // the list must hold out until the call returns.
    list->clickItemCallBack = {this, [&] {
                                   stage->removeAll();
                                   list = nullptr;
                               }};
    list->addItem(make<Record>(60));
    tap({40, 55});
    EXPECT_FALSE(list);
}

TEST_F(GridListTest, HeadAndRowsShareTheirColumns) {
    const Resources resources("<guilds column='70, 210,100'/><other/>");
    const ListColumns columns("guilds");
    EXPECT_EQ(columns.count(), 3);
    EXPECT_EQ(columns.left(1), 70);
    EXPECT_EQ(columns.width(1), 210);
    EXPECT_EQ(columns.width(), 380);
    const Ref<BaseTextField> cell = make<BaseTextField>();
    cell->fitText("Moon");
    columns.centre(*cell, 1, 60);
    const Rect first = cell->charBounds(0), last = cell->charBounds(3);
    // Measured on the glyphs, not on the field: the middle between the first and last letter lies
    // at 70 + 105 = 175.
    EXPECT_NEAR(cell->x() + (first.x + last.right()) / 2, 70 + 210 / 2.0, 0.5);
    EXPECT_NEAR(cell->y() + first.y + first.height / 2, 30, 0.5);
    columns.centre(*cell, 7, 60); // the layout file names fewer than the list has
    EXPECT_EQ(columns.width(7), 0);
    EXPECT_EQ(ListColumns("other").width(), 0);
}

TEST_F(GridListTest, StackFollowsEveryAddition) {
    const auto box = [](double height) {
        const Ref<Sprite> made = make<Sprite>();
        made->drawing().fill(0).rect({0, 0, 10, height});
        return made;
    };
    const Ref<VerticalStack> stack = make<VerticalStack>();
    stack->gap = 5;
    stack->addChild(box(20));
    EXPECT_EQ(stack->addChild(box(30))->y(), 25);
    stack->autoLayout = false;
    const Ref<DisplayObject> last = stack->addChild(box(10));
    // Not placed yet; relayout() puts it at 20 + 5 + 30 + 5 = 60.
    EXPECT_EQ(last->y(), 0);
    stack->relayout();
    EXPECT_EQ(last->y(), 60);
}

} // namespace
