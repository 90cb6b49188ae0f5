/*
 * Plays the eudemon hunt with a board of sixteen tokens and a map of sixteen places, both in rows
 * of four. A test sends the state of the hunt as a message, taps cells or the ways between them,
 * and compares the text on the stage and the requests, which asked() gives as opcode and
 * arguments. A gained token flies to the board before the panel changes, unless the hunt was a
 * quick one, so many checks depend on how much time has passed. The price tables are static and
 * shared by the tests.
 */
#include "core/config/NotificationIds.h"
#include "core/data/BitSet.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/eudemon/EudemonConstants.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/features/eudemon/EudemonMessageHandlers.h"
#include "game/features/eudemon/EudemonPanel.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Counts = std::vector<int>;

// The player is on the map of the hunt. Its cells are 109 apart, those of the board with his tokens 86.
class EudemonHuntTest : public PackFixture {
protected:
    EudemonHuntTest() {
        views().stageLayers = layers;
        controllers().playerProps().playerPropMap[GamePropertyKeys::VIP_LEVEL] = 2;
        // The tests meet 10 and 20 gold for closing a way, and 4 souls for a spare token of cell
        // 5.
        EudemonConstants::lockCost = {10, 10, 20, 40};
        EudemonConstants::spritExchange = {6, 4, 2, 1};
    }
    ~EudemonHuntTest() override {
        EudemonConstants::lockCost.clear(); // what the server has said stays
    }

    static void writeList(ByteWriter& body, const Counts& numbers) {
        body.writeShort(int(numbers.size()));
        for (const int number : numbers)
            body.writeInt(number);
    }
    // A message alone does not open a closed panel, so openHunt() has to come first. What was
    // asked on the way is dropped.
    void open(const Counts& tokens) {
        controllers().eudemon().openHunt();
        say(tokens);
        server.requests();
    }
    // With isQuick the panel changes at once; without it, a new token has to arrive first. The
    // tokens may be fewer than sixteen, and the tests leave out those at the end.
    static void say(const Counts& tokens, int cell = 0, bool isQuick = false, const Counts& locked = {}) {
        ByteWriter body;
        writeList(body, tokens);
        writeList(body, locked);
        body.writeInt(cell).writeInt(0xFFFF).writeByte(isQuick);
        GameServer::say<EudemonMessageHandlers>(OpcodeTable::GC_EUDEMON_HUNT_INFO, body);
    }
    // The whole-number division gives the row. Cell 5 is in column 1 and row 1, so its token lies
    // at 203, 203 and its place on the map at 664, 227.
    static Point token(int cell) { return {117.0 + cell % 4 * 86, 117.0 + cell / 4 * 86}; }
    static Point place(int cell) { return {555.0 + cell % 4 * 109, 118.0 + cell / 4 * 109}; }
    // A way is tapped halfway between its cells: from 0 to 4 that is 555, 172.5.
    static Point way(int from, int to) { return (place(from) + place(to)) * 0.5; }
    void tapAfterAWhile(Point at) {
        pass(1000); // two taps at once would be something else
        tap(at);
    }

    GameServer server;
};

} // namespace

TEST_F(EudemonHuntTest, TheLargestFullSquareDecidesWhoComesAlong) {
    // The square has to start at cell 0. In the second case fifteen tokens are there, but without
    // cell 1 the largest full square is a single cell. The next cases fill two by two and three by
    // three, and the last one the whole board.
    const std::pair<Counts, std::string> cases[] = {
        {Counts(16, 0), "nobody"},
        {{1, 0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1}, "a common beast"},
        {{1, 1, 0, 0, 1, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0}, "a rare beast"},
        {{1, 1, 1, 0, 1, 1, 1, 0, 1, 1, 1, 0, 0, 0, 0, 0}, "a divine beast"},
        {Counts(16, 1), "a guardian of the world"},
    };
    open({});
    for (const auto& [tokens, offer] : cases) {
        say(tokens, 0, true);
        EXPECT_TRUE(reads(offer)) << offer;
    }
    tapOn("Invite it");
    // The question was about the guardian, and the tokens shrink while it is open. The first Yes
    // must therefore send nothing; it is the second, half a second later, that sends the request.
    say(cases[1].first, 0, true);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "") << "it would be a common one";
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1294()");
    say(Counts(16, 0), 0, true);
    // Without tokens there is nobody to invite, so no question may come up.
    tapOn("Invite it");
    EXPECT_FALSE(reads("Yes"));
}

