/*
 * Checks which functions hang on the board at the top, when they appear and how the board is
 * pulled down and pushed up. A closed board hangs above the window with a negative y and an open
 * one has y 0, so a button can exist and still not be seen. Rights and daily counters come as
 * server messages, features through showTopFunc(), and the tests combine them in different orders.
 */
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/hud/TopFunctionButton.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/DailyCounterMessageHandlers.h"
#include "game/frame/ControllerRegistry.h"
#include "tests/game/features/hud/HudFixture.h"

namespace {

using Ids = TopFunctionIds;
using Rights = FunctionRightIds;

class TopFunctionPanelTest : public HudFixture {
protected:
    TopFunctionPanel& board = hud.topBar();

    // Null when the board has no such button, whether or not the board is open.
    TopFunctionButton* button(int id) const { return board.findButtonById(id); }
    bool isOpen() const { return board.y() == 0; }
    void pullDown() {
        // x 814 runs through the handle, and the wait lets the board come to rest.
        drag({814, 60}, {814, 400});
        pass(300);
    }
};

} // namespace

TEST_F(TopFunctionPanelTest, TheMostWantedFunctionsHangBesideTheHandle) {
    EXPECT_TRUE(isSeen(button(Ids::ACTIVITY_BOUNDS)));
    sayRights({Rights::ACTIVITY, Rights::ARENA, Rights::TAVERN});
    EXPECT_TRUE(isSeen(button(Ids::ACTIVITY_BOUNDS)));
    EXPECT_TRUE(isSeen(button(Ids::ACTIVITY)));
    // The arena has its button already, but it hangs above the window until the board is pulled
    // down.
    EXPECT_FALSE(isSeen(button(Ids::ARENA)));
    pullDown();
    EXPECT_TRUE(isSeen(button(Ids::ARENA)));
    EXPECT_TRUE(isSeen(button(Ids::TAVERN)));
}

TEST_F(TopFunctionPanelTest, AFunctionNeedsItsRightAndItsFeature) {
    // The wish to show it is kept while the right is missing, so the right alone brings the button
    // later.
    hud.showTopFunc(Ids::DAILYQUEST);
    EXPECT_FALSE(button(Ids::DAILYQUEST));
    sayRight(Rights::DQ);
    EXPECT_TRUE(button(Ids::DAILYQUEST));
    hud.hideTopFunc(Ids::DAILYQUEST);
    EXPECT_FALSE(button(Ids::DAILYQUEST));

    // The arena's right opens its bonus too, but only with all the others.
    hud.showTopFunc(Ids::ARENA_BONUS);
    sayRight(Rights::ARENA);
    EXPECT_TRUE(button(Ids::ARENA));
    EXPECT_FALSE(button(Ids::ARENA_BONUS));
    // The same right in a whole set now opens the bonus, which was asked for before.
    sayRights({Rights::ARENA});
    EXPECT_TRUE(button(Ids::ARENA_BONUS));

    board.addTopFunc(Ids::NEW_ACTIVITY, "newactivity", "");
    EXPECT_FALSE(board.getTopFuncData(Ids::NEW_ACTIVITY));
}

TEST_F(TopFunctionPanelTest, WhatCanBeDoneSoOftenADayIsThereUntilItIsDone) {
    sayRights({Rights::DQ, Rights::COIN_RUNE});
    for (const auto& [counter, id] : {std::pair(DailyCounterTypes::DAILY_QUEST_TIMES, Ids::DAILYQUEST),
                                      std::pair(DailyCounterTypes::COIN_RUNE, Ids::COIN_RUNE)})
        for (const int left : {1, 0}) {
            GameServer::say<DailyCounterMessageHandlers>(OpcodeTable::GC_DAILY_COUNTER_UPDATE,
                                                         ByteWriter().writeShort(counter).writeInt(left).writeInt(9));
            EXPECT_EQ(button(id) != nullptr, left > 0) << id;
        }
    // The counters are shared and leave() does not clear them.
    controllers().dailyCounter().clear();
}

