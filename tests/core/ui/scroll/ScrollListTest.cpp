/*
 * Checks how a scroll list stacks its rows, clips them, scrolls them and tells a tap from a drag.
 * The list itself moves inside its view, so the tests read the scroll offset from its own x or y:
 * ten rows of 60 in a view of 240 end at 240 - 600 = -360. Rows append their name to a shared
 * string when clicked, which shows what a touch has reached. Added rows go to the front of the
 * child order, so the first row has the highest index, although it stands at the top.
 */
#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/scroll/LoadMoreScrollList.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class Row : public Sprite, public IClickable, public IDragScrollSurface, public IDisposable {
public:
    // Clicks write through the pointer, so a row made without a string is for tests that do not
    // tap it.
    Row(std::string name, double height, std::string* tapped = nullptr) : name_(std::move(name)), tapped_(tapped) {
        drawing().fill(0).rect({0, 0, 200, height});
    }
    void onClick() override { *tapped_ += name_; }
    void destroy() override { removeFromParent(); }

private:
    const std::string name_;
    std::string* tapped_;
};

// Rows A, B, C ... of 60 in a view of 200 x 240.
class ScrollListTest : public LayersFixture {
protected:
    // Hides the global function of the same name inside the fixture, hence the :: wherever an
    // object is made.
    const Ref<ScrollList> make(int rows, bool horizontal = false) {
        const Ref<ScrollList> list =
            ::make<ScrollList>("", stage.get(), horizontal, true, false, Rect{10, 20, 200, 240});
        for (int i = 0; i < rows; ++i)
            list->addListItem(::make<Row>(std::string(1, char('A' + i)), 60, &tapped));
        // The view covers 20 to 260 on the stage, so with the list at 0 row A lies at 20 to 80 and
        // row D at 200 to 260.
        list->layoutRows(60);
        return list;
    }
    std::string tapped;
};

TEST_F(ScrollListTest, StacksRowsInTheOrderOfAdding) {
    const Ref<ScrollList> list = make(0);
    std::vector<Ref<Row>> rows;
    for (const double height : {30, 45, 50, 40}) {
        rows.push_back(::make<Row>("", height));
        list->addListItem(rows.back());
    }
    // A hidden row takes up no room: the third moves up to 30 and the fourth to 30 + 50 = 80. With
    // a fixed height the fourth stands at 2 * 60 = 120.
    rows[1]->setVisible(false);
    list->layoutRows();
    EXPECT_EQ(rows[0]->y(), 0);
    EXPECT_EQ(rows[2]->y(), 30);
    EXPECT_EQ(rows[3]->y(), 80);
    list->layoutRows(60);
    EXPECT_EQ(rows[3]->y(), 120);
}

TEST_F(ScrollListTest, ComesAboveTheFramesOfItsWindow) {
    const Ref<ScrollList> list = make(3);
    struct Frame : Sprite, IMouseBlocker {};
    const auto frame = ::make<Frame>();
    frame->drawing().fill(0).rect({0, 0, 300, 300});
    // Added after the list, the frame lies above it and blocks the tap until the list is raised.
    stage->add(frame);
    tap({50, 30});
    EXPECT_EQ(tapped, "");
    list->bringToFront();
    tap({50, 30});
    EXPECT_EQ(tapped, "A");
}

TEST_F(ScrollListTest, RowsOutOfViewTakeNoTaps) {
    const Ref<ScrollList> list = make(10);
    tap({50, 30});
    tap({50, 250}); // the last one that shows
    tap({50, 270}); // where the next one would be
    EXPECT_EQ(tapped, "AD");
    list->scrollToEnd();
    // At the end the list stands at -360, so this tap falls 10 + 360 = 370 down the list, which is
    // in G (360 to 420). The tap at 10 is above the view and must not reach F.
    tap({50, 30});
    tap({50, 10});
    EXPECT_EQ(tapped, "ADG");
}

TEST_F(ScrollListTest, TheBarComesUpBelowAFingerThatTapsARow) {
    make(10);
    // The bar lies at the right edge of the view, which ends at 210. It appears between press and
    // release, and must not take the click away from the row.
    tap({205, 30}, 100); // long enough for a frame
    EXPECT_EQ(tapped, "A");
}

TEST_F(ScrollListTest, ScrollingIsNoTapHoweverQuickItIs) {
    make(10);
    drag({50, 200}, {50, 100}, 6);
    drag({50, 200}, {50, 100}, 1);
    drag({50, 100}, {50, 120}, 1); // it does no more than set the list in motion
    EXPECT_EQ(tapped, "");
    tap({50, 200}); // it stops the list
    EXPECT_EQ(tapped, "");
    tap({50, 200});
    // Which row lies there depends on how far the list has coasted, so just the number of taps is
    // checked; a name is one letter.
    EXPECT_EQ(tapped.size(), 1);
}

