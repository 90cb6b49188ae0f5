/*
 * Takes a player from his boat through a debate and back again. The messages go through
 * ActivityMessageHandlers and lead to the waiting room, the questions or the window at the end,
 * while taps are checked against requests written as an opcode with its values in brackets.
 * Reading the requests also empties them, so a check sees only what has come since the last one.
 * The boat is held by the fixture because the tests ask whether the very same scene is back.
 */
#include "core/config/SceneTypeIds.h"
#include "core/ui/core/SceneBackground.h"
#include "game/config/OpcodeTable.h"
#include "game/features/activity/ActivityMessageHandlers.h"
#include "game/features/debate/DebateMapView.h"
#include "game/features/debate/DebateWaitView.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

struct Boat : SceneBackground {
    Boat() {
        id = SceneTypeIds::CONVOY;
        layerType = SceneTypeIds::MIDDLE;
    }
};

const std::string QUIT = "1356()";

// The player is on a boat when he goes to the debate.
class DebateTest : public PackFixture {
protected:
    DebateTest() {
        // isOnBoat asks these layers, so they are put in place before the scene is changed.
        views().stageLayers = layers;
        views().changeScene(boat);
    }

    static void say(int opcode, const ByteWriter& body = {}) { GameServer::say<ActivityMessageHandlers>(opcode, body); }
    static void wait(int seconds) { say(OpcodeTable::GC_DEBATE_WAIT_TIME, ByteWriter().writeShort(seconds)); }
    // The leading 1 is the same in each question, yet a new message still opens a new one. A
    // remaining of 0 makes it the last. Answers count from 1: Reed is 1 and Silk is 2.
    static void ask(const std::string& question, int remaining = 3, int seconds = 10) {
        ByteWriter body;
        body.writeInt(1).writeUTF(question).writeUTF("Reed").writeUTF("Silk").writeInt(remaining).writeByte(seconds);
        say(OpcodeTable::GC_DEBATE_QUESTION, body);
    }
    static void solve(int answer) { say(OpcodeTable::GC_DEBATE_CORRECT_ANSWER, ByteWriter().writeByte(answer)); }
    // The id is made from the length of the name, 3 for Ann and 6 for Bertha, so different voters
    // need names of different length.
    static void vote(const std::vector<std::string>& names) {
        ByteWriter body;
        body.writeShort(int(names.size()));
        for (const std::string& name : names)
            body.write(Long64(0, uint32_t(name.size()))).writeUTF(name).writeShort(0);
        say(OpcodeTable::GC_DEBATE_PLAYERS, body.writeShort(0));
    }
    bool isOnBoat() const { return layers->currentScene() == boat.get(); }

    const Ref<Boat> boat = make<Boat>();
    GameServer server;
};

} // namespace

TEST_F(DebateTest, TheWaitIsCountedDown) {
    wait(2);
    pass(1000);
    // Either second is accepted, because the display may tick once more within the time that
    // passes.
    EXPECT_TRUE(reads("The debate begins in 00:01.") || reads("The debate begins in 00:00."));
    wait(3602);
    pass(1000);
    EXPECT_TRUE(reads("The debate begins in 01:00:01.") || reads("The debate begins in 01:00:00."));
    wait(0);
    pass(1000);
    EXPECT_TRUE(reads("The scholars take their seats ..."));
    tapOn("Ranking");
    EXPECT_EQ(server.asked(), "1358()");
    views().debateWait().close();
    EXPECT_EQ(server.asked(), QUIT);
    EXPECT_TRUE(isOnBoat());
}

TEST_F(DebateTest, EachQuestionIsAnsweredOnce) {
    ask("Paper?");
    tapOn("Silk");
    tapOn("Silk");
    tapOn("Reed");
    // Only the first tap is sent; neither the repeated one nor the change of mind gets through.
    EXPECT_EQ(server.asked(), "1357(,2)");
    solve(1);
    EXPECT_TRUE(reads("Right 0    Wrong 1"));

    ask("Books?");
    tapOn("Reed");
    EXPECT_EQ(server.asked(), "1357(,1)");
    solve(1);
    EXPECT_TRUE(reads("Right 1    Wrong 1"));

    ask("Brushes?"); // answered elsewhere
    // Answer 1 was given elsewhere. The tap on Silk then sends nothing and the solution 2 changes
    // no count here; the new total comes with GC_DEBATE_SCORE.
    say(OpcodeTable::GC_DEBATE_ANSWER, ByteWriter().writeByte(1));
    tapOn("Silk");
    solve(2);
    EXPECT_EQ(server.asked(), "");
    EXPECT_TRUE(reads("Right 1    Wrong 1"));
    say(OpcodeTable::GC_DEBATE_SCORE, ByteWriter().writeInt(1).writeInt(2));
    EXPECT_TRUE(reads("Right 1    Wrong 2"));
}

