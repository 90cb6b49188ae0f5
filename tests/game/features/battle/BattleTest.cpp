/*
 * Plays whole battles on a stage, from the report to the return to the scene where the player was.
 * Reports are JSON texts built by report(); they enter either through the message handler with
 * say() or straight into the view with play(), which hands back the parsed battle so that health
 * can be watched while it is played. Time moves only through pass(), mostly in steps until a text
 * such as "Leave" appears. The tests cover odd reports, battles that replace each other, what the
 * server is told and what is left behind.
 */
#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/sound/SoundManager.h"
#include "core/ui/core/SceneBackground.h"
#include "game/boot/GamePreloader.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/battle/BattleConstants.h"
#include "game/features/battle/BattleFighter.h"
#include "game/features/battle/BattleMessageHandlers.h"
#include "game/features/battle/BattlePlaybackView.h"
#include "game/features/battle/BattleSceneView.h"
#include "game/features/boss/WorldBossController.h"
#include "game/features/boss/WorldBossMapView.h"
#include "game/features/camp/CampBattleController.h"
#include "game/features/camp/CampBattleMapView.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/scene/SceneInfoData.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

// A player in his city, to whom the server sends battles. Their kind ends with the plain window.
class BattleTest : public PackFixture {
protected:
    BattleTest() {
        GamePreloader::instance().loadConfigRes(*stage); // in vain, but now it knows the stage
        pass(500);
        GamePreloader::instance().hide();
        views().stageLayers = layers;
        // The battle leads back to the scene that was open before it, and isInCity() compares with
        // this one.
        city->id = SceneTypeIds::CITY;
        views().changeScene(city);
    }

    ~BattleTest() override {
        // Music and language are shared by the whole process, so they must not reach the next
        // test.
        SoundManager::stopMusic();
        ResourceStore::LANGUAGE = language;
    }

    // Guan Yu in slot 0 against Hua Xiong in slot 9; Jiang Wei waits.
    static std::string report(const std::string& rounds, const std::string& enemy = "Hua Xiong",
                              const std::string& body = "21001", const std::string& id = "") {
        // The first numbers of a fighter are his slot, his health and its maximum. In the result,
        // 1 lets the attackers win and 7 is the kind of battle. The id is what the server gets
        // back when the battle is over, and the body chooses how Guan Yu looks.
        return R"({"1":[[0,900,900,0,100,"21001",")" + body + R"(","Guan Yu","Blade",10,0,1,1],)" +
               R"([9,500,500,0,100,"31005","31005",")" + enemy + R"(","Breaker",8,0,1,1]],"2":)" + rounds +
               R"(,"3":[")" + id +
               R"(",1,"50001",7,["",0,""],""],"4":[[18,700,700,0,100,"12001","12001","Jiang Wei","Stand"]]})";
    }
    void say(const std::string& text) {
        GameServer::say<BattleMessageHandlers>(OpcodeTable::GC_BATTLE_REPORT,
                                               ByteWriter().writeUTF(text).writeByte(0).writeInt(1).writeInt(0));
    }
    // Goes round the message handler. The returned battle is the one being played, so its fighters
    // lose health as the blows land.
    Ref<BattleReportParser> play(const std::string& text) {
        const Ref<BattleReportParser> battle = BattleReportParser::decode(text, 0, 0);
        views().battle().beginBattle(battle);
        return battle;
    }
    // Looks first and then lets a tenth of a second pass, at most ten times per second allowed, so
    // 20 seconds are up to 200 steps. It stops as soon as the text is there, which spares the
    // tests fixed waiting times.
    bool passUntilRead(const std::string& text, int seconds = 20) {
        for (int i = 0; i < seconds * 10 && !reads(text); ++i)
            pass(100);
        return reads(text);
    }
    bool isInCity() const { return layers->currentScene() == city.get(); }

    // [type, source, target, loss, morale, effect, "", begins with, buffs, status]
    static constexpr const char* CLOSE_BLOW =
        R"({"1":{"1":[1,0,9,0,25,"0","0","0",0,20],"2":[[2,9,0,120,0,"0","0","0",0,0]]}})";

    // Initialised before the constructor's body, so the preloader already runs with English, and
    // the former language is kept for the destructor.
    const std::string language = std::exchange(ResourceStore::LANGUAGE, "en_US");
    const Ref<SceneBackground> city = make<SceneBackground>();
};

} // namespace

