/*
 * Plays the arena from the side of the player: challengers, the rest between fights, bought
 * challenges, the ranking, past battles and the coming prize. The fixture sets rights, counters
 * and the cooldown directly in the controllers and then opens the view, while the messages go
 * through the arena's handlers. Body writers are shared, as the info and the result of a challenge
 * begin with the same state. Tests read texts, tap, let time pass and compare the requests that
 * went out.
 */
#include "core/config/SceneTypeIds.h"
#include "core/net/ServerClock.h"
#include "core/ui/core/SceneBackground.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/arena/ArenaMapView.h"
#include "game/features/arena/ArenaMessageHandlers.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Counters = DailyCounterTypes;

// A scene for the arena to lead back to when it is closed.
struct Boat : SceneBackground {
    Boat() {
        id = SceneTypeIds::CONVOY;
        layerType = SceneTypeIds::MIDDLE;
    }
};

// The player stands in the arena. He may challenge somebody now, and buy more challenges.
class ArenaTest : public PackFixture {
protected:
    ArenaTest() {
        views().stageLayers = layers;
        controllers().right().rightFlags.set(FunctionRightIds::BUY_ARENA_TIMES);
        count(Counters::LEFT_CHALLENGE_COUNT, 3);
        rest(0);
        controllers().cd().setClearPrice(CdQueueTypes::ARENA, 2);
        views().arena().show();
        // Opening the view asks for the arena's info. Reading the request here also removes it, so
        // a test sees only what it causes itself.
        EXPECT_EQ(server.asked(), "1057()");
    }

    void count(int counter, int times) {
        const auto record = make<DailyCounterRecord>();
        record->dataType = counter;
        record->times = times;
        controllers().dailyCounter().updateCounter(record);
    }
    // The end is a moment on the server's clock in seconds, not a duration; 0 stands for no wait
    // at all.
    void rest(int seconds) {
        const auto queue = make<CdRecord>();
        queue->id = CdQueueTypes::ARENA;
        queue->index = 1;
        queue->opened = true;
        queue->endTime = seconds ? ServerClock::getServerNowSec() + seconds : 0;
        controllers().cd().updateCdRecord(queue);
    }

    // Writes what the info and the result of a challenge have in common. The 50 is the prestige
    // and the 900 the coins of the next prize. Its time is sent as a moment, so the default of -1
    // lies in the past and shows no countdown. Each challenger is called P and his rank, which
    // lets a test find him by it.
    static ByteWriter state(const std::vector<int>& challengers, int prizeIn = -1) {
        ByteWriter body;
        body.writeInt(20).writeInt(1).writeInt(12'345'678).writeInt(50).writeInt(900);
        body.writeInt(ServerClock::getServerNowSec() + prizeIn).writeInt(0).writeInt(0);
        body.writeShort(int(challengers.size()));
        for (const int rank : challengers) {
            body.writeInt(rank).write(Long64(7, uint32_t(rank))).writeUTF("").writeUTF("P" + std::to_string(rank));
            body.writeInt(30).writeInt(1).writeInt(2).writeShort(0);
        }
        return body;
    }
    // The change decides the wording: -1 reads "Now rank 20" and 0 reads "Still rank 20". The "r"
    // names the report that is asked for when the battle is watched again.
    static void writeBattle(ByteWriter& body, const std::string& opponent, bool won, bool attacked, int change) {
        body.write(Long64()).write(Long64()).writeUTF(opponent).writeByte(won).writeByte(attacked);
        body.writeInt(change).writeInt(20).writeUTF("r").writeInt(0).writeShort(0);
    }
    // Takes the body by value, because it still appends the battles and the closing fields to it.
    // The opponents' names begin with "<b>", which has to be read as plain text.
    static void tellInfo(ByteWriter body, int battles = 0) {
        body.writeShort(battles);
        for (int i = 0; i < battles; ++i)
            writeBattle(body, "<b>" + std::to_string(i), false, false, -1);
        body.write(Long64()).writeUTF("").writeInt(0).writeUTF("");
        GameServer::say<ArenaMessageHandlers>(OpcodeTable::GC_ARENA_INFO, body);
    }

    // Members are built before the constructor's body runs, so the request made by show() is
    // already caught.
    GameServer server;
};

} // namespace

TEST_F(ArenaTest, OfAllChallengersTheFiveBestCanBeTapped) {
    // Sorted by rank these are 4, 7, 9, 11, 12, 15 and 16, so 15 and 16 are left out. The better
    // of two stands further to the right.
    tellInfo(state({9, 4, 16, 7, 12, 15, 11}));
    EXPECT_FALSE(reads("P15"));
    EXPECT_GT(find("P4")->bounds().x, find("P7")->bounds().x);
    tapOn("P12");
    EXPECT_EQ(server.asked(), "1058(12)");
    tellInfo(state({3}));
    EXPECT_FALSE(reads("P12"));
}

TEST_F(ArenaTest, WhoeverComesBackSeesOnlyThoseWhoAreThereNow) {
    tellInfo(state({9}));
    views().arena().close();
    views().arena().show();
    EXPECT_FALSE(reads("P9"));
    tellInfo(state({7}));
    EXPECT_TRUE(reads("P7"));
}

