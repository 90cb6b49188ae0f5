/*
 * Runs a SocketConnection against local TCP servers and checks framing, dispatch to handlers, the
 * change from port to port and the loss of a link. Bytes reach it over a real socket, where
 * waitFor has to poll for the outcome, or straight through receive, where the result can be
 * checked at once. Handled texts gather in talk->heard and link states and errors in reports;
 * comparing whole lists makes a surplus entry fail too. Timeouts are reached with Loop::advance.
 */
#include "core/net/SocketConnection.h"

#include "runtime/app/Loop.h"
#include "runtime/time/Clock.h"
#include "tests/support/TcpServer.h"
#include "tests/support/WaitFor.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The length in front counts the four header bytes too: an empty body gives 4, "one" gives 7.
Bytes frame(int opcode, std::string_view body) {
    ByteWriter writer;
    writer.writeShort(static_cast<int>(body.size()) + 4).writeShort(opcode).writeUTFBytes(body);
    return writer.bytes();
}

Bytes operator+(Bytes first, const Bytes& second) {
    first.insert(first.end(), second.begin(), second.end());
    return first;
}

// Reads all of its messages as texts.
struct TalkHandlers : MessageHandlerBase {
    TalkHandlers() {
        on(SAY, &TalkHandlers::GC_SAY);
        on(PEEK, &TalkHandlers::GC_PEEK);
        on(GREEDY, &TalkHandlers::GC_GREEDY);
    }
    void GC_SAY(ByteReader& body) { heard.push_back(body.readUTFBytes(body.remaining())); }
    void GC_PEEK(ByteReader& body) { heard.push_back(body.readUTFBytes(1)); }
    // Asks for one byte more than the body has, which makes the reader throw DataError.
    void GC_GREEDY(ByteReader& body) { body.readBytes(body.remaining() + 1); }

    static constexpr int SAY = 5001;
    static constexpr int PEEK = 5002;
    // Negative, so the opcode has to be read as a signed short for this handler to be found.
    static constexpr int GREEDY = -5003;
    std::vector<std::string> heard;
};

class SocketConnectionTest : public testing::Test, public Object {
protected:
    SocketConnectionTest() {
        Clock::hold();
        socket.infoCallBack = {this, [this](const std::string& kind, const std::string& detail) {
                                   if (kind != SocketConnection::MESSAGE)
                                       reports.push_back(kind + detail);
                               }};
        talk = socket.addMessageHandler<TalkHandlers>();
    }
    ~SocketConnectionTest() override { Clock::release(); }

    // Drops the reports made while connecting, so a test sees only what happens on the open link.
    TcpServer::Peer connectTo(TcpServer& server) {
        socket.connect("127.0.0.1", std::to_string(server.port()));
        TcpServer::Peer peer = server.accept();
        EXPECT_TRUE(waitFor([this] { return socket.connected(); }));
        reports.clear();
        return peer;
    }
    // Returns as soon as count texts are there; a surplus shows only when the caller compares the
    // whole list.
    bool hears(size_t count) {
        return waitFor([&] { return talk->heard.size() >= count; });
    }
    static std::string at(const char* kind, const TcpServer& server) {
        return std::string(kind) + " " + std::to_string(server.port());
    }

    SocketConnection socket;
    Ref<TalkHandlers> talk;
    std::vector<std::string> reports;
};

// 7 + 4 + 9 = 20 bytes, so there are 21 places to cut, some of them inside a length field.
const Bytes THREE = frame(TalkHandlers::SAY, "one") + frame(TalkHandlers::SAY, "") + frame(TalkHandlers::SAY, "three");

} // namespace

TEST_F(SocketConnectionTest, PutsFramesTogetherWhereverTheyWereCut) {
    TcpServer server;
    TcpServer::Peer peer = connectTo(server);
    for (size_t cut = 0; cut <= THREE.size(); ++cut) {
        talk->heard.clear();
        const ByteView all(THREE);
        peer.send(all.first(cut));
        // The first call gives false and the second true, so waitFor has to go round at least once
        // before the rest is sent.
        waitFor([arrived = false]() mutable { return std::exchange(arrived, true); }); // a moment for the first part
        peer.send(all.subspan(cut));
        ASSERT_TRUE(hears(3)) << cut;
        EXPECT_THAT(talk->heard, ElementsAre("one", "", "three")) << cut;
    }
    talk->heard.clear();
    for (const uint8_t byte : THREE)
        socket.receive({&byte, 1});
    EXPECT_THAT(talk->heard, ElementsAre("one", "", "three"));
    EXPECT_THAT(reports, IsEmpty());
}

