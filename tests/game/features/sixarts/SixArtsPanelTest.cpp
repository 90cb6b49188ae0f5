/*
 * Drives the panel by taps and passing time, with GameServer in the place of the real server. The
 * helpers count(), sayDice() and sayInfo() bring in what the server would tell, and asked() hands
 * back as text what has been requested since its last call. The fixture opens the panel and takes
 * the opening question, 1153, out of that record, so that a test sees its own requests. The last
 * argument of 1154 tells a first throw (0), a repeated one (1) and a kept one (2) apart. The price
 * of a repeated throw and the turning reels are also tested without the panel.
 */
#include "game/features/sixarts/SixArtsPanel.h"

#include "core/mvc/NotificationBus.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/data/ServerConstantTable.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/sixarts/SixArtsController.h"
#include "game/features/sixarts/SixArtsCultureReels.h"
#include "game/features/sixarts/SixArtsMessageHandlers.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Counters = DailyCounterTypes;
using Keys = GamePropertyKeys;

class SixArtsPanelTest : public PackFixture {
protected:
    SixArtsPanelTest() {
        views().stageLayers = layers;
        controllers().right().rightFlags.set(FunctionRightIds::SIXARTS_CHOOSEN);
        controllers().playerProps().playerPropMap[Keys::LEVEL] = 40;
        // With ten throws left, Practise is sent without a question; with 5 left the panel asks
        // first.
        count(Counters::SIXART_CULTURE, 10);
        panel.show();
        pass(100);
        EXPECT_EQ(server.asked(), "1153()");
    }
    // constantArr is static and outlives the fixture, so the prices of one test would otherwise
    // reach the next.
    ~SixArtsPanelTest() override { ServerConstantTable::constantArr.clear(); }

    static void count(int counter, int times) {
        const auto record = make<DailyCounterRecord>();
        record->dataType = counter;
        record->times = times;
        controllers().dailyCounter().updateCounter(record);
    }
    static void sayDice(int mode, int successes, int again = 0) {
        GameServer::say<SixArtsMessageHandlers>(OpcodeTable::GC_SIX_ARTS_DICE,
                                                ByteWriter().writeByte(mode).writeByte(successes).writeByte(again));
    }
    // One art, which gives life.
    static void sayInfo(int culture, int level, const char* hundredths) {
        ByteWriter body;
        body.writeInt(culture).writeByte(35).writeShort(1).writeByte(3).writeShort(level);
        body.writeShort(1).writeShort(Keys::HP_MAX).writeUTF(hundredths);
        GameServer::say<SixArtsMessageHandlers>(OpcodeTable::GC_SIX_ARTS_INFO, body);
    }
    // By default 700 ms pass after the tap, long enough for the next tap on the same button to
    // count.
    std::string tapped(const std::string& text, int milliseconds = 700) {
        tapOn(text);
        pass(milliseconds);
        return server.asked();
    }

    GameServer server;
    SixArtsPanel& panel = views().sixArts();
};

} // namespace

