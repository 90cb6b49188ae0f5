/*
 * Checks the window for kits and the button that opens it. Lists, single kits and status changes
 * go through KitsMessageHandlers; the newest kit, the last to arrive, settles the text, whether
 * Claim asks the server, and whether the button stands in the side stack. The fixture shows that
 * stack first, as the button is tapped there.
 */
#include "game/features/kits/KitsPanel.h"

#include "game/config/OpcodeTable.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/kits/KitBonusController.h"
#include "game/features/kits/KitsMessageHandlers.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

class KitsPanelTest : public PackFixture {
protected:
    KitsPanelTest() {
        views().stageLayers = layers;
        views().mainHud().rightStack().show();
    }

    static void write(ByteWriter& body, int id, int status) {
        body.writeInt(id).writeUTF("Bag " + std::to_string(id)).writeUTF("").writeUTF("Story " + std::to_string(id));
        body.writeByte(status).writeShort(1).writeUTF("2001=5");
    }
    static void tellKits(int count, int newestStatus) {
        ByteWriter body;
        body.writeShort(count);
        // The kits before the last are already paid out, so the status of the newest is what a
        // test varies.
        for (int id = 1; id <= count; ++id)
            write(body, id, id == count ? newestStatus : int(KitsStatus::GETEDAWARD));
        GameServer::say<KitsMessageHandlers>(OpcodeTable::GC_KITS_LIST, body);
    }
    static void tellStatus(int id, int status) {
        GameServer::say<KitsMessageHandlers>(OpcodeTable::GC_KITS_STATUS, ByteWriter().writeInt(id).writeByte(status));
    }
    bool isOpenedByItsButton() {
        // Closed first, or a window left open would pass for one opened by the tap.
        panel.close();
        tap({905, views().mainHud().rightStack().y() + 40});
        return panel.isOpen();
    }

    KitsPanel& panel = views().kits();
    GameServer server;
};

} // namespace

TEST_F(KitsPanelTest, TheNewestIsClaimedOnce) {
    tellKits(3, KitsStatus::KITSING);
    panel.show();
    EXPECT_TRUE(reads("    Story 3"));
    tapOn("Claim");
    tellStatus(3, KitsStatus::KITSCOMPLETE);
    // Drops what was sent before the kit was complete, so that the next tap is compared alone.
    server.requests();
    tapOn("Claim");
    EXPECT_EQ(server.asked(), "1238()");
    tellStatus(3, KitsStatus::GETEDAWARD);
    server.requests();
    tapOn("Claim");
    EXPECT_EQ(server.asked(), "");
}

TEST_F(KitsPanelTest, AStatusThatNobodyKnowsLeavesTheWordsAsTheyWere) {
    tellKits(1, KitsStatus::KITSING);
    panel.show();
    const std::string words = "Bag 1\n" + ResourceStore::getLang("kits_unComplete");
    EXPECT_TRUE(reads(words));
    // Neither value is a known status: the words stay, and Claim goes on asking.
    for (const int status : {0, 4}) {
        tellStatus(1, status);
        EXPECT_TRUE(reads(words));
        server.requests();
        tapOn("Claim");
        EXPECT_EQ(server.asked(), "1238()");
        pass(500);
    }
}

TEST_F(KitsPanelTest, TheButtonStandsAsLongAsTheNewestIsNotPaidOut) {
    tellKits(2, KitsStatus::GETEDAWARD);
    EXPECT_FALSE(isOpenedByItsButton());
    ByteWriter newest;
    write(newest, 3, KitsStatus::KITSING);
    // A single kit that arrives counts as the newest and brings the button back, although the
    // whole list was paid out.
    GameServer::say<KitsMessageHandlers>(OpcodeTable::GC_KITS_INFO, newest);
    EXPECT_TRUE(isOpenedByItsButton());
    tellStatus(3, KitsStatus::KITSCOMPLETE);
    EXPECT_TRUE(isOpenedByItsButton());
    tellStatus(3, KitsStatus::GETEDAWARD);
    EXPECT_FALSE(isOpenedByItsButton());
}

TEST_F(KitsPanelTest, DamagedAwardsAreLeftOut) {
    // An award needs two parts around one equals sign. The empty text, "12" and "1=2=3" fall out,
    // while the empty kind in "=3" passes as 0.
    const auto awards = KitsRecord::parseAwards({"12=5", "", "12", "=3", "1=2=3"});
    ASSERT_EQ(awards.size(), 2u);
    EXPECT_EQ(awards[0]->templateId, 12);
    EXPECT_EQ(awards[0]->amount, 5);
    EXPECT_EQ(awards[1]->templateId, 0);
    EXPECT_EQ(awards[1]->amount, 3);
}