TEST_F(BattleTest, AStepAsideDoesNotLeadBackWhoeverHasBegunToRun) {
    const auto data = make<BattleFighterData>();
    data->pos = 9;
    const Ref<BattleFighter> fighter = make<BattleFighter>(data, 0);
    stage->add(fighter);
    fighter->dodge();
    // The step aside is still under way here and would normally end with a step back to the slot.
    pass(100);
    fighter->runTo({300, 400}, {});
    pass(1'000);
    EXPECT_EQ(fighter->position(), (Point{300, 400}));
    // The fighter was made without a battle, so the test has to take him down itself.
    fighter->destroy();
}

TEST_F(BattleTest, NamesLeaveEachOtherRoom) {
    std::vector<Ref<BattleFighter>> row;
    for (const auto& [slot, name] : {std::pair(9, "First captain"), {12, "Second captain"}, {15, "Third captain"}}) {
        const auto data = make<BattleFighterData>();
        data->pos = slot;
        data->name = name;
        data->body = "21001";
        data->abilishType = 1; // a seal stands before each name
        row.push_back(make<BattleFighter>(data, 0));
        stage->add(row.back());
    }
    ASSERT_TRUE(passUntilRead("Third captain"));
    constexpr double SEAL = 22;
    // The seal stands to the left of a name, so the gap between two names has to be at least as
    // wide as it.
    EXPECT_LE(find("First captain")->bounds().right(), find("Second captain")->bounds().x - SEAL);
    EXPECT_LE(find("Second captain")->bounds().right(), find("Third captain")->bounds().x - SEAL);
    for (const Ref<BattleFighter>& fighter : row)
        fighter->destroy();
}

TEST_F(BattleTest, WhateverAReportSaysThereIsAnEnd) {
    for (const char* rounds : {
             "{}",
             CLOSE_BLOW,
             R"({"1":{"1":[1,5,9,0,0,"0","0","0",0,20]},"2":{"1":[1,0,14,0,0,"0","0","0",0,20]}})",  // nobody there
             R"({"1":{"2":[[2,9,0,120,0,"0","0","0",0,0]]}})",                                       // no attack
             R"({"1":{"1":[1,0,9,0,0,"0","0","0",0,20],"2":[[2,0,9,900,0,"0","0","0",0,1]]}})",      // he kills himself
             R"({"1":{"1":[1,0,9,900,0,"0","0","0",0,21]},"2":{"1":[1,0,9,0,0,"0","0","0",0,20]}})", // even earlier
             R"({"1":{"1":[1,0,9,0,0,"nothing","0","nothing",-1,40],"3":[3,0,0,0,0,"","","",0,0]}})",
             R"({"1":{"0":[0,77,0,5,0,"","","",0,0],"3":[3,18,-4,5,0,"","","",0,1024]}})",
         }) {
        // Each report is played with a known body and with one that does not exist, as a missing
        // picture must not hold up the battle either.
        for (const char* body : {"21001", "nobody"}) {
            play(report(rounds, "Hua Xiong", body));
            EXPECT_TRUE(passUntilRead("Leave")) << rounds;
            tapOn("Leave");
            EXPECT_TRUE(isInCity()) << rounds;
        }
    }
}

TEST_F(BattleTest, ABlowTakesHealthWhenItLandsAndTheDeadFall) {
    // Guan Yu strikes for all 500 in round 1, and in round 2 the report lets his dead enemy strike
    // back for 100.
    const Ref<BattleReportParser> battle =
        play(report(R"({"1":{"1":[1,0,9,0,25,"0","0","0",0,20],"2":[[2,9,0,500,0,"0","0","0",0,1]]},)"
                    R"("2":{"1":[1,9,0,0,0,"0","0","0",0,20],"2":[[2,0,9,100,0,"0","0","0",0,0]]}})"));
    const BattleFighterData& enemy = *battle->fighters[1];
    pass(2'000);
    EXPECT_EQ(enemy.hp, 500); // Guan Yu is still on his way
    // Waits for the blow for up to five seconds, as it lands when the runner arrives and not at a
    // fixed time.
    for (int i = 0; i < 50 && enemy.hp == 500; ++i)
        pass(100);
    EXPECT_EQ(enemy.hp, 0);
    passUntilRead("Leave");
    EXPECT_FALSE(reads("Hua Xiong"));
    // Had the blow of round 2 been carried out, this would be 800.
    EXPECT_EQ(battle->fighters[0]->hp, 900); // who has fallen strikes nobody
    EXPECT_EQ(battle->fighters[0]->morale, 25);
}

TEST_F(BattleTest, ASubstituteTakesThePlaceOfWhoHasFallenAndCanBeHit) {
    const Ref<BattleReportParser> battle =
        play(report(R"({"1":{"1":[1,9,0,0,0,"0","0","0",0,20],"2":[[2,0,9,900,0,"0","0","0",0,1]]},)"
                    R"("2":{"3":[3,18,0,0,0,"0","0","0",0,1040]},)"
                    R"("3":{"1":[1,9,0,0,0,"0","0","0",0,20],"2":[[2,0,9,100,0,"0","0","0",0,0]]}})"));
    EXPECT_TRUE(passUntilRead("Jiang Wei"));
    EXPECT_FALSE(reads("Guan Yu"));
    passUntilRead("Leave");
    // 700 - 100: the substitute's own record is the one that changes.
    EXPECT_EQ(battle->substitutes[0]->hp, 600);
}

// Also within the pause after a blow, and while the last result is shown.
TEST_F(BattleTest, ANewReportEndsTheBattleThatIsPlayed) {
    for (const int seconds : {0, 2, 4, 5, 12}) {
        play(report(CLOSE_BLOW, "First"));
        pass(seconds * 1000);
        const Ref<BattleReportParser> next = play(report(CLOSE_BLOW, "Second"));
        EXPECT_TRUE(passUntilRead("Second"));
        EXPECT_FALSE(reads("First"));
        // A result window of the first battle must not stay above the second.
        EXPECT_FALSE(reads("Leave"));
        // Nothing of the first battle may strike the new fighters; their own blow then takes 120
        // and leaves 380.
        EXPECT_EQ(next->fighters[1]->hp, 500);
        EXPECT_TRUE(passUntilRead("Leave"));
        EXPECT_EQ(next->fighters[1]->hp, 380);
        tapOn("Leave");
        EXPECT_TRUE(isInCity()) << "after " << seconds;
        // Leaves time for anything that the first battle had still planned, which must not lead
        // out of the city again.
        pass(2000);
        EXPECT_TRUE(isInCity());
    }
}

TEST_F(BattleTest, TheServerHearsOnceThatThePlayerHasLeft) {
    GameServer server;
    // Reduces the requests to their opcodes. Reading them empties the record, so each call tells
    // only what is new.
    const auto asked = [&] {
        std::vector<int> opcodes;
        for (const GameServer::Request& request : server.requests())
            opcodes.push_back(request.opcode);
        return opcodes;
    };
    std::vector<int> left;
    NotificationBus::subscribeNotification(NotificationIds::EXIT_BATTLE_END,
                                           {this, [&](const Notification& end) { left.push_back(end.body.toInt()); }});
    say(report(CLOSE_BLOW, "Hua Xiong", "21001", "battle 7"));
    EXPECT_TRUE(passUntilRead("Leave"));
    // With this body the battle is played again instead of being left. Those who listen for its
    // end hear of it, but the server does not.
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE, BattleConstants::REPLAY_BTN);
    EXPECT_EQ(left, std::vector{BattleConstants::GUILD_PVP});
    EXPECT_TRUE(passUntilRead("Hua Xiong"));
    EXPECT_EQ(asked(), std::vector<int>{});
    EXPECT_TRUE(passUntilRead("Leave"));
    tapOn("Leave");
    EXPECT_EQ(asked(), std::vector<int>{OpcodeTable::CG_BATTLE_PLAY_FINISH});
    // No battle is open any more, so neither the server nor the listeners may hear of another end.
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE); // from whoever is late
    EXPECT_EQ(asked(), std::vector<int>{});
    // One for the replay and one for leaving.
    EXPECT_EQ(left.size(), 2u);
}

