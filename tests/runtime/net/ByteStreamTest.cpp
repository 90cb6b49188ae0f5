/*
 * Checks how a ByteStream loads from http addresses and files, and that it ends in one report,
 * done or failed, unless it is stopped or destroyed. Loading turns the callbacks of a stream into
 * one text that the tests wait for and compare, and can run a reaction from inside a callback. The
 * servers run on this machine and are told per path how to answer or misbehave. The fixture holds
 * the clock, so the allowed idle time passes only when a test advances it.
 */
#include "runtime/net/ByteStream.h"

#include "runtime/app/Loop.h"
#include "runtime/files/Files.h"
#include "runtime/net/Network.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"
#include "tests/support/HttpServer.h"
#include "tests/support/TcpServer.h"
#include "tests/support/WaitFor.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

// A stream, and how its last load has ended: "done: ..." or "failed: ...".
class Loading {
public:
    // The callbacks keep the address of this object, so a Loading must not be moved or copied
    // elsewhere after it was made.
    Loading() {
        stream->progress = [this](size_t loaded, size_t of) {
            total = of;
            tell("progress " + std::to_string(loaded));
        };
        stream->done = [this](Bytes& bytes) { tell("done: " + textOf(bytes)); };
        stream->failed = [this](const std::string& reason) { tell("failed: " + reason); };
    }

    std::string load(const std::string& url, const ByteStream::Options& options = {}) {
        // The last result has to go first, or the wait below would end at once with the old one.
        end.clear();
        stream->load(url, options);
        EXPECT_TRUE(stream->loading());
        EXPECT_EQ(end, ""); // nothing from inside `load`
        EXPECT_TRUE(waitFor([&] { return !end.empty(); }));
        EXPECT_FALSE(stream->loading());
        return end;
    }

    // Progress is only counted, while done and failed set the end, before the reaction runs. The
    // reaction comes last because it may stop, reload or destroy the stream; nothing of the stream
    // is touched after it.
    void tell(const std::string& event) {
        if (event.starts_with("progress"))
            ++reports;
        else
            end = event;
        // Without the first check an empty reactTo would match, since each text starts with the
        // empty one.
        if (!reactTo.empty() && event.starts_with(reactTo))
            react();
    }

    // Held by pointer so that a reaction can destroy the stream while the Loading and its reaction
    // live on.
    std::unique_ptr<ByteStream> stream = std::make_unique<ByteStream>();
    std::string end;
    size_t total = 0;
    int reports = 0;
    std::string reactTo;
    std::function<void()> react;
};

class ByteStreamTest : public testing::Test {
protected:
    ByteStreamTest() { Clock::hold(); }
    ~ByteStreamTest() override { Clock::release(); }

    HttpServer server;
    Loading loading;
};

using Answer = HttpServer::Answer;

} // namespace

TEST_F(ByteStreamTest, ReadsWhateverFormAGoodAnswerHas) {
    // 5,000 times "a"
    const std::string packed("\x1f\x8b\x08\x00\x00\x00\x00\x00\x02\x03\xed\xc1\x31\x01\x00\x00\x00\xc2\xa0\xac\xeb\x5f"
                             "\xc2\x14\x7e\x40\x01\x00\x00\x00\x00\x6f\x03\x76\x59\xf4\x4c\x88\x13\x00\x00",
                             41);
    struct Case {
        const char* name;
        Answer answer;
        std::string body;
        size_t total;
    };
    // The last number is the total reported with the progress. It is 0 when the server announces
    // no length, and for the compressed answer 41, the packed size, although 5000 bytes come out.
    // An answer longer than announced is cut: "hello" with a length of 4 gives "hell".
    const Case cases[] = {
        {"plain", {.body = "hello"}, "hello", 5},
        {"byte by byte", {.body = std::string(300, 'b'), .piece = 1}, std::string(300, 'b'), 300},
        {"without a length", {.body = "hello", .announced = HttpServer::NONE}, "hello", 0},
        {"longer than announced", {.body = "hello", .announced = 4}, "hell", 4},
        {"compressed", {.body = packed, .headers = {"Content-Encoding: gzip"}}, std::string(5000, 'a'), 41},
        {"large", {.body = std::string(3'000'000, 'c')}, std::string(3'000'000, 'c'), 3'000'000},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(each.name);
        // The server is given the path alone; the query in the address does not change which
        // answer is found.
        server.answer("/it", each.answer);
        EXPECT_EQ(loading.load(server.url("/it?t=1")), "done: " + each.body);
        EXPECT_EQ(loading.total, each.total);
        EXPECT_EQ(loading.stream->status(), 200);
    }
    server.answer("/empty", {});
    EXPECT_EQ(loading.load(server.url("/empty")), "done: ");
    EXPECT_EQ(server.requests().back().path, "/empty");
}