TEST_F(ArenaTest, WhoeverHasToRestChallengesNobody) {
    tellInfo(state({9}));
    rest(90);
    EXPECT_TRUE(reads("01:30"));
    tapOn("P9");
    // Clearing has a price of 2, and 90 seconds count as two begun minutes, which makes 4.
    EXPECT_TRUE(reads("End the wait for 4 gold?"));
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1048(,4,1)");
    // No answer to the request has come, so the wait ends by the clock alone.
    pass(91'000);
    EXPECT_FALSE(reads("Your men rest"));
    tapOn("P9");
    EXPECT_EQ(server.asked(), "1058(9)");
}

TEST_F(ArenaTest, EachFurtherChallengeIsDearer) {
    tellInfo(state({9}));
    count(Counters::TODAY_BOUGHT_CHALLENGE_COUNT, 2);
    count(Counters::LEFT_CHALLENGE_COUNT, 0);
    rest(90);
    tapOn("P9"); // too late for today, rested or not
    EXPECT_FALSE(reads("End the wait for 4 gold?"));
    tapOn("Buy one");
    EXPECT_TRUE(reads("Buy another challenge for 6 gold?"));
    tapOn("No");
    EXPECT_EQ(server.asked(), "");
}

TEST_F(ArenaTest, WhoeverWasRefusedAnotherChallengeCanTryAgainAtOnce) {
    count(Counters::LEFT_CHALLENGE_COUNT, 0);
    tapOn("Buy one");
    tapOn("Yes");
    pass(500);
    tapOn("Buy one");
    EXPECT_FALSE(reads("Yes")) << "the server has not answered yet";
    // The closing false is the refusal; it has to free the button just as a success would.
    GameServer::say<ArenaMessageHandlers>(OpcodeTable::GC_BUY_CHALLENGE_COUNT,
                                          ByteWriter().writeInt(0).writeInt(0).writeBoolean(false));
    pass(500);
    tapOn("Buy one");
    EXPECT_TRUE(reads("Yes"));
}

TEST_F(ArenaTest, ANewRightToBuyChallengesIsSeenAtOnce) {
    pass(1500);
    EXPECT_FALSE(reads("Next prize: 0 coins, 0 prestige")); // the server has not told yet
    controllers().right().rightFlags = BitSet();
    count(Counters::LEFT_CHALLENGE_COUNT, 0);
    EXPECT_FALSE(reads("Buy one"));
    controllers().right().rightFlags.set(FunctionRightIds::BUY_ARENA_TIMES);
    tellInfo(state({9}));
    EXPECT_TRUE(reads("Buy one"));
}

TEST_F(ArenaTest, TheRankingScrollsAndOpensOnlyInTheArena) {
    ByteWriter ranking;
    ranking.writeShort(20);
    for (int rank = 1; rank <= 20; ++rank) {
        ranking.write(Long64(7, uint32_t(rank))).writeInt(rank).writeUTF("P" + std::to_string(rank)).writeInt(30);
        ranking.writeInt(1).writeInt(900).writeByte(1).writeInt(0).writeShort(0);
    }
    const auto tell = [&] { GameServer::say<ArenaMessageHandlers>(OpcodeTable::GC_HERO_LIST, ranking); };
    tell();
    // The text is found although it lies outside the frame, so only its position tells whether the
    // list has scrolled.
    ASSERT_TRUE(reads("P20"));
    EXPECT_GT(find("P20")->toStage({}).y, 570); // below the frame
    drag({400, 500}, {400, 100});
    // Gives the list time to come to rest after the drag.
    pass(2000);
    EXPECT_LT(find("P20")->toStage({}).y, 540);
    tapOn("P12");
    EXPECT_FALSE(reads("P12"));
    views().arena().close();
    tell();
    EXPECT_FALSE(reads("P12"));
}

TEST_F(ArenaTest, ABattleIsToldAsThePlayerSawIt) {
    tellInfo(state({}), 7);
    // Of seven battles the first five are listed, 0 to 4.
    EXPECT_TRUE(reads("just now  <b>0 beat you.  Now rank 20"));
    EXPECT_FALSE(reads("just now  <b>5 beat you.  Now rank 20"));
    ByteWriter result = state({});
    writeBattle(result, "Lu Su", true, true, 0);
    GameServer::say<ArenaMessageHandlers>(OpcodeTable::GC_ARENA_CHALLENGE_RESULT, result);
    // The new battle goes in front, so 0 to 3 remain and 4 drops out.
    EXPECT_TRUE(reads("just now  <b>3 beat you.  Now rank 20"));
    EXPECT_FALSE(reads("just now  <b>4 beat you.  Now rank 20"));
    tapOn("just now  You beat Lu Su.  Still rank 20");
    EXPECT_TRUE(reads("See this battle again?\nYou: victory. Lu Su: defeat."));
    tapOn("Yes");
    // The body is the report's name as text: its length in two bytes, then the one letter.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_PLAY_BATTLE_REPORT, {0, 1, 'r'}}}));
}

TEST_F(ArenaTest, ThePrizeComesNearer) {
    const std::string prize = "Next prize: 900 coins, 50 prestige";
    // Seconds until the prize and the ending they give. 3725 is 3600 + 2 × 60 + 5; from a full day
    // on the clock gives way to words, and a past moment adds nothing.
    const std::pair<int, std::string> cases[] = {
        {-1, ""},
        {0, " in 00min 00s"},
        {59, " in 00min 59s"},
        {3725, " in 01h 02min 05s"},
        {86'400, " in a day"},
        {172'800, " in some days"},
    };
    for (const auto& [seconds, text] : cases) {
        tellInfo(state({}, seconds));
        EXPECT_TRUE(reads(prize + text)) << seconds;
    }
    tellInfo(state({}, 59));
    pass(2000);
    EXPECT_TRUE(reads(prize + " in 00min 57s"));
}

TEST_F(ArenaTest, WhoeverEntersTwiceLeavesOnce) {
    views().arena().close();
    const auto boat = make<Boat>();
    views().changeScene(boat);
    views().arena().show();
    // The second show must not take the arena itself for the scene to return to, or a single close
    // would not lead back to the boat.
    views().arena().show();
    views().arena().close();
    EXPECT_EQ(layers->currentScene(), boat.get());
}
