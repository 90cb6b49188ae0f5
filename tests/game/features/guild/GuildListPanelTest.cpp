/*
 * Drives the list of guilds through pages, searches, applications and the founding of a guild. A
 * test sends pages as the server would, taps the buttons by their text, and checks both the guilds
 * that can be read and the requests that went out. Answers carry no mark of what they answer, so
 * the tests send them in an order that shows how the client tells a search or a filtered list from
 * a plain page. Taps need a pause between them, which is why say waits after its message and tell
 * does not.
 */
#include "game/features/guild/GuildListPanel.h"

#include "core/mvc/NotificationBus.h"
#include "game/config/OpcodeTable.h"
#include "game/features/guild/GuildController.h"
#include "game/features/guild/GuildCreatePanel.h"
#include "game/features/guild/GuildMessageHandlers.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "runtime/input/KeyEvent.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

class GuildListPanelTest : public PackFixture {
protected:
    // Guilds called "Guild 21" and so on, which is their id too.
    void say(int page, int pageCount, const std::vector<int>& ids, bool hasApplied = false) {
        tell(page, pageCount, ids, hasApplied);
        pass(400); // a tap that comes too soon is the second one of two
    }
    static void tell(int page, int pageCount, const std::vector<int>& ids, bool hasApplied) {
        ByteWriter body;
        body.writeShort(page).writeShort(pageCount).writeShort(int(ids.size()));
        for (const int id : ids) {
            body.write(Long64(9, uint32_t(id))).writeShort(id).writeUTF("Guild " + std::to_string(id)).writeUTF("Ann");
            body.writeByte(3).writeShort(12).writeShort(40).writeByte(hasApplied);
        }
        GameServer::say<GuildMessageHandlers>(OpcodeTable::GC_GUILD_LIST, body);
    }
    // Tries the ids from 1 to 59 in ascending order, so the result tells which guilds are shown
    // and not how they are sorted: a page {3, 2} gives "2 3 ". It relies on whole texts being
    // compared, or "Guild 1" would be found in "Guild 17".
    std::string shown() const {
        std::string guilds;
        for (int id = 1; id < 60; ++id)
            if (reads("Guild " + std::to_string(id)))
                guilds += std::to_string(id) + " ";
        return guilds;
    }
    void belongTo(const std::string& guildId) {
        controllers().playerProps().playerPropMap[GamePropertyKeys::GUILDID] = guildId;
    }

    GameServer server;
    GuildListPanel& list = views().guildList();
};

TEST_F(GuildListPanelTest, PagesFollowEachOther) {
    say(1, 3, {1, 2});
    EXPECT_TRUE(list.isOpen());
    tapOn("Show more");
    // The last number is the page that is wanted, the one after page 1.
    EXPECT_EQ(server.asked(), "1110(,0,2)");
    say(2, 3, {21});
    EXPECT_EQ(shown(), "1 2 21 ");
    say(4, 4, {61});
    EXPECT_EQ(shown(), "1 2 21 ") << "a page is missing before it";
    // Page 1 is replaced and not added to: guild 1 goes, 3 comes, and 21 from page 2 stays.
    say(1, 3, {3, 2}); // the ranking has changed
    EXPECT_EQ(shown(), "2 3 21 ");
    say(3, 3, {41});
    EXPECT_EQ(shown(), "2 3 21 41 ");
    EXPECT_FALSE(reads("Show more"));
    list.close();
    NotificationBus::endViews(); // another player
    say(1, 1, {5});
    EXPECT_EQ(shown(), "5 ");
}

TEST_F(GuildListPanelTest, ASearchLeavesThePagesAlone) {
    say(1, 1, {1, 2});
    tapOn("Name of the guild");
    type("17");
    stage->key({.code = Key::ENTER});
    EXPECT_EQ(server.asked(), "1142(143671,0,0)");
    say(1, 1, {17});
    EXPECT_EQ(shown(), "17 ");
    // Only one answer belongs to a search. The next one counts as a plain page again.
    say(1, 1, {1, 2});
    EXPECT_EQ(shown(), "1 2 ");
}

TEST_F(GuildListPanelTest, ASearchThatWasGivenUpDoesNotShortenTheNextList) {
    say(1, 2, {1, 2});
    say(2, 2, {21});
    tapOn("Name of the guild");
    type("17");
    stage->key({.code = Key::ENTER});
    pass(500);
    list.close();
    // This looks like page 1 of 1. Taken for the plain list, it would cut off page 2, and guild 21
    // would be missing at the end.
    say(1, 1, {17}); // too late
    EXPECT_FALSE(list.isOpen());
    controllers().guild().openList();
    say(1, 2, {1, 2});
    EXPECT_EQ(shown(), "1 2 21 ");
}