TEST_F(BattleTest, TheServerHearsOfTheEndOfABattleInWhosePlaceAnotherOneBegins) {
    GameServer server;
    play(report(CLOSE_BLOW, "First", "21001", "battle 7"));
    // The id is the same, so this counts as a replay and nothing is reported.
    play(report(CLOSE_BLOW, "First", "21001", "battle 7")); // the same one anew
    EXPECT_EQ(server.asked(), "");
    play(report(CLOSE_BLOW, "Second", "21001", "battle 8"));
    // The id of the battle that was replaced, as text: a length of 8 in two bytes, then its
    // letters.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_BATTLE_PLAY_FINISH,
                                                        {0, 8, 'b', 'a', 't', 't', 'l', 'e', ' ', '7'}}}));
}

// Whoever fights for his assistant meanwhile does not come back to a place where nobody is any more.
TEST_F(BattleTest, TheBossAndTheCampsEndAfterWhateverBattleIsPlayed) {
    GameServer server;
    views().camp().show();
    play(report("{}"));
    // The camp closes while the battle covers it. Leaving the battle must then lead on to the city
    // and not back to the camp's map.
    controllers().camp().onCampClose();
    ASSERT_TRUE(passUntilRead("Leave"));
    tapOn("Leave");
    EXPECT_TRUE(isInCity());

    views().boss().enterScene({});
    play(report("{}"));
    // The same for the boss, whose scene has ended in the meantime.
    controllers().boss().onBossActEnd();
    ASSERT_TRUE(passUntilRead("Leave"));
    tapOn("Leave");
    EXPECT_TRUE(isInCity());
}

