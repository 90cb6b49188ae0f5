/*
 * Checks how the guild controller turns the player's properties and the server's messages into
 * requests and lists, without opening a window by hand. A test sets the guild and the privilege in
 * the property map, calls the controller or feeds it a message, and then compares the opcodes that
 * went out or the lists that were filled. Reading the opcodes also empties the server's list, so a
 * second comparison sees only newer requests. The messages are written field by field, in the
 * order in which the handlers read them.
 */
#include "game/features/guild/GuildController.h"

#include "game/config/OpcodeTable.h"
#include "game/features/guild/GuildConstants.h"
#include "game/features/guild/GuildMessageHandlers.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "tests/support/GameServer.h"
#include "tests/support/LayersFixture.h"

namespace {

class GuildControllerTest : public LayersFixture {
protected:
    // Writes straight into the property map and tells nobody, so it has to come before the call or
    // the message that depends on it.
    void belongTo(const std::string& guildId, int privilege = GuildConstants::PRIV_MEMBER) {
        PropertyMap& props = controllers().playerProps().playerPropMap;
        props[GamePropertyKeys::GUILDID] = guildId;
        props[GamePropertyKeys::GUILDPRIV] = privilege;
    }
    static void say(int opcode, const ByteWriter& body) { GameServer::say<GuildMessageHandlers>(opcode, body); }
    // Drops the bodies and keeps the order of sending. The requests are taken from the server by
    // this, so call it once for each step.
    std::vector<int> asked() {
        std::vector<int> opcodes;
        for (const GameServer::Request& request : server.requests())
            opcodes.push_back(request.opcode);
        return opcodes;
    }

    GameServer server;
    GuildController& guild = controllers().guild();
};

using Opcodes = std::vector<int>;

// The fields of a member that the list and the details of a guild have in common. The list adds
// three more numbers behind them, the details do not.
ByteWriter member(int id, int privilege) {
    return ByteWriter()
        .write(Long64(0, uint32_t(id)))
        .writeUTF("Ann")
        .writeByte(1)
        .writeShort(30)
        .writeByte(privilege)
        .writeInt(4)
        .writeByte(1);
}

} // namespace

TEST_F(GuildControllerTest, TheGuildButtonLeadsToTheOwnGuildOrToAll) {
    guild.openGuild();
    EXPECT_EQ(asked(), Opcodes{OpcodeTable::CG_QUERY_GUILD_LIST});
    // An id of "0" counts as no guild, just like the missing property in the step before.
    belongTo("0"); // he has left one
    guild.openGuild();
    EXPECT_EQ(asked(), Opcodes{OpcodeTable::CG_QUERY_GUILD_LIST});
    belongTo("77");
    guild.openGuild();
    // The parentheses keep the macro from taking the comma inside the braces for one between its
    // own arguments.
    EXPECT_EQ(asked(), (Opcodes{OpcodeTable::CG_QUERY_GUILD_INFO, OpcodeTable::CG_QUERY_GUILD_MEMBERS}));
}

