/*
 * Tests the river where boats cross, are stopped, refitted and hurried along. The fixture puts the
 * player at home, sets what he may still do today and tells the client of Bob's boat, which opens
 * the river. The tests then change counters, waits and boats as the server would, tap, and compare
 * the questions shown with the requests sent. Many of them change something while a question
 * stands open, since an answer must count for the state at the time of the "Yes".
 */
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/SceneBackground.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/convoy/ConvoyBoatItem.h"
#include "game/features/convoy/ConvoyBoatList.h"
#include "game/features/convoy/ConvoyMapView.h"
#include "game/features/convoy/ConvoyMessageHandlers.h"
#include "game/features/convoy/ConvoySceneView.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

#include <functional>
#include <limits>

namespace {

using Counters = DailyCounterTypes;
using Op = OpcodeTable;

const Long64 ME{0, 1}, BOB{0, 2}, ANN{0, 3};

// A bare scene on the middle layer, used as the place the player comes from and as a battle.
struct Scene : SceneBackground {
    explicit Scene(int sceneId) {
        id = sceneId;
        layerType = SceneTypeIds::MIDDLE;
    }
};

// The attacks say how often the boat has been stopped. The grade decides what landing at once
// costs, and 3 makes it 300 gold.
struct Boat {
    Long64 owner;
    std::string name;
    int attacks = 0;
    int grade = 3;
};

// The player, at level 60, stands at the river, where Bob's boat is.
class ConvoyTest : public PackFixture {
protected:
    ConvoyTest() {
        SkinResources::init();
        views().stageLayers = layers;
        controllers().playerProps().playerBrief.roleId = ME;
        controllers().playerProps().playerBrief.level = 60;
        for (const int right :
             {FunctionRightIds::CONVOY_SPEED, FunctionRightIds::CONVOY_FINISH, FunctionRightIds::CONVOY_SUPER_REPAIR})
            controllers().right().rightFlags.set(right);
        // One crossing and one attack are left for today. With no crossing left, the button to
        // send a boat would be missing.
        count(Counters::CONVOY_COUNT, 1);
        count(Counters::CONVOY_ATTACK_COUNT, 1);
        // Home must be shown before the boats are told, because the river opens over the present
        // scene and gives it back when it closes. The grades come before the boats that refer to
        // them.
        views().changeScene(home);
        tellGrades();
        tellBoats({{BOB, "Bob"}});
    }

    // Sets the counter to this number and does not add to it, so 0 uses up what the constructor
    // has given.
    void count(int counter, int times) {
        const auto record = make<DailyCounterRecord>();
        record->dataType = counter;
        record->times = times;
        controllers().dailyCounter().updateCounter(record);
    }
    void wait(int type, int seconds) {
        const auto queue = make<CdRecord>();
        queue->id = type;
        queue->index = 1;
        queue->opened = true;
        // The end is a point in the server's time. Zero seconds give an end of 0, which means that
        // there is no wait.
        queue->endTime = seconds ? ServerClock::getServerNowSec() + seconds : 0;
        controllers().cd().updateCdRecord(queue);
    }

