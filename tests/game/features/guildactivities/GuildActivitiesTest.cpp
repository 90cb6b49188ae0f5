/*
 * Checks the activities of a guild: the table of seven seats, the hours of the boss, the money
 * tree and the light on the activity button. The server's messages set the state, and taps show
 * what the player is offered in it. Opening an activity only asks the server; the window comes
 * with the fitting answer. Reading the requests empties their list, so a comparison covers only
 * the taps since the last one. The helpers wait after each message and tap, so that the next tap
 * counts as a new one.
 */
#include "core/net/ServerClock.h"
#include "core/ui/core/PanelLayer.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/guild/GuildConstants.h"
#include "game/features/guild/GuildController.h"
#include "game/features/guild/GuildMessageHandlers.h"
#include "game/features/guildactivities/SevenStarConstants.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionButtonData.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

using Seats = SevenStarConstants;

namespace {

class GuildActivitiesTest : public PackFixture {
protected:
    void say(int opcode, const ByteWriter& body) {
        GameServer::say<GuildMessageHandlers>(opcode, body);
        pass(500);
    }
    void choose(const std::string& text) {
        tapOn(text);
        pass(500);
    }
    bool isOpen(uint32_t panel) const { return StageLayers::panel().isPanelOpen(panel); }

    GameServer server;
};

class SevenStarsTest : public GuildActivitiesTest {
protected:
    // Gives the player's hero the name under which saySeats writes the player's own seat. The name
    // is all that links that row to him, as the message has no id.
    SevenStarsTest() {
        const auto hero = make<PetInfoRecord>();
        hero->name = "Self";
        controllers().pet().petList = {hero};
    }
    // Others have taken so many seats; the player may have the next one.
    void saySeats(bool opens, int others, int ownState = 0) {
        ByteWriter body;
        body.writeByte(opens).writeShort(others + (ownState != 0));
        for (int i = 0; i < others; ++i)
            body.writeUTF("Friend " + std::to_string(i)).writeUTF("21001").writeByte(Seats::JOIN).writeShort(0);
        if (ownState)
            body.writeUTF("Self").writeUTF("11001").writeByte(ownState).writeShort(0);
        say(OpcodeTable::GC_SEVEN_STAR_MEMBERS, body);
    }
    // What the seats offer, from the left: (J)oin, (C)all.
    std::string offers() {
        // Taps every seat and tells the offers apart by what follows: a request to join sent at
        // once is J, a question without a request is C, and anything else a dash. The question is
        // declined and joining gets no answer here, so one tap does not change what the next seat
        // offers.
        std::string offered;
        for (int seat = 0; seat < Seats::HUMANMAX; ++seat) {
            tap({58 + 126.0 * seat + 44, 412 + 44});
            pass(500);
            const std::string asked = server.asked();
            const bool isAsked = reads("No");
            if (isAsked)
                choose("No");
            offered += asked == "1197()" ? 'J' : isAsked && asked.empty() ? 'C' : '-';
        }
        return offered;
    }
};

class BossTimesTest : public GuildActivitiesTest {
protected:
    void sayTimes(int first, int second, int weekFlag, int privilege = GuildConstants::PRIV_CHAIR) {
        // The privilege is set before the window is opened, because only the chair may choose the
        // hours.
        controllers().playerProps().playerPropMap[GamePropertyKeys::GUILDPRIV] = privilege;
        controllers().guild().openActivity(GuildConstants::GUILDACTIVETY_BOSS);
        server.requests();
        say(OpcodeTable::GC_GUILD_BOSS_TIME, ByteWriter().writeByte(first).writeByte(second).writeByte(weekFlag));
    }
    static void setTime(int weekday, int hour) {        // of the device's zone
        // The division cuts the time down to a full hour, so the steps meet minute 0. They are
        // half an hour long, which also reaches it in zones that are half an hour off. The clock
        // is set first and then asked for its local day and hour, until both fit.
        int seconds = 1'700'000'000 / 3600 * 3600 + 30; // a bit past the full minute
        do
            ServerClock::updateTimeDelta(seconds += 1800);
        while (ServerClock::getCurrentDay() != weekday || ServerClock::getCurrentHour() != hour ||
               ServerClock::getCurrentMinute() != 0);
    }
};

} // namespace

TEST_F(SevenStarsTest, WhoeverHasASeatCallsOthersAndAllElseTakeOne) {
    saySeats(true, 0);
    // Only the first free seat can be taken. With three others it is the fourth, as the next case
    // shows.
    EXPECT_EQ(offers(), "J------");
    EXPECT_FALSE(reads("Call all"));
    saySeats(false, 3);
    EXPECT_EQ(offers(), "---J---");
    saySeats(false, 2, Seats::JOIN);
    // Two others and the player fill seats 0 to 2. The remaining four now call for help instead of
    // offering a place.
    EXPECT_EQ(offers(), "---CCCC");
    EXPECT_TRUE(reads("Free seats: 4"));
    choose("Call all");
    EXPECT_EQ(server.asked(), "1199()");
}

TEST_F(SevenStarsTest, AFullTableIsToldToThoseWhoSitThere) {
    const std::string success =
        "All seven stars shine. The demon goes home, and leaves you seven flasks of dragon oil.";
    saySeats(false, 6, Seats::JOIN);
    EXPECT_FALSE(reads(success)) << "the window is closed, and the server has not asked for it";
    saySeats(true, 7);
    EXPECT_FALSE(reads("OK")) << "the player has no seat";
    saySeats(true, 2);
    EXPECT_TRUE(isOpen(PanelIds::SEVENSTAR));
    saySeats(false, 6, Seats::HELP);
    EXPECT_TRUE(reads("All seven stars shine, thanks to you too. The demon leaves you seven flasks of dragon oil."));
    choose("OK");
    EXPECT_FALSE(isOpen(PanelIds::SEVENSTAR));
    // The window is closed again, but this message may open it. With the table full the player
    // gets the text alone, and no window behind it.
    saySeats(true, 6, Seats::JOIN);
    EXPECT_TRUE(reads(success));
    EXPECT_FALSE(isOpen(PanelIds::SEVENSTAR));
}

