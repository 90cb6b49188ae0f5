/*
 * Checks how property messages are stored, compared and announced for the player, his leading
 * general and the other generals. Messages go through the real handlers into the shared store,
 * while three subscriptions count changes and level rises and collect the coins shown. The roster
 * matters as well, since it tells which general leads and thus whose properties count as the
 * player's. Logins and cleared stores show what may pass from one role to the next.
 */
#include "game/features/player/PlayerPropertyController.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/utils/StringUtil.h"
#include "game/config/OpcodeTable.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyMessageHandlers.h"
#include "game/frame/ControllerRegistry.h"
#include "tests/support/GameServer.h"
#include "tests/support/LayersFixture.h"

namespace {

using Keys = GamePropertyKeys;

// The role and the leader agree in the second half, the leader and the other general in the first,
// so comparing one half alone would mix them up.
const Long64 ROLE{0, 1}, LEADER{7, 1}, GUAN{7, 2};

// Returns the message, so that further fields can be chained behind the id.
ByteWriter& write(ByteWriter& message, const Long64& id) {
    id.write(message);
    return message;
}

class PlayerPropertyControllerTest : public LayersFixture {
protected:
    PlayerPropertyControllerTest() {
        // The store and the roster are emptied before anything is subscribed, so the counts start
        // at zero whatever the clearing itself may announce.
        forget();
        NotificationBus::subscribeNotification(NotificationIds::PROP_CHANGE,
                                               {this, [this](const Notification&) { ++changes; }});
        NotificationBus::registBindFun({this, [this](const Value& coins) { shown += coins.toText() + " "; }},
                                       Keys::COIN);
        NotificationBus::subscribeNotification(NotificationIds::HUMAN_LEVELUP,
                                               {this, [this](const Notification&) { ++levelUps; }});
    }
    ~PlayerPropertyControllerTest() override { forget(); }

    void forget() {
        store.clear();
        roster.clear();
    }
    // Kind, owner and number of properties come first, then the pairs. The map sends them in the
    // order of their keys, whatever order the test writes them in.
    static void say(int kind, const Long64& owner, const std::map<int, int>& props) {
        ByteWriter message;
        write(message.writeShort(kind), owner).writeShort(int(props.size()));
        for (const auto& [key, value] : props)
            message.writeInt(key).writeInt(value);
        GameServer::say<PlayerPropertyMessageHandlers>(OpcodeTable::GC_PROPS_INT_CHANGE, message);
    }
    static void sayText(const std::map<int, std::string>& props) {
        ByteWriter message;
        write(message.writeShort(Keys::PLAYER), ROLE).writeShort(int(props.size()));
        for (const auto& [key, value] : props)
            message.writeInt(key).writeUTF(value);
        GameServer::say<PlayerPropertyMessageHandlers>(OpcodeTable::GC_PROPS_STRING_CHANGE, message);
    }
    // The level given here goes into the head of the message, while the property list says 1 on
    // purpose, so that a test can tell which of them wins.
    static void sayWhoPlays(const std::string& name, int level, const std::string& server = "") {
        ByteWriter message;
        write(message, ROLE).writeInt(level).writeInt(1).writeUTF(name).writeUTF("11001").writeUTF("11001");
        message.writeShort(2).writeInt(Keys::LEVEL).writeInt(1).writeInt(Keys::COIN).writeInt(500);
        // The server comes after the name, so the name can be shortened properly only once both
        // have been read.
        message.writeShort(server.empty() ? 1 : 2).writeInt(Keys::NAME).writeUTF(name);
        if (!server.empty())
            message.writeInt(Keys::ROLEBASE_BORN_SID).writeUTF(server);
        GameServer::say<PlayerPropertyMessageHandlers>(OpcodeTable::GC_PLAYER_INFO, message);
    }

    PlayerPropertyController& store = controllers().playerProps();
    PetRosterController& roster = controllers().pet();
    int changes = 0;
    int levelUps = 0;
    std::string shown;
};

} // namespace

TEST_F(PlayerPropertyControllerTest, TellsWhatHasChangedAndShowsWhatWasSaid) {
    say(Keys::PLAYER, ROLE, {{Keys::COIN, 20}, {Keys::PRESTIGE, 3}});
    EXPECT_TRUE(store.hasChanged(Keys::PRESTIGE));
    say(Keys::PLAYER, ROLE, {{Keys::COIN, 20}, {Keys::PRESTIGE, 4}});
    // A change is judged by the latest message alone: 20 coins after 20 are none, prestige 4 after
    // 3 is one. The binding and the notification still run for each message, hence "20 20 " and 2.
    EXPECT_FALSE(store.hasChanged(Keys::COIN));
    EXPECT_TRUE(store.hasChanged(Keys::PRESTIGE));
    EXPECT_EQ(shown, "20 20 ");
    EXPECT_EQ(changes, 2);
    sayText({{Keys::COIN, "20"}}); // the same number as a text
    EXPECT_FALSE(store.hasChanged(Keys::COIN));
    EXPECT_EQ(changes, 3);
}

