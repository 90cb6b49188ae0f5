#include "core/net/ServerClock.h"
#include "demo/server/DemoPlayer.h"
#include "demo/walk/Walk.h"
#include "game/config/OpcodeTable.h"
#include "game/frame/ViewManager.h"
#include "runtime/app/Loop.h"

#include <map>
#include <random>

namespace {

constexpr int FIRST_MESSAGE = 5001, LAST_MESSAGE = 5430; // all that a client knows, and some more

// A server that has lost its mind: it says every message there is, empty, cut short, and full of the wrong things.
class Madness : public Object {
public:
    explicit Madness(Walker& victim) : player_(victim) {
        Loop::setErrorHandler({this, &Madness::onError});
        player_.server.talksNonsense = true;
    }

    void rave() {
        DemoPlayer& role = player_.server.player();
        for (const std::string& event : role.events()) {
            role.happen(event);
            player_.pass(0.2);
        }
        std::map<int, Bytes> sense; // the longest that has been said of each message
        for (const DemoServer::Said& said : player_.server.talk)
            if (said.body.size() > sense[said.opcode].size())
                sense[said.opcode] = said.body;
        for (int opcode = FIRST_MESSAGE; opcode <= LAST_MESSAGE; ++opcode) {
            for (const Bytes& body : {Bytes(), Bytes(300, 0xFF), numbers(0), numbers(1)})
                say(opcode, body);
            if (const Bytes& good = sense[opcode]; !good.empty())
                spoil(opcode, good);
        }
        listen();
    }

private:
    void spoil(int opcode, const Bytes& good) {
        const size_t step = 1 + good.size() / 40;
        for (size_t cut = 1; cut < good.size(); cut += step)
            say(opcode, Bytes(good.begin(), good.begin() + ptrdiff_t(cut)));
        for (int i = 0; i < 10; ++i) { // the rest still reads well, often enough
            Bytes bad = good;
            for (int changes = 0; changes < 3; ++changes)
                bad[random_() % bad.size()] = uint8_t(random_());
            bad.resize(bad.size() + 1000);
            say(opcode, bad);
        }
        say(opcode, good);
    }

    // Short lists of short lists, with texts of one letter.
    static Bytes numbers(uint8_t number) {
        Bytes body(2000);
        for (size_t i = 1; i < body.size(); i += 2)
            body[i] = number;
        return body;
    }

    void say(int opcode, const Bytes& body) {
        player_.server.player().send(opcode, ByteWriter().writeBytes(body));
        player_.server.talk.pop_back(); // there stands what makes sense
        Loop::advance(1);
    }

    // The next good message works.
    void listen() {
        say(OpcodeTable::GC_PING_REPLY, ByteWriter().writeInt(++time_).bytes());
        player_.wait("the client still hears the server", [this] { return ServerClock::server == time_; });
    }

    void onError(const std::exception& error) {
        if (!dynamic_cast<const DataError*>(&error))
            player_.server.complaints.push_back(std::string("nonsense has led to an error: ") + error.what());
    }

    Walker& player_;
    std::mt19937 random_{1};
    int32_t time_ = 1'700'000'000;
};

// In the city, while it opens, where a new player makes his hero, and after the return to the start screen. Then it
// says what is needed, but nothing that can be read.
const LongWalk nonsense("nonsense", [](Walker& player) {
    player.start();
    player.tap("text_start");
    player.see("selectchar_create");
    const Ref<Madness> server = make<Madness>(player);
    server->rave();
    for (const double before : {0.0, 2.0}) {
        views().show();
        player.wait("the start screen is there", [&] { return player.sees("text_start") || player.sees("text_goon"); });
        player.tap(player.sees("text_start") ? "text_start" : "text_goon");
        player.wait("something follows the login",
                    [&] { return player.sees("selectchar_create") || views().isEnterGame(); });
        if (player.sees("selectchar_create"))
            player.tap("text_start_up");
        player.pass(before);
        server->rave();
    }
    views().show();
    player.server.behave("1004", DemoManner::GARBLES);
    player.tap("text_goon");
    player.see("The connection to the server was lost."); // pings are answered all the time
    player.server.behave("1004", DemoManner::GOOD);
    player.tap("OK");
    player.tap("text_goon");
    player.seeCity();
});

} // namespace