TEST_F(DebateTest, TheEndIsToldOnceAndLeadsBack) {
    wait(20);
    ask("The last?", 0);
    solve(1);
    // This comes right behind the last solution, and the window has to wait. The second message,
    // four seconds later, must not leave another window under the first.
    say(OpcodeTable::GC_DEBATE_END);
    EXPECT_FALSE(reads("The debate is over.\nBoth scholars bow to you."));
    pass(4000);
    say(OpcodeTable::GC_DEBATE_END);
    EXPECT_TRUE(reads("The debate is over.\nBoth scholars bow to you."));
    tapOn("OK");
    EXPECT_FALSE(reads("The debate is over.\nBoth scholars bow to you."));
    EXPECT_TRUE(isOnBoat());
    EXPECT_EQ(server.asked(), QUIT);
    ask("A new one?");
    EXPECT_TRUE(reads("Right 0    Wrong 0"));
}

TEST_F(DebateTest, ALateEndIsNotToldAgainButThatOfTheNextDebateIs) {
    const std::string end = "The debate is over.\nBoth scholars bow to you.";
    // With 0 remaining the end is told some seconds after the solution, even without
    // GC_DEBATE_END.
    ask("The last?", 0);
    solve(1);
    pass(5000);
    tapOn("OK");
    EXPECT_TRUE(isOnBoat());
    say(OpcodeTable::GC_DEBATE_END);
    EXPECT_FALSE(reads(end));
    wait(20);
    say(OpcodeTable::GC_DEBATE_END); // nobody has come
    EXPECT_TRUE(reads(end));
}

TEST_F(DebateTest, AQuestionLeadsOutOfTheWaitingRoom) {
    ask("Paper?");
    wait(5);
    ask("Books?");
    tapOn("Silk");
    EXPECT_EQ(server.asked(), "1357(,2)");
}

TEST_F(DebateTest, WhoeverIsElsewhereAtTheEndStaysThere) {
    ask("The last?");
    // He leaves before the end and goes to another scene, so the OK must not carry him back to the
    // boat.
    views().debate().close();
    const auto other = make<Boat>();
    views().changeScene(other);
    say(OpcodeTable::GC_DEBATE_END);
    tapOn("OK");
    EXPECT_EQ(layers->currentScene(), other.get());
}

TEST_F(DebateTest, OnlyWhoeverIsSeenCanBeBefriended) {
    ask("Paper?");
    vote({"Ann"});
    vote({"Bertha"});
    EXPECT_TRUE(reads("Votes: 2"));
    tapOn("Bertha");
    tapOn("Add as friend");
    EXPECT_EQ(server.requests().size(), 1u);
    tapOn("Ann");
    EXPECT_TRUE(reads("Add as friend"));
    // A new question clears the voters of the last one, together with the button for the one who
    // was tapped.
    ask("Books?");
    EXPECT_FALSE(reads("Ann") || reads("Add as friend"));
}

TEST_F(DebateTest, TheBestTenAreRanked) {
    ByteWriter body;
    // Two more than are shown, so that the cut after the tenth can be seen.
    body.writeShort(12);
    for (int i = 1; i <= 12; ++i)
        body.write(Long64()).writeUTF("P" + std::to_string(i)).writeInt(30).writeInt(500);
    say(OpcodeTable::GC_GIFT_RANK, body);
    EXPECT_TRUE(reads("P10") && reads("Rank 10"));
    EXPECT_FALSE(reads("P11"));
    // An empty list must also take away the rows of the one before.
    say(OpcodeTable::GC_GIFT_RANK, ByteWriter().writeShort(0));
    EXPECT_FALSE(reads("P1"));
    tapOn("Level");
    EXPECT_FALSE(reads("Level"));
}