TEST_F(SixArtsPanelTest, AThrowIsKeptOrThrownAgain) {
    sayDice(1, 0);
    EXPECT_EQ(tapped("Practise"), "1154(,0)");
    sayDice(0, 4);
    EXPECT_EQ(tapped("Try again"), "") << "the reels still turn";
    sayInfo(500, 100, "2000");
    EXPECT_EQ(tapped("Try again"), "") << "and whatever else the server says, they go on";
    pass(3'500);
    EXPECT_TRUE(reads("4 of 6: 100 culture and 0 cultivation"));
    // One free repeat goes out without a question. Until the counter moves, a further tap neither
    // sends nor asks; at 0 the question comes first.
    count(Counters::SIXART_FREE_RECULTURE, 1);
    EXPECT_EQ(tapped("Try again"), "1154(,1)");
    EXPECT_EQ(tapped("Try again"), "") << "the server is slow to count";
    EXPECT_FALSE(reads("Yes"));
    count(Counters::SIXART_FREE_RECULTURE, 0);
    EXPECT_EQ(tapped("Try again"), "");
    EXPECT_EQ(tapped("Yes"), "1154(,1)");
    EXPECT_EQ(tapped("Keep it"), "1154(,2)");
}

TEST_F(SixArtsPanelTest, TheLastThrowsOfADayCost) {
    sayDice(1, 0);
    count(Counters::SIXART_CULTURE, 5);
    EXPECT_EQ(tapped("Practise"), "");
    EXPECT_EQ(tapped("Yes"), "1154(,0)");
    // At 0 even the question is left out, while at 5 a Yes still sends the throw.
    count(Counters::SIXART_CULTURE, 0);
    EXPECT_TRUE(reads("That is enough for today."));
    EXPECT_EQ(tapped("Practise"), "");
    EXPECT_FALSE(reads("Yes"));
}

TEST_F(SixArtsPanelTest, ASecondTapComesTooSoon) {
    sayDice(1, 0);
    tapOn("Practise");
    count(Counters::SIXART_CULTURE, 9);
    pass(500);
    tapOn("Practise");
    EXPECT_EQ(server.asked(), "1154(,0)");
    // This makes 700 ms since the first tap but 200 since the ignored one: a tap that was not
    // taken does not start the wait anew.
    pass(200);
    EXPECT_EQ(tapped("Practise"), "1154(,0)");
}

TEST(SixArtsControllerTest, ThrowingAgainGetsDearer) {
    // The price starts at 20 and grows by 5 with each repeat up to 50: a count of 5 gives 20 + 5 *
    // 5 = 45, and from 6 on it stays at 50.
    SixArtsController arts;
    for (const auto& [count, price] :
         {std::pair(0, 20), std::pair(1, 25), std::pair(5, 45), std::pair(6, 50), std::pair(90, 50)}) {
        arts.recultureCount = count;
        EXPECT_EQ(arts.reculturePrice(), price);
    }
}

TEST_F(SixArtsPanelTest, StudyingTakesCultureAndAYesForAChosenArt) {
    // The same 150 culture pays at level 100 and falls short at level 150, where 200 is enough.
    ServerConstantTable::constantArr = {100, 200};
    sayInfo(150, 100, "2000");
    EXPECT_EQ(tapped("Study"), "1156(,0)");
    sayInfo(150, 150, "5000"); // now it might be the dear one
    EXPECT_EQ(tapped("Study"), "");
    sayInfo(200, 150, "5000");
    tapOn("Life:50%");
    pass(700);
    EXPECT_EQ(tapped("Study"), "");
    EXPECT_TRUE(reads("Study Rites?"));
    EXPECT_EQ(tapped("Yes"), "1156(,4)");
    sayInfo(200, 200, "6000"); // five times the player's level
    EXPECT_TRUE(reads("Life:60% (full)"));
}

TEST_F(SixArtsPanelTest, OnceAnsweredOnlyAnotherPlayerAsksAgain) {
    // The question from the fixture got no answer, so the first round asks again; sayDice() then
    // answers, and the second round stays silent.
    for (const char* asked : {"1153()", ""}) { // the server may have refused the first time
        panel.close();
        panel.show();
        EXPECT_EQ(server.asked(), asked);
        sayDice(0, 0);
    }
    panel.close();
    controllers().sixarts().clear();
    NotificationBus::endViews();
    views().sixArts().show();
    EXPECT_EQ(server.asked(), "1153()");
}

TEST_F(SixArtsPanelTest, ReelsThatSucceededStay) {
    const auto reels = make<SixArtsCultureReels>();
    int stops = 0;
    const Callback<void()> onStop = [&] { ++stops; };
    reels->turnTo(2, onStop);
    EXPECT_EQ(stops, 1) << "nobody has seen other faces before";
    reels->turnTo(4, onStop);
    pass(2'900);
    EXPECT_TRUE(reels->isTurning());
    pass(300);
    EXPECT_FALSE(reels->isTurning());
    EXPECT_EQ(stops, 2);
    reels->turnTo(5, onStop);
    pass(500);
    // A new state drops the callback of the turn in progress, so stops is still 2 after 4000 ms.
    // The turn to 6 makes it 3, and the repeated 6 calls back at once and makes it 4.
    reels->setCultureState(1); // the next throw has been taken elsewhere
    pass(4'000);
    EXPECT_EQ(stops, 2);
    reels->turnTo(6, onStop);
    pass(3'300);
    reels->turnTo(6, onStop);
    EXPECT_EQ(stops, 4) << "there is nothing left to turn";
}