TEST_F(ByteStreamTest, FailsOnEveryBadAnswerWithoutTellingTheAddress) {
    const std::string body(1000, 'x');
    const TcpServer refusing(TcpServer::REFUSES);
    // The number is the status expected after the failure. It stays 200 when only the body went
    // wrong, 302 when a redirect is not followed to an end, and 0 when no answer came at all.
    const std::tuple<const char*, Answer, int> cases[] = {
        {"missing", {.body = "sorry", .status = 404}, 404},
        {"broken server", {.status = 500}, 500},
        {"cut off", {.body = body, .stopAfter = 500}, 200},
        {"shorter than announced", {.body = body, .announced = 1001}, 200},
        {"closed without an answer", {.stopAfter = 0}, 0},
        {"larger than allowed", {.body = std::string(2001, 'x')}, 200},
        {"larger than allowed, without a length", {.body = std::string(2001, 'x'), .announced = HttpServer::NONE}, 200},
        {"endless redirects", {.status = 302, .headers = {"Location: /it"}}, 302},
        {"redirect to a file", {.status = 302, .headers = {"Location: file:///etc/hostname"}}, 302},
    };
    for (const auto& [name, answer, status] : cases) {
        SCOPED_TRACE(name);
        server.answer("/it", answer);
        // 2001 bytes are one more than allowed, with or without an announced length. The token in
        // the query and the address of the server must not appear in the reason, so it can be
        // logged or shown.
        const std::string end = loading.load(server.url("/it?token=secret"), {.mostBytes = 2000});
        EXPECT_THAT(end, HasSubstr("failed: "));
        EXPECT_THAT(end, Not(HasSubstr("secret")));
        EXPECT_THAT(end, Not(HasSubstr("127.0.0.1")));
        EXPECT_EQ(loading.stream->status(), status);
    }
    // Here no answer can come: a port that refuses, a host with a blank, a scheme that is not
    // served and an address without a host.
    for (const std::string& url :
         {"http://127.0.0.1:" + std::to_string(refusing.port()), std::string("http://no host/"),
          std::string("ftp://127.0.0.1/x"), std::string("http://")})
        EXPECT_THAT(loading.load(url), HasSubstr("failed: ")) << url;
}

TEST_F(ByteStreamTest, GivesUpOnASilentServerButNotOnASlowOne) {
    server.answer("/silent", {.stopAfter = 0, .hangs = true});
    server.answer("/half", {.body = std::string(1000, 'x'), .stopAfter = 500, .hangs = true});
    for (const char* path : {"/silent", "/half"}) {
        SCOPED_TRACE(path);
        loading.end.clear();
        loading.reports = 0;
        loading.stream->load(server.url(path), {.idleMilliseconds = 5000});
        const size_t asked = server.requests().size();
        EXPECT_TRUE(waitFor([&] { return server.requests().size() > asked || loading.reports > 0; }));
        // Lets in what the server has already sent. A part arriving after the clock was moved
        // would start the idle time again and spoil the count below.
        for (int i = 0; i < 10; ++i)
            Network::wait(1);
        // At 4999 of 5000 milliseconds the load still has to run, and one more ends it. Moving the
        // clock does not fire timers by itself here, so runDue follows each step.
        Clock::advance(4999);
        Timer::runDue();
        EXPECT_EQ(loading.end, "");
        Clock::advance(1);
        Timer::runDue();
        EXPECT_THAT(loading.end, HasSubstr("failed: "));
    }

    server.answer("/slow", {.body = std::string(100, 'x'), .piece = 20, .pause = 5});
    loading.reactTo = "progress";
    // Each report moves the clock by 4000 milliseconds, less than the 5000 allowed. With at least
    // three reports 12,000 pass in all, so the load succeeds only if the time counts from the last
    // bytes and not from the start.
    loading.react = [] { Clock::advance(4000); };
    EXPECT_EQ(loading.load(server.url("/slow"), {.idleMilliseconds = 5000}), "done: " + std::string(100, 'x'));
    EXPECT_GT(loading.reports, 2);
}

