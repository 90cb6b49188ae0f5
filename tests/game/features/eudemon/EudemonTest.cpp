/*
 * Plays a player at the eudemon windows and checks what reaches the server. Tests tap on captions
 * or stage points, move the clock with pass() and then read what the GameServer has collected;
 * answers go straight into the view or the controller. Reading the requests empties the
 * collection, so a check sees what was sent since the last read. The roster pager and the quick
 * hunt are driven directly, without going through the map view.
 */
#include "core/data/BitSet.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/eudemon/EudemonConstants.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/features/eudemon/EudemonMapView.h"
#include "game/features/eudemon/EudemonQuickHunt.h"
#include "game/features/eudemon/EudemonRosterPager.h"
#include "game/features/eudemon/EudemonTalentPanel.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Keys = GamePropertyKeys;

// The id goes into the low half of the Long64. Positions 0 and 1 of the meridian carry a 1 and the
// other seven a 20, against a level of 10.
Ref<EudemonRecord> eudemon(uint32_t id, const std::string& name) {
    const auto made = make<EudemonRecord>();
    made->eudemonId = {0, id};
    made->name = name;
    made->level = 10;
    made->color = EudemonConstants::BLUE_EUDEMON;
    made->openFlags = 7;
    for (int pos = 0; pos < 9; ++pos) // two of them are open
        made->xuemaiInfos.push_back({pos < 2 ? 1 : 20, pos, Keys::HP_MAX, "20", true});
    return made;
}

class EudemonTest : public PackFixture {
protected:
    EudemonTest() {
        views().stageLayers = layers;
        // Sets every right, so that nothing a test taps on is refused for want of one.
        BitSet rights(FunctionRightIds::_SIZE);
        for (int right = 0; right < FunctionRightIds::_SIZE; ++right)
            rights.set(right);
        controllers().right().setRights(rights.getBytes());
    }

    // Drops the requests that opening the window causes, so that a test reads its own alone.
    void visit(int places) {
        controllers().playerProps().playerPropMap[Keys::EUDEMON_BAG_SIZE] = places;
        home.show();
        home.eudemonList({}, {eudemon(3, "Qilin"), eudemon(5, "Fox")});
        server.requests();
    }

    GameServer server;
    EudemonMapView& home = views().eudemonMap();
};

TEST_F(EudemonTest, IsNeverSoldWithoutAQuestion) {
    visit(4);
    tapOn("Qilin");
    tapOn("Raise");
    tapOn("Let it go"); // the server has not said yet what that gives
    EXPECT_EQ(server.asked(), "");
    home.updateEudemon(eudemon(5, "Fox")); // the window stays with the one that was asked about
    tapOn("Yes");
    // The body is Qilin's id in eight bytes, although Fox was updated while the question stood
    // open.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_EUDEMON_SELL, {0, 0, 0, 0, 0, 0, 0, 3}}}));
}

TEST_F(EudemonTest, OneOpenCellOfTheMeridianStaysFree) {
    // The list is read by the number of locked cells: none costs 200, one costs 1000. The question
    // below must therefore name the second price.
    EudemonConstants::freshXueMaiYuanBao = {200, 1000, 2000};
    visit(4);
    tapOn("Qilin");
    tapOn("Raise");
    const Point first{460, 175}, second{652, 175};
    tap(first);
    tap(second);
    EXPECT_EQ(server.asked(), "1365(0,0,0,0,3,0,0,0,0,0,0,0,0)") << "the second one is refused";
    tapOn("OK");
    pass(1000);
    tapOn("Renew");
    EXPECT_TRUE(reads("Make all cells anew that are not locked, for 1000 gold?")) << "with one that stays";
}

