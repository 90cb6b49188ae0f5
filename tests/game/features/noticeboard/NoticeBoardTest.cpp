/*
 * Drives the notice board from the server's side: gifts, events and login days are told as
 * messages, and the tests look at what the board shows, when it opens and what it asks for. Gifts
 * and events share one record layout but arrive through different handlers, and their ids may
 * coincide. Days decide whether the board opens by itself, which waits until the city is ready.
 * beginAnew stands for a new login and has to come before the days are told, since the opening
 * happens once for each login.
 */
#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/ui/core/SceneBackground.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/OpcodeTable.h"
#include "game/features/activity/ActivityMessageHandlers.h"
#include "game/features/noticeboard/ActivityBonusMessageHandlers.h"
#include "game/features/noticeboard/NoticeBoardPanel.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using States = NoticeBoardStates;
using Handlers = ActivityBonusMessageHandlers;

// One entry of the gifts or of the events, which are written alike.
struct Reward {
    int id, status;
    std::string name;
};

// The board stays closed, as if it had opened by itself already.
class NoticeBoardTest : public PackFixture {
protected:
    NoticeBoardTest() {
        views().stageLayers = layers;
        // Above the level of a beginner, for whom the board doesn't open.
        props.playerBrief.level = 2;
        tellActivities({});
    }

    // The order of the fields is that of the message. Each reward carries one property pair, so
    // its list isn't empty.
    static void write(ByteWriter& body, const Reward& reward) {
        body.writeInt(reward.id).writeUTF(reward.name).writeUTF("").writeByte(reward.status).writeUTF("");
        body.writeUTF("").writeUTF("").writeInt(0).writeList(std::vector<PropertyPair>{{1, "5"}});
    }
    static ByteWriter listOf(const std::vector<Reward>& rewards) {
        ByteWriter body;
        body.writeShort(int(rewards.size()));
        for (const Reward& reward : rewards)
            write(body, reward);
        return body;
    }
    static NoticeBoardPanel& board() { return views().noticeBoard(); }
    // Drops the listeners and ends the views, as between two logins. Tests set the level again
    // after it.
    static void beginAnew() {
        NotificationBus::clear();
        NotificationBus::endViews();
    }
    static void tellActivities(const std::vector<Reward>& rewards) {
        GameServer::say<Handlers>(OpcodeTable::GC_NOTICE_BOARD_ACTIVITY_LIST, listOf(rewards));
    }
    static void tellEvents(const std::vector<Reward>& rewards) {
        GameServer::say<ActivityMessageHandlers>(OpcodeTable::GC_NOTICE_BOARD_EVENT_LIST, listOf(rewards));
    }
    // Carries no name and no kind, only an id, so the board itself has to know which reward the
    // answer is about.
    static void tellStatus(int id, int status) {
        GameServer::say<Handlers>(OpcodeTable::GC_NOTICE_BOARD_ACTIVITY_STATUS,
                                  ByteWriter().writeInt(id).writeByte(status));
    }
    // Days are numbered from 1: the state at index 1 belongs to "Day 2", whose id is 2.
    static void tellDays(const std::vector<int>& states) {
        ByteWriter body;
        body.writeShort(int(states.size()));
        for (size_t i = 0; i < states.size(); ++i)
            body.writeInt(int(i) + 1)
                .writeUTF("Day " + std::to_string(i + 1))
                .writeUTF("")
                .writeByte(states[i])
                .writeShort(0);
        GameServer::say<Handlers>(OpcodeTable::GC_NOTICE_BOARD_LIST, body);
    }

    // Sorts the names by the height at which they are drawn. A name that isn't shown counts as 0
    // and goes to the top, and names at the same height have no fixed order.
    std::vector<std::string> fromTheTop(std::vector<std::string> names) const {
        std::ranges::sort(names, {}, [this](const std::string& name) {
            const TextField* field = find(name);
            return field ? field->bounds().y : 0;
        });
        return names;
    }

    PlayerPropertyController& props = controllers().playerProps();
    GameServer server;
};

} // namespace

TEST_F(NoticeBoardTest, WhatCanBeTakenStandsFirst) {
    board().show();
    tellActivities({{1, 2, "A"}, {2, 0, "B"}, {3, 2, "C"}, {4, 1, "D"}});
    // Status 2 comes first, then 1, then 0, and equals keep the order in which they were told, so
    // A stays before C.
    EXPECT_EQ(fromTheTop({"A", "B", "C", "D"}), (std::vector<std::string>{"A", "C", "D", "B"}));
    tellEvents({{1, 0, "E"}});
    // A new list of events replaces the old one, so E is gone.
    tellEvents({{2, 0, "F"}});
    EXPECT_FALSE(reads("E"));
    tellActivities({{1, 1, "A again"}});
    EXPECT_FALSE(reads("A"));
    EXPECT_FALSE(reads("F")); // the server tells of events once more
}

