/*
 * Runs the demo server on local ports and talks to it the way a client does, by web addresses
 * through ByteStream and by game messages through GameLink. Everything waits by advancing the Loop
 * until a condition holds or a time limit is over, so a missing answer shows as an empty text or a
 * 0 instead of a hanging test. The tests cover accounts that outlast a server, complaints about
 * misread messages, and faults that are switched on by behave() for an address, for the link or
 * for one message.
 */
#include "demo/server/DemoServer.h"

#include "game/config/OpcodeTable.h"
#include "runtime/app/Loop.h"
#include "runtime/files/Files.h"
#include "runtime/net/ByteStream.h"
#include "runtime/net/TcpLink.h"
#include "runtime/time/Clock.h"
#include "tests/support/PackageFiles.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

namespace {

const std::string DEVICE = "ipad|a|b|c|d|e|f|-1|-1|-1|WIFI|false";

// The other end of the game link, as plain as can be.
class GameLink : public Object {
public:
    // The callbacks are set before connecting so that no event is missed. The constructor returns
    // once the link is up or has failed, at the latest after 1000 ms, so isUp can be checked at
    // once.
    explicit GameLink(int port) {
        tcp_.connected = {this, [this] { isUp = true; }};
        tcp_.closed = {this, [this] { isOver = true; }};
        tcp_.failed = {this, [this] { isOver = true; }};
        // TCP may deliver a message in pieces or several together, so the bytes are gathered here
        // and cut by length in receive().
        tcp_.received = {this, [this](ByteView bytes) { arrived_.insert(arrived_.end(), bytes.begin(), bytes.end()); }};
        tcp_.connect("127.0.0.1", port);
        Loop::advanceUntil({this, [this] { return isUp || isOver; }}, 1000);
    }

    void send(int opcode, const ByteWriter& body) {
        tcp_.send(ByteWriter().writeShort(int(body.size() + 4)).writeShort(opcode).writeBytes(body));
    }
    // The number of the next message, 0 when none comes; its body is read from `body`.
    int receive() {
        Loop::advanceUntil({this, [this] { return arrived_.size() >= 4 || isOver; }}, 1000);
        if (arrived_.size() < 4)
            return 0;
        ByteReader reader(arrived_);
        const int size = reader.readUnsignedShort(), opcode = reader.readShort();
        // The length includes the header: with size 12 the body is bytes 4 to 11. It is copied
        // because the erase below removes it from arrived_, and body goes on reading from the
        // copy.
        body_ = Bytes(arrived_.begin() + 4, arrived_.begin() + size);
        // Takes away this message only. Later ones that have already arrived stay for the next
        // call.
        arrived_.erase(arrived_.begin(), arrived_.begin() + size);
        body = ByteReader(body_);
        return opcode;
    }

    ByteReader body{{}};
    bool isUp = false;
    bool isOver = false;

private:
    TcpLink tcp_;
    Bytes arrived_, body_;
};

class DemoServerTest : public testing::Test, public Object {
protected:
    // Paired with the release in the destructor, which also runs when an ASSERT leaves a test
    // early.
    DemoServerTest() { Clock::hold(); }
    ~DemoServerTest() override { Clock::release(); }

    // What comes from an address within a second: its text, "failed", or nothing.
    std::string get(const DemoServer& server, const std::string& path, double milliseconds = 1000) {
        // Doubles as the sign that the wait is over. It is declared before the stream, so it
        // outlives the callbacks that write to it.
        std::string answer;
        ByteStream stream;
        stream.done = {this, [&](Bytes& bytes) { answer = textOf(bytes); }};
        stream.failed = {this, [&] { answer = "failed"; }};
        stream.load(server.url(path));
        Loop::advanceUntil({this, [&] { return !answer.empty(); }}, milliseconds);
        return answer;
    }

    const PackageFiles files;
};

} // namespace

TEST_F(DemoServerTest, AGuestCreatesARoleOnceAndKeepsItOnTheNextDay) {
    const std::string accounts = Files::folders().package + "/accounts.json";
    const auto login = ByteWriter().writeUTF("device 7").writeUTF("-1").writeUTF(DEVICE);
    {
        // This server has to be gone before the second one opens the same file, so that the role
        // can only come from what was written there.
        DemoServer server({.accounts = accounts});
        GameLink link(server.gamePort());
        link.send(OpcodeTable::CG_PLAYER_QUICK_LOGIN, login);
        // A guest without a role is offered the list first. The token comes only after a role has
        // been created.
        EXPECT_EQ(link.receive(), OpcodeTable::GC_ROLE_LIST);
        link.send(OpcodeTable::CG_CREATE_ROLE, ByteWriter().writeUTF("Zhao Yun").writeInt(4).writeUTF(""));
        EXPECT_EQ(link.receive(), OpcodeTable::GC_LOGIN_TOKEN);
    }
    // The file must not show the device in plain text, although the second server still recognises
    // it.
    EXPECT_THAT(textOf(*Files::read(accounts)), Not(HasSubstr("device 7")));
    DemoServer server({.accounts = accounts});
    GameLink link(server.gamePort());
    link.send(OpcodeTable::CG_PLAYER_QUICK_LOGIN, login);
    // The same login now skips the list, because the role was found in the file.
    EXPECT_EQ(link.receive(), OpcodeTable::GC_LOGIN_TOKEN);
    EXPECT_THAT(server.complaints, IsEmpty());
}