TEST_F(ByteStreamTest, AsksForAPart) {
    server.answer("/patch", {.body = "0123456789"});
    // Both ends of a range belong to it: 2-5 gives four bytes. A range that runs past the end is
    // shortened, 8-10 gives "89", but one that begins behind the last byte, 10-12, fails.
    EXPECT_EQ(loading.load(server.url("/patch"), {.range = "bytes=2-5"}), "done: 2345");
    EXPECT_EQ(loading.stream->status(), 206);
    EXPECT_EQ(server.requests().back().headers.at("range"), "bytes=2-5");
    EXPECT_EQ(loading.load(server.url("/patch"), {.range = "bytes=8-10"}), "done: 89");
    EXPECT_THAT(loading.load(server.url("/patch"), {.range = "bytes=10-12"}), HasSubstr("failed: "));
    // A server that ignores ranges sends everything, and the load still counts as done. Only the
    // status, 200 and not 206, tells the caller that this is the whole content.
    server.answer("/patch", {.body = "0123456789", .ranges = false});
    EXPECT_EQ(loading.load(server.url("/patch"), {.range = "bytes=2-5"}), "done: 0123456789");
    EXPECT_EQ(loading.stream->status(), 200);
}

TEST_F(ByteStreamTest, FollowsRedirectsAndKeepsCookiesOnlyWhereWanted) {
    server.answer("/login", {.status = 302, .headers = {"Location: /in?a=1", "Set-Cookie: session=7"}});
    server.answer("/in", {.body = "welcome"});
    // Without cookies, the one set by the redirect is not even sent to the page it leads to.
    EXPECT_EQ(loading.load(server.url("/login"), {.cookies = false}), "done: welcome");
    EXPECT_EQ(server.requests().back().headers.count("cookie"), 0U);
    EXPECT_EQ(loading.load(server.url("/login")), "done: welcome");
    EXPECT_EQ(server.requests().back().query, "a=1");
    EXPECT_EQ(server.requests().back().headers["cookie"], "session=7");
    // A new stream sends the cookie that another one has received, so cookies are shared between
    // streams; the option keeps a single load out of that.
    Loading().load(server.url("/in"), {.cookies = false});
    EXPECT_EQ(server.requests().back().headers.count("cookie"), 0U);
    Loading().load(server.url("/in"));
    EXPECT_EQ(server.requests().back().headers["cookie"], "session=7");
}

TEST_F(ByteStreamTest, ReadsFilesWithoutTheirQuery) {
    // The blank in the name makes sure that the address made by urlOf leads back to the same file.
    const std::string path = Files::folders().temporary + "/stream test.txt";
    ASSERT_TRUE(Files::write(path, bytesOf("from a file")));
    EXPECT_EQ(loading.load(Files::urlOf(path) + "?t=12"), "done: from a file");
    EXPECT_EQ(loading.total, 11U);
    // Files have no status of their own: a file that was read gives 200, and one that is missing
    // 0. The limit on the size holds for them too, 10 being one less than the 11 bytes here.
    EXPECT_EQ(loading.stream->status(), 200);
    EXPECT_THAT(loading.load(Files::urlOf(path), {.mostBytes = 10}), HasSubstr("failed: "));
    Files::remove(path);
    EXPECT_THAT(loading.load(Files::urlOf(path)), HasSubstr("failed: "));
    EXPECT_EQ(loading.stream->status(), 0);
    EXPECT_THAT(loading.load("assets/missing.xml?t=1"), HasSubstr("failed: "));
}