TEST_F(NoticeBoardTest, AnAnswerBelongsToWhatWasTapped) {
    board().show();
    // The feast and the battle have the same id, 7, but one is an event and the other a gift. Only
    // the tapped one may change when the status of 7 is told.
    tellEvents({{7, States::GETING, "Feast"}});
    GameServer::say<Handlers>(OpcodeTable::GC_NOTICE_BOARD_ACTIVITY_UPDATE, [] {
        ByteWriter body;
        write(body, {7, States::GETING, "Battle"});
        return body;
    }());
    server.requests();
    tapOn("Battle");
    // The first byte is 1 for a gift and 0 for a day; the id follows in four bytes.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_GET_BONUS, {1, 0, 0, 0, 7}}}));
    tellStatus(7, States::UNGETED); // refused
    EXPECT_FALSE(reads("You have received: Battle"));
    EXPECT_TRUE(reads("Tap to take it")); // the feast
    tellStatus(7, States::GETED);
    EXPECT_TRUE(reads("You have received: Battle"));
    EXPECT_TRUE(reads("Tap to take it"));
}

// Runs the login twice to see that the second one opens the board again and that nothing of the
// first is left over.
TEST_F(NoticeBoardTest, EachLoginShowsItsOwnDays) {
    for (int login = 0; login < 2; ++login) {
        beginAnew();
        props.playerBrief.level = 2;
        tellDays({States::GETED, States::GETING, States::UNGETED});
        EXPECT_FALSE(board().isOpen()); // the first scene would close it
        NotificationBus::sendNotification(NotificationIds::BG_READY, SceneTypeIds::CITY);
        EXPECT_TRUE(board().isOpen()); // by itself
        EXPECT_TRUE(reads("Day 3"));
        server.requests();
        tapOn("Tap to take it");
        EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_GET_BONUS, {0, 0, 0, 0, 2}}}));
        // The whole list told again is the answer to the request: day 2 has gone from GETING to
        // GETED, and so it is reported as received.
        tellDays({States::GETED, States::GETED, States::UNGETED});
        EXPECT_TRUE(reads("You have received: Day 2"));
        board().close();
        tellDays({States::GETED, States::GETED, States::GETING});
        EXPECT_FALSE(board().isOpen()); // once is enough
        pass(10'000);
    }
    // With every day taken there is no page for the days any more, and the board shows the gifts.
    beginAnew();
    tellDays({States::GETED, States::GETED, States::GETED});
    board().show();
    EXPECT_TRUE(reads("Gifts"));
    EXPECT_FALSE(reads("Days"));
}

TEST_F(NoticeBoardTest, ABeginnerIsLeftAlone) {
    beginAnew();
    props.playerBrief.level = 1;
    tellDays({States::GETING});
    EXPECT_FALSE(board().isOpen());
}

// Such a day depends on the login counter, which has to be set before the days are told: with 0
// left it can't be taken, with 1 it can.
TEST_F(NoticeBoardTest, ADayThatIsCountedCanBeTakenWhileTheCountLasts) {
    const auto count = make<DailyCounterRecord>();
    count->dataType = DailyCounterTypes::LOGINBONUS;
    for (const int times : {0, 1}) {
        count->times = times;
        controllers().dailyCounter().setCounters({count});
        tellDays({States::WHILE_COUNTED});
        board().show();
        tapOn("Days");
        EXPECT_EQ(reads("Tap to take it"), times > 0);
    }
}

// Going back to the gifts asks for them again only after some time. The first visit asks; those
// about 1 and 42 seconds later don't, though the board was closed in between; the one after about
// 73 seconds does.
TEST_F(NoticeBoardTest, TheServerIsNotAskedAllTheTime) {
    layers->switchScene(make<SceneBackground>()); // else the login fails meanwhile
    tellDays({States::UNGETED});
    board().show();
    server.requests();
    // Leaves the gifts for the days and returns, which takes one second in all, and tells what
    // this has asked for.
    const auto comeBack = [&] {
        tapOn("Days");
        pass(500);
        tapOn("Gifts");
        pass(500);
        return server.asked();
    };
    EXPECT_EQ(comeBack(), "1097()");
    EXPECT_EQ(comeBack(), "");
    board().close();
    pass(40'000);
    board().show();
    EXPECT_EQ(comeBack(), "");
    pass(30'000);
    EXPECT_EQ(comeBack(), "1097()");
}

TEST_F(NoticeBoardTest, AGiftCodeIsSentWithoutBlanksAroundIt) {
    board().show();
    server.requests();
    tapOn("The code of a gift");
    type("  ");
    pass(500);
    tapOn("Get it");
    EXPECT_EQ(server.asked(), "");
    EXPECT_TRUE(reads("The code of a gift")) << "he is told what is missing";
    // The field is found by the text it holds, which is now the two blanks typed before.
    tapOn("  ");
    type(" AB ");
    pass(500);
    tapOn("Get it");
    // Two bytes of length, then the letters: the blanks around AB are gone and aren't counted.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_PRIZE_PLATFORM_ACTIVE, {0, 2, 'A', 'B'}}}));
}

TEST_F(NoticeBoardTest, OpensByItselfAtTheDays) {
    beginAnew();
    props.playerBrief.level = 2;
    tellDays({States::GETED, States::GETING, States::UNGETED});
    tellActivities({{1, States::GETING, "A"}});
    EXPECT_FALSE(board().isOpen());
    NotificationBus::sendNotification(NotificationIds::BG_READY, SceneTypeIds::CITY);
    EXPECT_TRUE(board().isOpen());
    EXPECT_TRUE(reads("Day 3"));
    // A gift could be taken as well, but the page of the days is the one in front.
    EXPECT_FALSE(reads("A"));
}
