/*
 * Runs a link against a local server and compares which reports it makes, how often and in which
 * order. The fixture turns the link's callbacks into one list of event names and gathers the
 * received bytes apart from it. The clock is held, so a time-out comes only when a test advances
 * it, while socket events are real and have to be waited for. A test can also set a reaction that
 * runs inside a chosen report.
 */
#include "runtime/net/TcpLink.h"

#include "runtime/app/Loop.h"
#include "runtime/net/Network.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"
#include "tests/support/TcpServer.h"
#include "tests/support/WaitFor.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The same seed gives the same bytes, so a test can compute the expected data anew instead of
// keeping it. The multiplication is meant to wrap at 32 bits, and the top byte is taken because
// the low bits of such a generator repeat after a short while.
Bytes someBytes(size_t count, uint32_t seed = 1) {
    Bytes bytes(count);
    for (uint8_t& byte : bytes)
        byte = static_cast<uint8_t>((seed = seed * 1'664'525 + 1'013'904'223) >> 24);
    return bytes;
}

// A link, and what it has reported, with all received bytes together.
class TcpLinkTest : public testing::Test {
protected:
    TcpLinkTest() {
        Clock::hold();
        newLink();
    }
    ~TcpLinkTest() override { Clock::release(); }

    // Replaces the link and forgets what the former one reported, so one test can go through
    // several cases. A reaction that has been set stays in force.
    void newLink() {
        link = std::make_unique<TcpLink>();
        events.clear();
        received.clear();
        link->connected = [this] { tell("connected"); };
        link->received = [this](ByteView bytes) {
            received.insert(received.end(), bytes.begin(), bytes.end());
            tell("received");
        };
        link->closed = [this] { tell("closed"); };
        link->failed = [this](const std::string&) { tell("failed"); };
        link->refused = [this](const std::string&) { tell("refused"); };
    }

    void tell(const std::string& event) {
        // TCP may deliver the same data in any number of pieces, so neighbouring "received" events
        // count as one. Other events are listed each time: received, received, closed, closed
        // becomes received, closed, closed, and a doubled end shows.
        if (events.empty() || event != "received" || events.back() != event)
            events.push_back(event);
        // The reaction comes after the event is noted, since it may throw or destroy the link.
        if (event == reactTo)
            react();
    }

    TcpServer::Peer connectTo(TcpServer& server) {
        link->connect("127.0.0.1", server.port());
        TcpServer::Peer peer = server.accept();
        // Accepting proves only the server's side; the link learns of the connection when its own
        // events are handled.
        EXPECT_TRUE(waitFor([&] { return link->isConnected(); }));
        return peer;
    }

    // Whatever could still be reported gets time for it.
    void settle() {
        // Five minutes pass on the held clock, with due timers and the network served after each,
        // so late or repeated reports turn up before a test compares the list.
        for (int i = 0; i < 5; ++i) {
            Clock::advance(60'000);
            Timer::runDue();
            Network::wait(1);
        }
    }

    std::unique_ptr<TcpLink> link;
    std::vector<std::string> events;
    Bytes received;
    std::string reactTo;
    std::function<void()> react;
};

} // namespace

TEST_F(TcpLinkTest, CarriesALargeFrameThatComesBackByteByByte) {
    TcpServer server;
    TcpServer::Peer peer = connectTo(server);
    const Bytes frame = someBytes(60'000);
    link->send(frame);
    for (const uint8_t byte : peer.receive(frame.size()))
        peer.send({&byte, 1});
    EXPECT_TRUE(waitFor([&] { return received.size() >= frame.size(); }));
    EXPECT_EQ(received, frame);
}

TEST_F(TcpLinkTest, ReportsEachEndOnceAndAfterAllThatHasArrived) {
    // A server that closes and one that only stops sending have to look alike to the link: all
    // 100,000 bytes first, then a single "closed".
    const std::pair<const char*, void (TcpServer::Peer::*)()> ends[] = {{"closed", &TcpServer::Peer::close},
                                                                        {"half closed", &TcpServer::Peer::endSending}};
    for (const auto& [name, end] : ends) {
        SCOPED_TRACE(name);
        newLink();
        TcpServer server;
        TcpServer::Peer peer = connectTo(server);
        peer.send(someBytes(100'000));
        (peer.*end)();
        EXPECT_TRUE(waitFor([&] { return !link->isConnected(); }));
        settle();
        EXPECT_THAT(events, ElementsAre("connected", "received", "closed"));
        EXPECT_EQ(received, someBytes(100'000));
    }
}

TEST_F(TcpLinkTest, ReportsAServerThatDiesWhileTheLinkSends) {
    TcpServer server;
    TcpServer::Peer peer = connectTo(server);
    link->send(someBytes(1'000'000));
    peer.reset();
    // This call may meet the broken connection itself. The report still has to wait for the loop,
    // or the caller could be called back in the middle of its own send.
    link->send(someBytes(10));
    EXPECT_THAT(events, ElementsAre("connected")); // not from inside `send`
    settle();
    EXPECT_THAT(events, ElementsAre("connected", "closed"));
}

TEST_F(TcpLinkTest, FailsOnceWhenNoConnectionComesAbout) {
    const TcpServer refusing(TcpServer::REFUSES);
    // Apart from the refusing server, these can't be connected to at all. Port 70,000 is beyond
    // 65,535 and must not be cut to 16 bits, which would make it 4,464. The same link serves all
    // addresses, so a failure has to leave it fit for another attempt.
    const std::pair<std::string, int> addresses[] = {
        {"127.0.0.1", refusing.port()}, {"127.0.0.1", 0}, {"127.0.0.1", 70'000}, {"no host", 80}, {"", 80}};
    for (const auto& [host, port] : addresses) {
        SCOPED_TRACE(host + ":" + std::to_string(port));
        link->connect(host, port);
        // Even an address that is plainly wrong is not reported from inside connect.
        EXPECT_THAT(events, IsEmpty());
        EXPECT_TRUE(waitFor([&] { return !events.empty(); })); // long before the time-out
        settle();
        EXPECT_THAT(events, ElementsAre("failed"));
        events.clear();
    }
}

TEST_F(TcpLinkTest, GivesUpAnAttemptAfterItsTime) {
    const TcpServer ignoring(TcpServer::IGNORES);
    link->connect("127.0.0.1", ignoring.port(), 10'000);
    Network::wait(20);
    // One millisecond short of the limit the attempt must still be alive; the one added below
    // makes it exactly 10,000.
    Clock::advance(9'999);
    Timer::runDue();
    EXPECT_THAT(events, IsEmpty());
    EXPECT_TRUE(Network::busy());
    Clock::advance(1);
    Timer::runDue();
    settle();
    EXPECT_THAT(events, ElementsAre("failed"));
    EXPECT_FALSE(Network::busy());
}

TEST_F(TcpLinkTest, KeepsTheOrderWhileTheServerDoesNotReadAndFailsWhenTooMuchWaits) {
    TcpServer server;
    TcpServer::Peer peer = connectTo(server);
    const Bytes frame = someBytes(60'000);
    // 60 frames are 3.6 million bytes sent before the server reads any, and they must all be kept.
    // The 200 frames further down are 12 million, which is more than may wait.
    for (int i = 0; i < 60; ++i)
        link->send(frame);
    for (int i = 0; i < 60; ++i)
        ASSERT_EQ(peer.receive(frame.size()), frame) << i;

    Bytes sent;
    for (uint32_t i = 0; i < 200; ++i) {
        // A seed for each frame makes the frames differ, so one that is lost or swapped is
        // noticed.
        const Bytes next = someBytes(60'000, i);
        sent.insert(sent.end(), next.begin(), next.end());
        link->send(next);
    }
    EXPECT_THAT(events, ElementsAre("connected")); // not from inside `send`
    settle();
    EXPECT_THAT(events, ElementsAre("connected", "failed"));
    const Bytes rest = peer.receiveToEnd();
    EXPECT_LT(rest.size(), sent.size());
    EXPECT_TRUE(std::equal(rest.begin(), rest.end(), sent.begin())); // nothing is left out before the end
}

TEST_F(TcpLinkTest, IsSilentAboutItsOwnClose) {
    TcpServer server;
    TcpServer::Peer peer = connectTo(server);
    // These bytes may already have reached the socket when the link closes, and must not be
    // reported any more.
    peer.send(someBytes(10));
    link->close();
    EXPECT_FALSE(link->isConnected());
    link->send(someBytes(10));
    EXPECT_THAT(peer.receiveToEnd(), IsEmpty());
    // An attempt that is closed at once reports neither success nor failure.
    link->connect("127.0.0.1", server.port());
    link->close();
    settle();
    EXPECT_THAT(events, ElementsAre("connected"));
}

TEST_F(TcpLinkTest, EndsForTheServerAlsoWhileAnotherProgramRuns) {
    TcpServer server;
    TcpServer::Peer peer = connectTo(server);
    // A child process inherits open descriptors unless they are marked otherwise. If this one held
    // the socket, the connection would outlive the link's close, and receiveToEnd would wait for a
    // program that runs until pclose.
    std::FILE* other = ::popen("cat", "w"); // started by the client, as a browser may be
    link->close();
    EXPECT_THAT(peer.receiveToEnd(), IsEmpty());
    ::pclose(other);
}

TEST_F(TcpLinkTest, GoesOnWhenAReceiverFails) {
    std::string error;
    Loop::setErrorHandler([&](const std::exception& thrown) { error = thrown.what(); });
    TcpServer server;
    TcpServer::Peer peer = connectTo(server);
    reactTo = "received";
    react = [&] {
        // Cleared before the throw, so only the first message fails and the second shows that the
        // link still receives.
        reactTo.clear();
        throw DataError("a bad message");
    };
    peer.send(someBytes(10));
    EXPECT_TRUE(waitFor([&] { return received.size() == 10; }));
    peer.send(someBytes(10));
    EXPECT_TRUE(waitFor([&] { return received.size() == 20; }));
    EXPECT_EQ(error, "a bad message");
    // The handler refers to a local variable, so it must not outlive this test.
    Loop::setErrorHandler(nullptr);
}

TEST_F(TcpLinkTest, MayBeClosedOrDestroyedByItsOwnReports) {
    for (const std::string event : {"connected", "received", "closed", "failed"})
        for (const bool destroy : {false, true}) {
            SCOPED_TRACE(event + (destroy ? ", destroyed" : ", closed"));
            newLink();
            reactTo = event;
            // Runs inside the link's own callback, so the link may be gone when the callback
            // returns.
            react = [&] { destroy ? link.reset() : link->close(); };
            TcpServer server(event == "failed" ? TcpServer::REFUSES : TcpServer::ACCEPTS);
            link->connect("127.0.0.1", server.port());
            if (event != "failed") {
                TcpServer::Peer peer = server.accept();
                // The server sends and closes in every case but "failed". A link closed from
                // "connected" would thus have more to report if it went on, and the last event
                // would no longer be the chosen one.
                peer.send(someBytes(10));
                peer.close();
            }
            EXPECT_TRUE(waitFor([&] { return !events.empty() && events.back() == event; }));
            settle();
            EXPECT_EQ(events.back(), event);
        }
}

TEST_F(TcpLinkTest, ConnectsAgainFromTheReportOfItsEnd) {
    TcpServer server;
    TcpServer::Peer first = connectTo(server);
    reactTo = "closed";
    // For this the link must have let go of its old connection before it reports the end.
    react = [&] { link->connect("127.0.0.1", server.port()); };
    first.close();
    TcpServer::Peer second = server.accept();
    second.send(someBytes(5));
    EXPECT_TRUE(waitFor([&] { return received.size() == 5; }));
    EXPECT_THAT(events, ElementsAre("connected", "closed", "connected", "received"));
}