TEST_F(ByteStreamTest, LoadsTwoHundredAtOnce) {
    // The elements are made in place and the vector does not grow afterwards, so the addresses in
    // their callbacks stay right.
    std::vector<Loading> all(200);
    for (size_t i = 0; i < all.size(); ++i) {
        const std::string path = "/" + std::to_string(i);
        // Each body has its own length and ends with its own path, so bytes that reach the wrong
        // stream would show. The longer ones come in up to three pieces, which mixes the loads.
        server.answer(path, {.body = std::string(i * 100, 'x') + path, .piece = 7000});
        all[i].stream->load(server.url(path));
    }
    EXPECT_TRUE(waitFor([] { return !Network::busy(); }));
    for (size_t i = 0; i < all.size(); ++i)
        EXPECT_EQ(all[i].end, "done: " + std::string(i * 100, 'x') + "/" + std::to_string(i));
}

TEST_F(ByteStreamTest, EndsAlsoWhenItsProgressCannotBeShown) {
    const std::string file = Files::folders().temporary + "/stream.txt";
    ASSERT_TRUE(Files::write(file, bytesOf("hello")));
    server.answer("/it", {.body = "hello"});
    int errors = 0;
    // An exception from a callback goes to this handler and does not end the load. Each of the two
    // loads reports progress once, hence two errors.
    Loop::setErrorHandler([&](const std::exception&) { ++errors; });
    loading.reactTo = "progress";
    loading.react = [] { throw std::runtime_error("no place for a bar"); };
    EXPECT_EQ(loading.load(server.url("/it")), "done: hello");
    EXPECT_EQ(loading.load(Files::urlOf(file)), "done: hello");
    EXPECT_EQ(errors, 2);
    Loop::setErrorHandler(nullptr);
    Files::remove(file);
}

TEST_F(ByteStreamTest, MayBeStoppedUsedAgainOrDestroyedByItsOwnReports) {
    const std::string file = Files::folders().temporary + "/stream.txt";
    ASSERT_TRUE(Files::write(file, bytesOf("again")));
    server.answer("/it", {.body = std::string(100'000, 'x')});
    server.answer("/again", {.body = "again"});
    const std::pair<std::string, std::string> reports[] = {{"progress", server.url("/it")},
                                                           {"done", server.url("/it")},
                                                           {"failed", server.url("/missing")},
                                                           {"progress", Files::urlOf(file)},
                                                           {"done", Files::urlOf(file)}};
    // Every report is combined with every reaction, for the network and for files, as each may be
    // running code of the stream that the reaction stops or destroys.
    for (const auto& [report, url] : reports) {
        SCOPED_TRACE(testing::Message() << report << " " << url);
        for (const char* reaction : {"stop", "destroy", "load again"}) {
            SCOPED_TRACE(reaction);
            Loading it;
            int called = 0;
            it.reactTo = report;
            // The first letter of the reaction chooses what to do. For "load again", reactTo is
            // emptied before the load, so the reports of the second load do not trigger the
            // reaction once more.
            it.react = [&, act = reaction[0]] {
                ++called;
                if (act == 's')
                    it.stream->stop();
                else if (act == 'd')
                    it.stream.reset();
                else
                    it.reactTo.clear(), it.stream->load(server.url("/again"));
            };
            it.stream->load(url);
            EXPECT_TRUE(waitFor([&] { return called > 0; }));
            // Gives a late report the chance to arrive. After a stop or a destruction none may
            // come, so the count must still be 1.
            for (int i = 0; i < 3; ++i)
                Network::wait(1);
            EXPECT_EQ(called, 1);
            // An empty reactTo marks the case that loaded again, and its second load must finish.
            // Otherwise the stream is either gone or no longer loading.
            if (it.reactTo.empty())
                EXPECT_TRUE(waitFor([&] { return it.end == "done: again"; }));
            else
                EXPECT_EQ(it.stream && it.stream->loading(), false);
        }
    }
    Files::remove(file);
}
