/*
 * Feeds presses, moves and frames to a scroll panel and checks where its content stands. The
 * offset is the content's own x and y: 0 at the start, and view minus content at the end, here 400
 * - 1000 = -600. While the finger is down the content follows it; after the release it coasts or
 * springs back as frames pass, until the next press catches it. Tests that look at coasting make
 * the content 5000 long, so that it does not run into its end.
 */
#include "core/ui/scroll/ScrollPanel.h"

#include "core/ui/core/PopupMenu.h"
#include "tests/support/LayersFixture.h"

namespace {

// A view of 200 x 400 at (100, 100) onto a content that is 1000 high.
class ScrollPanelTest : public LayersFixture {
protected:
    ScrollPanelTest() {
        setContentSize(200, 1000);
        panel->setPosition(100, 100);
        panel->scrollHorizontal = false;
        stage->add(panel);
    }

    // The old drawing has to go first, or a smaller size would lie inside the larger one and
    // change nothing.
    void setContentSize(double width, double height) { content->drawing().clear().fill(0).rect({0, 0, width, height}); }
    static Point at(double y) { return {200, 100 + y}; } // in the view

    // Declared before the panel, whose initialiser uses it: members are made in the order of
    // declaration.
    const Ref<Sprite> content = make<Sprite>();
    const Ref<ScrollPanel> panel = make<ScrollPanel>(*content, 200, 400);
};

TEST_F(ScrollPanelTest, ContentFollowsTheFingerOnceItHasMovedFarEnough) {
    content->setY(-300);
    press(at(200));
    move({350, 300}); // sideways
    move(at(160));
    EXPECT_EQ(content->y(), -300);
    move(at(159));
    // Up to 40 the content stays; at 41 it catches up with the whole way, not just with the part
    // beyond 40. From then on it follows in both directions.
    EXPECT_EQ(content->y(), -341);
    move(at(259));
    EXPECT_EQ(content->y(), -241);
}

TEST_F(ScrollPanelTest, ATouchBesideAMenuClosesIt) {
    PopupMenu::show({{"Visit", 1}}, 500, 300, {});
    press(at(200));
    EXPECT_FALSE(PopupMenu::isShowing());
}

TEST_F(ScrollPanelTest, BeyondItsEndsContentFollowsUnwillinglyAndSpringsBack) {
    for (const auto& [start, pulled, end] : {std::tuple(0, 100, 0), std::tuple(-600, -100, -600)}) {
        content->setY(start);
        press(at(200));
        move(at(200 + pulled));
        frames(3); // the finger rests
        // Pulled 100 beyond its end, the content yields a tenth. The resting frames also take the
        // speed out of the release, so what follows is the spring alone.
        EXPECT_EQ(content->y(), end + pulled / 10);
        release(at(200 + pulled));
        frames();
        // Each frame leaves 0.8 of the excess: 10 becomes 8. After 13 frames about 0.55 would be
        // left, so an exact end needs a last step that snaps.
        EXPECT_DOUBLE_EQ(content->y(), end + 0.8 * pulled / 10);
        frames(12);
        EXPECT_EQ(content->y(), end);
    }
}

TEST_F(ScrollPanelTest, ContentThatFitsComesBackFromBothSides) {
    // Shorter than the view, the content has its start and its end both at 0, so either pull is
    // one beyond the ends.
    setContentSize(200, 300);
    for (const double pulled : {100.0, -100.0}) {
        press(at(200));
        move(at(200 + pulled));
        frames(3);
        EXPECT_EQ(content->y(), pulled / 10);
        release(at(200 + pulled));
        frames(12);
        EXPECT_EQ(content->y(), 0);
    }
}

TEST_F(ScrollPanelTest, ContentCoastsOnUntilItIsTouched) {
    setContentSize(200, 5000);
    drag(at(300), at(150), 5); // 30 a frame
    EXPECT_EQ(content->y(), -150);
    frames(80);
    EXPECT_NEAR(content->y(), -150 - 581, 1);

    drag(at(300), at(150), 5);
    frames(10);
    press(at(200));
    const double stopped = content->y();
    frames(10);
    EXPECT_EQ(content->y(), stopped);
}

TEST_F(ScrollPanelTest, CoastsAsSmoothlyAsItIsDragged) {
    setContentSize(200, 5000);
    drag(at(300), at(150), 5);
    for (int i = 0; i < 5; ++i) {
        frames();
        const double before = content->y();
        pass(Loop::FRAME / 2);
        const double between = content->y();
        pass(Loop::FRAME / 2);
        // Halfway through a frame the content must be halfway along the frame's step, or coasting
        // would look coarser than dragging.
        EXPECT_NEAR(between, (before + content->y()) / 2, 1);
    }
    // The press falls between two frames. The content must stay where it was last seen, not jump
    // to the place it was heading for.
    pass(Loop::FRAME / 2);
    const double seen = content->y();
    press(at(200));
    frames(2);
    EXPECT_EQ(content->y(), seen) << "it stops where the finger has caught it";
    move(at(150));
    EXPECT_EQ(content->y(), seen - 50);
}

TEST_F(ScrollPanelTest, GoesOnWithoutAJerkWhenLetGoBetweenTwoFrames) {
    setContentSize(200, 5000);
    press(at(300));
    for (int i = 1; i <= 17; ++i) { // 30 a frame
        pass(Loop::FRAME / 4);
        // Four moves of 7.5 make one frame of 30, and 17 of them end a quarter into the fifth
        // frame.
        move(at(300 - i * 7.5));
    }
    release(at(300 - 17 * 7.5));
    const double before = content->y();
    pass(Loop::FRAME / 4);
    // The same pace must go on from the moment of release: 7.5 after a quarter of a frame, 22.5
    // after three quarters.
    EXPECT_NEAR(content->y(), before - 7.5, 1);
    pass(Loop::FRAME / 2);
    EXPECT_NEAR(content->y(), before - 22.5, 1);
}

// The whole flick may lie between two frames.
TEST_F(ScrollPanelTest, QuickFlickCoastsAsFastAsItWas) {
    setContentSize(200, 5000);
    press(at(300));
    move(at(200));
    // No frame runs between press and release, so the speed has to come from the moves themselves.
    release(at(200));
    frames(10);
    EXPECT_LT(content->y(), -500);
}

TEST_F(ScrollPanelTest, TapOnAListThatLiesStillDoesNotMoveIt) {
    drag(at(300), at(150), 5);
    frames(80);
    // The last finger left at 150 and the next lands at 20. Those 130 must not be taken for
    // movement.
    const double before = content->y();
    drag(at(20), at(30), 1); // far from where the finger was last, and not quite still
    frames(5);
    EXPECT_EQ(content->y(), before);
}

TEST_F(ScrollPanelTest, BothDirectionsComeToRestByThemselves) {
    setContentSize(5000, 5000);
    panel->scrollHorizontal = true;
    drag({290, 300}, {140, 290}, 5); // fast to the left, hardly up
    frames(80);
    EXPECT_NEAR(content->x(), -150 - 581, 1);
    // The axes keep their own speeds: 150 across coasts as far as it does downwards elsewhere,
    // while 10 up hardly carries.
    EXPECT_GT(content->y(), -60);
}

TEST_F(ScrollPanelTest, BarShowsWhereTheContentIsAndFades) {
    // The third child is the bar, so this depends on the order in which the panel adds its parts.
    const Sprite& bar = dynamic_cast<Sprite&>(*panel->childAt(2));
    tap(at(10));
    EXPECT_EQ(bar.height(), 160); // as much of the view as the view is of the content
    frames(8);
    EXPECT_EQ(bar.alpha(), 0);
    content->setY(-300);
    press(at(200));
    move(at(100));
    frames(5);
    EXPECT_NEAR(bar.alpha(), 0.5, 1e-9);
    // The content stands at -400 of 1000, so the bar stands 0.4 * 400 = 160 down the view. It is
    // still fading in.
    EXPECT_EQ(bar.y(), 160);
}

TEST_F(ScrollPanelTest, ScrollsAtOnceToAnyPlace) {
    panel->scrollToEnd();
    EXPECT_EQ(content->y(), -600);
    panel->scrollToShow(0, 650);
    // A bottom of 650 comes to the lower edge of the view: 400 - 650 = -250.
    EXPECT_EQ(content->y(), -250);
    panel->scrollToShow(0, 300);
    EXPECT_EQ(content->y(), 0);

    drag(at(300), at(150), 5);
    // Besides the place, the reset must drop the speed left from the drag, or the content would
    // run on.
    panel->reset(); // a list that is filled anew while it still coasts
    frames(10);
    EXPECT_EQ(content->y(), 0);
}

TEST_F(ScrollPanelTest, ContentThatHasLostItsEndSpringsBack) {
    panel->scrollToEnd();
    setContentSize(200, 700);
    // Shrinking has moved the end to 400 - 700 = -300 without any touch, so the panel has to be
    // told to spring back.
    panel->settle();
    frames(40);
    EXPECT_EQ(content->y(), -300);
}

TEST_F(ScrollPanelTest, TellsWhetherThereIsMore) {
    std::pair<bool, bool> more;
    panel->updateArrows = [&](bool back, bool forward) { more = {back, forward}; };
    panel->reset();
    EXPECT_EQ(more, std::pair(false, true));
    content->setY(-100);
    // The content was moved past the panel; the tap and the frame give it occasion to tell again.
    tap(at(100));
    frames();
    EXPECT_EQ(more, std::pair(true, true));
    panel->scrollToEnd();
    EXPECT_EQ(more, std::pair(true, false));
    setContentSize(200, 300);
    panel->reset();
    EXPECT_EQ(more, std::pair(false, false));
}

} // namespace