TEST_F(SevenStarsTest, NewsOfTheMoneyTreeAreNoAnswer) {
    controllers().guild().openActivity(GuildConstants::GUILDACTIVETY_SEVENSTAR);
    // The seats were asked for, so an answer about another activity must not open a window or use
    // up the waiting.
    say(OpcodeTable::GC_MONEY_TREE_INFO,
        ByteWriter().writeShort(3).writeShort(9).writeShort(300).writeByte(0).writeByte(0));
    EXPECT_FALSE(StageLayers::panel().isAnyPanelOpen());
    saySeats(true, 2);
    EXPECT_TRUE(isOpen(PanelIds::SEVENSTAR));
}

TEST_F(BossTimesTest, AnHourThatHasPassedStaysOneOfTheTwo) {
    setTime(3, 20); // Wednesday
    sayTimes(2, 8, 1);
    choose("Confirm");
    // Only the hour that has passed, number 2, is kept as chosen. Number 8 is still to come and
    // must be chosen again, so one is missing and nothing is sent.
    EXPECT_EQ(server.asked(), "");
    for (const char* hour : {"This week, Monday 21:00", "This week, Sunday 16:00", "This week, Sunday 22:00"})
        choose(hour); // the first has passed, the last would be the third
    choose("Confirm");
    EXPECT_EQ(server.asked(), "1152(,2,8)");
    EXPECT_FALSE(isOpen(PanelIds::GUILD_INFO_SET));

    setTime(3, 21);
    sayTimes(2, 8, 1);
    choose("This week, Wednesday 21:00");
    choose("Confirm");
    EXPECT_EQ(server.asked(), "") << "it has just begun";

    setTime(7, 23);
    // On Sunday at 23 both hours have passed, so both are kept and can be confirmed without a tap.
    sayTimes(8, 9, 1);
    choose("Confirm");
    EXPECT_EQ(server.asked(), "1152(,8,9)");
}

TEST_F(BossTimesTest, OfTheNextWeekTheChairChoosesTwo) {
    setTime(7, 23);
    sayTimes(1, 2, 2);
    choose("Next week, Monday 21:00");
    choose("Next week, Friday 21:00");
    // A third hour is not accepted while two are chosen. After Monday has been given back, the
    // same tap works, which leaves 5 and 6.
    choose("Next week, Saturday 16:00");
    choose("Next week, Monday 21:00"); // not any more
    choose("Next week, Saturday 16:00");
    choose("Confirm");
    EXPECT_EQ(server.asked(), "1152(,5,6)");

    sayTimes(1, 2, 2, GuildConstants::PRIV_ASSITCHAIR);
    choose("Next week, Monday 21:00");
    choose("Next week, Friday 21:00");
    choose("Confirm");
    // An assistant's taps choose nothing. The window stays open, whereas a confirmation that is
    // sent closes it.
    EXPECT_EQ(server.asked(), "");
    EXPECT_TRUE(isOpen(PanelIds::GUILD_INFO_SET));
}

TEST_F(GuildActivitiesTest, TheMoneyTreeIsJoinedWhileItGrowsAndGivesToThoseWhoHave) {
    const struct {
        int flag, state;
        const char* asked;
    } cases[] = {{0, 0, ""}, {0, 1, "1228()"}, {0, 2, ""}, {1, 0, "1227()"}, {1, 1, ""}, {1, 2, ""}};
    for (const auto& tree : cases) {
        say(OpcodeTable::GC_MONEY_TREE_INFO,
            ByteWriter().writeShort(3).writeShort(9).writeShort(300).writeByte(tree.flag).writeByte(tree.state));
        // Both buttons are tapped in each case, so the expected text also says that the other one
        // stays silent. Four of the six cases send nothing at all.
        choose("Water it");
        choose("Pick up");
        EXPECT_EQ(server.asked(), tree.asked) << tree.flag << " " << tree.state;
    }
    choose("Who?");
    EXPECT_EQ(server.asked(), "1250()");
}

TEST_F(GuildActivitiesTest, WhatHasBegunInAGuildIsNoNewsInTheNextOne) {
    const auto belongTo = [](const char* guild) {
        controllers().playerProps().playerPropMap[GamePropertyKeys::GUILDID] = guild;
        controllers().guild().updateGuildIcon();
    };
    const auto shines = [] {
        return views().mainHud().topBar().getTopFuncData(TopFunctionIds::GUILDACTIVITY)->highlight;
    };
    belongTo("77");
    say(OpcodeTable::GC_GUILD_ACTIVITY_START, ByteWriter().writeShort(2).writeUTF("The boss is here"));
    EXPECT_TRUE(shines());
    // Leaving the guild has to forget activity 2. Otherwise the button would still shine at the
    // end, when only activity 5 has been ended.
    belongTo("0");
    belongTo("78");
    say(OpcodeTable::GC_GUILD_ACTIVITY_START, ByteWriter().writeShort(5).writeUTF("The stars shine"));
    EXPECT_TRUE(shines());
    say(OpcodeTable::GC_GUILD_ACTIVITY_END, ByteWriter().writeShort(5));
    EXPECT_FALSE(shines());
}
