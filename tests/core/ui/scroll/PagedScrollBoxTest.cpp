/*
 * Drives a paged box with simulated drags and checks which pages it asks for and where its
 * container stands. The fixture's box reports through two callbacks: one names a page as it begins
 * to come into view and adds its sheet, the other names the page that was turned to and refills
 * the container with that sheet alone. Both append to one string, so a test reads the order of
 * events from it. The slide takes several frames after the release, which is why tests run frames
 * before they look. Two further tests use a bare drag box to check the swipes and steps
 * underneath.
 */
#include "core/ui/scroll/PagedScrollBox.h"

#include "core/ui/img/SkinBitmap.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

Ref<Sprite> sheet(uint32_t colour) {
    const Ref<Sprite> made = make<Sprite>();
    made->drawing().fill(colour).rect({0, 0, 280, 200}); // narrower than the view
    return made;
}

// Pages of 300 x 200 at (100, 100) of a book that keeps its owner's hours.
class PagedScrollBoxTest : public LayersFixture {
protected:
    Ref<PagedScrollBox> book(int page, int pages, bool loop = true) {
        const Ref<PagedScrollBox> box = make<PagedScrollBox>(true, loop);
        box->setViewRect({0, 0, 300, 200}, false);
        box->setPosition(100, 100);
        box->setPages(page, pages);
        box->addItem(sheet(page));
        // The callback lives inside the box, so it captures a plain pointer; a Ref here would make
        // the box hold on to itself.
        box->preShowCallBack = {this, [this, held = box.get()](int shown) {
                                    heard += "see" + std::to_string(shown) + " ";
                                    held->addItem(sheet(shown), true);
                                }};
        box->pageChangeCallBack = {this, [this, held = box.get()](int turned) {
                                       heard += "turn" + std::to_string(turned) + " ";
                                       held->container().removeAll();
                                       held->addItem(sheet(turned));
                                   }};
        stage->add(box);
        return box;
    }
    // Starts in the middle of the view, which spans 100 to 400 across, so 100 either way still
    // ends inside it.
    void swipe(double dx) { drag({250, 150}, {250 + dx, 150}); }

    std::string heard;
};

TEST_F(PagedScrollBoxTest, SwipesTurnPages) {
    const Ref<PagedScrollBox> box = book(2, 3);
    swipe(-100);
    frames(5);
    // Taking the string out leaves it empty, so the next check sees what the next swipe alone has
    // caused.
    EXPECT_EQ(std::exchange(heard, ""), "see3 turn3 ");
    swipe(-100);
    frames(5);
    EXPECT_EQ(std::exchange(heard, ""), "see1 turn1 "); // and on from the first
    swipe(100);
    frames(5);
    EXPECT_EQ(std::exchange(heard, ""), "see3 turn3 ");
    // A way of 49 is too short: the neighbour is not even asked for, and the container is back at
    // 0.
    swipe(49);
    frames(5);
    EXPECT_EQ(heard, "");
    EXPECT_EQ(box->container().x(), 0);
}

TEST_F(PagedScrollBoxTest, FirstPageStaysWithoutALoop) {
    const Ref<PagedScrollBox> box = book(1, 3, false);
    swipe(100);
    frames(5);
    EXPECT_EQ(heard, "");
    EXPECT_EQ(box->container().x(), 0);
}

TEST_F(PagedScrollBoxTest, OnlyPageStays) {
    for (const int pages : {0, 1}) {
        const Ref<PagedScrollBox> box = book(1, pages);
        swipe(-100);
        frames(5);
        swipe(100);
        frames(5);
        EXPECT_EQ(heard, "") << pages;
        // The next round's box would otherwise share the place and the touches with this one.
        stage->remove(box);
    }
}

TEST_F(PagedScrollBoxTest, ComingPageSlidesIntoPlace) {
    const Ref<PagedScrollBox> box = book(1, 3);
    press({250, 150});
    move({150, 150});
    EXPECT_EQ(box->container().x(), -100);
    move({20, 150});
    // The finger has gone 230 to the left, but the container stops at 300 / 2 = 150.
    EXPECT_EQ(box->container().x(), -150); // half a page at most
    release({20, 150});
    frames(3);
    // The coming sheet has slid a full page of 300 and fills the view. The turn follows one frame
    // later: it swaps the sheets and puts the container back at 0.
    EXPECT_EQ(box->container().x(), -300);
    EXPECT_EQ(heard, "see2 ");
    frames(1);
    EXPECT_EQ(box->container().x(), 0);
    EXPECT_EQ(heard, "see2 turn2 ");
}