TEST_F(GuildControllerTest, OnlyAChairSeesWhoCouldFollowHim) {
    ByteWriter members;
    // The count has to match the loop below, which writes one member for each privilege from 0 up
    // to that of the chair: 0, 1 and 2.
    members.writeShort(3);
    for (int id = 0; id <= GuildConstants::PRIV_CHAIR; ++id) // each with another privilege
        members.writeBytes(member(id, id)).writeInt(900).writeInt(10).writeInt(1'500'000'000);
    belongTo("77", GuildConstants::PRIV_ASSITCHAIR);
    say(OpcodeTable::GC_GUILD_MEMBERS, members);
    // The same message leaves the list empty for an assistant, though he counts as a manager. So
    // the privilege has to be set before the message is read, not only before the list is shown.
    EXPECT_TRUE(guild.assistants.empty());
    EXPECT_TRUE(guild.isGuildManager());
    belongTo("77", GuildConstants::PRIV_CHAIR);
    say(OpcodeTable::GC_GUILD_MEMBERS, members);
    ASSERT_EQ(guild.assistants.size(), 1u);
    // Member 1 has privilege 1 and is the only assistant of the three. The 900 that follows his
    // common fields arrives as his total contribution.
    EXPECT_EQ(guild.assistants[0]->memberId, Long64(0, 1));
    EXPECT_EQ(guild.assistants[0]->totalContribution, 900);
}

TEST_F(GuildControllerTest, ActivitiesAreAskedForUntilThereAreSome) {
    const auto activity = [](int id) {
        return ByteWriter()
            .writeShort(1)
            .writeShort(id)
            .writeUTF("i")
            .writeUTF("n")
            .writeShort(3)
            .writeUTF("r")
            .writeUTF("d");
    };
    say(OpcodeTable::GC_GUILD_ACTIVITY_LIST, activity(3)); // the client does not know it
    guild.requestActivities();
    EXPECT_EQ(asked(), Opcodes{OpcodeTable::CG_QUERY_GUILD_FUNC});
    // One activity that the client knows is enough: the next call sends nothing. The unknown one
    // before did not count, and the question went out.
    say(OpcodeTable::GC_GUILD_ACTIVITY_LIST, activity(GuildConstants::GUILDACTIVETY_MONEYTREE));
    guild.requestActivities();
    EXPECT_EQ(asked(), Opcodes());
}

// Each is read to its end, whichever window will show it.
TEST_F(GuildControllerTest, MessagesHaveTheirFields) {
    // Makes a new writer at each call, because two of the messages below go on writing behind the
    // row.
    const auto guildRow = [] {
        return ByteWriter()
            .write(Long64(0, 77))
            .writeShort(1)
            .writeUTF("Moon")
            .writeUTF("Ann")
            .writeByte(5)
            .writeShort(12)
            .writeShort(40);
    };
    // One entry with its count in front. The same bytes serve as the whole message of the logs and
    // as the tail of the prayer message.
    const ByteWriter log = ByteWriter().writeShort(1).writeUTF("Ann has joined").writeInt(1'500'000'000);
    say(OpcodeTable::GC_GUILD_LIST,
        ByteWriter().writeShort(1).writeShort(9).writeShort(1).writeBytes(guildRow()).writeByte(1));
    say(OpcodeTable::GC_GUILD_ID_LIST, ByteWriter().writeShort(1).write(Long64(0, 77)));
    say(OpcodeTable::GC_GUILD_DETAIL,
        guildRow().writeInt(10).writeInt(100).writeUTF("Welcome").writeShort(1).writeBytes(member(1, 2)));
    say(OpcodeTable::GC_GUILD_INFO, ByteWriter()
                                        .writeInt(0)
                                        .writeBytes(guildRow())
                                        .writeInt(10)
                                        .writeInt(5)
                                        .writeInt(100)
                                        .writeUTF("inner")
                                        .writeUTF("outer")
                                        .writeList(std::vector<PropertyPair>{{8030, "1"}}));
    say(OpcodeTable::GC_GUILD_LOGS, log);
    say(OpcodeTable::GC_GUILD_APPLYS, ByteWriter()
                                          .writeShort(1)
                                          .write(Long64(0, 5))
                                          .writeUTF("Bob")
                                          .writeByte(1)
                                          .writeShort(20)
                                          .writeInt(3)
                                          .writeByte(0)
                                          .writeInt(1'500'000'000));
    say(OpcodeTable::GC_GUILD_ACTIVITY_STATES,
        ByteWriter().writeShort(1).writeShort(5).writeUTF("").writeByte(1).writeUTF("Join"));
    say(OpcodeTable::GC_GUILD_ACTIVITY_START, ByteWriter().writeShort(5).writeUTF("It begins"));
    say(OpcodeTable::GC_GUILD_ACTIVITY_END, ByteWriter().writeShort(5));
    say(OpcodeTable::GC_GUILD_PRAY_INFO, ByteWriter().writeByte(2).writeInt(10).writeInt(100).writeBytes(log));
    say(OpcodeTable::GC_GUILD_BOSS_TIME, ByteWriter().writeByte(1).writeByte(2).writeByte(1));
    say(OpcodeTable::GC_SEVEN_STAR_MEMBERS,
        ByteWriter().writeByte(1).writeShort(1).writeUTF("Ann").writeUTF("50012").writeByte(1).writeShort(0));
    say(OpcodeTable::GC_MONEY_TREE_INFO,
        ByteWriter().writeShort(3).writeShort(10).writeShort(50).writeByte(1).writeByte(0));
    say(OpcodeTable::GC_MONEY_TREE_GUILDS, ByteWriter().writeShort(1).writeUTF("Ann").writeInt(30));
}
