/*
 * Plays logins from the start screen to the first message at the game server, for guests, for
 * accounts and for a fixed-server flow. Choices on the forms are sent as notifications; a region
 * or server picked in the list counts only once it is confirmed, and a login then fetches the
 * server's address before it connects. Many tests turn on what outlives a view or a restart: the
 * guest and the account are each remembered with their own server and region, while the current
 * choice lives in MobileConfig. Failures of the web server are set per path and repaired with
 * answerWithLists().
 */
#include "core/config/NotificationIds.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "game/boot/FixedServerLoginFlow.h"
#include "game/boot/LoginFlowView.h"
#include "game/boot/LoginSessionController.h"
#include "game/boot/LoginTypes.h"
#include "game/boot/PlatformRegistry.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/NetworkFacade.h"
#include "game/frame/ViewManager.h"
#include "mobile/MobileConfig.h"
#include "mobile/MobilePlatformUtils.h"
#include "runtime/files/Store.h"
#include "runtime/net/Network.h"
#include "tests/game/boot/LoginFixture.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::Not;

namespace {

class LoginFlowTest : public LoginFixture {
protected:
    // The name stays empty for callbacks that carry no choice, such as the confirmation.
    static void choose(int callback, const std::string& name = "") {
        send(NotificationIds::ACCOUNT_LOGIN_CALLBACK, callback, name);
    }
    static void switchTo(int view) { send(NotificationIds::ACCOUNT_LOGIN_SWITCH, view); }
    static std::string region() { return MobileConfig::curRegion().attribute("name"); }

    static std::string where() { return region() + "/" + MobileConfig::curServerName; }
    // Leaves the client on West/W2, which is neither the default region nor the default server, so
    // a later return to it cannot be chance. The OK button is disabled until West's list has
    // arrived, and only then can W2 be chosen.
    void goWest() {
        choose(LoginTypes::CALLBACK_SELECTEDAREA, "West");
        ASSERT_TRUE(until([this] { return !screen->okDisabled; }));
        choose(LoginTypes::CALLBACK_SELECTEDSERVER, "W2");
        choose(LoginTypes::CALLBACK_CONFIRMSERVER);
    }
    void comeBack() { // from a game
        views().login().close();
        views().show();
        pass(500);
    }
    // Ends the link and the view before the shared state is cleared, then registers a new view on
    // the same screen. LoginMemory and the keyring stay as they are, like on a device whose client
    // was closed.
    void restart() {
        NetworkFacade::instance().close();
        views().login().close();
        forgetRegions();
        NotificationBus::repalceObject(make<LoginFlowView>(screen));
        start();
    }

    // What the client says once its link is up.
    Message loggedIn() {
        // Takes the next link and reads its first message, so each login in a test needs a call of
        // its own.
        TcpServer::Peer peer = game.accept();
        return receive(peer);
    }
    LoginSessionController& session = controllers().player();
};

} // namespace

TEST_F(LoginFlowTest, AGuestLogsInByTheIdOfTheDevice) {
    start();
    EXPECT_EQ(screen->view, PanelIds::MOBILE_QUICK);
    EXPECT_EQ(screen->label, "East - E1");
    EXPECT_EQ(screen->regions, "West,East*");
    EXPECT_EQ(screen->servers, "E1*,E2");
    EXPECT_FALSE(screen->enterDisabled);
    quickLogin();
    const Message request = loggedIn();
    EXPECT_EQ(request.opcode, OpcodeTable::CG_PLAYER_QUICK_LOGIN);
    ByteReader body(request.body);
    // The fields are read in the order in which they were sent: the id of the device, then F, then
    // a text in which the id stands between two bars. Nothing may follow.
    const std::string id = body.readUTF();
    EXPECT_EQ(id, MobilePlatformUtils::getUDID());
    EXPECT_EQ(body.readUTF(), "7"); // F
    EXPECT_THAT(body.readUTF(), HasSubstr("|" + id + "|"));
    EXPECT_EQ(body.remaining(), 0u);
    // The id is enough to log in as this guest, so it must not appear in the log.
    EXPECT_THAT(DebugLogConsole::getLog(), Not(HasSubstr(id)));
}

