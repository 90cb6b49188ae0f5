#include "core/ui/datagrid/GridList.h"

#include "core/ui/core/VerticalStack.h"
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
    tap({40, 55});
    tap({40, 50 + 61}); // the second begins here
    tap({40, 50 + 90});
    tap({40, 50 + 110}); // out of view
    EXPECT_EQ(tapped, "60 28 60 ");
    list->addItemFirst(make<Record>(10));
    EXPECT_EQ(static_cast<Record*>(list->getDataAt(0))->height, 10);
    EXPECT_FALSE(list->getDataAt(4));
    list->removeItem(4);
    list->removeItem(0);
    EXPECT_EQ(list->length(), 3);
}

TEST_F(GridListTest, RowsAreUsedAgain) {
    const Ref<GridList> list = grid(true);
    list->addItem(make<Record>(30), false);
    list->addItem(make<Record>(31));
    EXPECT_EQ(tapped, "30 "); // the first one is current
    const Ref<GridListItem> current = list->currentItem;
    list->recycleItems();
    EXPECT_EQ(list->length(), 0);
    EXPECT_FALSE(current->data());
    list->addItem(make<Record>(32));
    list->addItem(make<Record>(33));
    EXPECT_EQ(tapped, "30 ");
    EXPECT_EQ(Row::made, 2);
    EXPECT_EQ(static_cast<Record*>(current->data())->height, 32) << "the first one is still the chosen one";
}

TEST_F(GridListTest, RowMayEndItsList) {
    Ref<GridList> list = grid();
    list->clickItemCallBack = {this, [&] {
                                   stage->removeAll();
                                   list = nullptr;
                               }};
    list->addItem(make<Record>(60));
    tap({40, 55});
    EXPECT_FALSE(list);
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
    EXPECT_EQ(last->y(), 0);
    stack->relayout();
    EXPECT_EQ(last->y(), 60);
}

} // namespace
