/*
 * Plays the server to the mission feature and checks what the player sees and what goes back. The
 * say helpers write message bodies that pass through the real message handlers into the mission
 * controller, which fills its stages and opens or refreshes panels. Taps and holds then act on
 * those panels, and the requests they cause are read as text such as "1024(52)", an opcode with
 * its arguments. A stage list or detail has to be told before a stage can be tapped or fought, and
 * waiting is done by letting time pass in the test.
 */
#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/net/ServerClock.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/ToolTip.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/battle/BattleConstants.h"
#include "game/features/cooldowns/CdQueueMessageHandlers.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/mission/MissionController.h"
#include "game/features/mission/MissionMessageHandlers.h"
#include "game/features/mission/MissionSweepCountDialog.h"
#include "game/features/mission/StageMapPanel.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using States = MissionStageStates;

// Mission 5 with stages 51, 52 and so on, as the server tells of it.
class MissionTest : public PackFixture {
protected:
    // What a test cares about in one stage. Its id isn't here, since sayStages derives it from the
    // position in the list.
    struct Told {
        int state;
        // Counts against CURRENT_PHY when all stages are swept.
        int cost = 6;
        // Template ids of the items that the tip of the stage names.
        std::vector<int> bonus{};
    };

    // The scene matters to the tests: in the city an answer may open its panel, while the test of
    // late answers moves to the arena to see that nothing opens.
    MissionTest() {
        views().stageLayers = layers;
        views().curSceneType = SceneTypeIds::CITY;
    }

    static void say(int opcode, ByteView body) { GameServer::say<MissionMessageHandlers>(opcode, body); }
    // Ids count up from 51 by position, so the third entry is stage 53 and tapStage(2) taps it.
    // The fields have to stay in the order in which the handler reads them, and each list is
    // preceded by its length as a short.
    static void sayStages(const std::vector<Told>& stages, int kind = States::MISSION_NORMAL) {
        ByteWriter body;
        body.writeInt(5).writeUTF("").writeShort(kind).writeShort(int(stages.size()));
        for (size_t i = 0; i < stages.size(); ++i) {
            body.writeInt(51 + int(i)).writeUTF("Hill").writeInt(stages[i].cost).writeInt(stages[i].state).writeInt(0);
            body.writeUTF("10001").writeShort(0).writeShort(0).writeShort(int(stages[i].bonus.size()));
            for (const int kindOfItem : stages[i].bonus)
                body.writeInt(kindOfItem);
            body.writeShort(0);
        }
        say(OpcodeTable::GC_STAGE_LIST, body);
    }
    static void sayMissions() { // the normal one
        ByteWriter body;
        body.writeInt(1).writeShort(1).writeInt(5).writeUTF("Turbans").writeShort(States::MISSION_NORMAL);
        body.writeInt(States::STAGE_OPEN).writeInt(0).writeInt(0).writeInt(0).writeUTF("a").writeUTF("").writeUTF("");
        say(OpcodeTable::GC_MISSION_LIST, body.writeInt(1).writeUTF("").writeUTF("").writeShort(0));
    }
    // Opens the panel of the stage, also when no tap went before, so tests can go straight on to
    // "Fight" or "Sweep".
    static void sayDetail(int stage) {
        ByteWriter body;
        body.writeInt(stage).writeInt(5).writeUTF("Hill").writeInt(1).writeInt(2).writeInt(3).writeShort(0);
        say(OpcodeTable::GC_STAGE_DETAIL, body.writeShort(0).writeShort(0).writeInt(10));
    }
    // Tells the price of ending the wait first, then the wait itself. Its end is sent as a moment
    // on the server's clock and not as a length, so it runs out as the test lets time pass.
    static void sayWait(int queue, int seconds) {
        GameServer::say<CdQueueMessageHandlers>(OpcodeTable::GC_CD_CLEAR_COST,
                                                ByteWriter().writeByte(queue).writeShort(2));
        ByteWriter body;
        body.writeByte(queue).writeByte(1).writeUTF("").writeByte(0).writeByte(1).writeByte(0);
        GameServer::say<CdQueueMessageHandlers>(OpcodeTable::GC_CD_UPDATE,
                                                body.writeInt(ServerClock::getServerNowSec() + seconds).writeShort(0));
    }
    static Ref<ItemTemplateRecord> kindOfItem(int id, const std::string& name) {
        const Ref<ItemTemplateRecord> kind = make<ItemTemplateRecord>();
        kind->templateId = id;
        kind->name = name;
        return kind;
    }

