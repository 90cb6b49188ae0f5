/*
 * Plays both the server and the player of the daily quest panel: a message sets the quest, its
 * progress and the stars, taps on labels follow, and the requests that come out are compared as
 * bytes. Some messages arrive while a question is still open, because the answer has to fit the
 * state of that moment and not the one in which the question was asked. The rights are switched on
 * in the flags of the shared controller, so a test can change them between two questions.
 */
#include "core/res/SkinResources.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/dailyquest/DailyQuestConstants.h"
#include "game/features/dailyquest/DailyQuestMessageHandlers.h"
#include "game/features/dailyquest/DailyQuestPanel.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Constants = DailyQuestConstants;
using Opcodes = OpcodeTable;
using Rights = FunctionRightIds;

// Two quests of the day: to forge, done twice, and to train, not done yet.
class DailyQuestTest : public PackFixture {
protected:
    DailyQuestTest() {
        SkinResources::init();
        views().stageLayers = layers;
        for (const int right : {Rights::DQ_REFRESH, Rights::DQ_DIRECT})
            rights.set(right);
    }

    // Three stars write 3, 300, "Ore", 3 and 1. The body is returned so that sayInfo can go on
    // writing behind it.
    static ByteWriter& writeReward(ByteWriter& body, int star) {
        return body.writeByte(star).writeShort(100 * star).writeUTF("Ore").writeShort(star).writeByte(1);
    }
    static void sayInfo(int accepted, int star, int week = 0) {
        ByteWriter body;
        writeReward(body.writeByte(accepted), star).writeShort(2);
        body.writeByte(Constants::ENHANCE).writeByte(2).writeByte(Constants::TRAIN).writeByte(0);
        body.writeByte(week).writeUTF("").writeShort(0).writeByte(0);
        GameServer::say<DailyQuestMessageHandlers>(Opcodes::GC_DQ_INFO, body);
    }
    // Brings the reward part alone, so the accepted quest and the two forgings stay as sayInfo
    // told them.
    static void sayStars(int star) {
        ByteWriter body;
        GameServer::say<DailyQuestMessageHandlers>(Opcodes::GC_DQ_STAR_REWARD, writeReward(body, star));
    }

    void tapAgain(const std::string& text) { // not so soon that it is a double tap
        pass(500);
        tapOn(text);
    }

    GameServer server;
    BitSet& rights = controllers().right().rightFlags;
    DailyQuestPanel& view = views().dailyQuest();
};

} // namespace

TEST_F(DailyQuestTest, TheStarsSayWhatIsNext) {
    const auto request = [](int opcode, int value) {
        return GameServer::Requests{{opcode, ByteWriter().writeByte(value).bytes()}};
    };
    // The stars are weighed against the two forgings already done: 3 or 4 stars leave something to
    // finish, 2 stars make the quest ready to hand in.
    sayInfo(Constants::ENHANCE, 3);
    view.show();
    tapOn("Give up");
    EXPECT_EQ(server.requests(), request(Opcodes::CG_DQ_ACCEPT, Constants::DROP_QUEST));

    tapOn("Finish now");
    sayStars(2); // while he thinks about it
    // Two stars are enough by now, so the Yes to a question that was asked at three sends nothing.
    tapAgain("Yes");
    EXPECT_TRUE(server.requests().empty()) << "nobody pays for what is done";
    tapOn("Hand in");
    EXPECT_EQ(server.requests(), request(Opcodes::CG_DQ_FINISH2, Constants::FINISH_NORMAL));

    sayStars(4);
    tapAgain("Finish now");
    tapAgain("No");
    EXPECT_TRUE(server.requests().empty());
    tapAgain("Finish now");
    tapAgain("Yes");
    EXPECT_EQ(server.requests(), request(Opcodes::CG_DQ_FINISH2, Constants::FINISH_QUICK));

    // No quest is accepted any more, so one has to be picked before Accept; the label tapped next
    // is the one for TRAIN.
    sayInfo(Constants::NO_CHOOSE_TYPE, 3);
    tapOn("A master's eye");
    tapAgain("Accept");
    EXPECT_EQ(server.requests(), request(Opcodes::CG_DQ_ACCEPT, Constants::TRAIN));
}

TEST_F(DailyQuestTest, TheQuestionNamesWhatNewStarsCost) {
    // The week counts from 1 into the costs below: 3 takes the third, which is 20. Both 0 and 5
    // fall outside the four entries and get the usual 10, as does a player without the right.
    const struct {
        bool isSenior;
        int week;
        const char* question;
    } cases[] = {{true, 3, "Draw new stars for 20 gold?"},
                 {true, 0, "Draw new stars for 10 gold?"},
                 {true, 5, "Draw new stars for 10 gold?"}, // there is no price for so many
                 {false, 3, "Draw new stars for 10 gold?"}};
    ByteWriter costs;
    costs.writeShort(4);
    for (const int cost : {12, 15, 20, 25})
        costs.writeByte(0).writeInt(cost);
    GameServer::say<DailyQuestMessageHandlers>(Opcodes::GC_DQ_STATE_LIST, costs);
    for (const auto& [isSenior, week, question] : cases) {
        // The flag outlasts a round of the loop, so it has to be cleared as well as set.
        isSenior ? rights.set(Rights::SENIOR_DQ) : rights.clear(Rights::SENIOR_DQ);
        sayInfo(Constants::NO_CHOOSE_TYPE, 2, week);
        view.show();
        tapAgain("New stars");
        EXPECT_TRUE(reads(question)) << isSenior << " " << week;
        tapAgain("No");
        EXPECT_TRUE(server.requests().empty());
    }
    tapAgain("New stars");
    tapAgain("Yes");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Opcodes::CG_DQ_REFRESH, {}}}));
}

// While the player reads the question, the stars may have come already.
TEST_F(DailyQuestTest, StarsArePaidForAsTheyWereRead) {
    sayInfo(Constants::NO_CHOOSE_TYPE, 2);
    view.show();
    tapOn("New stars");
    // The question was asked at two stars. With five, the first Yes leads to a second question,
    // and only the Yes to that one sends the request.
    sayStars(5);
    tapAgain("Yes");
    EXPECT_TRUE(server.requests().empty()) << "five stars are thrown away only after another question";
    tapAgain("Yes");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Opcodes::CG_DQ_REFRESH, {}}}));
    // At five stars this button neither sends a request nor opens a question.
    tapAgain("All stars");
    EXPECT_TRUE(server.requests().empty());
    EXPECT_FALSE(reads("Yes"));
}
