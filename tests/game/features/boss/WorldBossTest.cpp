/*
 * Follows a boss fight from the server's messages to the player's way home: a scene message brings
 * the map, a boss message puts the beast on it, and a tap sends the hero running, with the strike
 * requested after the run. The tests put a battle, a rest or a change of player between these
 * steps and check the requests, the text and the current scene. The scene has to come before the
 * boss, or the beast does not appear. Messages carry seconds of the server clock, while pass()
 * takes milliseconds.
 */
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/ui/core/SceneBackground.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/boss/BossDamageDetailView.h"
#include "game/features/boss/WorldBossController.h"
#include "game/features/boss/WorldBossMapView.h"
#include "game/features/boss/WorldBossMessageHandlers.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/settings/GameSettingsData.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

constexpr int LAIR = 1, CAMP = 2, HILL = 3;
const std::string WAITS = "It sleeps. Sharpen your blades!";

// A scene with no more than an id and a layer. The battle goes on TOP, so leaving it uncovers the
// scene that was there before.
struct Scene : SceneBackground {
    Scene(int sceneId, int layer) {
        id = sceneId;
        layerType = layer;
    }
};

// A player in his city, whom the server leads to the boss.
class WorldBossTest : public PackFixture {
protected:
    WorldBossTest() {
        views().stageLayers = layers;
        views().changeScene(city);
        // The same id as Ann's in sayBoss(), which makes her entry the player's own.
        controllers().playerProps().playerBrief.roleId = {0, 1};
        for (const int right : {FunctionRightIds::BOSS_HEARTEN, FunctionRightIds::BOSS_REVIVE, FunctionRightIds::ARRAY})
            controllers().right().rightFlags.set(right);
    }

    static void say(int opcode, const ByteWriter& body = {}) {
        GameServer::say<WorldBossMessageHandlers>(opcode, body);
    }

    static void sayScene() {
        ByteWriter scene;
        // The 3 must match the calls of building() below.
        scene.writeInt(9).writeUTF("").writeUTF("").writeInt(CAMP).writeShort(3);
        const auto building = [&](int id, int x, int y) {
            scene.writeInt(id).writeUTF("").writeUTF("").writeShort(0).writeInt(0).writeShort(x).writeShort(y);
            scene.writeShort(0);
        };
        building(LAIR, 900, 400);
        building(CAMP, 300, 400);
        building(HILL, 300, 550);
        say(OpcodeTable::GC_BOSS_SCENE_INFO, scene.writeShort(1).writeInt(CAMP).writeUTF("beast_hill").writeShort(0));
    }

    // Returns the writer it was given, for chaining. In sayBoss() the count is written within the
    // argument, boss.writeShort(1), and so lands before Bob's entry.
    static ByteWriter& player(ByteWriter& body, int id, const std::string& name, int damage) {
        return body.write(Long64(0, uint32_t(id))).writeUTF(name).writeByte(1).writeInt(damage).writeInt(20);
    }
    // Begins and ends in so many seconds.
    static void sayBoss(int begin, int end, int home = LAIR) {
        // A negative number lies in the past: -5 and 900 is a fight already on, 5 and 900 one to
        // wait for, -5 and -1 one that is over.
        const int now = ServerClock::getServerNowSec();
        ByteWriter boss;
        boss.writeUTF("Nian").writeInt(9).writeInt(1000).writeInt(900).writeUTF("").writeUTF("31011");
        // home is the building where the beast lives. An id that sayScene() has not built, such as
        // 77, leaves it without a place.
        boss.writeShort(2).writeInt(CAMP).writeInt(HILL).writeShort(1).writeInt(home);
        boss.writeInt(now + begin).writeInt(now + end);
        player(boss, 1, "Ann", 50);
        player(boss.writeShort(1), 2, "Bob", 400);
        boss.writeShort(1).write(Long64(0, 2)).writeUTF("Bob").writeUTF("11001").writeByte(0);
        say(OpcodeTable::GC_BOSS_INFO, boss);
    }
    void rest(int seconds) {
        const auto queue = make<CdRecord>();
        queue->id = CdQueueTypes::BOSS;
        queue->index = 1;
        queue->opened = true;
        // endTime is a moment and not a length, so the seconds are added to the server's now; 0
        // means no rest.
        queue->endTime = seconds ? ServerClock::getServerNowSec() + seconds : 0;
        controllers().cd().updateCdRecord(queue);
    }

