/*
 * Plays the server's part towards the controller of the beauties: records go in through its
 * receive methods, and the tests read back the stored states, the requests sent and the icon of
 * the hud. One test sends raw bytes through the message handlers instead, to see what a message
 * cut short leaves behind. The order of calls matters: templates have to be known before the
 * panels are asked for, and clear() puts the controller back to the time before that.
 */
#include "game/features/beauty/BeautyController.h"

#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyMessageHandlers.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Constants = BeautyConstants;
using Keys = GamePropertyKeys;

class BeautyControllerTest : public PackFixture {
protected:
    BeautyControllerTest() { views().stageLayers = layers; }

    // Everything but the id keeps its default, so she asks for nothing until a test sets a need.
    static BeautyRecord lady(int id) {
        BeautyRecord beauty;
        beauty.beautyId = id;
        return beauty;
    }
    // An id without a state is left out, so the length of the result tells as well how many of the
    // three are known.
    std::vector<int> statuses() const {
        std::vector<int> all;
        for (const int id : {1, 2, 3})
            if (const BeautyStateRecord* state = beauties.stateOf(id))
                all.push_back(state->status);
        return all;
    }

    BeautyController& beauties = controllers().beauty();
    GameServer server;
};

} // namespace

TEST_F(BeautyControllerTest, SheComesAlongWithWhoeverHasAllThatSheAsksFor) {
    PropertyMap& own = controllers().playerProps().playerPropMap;
    // All four stand at 30: a need of 30 is just met, one of 31 just missed.
    own[Keys::LEVEL] = own[Keys::PRESTIGE] = own[Keys::COIN] = own[Keys::YUANBAO] = 30;
    // Beauty 2 is the friend who is here. The second list has a count for 5 but none for 6, so the
    // same condition of 7 is met by 5, while 6 fails and gets no line at all.
    beauties.receivePanelInfo({{2, Constants::STATE_RELAX}}, {{5, 7}});
    beauties.receiveActTemplateInfo({{5, Constants::EXTRA_SIGN, 7, ""}, {6, Constants::EXTRA_SIGN, 7, ""}});

    const struct {
        const char* what;
        void (*ask)(BeautyRecord&);
        bool isMet;
        // A need gets its line whether it is met or not. The damaged item is the exception: its
        // text has two parts instead of three, and then even the friend who is here is no longer
        // listed.
        size_t lines;
    } CASES[] = {
        {"nothing", [](BeautyRecord&) {}, true, 0},
        {"level", [](BeautyRecord& she) { she.needPlayerLevel = 30; }, true, 1},
        {"a higher level", [](BeautyRecord& she) { she.needPlayerLevel = 31; }, false, 1},
        {"prestige", [](BeautyRecord& she) { she.needPrestige = 31; }, false, 1},
        {"coins", [](BeautyRecord& she) { she.needCoin = 31; }, false, 1},
        {"gold", [](BeautyRecord& she) { she.needYuanbao = 31; }, false, 1},
        {"a friend who is here", [](BeautyRecord& she) { she.needBeautyId = 2; }, true, 1},
        {"another one", [](BeautyRecord& she) { she.needBeautyId = 3; }, false, 1},
        {"an item", [](BeautyRecord& she) { she.needItems = {"2012=Lotus=1"}; }, false, 1},
        {"a damaged one", [](BeautyRecord& she) { she.needItems = {"2012=Lotus"}, she.needBeautyId = 2; }, false, 0},
        {"visits", [](BeautyRecord& she) { she.beautyId = 5; }, true, 1},
        {"visits that nobody counts", [](BeautyRecord& she) { she.beautyId = 6; }, false, 0}};
    for (const auto& wish : CASES) {
        // A new record for each wish, or the needs of earlier cases would add up.
        BeautyRecord she = lady(1);
        wish.ask(she);
        EXPECT_EQ(beauties.canAppoint(she), wish.isMet) << wish.what;
        EXPECT_EQ(beauties.getRecruitLines(she).needs.size(), wish.lines) << wish.what;
    }
}

TEST_F(BeautyControllerTest, OnlyOneWalksWithTheHero) {
    beauties.receivePanelInfo({{1, Constants::STATE_BE_WITH}, {2, Constants::STATE_RELAX}}, {});
    // Appointing brings 3 in as relaxed, so nobody else has to change.
    beauties.receiveOpResult(3, Constants::APPOINT);
    EXPECT_EQ(statuses(), (std::vector{1, 2, 2}));
    // The result names 3 alone; the controller itself has to send 1 back to relaxing.
    beauties.receiveOpResult(3, Constants::BE_WITH);
    EXPECT_EQ(statuses(), (std::vector{2, 2, 1}));
    // Nobody takes the free place: 1 does not return to the hero by herself.
    beauties.receiveOpResult(3, Constants::RELAX);
    EXPECT_EQ(statuses(), (std::vector{2, 2, 2}));
}