TEST_F(LoginFlowTest, AnAccountLogsInWithItsNameAndPassword) {
    start();
    enterGame("liu@bei.example", "peach garden");
    const Message request = loggedIn();
    EXPECT_EQ(request.opcode, OpcodeTable::CG_PLAYER_LOGIN);
    ByteReader body(request.body);
    EXPECT_EQ(body.readUTF(), "liu@bei.example");
    EXPECT_EQ(body.readUTF(), "peach garden");
    // Two numbers, both zero, stand between the password and the closing texts. Reading them is
    // needed to reach the fields behind them.
    EXPECT_EQ(body.readInt(), 0);
    EXPECT_EQ(body.readInt(), 0);
    EXPECT_THAT(body.readUTF(), HasSubstr("|"));
    EXPECT_EQ(body.readUTF(), "7");
    EXPECT_EQ(body.remaining(), 0u);
}

TEST_F(LoginFlowTest, AfterARefusalTheNextAttemptAsksAgain) {
    start();
    enterGame("guan@yu.example", "wrong one");
    // Kept in a variable of the test so that the refused link stays open while the second attempt
    // is made. The new password must therefore arrive over a new link.
    TcpServer::Peer refused = game.accept();
    receive(refused);
    answer(refused, OpcodeTable::GC_LOGIN_ALERT, ByteWriter().writeInt(3).writeUTF("No such account"));
    EXPECT_TRUE(reads("No such account"));
    tapOn("OK");
    enterGame("guan@yu.example", "right one");
    const Bytes body = loggedIn().body; // the first link is still open on the server's side
    EXPECT_THAT(textOf(body), HasSubstr("right one"));
}