    static void say(int opcode, const ByteWriter& body = {}) { GameServer::say<ConvoyMessageHandlers>(opcode, body); }
    static void tellGrades() {
        ByteWriter body;
        body.writeShort(5);
        // The comma before the last write keeps it inside the loop, so every one of the five
        // grades ends with its own short. As a statement of its own it would be written once,
        // after the loop.
        for (int id = 1; id <= 5; ++id)
            body.writeInt(id).writeUTF("").writeUTF("").writeInt(0).writeUTF("Grade").writeInt(1).writeInt(2).writeInt(
                0),
                body.writeShort(0);
        say(Op::GC_CONVOY_BOAT_TEMPLATES, body);
    }
    // Writes the boats without their number. The list needs that number in front, which
    // tellBoats() adds, while the update of a single boat takes these bytes as they are.
    static ByteWriter write(const std::vector<Boat>& boats) {
        ByteWriter body;
        for (const Boat& boat : boats) {
            body.write(boat.owner).writeInt(50).writeUTF(boat.name).writeUTF("").writeInt(10'000).writeInt(10);
            body.writeInt(0).write(Long64()).writeUTF("").writeInt(boat.grade).writeInt(0).writeInt(boat.attacks);
            body.writeShort(0);
        }
        return body;
    }
    static void tellBoats(const std::vector<Boat>& boats) {
        say(Op::GC_CONVOY_BOAT_LIST, ByteWriter().writeShort(int(boats.size())).writeBytes(write(boats).bytes()));
    }
    static void prepare(int slot = 1) {
        say(Op::GC_CONVOY_PREPARE_INFO, ByteWriter().writeInt(1).writeInt(slot).writeInt(0).writeInt(0).writeInt(4));
    }
    bool isAtRiver() const { return layers->currentScene() == &views().convoy().scene(); }

    // Made before the constructor's body, which shows it, and kept for the whole test so that
    // coming home can be checked by comparing pointers.
    const Ref<Scene> home = make<Scene>(SceneTypeIds::ARENA);
    GameServer server;
};

} // namespace

TEST_F(ConvoyTest, TheWeakerTheOwnerTheSmallerTheBooty) {
    // The owner is at level 50 and the booty is 10,000. Whoever is not above him gets 2000, and
    // each level above takes away 50, until nothing is left at 90. At 60 that is 2000 less 500, or
    // 1500. At 89 the straight line would give 50 but 49 is expected, so a change to the sum has
    // to keep its rounding.
    const int cases[][2] = {{45, 2000}, {60, 1500}, {89, 49}, {90, 0}, {150, 0}};
    for (const auto& [level, share] : cases)
        EXPECT_EQ(ConvoyBoatItem::interceptShare(10'000, 50, level), share) << level;
}

TEST_F(ConvoyTest, ABoatIsStoppedOnlyByWhoeverMay) {
    tapOn("Stop it");
    EXPECT_TRUE(reads("Stop the boat of Bob?"));
    tapOn("No");
    EXPECT_EQ(server.asked(), "");
    pass(500);
    tapOn("Stop it");
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1136(0,0,0,0,2)");

    wait(CdQueueTypes::CONVOY_ATTAKER, 90);
    // A price of 2 and a wait of 90 seconds make 4 gold, as for two minutes begun.
    controllers().cd().setClearPrice(CdQueueTypes::CONVOY_ATTAKER, 2);
    pass(500);
    tapOn("Stop it");
    EXPECT_TRUE(reads("End the wait for 4 gold?"));
    tapOn("No");
    // The wait has to end first, or its question would come before the one about Bob's boat.
    wait(CdQueueTypes::CONVOY_ATTAKER, 0);
    tellBoats({{BOB, "Bob", 2}});
    tapOn("Stop it");
    EXPECT_TRUE(reads("Bob has been stopped twice. Have a heart!"));
    count(Counters::CONVOY_ATTACK_COUNT, 0);
    // The boat goes back to one attack, below its limit of two, so that the refusal can come only
    // from the player's own counter.
    tellBoats({{BOB, "Bob", 1}});
    tapOn("Stop it");
    EXPECT_TRUE(reads("You have stopped enough boats for today."));
    // Covers all three refusals, since the list was last emptied by the attack that was allowed.
    EXPECT_EQ(server.asked(), "");
}

TEST_F(ConvoyTest, EachRefitCostsWhatItSays) {
    tapOn("Send a boat");
    prepare(std::numeric_limits<int>::max()); // a server that is mistaken makes nobody wait
    prepare();
    EXPECT_EQ(server.asked(), "1130()");
    // A refit costs 10 gold and 2 more for each one done before, up to 20. After four it is 10 + 8
    // = 18, and from the fifth on it stays at 20.
    const std::pair<int, int> cases[] = {{0, 10}, {4, 18}, {5, 20}, {9, 20}};
    for (const auto& [refits, price] : cases) {
        count(Counters::CONVOY_REPAIR_COUNT, refits);
        EXPECT_TRUE(reads(std::to_string(price) + " gold a try")) << refits;
    }
    // The two buttons are found by their place. Neither may ask the server before the player has
    // said yes to the price.
    for (const auto& [x, request] : {std::pair(380, "1131(1)"), {580, "1131(2)"}}) { // the best one at once
        tap({double(x), 438});
        EXPECT_EQ(server.asked(), "");
        tapOn("Yes");
        EXPECT_EQ(server.asked(), request);
        pass(500);
    }
}

TEST_F(ConvoyTest, WhoeverIsChosenIsAskedToGuardTheBoat) {
    tapOn("Send a boat");
    prepare();
    tapOn("Next");
    tap({645, 260}); // anybody but a friend
    // Throws away what the tab has asked for, so that the request for Ann stands alone.
    server.requests();
    say(Op::GC_CONVOY_STRANGE_LIST, ByteWriter().writeShort(1).write(ANN).writeInt(9).writeUTF("Ann").writeShort(0));
    tapOn("Ann");
    // Behind the leading 2 come the eight bytes of Ann's id, the last of which is 3.
    EXPECT_EQ(server.asked(), "1135(2,0,0,0,0,0,0,0,3)");
}

// The answer to the first one is still on its way when the player taps again.
TEST_F(ConvoyTest, AnOldPriceIsNotPaidAnyMore) {
    count(Counters::CONVOY_COUNT, 0);
    // Buying has to be possible, or "Once more" would not be there to tap.
    count(Counters::CONVOY_LEFT_BUY_COUNT, 2);
    tapOn("Once more");
    EXPECT_TRUE(reads("Send another boat today for 50 gold?"));
    // The first purchase is counted while the question stands open, and the price rises from 50 to
    // 100. The "Yes" was meant for 50, so it must not pay. It brings the question again with the
    // new price.
    count(Counters::CONVOY_BUY_COUNT, 1);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "");
    EXPECT_TRUE(reads("Send another boat today for 100 gold?"));
    // Now he has a crossing to use, so the purchase has lost its reason and the "Yes" does
    // nothing.
    count(Counters::CONVOY_COUNT, 1); // he has got one
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "");

    tapOn("Send a boat");
    prepare();
    server.asked();
    tap({380, 438});
    EXPECT_TRUE(reads("Refit the boat for 10 gold?"));
    // The same for a refit, from 10 gold to 12. Here the second "Yes" agrees to the price that
    // holds and goes to the server.
    count(Counters::CONVOY_REPAIR_COUNT, 1);
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "");
    EXPECT_TRUE(reads("Refit the boat for 12 gold?"));
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1131(1)");
}