TEST_F(GuildListPanelTest, ApplicationsAreWithdrawnUnderTheirFilter) {
    say(1, 2, {1, 2});
    tapOn("Apply"); // the first one is chosen
    EXPECT_EQ(server.asked(), "1113(9,0,0,0,1)");
    tapOn("Only my applications");
    EXPECT_EQ(server.asked(), "1137()");
    say(1, 2, {1}, true);
    EXPECT_EQ(shown(), "1 ");
    EXPECT_FALSE(reads("Show more")) << "it would bring other guilds";
    tapOn("Withdraw");
    // After a withdrawal the filtered list is asked for again, so the answer, and not the client,
    // removes the row.
    EXPECT_EQ(server.asked(), "1114(9,0,0,0,1) 1137()");
    say(1, 1, {});
    EXPECT_EQ(shown(), "");
    tapOn("Only my applications");
    EXPECT_EQ(server.asked(), "1110(,0,1)");
}

TEST_F(GuildListPanelTest, TwoQuickTapsMeanOne) {
    say(1, 1, {1, 2});
    const auto tapTwice = [this](const char* button) {
        // The place is measured before the first tap, because the answer may put another button
        // there, such as Withdraw instead of Apply.
        const Rect place = find(button)->bounds();
        const Point middle{place.x + place.width / 2, place.y + place.height / 2};
        tap(middle);
        tell(1, 1, {1, 2}, true); // the answer is faster than the finger
        // Shorter than the pause that say leaves, so the second tap still belongs to the first.
        // The 500 afterwards ends the pair.
        pass(150);
        tap(middle);
        pass(500);
    };
    tapTwice("Apply");
    EXPECT_EQ(server.asked(), "1113(9,0,0,0,1)") << "and it is not withdrawn";
    tapTwice("New guild");
    EXPECT_TRUE(reads("Confirm")) << "the question stays";
}

TEST_F(GuildListPanelTest, WhoHasAGuildOnlyLooksAround) {
    // The property holds the whole 64-bit id as decimal text, so it has to be made from both
    // halves. This is the id of guild 2 in the list.
    belongTo(std::to_string(Long64(9, 2).bits));
    say(1, 1, {1, 2}, true);
    for (const char* offer : {"Apply", "Withdraw", "Applied", "New guild", "Only my applications"})
        EXPECT_FALSE(reads(offer)) << offer;
    tapOn("Look");
    EXPECT_EQ(server.asked(), "1115(9,0,0,0,1)");
}

TEST_F(GuildListPanelTest, WhoIsTakenInMeanwhileFoundsAndWithdrawsNothing) {
    say(1, 1, {1, 2}, true);
    tapOn("New guild");
    belongTo(std::to_string(Long64(9, 2).bits));
    // The property alone changes nothing on the screen. This call makes the open list and its
    // question follow it.
    controllers().guild().updateGuildIcon();
    for (const char* offer : {"Confirm", "Withdraw", "Applied", "New guild", "Only my applications"})
        EXPECT_FALSE(reads(offer)) << offer;
    EXPECT_TRUE(reads("Look"));
    belongTo("0");
    controllers().guild().updateGuildIcon();
    EXPECT_TRUE(reads("New guild"));
}

TEST_F(GuildListPanelTest, OneGuildIsFoundedForOneName) {
    say(1, 1, {1});
    tapOn("New guild");
    tapOn("Confirm");
    EXPECT_TRUE(reads("A guild needs a name."));
    EXPECT_EQ(server.asked(), "");
    // The complaint about the missing name has closed the question, so it has to be opened anew.
    tapOn("New guild");
    tap({480, 270}); // the field
    type("Moon");
    pass(400);
    tapOn("Cancel");
    tapOn("New guild");
    EXPECT_FALSE(reads("Moon"));
    tap({480, 270});
    type(" Moon");
    pass(400);
    tapOn("Confirm");
    // The body differs from the one for "Moon" in the next test, as the space before the name is
    // sent along.
    EXPECT_EQ(server.asked(), "1111(335949,111,111,110)");
    EXPECT_FALSE(reads("Confirm"));
}

TEST_F(GuildListPanelTest, TheWindowForANewGuildStaysUntilThereIsAName) {
    views().guildCreate().show();
    pass(400);
    // Unlike the question in the list, this window stays open after the complaint, and the name
    // can be typed right away.
    tapOn("Confirm");
    EXPECT_TRUE(reads("A guild needs a name."));
    tap({480, 280}); // the field
    type("Moon");
    pass(400);
    tapOn("Confirm");
    EXPECT_EQ(server.asked(), "1111(281967,111,110)");
    EXPECT_FALSE(reads("Confirm"));
}

} // namespace
