/*
 * Checks the HUD as a whole: where its parts lie, which taps they keep from the scene, and what
 * its notifications ask of the server. Most steps send a notification or tap a text, then compare
 * the requests. As server.requests() hands out what has gathered since its last call, a bare call
 * before a step clears the ground. Waits between taps keep them from being taken for double taps
 * and let questions open or close.
 */
#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/data/Long64.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/notices/SystemNoticeController.h"
#include "game/features/player/AssistantCheckRecord.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerMoneyBar.h"
#include "game/features/player/StaminaPurchaseController.h"
#include "game/features/settings/SettingsPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/game/features/hud/HudFixture.h"

namespace {

using Requests = GameServer::Requests;

class MainHudViewTest : public HudFixture {
protected:
    static void send(uint32_t id, const Value& body) { NotificationBus::sendNotification(id, body); }
};

// Without a drawing the sprite would have no height, and the right stack places its widgets by
// their heights.
Ref<Sprite> widget(double height) {
    const auto made = make<Sprite>();
    made->drawing().fill(0).rect({0, 0, 60, height});
    return made;
}

} // namespace

TEST_F(MainHudViewTest, KeepsItsPartsAtTheirEdges) {
    EXPECT_EQ(hud.topBar().x() + 292, StageLayers::WIN_WIDTH);
    EXPECT_EQ(hud.toolBar().y() + MainToolBar::BUTTION_HEIGHT, StageLayers::WIN_HEIGHT);
    EXPECT_LE(hud.toolBar().x() + MainToolBar::pageWidth(), StageLayers::WIN_WIDTH);
    EXPECT_LT(hud.moneyBar().bounds().right(), hud.topBar().x());
}

TEST_F(MainHudViewTest, OnlyTapsBesideItsPartsReachTheScene) {
    const auto ground = make<TappedGround>();
    // At index 0 the ground lies below the whole HUD, so it counts just the taps that nothing
    // above has taken.
    layers->ui().addAt(ground, 0);
    // Buttons are 90 wide and three are open, which fill 270, so 300 falls into the fourth place.
    const double bar = hud.toolBar().y(), tool = hud.toolBar().x() + 300; // where it has no button yet
    const auto tapsAfter = [&](Point at) {
        tap(at);
        pass(600);
        return ground->taps;
    };
    EXPECT_EQ(tapsAfter({tool, bar - 20}), 1); // from where it can be pulled too,
    EXPECT_EQ(tapsAfter({700, 160}), 2);       // as the board
    // All three points lie on parts of the HUD, so the count has to stay at 2.
    for (const Point part : {Point{640, 20}, {tool, bar + 45}, {814, 90}})
        EXPECT_EQ(tapsAfter(part), 2) << part.x << " " << part.y;
}

TEST_F(MainHudViewTest, TheMoneyBarTellsWhoPlaysAndForgetsHim) {
    sayLevel(12, "Lu Bu");
    EXPECT_TRUE(reads("Lu Bu"));
    EXPECT_TRUE(reads("12"));
    EXPECT_TRUE(reads("0/200"));
    leave();
    // The bar has to be raised again, or the old texts would be missing merely because it is
    // hidden.
    hud.raiseMoneyBar();
    EXPECT_FALSE(reads("Lu Bu"));
    EXPECT_FALSE(reads("0/200"));
}

TEST_F(MainHudViewTest, StaminaIsBoughtAfterAQuestion) {
    const auto tapStamina = [this] {
        tapOn("0/200");
        pass(600);
    };
    // The text is '{1} for {0}?', so 20 is the price and 10 the amount.
    controllers().phyPrice().setPrice(20, 10);
    sayLevel(12);
    tapStamina();
    EXPECT_TRUE(reads("No Permission"));
    // The right is checked before the number of purchases, and without any counter the limit
    // counts as reached.
    sayRight(FunctionRightIds::BUY_STAMINA);
    tapStamina();
    EXPECT_TRUE(reads("You have reached the limit"));

    const auto left = make<DailyCounterRecord>();
    left->dataType = DailyCounterTypes::BUY_STAMINA;
    left->times = 1;
    controllers().dailyCounter().setCounters({left});
    tapStamina();
    EXPECT_TRUE(reads("10 for 20?"));
    // Drops earlier requests, so that what follows shows the answer alone: No sends nothing, Yes
    // sends one purchase.
    server.requests();
    tapOn("No");
    EXPECT_EQ(server.requests(), Requests());
    pass(600);
    tapStamina();
    tapOn("Yes");
    EXPECT_EQ(server.requests(), (Requests{{OpcodeTable::CG_BUY_STAMINA, {}}}));
    // leave() does not clear the counters, and the next test would find a purchase left.
    controllers().dailyCounter().clear();
}

