/*
 * Opens the result window of each kind of battle and checks how it can be left, what it offers and
 * how it words names and spoils. The fixture keeps one report with two leaders, which the tests
 * alter before show() builds a window from it. What a window wants done arrives as notifications,
 * and onExit and onAgain note them in said in their order. A test then compares that list after
 * its taps. Changes to the report last until the test ends, so later windows see them too.
 */
#include "game/features/battle/results/BattleResults.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/OpcodeTable.h"
#include "game/features/battle/BattleConstants.h"
#include "game/features/battle/BattleReportParser.h"
#include "game/features/battle/results/CampBattleResultView.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Kinds = BattleConstants;

class BattleResultsTest : public PackFixture {
protected:
    BattleResultsTest() {
        views().stageLayers = layers;
        // The windows are put into this layer, which has to be on the stage for taps to reach
        // them.
        stage->add(layer);
        NotificationBus::subscribeNotification(NotificationIds::EXIT_BATTLE, {this, &BattleResultsTest::onExit});
        NotificationBus::subscribeNotification(NotificationIds::BATTLE_AGAIN, {this, &BattleResultsTest::onAgain});
        for (const bool attacks : {true, false}) {
            const auto leader = make<BattleFighterData>();
            // Holds characters that markup would swallow, so a name that is not escaped shows up
            // as a wrong text.
            leader->name = attacks ? "<b>Li</b> & Co" : "Lu Bu";
            leader->isAttacker = attacks;
            leader->leaderFlag = 1;
            report->fighters.push_back(leader);
        }
        report->result.attackWin = 1;
        report->result.canFightAgain = true;
    }

    // Forgets the former window and its notifications before the new one is built. The five
    // seconds let it finish appearing and counting before anything is tapped.
    void show(int kind) {
        said.clear();
        layer->removeAll();
        report->result.battleType = kind;
        BattleResults::show(*layer, *report);
        pass(5000);
    }
    void show(int kind, bool hasWon, bool isReplay) {
        // 1 means that the attackers have won, 2 that they have lost. Both settings have to be in
        // the report before the window is built.
        report->result.attackWin = hasWon ? 1 : 2;
        report->replay = isReplay;
        show(kind);
    }

    // Like the battle, which takes away whatever still lies there.
    void onExit(const Notification& exit) {
        // A window has to remove itself before it says that it is done.
        EXPECT_EQ(layer->childCount(), 0) << "the window has not gone yet";
        // An empty body means that the player leaves; otherwise it asks for the battle to be shown
        // again.
        said.push_back(exit.body.isNone() ? "leave" : "replay " + exit.body.toText());
    }
    void onAgain() { said.push_back("again"); }

    const Ref<Sprite> layer = make<Sprite>();
    const Ref<BattleReportParser> report = make<BattleReportParser>();
    std::vector<std::string> said;
};

TEST_F(BattleResultsTest, EveryBattleCanBeLeft) {
    const Point cross{930, 240}, aside{20, 20}, banner{300, 330};
    struct Case {
        int kind;
        bool leavesAnywhere; // else only its buttons do, or what lies around it
    };
    const Case cases[] = {{Kinds::STAGE_PVE, true},      {Kinds::ARENA_PVP, true},      {Kinds::CONVOY_PVE, true},
                          {Kinds::BOSS_PVE, true},       {Kinds::CAMP_PVP, true},       {Kinds::GUILD_PVP, true},
                          {Kinds::GUILD_BOSS_PVE, true}, {Kinds::TWELVEHERO_PVE, true}, {Kinds::HEROES_PVP, true},
                          {Kinds::LANDLORDS_PVP, false}, {Kinds::FORMATION_PVE, false}, {Kinds::ASSISTROLE_PVE, false}};
    // Leaving the battle of the twelve heroes sends a request, so a server has to be there.
    GameServer server;
    for (const Case& test : cases)
        for (const bool hasWon : {true, false})
            for (const bool isReplay : {true, false}) {
                SCOPED_TRACE("kind " + std::to_string(test.kind) + (hasWon ? " won" : " lost") +
                             (isReplay ? " replay" : ""));
                show(test.kind, hasWon, isReplay);
                tap(banner);
                // The bool counts as 1 or 0: a tap on the banner either leaves at once or does
                // nothing.
                EXPECT_EQ(said.size(), test.leavesAnywhere);
                if (!test.leavesAnywhere)
                    test.kind == Kinds::LANDLORDS_PVP ? tapOn("Leave") : tap(aside);
                EXPECT_THAT(said, ElementsAre("leave"));
                // The window is gone by now, so a further tap must not leave a second time.
                tap(aside);
                EXPECT_EQ(said.size(), 1u);
            }
    show(Kinds::ARENA_PVP);
    tap(cross);
    EXPECT_THAT(said, ElementsAre("leave"));
}