TEST_F(SocketConnectionTest, AHandlerOnlyTouchesItsOwnFrame) {
    // The unread "bc" must not be taken for the next header, and opcode 1, which has no handler,
    // is reported and skipped.
    socket.receive(frame(TalkHandlers::PEEK, "abc") + frame(1, "nobody reads this") + frame(TalkHandlers::SAY, "next"));
    EXPECT_THAT(talk->heard, ElementsAre("a", "next"));
    EXPECT_THAT(reports, ElementsAre("cmdError1"));

    const Bytes broken = frame(TalkHandlers::GREEDY, "");
    // The first broken frame throws out of receive while the two behind it stay buffered.
    EXPECT_THROW(socket.receive(broken + broken + frame(TalkHandlers::SAY, "soon")), DataError);
    EXPECT_EQ(talk->heard.size(), 2u);
    // The loop has to take up the buffered frames by itself, and the second broken one must not
    // hold up "soon".
    Loop::advance(3 * Loop::FRAME); // nothing more arrives
    EXPECT_THAT(talk->heard, ElementsAre("a", "next", "soon"));
}

TEST_F(SocketConnectionTest, ANewLinkBeginsWithANewFrame) {
    TcpServer server;
    for (const bool closedByServer : {true, false}) {
        TcpServer::Peer peer = connectTo(server);
        // The frame is 20,004 bytes long and only 9,000 are sent. If they were kept for the new
        // link, "again" would be swallowed as part of the 11,004 still to come.
        const Bytes half = frame(TalkHandlers::SAY, std::string(20'000, 'x'));
        peer.send(frame(TalkHandlers::SAY, "hello") + Bytes(half.begin(), half.begin() + 9000));
        ASSERT_TRUE(hears(1));
        if (closedByServer) {
            peer.close();
            ASSERT_TRUE(waitFor([this] { return !socket.connected(); }));
            EXPECT_THAT(reports, ElementsAre(at("close", server)));
        } else {
            socket.close();
        }
        TcpServer::Peer next = connectTo(server);
        next.send(frame(TalkHandlers::SAY, "again"));
        ASSERT_TRUE(hears(2));
        EXPECT_THAT(talk->heard, ElementsAre("hello", "again"));
        talk->heard.clear();
    }
}

TEST_F(SocketConnectionTest, AHandlerMayCloseTheLinkOfItsOwnMessage) {
    TcpServer server;
    TcpServer::Peer peer = connectTo(server);
    std::string read;
    socket.setMessageHandler(7, {this, [&](ByteReader& body) {
                                     socket.close();
                                     // The body must stay readable after close, so closing may not
                                     // free the bytes that are being handled.
                                     read = body.readUTFBytes(5);
                                 }});
    peer.send(frame(7, "leave") + frame(TalkHandlers::SAY, "too late") + frame(TalkHandlers::SAY, "much too late"));
    EXPECT_TRUE(waitFor([&] { return !read.empty(); }));
    EXPECT_EQ(read, "leave");
    EXPECT_THAT(peer.receiveToEnd(), IsEmpty());
    EXPECT_THAT(talk->heard, IsEmpty());
    EXPECT_THAT(reports, IsEmpty()) << "closing it oneself is silent";
}

TEST_F(SocketConnectionTest, SendsWholeFramesOrNothing) {
    const Bytes largest(SocketConnection::MAX_BODY, 'x');
    socket.send(3, largest);
    socket.sendBodyOnly(largest);
    EXPECT_THAT(reports, ElementsAre("sendError3", "sendErrorbodyonly"));

    TcpServer server;
    TcpServer::Peer peer = connectTo(server);
    socket.send(1061, {});
    EXPECT_THAT(peer.receive(4), ElementsAre(0, 4, 1061 >> 8, 1061 & 0xFF));
    socket.send(-2, largest);
    // The largest body fills the length field, 65,531 + 4 = 0xFFFF, and opcode -2 goes out as
    // 0xFFFE.
    EXPECT_EQ(peer.receive(4 + largest.size()), Bytes({0xFF, 0xFF, 0xFF, 0xFE}) + largest);
    EXPECT_THAT(reports, IsEmpty());
    socket.send(5, Bytes(SocketConnection::MAX_BODY + 1));
    EXPECT_THAT(reports, ElementsAre("sendError5"));
    socket.sendBodyOnly(Bytes{1, 2});
    // These are the next bytes to reach the peer, so nothing of the oversized frame was sent
    // before them.
    EXPECT_THAT(peer.receive(2), ElementsAre(1, 2));
}

TEST_F(SocketConnectionTest, TriesOnePortAfterTheOther) {
    const TcpServer closed(TcpServer::REFUSES), silent(TcpServer::IGNORES), alsoClosed(TcpServer::REFUSES);
    TcpServer open;
    std::string ports;
    for (const TcpServer* server : std::initializer_list<const TcpServer*>{&closed, &silent, &alsoClosed})
        ports += std::to_string(server->port()) + ", ";
    socket.connect("127.0.0.1", ports + std::to_string(open.port()));
    // connect reports its first port at once, and this send comes before any link is up, hence
    // sendError1 between the two reports on that port.
    socket.send(1, {});
    Loop::advance(9'000);
    EXPECT_THAT(std::exchange(reports, {}),
                ElementsAre(at("link:", closed), "sendError1", at("ioError", closed), at("link:", silent)));
    // Now 11 s in: the silent port was still being tried after 9 s and has to be given up by this
    // time.
    Loop::advance(2'000);
    const TcpServer::Peer peer = open.accept();
    ASSERT_TRUE(waitFor([this] { return socket.connected(); }));
    EXPECT_THAT(reports, ElementsAre(at("ioError", silent), at("link:", alsoClosed), at("ioError", alsoClosed),
                                     at("link:", open), at("connect", open)));
}

TEST_F(SocketConnectionTest, SaysOnceThatNoPortIsLeft) {
    const TcpServer closed(TcpServer::REFUSES);
    socket.connect("127.0.0.1", std::to_string(closed.port()));
    Loop::advance(60'000);
    EXPECT_THAT(reports, ElementsAre(at("link:", closed), at("ioError", closed), "try Port End"));
}

TEST_F(SocketConnectionTest, ClosingEndsAnAttempt) {
    TcpServer server;
    const TcpServer silent(TcpServer::IGNORES);
    for (const std::string& ports :
         {std::to_string(silent.port()) + "," + std::to_string(server.port()), std::to_string(server.port())}) {
        socket.connect("127.0.0.1", ports);
        socket.close();
        Loop::advance(60'000);
        EXPECT_FALSE(socket.connected());
        // The one report is the "link:" from connect. Closing has to stop both the running attempt
        // and the step to the next port.
        EXPECT_EQ(std::exchange(reports, {}).size(), 1u);
    }
}

TEST_F(SocketConnectionTest, ALinkOnWhichNothingIsAnsweredCountsAsClosed) {
    constexpr double PATIENCE = SocketConnection::PATIENCE;
    TcpServer server;
    TcpServer::Peer peer = connectTo(server);
    Loop::advance(2 * PATIENCE); // nobody has asked for anything
    socket.send(1, {});
    Loop::advance(PATIENCE - 1'000);
    peer.send(frame(TalkHandlers::SAY, "at last"));
    ASSERT_TRUE(hears(1));
    // The answer has ended the wait, so twice the patience may pass until something is sent again.
    Loop::advance(2 * PATIENCE);
    EXPECT_TRUE(socket.connected());
    socket.send(1, {});
    // The wait begun by the send goes on when the handler throws, so the link still runs out of
    // patience.
    EXPECT_THROW(socket.receive(frame(TalkHandlers::GREEDY, "")), DataError); // an answer that nobody can read
    Loop::advance(PATIENCE);
    EXPECT_FALSE(socket.connected());
    EXPECT_THAT(reports, ElementsAre(at("close", server)));
}

TEST_F(SocketConnectionTest, ALinkThatHasBeenClosedIsNotLostAfterwards) {
    TcpServer server;
    const TcpServer::Peer peer = connectTo(server);
    socket.setMessageHandler(7, {this, [this](ByteReader& body) {
                                     socket.close();
                                     // The body is empty, so this throws after the link was closed
                                     // and with a send unanswered; neither may lead to a report
                                     // later.
                                     body.readInt();
                                 }});
    socket.send(1, {});
    EXPECT_THROW(socket.receive(frame(7, "")), DataError);
    Loop::advance(2 * SocketConnection::PATIENCE);
    EXPECT_THAT(reports, IsEmpty());
}

TEST_F(SocketConnectionTest, ALinkThatTakesNothingMoreFailsOnce) {
    TcpServer server;
    const TcpServer::Peer peer = connectTo(server);
    // 500 bodies of 65,531 bytes are about 33 MB, and the peer reads none of them. No call may
    // report sendError1, so the failure has to come to light after the loop.
    for (int i = 0; i < 500; ++i)
        socket.send(1, Bytes(SocketConnection::MAX_BODY));
    ASSERT_TRUE(waitFor([this] { return !socket.connected(); }));
    Loop::advance(2 * SocketConnection::PATIENCE);
    EXPECT_THAT(reports, ElementsAre(at("ioError", server), "try Port End"));
}

TEST_F(SocketConnectionTest, NonsenseEndsTheLink) {
    TcpServer server;
    TcpServer::Peer peer = connectTo(server);
    // A length of 3 is less than the header itself, so nobody can tell where the next frame
    // begins; the link is closed and "?" is dropped.
    peer.send(frame(TalkHandlers::SAY, "sense") + Bytes{0, 3, 0, 0} + frame(TalkHandlers::SAY, "?"));
    EXPECT_THAT(peer.receiveToEnd(), IsEmpty());
    EXPECT_THAT(talk->heard, ElementsAre("sense"));
    EXPECT_THAT(reports, ElementsAre(at("close", server)));
}

TEST_F(SocketConnectionTest, TheLaterHandlersWin) {
    // Both sets register the same opcodes, and the second registration replaces the first.
    const Ref<TalkHandlers> second = socket.addMessageHandler<TalkHandlers>();
    socket.receive(THREE);
    EXPECT_THAT(talk->heard, IsEmpty());
    EXPECT_THAT(second->heard, ElementsAre("one", "", "three"));
}
