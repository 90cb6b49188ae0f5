/*
 * Plays the shrine from the player's side: server messages and bag changes go in, taps and passing
 * time follow, and the checks read the text on the stage and the requests sent out. The fixture
 * opens the view, takes out its first request and answers it, so a test starts with the incense
 * known and the ten-stick burner unlocked. server.asked() hands over what has gathered and empties
 * it, so a check sees just what came after the last one.
 */
#include "core/config/NotificationIds.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/bless/BlessMapView.h"
#include "game/features/bless/BlessMessageHandlers.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/settings/GameSettingsData.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

constexpr int INCENSE = 7;

// The player stands before the shrine, and may burn ten sticks at once, but not thirty.
class BlessTest : public PackFixture {
protected:
    BlessTest() {
        views().stageLayers = layers;
        controllers().right().rightFlags.set(FunctionRightIds::BLESS_10TIMES);
        views().bless().show();
        EXPECT_EQ(server.asked(), "1200(,1)");
        say(OpcodeTable::GC_BLESS_INFO, ByteWriter().writeInt(INCENSE).writeShort(0).writeShort(0).writeShort(0));
    }

    static void say(int opcode, const ByteWriter& body) { GameServer::say<BlessMessageHandlers>(opcode, body); }
    // Sets the amount rather than adding to it: the stack goes to the same place in the bag each
    // time, so have(10) and then have(0) leaves none.
    static void have(int sticks) {
        const auto stack = make<ItemInstanceRecord>();
        stack->templateId = INCENSE;
        stack->amount = sticks;
        controllers().item().updateBagItem({}, BagPackIds::PRIM, stack);
    }
    // kind is the burner, which the view turns into blessings: 1 reads as 1, 2 as 10. The 2 after
    // the name is read back as x2.
    static void bring(const std::string& item, int kind) {
        ByteWriter body;
        body.writeByte(kind).writeShort(1).writeInt(9).writeUTF(item).writeInt(2).writeByte(1);
        say(OpcodeTable::GC_BLESS_RESULT, body);
    }
    void tapBurner(int kind) {
        pass(1000); // two taps at once would be something else
        // The style's place is inside the view. A view of 675 by 510, centred on 960 and standing
        // on the bottom at 640, begins at 142.5 and 130; 60 more each way lands in the button.
        const Point place = ResourceStore::getStyle("blessUI_button_0" + std::to_string(kind)).place();
        tap(place + Point{(960 - 675) / 2.0 + 60, 640 - 510 + 60});
    }

    GameServer server;
};

} // namespace

TEST_F(BlessTest, TheQuestionNamesThePrice) {
    // A missing stick costs 10 gold. Burner 2 takes 10 sticks, so with 5 in the bag the other 5
    // cost 50.
    const std::tuple<int, int, std::string> cases[] = {
        {0, 1, "You have no incense. Be blessed for 10 gold?"},
        {0, 2, "You have no incense. Be blessed for 100 gold?"},
        {5, 1, "Burn incense? It takes 1 of your sticks."},
        {5, 2, "You have less incense than the 10 that it takes. Pay 50 gold for the rest?"},
        {10, 2, "Burn incense? It takes 10 of your sticks."},
    };
    for (const auto& [sticks, burner, question] : cases) {
        have(sticks);
        tapBurner(burner);
        EXPECT_TRUE(reads(question)) << question;
        tapOn("No");
        EXPECT_EQ(server.asked(), "");
        tapBurner(burner);
        tapOn("Yes");
        EXPECT_EQ(server.asked(), "1201(," + std::to_string(burner) + ")");
        pass(7'000); // the server keeps silent, and nobody waits for it any longer
    }
}

TEST_F(BlessTest, WhoeverHasRunOutOfIncenseMeanwhileIsAskedForGold) {
    have(10);
    tapBurner(2);
    EXPECT_TRUE(reads("Burn incense? It takes 10 of your sticks."));
    // The bag changes under the open question. The player agreed to sticks and not to gold, so his
    // Yes must send nothing and bring up the new price instead.
    have(0);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "");
    EXPECT_TRUE(reads("You have no incense. Be blessed for 100 gold?"));
    pass(1000);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1201(,2)");
}