TEST_F(EudemonTest, ALateAnswerGivesNobodyTheBooksOfAnother) {
    visit(4);
    // Plays the server's answer about the talents of one beast.
    const auto learn = [](uint32_t id) {
        EudemonDetailRecord detail;
        detail.eudemonId = {0, id};
        detail.skyLayer = detail.step = 1;
        controllers().eudemon().talentInfoReceived(detail);
    };
    for (const char* name : {"Qilin", "Fox"}) {
        tapOn(name);
        tapOn("Raise");
        tapOn("Talents");
        home.hideLevelUp();
        pass(500);
    }
    // Fox was opened last, so an answer about Qilin must not fill the window; the one about Fox
    // does.
    learn(3);
    EXPECT_FALSE(reads("To next step"));
    learn(5);
    EXPECT_TRUE(reads("To next step"));

    views().eudemonTalent().close();
    tapOn("Raise");
    tapOn("Talents");
    home.close();
    learn(5);
    EXPECT_FALSE(reads("To next step")) << "the player has left";
}

TEST_F(EudemonTest, PlacesOpenOneAfterTheOther) {
    visit(2);
    tap({809, 322}); // the fourth
    EXPECT_FALSE(reads("Yes"));
    tap({588, 322}); // the third
    EXPECT_TRUE(reads("Make room for another beast for 20 gold?"));
    // The question offered the third place for 20. With three places open, a yes would now buy the
    // fourth at another price, so nothing may be sent.
    controllers().playerProps().playerPropMap[Keys::EUDEMON_BAG_SIZE] = 3; // he has asked for it before
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "") << "the next one costs 40";
}

TEST(EudemonRoster, TheOthersMoveUpWhenOneHasGone) {
    const auto roster = make<EudemonRosterPager>();
    std::string told;
    roster->selectCallBack = [&](const Ref<EudemonRecord>& chosen, bool isBattle, const std::string&) {
        told = (chosen ? chosen->name : "nobody") + (isBattle ? " goes along" : " rests");
    };
    roster->setOpenCount(4);
    roster->eudemonList({0, 5}, {eudemon(3, "Qilin"), eudemon(5, "Fox"), eudemon(9, "Crane")});
    EXPECT_EQ(told, "Fox goes along");
    // Fox moves from the second place to the first and stays the chosen one. When it goes too,
    // Crane takes its place, but the battle mark belongs to the id {0, 5} and not to the place.
    roster->removeEudemon({0, 3});
    EXPECT_EQ(told, "Fox goes along");
    roster->removeEudemon({0, 5});
    EXPECT_EQ(told, "Crane rests") << "whoever moves into its place does not go along for that";
    roster->removeEudemon({0, 9});
    EXPECT_EQ(told, "nobody rests");
    EXPECT_EQ(roster->eudemonNum(), 0);
}

class QuickHunt : public EudemonTest {
protected:
    const Ref<EudemonQuickHunt> hunt = make<EudemonQuickHunt>();
    // Answers one part: 6000 coins spent and 20 beasts greeted. The short wait lets the next part
    // go out.
    void answer(bool goesOn) {
        hunt->onResult(goesOn, 6'000, 20);
        pass(200);
    }
};

TEST_F(QuickHunt, GoesInPartsAndSaysWhatItCost) {
    // 50 in parts of 20 makes 20, 20 and 10. The second start is ignored while the first hunt
    // runs.
    hunt->start(50, 20);
    hunt->start(50, 20); // a second tap
    EXPECT_EQ(server.asked(), "1348(20)");
    answer(true);
    EXPECT_EQ(server.asked(), "1348(20)");
    answer(true);
    EXPECT_EQ(server.asked(), "1348(10)");
    answer(true);
    EXPECT_EQ(server.asked(), "");
    // The totals are summed from the answers, not from the requests: three times 20 beasts and
    // three times 6000 coins, although the last part asked for 10.
    EXPECT_TRUE(reads("You have greeted 60 beasts.\nTheir presents cost 18000 coins."));
}

TEST_F(QuickHunt, CanBeStartedAgainAfterItWasCutOff) {
    hunt->start(50, 20);
    hunt->clear(); // the link was lost, and the player logs in again
    server.requests();
    hunt->start(10, 20);
    EXPECT_EQ(server.asked(), "1348(10)");
    // One second more than the longest wait, after which a hunt without an answer no longer blocks
    // a new start.
    pass((EudemonQuickHunt::MOST_SECONDS + 1) * 1000); // no answer comes
    hunt->start(10, 20);
    EXPECT_EQ(server.asked(), "1348(10)");
}

} // namespace
