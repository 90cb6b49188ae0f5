/*
 * Covers three widgets that put one of several things in front: a strip of tabs, a ring of items
 * and a bar of page numbers. Choices on the strip and the bar are reported through callbacks that
 * append to a string, while the ring is judged by where its items stand and which has full size.
 * Strip and ring slide for some frames after a choice, so the tests let frames pass before they
 * read places.
 */
#include "core/ui/scroll/CarouselBox.h"
#include "core/ui/scroll/TabScrollList.h"
#include "core/ui/tab/PagingBar.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class TabScrollListTest : public LayersFixture {
protected:
    TabScrollListTest() {
        Resources::addPicture("strip", 900, 61);
        strip = make<TabScrollList>("strip", "", Rect{396, 0, 128, 61});
        stage->add(strip);
        fill();
    }
    void fill() {
        for (int i = 0; i < 5; ++i)
            strip->addItem(std::string(1, char('A' + i)), {this, [this, i] { chosen += char('A' + i); }});
    }
    // Where the strip stands, seen from its first tab.
    double place() const { return strip->childAt(1)->x(); }

    const Resources resources{"<TabScrollRenderer_text w='100' h='30'/>"};
    Ref<TabScrollList> strip;
    std::string chosen;
};

TEST_F(TabScrollListTest, ChosenTabSlidesToItsPlace) {
    strip->selectIndex(2);
    EXPECT_EQ(chosen, "C"); // at once
    // Choosing the same tab again, even while it slides, calls nobody.
    strip->selectIndex(2);
    frames(10);
    EXPECT_EQ(chosen, "C");
    EXPECT_EQ(place(), 396 - 256);
    // Seven is out of range and falls to the first tab. Going seven forward stops at E and nine
    // back stops at A; neither goes round.
    strip->selectIndex(7);
    strip->selectNext(7);
    strip->selectPrevious(9);
    EXPECT_EQ(chosen, "CAEA");
}

TEST_F(TabScrollListTest, SwipesAndTapsChoose) {
    strip->selectIndex(0);
    frames(10);
    drag({700, 30}, {400, 30}, 10);
    // The way of 300 is 2.3 tabs and counts as three. A way of 20, as at the end of this test,
    // still counts as one.
    EXPECT_EQ(chosen, "AD"); // three tabs of 128
    frames(10);
    tapOn("E");
    EXPECT_EQ(chosen, "ADE");
    frames(10);
    drag({400, 30}, {420, 30}, 5);
    EXPECT_EQ(chosen, "ADED");
}

TEST_F(TabScrollListTest, FollowsTheFingerAndComesBackFromBehindTheLastTab) {
    strip->selectIndex(4);
    frames(10);
    press({700, 30});
    move({600, 30});
    // Behind the last tab the strip follows the finger in full; the release brings it back and
    // calls nobody, as E is still chosen.
    EXPECT_EQ(place(), 396 - 512 - 100);
    release({600, 30});
    frames(10);
    EXPECT_EQ(place(), 396 - 512);
    EXPECT_EQ(chosen, "E");
}

TEST_F(TabScrollListTest, CanBeFilledAnew) {
    strip->selectIndex(1);
    strip->removeAllItems();
    EXPECT_EQ(strip->selectedIndex(), -1);
    strip->selectIndex(1);
    EXPECT_EQ(chosen, "B");
    fill();
    strip->selectIndex(1);
    // The same index is called again, because emptying the strip has made it forget the choice.
    EXPECT_EQ(chosen, "BB");
}

class CarouselBoxTest : public LayersFixture {
protected:
    CarouselBoxTest() { stage->add(ring); }
    void fill(int count) {
        for (int i = 0; i < count; ++i) {
            items.push_back(make<Sprite>());
            items.back()->drawing().fill(0).rect({0, 0, 100, 200});
            ring->addChild(items.back());
        }
        ring->arrangeItems();
        // Lets the items reach their places; until then positions and scales are in between.
        frames(20);
    }
    // The middle of each item, and which one is large.
    std::string places() const {
        std::string seen;
        for (const Ref<Sprite>& item : items)
            seen += (item->scaleX() == 1 ? "*" : "") + std::to_string(int(item->x() + item->width() / 2)) + " ";
        return seen;
    }
    void swipe(Point by) {
        drag({300, 100}, Point{300, 100} + by);
        frames(20);
    }

    // Declared before the ring, so that the style is there when the ring is given its name.
    const Resources resources{"<ring w='600' h='200'/>"};
    const Ref<CarouselBox> ring = [] {
        const Ref<CarouselBox> box = make<CarouselBox>();
        box->setStyleName("ring");
        return box;
    }();
    std::vector<Ref<Sprite>> items;
};

TEST_F(CarouselBoxTest, SwipeTurnsTheRingByOne) {
    fill(4);
    EXPECT_EQ(places(), "*300 100 300 500 ");
    swipe({-50, 0});
    // To the left, the item in front goes to 100 and the one from 500 takes its place. The upright
    // swipe that follows changes nothing, since one swipe back restores the start.
    EXPECT_EQ(places(), "100 300 500 *300 ");
    swipe({0, -50});
    swipe({50, 0});
    EXPECT_EQ(places(), "*300 100 300 500 ");
    EXPECT_EQ(items[0]->alpha(), 1);
    EXPECT_EQ(ring->childAt(3), items[0]); // on top
}

TEST_F(CarouselBoxTest, TwoItemsChangePlaces) {
    fill(2);
    EXPECT_EQ(places(), "*300 450 ");
    // With two items both directions come to the same exchange. The one behind stands at 450 if it
    // is the second and at 150 if it is the first.
    swipe({-50, 0});
    EXPECT_EQ(places(), "150 *300 ");
    swipe({-50, 0});
    EXPECT_EQ(places(), "*300 450 ");
    swipe({50, 0});
    EXPECT_EQ(places(), "150 *300 ");
}

TEST_F(CarouselBoxTest, NothingOrOneItemStays) {
    // An empty ring must bear being arranged and swiped, here and again after clearing.
    ring->arrangeItems();
    swipe({-50, 0});
    fill(1);
    swipe({-50, 0});
    swipe({50, 0});
    EXPECT_EQ(places(), "*300 ");
    ring->clear();
    swipe({-50, 0});
}

class PagingBarTest : public LayersFixture {};

TEST_F(PagingBarTest, TellsWhichPageWasTapped) {
    const Resources resources("<pages x='400' y='30' align='right'/>");
    Resources::addPicture("deploy_bg22", 24, 24);
    std::string tapped;
    const Ref<PagingBar> bar = make<PagingBar>();
    bar->setStyleName("pages");
    bar->clickCallBack = {
        this, [&](int page, int pages) { tapped += std::to_string(page) + "/" + std::to_string(pages) + " "; }};
    stage->add(bar);
    // Takes the number of pages first and the current page second, whereas the callback gets them
    // the other way round.
    bar->update(5, 2);
    // Aligned to the right, the bar ends at 400, so five pages taking 25 each begin at 275.
    EXPECT_EQ(bar->x(), 275);
    // Page 2 is the current one, so this tap tells nobody.
    tapOn("2");
    tapOn("4");
    EXPECT_EQ(tapped, "4/5 ");
    EXPECT_EQ(bar->currentPage(), 4);
    tap({276, 22}); // beside the first one
    EXPECT_EQ(tapped, "4/5 1/5 ");
    bar->update(1);
    EXPECT_FALSE(bar->visible());
}

} // namespace