TEST_F(BeautyControllerTest, GiftsAreCountedUntilSheHasEnough) {
    BeautyRecord she = lady(1);
    // The two limits differ, so that the lower one decides: the second gift reaches 2 while 3 is
    // still out of reach.
    she.touchTimesMax = 3;
    she.touchCountMax = 2;
    beauties.receivePanelInfo({{1, Constants::STATE_RELAX}}, {});
    beauties.receiveOpResult(1, Constants::TOUCH);
    EXPECT_TRUE(BeautyController::canTouch(*beauties.stateOf(1), she));
    beauties.receiveOpResult(1, Constants::TOUCH);
    EXPECT_FALSE(BeautyController::canTouch(*beauties.stateOf(1), she));
    beauties.receiveOpResult(2, Constants::TOUCH); // who is not there
}

TEST_F(BeautyControllerTest, TheFirstWindowAsksForAllThatBothNeed) {
    beauties.requestPanelInfo();
    // The panel has to wait, as the templates are asked for first. Each asked() tells just what
    // was sent since the one before.
    EXPECT_EQ(server.asked(), "1303()");
    beauties.receiveTemplateInfo({lady(1)});
    beauties.receiveActTemplateInfo({{1, Constants::EXTRA_SIGN, 7, ""}});
    // The templates have come, and now both panels are asked for, though a single one was wanted.
    EXPECT_EQ(server.asked(), "1304() 1305()");
    beauties.requestPanelInfo();
    beauties.requestActPanel();
    // With the templates known, the two requests go out directly, without another 1303.
    EXPECT_EQ(server.asked(), "1304() 1305()");
    beauties.clear(); // for the next player
    beauties.requestActPanel();
    EXPECT_EQ(server.asked(), "1303()");
}

TEST_F(BeautyControllerTest, VisitsCountForBothWhoWaitForThem) {
    // Three entries are one short of the four that are expected, so the result that follows must
    // change nothing.
    beauties.receiveActPanel({{1, 0, {}}, {2, 3, {}}, {3, 3, {}}});
    beauties.receiveActOpResult(Constants::EXTRA_SIGN, 4); // not everybody is known yet
    EXPECT_EQ(beauties.acts()[1].result, 3);
    beauties.receiveActPanel({{1, 0, {}}, {2, 3, {}}, {3, 3, {}}, {4, 0, {}}});
    beauties.receiveActOpResult(Constants::EXTRA_SIGN, 4);
    // One result of 4 is written to the second and the third entry, since both wait for visits;
    // the fourth keeps its 0.
    EXPECT_EQ(beauties.acts()[1].result, 4);
    EXPECT_EQ(beauties.acts()[2].result, 4);
    EXPECT_EQ(beauties.acts()[3].result, 0);
}

TEST_F(BeautyControllerTest, TheHudTellsOfThoseWhoCanBeWon) {
    const auto isShown = [] { return TutorTargets::find(TutorTargets::BEAUTY_ICON) != nullptr; };
    beauties.updateReceiveIcon();
    EXPECT_FALSE(isShown());
    controllers().right().rightFlags.set(FunctionRightIds::BEAUTY);
    beauties.updateReceiveIcon(); // nobody has said yet that all have been won
    ASSERT_TRUE(isShown());
    EXPECT_TRUE(TutorTargets::find(TutorTargets::BEAUTY_ICON)->parent());
    // An absent number counted as somebody left to be won; a 0 that has been told takes the icon
    // away.
    controllers().playerProps().playerPropMap[Keys::BEAUTY_ACT_UNFINISHED_NUM] = 0;
    beauties.updateReceiveIcon();
    // The icon can still be found as a target, so its missing parent is what shows that it is
    // gone.
    EXPECT_FALSE(TutorTargets::find(TutorTargets::BEAUTY_ICON)->parent());
}

TEST_F(BeautyControllerTest, AMessageThatEndsTooEarlyChangesNothing) {
    ByteWriter body;
    // The last short announces one more entry, but only the first of its two numbers follows.
    body.writeShort(1).writeInt(1).writeByte(1).writeInt(0).writeInt(0).writeShort(0).writeShort(1).writeInt(1);
    const auto say = [](ByteView bytes) {
        GameServer::say<BeautyMessageHandlers>(OpcodeTable::GC_BEAUTY_PANEL_INFO, bytes);
    };
    EXPECT_THROW(say(body), DataError);
    // The part about beauty 1 was complete, yet it must not be stored before the whole message has
    // been read.
    EXPECT_FALSE(beauties.stateOf(1));
    // The missing number is added to the same body, which proves that its length was the only
    // trouble.
    say(body.writeInt(5));
    EXPECT_TRUE(beauties.stateOf(1));
}