TEST_F(EudemonHuntTest, TheBoardsChangeWhenTheFirstTokenArrives) {
    open({0, 1}); // what the player has from earlier does not fly
    EXPECT_TRUE(reads("6000"));
    // The number on the panel goes with the cell: 6000 for cell 0 and 8000 for cell 1. After 50
    // milliseconds the token is still flying, so the old number has to stand.
    say({1, 2, 1}, 1);
    pass(50);
    EXPECT_TRUE(reads("6000"));
    pass(1500);
    EXPECT_TRUE(reads("8000"));

    say({2, 2, 1}, 2); // still on its way when the next news comes, which must not be undone
    say({1, 2, 1}, 3);
    EXPECT_TRUE(reads("20000"));
    // By now the token for cell 2 would have landed. Its arrival must not bring back the older
    // state over that of cell 3.
    pass(1500);
    EXPECT_TRUE(reads("20000"));

    say({5, 5, 5}, 15, true);
    EXPECT_TRUE(reads("100000"));
    say({6, 5, 5}, 0);
    views().eudemon().close(); // on the way
    pass(1500);
    say({7, 5, 5}, 0);
    EXPECT_FALSE(views().eudemon().isOpen()) << "the answer is late";
    open({7, 5, 5});
    EXPECT_TRUE(reads("6000"));
}

TEST_F(EudemonHuntTest, OnlySpareTokensBecomeSouls) {
    open({1, 0, 0, 0, 0, 5});
    // One token of a place is kept, so a single one cannot be changed.
    tapAfterAWhile(token(0));
    EXPECT_FALSE(reads("Yes"));
    tapAfterAWhile(token(5));
    // Of five tokens four are spare, and at 4 souls each they give 16. The text counts places from
    // one, the request from zero, hence 6 here and 5 below.
    EXPECT_TRUE(reads("Spare tokens of place 6: 4\nChange them into 16 breath souls?"));
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1295(5)");
}

TEST_F(EudemonHuntTest, OneWayStaysOpen) {
    open({}); // a corner has two
    tapAfterAWhile(place(1));
    EXPECT_EQ(server.asked(), "") << "the player is not there";
    tapAfterAWhile(place(0));
    EXPECT_EQ(server.asked(), "1293(0)");
    tapAfterAWhile(way(0, 4));
    EXPECT_TRUE(reads("Close this way for 10 gold?"));
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1301(4)");
    ByteWriter locked;
    // Cell 0 has the neighbours 1 and 4. With 4 closed, the way to 1 is the last one and can't be
    // closed; 9 must not count here.
    writeList(locked, {4, 9}); // the other one is no neighbour
    GameServer::say<EudemonMessageHandlers>(OpcodeTable::GC_EUDEMON_HUNT_LOCK, locked);
    tapAfterAWhile(way(0, 1));
    EXPECT_FALSE(reads("Yes"));

    say({}, 5, true, {1}); // in the middle there are four, and two of them can be closed
    tapAfterAWhile(way(5, 6));
    // Cell 5 has the neighbours 1, 4, 6 and 9. One way is closed already, so the second one costs
    // 20 instead of 10.
    EXPECT_TRUE(reads("Close this way for 20 gold?"));
    tapOn("No");
    // With 1 and 4 closed the limit of two is reached, although 6 and 9 are both still open.
    say({}, 5, true, {1, 4});
    tapAfterAWhile(way(5, 6));
    EXPECT_FALSE(reads("Yes"));
    EXPECT_EQ(server.asked(), "");
}

TEST_F(EudemonHuntTest, TheQuickHuntIsAsLongAsThePlayerHasRead) {
    open({});
    const auto offer = [](const Counts& times) {
        ByteWriter body;
        writeList(body, times);
        body.writeInt(20);
        GameServer::say<EudemonMessageHandlers>(OpcodeTable::GC_EUDEMON_QUICK_HUNT_PANEL, body);
    };
    BitSet rights(FunctionRightIds::_SIZE);
    EXPECT_FALSE(reads("Long trip"));
    rights.set(FunctionRightIds::EUDEMON_FAST_HUNT);
    controllers().right().setRights(rights.getBytes());
    // The panel is already open, so after the new rights are set it has to be told of them before
    // the button can appear.
    NotificationBus::sendNotification(NotificationIds::RIGHT_UPDATE, FunctionRightIds::EUDEMON_FAST_HUNT);
    offer({10, 50});
    tapOn("Long trip");
    offer({15, 80}); // while he chooses
    EXPECT_TRUE(reads("15 beasts"));
    // The choice was opened with 10 and now reads 15. The request has to carry the number that is
    // on the screen when the player taps.
    tapAfterAWhile({480, 205 + 146 + 28});
    EXPECT_EQ(server.asked(), "1348(15)");
}
