/*
 * Plays the way from the login screen into the game against the fixture's server, and checks what
 * the client sends, shows and remembers at the stops on it. Many tests let guest() bring a quick
 * login as far as its first request, then answer as the server might: with a token, a role list, a
 * refusal or nothing more. pass() lets time go by for the tests about giving up, and isLoading()
 * tells whether the loading picture is up. Several failures end in a message whose OK brings the
 * login screen back.
 */
#include "core/Host.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/SceneBackground.h"
#include "game/boot/GamePreloader.h"
#include "game/boot/LoadingScreen.h"
#include "game/boot/LoginMessages.h"
#include "game/boot/LoginSessionController.h"
#include "game/boot/LoginTypes.h"
#include "game/config/OpcodeTable.h"
#include "game/features/notices/SystemMessages.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/NetworkFacade.h"
#include "game/frame/ViewManager.h"
#include "runtime/files/Files.h"
#include "tests/game/boot/LoginFixture.h"

#include <gmock/gmock.h>

using testing::HasSubstr;

namespace {

class LoginSessionTest : public LoginFixture {
protected:
    LoginSessionTest() { Host::instance().sendPing = &SystemMessages::CG_PING; }
    // Host and ServerClock outlive the test, so the hook and the running clock are taken away
    // before the next one.
    ~LoginSessionTest() override {
        ServerClock::stop();
        Host::instance().sendPing = nullptr;
    }