    static bool isOpen(int panel) { return StageLayers::panel().isPanelOpen(uint32_t(panel)); }
    // Index 1, which is stage 52 in these lists, lies at x = 90 + 176 = 266.
    static Point placeOf(int stage) { return {90.0 + stage * 176, 184}; } // of those in the first row
    void tapStage(int stage) { tap(placeOf(stage)); }
    // The 400 ms between press and release are what makes this a hold, which brings the tip, and
    // not a tap, which asks for the stage.
    void hold(int stage) {
        press(placeOf(stage));
        pass(400);
        release(placeOf(stage));
    }

    MissionController& missions = controllers().mission();
    // asked() hands over the requests made since the last call and forgets them. A call whose
    // result is dropped therefore clears the slate for the next check.
    GameServer server;
};

} // namespace

// The search starts at the given stage and goes down. From 55 it skips the locked 55 and 54 and
// stops at the open 53, while 52 has been passed and is its own answer. From 51, which is limited,
// nothing is left below, so the result is null, as it is for an unknown stage or mission.
TEST_F(MissionTest, TheNearestStageThatCanBeEnteredIsFoundBackwards) {
    sayStages({{States::STAGE_LIMITED},
               {States::STAGE_PASS},
               {States::STAGE_OPEN},
               {States::STAGE_LOCK},
               {States::STAGE_LOCK}});
    EXPECT_EQ(missions.getReachableStage(5, 55)->id, 53);
    EXPECT_EQ(missions.getReachableStage(5, 52)->id, 52);
    EXPECT_FALSE(missions.getReachableStage(5, 51));
    EXPECT_FALSE(missions.getReachableStage(5, 99));
    EXPECT_FALSE(missions.getReachableStage(6, 51));
}

TEST_F(MissionTest, OnlyStagesThatCanBeEnteredAskForMore) {
    sayStages({{States::STAGE_LOCK}, {States::STAGE_OPEN}, {States::STAGE_PASS}, {States::STAGE_LIMITED}});
    server.asked();
    for (int stage = 0; stage < 4; ++stage)
        tapStage(stage);
    // Only the open 52 and the passed 53 are asked for; the taps on the locked 51 and the limited
    // 54 send nothing.
    EXPECT_EQ(server.asked(), "1024(52) 1024(53)");
}

TEST_F(MissionTest, GuidesPointAtTheStageThatIsNext) {
    sayStages({{States::STAGE_PASS}, {States::STAGE_OPEN}, {States::STAGE_LOCK}});
    const DisplayObject* next = TutorTargets::find(TutorTargets::STAGE, 1);
    ASSERT_TRUE(next);
    EXPECT_TRUE(next->bounds().contains(placeOf(1)));
    // The number given to the search doesn't pick the stage: 0 and 2 lead to the same object as 1,
    // the open stage after the passed one.
    for (const int expected : {0, 2})
        EXPECT_EQ(TutorTargets::find(TutorTargets::STAGE, expected), next);
}

TEST_F(MissionTest, ABattleClosesTheStageAndCanBeFoughtAgain) {
    sayStages({{States::STAGE_OPEN}, {States::STAGE_OPEN}});
    sayDetail(52);
    server.asked();
    tapOn("Fight");
    EXPECT_EQ(server.asked(), "1025(52)");
    EXPECT_FALSE(isOpen(PanelIds::STAGEINFO));
    pass(500);
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE_END, BattleConstants::STAGE_PVE);
    // Drops whatever the return from the battle has asked for, so that the next check sees the
    // repeated fight alone.
    server.asked();
    NotificationBus::sendNotification(NotificationIds::BATTLE_AGAIN);
    // The controller still knows the stage of the last fight, as BATTLE_AGAIN itself names none.
    EXPECT_EQ(server.asked(), "1025(52)");
    EXPECT_FALSE(isOpen(PanelIds::STAGEINFO));
}

// A fight that has been asked for blocks the next one until the server refuses it with a notice or
// a battle ends. Without the release on refusal, the player could not fight again after being told
// that the troops are tired.
TEST_F(MissionTest, OneBattleForAStageIsFoughtAtATime) {
    sayStages({{States::STAGE_OPEN}, {States::STAGE_OPEN}});
    // Tells the detail anew each time, because "Fight" closes the panel, and returns only what
    // this one tap has sent.
    const auto fight = [this] {
        pass(500);
        sayDetail(52);
        server.asked();
        tapOn("Fight");
        return server.asked();
    };
    EXPECT_EQ(fight(), "1025(52)");
    EXPECT_EQ(fight(), "") << "the first one has not come yet";
    say(OpcodeTable::GC_MISSION_NOTICE, ByteWriter().writeUTF("Your troops are tired."));
    pass(500);
    tapOn("OK");
    EXPECT_EQ(fight(), "1025(52)") << "the server has refused it";
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE_END, BattleConstants::STAGE_PVE);
    EXPECT_EQ(fight(), "1025(52)") << "a lost battle may have cost nothing";
}

