/*
 * Checks the panel of cycling activities by telling it lists and details and comparing the bytes
 * it sends back. A list chooses its first activity and asks for that one's detail; tapping another
 * asks for that one. The old detail stays in view until the new one arrives, so what is seen and
 * what is chosen can differ for a while.
 */
#include "game/config/OpcodeTable.h"
#include "game/features/newactivity/NewActivityMessageHandlers.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

class NewActivitiesTest : public PackFixture {
protected:
    NewActivitiesTest() { views().stageLayers = layers; }

    static void tellList() {
        ByteWriter body;
        body.writeShort(2).writeInt(11).writeUTF("Lanterns").writeInt(22).writeUTF("Boats");
        GameServer::say<NewActivityMessageHandlers>(OpcodeTable::GC_CYCLE_ACTIVITY_PANEL, body);
    }
    // Entries are numbered from 1, and an activity with none shows no "Rewards".
    static void tellActivity(int id, const std::string& about, int entries = 1) {
        ByteWriter body;
        body.writeInt(id).writeUTF("").writeUTF(about).writeUTF("").writeInt(0).writeInt(0).writeShort(entries);
        for (int entry = 1; entry <= entries; ++entry)
            body.writeInt(entry).writeUTF("").writeInt(0).writeShort(0);
        GameServer::say<NewActivityMessageHandlers>(OpcodeTable::GC_CYCLE_ACTIVITY_INFO, body);
    }
    // Builds the expected request with the same writer, so that the numbers have the width they
    // have on the wire.
    static GameServer::Request request(int opcode, std::initializer_list<int> numbers) {
        ByteWriter body;
        for (const int number : numbers)
            body.writeInt(number);
        return {opcode, body.bytes()};
    }

    GameServer server;
};

} // namespace

TEST_F(NewActivitiesTest, EachIsAskedForWhenItIsChosen) {
    tellList();
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(OpcodeTable::CG_CYCLE_ACTIVITY_INFO, {11})}));
    tapOn("Boats");
    tapOn("Boats");
    // The second tap on what is already chosen asks for nothing.
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(OpcodeTable::CG_CYCLE_ACTIVITY_INFO, {22})}));
    tellList(); // anew, with the first one chosen
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(OpcodeTable::CG_CYCLE_ACTIVITY_INFO, {11})}));
}

TEST_F(NewActivitiesTest, WhatIsSeenIsClaimed) {
    tellList();
    tellActivity(11, "Light");
    tapOn("Boats");
    server.requests();
    tapOn("Claim"); // the boats are still on their way
    // The claim carries 11, the activity whose entries are on screen, and not 22, which has been
    // chosen but not told yet.
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(OpcodeTable::CG_GET_CYCLE_ACTIVITY_BONUS, {11, 1})}));
    GameServer::say<NewActivityMessageHandlers>(OpcodeTable::GC_CYCLE_ACTIVITY_BONUS,
                                                ByteWriter().writeInt(11).writeInt(1));
    EXPECT_TRUE(reads("Claimed"));
    // Labels are compared as a whole, so "Claimed" doesn't count as "Claim".
    EXPECT_FALSE(reads("Claim"));
    tellActivity(22, "Drums", 0);
    EXPECT_TRUE(reads("Drums"));
    EXPECT_FALSE(reads("Rewards"));
}