TEST_F(LoginFlowTest, ALoginThatWaitsForItsServerEndsWithTheWayBackToTheStartScreen) {
    start();
    quickLogin();
    // Going back at once catches the login while it still waits for the server's address.
    views().show();
    pass(2'000);
    // The log would name the port if the client had gone on to connect in spite of the return.
    EXPECT_THAT(DebugLogConsole::getLog(), Not(HasSubstr("Port:link:: " + std::to_string(game.port()))));
    quickLogin();
    EXPECT_EQ(loggedIn().opcode, OpcodeTable::CG_PLAYER_QUICK_LOGIN);
}

TEST_F(LoginFlowTest, APlayerGetsInThoughAListFailedAtFirst) {
    const HttpServer::Answer broken = {.status = 500};
    const HttpServer::Answer hotspot = {.body = "<html><body>Welcome!</body></html>"};
    struct Case {
        std::string list;
        HttpServer::Answer answer;
        std::string message;
        int wayOn; // the button that he presses
    };
    // Each list fails once with an error status and once with a page that is no list, as a hotspot
    // sends it. The player then presses on to the server view or to the cards, and either way must
    // end at the cards.
    for (const Case& test : {Case{"/regionlist.xml", broken, "mobile_regionFail", PanelIds::MOBILE_SERVER},
                             Case{"/regionlist.xml", hotspot, "mobile_regionFail", PanelIds::MOBILE_QUICK},
                             Case{"/East.xml", broken, "mobile_serverFail", PanelIds::MOBILE_QUICK},
                             Case{"/East.xml", hotspot, "mobile_serverFail", PanelIds::MOBILE_QUICK}}) {
        // Without this the lists of the previous case would still be known and the broken answer
        // would not be asked for.
        forgetRegions();
        web.answer(test.list, test.answer);
        // The fixture's start() cannot be used here, as it waits for cards that do not come while
        // a list is broken.
        PlatformRegistry::curPlatform().start();
        ASSERT_TRUE(until([&] { return screen->label == test.message; }));
        EXPECT_EQ(screen->view, PanelIds::MOBILE_LOGIN);
        EXPECT_FALSE(reads(test.message)) << "a notice above the form, which cannot be tapped";

        answerWithLists();
        switchTo(test.wayOn);
        ASSERT_TRUE(until([&] { return screen->view == PanelIds::MOBILE_QUICK; }));
        quickLogin();
        EXPECT_EQ(loggedIn().opcode, OpcodeTable::CG_PLAYER_QUICK_LOGIN);
        views().login().close();
    }
}

TEST_F(LoginFlowTest, ARegionWhoseServersCannotBeHadIsNotTheEnd) {
    web.answer("/East.xml", {.status = 500});
    PlatformRegistry::curPlatform().start();
    ASSERT_TRUE(until([&] { return screen->label == "mobile_serverFail"; }));
    switchTo(PanelIds::MOBILE_SERVER);
    EXPECT_EQ(screen->view, PanelIds::MOBILE_SERVER);
    choose(LoginTypes::CALLBACK_SELECTEDAREA, "West");
    // No star, because no server of West has been chosen yet.
    ASSERT_TRUE(until([this] { return screen->servers == "W1,W2"; }));
    switchTo(PanelIds::MOBILE_LOGIN);
    answerWithLists();
    // Opening the view again turns back from West, which was only looked at, to East, whose list
    // is now fetched anew.
    switchTo(PanelIds::MOBILE_SERVER); // tries again by itself
    ASSERT_TRUE(until([this] { return screen->servers == "E1,E2"; }));
    // Nothing was picked in the list, so the confirmation takes E1, the default server of East.
    choose(LoginTypes::CALLBACK_CONFIRMSERVER);
    EXPECT_EQ(screen->label, "East - E1");
    EXPECT_FALSE(screen->enterDisabled);
}

TEST_F(LoginFlowTest, AServerWithoutAnAddressIsNotConnected) {
    start();
    // One answer is an error and the other a page without an address. For both, the notice of the
    // login gives way to that of the failure, which then goes away by itself.
    for (const HttpServer::Answer& bad : {HttpServer::Answer{.status = 404}, HttpServer::Answer{.body = "<html/>"}}) {
        web.answer("/game/config.xml", bad);
        quickLogin();
        EXPECT_TRUE(reads("login"));
        ASSERT_TRUE(until([this] { return reads("mobile_configFail"); }));
        EXPECT_FALSE(reads("login"));
        pass(5'000);
        EXPECT_FALSE(reads("mobile_configFail"));
    }
}

TEST_F(LoginFlowTest, OkWithoutAChoiceKeepsRegionAndServer) {
    start();
    choose(LoginTypes::CALLBACK_SELECTEDAREA, "West");
    // Holds as soon as the region is picked, so OK cannot confirm a server of the old list while
    // the new one is loading.
    EXPECT_TRUE(screen->okDisabled);
    ASSERT_TRUE(until([this] { return !screen->okDisabled; }));
    EXPECT_EQ(screen->servers, "W1,W2");
    // Looking at West's list does not yet change the current region.
    EXPECT_EQ(region(), "East");

    // He leaves without an answer and comes back later.
    views().login().close();
    start();
    choose(LoginTypes::CALLBACK_CONFIRMSERVER);
    EXPECT_EQ(screen->label, "East - E1");
    EXPECT_EQ(screen->view, PanelIds::MOBILE_LOGIN);

    // The list on the screen is still that of West, so confirming W2 changes the region along with
    // the server.
    choose(LoginTypes::CALLBACK_SELECTEDSERVER, "W2"); // of the list that he still sees
    choose(LoginTypes::CALLBACK_CONFIRMSERVER);
    EXPECT_EQ(screen->label, "West - W2");
    EXPECT_EQ(region(), "West");

    choose(LoginTypes::CALLBACK_SELECTEDAREA, "East"); // and looks around once more
    ASSERT_TRUE(until([this] { return screen->servers == "E1,E2"; }));
    // East was only looked at. Opening the view again shows the confirmed choice, West with W2.
    switchTo(PanelIds::MOBILE_SERVER);
    EXPECT_EQ(screen->servers, "W1,W2*");
}

TEST_F(LoginFlowTest, OnlyTheServersOfTheLastRegionShow) {
    start();
    // West's answer comes in small pieces with pauses, so East, though picked later, is there
    // first.
    web.answer("/West.xml", {.body = "<servers><server name='W1' url='x'/></servers>", .piece = 20, .pause = 20});
    choose(LoginTypes::CALLBACK_SELECTEDAREA, "West");
    choose(LoginTypes::CALLBACK_SELECTEDAREA, "East");
    ASSERT_TRUE(until([this] { return !screen->okDisabled; }));
    // Waits until West's late answer is through as well; only then does the check show that it did
    // not replace East's list.
    ASSERT_TRUE(until([] { return !Network::busy(); }));
    EXPECT_EQ(screen->servers, "E1,E2");
}

TEST_F(LoginFlowTest, AnAccountFindsItsServerAgain) {
    start();
    goWest();
    enterGame("zhao@yun.example", "white horse");
    // A blank name is refused with a notice and must not overwrite the account that was entered
    // just before.
    enterGame(" ", "white horse"); // it is not forgotten for that
    EXPECT_TRUE(reads("loginError1"));

    // No login message was ever read here: the name, the password and the server are remembered as
    // soon as the form is sent.
    restart();
    EXPECT_EQ(screen->label, "West - W2");
    EXPECT_EQ(screen->account, "zhao@yun.example/white horse");
}

TEST_F(LoginFlowTest, TheServerViewOpensWithWhatIsChosenNow) {
    start();
    switchTo(PanelIds::MOBILE_SERVER);
    choose(LoginTypes::CALLBACK_SELECTEDAREA, "West");
    ASSERT_TRUE(until([this] { return screen->servers == "W1,W2"; }));
    // Leaves the view without a confirmation, which drops the look at West.
    switchTo(PanelIds::MOBILE_LOGIN);
    switchTo(PanelIds::MOBILE_SERVER);
    EXPECT_EQ(screen->regions, "West,East*");
    EXPECT_EQ(screen->servers, "E1*,E2");
    choose(LoginTypes::CALLBACK_SELECTEDSERVER, "E2");
    choose(LoginTypes::CALLBACK_CONFIRMSERVER);
    EXPECT_EQ(screen->label, "East - E2");
}

TEST_F(LoginFlowTest, EachCardLeadsToTheServerThatItNames) {
    LoginMemory::setQuickShO(QuickLoginRecord::GUEST, "Lu Meng", "E2");
    LoginMemory::setUserShO("Zhang Fei", "E1", "zhang@fei.example", "wine");
    // Waits for the login to reach the game server before it reads the name, since a card may
    // change the server on its way there.
    const auto serverAfter = [this](uint32_t card) {
        send(card);
        loggedIn();
        return MobileConfig::curServerName;
    };
    start();
    EXPECT_EQ(serverAfter(NotificationIds::QUICK_LOGIN_BTN), "E2");
    views().show();
    EXPECT_EQ(serverAfter(NotificationIds::ACCOUNT_LOGIN_BTN), "E1");
    views().show();
    // Both names are empty as long as no server has been confirmed, which means that each card
    // leads to its own remembered server.
    EXPECT_EQ(screen->chosen, "/");
    switchTo(PanelIds::MOBILE_SERVER);
    EXPECT_EQ(screen->servers, "E1*,E2");
    // E1 is starred already, but only an explicit choice binds the cards. The guest's card then
    // leads to E1 instead of its remembered E2.
    choose(LoginTypes::CALLBACK_SELECTEDSERVER, "E1"); // for a second hero
    choose(LoginTypes::CALLBACK_CONFIRMSERVER);
    switchTo(PanelIds::MOBILE_QUICK);
    EXPECT_EQ(screen->chosen, "East/E1") << "the cards say where they lead now";
    EXPECT_EQ(serverAfter(NotificationIds::QUICK_LOGIN_BTN), "E1");
}

TEST_F(LoginFlowTest, AGuestFindsHisRegionThoughAnAccountWasUsedElsewhere) {
    start();
    // No region is passed, so the record takes the one that is current at this moment. That is why
    // it must be written before goWest().
    LoginMemory::setQuickShO(QuickLoginRecord::GUEST, "Lu Meng", "E2");
    goWest();
    enterGame("zhao@yun.example", "white horse");
    loggedIn();
    restart();
    // After the restart the client stands where the account was last used; the guest's card then
    // moves region, server, label and list to East.
    EXPECT_EQ(where(), "West/W2");
    quickLogin();
    loggedIn();
    EXPECT_EQ(where(), "East/E2");
    EXPECT_EQ(screen->label, "East - E2");
    EXPECT_EQ(screen->servers, "E1,E2*");
}

TEST_F(LoginFlowTest, AnAccountFindsItsRegionThoughAGuestPlayedElsewhere) {
    start();
    enterGame("zhao@yun.example", "white horse");
    loggedIn();
    LoginMemory::setUserShO("Zhao Yun", "E1");
    comeBack();
    goWest();
    // The guest has no record yet, so his card follows the confirmed choice to West.
    quickLogin();
    loggedIn();
    EXPECT_EQ(where(), "West/W2");
    comeBack();
    send(NotificationIds::ACCOUNT_LOGIN_BTN);
    loggedIn();
    EXPECT_EQ(where(), "East/E1");
    // The guest's game in West must not have moved the account's record away from East.
    EXPECT_EQ(LoginMemory::account().region, "East");
}

TEST_F(LoginFlowTest, ABoundAccountBelongsToTheRegionOfItsGuest) {
    start();
    enterGame("old@east.example", "whatever");
    loggedIn();
    comeBack();
    goWest();
    quickLogin();
    loggedIn();
    LoginMemory::setUserShO("Huang Zhong", MobileConfig::curServerName, "huang@zhong.example", "old but strong");
    // The account bound here is a new one, so it belongs to West where its guest plays, not to
    // East where the earlier account was used.
    EXPECT_EQ(LoginMemory::account().region, "West");
}

TEST_F(LoginFlowTest, ACardWhoseRegionCannotBeReachedLeadsNowhereElse) {
    start();
    LoginMemory::setQuickShO(QuickLoginRecord::GUEST, "Lu Meng", "E2");
    goWest();
    enterGame("zhao@yun.example", "white horse");
    loggedIn();
    restart();
    web.answer("/East.xml", {.status = 500});
    // The guest's card needs East's list, which now fails. The client must report that rather than
    // log the guest in on West, where it stands.
    quickLogin();
    EXPECT_TRUE(reads("login"));
    ASSERT_TRUE(until([this] { return reads("mobile_serverFail"); }));
    EXPECT_FALSE(reads("login"));
    answerWithLists();
    quickLogin();
    // This time the list can be had, but the player goes back before it is there. The late answer
    // may neither change the region nor leave a login pending.
    views().show(); // he does not wait for it
    pass(2'000);
    EXPECT_EQ(where(), "West/W2");
    EXPECT_EQ(LoginTypes::LOGIN_TYPE, 0);
}

TEST_F(LoginFlowTest, AGuestComesBackToHisRegion) {
    start();
    goWest();
    // Stores the guest with the server and, as the current region, West. There is no account in
    // this test that could lead the client back there instead.
    LoginMemory::setQuickShO(QuickLoginRecord::GUEST, "Lu Meng", MobileConfig::curServerName);

    restart();
    quickLogin();
    loggedIn();
    EXPECT_EQ(where(), "West/W2");
}

TEST_F(LoginFlowTest, TheFormComesUpWithTheAccountOfTheLastGame) {
    LoginMemory::setUserShO("Zhang Fei", "E1", "zhang@fei.example", "wine");
    start();
    EXPECT_EQ(screen->account, "zhang@fei.example/wine");
    LoginMemory::setUserShO("Liu Bei", "E1", "liu@bei.example", "peach garden");
    // Showing the start screen again is enough for the form to take up the changed account; no
    // restart is needed.
    views().show();
    EXPECT_EQ(screen->account, "liu@bei.example/peach garden");
}

TEST_F(LoginFlowTest, WhoseDeviceRemembersNoPasswordIsAskedForIt) {
    LoginMemory::setUserShO("Zhang Fei", "E1", "zhang@fei.example", "wine");
    // Takes away the password alone. The name is not kept in the keyring, so the form still opens
    // with it and asks only for the rest.
    keyring.clear();
    start();
    send(NotificationIds::ACCOUNT_LOGIN_BTN);
    EXPECT_EQ(screen->view, PanelIds::MOBILE_LOGIN);
    EXPECT_EQ(screen->account, "zhang@fei.example/");
    EXPECT_TRUE(reads("loginError2"));
}

TEST_F(LoginFlowTest, WhereTheOperatorLogsInAPlayerOnlyChoosesAServer) {
    // This flow is made by the test and works on the same noted screen. It goes straight to the
    // server list instead of the cards.
    const auto flow = make<FixedServerLoginFlow>(screen);
    flow->show();
    ASSERT_TRUE(until([this] { return screen->servers == "E1*,E2"; }));
    EXPECT_EQ(screen->view, PanelIds::MOBILE_SERVER);
    choose(LoginTypes::CALLBACK_SELECTEDSERVER, "E2");
    choose(LoginTypes::CALLBACK_CONFIRMSERVER);
    EXPECT_EQ(MobileConfig::curServerName, "E2");
    // The confirmation does not lead on to a login form; the client connects by itself and sends
    // its first message, which is read next.
    EXPECT_EQ(screen->view, PanelIds::MOBILE_SERVER);
    loggedIn();
    EXPECT_EQ(LoginTypes::LOGIN_TYPE, 0);
    // The fixture closes only the views of its ViewManager, so the test has to close this flow
    // itself.
    flow->close();
}