TEST_F(BattleResultsTest, AStageCanBeSeenAgainAndFoughtAgain) {
    for (const bool hasWon : {true, false}) {
        SCOPED_TRACE(hasWon);
        show(Kinds::STAGE_PVE, hasWon, false);
        tapOn("Again");
        // The order matters: the battle is left first and only then fought again.
        EXPECT_THAT(said, ElementsAre("leave", "again"));
        show(Kinds::STAGE_PVE, hasWon, false);
        tapOn("Watch");
        EXPECT_THAT(said, ElementsAre("replay 1"));

        show(Kinds::STAGE_PVE, hasWon, true);
        EXPECT_FALSE(reads("Again"));
        tapOn("Watch");
        EXPECT_THAT(said, ElementsAre("replay 1"));
        report->result.canFightAgain = false;
        show(Kinds::STAGE_PVE, hasWon, false);
        EXPECT_FALSE(reads("Again"));
        // Put back for the second round of the loop, which expects the button again.
        report->result.canFightAgain = true;
    }
}

TEST_F(BattleResultsTest, TheTwelveHeroesFollowTheirBattle) {
    GameServer server;
    show(Kinds::TWELVEHERO_PVE);
    tap({20, 20});
    EXPECT_THAT(said, ElementsAre("leave"));
    // The request has no fields; it goes out when the window is left, not when it opens.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_OPEN_OIL_BATTLE_PANEL, {}}}));
}

TEST_F(BattleResultsTest, SpoilsAreCountedToTheEnd) {
    BattleResultData& result = report->result;
    result.expBonus = 1250;
    result.coinBonuses = {{"1", "3"}, {"2", "20"}, {"3", "4800"}};
    result.prestigeBonus = 35;
    result.extraCoinCoeff = 10;
    // Close to the largest int, 2147483647, so any sum or scaling on the way to the text would
    // have to mind its range.
    result.totalDamage = 2'000'000'000;
    result.bonusItems = {{"ore_1", "Ore <1>", "1", "12"}};
    show(Kinds::STAGE_PVE);
    EXPECT_TRUE(reads("Experience +1250"));
    EXPECT_TRUE(reads("Gold +20  "));
    EXPECT_TRUE(reads("Coins +4800(+10%)  "));
    // Experience, both golds and the coins already take the four places, so prestige is the fifth.
    EXPECT_FALSE(reads("Prestige +35")); // there is room for four
    EXPECT_TRUE(reads("Ore <1> × 12"));
    show(Kinds::BOSS_PVE);
    // This window puts the spoils on one line, with prestige and without the 10 percent.
    EXPECT_TRUE(reads("Damage 2000000000, Gold +3  Gold +20  Coins +4800  Prestige +35"));
}

TEST_F(BattleResultsTest, NamesOfPlayersAreNoMarkup) {
    show(Kinds::ARENA_PVP, true, true);
    EXPECT_TRUE(reads("<b>Li</b> & Co has defeated Lu Bu"));
    show(Kinds::ARENA_PVP, false, true);
    EXPECT_TRUE(reads("Lu Bu has defeated <b>Li</b> & Co"));
}

TEST_F(BattleResultsTest, TheCampGoesOnByItselfUnlessItsWindowIsTakenAway) {
    layer->add(make<CampBattleResultView>(report->result, true));
    EXPECT_TRUE(reads("OK (4)"));
    pass(100);
    // The first tick comes almost at once, so 4 turns to 3 within a tenth of a second.
    EXPECT_TRUE(reads("OK (3)"));
    pass(4000);
    EXPECT_THAT(said, ElementsAre("leave"));

    said.clear();
    // The reference keeps the view alive after it has left the layer, so it is the removal and not
    // its destruction that has to stop the countdown.
    const Ref<CampBattleResultView> kept = make<CampBattleResultView>(report->result, true);
    layer->add(kept);
    pass(100);
    layer->removeAll();
    pass(6000);
    EXPECT_THAT(said, IsEmpty());

    // With false the window does not count down and waits for the player.
    layer->add(make<CampBattleResultView>(report->result, false));
    pass(6000);
    EXPECT_THAT(said, IsEmpty());
}

} // namespace