TEST_F(MissionTest, AfterTheBattleOfAStageTheMapIsBackAsItIsNow) {
    sayMissions();
    sayStages({{States::STAGE_OPEN}, {States::STAGE_LOCK}});
    views().stageMap().close();
    // The last two numbers belong to the whole mission: 4 is shown as "4/0" and 50 as "50%".
    const auto sayState = [](int stage, int state, int stars) {
        ByteWriter body;
        body.writeInt(stage).writeInt(5).writeInt(state).writeInt(stars).writeInt(4).writeInt(50);
        say(OpcodeTable::GC_STAGE_STATE, body);
    };
    sayState(51, States::STAGE_PASS, 2);
    sayState(52, States::STAGE_OPEN, 0);
    // The end of another kind of battle leaves the map closed.
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE_END, BattleConstants::ARENA_PVP);
    EXPECT_FALSE(isOpen(PanelIds::MISSIONSTAGE));
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE_END, BattleConstants::STAGE_PVE);
    ASSERT_TRUE(isOpen(PanelIds::MISSIONSTAGE));
    EXPECT_TRUE(reads("50%"));
    EXPECT_TRUE(reads("4/0"));
    EXPECT_EQ(missions.getStage(5, 51)->stars, 2);
    server.asked();
    tapStage(1);
    // Stage 52 was locked in the list, so this request shows that the state told while the map was
    // closed has reached the map.
    EXPECT_EQ(server.asked(), "1024(52)");
}

// The player has got tired of waiting.
TEST_F(MissionTest, AnswersThatComeTooLateOpenNothing) {
    sayStages({{States::STAGE_OPEN}});
    tapStage(0);
    // The list is now awaited, so its answer would have a reason to open the map if the player
    // were still there.
    missions.requestStageList(5);
    views().stageMap().close();
    views().curSceneType = SceneTypeIds::ARENA;
    sayDetail(51);
    EXPECT_FALSE(isOpen(PanelIds::STAGEINFO));
    sayStages({{States::STAGE_OPEN}, {States::STAGE_OPEN}});
    EXPECT_FALSE(isOpen(PanelIds::MISSIONSTAGE));
    sayMissions();
    EXPECT_FALSE(isOpen(PanelIds::MISSION));
    EXPECT_TRUE(missions.getStage(5, 52)) << "they are known all the same";
    EXPECT_TRUE(missions.getMission(5));
}

TEST_F(MissionTest, TheNextPlayerDoesNotFightWhereTheLastOneDid) {
    sayStages({{States::STAGE_OPEN}});
    sayDetail(51);
    // Ends the session as a change of player does. The stage remembered from the first player must
    // go with it, or the two notifications below would reopen the map or start a fight.
    StageLayers::clear();
    NotificationBus::clear();
    NotificationBus::endViews();
    pass(50);
    server.asked();
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE_END, BattleConstants::STAGE_PVE);
    NotificationBus::sendNotification(NotificationIds::BATTLE_AGAIN);
    EXPECT_EQ(server.asked(), "");
    EXPECT_FALSE(isOpen(PanelIds::MISSIONSTAGE));
}

TEST_F(MissionTest, ASweepIsOfTheStageThatIsShown) {
    sayMissions();
    sayStages({{States::STAGE_PASS}, {States::STAGE_PASS}});
    sayDetail(51);
    tapOn("Sweep");
    // The dialog for the number of sweeps is open for stage 51. When the detail of 52 replaces the
    // one shown, the dialog has to close, or its "OK" would sweep a stage the player no longer
    // sees.
    ASSERT_TRUE(find("OK"));
    sayDetail(52); // of a tap that the server has been slow to answer
    EXPECT_FALSE(find("OK"));
    server.asked();
    tapOn("Sweep");
    tapOn("OK");
    EXPECT_EQ(server.asked(), "1026(52,0,0,0,10)"); // ten times
}

// Typed numbers are brought into the range: "0" and an empty field become 1, "15" becomes 10, and
// leading zeros don't count, so "007" is 7.
TEST_F(MissionTest, SweepsAreFromOneToTen) {
    const Ref<MissionSweepCountDialog> dialog = make<MissionSweepCountDialog>();
    std::vector<int> answers;
    dialog->answerCallBack = {this, [&](int times) { answers.push_back(times); }};
    const struct {
        std::string typed;
        int answer;
    } cases[] = {{"4", 4}, {"0", 1}, {"15", 10}, {"007", 7}, {"", 1}};
    for (const auto& [typed, answer] : cases) {
        dialog->show();
        // The field is found by its text, so each showing has to begin with 10 again, whatever was
        // typed before. Typing replaces that text: appended to it, "4" would give 104 and the
        // answer 10.
        TextField* field = find("10");
        ASSERT_TRUE(field);
        stage->setFocus(field);
        type(typed);
        answers.clear();
        tapOn("OK");
        EXPECT_EQ(answers, std::vector<int>{answer}) << "\"" << typed << "\"";
        EXPECT_FALSE(find("OK"));
    }
}