TEST_F(ScrollListTest, ATapMayTremble) {
    make(3);
    drag({50, 50}, {56, 57}, 6); // 200 ms
    EXPECT_EQ(tapped, "A");
}

// Boxes, pictures, whatever: a feature's rows hold all kinds of things.
TEST_F(ScrollListTest, ScrollingTapsNothingThatLiesInTheList) {
    struct Mark : Sprite, IClickable {
        explicit Mark(int& taps) : taps(taps) { drawing().fill(0).rect({0, 0, 200, 500}); }
        void onClick() override { ++taps; }
        int& taps;
    };
    int taps = 0;
    const Ref<ScrollList> list = make(0);
    // Added as a plain child, not as a list item: the guard against taps while scrolling must
    // cover these as well.
    list->add(::make<Mark>(taps));
    for (const int frames : {1, 6, 10})
        drag({50, 200}, {50, 120}, frames);
    EXPECT_EQ(taps, 0);
    // Lets the list come to rest, as a tap on a moving list merely stops it.
    pass(3000);
    tap({50, 100});
    EXPECT_EQ(taps, 1);
}

TEST_F(ScrollListTest, ShowsTheWholeLastRowWhereverTheFirstBegins) {
    const Ref<ScrollList> list = make(10);
    for (const Ref<DisplayObject>& row : list->children())
        row->setY(row->y() + 25);
    list->scrollToEnd();
    // The end is where the last row ends, 25 + 600 = 625. Adding up the heights alone would give
    // 600 and cut 25 off that row.
    EXPECT_EQ(list->y(), 240 - 625);
}

TEST_F(ScrollListTest, KeepsAChosenRowInViewUntilItIsCleared) {
    const Ref<ScrollList> list = make(10);
    list->scrollToItem(list->childAt(2)); // the eighth
    // Index 2 of ten is the eighth row from the top. It ends at 8 * 60 = 480, which comes to the
    // lower edge of the view.
    EXPECT_EQ(list->y(), 240 - 480);
    list->reset();
    // A reset goes back to the chosen row, not to the top, until the list is cleared.
    EXPECT_EQ(list->y(), 240 - 480);
    list->clearList();
    list->reset();
    EXPECT_EQ(list->y(), 0);
}

TEST_F(ScrollListTest, ClearingLeavesPlainChildren) {
    const Ref<ScrollList> list = make(3);
    list->addAt(::make<Sprite>(), 1);
    // The rows are disposable and go; the sprite between them is not, and stays.
    list->clearList();
    EXPECT_EQ(list->childCount(), 1);
}

TEST_F(ScrollListTest, SidewaysAndHidden) {
    const Ref<ScrollList> list = make(1, true);
    const Ref<Row> far = ::make<Row>("", 60);
    far->setX(700);
    list->add(far);
    list->scrollToItem(far);
    // The far row spans 700 to 900, so with a view of 200 this is both its beginning and the end
    // of the list.
    EXPECT_EQ(list->x(), -700);
    DisplayObject& page = *list; // as a window sees it that shows one of several
    // The call goes through the base type, so hiding must work for a caller that does not know it
    // has a list. The view has to let touches through as well, not just vanish.
    page.setVisible(false);
    tap({50, 50});
    EXPECT_EQ(tapped, "");
    const Ref<TappedGround> ground = addGround();
    tap({50, 50});
    EXPECT_EQ(ground->taps, 1) << "what lies below gets the taps";
}

// The list outlives its panel when its window is emptied.
TEST_F(ScrollListTest, OutlivesItsParent) {
    Ref<Sprite> window = ::make<Sprite>();
    const Ref<ScrollList> list = ::make<ScrollList>("", window, false, true, false, Rect{0, 0, 100, 100});
    // This drops the last reference to the parent. The list does not keep its parent alive, so the
    // calls below must manage without one.
    window = nullptr;
    list->reset();
    list->scrollToEnd();
    list->setVisible(false);
    EXPECT_FALSE(list->parent());
    EXPECT_TRUE(list->isAtEnd());
}

TEST_F(ScrollListTest, ComesBackIntoAWindowThatWasEmptied) {
    const Ref<ScrollList> list = make(10);
    const Ref<Sprite> window = ::make<Sprite>();
    stage->add(window);
    list->addTo(window);
    list->setViewportY(30);
    list->scrollToEnd();
    window->removeAll();
    EXPECT_FALSE(list->stage());
    list->addTo(window);
    // The view now covers 30 to 270, so 265 is inside it. That it hits J shows that both the place
    // of the view and the scroll offset have outlasted the removal.
    tap({50, 265});
    EXPECT_EQ(tapped, "J");
    list->reset();
    tap({50, 35});
    EXPECT_EQ(tapped, "JA");
}

