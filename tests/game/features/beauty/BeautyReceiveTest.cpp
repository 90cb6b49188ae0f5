/*
 * Goes through the map where beauties are won by visits, by payment or by answering a letter. Taps
 * go to fixed places on the stage: a card opens its page, the button there sends the request, and
 * a result from the controller changes the page or leads back to the cards. Each test begins with
 * the page of cards open and an empty list of requests.
 */
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/SceneBackground.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/beauty/BeautyReceiveMapView.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Constants = BeautyConstants;

// The player visits those who can be won. Their ids are 11 to 14, in the order of their conditions.
class BeautyReceiveTest : public PackFixture {
protected:
    BeautyReceiveTest() {
        views().stageLayers = layers;
        enter({0, 3, 3, 0});
        pass(300); // until the pictures are there
    }

    // Both lists of templates come before the results, and the window is shown last. It can be
    // called again for another player, after startAnew.
    void enter(const std::vector<int>& results) {
        const auto today = make<DailyCounterRecord>();
        today->dataType = DailyCounterTypes::BEAUTY_SIGN_TIMES;
        today->times = 1;
        controllers().dailyCounter().updateCounter(today);
        std::vector<BeautyRecord> ladies(4);
        std::vector<BeautySignRecord> conditions;
        for (int i = 0; i < 4; ++i) {
            ladies[size_t(i)].beautyId = 11 + i;
            conditions.push_back({11 + i, 0, 0, ""});
        }
        beauties().receiveTemplateInfo(ladies);
        beauties().receiveActTemplateInfo(conditions);
        tell(results);
        views().beautyReceive().show();
        server.requests();
    }
    // Takes away the layers and the listeners only. What the controllers know stays, so a test
    // that wants them empty has to clear them too.
    static void startAnew() { // as the start screen does
        StageLayers::clear();
        NotificationBus::clear();
        NotificationBus::endViews();
    }
    // Needs four numbers, in the order of the ids and not of the cards.
    void tell(const std::vector<int>& results) {
        std::vector<BeautyActionResultRecord> acts;
        for (int i = 0; i < 4; ++i)
            acts.push_back({11 + i, results[size_t(i)], {}});
        beauties().receiveActPanel(acts);
    }
    static BeautyController& beauties() { return controllers().beauty(); }

    // This is not the order of the ids: the letter belongs to 14, the visits to 12 and 13, and the
    // payment to 11.
    enum Card { PHONE, SIGN_7, SIGN_25, RECHARGE }; // from the left
    // The cards are 238 apart, so their taps fall on x = 122, 360, 598 and 836.
    void tapCard(Card card) { tap({122 + 238.0 * int(card), 400}); }
    void tapButton() { tap({560, 455}); }
    void leave() { tap({930, 30}); }
    static bool areCardsShown() { return TutorTargets::find(TutorTargets::BEAUTY_RECEIVE)->parent()->visible(); }

    GameServer server;
};

} // namespace

TEST_F(BeautyReceiveTest, TheSeventhVisitWinsOneAndCountsForAnother) {
    tapCard(SIGN_7);
    EXPECT_TRUE(reads("Days so far: 3"));
    tapButton();
    EXPECT_EQ(server.asked(), "1307(12,0,0,0,2,0,0)");
    // One result for both who wait for visits: it wins 12, and 13 is at 7 as well.
    beauties().receiveActOpResult(Constants::EXTRA_SIGN, 7);
    EXPECT_TRUE(reads("Days so far: 7"));
    leave();
    // A card that has been won no longer opens its page.
    tapCard(SIGN_7); // is with him already
    EXPECT_TRUE(areCardsShown());
    tapCard(SIGN_25);
    EXPECT_TRUE(reads("Days so far: 7"));
}

TEST_F(BeautyReceiveTest, ThePrizeIsForPatrons) {
    tapCard(RECHARGE);
    tapButton();
    // The result still stands at 0, so the button sends nothing.
    EXPECT_EQ(server.asked(), "");
    beauties().receiveActOpResult(Constants::EXTRA_RECHARGE, 2);
    tapButton();
    EXPECT_EQ(server.asked(), "1306(11,0,0,0,5,0,0)");
    // Winning her leads back to the cards without a tap on the way out.
    beauties().receiveOpResult(11, Constants::RECEIVE);
    EXPECT_TRUE(areCardsShown());
    tapCard(RECHARGE);
    EXPECT_TRUE(areCardsShown());
}

TEST_F(BeautyReceiveTest, TheNextPlayerAnswersALetterOfHisOwn) {
    // Expected of both players. The second types nothing but " 42", so the 1234 typed by the first
    // must not be in his answer either.
    const std::string answer = "1307(14,0,0,0,4,0,2,31,-122,0,0,31,-121,0,3,32,52,50)";
    tapCard(PHONE);
    tapButton();
    EXPECT_EQ(server.asked(), ""); // there is nothing to be sent
    tap({560, 368});
    type("1234");
    // Going back to the letter drops the number typed so far.
    tap({60, 600}); // the player looks at the letter again
    pass(500);
    tap({560, 368});
    type(" 42");
    tapButton();
    tapButton(); // in his hurry
    EXPECT_EQ(server.asked(), answer);
    beauties().receiveActOpResult(Constants::EXTRA_PHONE_CALL, 1);
    // She has been won by now, so the button stays silent even after the page has had time to
    // change.
    pass(1'500);
    tapButton();
    EXPECT_EQ(server.asked(), "");

    startAnew();
    // The last result is 0 again: the letter is open for this player, and nothing of the first
    // one's answer may be left in it.
    enter({0, 0, 0, 0});
    tapCard(PHONE);
    tap({560, 368});
    type(" 42");
    tapButton();
    EXPECT_EQ(server.asked(), answer);
}

TEST_F(BeautyReceiveTest, AsLongAsNotAllAreKnownNothingIsPromised) {
    startAnew();
    // Forgets the templates and results that the constructor has told.
    beauties().clear();
    views().beautyReceive().show();
    // Two of four, and without their templates. The 9 would be enough for seven visits, but must
    // not lead to a request.
    beauties().receiveActPanel({{11, 1, {}}, {12, 9, {}}});
    server.requests();
    tapCard(SIGN_7);
    tapButton();
    EXPECT_EQ(server.asked(), "");
}