TEST_F(ConvoyTest, OnlyTheBoatThatWasTappedLastGlows) {
    tellBoats({{BOB, "Bob"}, {ANN, "Ann"}});
    // Counts the objects with a filter in the whole tree. It has to be a named function object,
    // because it calls itself for every sprite it meets.
    const std::function<int(const Sprite&)> glowing = [&](const Sprite& in) {
        int found = 0;
        for (const Ref<DisplayObject>& child : in.children()) {
            found += !child->filters().empty();
            if (const Ref<Sprite> sprite = child.as<Sprite>())
                found += glowing(*sprite);
        }
        return found;
    };
    const Sprite& river = views().convoy().scene();
    // Other things in the scene may have filters too, so the count before the first tap is the
    // measure. One more after each tap means that the boat tapped earlier has lost its glow.
    const int before = glowing(river);
    for (const char* owner : {"Bob", "Ann"}) {
        pass(500);
        tapOn(owner);
        EXPECT_EQ(glowing(river), before + 1) << owner;
    }
}

TEST_F(ConvoyTest, ABoatThatHasLandedIsNotStopped) {
    tapOn("Stop it");
    // Bob's boat lands between the question and the answer, so there is nothing left to stop and
    // nothing may be sent.
    say(Op::GC_CONVOY_BOAT_REMOVE, ByteWriter().writeShort(1).write(BOB));
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "");
}

TEST_F(ConvoyTest, AFasterBoatCostsByItsGrade) {
    wait(CdQueueTypes::CONVOY, 90);
    tapOn("Faster"); // he has no boat there that anybody knows of
    // The price depends on the grade of his boat, and the list does not hold it yet. So no
    // question may appear.
    EXPECT_FALSE(reads("Yes"));
    tellBoats({{ME, "Me"}});
    tapOn("Land now");
    EXPECT_TRUE(reads("Land at once for 300 gold?"));
    wait(CdQueueTypes::CONVOY, 0); // it lands while he thinks
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "");
}

TEST_F(ConvoyTest, AnotherCrossingIsDearerEachTime) {
    count(Counters::CONVOY_COUNT, 0);
    EXPECT_FALSE(reads("Once more"));
    count(Counters::CONVOY_BUY_COUNT, 3);
    // Each crossing costs 50 gold more than the one before. After three bought ones the fourth
    // costs 50 + 3 * 50 = 200.
    count(Counters::CONVOY_LEFT_BUY_COUNT, 1);
    EXPECT_FALSE(reads("Send a boat"));
    tapOn("Once more");
    EXPECT_TRUE(reads("Send another boat today for 200 gold?"));
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1160()");
}

TEST_F(ConvoyTest, ABoatThatHasStartedEndsItsPreparation) {
    tapOn("Send a boat");
    tapOn("Next");
    tapOn("Set sail");
    EXPECT_EQ(server.asked(), "1130() 1139()");
    // His own boat on the river is the sign that the start has worked. The client closes the
    // preparation by itself and tells the server so.
    say(Op::GC_CONVOY_BOAT_UPDATE, write({{ME, "Me"}}));
    EXPECT_EQ(server.asked(), "1147()");
    EXPECT_TRUE(reads("Me"));
    EXPECT_FALSE(reads("Set sail"));
}

TEST_F(ConvoyTest, WhoeverLeavesComesBackWhereHeWas) {
    tap({931, 29});
    EXPECT_EQ(server.asked(), "1146()");
    // The tap only asks. The river stays until the server agrees, and the scene beneath it comes
    // back then.
    EXPECT_TRUE(isAtRiver());
    say(Op::GC_CONVOY_PANEL_CLOSE);
    EXPECT_EQ(layers->currentScene(), home.get());
    EXPECT_EQ(server.asked(), "1147()");
    say(Op::GC_CONVOY_PANEL_CLOSE); // once is enough
    EXPECT_EQ(layers->currentScene(), home.get());
    EXPECT_EQ(server.asked(), "");
}