// As a chat does: each new line drops the first one.
TEST_F(ScrollListTest, ALogFollowsOnlyTheReaderWhoIsAtItsEnd) {
    const Ref<ScrollList> list = make(30);
    const auto say = [&] {
        // Must be asked before the rows change, since a new line moves the end away from a reader
        // who stood there.
        const bool follows = list->isAtEnd();
        list->remove(list->childAt(list->childCount() - 1));
        list->addListItem(::make<Row>("+", 60, &tapped));
        list->layoutRows(60);
        // Everything moves up by the 60 of the dropped line, so a reader further up is shifted by
        // as much the other way and keeps the same lines in view.
        follows ? list->scrollToEnd() : list->skip(60);
    };
    list->scrollToEnd();
    say();
    EXPECT_EQ(list->y(), 240 - 1800);

    drag({50, 100}, {50, 200}, 10);
    frames(60);
    const double read = list->y();
    EXPECT_GT(read, 240 - 1800);
    say();
    EXPECT_EQ(list->y(), read + 60);
    stage->press({50, 100}); // also while a finger holds it
    stage->move({50, 200});
    const double held = list->y();
    say();
    stage->move({50, 190});
    // The shift must also enter the running drag. Otherwise the next move would count from the old
    // start and undo the 60.
    EXPECT_EQ(list->y(), held + 60 - 10);
    stage->release({50, 190});
    frames(60);
    // Thirty shifts of 60 make 1800, the whole length, so the offset runs into the top and must
    // stop at 0.
    for (int i = 0; i < 30; ++i)
        say();
    EXPECT_EQ(list->y(), 0) << "what was read is gone";
}

TEST_F(ScrollListTest, ArrowsShowWhereThereIsMore) {
    // The arrows are effects beside the list in its parent; the digits stand for back and forward,
    // in that order.
    const auto arrows = [&](const Ref<ScrollList>& list) {
        std::string seen;
        for (const Ref<DisplayObject>& child : list->parent()->children())
            if (child.as<Effect>())
                seen += child->visible() ? "1" : "0";
        return seen;
    };
    const Ref<ScrollList> list = ::make<ScrollList>("", stage.get(), false, true, true, Rect{10, 20, 200, 240});
    EXPECT_EQ(arrows(list), "00");
    for (int i = 0; i < 10; ++i)
        list->addListItem(::make<Row>("", 60));
    list->layoutRows(60);
    // After the rows are laid out the arrows need a frame to catch up, whereas scrolling to the
    // end sets them at once.
    frames(1);
    EXPECT_EQ(arrows(list), "01");
    list->scrollToEnd();
    EXPECT_EQ(arrows(list), "10");
}

TEST_F(ScrollListTest, LastRowAsksForMore) {
    const Resources resources("<scorllUpdate_txt w='100' h='20'/>", "<scrollUpateTxt text='More'/>");
    int asked = 0;
    NotificationBus::subscribeNotification(NotificationIds::SCROLL_UPDATE, {this, [&] { ++asked; }});
    const Ref<LoadMoreScrollList> list =
        ::make<LoadMoreScrollList>("", stage.get(), false, true, false, Rect{0, 0, 200, 700});
    list->setLoadMoreVisible(true);
    // Without rows above it, the extra row stands at the top.
    EXPECT_EQ(list->childAt(0)->y(), 0);
    for (int i = 0; i < 10; ++i) {
        const Ref<Row> row = ::make<Row>("", 60);
        row->setY(i * 61);
        list->add(row);
    }
    list->setLoadMoreVisible(true);
    // The rows are 61 apart, so the last ends at 9 * 61 + 60 = 609, and the extra row follows one
    // unit below. The second call is what moves it down there.
    EXPECT_EQ(list->childAt(10)->y(), 610);
    tapOn("More");
    tapOn("More");
    EXPECT_EQ(asked, 2);
    drag({50, 640}, {50, 500}, 6);
    EXPECT_EQ(asked, 2);
    list->setViewportSize(200, 300);
    list->scrollToEnd();
    list->setLoadMoreVisible(false);
    EXPECT_EQ(list->childCount(), 10);
    frames(30);
    // The list stood at the end of the extra row. With that row gone it lies too far up and
    // springs back to the end of the tenth row.
    EXPECT_EQ(list->y(), 300 - 609);
}

} // namespace
