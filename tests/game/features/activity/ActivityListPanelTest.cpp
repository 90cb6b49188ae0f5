/*
 * Shows the activity list to a player and checks which of its texts and buttons answer to the
 * state of one activity and to the double he may have sent there. The server's part is played by
 * tellActivity and tellDoll, the player's by taps, and the recorded requests tell what a tap has
 * asked for. Reading the requests also empties them, so a test does so before the tap that it
 * wants to judge.
 */
#include "game/features/activity/ActivityListPanel.h"

#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/activity/ActivityMessageHandlers.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

constexpr int BEAST = 9; // an activity
constexpr int RIGHT = FunctionRightIds::BOSS;

class ActivityListPanelTest : public PackFixture {
protected:
    ActivityListPanelTest() {
        views().stageLayers = layers;
        rights.rightFlags.set(RIGHT);
        rights.rightFlags.set(FunctionRightIds::VIP_DOLL);
    }

    // Sends a list with a single activity, from 09:05 to 21:00. BEAST is the number that the doll
    // list and the requests carry; the int before it is the id, which the client has to know or
    // the entry is dropped.
    static void tellActivity(bool open, bool closed) {
        ByteWriter body;
        body.writeShort(1).writeInt(1).writeInt(BEAST).writeInt(RIGHT);
        body.writeShort(9).writeShort(5).writeShort(21).writeShort(0);
        body.writeUTF("The Great Beast").writeUTF("").writeUTF("").writeByte(open).writeByte(closed);
        body.writeList(std::vector<PropertyPair>{{1, "1"}});
        GameServer::say<ActivityMessageHandlers>(OpcodeTable::GC_ACTIVITY_LIST, body);
    }
    static void tellDoll() {
        GameServer::say<ActivityMessageHandlers>(OpcodeTable::GC_ACTIVITY_DOLL_LIST,
                                                 ByteWriter().writeShort(1).writeInt(BEAST));
    }

    FunctionRightsController& rights = controllers().right();
    GameServer server;
};

} // namespace

// The panel is opened before the first message, so each message has to change what is already on
// the screen.
TEST_F(ActivityListPanelTest, WhatThePlayerCanDoFollowsTheActivityAndHisDoll) {
    views().active().show();
    tellActivity(false, false);
    EXPECT_TRUE(reads("09:05-21:00"));
    EXPECT_TRUE(reads("Not yet"));
    EXPECT_TRUE(reads("Send a double"));
    tellActivity(true, false);
    EXPECT_TRUE(reads("Take part"));
    EXPECT_FALSE(reads("Send a double"));
    tellDoll();
    EXPECT_TRUE(reads("Your double is there"));
    EXPECT_FALSE(reads("Take part"));
    tellActivity(true, true);
    EXPECT_TRUE(reads("Over for today"));
}

TEST_F(ActivityListPanelTest, TheNextPlayerIsNotTakenForTheLastOne) {
    tellActivity(true, false);
    tellDoll();
    // Ends the session of the first player, after which neither his activity nor his double may
    // show up.
    NotificationBus::clear();
    NotificationBus::endViews();
    rights.rightFlags.set(RIGHT); // he has no dolls, so nobody tells of any
    views().active().show();
    EXPECT_FALSE(reads("The Great Beast"));
    tellActivity(true, false);
    server.requests();
    tapOn("Take part");
    EXPECT_EQ(server.asked(), "1094(9)");
    EXPECT_FALSE(views().active().isOpen());
}

TEST_F(ActivityListPanelTest, DollsAreNotSentTooOften) {
    tellActivity(false, false);
    views().active().show();
    server.requests();
    tapOn("Send a double");
    EXPECT_EQ(server.asked(), "1159(9,1)");
    tellDoll();
    // Two seconds after the first request a tap is still ignored; after 3.1 seconds it counts
    // again. As the double is there by now, the last argument turns from 1 to 0.
    pass(2000);
    tapOn("Send a double");
    EXPECT_EQ(server.asked(), "");
    pass(1100);
    tapOn("Send a double");
    EXPECT_EQ(server.asked(), "1159(9,0)");
}