TEST_F(MissionTest, TheRestAfterSweepsEndsForGoldOnlyAfterAYes) {
    sayMissions();
    sayStages({{States::STAGE_PASS}});
    sayDetail(51);
    sayWait(CdQueueTypes::RAIDS, 9);
    server.asked();
    // The button is tapped by its place because its label isn't "Sweep" while the wait lasts.
    const Point sweep{766, 543};
    tap(sweep);
    EXPECT_TRUE(reads("End the wait for 2 gold?"));
    EXPECT_EQ(server.asked(), "");
    pass(1'000);
    tapOn("No");
    EXPECT_EQ(server.asked(), "");
    tap(sweep);
    pass(1'000);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1048(,7,1)");
    // No answer to the request is told here, so the wait ends by the clock alone: 1 + 1 + 9 = 11
    // seconds have passed of a wait of 9.
    pass(9'000);
    EXPECT_TRUE(reads("Sweep"));
}

// Only passed stages are swept and paid for: 6 + 8 = 14, without the 6 of the open one. With 13
// the player is asked first, and "No" sends nothing; with 14 the request leaves at once.
TEST_F(MissionTest, WhoIsTooTiredForAllStagesIsAsked) {
    sayStages({{States::STAGE_PASS}, {States::STAGE_PASS, 8}, {States::STAGE_OPEN}}, States::MISSION_BEST);
    server.asked();
    PropertyMap& player = controllers().playerProps().playerPropMap;
    player[GamePropertyKeys::CURRENT_PHY] = 13;
    tapOn("Sweep all");
    EXPECT_EQ(server.asked(), "");
    pass(1'000);
    tapOn("No");
    EXPECT_EQ(server.asked(), "");
    player[GamePropertyKeys::CURRENT_PHY] = 14;
    tapOn("Sweep all");
    EXPECT_EQ(server.asked(), "1208(5)");
}

// Another mission may be swept then.
TEST_F(MissionTest, TheRestAfterSweepingAllStagesCanBeEndedAlsoWhereNoneIsLeft) {
    sayStages({{States::STAGE_PASS}}, States::MISSION_BEST);
    sayWait(CdQueueTypes::MISSION_WIPEOUT, 9);
    // Makes 51 limited, which leaves no stage to sweep, yet the wait is still offered on the
    // button.
    say(OpcodeTable::GC_STAGE_LIMITED_LIST, ByteWriter().writeInt(5).writeShort(1).writeInt(51));
    server.asked();
    tapOn("Wait 00:09");
    pass(1'000);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1048(,11,1)");
    pass(9'000);
    tapOn("Sweep all");
    // The wait is over after 10 seconds, and the button then has nothing to ask for.
    EXPECT_EQ(server.asked(), "");
}

TEST_F(MissionTest, ATipWaitsForAllNamesOfItsOwnStage) {
    ItemBagController& items = controllers().item();
    sayStages({{States::STAGE_LOCK, 6, {7, 8}}});
    hold(0);
    // Held again while both names are still missing. The finger is up when they arrive, and the
    // tip comes all the same.
    hold(0);
    items.addItemTemplates({kindOfItem(7, "Sword")});
    EXPECT_FALSE(ToolTip::isShowing());
    items.addItemTemplates({kindOfItem(8, "Helmet")});
    EXPECT_TRUE(reads("Equipment that can be won\nSword, Helmet"));
    ToolTip::hide();

    sayStages({{States::STAGE_LOCK, 6, {9}}});
    hold(0);
    sayStages({{States::STAGE_LOCK, 6, {7}}}); // the same place, another stage
    // The name of item 9 completes the tip of a stage that is no longer in that place, so the tip
    // must not appear over the new one.
    items.addItemTemplates({kindOfItem(9, "Boots")});
    EXPECT_FALSE(ToolTip::isShowing());
}

// Three entries become two labels, since both wolves are of kind 5. The bear follows them and
// keeps its own icon, 2.
TEST_F(MissionTest, EnemiesOfOneKindAreCounted) {
    const auto labels = MissionController::sumMosnterNum({{5, "Wolf", 3, 1}, {7, "Bear", 4, 2}, {5, "Wolf", 3, 1}});
    ASSERT_EQ(labels.size(), 2u);
    EXPECT_EQ(labels[1].iconId, 2);
    EXPECT_TRUE(MissionController::sumMosnterNum({}).empty());
}