    TcpServer::Peer guest() {
        start();
        quickLogin();
        TcpServer::Peer peer = game.accept();
        receive(peer);
        return peer;
    }
    void sendToken(TcpServer::Peer& peer, const std::string& token) {
        answer(peer, OpcodeTable::GC_LOGIN_TOKEN, ByteWriter().writeUTF(token).writeInt(1'700'000'000));
    }
    // Answering keeps the link alive, so that what the tests see is not due to silence: four
    // rounds make two minutes, two make one.
    void answerPings(TcpServer::Peer& peer, int times) { // half a minute each
        for (int i = 0; i < times; ++i) {
            EXPECT_EQ(receive(peer).opcode, OpcodeTable::CG_PING);
            answer(peer, OpcodeTable::GC_PING_REPLY, ByteWriter().writeInt(1'700'000'000));
            pass(30'000);
        }
    }
    bool isLoading() const {
        const auto& all = stage->children();
        return std::any_of(all.begin(), all.end(),
                           [](const auto& child) { return child.template as<LoadingScreen>(); });
    }

    LoginSessionController& session = controllers().player();
};

} // namespace

TEST_F(LoginSessionTest, ATokenOpensTheGameAndTheSecondTimeAtOnce) {
    for (const std::string token : {"first", "second"}) {
        TcpServer::Peer peer = guest();
        sendToken(peer, token);
        EXPECT_TRUE(isLoading()); // until there is a city to be seen
        const Message request = receive(peer);
        EXPECT_EQ(request.opcode, OpcodeTable::CG_START_GAME);
        EXPECT_EQ(ByteReader(request.body).readUTF(), token);
        EXPECT_FALSE(screen->parent());
        EXPECT_EQ(LoginMemory::quick().state, QuickLoginRecord::GUEST);
        EXPECT_EQ(LoginMemory::quick().server, "E1");
        views().enterMainScene();
        EXPECT_FALSE(isLoading());
        views().show();
    }
}

TEST_F(LoginSessionTest, WithoutATokenTheGameDoesNotStart) {
    TcpServer::Peer peer = guest();
    sendToken(peer, "");
    ASSERT_TRUE(until([] { return DebugLogConsole::getLog().find("token error") != std::string::npos; }));
    // Nothing sent is hard to see, so an unrelated message follows. The link keeps the order, and
    // a CG_START_GAME sent before it would be received first.
    NetworkFacade::instance().send(OpcodeTable::CG_TIDY_BAG);
    EXPECT_EQ(receive(peer).opcode, OpcodeTable::CG_TIDY_BAG);
}

TEST_F(LoginSessionTest, WhoIsRefusedOnTheWayIntoTheGameReadsItAndStartsAnew) {
    TcpServer::Peer peer = guest();
    sendToken(peer, "token");
    receive(peer);
    answer(peer, OpcodeTable::GC_LOGIN_ALERT, ByteWriter().writeInt(0).writeUTF("The server is full"));
    EXPECT_TRUE(reads("The server is full"));
    EXPECT_FALSE(isLoading());
    EXPECT_FALSE(screen->parent());
    tapOn("OK");
    EXPECT_TRUE(screen->parent());
}

TEST_F(LoginSessionTest, WhenNoSceneFollowsThePlayerStartsAnew) {
    TcpServer::Peer peer = guest();
    sendToken(peer, "token");
    receive(peer);
    pass(40'000);
    // startGame() begins the wait anew. 80 seconds after the token the client is still loading, as
    // 40 of them have passed since this call; at 46 it gives up.
    session.startGame(); // as if the files had needed so long
    answer(peer, OpcodeTable::GC_PING_REPLY, ByteWriter().writeInt(1'700'000'000));
    pass(40'000);
    EXPECT_TRUE(isLoading());
    EXPECT_FALSE(reads("closeLink"));
    pass(6'000);
    EXPECT_FALSE(isLoading());
    EXPECT_TRUE(reads("closeLink"));
    tapOn("OK");
    EXPECT_TRUE(screen->parent());
}

TEST_F(LoginSessionTest, WhoMissesFilesOfTheGameStartsAnewAndTheyAreFetchedAgain) {
    const std::string tutorial = ResourcePaths::getGameRes().back();
    package.add(tutorial, bytesOf("damaged"));
    TcpServer::Peer peer = guest();
    sendToken(peer, "token");
    // A file that cannot be used is given up between 3 and 6 seconds after the token.
    pass(3'000);
    EXPECT_TRUE(isLoading()) << "he can read what is missing";
    pass(3'000);
    EXPECT_FALSE(isLoading());
    EXPECT_TRUE(reads("loadingError"));
    tapOn("OK");
    EXPECT_TRUE(screen->parent());
    package.add(tutorial, bytesOf("<tutor/>")); // it was only the network
    TcpServer::Peer next = guest();
    sendToken(next, "token");
    EXPECT_EQ(receive(next).opcode, OpcodeTable::CG_START_GAME);
}

TEST_F(LoginSessionTest, AServerThatNeverSaysYesOrNoIsGivenUp) {
    TcpServer::Peer peer = guest();
    // A cookie is neither a yes nor a no and does not end the wait, which is over by 46 seconds.
    // The empty role list further down does end it: 100 seconds bring no message.
    answer(peer, OpcodeTable::GC_LOGIN_COOKIE, ByteWriter().writeUTF("crumbs").writeInt(1).writeByte(0));
    EXPECT_TRUE(reads("login"));
    pass(46'000);
    EXPECT_TRUE(reads("closeLink"));
    tapOn("OK");
    TcpServer::Peer next = guest();
    answer(next, OpcodeTable::GC_ROLE_LIST, ByteWriter().writeShort(0));
    pass(100'000); // to choose a hero takes its time
    EXPECT_FALSE(reads("closeLink"));
}

TEST_F(LoginSessionTest, APortThatRefusesKeepsNobodyOut) {
    const TcpServer first(TcpServer::REFUSES), second(TcpServer::REFUSES);
    std::string ports;
    // Gives a list such as "p1,p2,p3" with two ports that refuse before the one that listens. The
    // login has to reach the third without an error on the screen.
    for (const int port : {first.port(), second.port(), game.port()})
        ports += (ports.empty() ? "" : ",") + std::to_string(port);
    web.answer("/game/config.xml",
               {.body = "<config><server_ip>127.0.0.1</server_ip><server_port>" + ports + "</server_port></config>"});
    start();
    quickLogin();
    TcpServer::Peer peer = game.accept();
    EXPECT_EQ(receive(peer).opcode, OpcodeTable::CG_PLAYER_QUICK_LOGIN);
    EXPECT_FALSE(reads("lognError"));
}

TEST_F(LoginSessionTest, WhoIsInTheGameStaysThere) {
    TcpServer::Peer peer = guest();
    sendToken(peer, "token");
    receive(peer);
    // A scene on the stage ends the wait for the game, so two minutes go by without a message.
    layers->switchScene(make<SceneBackground>());
    answerPings(peer, 4);
    EXPECT_FALSE(reads("closeLink"));
    layers->switchScene(nullptr);
}

TEST_F(LoginSessionTest, AMapThatThePlayerHasOpenedHimselfIsNotYetTheGame) {
    TcpServer::Peer peer = guest();
    sendToken(peer, "token");
    receive(peer);
    const Ref<SceneBackground> map = make<SceneBackground>();
    // With this id the scene does not end the wait, though the pings are answered: one minute is
    // longer than the 46 seconds that the tests above allow.
    map->id = SceneTypeIds::WORLDMAP;
    layers->switchScene(map);
    answerPings(peer, 2);
    EXPECT_TRUE(reads("closeLink"));
    layers->switchScene(nullptr);
}

TEST_F(LoginSessionTest, ALinkThatIsLostWhileTheGameLoadsOpensNoGame) {
    int pings = 0;
    Host::instance().sendPing = {this, [&] { ++pings; }};
    TcpServer::Peer peer = guest();
    // The 13 counts the whole packet: 2 bytes for itself, 2 for the opcode, 2 and 3 for "abc", 4
    // for the number. until() returns as soon as the loading picture is up, so the link is cut
    // while loading is still under way.
    peer.send(ByteWriter().writeShort(13).writeShort(OpcodeTable::GC_LOGIN_TOKEN).writeUTF("abc").writeInt(1));
    ASSERT_TRUE(until([this] { return isLoading(); }));
    NetworkFacade::instance().connectionLost();
    // More than the half minute between pings, so a login that went on regardless would show in
    // the count.
    pass(31'000);
    EXPECT_EQ(LoginMemory::quick().state, QuickLoginRecord::NONE);
    EXPECT_EQ(pings, 0);
    EXPECT_TRUE(reads("closeLink"));
}

TEST_F(LoginSessionTest, TheLoadingPictureStaysBehindAQuestionAlsoWhenAnotherOneWaits) {
    TcpServer::Peer peer = guest();
    peer.send(ByteWriter().writeShort(13).writeShort(OpcodeTable::GC_LOGIN_TOKEN).writeUTF("abc").writeInt(1));
    ASSERT_TRUE(until([this] { return isLoading(); }));
    GamePreloader::instance().giveWay();
    AlertDialog::confirm("something is missing");
    NetworkFacade::instance().connectionLost();
    EXPECT_TRUE(reads("something is missing"));
    // The second message has to wait behind the first. Child 0 of the prompt layer is the lowest,
    // so the picture lies under the question.
    EXPECT_TRUE(dynamic_cast<LoadingScreen*>(StageLayers::prompt().childAt(0)));
}

TEST_F(LoginSessionTest, APlayerWithoutARoleMakesOne) {
    TcpServer::Peer peer = guest();
    answer(peer, OpcodeTable::GC_ROLE_LIST, ByteWriter().writeShort(0));
    EXPECT_TRUE(session.isNewRole);
    EXPECT_FALSE(screen->parent());
    session.clear();
    EXPECT_FALSE(session.isNewRole);
}

TEST_F(LoginSessionTest, TheRoleOfTheLastPlayerIsNotWrittenIntoTheNextAccount) {
    PlayerPropertyController& player = controllers().playerProps();
    // Left from another player, and not to be taken for the hero of the account that logs in next.
    player.playerBrief.name = "Lu Bu";
    start();
    enterGame("diao@chan.example", "moonlight");
    TcpServer::Peer peer = game.accept();
    receive(peer);
    sendToken(peer, "token");
    receive(peer);
    // The account is remembered once the game starts, with its server, but its hero's name stays
    // empty until GC_PLAYER_INFO brings it.
    EXPECT_EQ(LoginMemory::account().username, "");
    EXPECT_EQ(LoginMemory::account().server, "E1");
    ByteWriter info; // of the role: its id, level, job, name and pictures, and no properties
    info.writeInt(0).writeInt(7).writeInt(1).writeInt(1).writeUTF("Diao Chan").writeUTF("").writeUTF("");
    answer(peer, OpcodeTable::GC_PLAYER_INFO, info.writeShort(0).writeShort(0));
    EXPECT_EQ(LoginMemory::account().username, "Diao Chan");
    player.clear();

    enterGame("lu@bu.example", "red hare");
    EXPECT_EQ(LoginMemory::account().username, "");
}

TEST_F(LoginSessionTest, AGuestWhoGotAnAccountStaysBound) {
    EXPECT_TRUE(LoginTypes::bindType());
    TcpServer::Peer peer = guest();
    session.showRoleOnLogin("Huang Zhong");
    EXPECT_FALSE(LoginTypes::bindType());
    // This answer counts after CG_BIND_ACCOUNT has been sent, not before: here the guest stays a
    // guest, while the same eight bytes further down make him bound.
    answer(peer, OpcodeTable::GC_BIND_ACCOUNT_OK, Bytes(8));
    EXPECT_FALSE(LoginTypes::bindType()) << "he has not asked for an account, and would not get in any more";
    LoginMessages::CG_BIND_ACCOUNT("huang@zhong.example", "old but strong");
    const Message request = receive(peer);
    EXPECT_EQ(request.opcode, OpcodeTable::CG_BIND_ACCOUNT);
    EXPECT_EQ(ByteReader(request.body).readUTF(), "huang@zhong.example");
    answer(peer, OpcodeTable::GC_BIND_ACCOUNT_OK, Bytes(8));
    EXPECT_EQ(LoginMemory::quick().state, QuickLoginRecord::BOUND);
    EXPECT_EQ(LoginMemory::account().server, "E1");
    // Showing the role again renews the name but must not turn a bound record back into a guest.
    session.showRoleOnLogin("Huang Zhong");
    EXPECT_EQ(LoginMemory::quick().state, QuickLoginRecord::BOUND);
    EXPECT_EQ(LoginMemory::quick().name, "Huang Zhong");
    EXPECT_THAT(textOf(*Files::read(Files::folders().storage + "/objects.db")), HasSubstr("Huang Zhong"))
        << "he is there after a restart too";
    EXPECT_TRUE(LoginTypes::bindType());

    TcpServer::Peer next = guest();
    // A new quick login does replace it, since this hero has no account yet.
    session.showRoleOnLogin("Wei Yan");
    EXPECT_EQ(LoginMemory::quick().state, QuickLoginRecord::GUEST) << "he would not get in any more";
}