// The server need not tell them again.
TEST_F(ConvoyTest, OnTheNextVisitTheGradesAreStillKnown) {
    // The river is closed and opened again by the boats alone. The price of 300 can be worked out
    // only if the grades have outlived the first visit.
    say(Op::GC_CONVOY_PANEL_CLOSE);
    wait(CdQueueTypes::CONVOY, 90);
    tellBoats({{ME, "Me"}});
    tapOn("Land now");
    EXPECT_TRUE(reads("Land at once for 300 gold?"));
}

TEST_F(ConvoyTest, ASilentServerKeepsNobodyAtTheRiver) {
    tap({931, 29});
    // Without an answer the client must leave by itself within these four seconds.
    pass(4000);
    EXPECT_EQ(layers->currentScene(), home.get());
}

TEST_F(ConvoyTest, ARiverThatIsClosedDuringABattleIsGoneAfterIt) {
    const auto battle = make<Scene>(SceneTypeIds::BATTLE);
    views().changeScene(battle);
    // Boats told during a battle must not bring the river to the front.
    tellBoats({{ANN, "Ann"}}); // opens nothing now
    EXPECT_EQ(layers->currentScene(), battle.get());
    // The river lies beneath the battle when it is closed. Nothing may change on the screen yet,
    // but after the battle home must appear and not the river.
    say(Op::GC_CONVOY_PANEL_CLOSE);
    EXPECT_EQ(layers->currentScene(), battle.get());
    views().leaveScene(battle);
    EXPECT_EQ(layers->currentScene(), home.get());
}

TEST_F(ConvoyTest, NothingOfItIsLeftForTheNextPlayer) {
    wait(CdQueueTypes::CONVOY, 90);
    EXPECT_FALSE(reads("Send a boat"));
    say(Op::GC_CONVOY_HELP_INVITE, ByteWriter()
                                       .write(ANN)
                                       .writeInt(ServerClock::getServerNowSec() + 90)
                                       .writeUTF("Ann")
                                       .writeUTF("11001")
                                       .writeInt(0));
    StageLayers::clear();
    NotificationBus::clear();
    // Clearing the layers and the bus is not enough: the views hold boats and waits of their own
    // and have to end as well. What follows builds everything up again as for a new player.
    NotificationBus::endViews();
    views().changeScene(home);
    count(Counters::CONVOY_COUNT, 1);
    tellBoats({{ANN, "Ann"}});
    EXPECT_TRUE(isAtRiver());
    EXPECT_TRUE(reads("Send a boat"));
    EXPECT_FALSE(reads("Bob"));
}

TEST_F(ConvoyTest, WhatIsToldBeforeTheRiverOpensMakesNone) {
    // The constructor has already opened a river, so its views must end before the test can begin
    // without one.
    NotificationBus::endViews();
    tellGrades();
    say(Op::GC_CONVOY_ENEMY_LIST, ByteWriter().writeShort(1).write(ANN));
    // Asks whether the view exists without making it, which calling convoy() might do.
    EXPECT_FALSE(views().convoy.ifMade());
    tellBoats({{ANN, "Ann"}});
    const ConvoyBoatList& boats = views().convoy().scene().boatListArea();
    // The grades came before there was a river, and must still be known to the one that opens
    // later.
    EXPECT_TRUE(boats.gradeOf(*boats.find(ANN)));
}

TEST_F(ConvoyTest, TheStartButtonIsBackWhenTheBoatHasLanded) {
    wait(CdQueueTypes::CONVOY, 3);
    EXPECT_FALSE(reads("Send a boat"));
    // No message tells the client that the wait is over. It has to notice this by its own clock
    // and exchange the buttons.
    pass(5000);
    EXPECT_TRUE(reads("Send a boat"));
    EXPECT_FALSE(reads("Faster"));
}

TEST_F(ConvoyTest, OneAttackIsReportedAtATime) {
    const auto report = [](const std::string& id, const std::string& attacker) {
        say(Op::GC_CONVOY_ATTACK_REPORT, ByteWriter().writeUTF(id).writeUTF(attacker));
    };
    report("a", "Bob");
    report("b", "Ann");
    tapOn("Yes");
    // The report's id travels as text, its length in two bytes and then the letter.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Op::CG_PLAY_BATTLE_REPORT, {0, 1, 'a'}}}));
    // The second report came while the first question stood open. It is dropped and not saved up,
    // so it shows when it is reported again.
    EXPECT_FALSE(reads("Ann has stopped your boat. See the battle?"));
    report("b", "Ann");
    EXPECT_TRUE(reads("Ann has stopped your boat. See the battle?"));
}