TEST_F(PagedScrollBoxTest, FingerThatComesBackTurnsNothing) {
    const Ref<PagedScrollBox> box = book(1, 3);
    press({250, 150});
    move({150, 150});
    move({350, 150}); // now the page on the other side comes, and it alone
    EXPECT_EQ(heard, "see2 see3 ");
    // One neighbour beside the current sheet gives 300 + 280 = 580; if page 2 had stayed on the
    // other side, it would be 880.
    EXPECT_EQ(box->container().width(), 580);
    // Measured from the press at 250 the finger is now just 10 to the left, so the release turns
    // nothing.
    move({240, 150});
    release({240, 150});
    frames(3);
    EXPECT_EQ(box->container().x(), 0);
    frames(2);
    EXPECT_EQ(heard, "see2 see3 ");
}

TEST_F(PagedScrollBoxTest, QuickFingerTurnsPageAfterPage) {
    book(1, 5);
    swipe(-100);
    frames(1);
    swipe(-100); // while the page is still on its way
    frames(5);
    // Page 2 is turned to before page 3 is asked for: the second press may cut the slide short,
    // but must not swallow its turn.
    EXPECT_EQ(heard, "see2 turn2 see3 turn3 ");
}

TEST_F(PagedScrollBoxTest, PointsShowThePage) {
    Resources::addPicture("selectchar_blue", 10, 10, 0xFF0000FF);
    Resources::addPicture("selectchar_gray", 10, 10, 0xFF808080);
    const Ref<PagedScrollBox> box = book(2, 5);
    // Lists the x of the points in child order, with a star before the one whose picture is blue.
    // The cast passes over children that are no pictures, such as the container.
    const auto points = [&] {
        std::string seen;
        for (const Ref<DisplayObject>& child : box->children())
            if (const Ref<SkinBitmap> point = child.as<SkinBitmap>())
                seen +=
                    (point->picture()->pixel(0, 0) == 0xFF0000FF ? "*" : "") + std::to_string(int(point->x())) + " ";
        return seen;
    };
    // Points of 10 stand 20 apart, so five span 90 and begin at (300 - 90) / 2 = 105.
    EXPECT_EQ(points(), "105 *125 145 165 185 ");
    swipe(-100);
    frames(5);
    EXPECT_EQ(points(), "105 125 *145 165 185 ");
    box->setPages(1, 3);
    // A new number of pages changes the row as well: three points span 50 and begin at 125.
    EXPECT_EQ(points(), "*125 145 165 ");
}

// Writes down what it is told.
class Swiped : public DragScrollBox {
public:
    Swiped() { drawing().fill(0).rect({0, 0, 400, 400}); }
    void onSwipeLeft() override { heard += "left" + std::to_string(dragDistanceX) + " "; }
    void onSwipeRight() override { heard += "right" + std::to_string(dragDistanceX) + " "; }
    void onSwipeUp() override { heard += "up "; }
    void onSwipeDown() override { heard += "down "; }
    void onDragStepY(int dy) override { steps += dy; }
    std::string heard;
    int steps = 0;
};

TEST_F(PagedScrollBoxTest, OnlyTheWayFromPressToReleaseIsASwipe) {
    const Ref<Swiped> box = make<Swiped>();
    stage->add(box);
    const auto swiped = [&](Point to) {
        drag({300, 200}, to);
        return std::exchange(box->heard, "");
    };
    EXPECT_EQ(swiped({291, 200}), "");
    // Ten units are the least that counts, nine are none. The distance is press minus release, so
    // it is positive to the left: 300 - 290 = 10, but 300 - 340 = -40.
    EXPECT_EQ(swiped({290, 200}), "left10 ");
    EXPECT_EQ(swiped({340, 200}), "right-40 ");
    // Both directions are judged separately, so a slanted way of 30 and 30 is reported twice.
    EXPECT_EQ(swiped({270, 170}), "left30 up ");
    EXPECT_EQ(swiped({300, 230}), "down ");
}

TEST_F(PagedScrollBoxTest, WhatIsPulledKeepsUpWithASlowFinger) {
    const Ref<Swiped> box = make<Swiped>();
    stage->add(box);
    press({200, 200});
    for (int i = 1; i <= 32; ++i)
        move({200, 200 - i * 0.75}); // less than a unit at a time, as on a dense screen
    // Steps are whole numbers, and 0.75 cut to a whole number is 0. The fractions have to be
    // carried over for the sum to reach 32 * 0.75 = 24.
    EXPECT_EQ(box->steps, -24);
}

} // namespace
