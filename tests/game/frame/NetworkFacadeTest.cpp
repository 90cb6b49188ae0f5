/*
 * Runs the network facade against small TCP servers on the local machine and watches what the
 * player reads, what arrives at the other end and what the log says. The fixture points the shared
 * views at its own layers before it starts the facade, and closes the link afterwards, since both
 * outlive a test. Time moves only as the tests advance the loop, so replies, retries and dialogs
 * appear during pass() or comesToRead(). Messages in both directions start with a length and an
 * opcode of two bytes each.
 */
#include "game/frame/NetworkFacade.h"

#include "core/log/DebugLogConsole.h"
#include "core/net/SocketConnection.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/WindowPanel.h"
#include "game/boot/LoginFlowView.h"
#include "game/config/OpcodeTable.h"
#include "game/frame/ViewManager.h"
#include "runtime/app/Loop.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"
#include "tests/support/TcpServer.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::Not;

namespace {

// A feature window in its smallest form. The panel knows its view through setOwnerView(), so that
// a test can see whether the way back to the start screen takes open windows away.
struct Shop : IView {
    Shop() {
        window->panelId = 1;
        window->setOwnerView(this);
    }
    void show() override { window->show(); }
    void close() override { window->hide(); }
    void clear() override {}
    const Ref<WindowPanel> window = make<WindowPanel>();
};

class NetworkFacadeTest : public LayersFixture {
protected:
    NetworkFacadeTest() {
        Resources::addPicture("component_btn_up1", 120, 40);
        views().stageLayers = layers;
        ResourceStore::USE_REGIONLIST_VERION = true; // nothing is loaded on the way to the start screen
        link.init();
    }
    ~NetworkFacadeTest() override {
        link.close();
        views().login().close();
    }

    TcpServer::Peer connect() {
        link.connect("127.0.0.1", std::to_string(server.port()));
        TcpServer::Peer peer = server.accept();
        // The length counts its own two bytes, so two fewer are still to come. Reading the whole
        // login request here lets the tests find their own message at the start of the next
        // receive().
        const Bytes length = peer.receive(2); // the login request
        peer.receive(static_cast<size_t>(ByteReader(length).readUnsignedShort() - 2));
        return peer;
    }
    bool comesToRead(const std::string& text) {
        // Gives up after five seconds of loop time and then returns false, which the callers turn
        // into a failed assertion.
        return Loop::advanceUntil({this, [this, text] { return reads(text); }}, 5'000);
    }

    const Resources resources{"<alertui.content w='600' h='30'/><alertui.cancelBtn y='150'/>",
                              "<closeLink text='The link is lost'/><lognError text='No server'/>"
                              "<alertConfirm text='OK'/>"};
    NetworkFacade& link = NetworkFacade::instance();
    TcpServer server;
};

} // namespace

TEST_F(NetworkFacadeTest, ALostLinkLeadsToTheStartScreenAndTheNextLoginWorks) {
    const auto shop = make<Shop>();
    shop->show();
    {
        TcpServer::Peer peer = connect();
        link.send(OpcodeTable::CG_TIDY_BAG, Bytes{7});
        // Length 5 is two bytes of length, two of opcode and one of body. The opcode goes high
        // byte first: 1017 is 3 * 256 + 249.
        EXPECT_EQ(peer.receive(5), (Bytes{0, 5, 1017 >> 8, 1017 & 0xFF, 7}));
        AlertDialog::askshow("Buy it?"); // nobody would hear the answer
    }
    // The peer went out of scope with the block above, which ended the connection from the
    // server's side.
    ASSERT_TRUE(comesToRead("The link is lost"));
    // The open shop and the unanswered question must both be gone, or they would lie over the
    // start screen.
    EXPECT_FALSE(shop->window->parent());
    tapOn("OK");
    EXPECT_FALSE(reads("The link is lost"));

    // A second login over the same facade shows that nothing of the lost link is left in its way.
    // A message without a body has length 4.
    TcpServer::Peer peer = connect();
    link.send(OpcodeTable::CG_TIDY_BAG);
    EXPECT_EQ(peer.receive(4), (Bytes{0, 4, 1017 >> 8, 1017 & 0xFF}));
}

TEST_F(NetworkFacadeTest, FeaturesHearTheirMessagesBeforeTheyHaveAWindow) {
    TcpServer::Peer peer = connect();
    DebugLogConsole::setDebugMode(true);
    for (const auto& [opcode, size] :
         {std::pair(OpcodeTable::GC_BAG_ITEM_REMOVE, 11), std::pair(OpcodeTable::GC_PET_REMOVED, 8),
          std::pair(OpcodeTable::GC_DAILY_COUNTER_LIST, 2)}) {
        // The 4 stands for the length and the opcode themselves, so a body of 11 bytes is
        // announced as 15. The bodies are all zeros, enough for a handler to read its fields.
        peer.send(ByteWriter().writeShort(size + 4).writeShort(opcode).writeBytes(Bytes(size_t(size))));
        pass(100);
        EXPECT_THAT(DebugLogConsole::getLog(),
                    HasSubstr("Rev:" + std::string(SocketConnection::MESSAGE) + ":" + std::to_string(opcode)));
    }
    DebugLogConsole::setDebugMode(false);
}

TEST_F(NetworkFacadeTest, ThePlayerHearsOfPortsThatFailWhenNoneIsLeft) {
    const TcpServer silent(TcpServer::IGNORES), refusing(TcpServer::REFUSES);
    link.connect("127.0.0.1", std::to_string(refusing.port()) + "," + std::to_string(silent.port()));
    pass(9'000);
    // The refusing port comes first and the silent one has to run out of time, so after nine
    // seconds there is still hope and no message. It must come within the five seconds that
    // follow.
    EXPECT_FALSE(reads("No server"));
    ASSERT_TRUE(comesToRead("No server"));
    tapOn("OK");
    // Once confirmed, the message must not return through some retry that is still running.
    pass(30'000);
    EXPECT_FALSE(reads("No server"));
}

TEST_F(NetworkFacadeTest, TheWayBackEndsAnAttemptToConnect) {
    const TcpServer silent(TcpServer::IGNORES);
    link.connect("127.0.0.1", std::to_string(silent.port()) + "," + std::to_string(server.port()));
    pass(1'000);
    // Going back while the silent port is still being waited for must drop the rest of the list
    // too. Thirty seconds are more than that port needs to fail, so the second port would have
    // shown up in the log by then.
    views().show();
    pass(30'000);
    EXPECT_THAT(DebugLogConsole::getLog(), Not(HasSubstr("Port:link:: " + std::to_string(server.port()))));
}

TEST_F(NetworkFacadeTest, WhatIsSentWithoutALinkIsLogged) {
    link.send(OpcodeTable::CG_START_GAME);
    EXPECT_THAT(DebugLogConsole::getLog(), HasSubstr("Net:sendError:1004"));
}