TEST_F(PlayerPropertyControllerTest, TheLeaderHasThePlayersPropertiesAndOthersTheirOwn) {
    // While the roster names no leader this is stored as any general's level, and the player stays
    // at 0.
    say(Keys::PET, LEADER, {{Keys::LEVEL, 3}}); // before anybody knows that he leads
    EXPECT_EQ(store.level(), 0);
    roster.leaderPetId = LEADER;
    say(Keys::PET, LEADER, {{Keys::LEVEL, 4}, {Keys::COIN, 1}});
    say(Keys::PET, GUAN, {{Keys::LEVEL, 30}, {Keys::COIN, 2}});
    EXPECT_EQ(store.level(), 4);
    EXPECT_EQ(store.playerBrief.level, 4);
    EXPECT_EQ(store.getRoleProp(LEADER, Keys::LEVEL), 4);
    EXPECT_EQ(store.getPetLevel(GUAN), 30);
    // The player's own properties aren't filed under his role id, so nothing is found there.
    EXPECT_TRUE(store.getRoleProp(ROLE, Keys::LEVEL).isNone());
    EXPECT_EQ(shown, "1 ") << "only the player's own are bound";
    say(Keys::PLAYER, ROLE, {{Keys::COIN, 3}});
    // The one rise is the leader's level 4, which became the player's.
    EXPECT_EQ(levelUps, 1) << "neither a general nor a coin makes the player rise";
}

TEST_F(PlayerPropertyControllerTest, TheNextRoleFindsNothingOfTheOneBefore) {
    sayWhoPlays("Zhao.Yun.s12", 12);
    // A login fills the store without a change notification.
    EXPECT_EQ(changes, 0);
    EXPECT_EQ(store.playerBrief.name, "Zhao");
    EXPECT_EQ(store.level(), 12) << "the level of the role, not that of the list";
    // Of the two servers told, the one he was born on is s12, and that suffix falls off the name
    // in the next login.
    sayText({{Keys::ROLEBASE_BORN_SID, "s12"}, {Keys::BIND_SID, "s14"}});
    sayWhoPlays("Zhao.s12", 12);
    EXPECT_EQ(store.playerPropMap[Keys::NAME], "Zhao");
    // Gives the store something of a general as well, so that clearing has more than the player to
    // forget.
    say(Keys::PET, GUAN, {{Keys::LEVEL, 30}});

    store.clear();
    EXPECT_TRUE(store.playerBrief.roleId.isZero());
    EXPECT_EQ(store.coin(), 0);
    EXPECT_FALSE(store.hasChanged(Keys::LEVEL));
    EXPECT_TRUE(store.getRoleProp(GUAN, Keys::LEVEL).isNone());
    sayWhoPlays("Guan.s12", 1);
    EXPECT_EQ(store.playerPropMap[Keys::NAME], "Guan.s12") << "the former server is not his";
}

TEST_F(PlayerPropertyControllerTest, PlayersOfTheOwnServerGoWithoutItsSuffixFromTheFirstMessageOn) {
    // The second round logs in after a clear, so the suffix must be learnt anew from the same
    // message that brings the name.
    for (int login = 0; login < 2; ++login) {
        sayWhoPlays("Zhao.s12", 12, "s12");
        EXPECT_EQ(store.playerPropMap[Keys::NAME], "Zhao");
        EXPECT_EQ(StringUtil::getPlayerName("Bob.s12"), "Bob");
        EXPECT_EQ(StringUtil::getPlayerName("Bob.s13"), "Bob.s13");
        store.clear(); // the link is lost
    }
}

TEST_F(PlayerPropertyControllerTest, AMessageThatEndsTooEarlyChangesNothing) {
    ByteWriter message;
    // Two properties are promised, but the second ends after its key. The 99 coins before it are
    // complete and still must not be stored: the message counts as a whole or not at all.
    write(message.writeShort(Keys::PLAYER), ROLE).writeShort(2).writeInt(Keys::COIN).writeInt(99).writeInt(Keys::LEVEL);
    EXPECT_THROW(GameServer::say<PlayerPropertyMessageHandlers>(OpcodeTable::GC_PROPS_INT_CHANGE, message), DataError);
    EXPECT_EQ(store.coin(), 0);
    EXPECT_EQ(changes, 0);
}
