/*
 * Reads the bar as a player does: buttons() taps one place after the other and lists the ids that
 * answer, so order, page and rights are checked in one text. swipe() turns pages sideways and puts
 * the bar away or pulls it up. Rights arrive as server messages, and time has to pass after each
 * movement before the bar is read.
 */
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/Button.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/PanelIds.h"
#include "tests/game/features/hud/HudFixture.h"

namespace {

using Rights = FunctionRightIds;

class MainToolBarTest : public HudFixture {
protected:
    MainToolBar& bar = hud.toolBar();

    // The ids of the buttons that can be tapped, from the left: "0 1 14".
    std::string buttons() {
        std::string ids;
        bar.setToolButtonHandler({this, [&ids](int id) { ids += (ids.empty() ? "" : " ") + std::to_string(id); }});
        // Taps the middle of each place, the first at 45 from the left edge of the bar. A place
        // without a button adds nothing to the text.
        for (int place = 0; place < MainToolBar::MAX_BTN; ++place) {
            tap({bar.x() + (place + 0.5) * MainToolBar::BUTTION_HEIGHT, bar.y() + 45});
            pass(400); // not a double tap
        }
        return ids;
    }
    void swipe(Point by) {
        // Starts from a fixed height above the lower edge of the window and not from the bar, so
        // that a bar that is away can be pulled up as well.
        const Point from{bar.x() + 225, StageLayers::WIN_HEIGHT - 45.0};
        drag(from, from + by);
        pass(400);
    }
    bool isAway() const { return bar.y() == StageLayers::WIN_HEIGHT; }
};

} // namespace

TEST_F(MainToolBarTest, GrowsWithTheRights) {
    EXPECT_EQ(buttons(), "0 1 14");
    sayRight(Rights::GUILD);
    sayRight(Rights::FATE);
    pass(8000); // both fly to their places
    EXPECT_EQ(buttons(), "0 1 7 9 14");
    // The list names only FATE, so button 9 of the guild goes and 7 stays.
    sayRights({Rights::FATE});
    EXPECT_EQ(buttons(), "0 1 7 14");
    EXPECT_EQ(bar.getToolButton(Rights::WORLD_MAP), nullptr);
    EXPECT_EQ(int(bar.getToolButton(Rights::TRAIN)->id), PanelIds::CHARBTN);
}

TEST_F(MainToolBarTest, TheLastPageIsFullToo) {
    // Seven buttons, 0 1 2 3 4 6 14, on pages of five. The last page shows the last five of them
    // rather than just 6 and 14, and a further swipe does not leave it.
    sayRights({Rights::STRENTHEN, Rights::ARRAY, Rights::TALENT, Rights::FRIEND});
    EXPECT_EQ(buttons(), "0 1 2 3 4");
    swipe({100, 0}); // there is no page before the first
    EXPECT_EQ(buttons(), "0 1 2 3 4");
    swipe({-100, 0});
    EXPECT_EQ(buttons(), "2 3 4 6 14");
    swipe({-100, 0});
    EXPECT_EQ(buttons(), "2 3 4 6 14");
    bar.showRightButton(Rights::STRENTHEN);
    EXPECT_EQ(buttons(), "0 1 2 3 4");
    bar.showRightButton(Rights::FRIEND);
    EXPECT_EQ(buttons(), "2 3 4 6 14");
}

// The handle of the board above reaches down into the bar.
TEST_F(MainToolBarTest, TurnsItsPagesWhileTheBoardIsDown) {
    // So many rights make the board long enough to get in the way of the bar. The drag of 100 to
    // the left has to reach the bar and turn to the same last page as above.
    sayRights({Rights::STRENTHEN, Rights::ARRAY, Rights::TALENT, Rights::FRIEND, Rights::ARENA, Rights::TAVERN,
               Rights::BLESS, Rights::CONVOY, Rights::BLACK_HOUSE, Rights::SKILL_STONE, Rights::EUDEMON,
               Rights::FORMATION, Rights::ACTIVITY, Rights::DRAUG_GRID_ONE, Rights::SENIOR_DQ, Rights::LANDOWNER});
    hud.showHudBars(true); // as after a visit to the holy city
    hud.topBar().expand();
    pass(500);
    const Point from{StageLayers::WIN_WIDTH - 200.0, StageLayers::WIN_HEIGHT - 45.0};
    drag(from, from - Point{100, 0});
    pass(400);
    EXPECT_EQ(buttons(), "2 3 4 6 14");
}

TEST_F(MainToolBarTest, IsPutAwayAndPulledUpAgain) {
    std::string told;
    NotificationBus::subscribeNotification(NotificationIds::MAIN_MENU, {this, [&](const Notification& note) {
                                                                            told += note.type.toBool() ? "in " : "out ";
                                                                        }});
    // Nine are too few to put the bar away, so it springs back and tells nothing. The text at the
    // end proves that each real change was told once.
    swipe({0, 9});
    EXPECT_EQ(bar.y(), StageLayers::WIN_HEIGHT - 90);
    swipe({0, 60});
    EXPECT_TRUE(isAway());
    sayRight(Rights::GUILD); // changes nothing about that
    EXPECT_TRUE(isAway());
    swipe({0, -60});
    EXPECT_FALSE(isAway());
    EXPECT_EQ(told, "out in ");
}

TEST_F(MainToolBarTest, StaysUnderAFingerThatHasPulledItTooFar) {
    swipe({0, 60});
    const Point from{bar.x() + 225, StageLayers::WIN_HEIGHT - 45.0};
    press(from);
    // The bar stops at 90 above the edge however far the finger goes. Its place follows from the
    // distance to where the finger was pressed: 120 is still beyond the limit, 30 gives 30.
    move(from - Point{0, 200});
    move(from - Point{0, 120});
    EXPECT_EQ(bar.y(), StageLayers::WIN_HEIGHT - 90);
    move(from - Point{0, 30});
    EXPECT_EQ(bar.y(), StageLayers::WIN_HEIGHT - 30);
    release(from - Point{0, 30});
    pass(400);
    EXPECT_FALSE(isAway());
}

TEST_F(MainToolBarTest, TheNextPlayerFindsItAsItWas) {
    sayRights({Rights::STRENTHEN, Rights::FRIEND});
    hud.showFriendNotice(true);
    swipe({0, 60});
    leave();
    hud.show();
    EXPECT_FALSE(isAway());
    EXPECT_EQ(buttons(), "0 1 14");
    // The notice is an additional child of the friend button, so as many children as the guild
    // button has means it is gone. Both buttons can be looked up though their rights are closed.
    EXPECT_EQ(bar.getToolButton(Rights::FRIEND)->childCount(), bar.getToolButton(Rights::GUILD)->childCount());
}