TEST_F(MainHudViewTest, StaminaCostsWhatTheLastQuestionSays) {
    controllers().phyPrice().setPrice(20, 10);
    // Sent directly, the notification leads to the question without the right and the counter that
    // a tap needs.
    send(NotificationIds::CLICK_BUYPHY, PlayerMoneyBar::BUYPHY);
    pass(500);
    server.requests();
    // The question on the screen still says 20. Yes must not buy at a price the player has not
    // seen, so he is asked again with 30.
    controllers().phyPrice().setPrice(30, 10); // the answer to the last purchase
    tapOn("Yes");
    EXPECT_EQ(server.requests(), Requests());
    EXPECT_TRUE(reads("10 for 30?"));

    // The open question has to vanish when the scene turns into a battle. The type is shared
    // state, so it is set back at the end.
    views().curSceneType = SceneTypeIds::BATTLE;
    pass(100);
    EXPECT_FALSE(reads("10 for 30?"));
    views().curSceneType = 0;
}

TEST_F(MainHudViewTest, ButtonsOfTheBoardAskTheServer) {
    server.requests();
    for (const int nothing : {3, 49, TopFunctionIds::PRECHARGE_AWARD})
        send(NotificationIds::TOPFUNC_BUTTON, nothing);
    EXPECT_EQ(server.requests(), Requests());
    // Bonus number n has the id OFFLINE_BONUS_LIMIT + n, and the request carries n alone, here 3.
    send(NotificationIds::TOPFUNC_BUTTON, TopFunctionIds::OFFLINE_BONUS_LIMIT + 3);
    send(NotificationIds::TOPFUNC_BUTTON, TopFunctionIds::LOGINBONUS);
    EXPECT_EQ(server.requests(), (Requests{{OpcodeTable::CG_TOP_BONUS, {3}}, {OpcodeTable::CG_GET_LOGINBONUS, {}}}));
}

TEST_F(MainHudViewTest, TheFirstTapOnTheSettingsAsksForTheAssistant) {
    server.requests();
    send(NotificationIds::MAIN_SYSCLICK, PanelIds::SETTINGBTN);
    // The answer to the first tap is still awaited, so the second must not ask again.
    send(NotificationIds::MAIN_SYSCLICK, PanelIds::SETTINGBTN);
    EXPECT_EQ(server.requests(), (Requests{{OpcodeTable::CG_ASSISTANT_PANEL, {}}}));

    pass(1'000);
    send(NotificationIds::MAIN_SYSCLICK, PanelIds::SETTINGBTN);
    EXPECT_TRUE(views().settings().isOpen()) << "whoever taps again needs no answer";
    pass(1'000);
    views().settings.close();
    controllers().common().showAssistantChecks({{1, "Levy taxes", 1}});
    EXPECT_FALSE(views().settings().isOpen()) << "the answer opens nothing that has been closed since";
}

TEST_F(MainHudViewTest, OthersAreWatchedAtMostEveryFiveSeconds) {
    const Value somebody = Value::of(Long64(0, 5));
    // The id goes out as eight bytes with the high half first, so 5 is the last one.
    const Requests once{{OpcodeTable::CG_WATCH_HUMAN_PET, {0, 0, 0, 0, 0, 0, 0, 5}}};
    server.requests();
    send(NotificationIds::WATCH_OTHERPET_INFO, somebody);
    EXPECT_EQ(server.requests(), once);
    pass(4'000);
    send(NotificationIds::WATCH_OTHERPET_INFO, somebody);
    EXPECT_EQ(server.requests(), Requests());
    EXPECT_TRUE(reads("Slowly!"));
    // 4000 and 1000 make the five seconds since the first request. The refused attempt in between
    // does not start the wait anew.
    pass(1'000);
    send(NotificationIds::WATCH_OTHERPET_INFO, somebody);
    EXPECT_EQ(server.requests(), once);
}

TEST_F(MainHudViewTest, FeaturesPutThingsIntoTheRightStack) {
    RightSideWidgetStack& stack = hud.rightStack();
    const Ref<Sprite> first = widget(90), second = widget(60), third = widget(100);
    // The second widget is pushed twice but counts once. With a gap of 5 the third lies at 90 + 5
    // + 60 + 5 = 160; without the first it moves up to 60 + 5 = 65.
    for (const Ref<Sprite>& each : {first, second, second, third})
        stack.push(each);
    EXPECT_EQ(third->y(), 160);
    stack.pop(nullptr);
    stack.pop(first);
    EXPECT_EQ(third->y(), 65);
    second->removeFromParent(); // by its feature itself
    // The stack has to notice that the widget has gone and put it at the end, below the third: 100
    // + 5 = 105.
    stack.push(second);
    EXPECT_EQ(second->y(), 105);
    leave();
    EXPECT_FALSE(third->parent());
}
