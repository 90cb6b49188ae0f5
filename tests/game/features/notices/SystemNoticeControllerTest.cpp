/*
 * Sends notices, questions and pings as the server would and checks where and how long they show.
 * The kind of a notice decides its place: short-lived lines that move up, a line for the system
 * that makes others wait, or a dialog. Most checks depend on time, so the moments at which notices
 * are told and the pauses between them belong together. Questions send the player's choice back
 * with their id.
 */
#include "game/features/notices/SystemNoticeController.h"

#include "core/config/SceneTypeIds.h"
#include "core/net/ServerClock.h"
#include "core/ui/core/AlertDialog.h"
#include "game/config/OpcodeTable.h"
#include "game/features/notices/SystemMessageHandlers.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

// The numbers travel in the message as they are. UNKNOWN is one without a place of its own, which
// ends up in a dialog.
enum Kind { IMPORTANT = 3, FAIL = 4, GM = 6, ACTIVITY = 7, UNKNOWN = 12 };

class SystemNoticeControllerTest : public LayersFixture {
protected:
    SystemNoticeControllerTest() {
        Resources::addPicture("chat_sys", 600, 28);
        Resources::addPicture("alert_bg", 960, 200);
        Resources::addPicture("component_btn_up1", 120, 40);
    }
    // The controller and the scene type are reached through global functions, so queued lines and
    // the story scene are put away at the end of each test.
    ~SystemNoticeControllerTest() override {
        controllers().common().clear();
        views().curSceneType = -1;
    }

    static void tell(const std::string& text, int kind) {
        GameServer::say<SystemMessageHandlers>(OpcodeTable::GC_SYSTEM_TIP,
                                               ByteWriter().writeUTF(text).writeShort(kind));
    }
    // An empty label leaves the button with its default text, so "No" can be tapped although none
    // was sent.
    static void ask(int dialogId, const std::string& text, const std::string& yes = "") {
        GameServer::say<SystemMessageHandlers>(
            OpcodeTable::GC_CONFIRM_DIALOG, ByteWriter().writeInt(dialogId).writeUTF(text).writeUTF(yes).writeUTF(""));
    }
    // The text has to be on screen, as the result of find is used unchecked.
    double topOf(const std::string& text) const { return find(text)->toStage({}).y; }

    const Resources resources{"<alertui.content w='600' h='30'/><alertui.yesBtn y='150'/><alertui.noBtn y='150'/>"
                              "<alertui.cancelBtn y='150'/><NoticeTip.text w='600'/>",
                              "<alertyes text='Yes'/><alertno text='No'/><alertConfirm text='OK'/>"
                              "<NoticeTip>{0}</NoticeTip>"};
};

} // namespace

TEST_F(SystemNoticeControllerTest, EachKindHasItsPlace) {
    tell("Not enough gold", FAIL);
    EXPECT_TRUE(reads("Not enough gold"));
    // The markup is taken out before the text is shown.
    tell("The <u>gates</u> open", IMPORTANT);
    EXPECT_TRUE(reads("The gates open"));
    tell("What is this?", UNKNOWN);
    EXPECT_TRUE(reads("What is this?"));
    EXPECT_TRUE(reads("OK"));

    // In this scene notices of these three kinds are dropped without a trace.
    views().curSceneType = SceneTypeIds::STROY;
    for (const int kind : {IMPORTANT, ACTIVITY, GM}) {
        tell("Do not disturb", kind);
        EXPECT_FALSE(reads("Do not disturb")) << kind;
    }
}

TEST_F(SystemNoticeControllerTest, TheLastTwoNoticesStayForAWhile) {
    tell("one", IMPORTANT);
    pass(1'000);
    tell("two", ACTIVITY);
    const double first = topOf("one"), second = topOf("two");
    EXPECT_LT(first, second);
    // There is room for two. The oldest goes at once, the second takes its place, and the new one
    // gets the lower place.
    tell("three", IMPORTANT);
    EXPECT_FALSE(reads("one"));
    EXPECT_EQ(topOf("two"), first);
    EXPECT_EQ(topOf("three"), second);

    // "two" is 900 ms older than its last move and still there; 6 seconds later both are gone, and
    // the next notice starts at the upper place again.
    pass(900);
    EXPECT_TRUE(reads("two"));
    pass(6'000);
    EXPECT_FALSE(reads("two"));
    EXPECT_FALSE(reads("three"));
    tell("four", IMPORTANT);
    EXPECT_EQ(topOf("four"), first);
}

TEST_F(SystemNoticeControllerTest, ANewNoticeDoesNotCoverTheOneThatStillRises) {
    tell("one", IMPORTANT);
    pass(1'000);
    tell("two", IMPORTANT);
    const double first = topOf("one"), second = topOf("two");
    // At 3.2 seconds "one" is gone and "two" is on its way up, between both places. The next
    // notice makes it jump to the top, or the two would overlap in the lower place.
    pass(2'200); // the first has gone
    ASSERT_GT(topOf("two"), first);
    ASSERT_LT(topOf("two"), second);
    tell("three", IMPORTANT);
    EXPECT_EQ(topOf("two"), first);
    EXPECT_EQ(topOf("three"), second);
}

TEST_F(SystemNoticeControllerTest, ALongNoticeCanBeReadToItsEnd) {
    // Has no blank at which it could be broken, yet both edges must stay within the window.
    const std::string news(200, 'w');
    tell(news, IMPORTANT);
    const Rect line = find(news)->bounds();
    EXPECT_GE(line.x, 0);
    EXPECT_LE(line.right(), StageLayers::WIN_WIDTH);
}

TEST_F(SystemNoticeControllerTest, LinesOfTheSystemWaitForEachOtherAndEndWithTheGame) {
    tell("Restart in 5 minutes", GM);
    tell("Restart in 4 minutes", GM);
    // The first line holds the place for almost five seconds, and the second doesn't appear until
    // it is done.
    pass(4'900);
    EXPECT_TRUE(reads("Restart in 5 minutes"));
    EXPECT_FALSE(reads("Restart in 4 minutes"));
    pass(3'000);
    EXPECT_TRUE(reads("Restart in 4 minutes"));
    tell("Restart in 3 minutes", GM);
    pass(4'500); // it fades

    // Also drops the line that is waiting. The next one told after that shows at once and waits
    // for nothing.
    controllers().common().clear();
    pass(10'000);
    EXPECT_FALSE(reads("Restart in 3 minutes"));
    tell("Welcome back", GM);
    EXPECT_TRUE(reads("Welcome back"));
}

TEST_F(SystemNoticeControllerTest, TheServerHearsTheAnswerToEachQuestion) {
    GameServer server;
    ask(7, "Join the battle?", "Charge");
    ask(8, "Join the guild?");
    pass(500);
    tapOn("Charge");
    pass(500);
    tapOn("No");
    // Four bytes of the question's id, then 0 for yes or 1 for no. Each answer carries its own id,
    // though both questions were told before the first was answered.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_CONFIRM_DIALOG, {0, 0, 0, 7, 0}},
                                                       {OpcodeTable::CG_CONFIRM_DIALOG, {0, 0, 0, 8, 1}}}));
}

TEST_F(SystemNoticeControllerTest, APingSetsTheClock) {
    GameServer::say<SystemMessageHandlers>(OpcodeTable::GC_PING_REPLY, ByteWriter().writeInt(1'234'567));
    EXPECT_EQ(ServerClock::getServerNowSec(), 1'234'567);
    // The clock runs on from the told second: ten seconds later it is 10 more, without another
    // ping.
    pass(10'000);
    EXPECT_EQ(ServerClock::getServerNowSec(), 1'234'577);
}