TEST_F(BlessTest, WhoeverWantsNoQuestionPaysOnceHoweverLongTheServerThinks) {
    GameSettingsData::setConfirm(LocalSettingKeys::BLESS_YB, false);
    tapBurner(2);
    // tapBurner() lets a second go by first, so this is no double tap: the unanswered request
    // holds it back.
    tapBurner(2);
    EXPECT_EQ(server.asked(), "1201(,2)");
    GameSettingsData::setConfirm(LocalSettingKeys::BLESS_YB, true);
}

// Before the server has answered, nobody knows how many sticks are left for the next burner.
TEST_F(BlessTest, NoOtherBurnerIsPaidForWithSticksThatTheLastOneTakes) {
    have(16);
    tapBurner(2);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1201(,2)");
    tapBurner(1);
    EXPECT_FALSE(reads("Yes"));
    // The bag update, 16 - 10 = 6, ends the waiting. Burner 2 now lacks 4 sticks, hence 40 gold.
    have(6);
    tapBurner(2);
    EXPECT_TRUE(reads("You have less incense than the 10 that it takes. Pay 40 gold for the rest?"));
}

TEST_F(BlessTest, ABurnerWaitsForItsRight) {
    tapBurner(3);
    EXPECT_FALSE(reads("Yes"));
    controllers().right().rightFlags.set(FunctionRightIds::BLESS_30TIMES);
    NotificationBus::sendNotification(NotificationIds::RIGHT_UPDATE, FunctionRightIds::BLESS_30TIMES);
    tapBurner(3);
    EXPECT_TRUE(reads("You have no incense. Be blessed for 300 gold?"));
}

TEST_F(BlessTest, WhatHasBeenWonStandsInOrderUntilThePlayerLeaves) {
    bring("Tea <b>", 1);
    bring("Rice", 2);
    EXPECT_TRUE(reads("Blessings: 1\n【Tea <b>】x2\nBlessings: 10\n【Rice】x2\n"));
    views().bless().show(); // he is here already
    EXPECT_EQ(server.asked(), "");
    views().bless().close();
    views().bless().show();
    EXPECT_EQ(server.asked(), "1200(,1)"); // there were no gifts yet
    bring("Silk", 1);
    EXPECT_TRUE(reads("Blessings: 1\n【Silk】x2\n"));
}

TEST_F(BlessTest, NewsBeforeTheFirstVisitAreThereOnIt) {
    // The fixture has shown the view already; ending the views makes the next show() a first visit
    // again.
    NotificationBus::endViews();
    say(OpcodeTable::GC_BLESS_NOTICE, ByteWriter().writeShort(1).writeUTF("Ann has been given tea."));
    views().bless().show();
    EXPECT_TRUE(reads("Ann has been given tea.         "));
}

TEST_F(BlessTest, OfManyResultsTheLastOnesStay) {
    bring("Silk", 1);
    std::string rice;
    // Silk and MAX_ROW - 1 times Rice just fill the log. Tea is one too many and pushes out the
    // oldest.
    for (int i = 1; i < ChatConfig::MAX_ROW; ++i) {
        bring("Rice", 1);
        rice += "Blessings: 1\n【Rice】x2\n";
    }
    EXPECT_TRUE(reads("Blessings: 1\n【Silk】x2\n" + rice));
    bring("Tea", 1);
    EXPECT_TRUE(reads(rice + "Blessings: 1\n【Tea】x2\n"));
}

TEST_F(BlessTest, TheNextPlayerAsksForHisOwnGifts) {
    ByteWriter gifts;
    // The 1 after the incense stands where the fixture's message has 0: now there is a gift. The
    // view then asks with 0 instead of 1, until endViews() makes it forget.
    gifts.writeInt(INCENSE).writeShort(1).writeShort(0).writeInt(9).writeShort(1).writeInt(0);
    say(OpcodeTable::GC_BLESS_INFO, gifts.writeShort(0).writeShort(0).writeShort(0).writeShort(0).writeShort(0));
    views().bless().close();
    server.asked();
    views().bless().show();
    EXPECT_EQ(server.asked(), "1200(,0)");
    views().bless().close();
    NotificationBus::endViews(); // as the start screen does
    views().bless().show();
    EXPECT_EQ(server.asked(), "1200(,1)");
}