TEST_F(BattleTest, WhoHasWonAgainstAnotherPlayerIsSaidBesideTheReport) {
    for (const bool hasWon : {true, false}) {
        ByteWriter body;
        body.writeUTF(report("{}"));
        for (const char* side : {"Lin", "Bao"})
            body.writeInt(0).writeInt(1).writeUTF(side).writeUTF("21001").writeInt(0).writeInt(12).writeInt(3);
        // The report itself names the attackers as winners in both rounds of the loop, so the
        // window has to go by this byte: 1 for the first side, 2 for the second.
        body.writeByte(hasWon ? 1 : 2).writeInt(50).writeInt(6);
        GameServer::say<BattleMessageHandlers>(OpcodeTable::GC_PVP_BATTLE_REPORT, body);
        EXPECT_TRUE(passUntilRead("Bao"));
        EXPECT_TRUE(passUntilRead(hasWon ? "Guan Yu has defeated Hua Xiong" : "Hua Xiong has defeated Guan Yu"));
        tapOn("Leave");
    }
}

TEST_F(BattleTest, OnlyWhoMaySkipSkips) {
    // Plays four empty rounds, taps in the third and tells whether the result came within three
    // seconds. The second wait lets an unskipped battle run to its end, so both cases finish with
    // the same checks.
    const auto isSkipped = [&] {
        say(report(R"({"1":{"0":[0,0]},"2":{"0":[0,0]},"3":{"0":[0,0]},"4":{"0":[0,0]}})")); // a second each
        EXPECT_TRUE(passUntilRead("Hua Xiong"));
        pass(2'500);
        tap({900, 615});
        const bool endsSoon = passUntilRead("Leave", 3);
        passUntilRead("Leave");
        // A tap at the same place must not close or disturb the result window.
        tap({900, 615}); // in impatience
        EXPECT_TRUE(reads("Leave"));
        tapOn("Leave");
        return endsSoon;
    };
    // Has to come first, as the rights that are set next stay set.
    EXPECT_FALSE(isSkipped());
    // 20 bytes with every bit set grant 160 rights at once, among them the one to skip.
    controllers().right().setRights(Bytes(20, 0xFF));
    EXPECT_TRUE(isSkipped());
}

TEST_F(BattleTest, NothingOfABattleIsLeft) {
    const auto fight = [&] {
        play(report(
            R"({"1":{"1":[1,0,9,0,100,"25001","0","10030",1023,40],"2":[[2,9,0,120,100,"25001","0","0",1023,64]]}})"));
        // Lets the blow and its effects play before the battle is cut off.
        pass(7000);
        NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE);
    };
    // The first fight only sets the mark, since some effects may stay waiting for later use. Three
    // more fights must not add to their number.
    fight();
    const int waiting = Effect::getLength();
    for (int i = 0; i < 3; ++i)
        fight();
    EXPECT_EQ(Effect::getLength(), waiting);
}
