/*
 * Tests the panel of charge rewards by playing both the server and the finger. The fixture gives
 * the player a recharge total of 350, tells the client about tiers through the message handlers,
 * drags across the panel, and then compares the texts that can be read and the requests that went
 * out. Requests pile up in the server object until they are fetched, so a swipe empties it first
 * and a test sees what that swipe alone has asked.
 */
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/chargereward/ChargeRewardController.h"
#include "game/features/chargereward/ChargeRewardMessageHandlers.h"
#include "game/features/chargereward/ChargeRewardPanel.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

class ChargeRewardTest : public PackFixture {
protected:
    ChargeRewardTest() {
        views().stageLayers = layers;
        controllers().playerProps().playerPropMap[GamePropertyKeys::RECHARGE_CHANGE] = 350;
    }

    // A tier costs its number times 100.
    static void tellTier(int page, int amount = 0) {
        ByteWriter body;
        body.writeShort(8).writeShort(page).writeInt(page * 100).writeUTF("<font color='0xFF0000'>Thanks</font>");
        // The flag becomes 1 or 0 and stands for the number of items that follow, so an amount of
        // 0 must write no item at all.
        body.writeShort(amount > 0);
        if (amount > 0)
            body.writeShort(0).writeInt(2001).writeShort(amount).writeInt(0).writeShort(0).writeShort(0).writeShort(0);
        GameServer::say<ChargeRewardMessageHandlers>(OpcodeTable::GC_CHARGE_REWARD_INFO, body);
    }
    void swipe(double way) {
        server.requests();
        drag({600, 360}, {600 + way, 360});
    }

    // Members are set up before the constructor's body runs, so the panel is fetched before the
    // layers and the recharge total are set. The tests call show() after both.
    ChargeRewardPanel& panel = views().chargeReward();
    GameServer server;
};

} // namespace

TEST_F(ChargeRewardTest, ASwipeTurnsOnePage) {
    tellTier(3);
    panel.show();
    // A drag of 79 pixels is too short and one of 80 turns the page. The request for page 4
    // carries it as a short, the bytes 0 and 4.
    swipe(-79);
    EXPECT_EQ(server.asked(), "");
    swipe(-80);
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_CALL_CHARGE_REWARD, {0, 4}}}));
    tellTier(4);
    EXPECT_TRUE(reads("4/8"));
    swipe(350);
    EXPECT_TRUE(reads("3/8"));
    // However long the drag is, it turns a single page: 500 pixels lead from 3 to 4.
    swipe(-500);
    EXPECT_TRUE(reads("4/8"));
    EXPECT_EQ(server.asked(), ""); // both are known
}

TEST_F(ChargeRewardTest, ATierThatIsOnItsWayShowsNoItemsOfAnother) {
    for (const int tier : {1, 2, 3})
        tellTier(tier, tier * 11);
    panel.show();
    swipe(-100);
    swipe(-100);
    EXPECT_TRUE(reads("11") && reads("22") && reads("33")); // side by side, and only the last one can be seen
    // Tier 4 has not been told yet, so turning to it must take away the 11 of the first tier
    // instead of showing it as the new tier's item.
    swipe(-100);
    EXPECT_FALSE(reads("11"));
    tellTier(4, 44);
    EXPECT_TRUE(reads("44"));
}

TEST_F(ChargeRewardTest, WhatIsSeenIsClaimed) {
    tellTier(3);
    panel.show();
    swipe(-100);
    server.requests();
    tapOn("Claim"); // the fourth tier is still on its way
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_GET_CHARGE_REWARD, {0, 3}}}));
    GameServer::say<ChargeRewardMessageHandlers>(OpcodeTable::GC_CHARGE_REWARD_GOT, ByteWriter().writeShort(3));
    // Tier 4 costs 400. With 350 it reads "Not yet", and once the total is 400 it can be claimed,
    // while tier 3 stays claimed.
    tellTier(4);
    EXPECT_TRUE(reads("Not yet"));
    controllers().playerProps().playerPropMap[GamePropertyKeys::RECHARGE_CHANGE] = 400;
    swipe(100);
    EXPECT_TRUE(reads("Claimed"));
    swipe(-100);
    EXPECT_TRUE(reads("Claim"));
}
