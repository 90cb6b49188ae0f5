/*
 * Tells the HUD of a timed reward as the server would, lets the clock run, and checks the
 * countdown, the gift window and the claim request 1308. A test calls tellReward() first, then
 * openWindow() and tapClaimButton().
 */
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "game/config/OpcodeTable.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/timereward/TimeRewardMessageHandlers.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

class TimeRewardTest : public PackFixture {
protected:
    TimeRewardTest() {
        views().stageLayers = layers;
        views().mainHud().rightStack().show();
        frames(); // the clock has begun
    }

    // The end is sent as a point in server time, not as a duration. With 0 items the message
    // brings no reward and leaves the present one as it is.
    static void tellReward(int seconds, int items = 1) {
        ByteWriter body;
        body.writeInt(ServerClock::getServerNowSec() + seconds).writeShort(items);
        for (int i = 0; i < items; ++i)
            body.writeShort(i).writeInt(2001).writeShort(3).writeInt(0).writeShort(0).writeShort(0).writeShort(0);
        GameServer::say<TimeRewardMessageHandlers>(OpcodeTable::GC_TIMEREWARD_INFO, body);
    }
    void openWindow() {
        // The caption 00:08 fits a reward of ten seconds after two have passed; other waits need a
        // caption of their own here.
        tapOn(reads("Claim") ? "Claim" : "00:08");
        EXPECT_TRUE(reads("A gift for staying"));
        server.requests();
    }
    // Taps a fixed place, so a changed window layout needs a new position here.
    void tapClaimButton() { tap({480, 400}); }

    GameServer server;
};

} // namespace

TEST_F(TimeRewardTest, ItCanBeClaimedWhenTheCountdownHasEnded) {
    tellReward(10);
    pass(2050);
    EXPECT_TRUE(reads("00:08"));
    openWindow();
    tapClaimButton();
    EXPECT_EQ(server.asked(), "");
    tellReward(5); // another one, which closes the window and counts anew, no faster than before
    EXPECT_FALSE(reads("A gift for staying"));
    // If the first countdown still ran beside the second, time would count double, and 3 seconds
    // would already use up the 5.
    pass(3000);
    EXPECT_FALSE(reads("Claim"));
    pass(3500);
    EXPECT_TRUE(reads("Claim"));
    openWindow();
    tapClaimButton();
    EXPECT_EQ(server.asked(), "1308()");
    GameServer::say<TimeRewardMessageHandlers>(OpcodeTable::GC_TIMEREWARD_GOT, ByteWriter().writeByte(1));
    EXPECT_FALSE(reads("A gift for staying"));
    EXPECT_FALSE(reads("Claim"));
}

TEST_F(TimeRewardTest, OneThatIsDueNeedsNoCountdown) {
    tellReward(1);
    openWindow();
    tapClaimButton();
    EXPECT_EQ(server.asked(), "1308()");
    tellReward(500, 0); // nothing new
    EXPECT_TRUE(reads("Claim"));
}

TEST_F(TimeRewardTest, TheNextPlayerHasARewardOfHisOwn) {
    tellReward(10);
    // Ends the first player's session; the old ten seconds must not lead to a claim within the
    // twelve that follow.
    NotificationBus::clear();
    pass(12'000);
    EXPECT_FALSE(reads("Claim"));
    tellReward(1);
    EXPECT_TRUE(reads("Claim"));
}
