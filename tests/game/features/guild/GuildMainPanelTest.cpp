/*
 * Plays the window of the player's own guild as a member, an assistant or the chair, and checks
 * what each may do and what is sent. A test opens the window with openAs, which sets the
 * properties, sends four members and throws away the requests of the opening. It then taps rows by
 * their place and buttons by their text, and compares the requests. Many tests change the guild,
 * the members or the notices while a question or an editor is open, to see that an old consent is
 * not used for a new state. Reading the requests empties their list.
 */
#include "game/features/guild/GuildMainPanel.h"

#include "core/net/ServerClock.h"
#include "core/ui/core/PopupMenu.h"
#include "game/config/OpcodeTable.h"
#include "game/features/guild/GuildConstants.h"
#include "game/features/guild/GuildController.h"
#include "game/features/guild/GuildMessageHandlers.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/DailyCounterRecord.h"
#include "game/features/player/PlayerBuffController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

constexpr int MEMBER = GuildConstants::PRIV_MEMBER, ASSISTANT = GuildConstants::PRIV_ASSITCHAIR,
              CHAIR = GuildConstants::PRIV_CHAIR;

class GuildMainPanelTest : public PackFixture {
protected:
    GuildMainPanelTest() {
        // The same id as that of the member Self in openAs, so the window can tell the player's
        // own row from the others.
        player.playerBrief.roleId = {7, 1};
        // Sets the server's time, from which openAs counts back how long the chair has been away.
        ServerClock::updateTimeDelta(1'700'000'000);
    }

    // The player, whose name is Self, and one member of each kind.
    void openAs(int privilege, int chairAwayFor = 0) {
        player.playerPropMap[GamePropertyKeys::GUILDID] = "77";
        player.playerPropMap[GamePropertyKeys::GUILDPRIV] = privilege;
        ByteWriter body;
        const auto add = [&](int id, const char* name, int rights, int awayFor) {
            body.write(Long64(7, uint32_t(id))).writeUTF(name).writeByte(1).writeShort(30).writeByte(rights);
            body.writeInt(9).writeByte(awayFor == 0).writeInt(10).writeInt(1);
            body.writeInt(ServerClock::getServerNowSec() - awayFor);
        };
        body.writeShort(4);
        add(1, "Self", privilege, 0);
        add(2, "Member", MEMBER, 0);
        add(3, "Assistant", ASSISTANT, 0);
        add(4, "Chair", CHAIR, chairAwayFor);
        controllers().guild().openOwnGuild();
        GameServer::say<GuildMessageHandlers>(OpcodeTable::GC_GUILD_MEMBERS, body);
        // Throws away what the opening has asked, so that a test sees only the requests of its own
        // taps.
        server.requests();
        PopupMenu::hide();
        pass(400);
    }
    // The names of the rows are those of columns and positions too.
    void tapRow(int id) {
        // The middle of a row, counted from 1: the rows are 61 high and begin at 152, so row 1 is
        // tapped at 182 and row 4 at 365. This holds while the rows stand in the order in which
        // openAs wrote them.
        tap({400, 152 + 61.0 * (id - 1) + 30});
        pass(400);
    }
    // Gives one letter for each entry that can be read and a dash for each that cannot, at fixed
    // places. "PA-E--" means chat, friend and expel, without impeach, promotion or demotion.
    std::string menu() {
        static const std::pair<const char*, char> ENTRIES[] = {{"Private chat", 'P'},      {"Add as friend", 'A'},
                                                               {"Impeach", 'I'},           {"Expel", 'E'},
                                                               {"Make an assistant", 'U'}, {"Make a member", 'D'}};
        std::string offered;
        for (const auto& [entry, letter] : ENTRIES)
            offered += reads(entry) ? letter : '-';
        return offered;
    }
    void choose(const std::string& text) {
        tapOn(text);
        pass(500);
    }

    GameServer server;
    PlayerPropertyController& player = controllers().playerProps();
};

TEST_F(GuildMainPanelTest, TheMenuGoesWithWhatBothAreInTheGuild) {
    const struct {
        int privilege;
        const char *self, *member, *assistant, *chair;
    } cases[] = {{MEMBER, "------", "PA----", "PA----", "PA----"},
                 {ASSISTANT, "------", "PA-E--", "PA----", "PAI---"},
                 {CHAIR, "------", "PA-EU-", "PA-E-D", "------"}};
    for (const auto& expected : cases) {
        openAs(expected.privilege);
        const char* menus[] = {expected.self, expected.member, expected.assistant, expected.chair};
        for (int id = 1; id <= 4; ++id) {
            tapRow(id);
            EXPECT_EQ(menu(), menus[id - 1]) << "of a player with the privilege " << expected.privilege;
        }
    }
    // Without a known privilege even chat and friendship are not offered, though a plain member
    // has both.
    player.playerPropMap[GamePropertyKeys::GUILDPRIV] = {}; // not told yet
    tapRow(2);
    EXPECT_EQ(menu(), "------");
}

TEST_F(GuildMainPanelTest, AnOrderNamesTheMemberWhoWasTapped) {
    openAs(CHAIR);
    const auto order = [&](int id, const char* entry) {
        tapRow(id);
        choose(entry);
        return server.asked();
    };
    // The first number goes with the order: 1, 2 and 3 times 16777216 for promotion, demotion and
    // expulsion. The 7 and the last number are the two halves of the member's id.
    EXPECT_EQ(order(2, "Make an assistant"), "1121(16777216,7,0,0,0,2)");
    EXPECT_EQ(order(3, "Make a member"), "1121(33554432,7,0,0,0,3)");
    EXPECT_EQ(order(2, "Expel"), "1121(50331648,7,0,0,0,2)");
}

TEST_F(GuildMainPanelTest, NothingIsGivenUpWithoutAYes) {
    openAs(CHAIR);
    choose("Dissolve");
    choose("Cancel");
    EXPECT_EQ(server.asked(), "");
    openAs(MEMBER);
    choose("Leave");
    choose("No");
    EXPECT_EQ(server.asked(), "");
    choose("Leave");
    choose("Yes");
    EXPECT_EQ(server.asked(), "1120(,0)");
}

TEST_F(GuildMainPanelTest, WhoIsTakenInElsewhereDoesNotLeaveThatGuild) {
    const auto moveTo = [&](const char* guild) {
        player.playerPropMap[GamePropertyKeys::GUILDID] = guild;
        // Tells the windows about the new guild id, which the property map alone would not do.
        controllers().guild().updateGuildIcon();
        pass(500);
    };
    for (const char* offer : {"Leave", "Dissolve"}) {
        // The first letter decides the role, as a member is offered Leave and the chair Dissolve.
        openAs(*offer == 'L' ? MEMBER : CHAIR);
        choose(offer);
        moveTo("0"); // expelled while he reads the question
        EXPECT_FALSE(reads("Do you want to leave your guild?"));
        EXPECT_FALSE(reads("Dissolve the guild? It cannot be undone."));
    }
    openAs(MEMBER);
    choose("Leave");
    // From one guild straight into another, without "0" in between. The yes was meant for guild 77
    // and must not be sent for 78.
    moveTo("78");
    choose("Yes");
    EXPECT_EQ(server.asked(), "");
}

TEST_F(GuildMainPanelTest, AChairWhoIsAwayForLongIsImpeachedForNothing) {
    const struct {
        int awayFor;
        bool isFree;
    } cases[] = {{0, false}, {950'390, false}, {950'400, true}, {400 * 86'400, true}};
    for (const auto& chair : cases) {
        openAs(ASSISTANT, chair.awayFor);
        tapRow(4);
        choose("Impeach");
        // The price is named only while the vote is not free. A question comes in both cases, so
        // the No below has something to answer.
        EXPECT_EQ(reads("Shall the guild vote on its leader? That costs 200 gold."), !chair.isFree) << chair.awayFor;
        choose("No");
        EXPECT_EQ(server.asked(), "");
    }
    // Goes on with the last case, a chair who has been away for 400 days, and this time agrees.
    tapRow(4);
    choose("Impeach");
    choose("Yes");
    EXPECT_EQ(server.asked(), "1121(83886080,7,0,0,0,4)");
    pass(5'000);
    openAs(ASSISTANT);
    tapRow(4);
    choose("Impeach");
    ByteWriter successor; // the guild has chosen while the player reads
    // The new list makes member 3 the chair, while the question is about member 4. The yes is then
    // too late and sends nothing.
    successor.writeShort(1).write(Long64(7, 3)).writeUTF("Assistant").writeByte(1).writeShort(30).writeByte(CHAIR);
    successor.writeInt(9).writeByte(1).writeInt(10).writeInt(1).writeInt(0);
    GameServer::say<GuildMessageHandlers>(OpcodeTable::GC_GUILD_MEMBERS, successor);
    choose("Yes");
    EXPECT_EQ(server.asked(), "");
}

TEST_F(GuildMainPanelTest, TheChairIsHandedToWhoWasChosen) {
    openAs(CHAIR);
    choose("Hand over");
    choose("Confirm");
    // A missing choice is only pointed out. The dialog stays open behind the message, so the
    // choice can follow.
    EXPECT_TRUE(reads("Choose one of them first."));
    choose("OK");
    EXPECT_EQ(server.asked(), "");
    tap({176, 200 + 105 + 12.0}); // "Assistant" stands in several places
    pass(400);
    choose("Confirm");
    EXPECT_EQ(server.asked(), "1121(100663296,7,0,0,0,3)");
    EXPECT_FALSE(reads("Confirm"));
    choose("Hand over");
    // The dialog belongs to the window of the guild and has to go with it.
    views().guild().close();
    EXPECT_FALSE(reads("Confirm")) << "it stands above a window that has gone";
}

TEST_F(GuildMainPanelTest, ApplicantsAreLetInOneByOne) {
    openAs(ASSISTANT);
    choose("Applications");
    // Opening the page asks the server by itself. This also clears the list of requests for the
    // taps that follow.
    EXPECT_EQ(server.asked(), "1119() 1116(0)");
    const auto say = [&](const std::vector<int>& ids) {
        ByteWriter body;
        body.writeShort(int(ids.size()));
        for (const int id : ids)
            body.write(Long64(8, uint32_t(id)))
                .writeUTF("Guest")
                .writeByte(1)
                .writeShort(20)
                .writeInt(3)
                .writeByte(0)
                .writeInt(ServerClock::getServerNowSec());
        GameServer::say<GuildMessageHandlers>(OpcodeTable::GC_GUILD_APPLYS, body);
        pass(400);
    };
    // The button that lets in the first applicant, at 906, 192. When he is gone the next one moves
    // up to the same place, so a tap means whoever stands first in the latest list.
    const Point agree{285 + 2 + 500 + 100 + 19, 108 + 60 + 24};
    say({5, 6});
    tap(agree);
    EXPECT_EQ(server.asked(), "1121(0,8,0,0,0,5)");
    say({6});
    tap(agree);
    EXPECT_EQ(server.asked(), "1121(0,8,0,0,0,6)");
    say({});
    // With nobody left the place is empty, and the tap must not repeat the last applicant.
    tap(agree);
    EXPECT_EQ(server.asked(), "");
    choose("Refuse all");
    // This order concerns all of them, so zeros stand where an applicant's id would be.
    EXPECT_EQ(server.asked(), "1121(67108864,0,0,0,0,0)");
}

TEST_F(GuildMainPanelTest, ANoticeIsWrittenInPeace) {
    const auto tell = [](const char* notice) {
        ByteWriter body;
        body.writeInt(0).write(Long64(0, 77)).writeShort(1).writeUTF("Guild").writeUTF("Self").writeByte(1);
        body.writeShort(4).writeShort(30).writeInt(0).writeInt(0).writeInt(100);
        GameServer::say<GuildMessageHandlers>(OpcodeTable::GC_GUILD_INFO,
                                              body.writeUTF(notice).writeUTF("").writeShort(0));
    };
    openAs(CHAIR);
    tell("old");
    choose("Notices");
    tap({200, 300 + 130.0}); // into the first of the two
    stage->type("X");
    // News of the guild arrive while the text is being changed. They must not replace it: the
    // result is "oldX", not "news" or "newsX".
    tell("news");
    choose("Save");
    const GameServer::Requests requests = server.requests();
    // Stops the test unless there is exactly one request, since the next line reads the first one.
    ASSERT_EQ(requests.size(), 1u);
    // Both notices are sent together, so the untouched second one goes along as an empty text.
    EXPECT_EQ(requests[0].body, ByteWriter().writeUTF("oldX").writeUTF("").bytes());
}

TEST_F(GuildMainPanelTest, NothingIsLeftOfAGuildThatThePlayerHasLeft) {
    openAs(ASSISTANT);
    choose("Applications");
    GameServer::say<GuildMessageHandlers>(OpcodeTable::GC_GUILD_APPLYS, ByteWriter()
                                                                            .writeShort(1)
                                                                            .write(Long64(8, 5))
                                                                            .writeUTF("Guest")
                                                                            .writeByte(1)
                                                                            .writeShort(20)
                                                                            .writeInt(3)
                                                                            .writeByte(0)
                                                                            .writeInt(0));
    EXPECT_TRUE(reads("Guest"));
    player.playerPropMap[GamePropertyKeys::GUILDID] = "0";
    controllers().guild().updateGuildIcon();
    // Opens the guild with the same id, 77, so a comparison of ids would find no change. The
    // applicants have to be forgotten when the guild is left, at the "0" before.
    openAs(MEMBER);
    EXPECT_FALSE(reads("Guest"));
    EXPECT_TRUE(reads("Assistant"));
}

TEST_F(GuildMainPanelTest, IncenseIsBurntForAPriceThatWasAgreedTo) {
    // Plays the server's counter of the offerings that are left. Each message replaces the number,
    // and 0 allows none.
    const auto allow = [](int times) {
        const Ref<DailyCounterRecord> record = make<DailyCounterRecord>();
        record->dataType = 19;
        record->times = times;
        controllers().dailyCounter().updateCounter(record);
    };
    const auto burn = [&](int offer) {
        // The three offers lie side by side, 204 apart, so 0, 1 and 2 are tapped at 415, 619 and
        // 823.
        tap({20 + 300 + 204.0 * offer + 95, 50 + 124 + 320});
        pass(500);
    };
    // Sets all bits in 20 bytes of rights, so that no function is withheld from the player.
    controllers().right().setRights(Bytes(20, 0xFF));
    GameServer::say<GuildMessageHandlers>(OpcodeTable::GC_GUILD_PRAY_INFO,
                                          ByteWriter().writeByte(7).writeInt(10).writeInt(100).writeShort(0));
    EXPECT_TRUE(reads("+70%"));
    burn(0);
    EXPECT_EQ(server.asked(), "") << "the server has allowed none yet";
    allow(2);
    burn(0);
    // The first offer goes out without a question. The other two ask first, as the loop below
    // shows.
    EXPECT_EQ(server.asked(), "1151(,0)");
    for (const int dear : {1, 2}) {
        burn(dear);
        choose("No");
        EXPECT_EQ(server.asked(), "");
    }
    burn(2);
    choose("Yes");
    EXPECT_EQ(server.asked(), "1151(,2)");
    burn(2); // before the server has answered
    EXPECT_FALSE(reads("Yes"));
    // The new counter is the answer for which the last offering was waiting. Without it the next
    // ones would be held back.
    allow(1);

    const Ref<BuffRecord> luck = make<BuffRecord>();
    luck->id = 3001;
    controllers().buff().addBuff(luck);
    // With this buff even the first offer asks, as the player would lose his luck.
    burn(0);
    choose("No");
    EXPECT_EQ(server.asked(), "");
    burn(2);
    choose("Yes"); // to the loss of his luck, and not yet to the price
    EXPECT_EQ(server.asked(), "");
    choose("Yes");
    EXPECT_EQ(server.asked(), "1151(,2)");
    allow(0);
    burn(0);
    EXPECT_EQ(server.asked(), "");
}

} // namespace