TEST_F(TopFunctionPanelTest, ARightWithoutAFunctionIsAnnounced) {
    std::string announced;
    NotificationBus::subscribeNotification(
        NotificationIds::UPDATE_TOPFUNCID,
        {this, [&](const Notification& note) { announced += note.body.toText() + " "; }});
    sayRight(Rights::BEAUTY);
    sayRight(Rights::BLESS);
    // Two rights were opened but one number is told; a second would follow after the space.
    EXPECT_EQ(announced, "108 ");
}

TEST_F(TopFunctionPanelTest, IsPulledDownAndPushedUp) {
    pullDown();
    EXPECT_TRUE(isOpen());
    drag({814, 150}, {814, 100}); // by its handle
    pass(300);
    EXPECT_FALSE(isOpen());
    tap({814, 30}); // its handle
    pass(300);
    EXPECT_TRUE(isOpen());
    // Six upwards are no push, while the 50 above closed the board.
    drag({814, 230}, {814, 224}); // a finger that trembles, where no tap counts
    pass(300);
    EXPECT_TRUE(isOpen());
    hud.showTopFunc(Ids::ACTIVITY); // whatever changes on it closes it
    EXPECT_FALSE(isOpen());
}

TEST_F(TopFunctionPanelTest, GrowsByRowsUpToItsLimit) {
    const double handle = board.menuButtonHeight();
    const auto heightWith = [&](int bonuses) {
        for (int i = 0; i < bonuses; ++i)
            board.addTopBonus(i, "");
        // The board is closed here, so the distance it hangs above the window is its height.
        return -board.y();
    };
    EXPECT_EQ(heightWith(0), 113);
    // Each row adds 113, so three rows make 339. A fourth would make 452, but the board stops at
    // 425. Bonuses that are added again keep their ids and do not count twice.
    EXPECT_EQ(heightWith(7), 339);
    EXPECT_EQ(heightWith(10), 425);
    EXPECT_EQ(board.menuButtonHeight(), handle);
    board.removeTopBonus(9);
    EXPECT_FALSE(button(Ids::OFFLINE_BONUS_LIMIT + 9));
}

TEST_F(TopFunctionPanelTest, OpensAtWhatIsWantedEveryDay) {
    // Ten bonuses are more than the board can show, so something has to lie outside.
    for (int i = 0; i < 10; ++i)
        board.addTopBonus(i, "");
    sayRights({Rights::DQ, Rights::ARENA});
    hud.showTopFunc(Ids::DAILYQUEST);
    pullDown();
    EXPECT_TRUE(isSeen(button(Ids::DAILYQUEST)));
    // The quest stands below the first bonus, so it is seen because the board has moved to it and
    // not because it comes first.
    EXPECT_GT(button(Ids::DAILYQUEST)->toStage({}).y, button(Ids::OFFLINE_BONUS_LIMIT)->toStage({}).y);
}

TEST_F(TopFunctionPanelTest, AGlowingButtonTakesItsTap) {
    int tapped = 0;
    NotificationBus::subscribeNotification(NotificationIds::TOPFUNC_BUTTON,
                                           {this, [&](const Notification& note) { tapped = note.body.toInt(); }});
    // The glow lies on the button and must not swallow the tap.
    board.setHighlight(Ids::ACTIVITY_BOUNDS, true);
    tapAt(*button(Ids::ACTIVITY_BOUNDS));
    EXPECT_EQ(tapped, Ids::ACTIVITY_BOUNDS);
}

TEST_F(TopFunctionPanelTest, TheNextPlayerFindsItAsItWas) {
    sayRights({Rights::ACTIVITY, Rights::ARENA});
    hud.showTopFunc(Ids::COIN_RUNE, true);
    leave();
    hud.show();
    EXPECT_TRUE(isSeen(button(Ids::ACTIVITY_BOUNDS)));
    for (const int id : {Ids::ACTIVITY, Ids::ARENA, Ids::COIN_RUNE})
        EXPECT_FALSE(button(id)) << id;
    // The wish from before leave() must be forgotten too, or the right would bring the rune of the
    // former player back.
    sayRight(Rights::COIN_RUNE);
    EXPECT_FALSE(button(Ids::COIN_RUNE));
}