    static void offerRebirth(int times, int cost) {
        say(OpcodeTable::GC_BOSS_REBIRTH_INFO, ByteWriter().writeByte(times).writeByte(cost));
    }
    void askForRebirth() {
        pass(500);
        tap({320, 578});
        pass(500);
    }

    // Turns a place on the map, as in sayScene(), into one on the stage: the lair at 900, 400 is
    // tapped at 780, 336.
    void tapMap(double x, double y) { tap({x - 120, y - 64}); }
    bool isInCity() const { return layers->currentScene() == city.get(); }

    GameServer server;
    const Ref<Scene> city = make<Scene>(SceneTypeIds::CITY, SceneTypeIds::BOTTOM);
    const Ref<Scene> battle = make<Scene>(SceneTypeIds::BATTLE, SceneTypeIds::TOP);
};

} // namespace

TEST_F(WorldBossTest, IsStruckOnceForEachRunAndOnlyWhenThePlayerCanFight) {
    sayScene();
    sayBoss(5, 900);
    EXPECT_TRUE(reads(WAITS));
    tapMap(900, 400);
    // The fight begins after 5 s, so 4 s are too few, and the 3 s that follow bring it to 7.
    pass(4'000);
    EXPECT_EQ(server.asked(), "");

    pass(3'000);
    EXPECT_FALSE(reads(WAITS));
    tapMap(900, 400);
    pass(500);
    tapMap(900, 400); // he runs already
    pass(4'000);
    EXPECT_EQ(server.asked(), "1099()");

    rest(60);
    EXPECT_TRUE(reads("Your men rest for 60 s"));
    tapMap(900, 400);
    pass(5'000);
    EXPECT_EQ(server.asked(), "");
    rest(0);
    tapMap(900, 400);
    pass(5'000);
    EXPECT_EQ(server.asked(), "1099()");
}

TEST_F(WorldBossTest, ABattleThatBeginsMeanwhileStopsTheHero) {
    sayScene();
    sayBoss(-5, 900);
    tapMap(900, 400);
    pass(500);
    views().changeScene(battle);
    // Longer than the run takes: a hero who ran on under the battle would have struck by now.
    // Afterwards he stands still until the next tap.
    pass(10'000);
    views().leaveScene(battle);
    pass(5'000);
    EXPECT_EQ(server.asked(), "");
    tapMap(900, 400);
    pass(5'000);
    EXPECT_EQ(server.asked(), "1099()");
}

// The server hears of it once, and whoever gets no answer can go all the same.
TEST_F(WorldBossTest, AtItsEndThePlayerIsLetGo) {
    sayScene();
    sayBoss(-5, 2);
    // The end comes after 2 s, and by 4 s the server has been told. With 6 s more and no answer
    // the player goes home by himself, without a second 1100.
    pass(4'000);
    EXPECT_EQ(server.asked(), "1100()");
    EXPECT_FALSE(isInCity());
    pass(6'000);
    EXPECT_TRUE(isInCity());
    EXPECT_EQ(server.asked(), "");

    sayScene();
    sayBoss(-5, 900);
    say(OpcodeTable::GC_BOSS_EXIT);
    EXPECT_TRUE(isInCity());
}

TEST_F(WorldBossTest, AnEndDuringABattleWaitsForItAndNotForTheNextOne) {
    sayScene();
    sayBoss(-5, 900);
    views().changeScene(battle);
    say(OpcodeTable::GC_BOSS_ACT_END);
    EXPECT_EQ(layers->currentScene(), battle.get());
    views().leaveScene(battle);
    controllers().boss().closeBossIfPending();
    EXPECT_TRUE(isInCity());

    views().changeScene(battle); // some other one
    // No boss scene is open, so this end belongs to nothing. Were it kept as pending,
    // closeBossIfPending() would throw the player out of the fight he enters next.
    say(OpcodeTable::GC_BOSS_ACT_END);
    views().leaveScene(battle);
    sayScene();
    sayBoss(-5, 900);
    views().changeScene(battle);
    views().leaveScene(battle);
    controllers().boss().closeBossIfPending();
    EXPECT_FALSE(isInCity());
}

TEST_F(WorldBossTest, NobodyPaysForMoreSpiritThanHisMenCanHave) {
    sayScene();
    sayBoss(-5, 900);
    const Point wine = Point{150 + 40, 640 - 112 + 50};
    say(OpcodeTable::GC_BOSS_HEARTEN_SUCCESS, ByteWriter().writeInt(90));
    tap(wine);
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1104(2)");
    say(OpcodeTable::GC_BOSS_HEARTEN_SUCCESS, ByteWriter().writeInt(100));
    pass(500);
    tap(wine);
    pass(500);
    EXPECT_FALSE(reads("Yes"));
}

TEST_F(WorldBossTest, WineThatDidNotWorkCanBeHadAgainAtOnce) {
    GameSettingsData::setConfirm(LocalSettingKeys::BOSSINSPIRE, false);
    sayScene();
    sayBoss(-5, 900);
    const Point wine{150 + 40, 640 - 112 + 50}, speech = wine - Point{130, 0};
    const auto taps = [&](Point at) {
        tap(at);
        pass(500);
        return server.asked();
    };
    EXPECT_EQ(taps(speech), "1104(1)");
    EXPECT_EQ(taps(wine), "1104(2)");
    // The failure does not say what it answers, so it counts for the oldest open request: the
    // speech first, then the wine. Until the second failure a tap on the wine sends nothing.
    say(OpcodeTable::GC_BOSS_HEARTEN_FAIL);
    EXPECT_EQ(taps(wine), "") << "that was the speech";
    say(OpcodeTable::GC_BOSS_HEARTEN_FAIL);
    EXPECT_EQ(taps(wine), "1104(2)");
}

// While his men rest, the row begins with another button. When the rest ends, the wine moves to where the speech was.
TEST_F(WorldBossTest, WhoeverSpeaksOnAndOnPaysForNoWine) {
    GameSettingsData::setConfirm(LocalSettingKeys::BOSSINSPIRE, false);
    for (const int pause : {250, 450, 600}) {
        sayScene();
        sayBoss(-5, 900);
        rest(60);
        pass(500);
        for (int i = 0; i < 8; ++i) {
            // Three taps have reached the speech. Now the row shifts under the finger, and tap 3
            // comes down on the wine.
            if (i == 3)
                rest(0);
            tap({150 + 40, 640 - 112 + 50});
            pass(pause);
            const std::string asked = server.asked();
            if (i < 3) {
                EXPECT_EQ(asked, "1104(1)");
            } else if (i == 3 || pause < 400) {
                // At 250 ms the taps run into one another, and none from 3 to 7 may buy wine. At
                // 450 and 600 ms just tap 3 is checked, as a later one may be meant.
                EXPECT_EQ(asked, "") << pause;
            }
        }
        say(OpcodeTable::GC_BOSS_EXIT);
        pass(500);
        server.asked();
    }
}

// The way out of the ranking lies on the way out of the scene.
TEST_F(WorldBossTest, TwoQuickTapsThatCloseTheRankingDoNotLeaveTheBoss) {
    sayScene();
    sayBoss(-5, 900);
    tap({800, 600});
    EXPECT_TRUE(reads("Who has struck the beast"));
    // The first tap closes the ranking, and 150 ms later the second falls on the same spot, where
    // the exit now lies bare. It must be swallowed, or a request to leave would go out.
    for (int i = 0; i < 2; ++i) {
        pass(150);
        tap({930, 30});
    }
    EXPECT_FALSE(reads("Who has struck the beast"));
    EXPECT_EQ(server.asked(), "");
}

TEST_F(WorldBossTest, ARebirthCostsWhatWasRead) {
    sayScene();
    sayBoss(-5, 900);
    offerRebirth(2, 30);
    askForRebirth();
    // The price changes under the open question for 30 gold. Yes must not pay 50 unseen, so it
    // sends nothing and a question with the new price follows.
    offerRebirth(1, 50); // the answer to another one, which was on its way
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "");
    pass(500);
    EXPECT_TRUE(reads("Rise from the ashes for 50 gold?"));
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1105()");

    pass(6'000);
    askForRebirth();
    offerRebirth(0, 50);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "");
}

TEST_F(WorldBossTest, ARebirthIsOfferedOnTheNextVisitAsWell) {
    sayScene();
    sayBoss(-5, 900);
    // The offer comes once and is not repeated on the second visit, so it has to outlive the exit.
    offerRebirth(2, 30);
    say(OpcodeTable::GC_BOSS_EXIT);
    ASSERT_TRUE(isInCity());
    sayScene();
    sayBoss(-5, 900);
    askForRebirth();
    EXPECT_TRUE(reads("Rise from the ashes for 30 gold?"));
}

TEST_F(WorldBossTest, NothingOfItIsLeftForTheNextPlayer) {
    sayScene();
    sayBoss(-5, 900);
    rest(60);
    // The player changes: stage and listeners are cleared, while messages for the last one still
    // arrive. None of them may open a scene or send a request.
    StageLayers::clear();
    NotificationBus::clear();
    views().changeScene(city);
    say(OpcodeTable::GC_BOSS_RANK_LIST, ByteWriter().writeShort(0)); // still on its way
    say(OpcodeTable::GC_BOSS_EXIT);
    sayBoss(-5, 900);
    pass(10'000);
    EXPECT_TRUE(isInCity());
    EXPECT_EQ(server.asked(), "");

    sayScene();
    EXPECT_FALSE(reads("Bob"));
    EXPECT_FALSE(reads("Your men rest for 60 s"));
}

TEST_F(WorldBossTest, WithoutAPlaceOfItsOwnItDoesNotCome) {
    sayBoss(-5, 900); // before there is a scene
    sayScene();
    sayBoss(-5, 900, 77);
    sayBoss(-5, -1); // it has gone
    EXPECT_FALSE(reads("Nian"));
    say(OpcodeTable::GC_BOSS_DAMAGE, ByteWriter().writeInt(1).writeShort(1).write(Long64(0, 2)).writeInt(5));
    tapMap(900, 400);
    pass(6'000);
    EXPECT_EQ(server.asked(), "");
    sayBoss(-5, 900);
    EXPECT_TRUE(reads("Nian"));
}

TEST(BossDamage, IsWrittenAsAPartOfTheWhole) {
    struct Case {
        int damage, total;
        std::string text;
    };
    // Shares are cut, not rounded: 999 of 1'000'000 is 0.0999% and reads 0.09%. Above zero the
    // least is 0.01%, as for 4 of 100'000. A total of 0 gives 0%, and more than the whole is not
    // capped.
    const Case cases[] = {
        {1, 3, "33.3%"},           {7, 7, "100%"},        {1, 8, "12.5%"}, {1, 80, "1.25%"},
        {999, 1'000'000, "0.09%"}, {4, 100'000, "0.01%"}, // never nothing
        {1, 300'000'000, "0.01%"}, {0, 100, "0%"},        {5, 0, "0%"},    {5, 4, "125%"},
    };
    for (const auto& [damage, total, text] : cases)
        EXPECT_EQ(BossDamageRow::share(damage, total), text) << damage << " of " << total;
}

TEST_F(WorldBossTest, TheOwnRankFollowsTheRanking) {
    const auto board = make<BossDamageDetailView>();
    stage->add(board);
    std::vector<BossRankRecord> ranking;
    for (const int damage : {900, 500, 500, 100})
        ranking.push_back({"P" + std::to_string(damage), damage, 0});
    board->setRanking(ranking, 10'000);
    // The rank is one more than the number of stronger entries: just 900 beats 500, so it is 2,
    // and equal ones do not push it down.
    board->setOwnDamage(500, 10'000);
    EXPECT_TRUE(reads("You: 500 (5%)   rank 2"));
    // Now 29 of 30 entries are stronger, and setRanking() alone must move the own rank to 30. The
    // list ends at 25 rows, but the rank counts those beyond it too.
    ranking.assign(30, {"Strong", 900, 0});
    ranking.back() = {"Last", 1, 0};
    board->setRanking(ranking, 10'000);
    EXPECT_TRUE(reads("You: 500 (5%)   rank 30"));
    EXPECT_TRUE(reads("25."));
    EXPECT_FALSE(reads("26."));
}