TEST_F(DemoServerTest, AnAccountOpensWithItsPasswordOnly) {
    const std::string accounts = Files::folders().package + "/accounts.json";
    DemoServer server({.accounts = accounts});
    // Y means that the name is still free. After registering, the same question gives N.
    EXPECT_THAT(get(server, "verify?name=lin%40here.org"), HasSubstr(R"("valid":"Y")"));
    EXPECT_THAT(get(server, "register?name=lin%40here.org&password=plum+tree&again=plum+tree"), HasSubstr("true"));
    EXPECT_THAT(get(server, "verify?name=lin%40here.org"), HasSubstr(R"("valid":"N")"));
    EXPECT_THAT(textOf(*Files::read(accounts)), Not(HasSubstr("plum")));

    GameLink link(server.gamePort());
    // A map is walked in the order of its keys, so the wrong password goes first, and the right
    // one must still work on the same link. It is sent with the plus sign, just as it stood in the
    // address.
    for (const auto& [password, answer] : std::map<std::string, int>{{"pear tree", OpcodeTable::GC_LOGIN_ALERT},
                                                                     {"plum+tree", OpcodeTable::GC_ROLE_LIST}}) {
        link.send(OpcodeTable::CG_PLAYER_LOGIN, ByteWriter()
                                                    .writeUTF("lin@here.org")
                                                    .writeUTF(password)
                                                    .writeInt(0)
                                                    .writeInt(0)
                                                    .writeUTF(DEVICE)
                                                    .writeUTF("-1"));
        EXPECT_EQ(link.receive(), answer) << password;
    }
}

TEST_F(DemoServerTest, FieldsInAnotherOrderAreAFaultOfTheClient) {
    DemoServer server({});
    GameLink link(server.gamePort());
    // The last two fields have changed places compared with a proper login.
    link.send(OpcodeTable::CG_PLAYER_QUICK_LOGIN, ByteWriter().writeUTF("device 7").writeUTF(DEVICE).writeUTF("-1"));
    link.send(OpcodeTable::CG_PING, ByteWriter().writeInt(1));
    // The first message to arrive is the reply to the ping, so the misread login was not answered
    // and did not end the link either.
    EXPECT_EQ(link.receive(), OpcodeTable::GC_PING_REPLY);
    EXPECT_THAT(server.complaints, SizeIs(2));
}

TEST_F(DemoServerTest, MisbehavesWhereItIsToldTo) {
    DemoServer server({});
    const std::string good = get(server, "regionlist.xml");
    EXPECT_THAT(good, HasSubstr("<region "));

    server.behave("regionlist.xml", DemoManner::SLOW);
    // Nothing within one second, but the whole text within six. A silent address stays empty even
    // then.
    EXPECT_EQ(get(server, "regionlist.xml"), "");
    EXPECT_EQ(get(server, "regionlist.xml", 6000), good);
    server.behave("regionlist.xml", DemoManner::SILENT);
    EXPECT_EQ(get(server, "regionlist.xml", 6000), "");
    for (const DemoManner manner : {DemoManner::REFUSES, DemoManner::CLOSES}) {
        server.behave("regionlist.xml", manner);
        EXPECT_EQ(get(server, "regionlist.xml"), "failed");
    }
    server.behave("regionlist.xml", DemoManner::GARBLES);
    // Something does arrive, but the text cannot be recognised any more.
    EXPECT_THAT(get(server, "regionlist.xml"), Not(HasSubstr("region")));
    server.behave("regionlist.xml", DemoManner::GOOD);
    EXPECT_EQ(get(server, "regionlist.xml"), good);

    // The word link stands for the game port instead of a web address.
    server.behave("link", DemoManner::REFUSES);
    EXPECT_FALSE(GameLink(server.gamePort()).isUp);
    server.behave("link", DemoManner::CLOSES);
    EXPECT_EQ(GameLink(server.gamePort()).receive(), 0);
    server.behave("link", DemoManner::GOOD);
    GameLink link(server.gamePort());
    EXPECT_TRUE(link.isUp);
    // Set while the link is open, so the manner also applies to connections that exist already.
    server.behave("link", DemoManner::SILENT);
    link.send(OpcodeTable::CG_PING, {});
    EXPECT_EQ(link.receive(), 0);
    server.behave("link", DemoManner::GOOD);
    // A number picks out a single message: the link is good again, yet the ping ends it.
    server.behave("1061", DemoManner::CLOSES);
    link.send(OpcodeTable::CG_PING, {});
    EXPECT_EQ(link.receive(), 0);
    // Closing and silence both make receive() return 0. Only this tells them apart.
    EXPECT_TRUE(link.isOver);
}
