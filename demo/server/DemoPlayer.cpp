/*
 * Turns the byte stream of one game connection into requests and lets the features answer them.
 * Bytes gather in receive, which cuts out whole messages; onRequest notes each one and treats it
 * in the manner set for its opcode; handle finds the feature's handler and checks what it has
 * read. Answers leave through send, which onRequest can make garble them. Before the account is
 * set, only greetings reach a handler, and before enter no event can happen.
 */
#include "demo/server/DemoPlayer.h"

#include "demo/server/DemoFeature.h"
#include "game/config/OpcodeTable.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/time/Clock.h"

#include <algorithm>

namespace {

// What a player may say before the server knows him.
constexpr int GREETINGS[] = {OpcodeTable::CG_PLAYER_LOGIN, OpcodeTable::CG_PLAYER_QUICK_LOGIN, OpcodeTable::CG_PING};

} // namespace

DemoPlayer::DemoPlayer(DemoServer& home, const Ref<DemoConnection>& connection)
    : server(home), connection_(connection) {
    connection_->received = {this, &DemoPlayer::receive};
    for (const auto& [turn, maker] : DemoFeature::makers()) {
        features_.push_back(maker(*this));
        features_.back()->registerInto(handlers_);
    }
}

// Features hear of the departure only when enter has told them of the arrival.
DemoPlayer::~DemoPlayer() {
    connection_->close();
    if (isInGame_)
        for (const Ref<DemoFeature>& feature : features_)
            feature->depart();
}

// An existing number stays as it is, so first counts only once: number("money", 5000) gives 5000
// to a new account and later whatever is left. Needs the account to be set.
int& DemoPlayer::number(const std::string& name, int first) {
    return account->numbers.try_emplace(name, first).first->second;
}

void DemoPlayer::send(int opcode, const ByteWriter& body) {
    server.talk.push_back({opcode, Clock::milliseconds(), body.bytes()});
    // A garbled body is cut in half, but the size in front fits what is sent, so the client still
    // finds the next message: 10 bytes go out as 5 under the size 9. The talk above keeps the
    // whole body.
    const size_t size = garbling_ ? body.size() / 2 : body.size();
    connection_->send(ByteWriter().writeShort(int(size + 4)).writeShort(opcode).writeBytes(ByteView(body).first(size)));
}

bool DemoPlayer::hearsNothing() const {
    return server.mannerAt("link " + std::to_string(OpcodeTable::CG_PING)) == DemoManner::SILENT;
}

void DemoPlayer::refuse(const std::string& why) {
    send(OpcodeTable::GC_LOGIN_ALERT, ByteWriter().writeInt(0).writeUTF(why));
}

void DemoPlayer::enter() {
    isInGame_ = true;
    for (const Ref<DemoFeature>& feature : features_)
        feature->enter();
}

std::vector<std::string> DemoPlayer::events() const {
    std::vector<std::string> names;
    if (isInGame_)
        for (const Ref<DemoFeature>& feature : features_)
            for (const auto& [name, event] : feature->events)
                names.push_back(name);
    std::ranges::sort(names);
    return names;
}

void DemoPlayer::happen(const std::string& event) {
    const std::vector<std::string> words = split(trim(event), " ");
    // The first feature that has the event gets it. "battle 3" calls it with 3, a bare "battle"
    // with 1.
    for (const Ref<DemoFeature>& feature : features_)
        if (const auto found = feature->events.find(words[0]); isInGame_ && found != feature->events.end())
            return found->second(words.size() > 1 ? toInt(words[1]) : 1);
    throw std::runtime_error("\"" + event + "\" cannot happen now, but these can: " + join(events(), ", "));
}

// A message may come in pieces, or several at once. Its size counts the four bytes of size and
// opcode too: 10 means a body of 6.
void DemoPlayer::receive(ByteView bytes) {
    unread_.insert(unread_.end(), bytes.begin(), bytes.end());
    while (unread_.size() >= 4) {
        ByteReader reader(unread_);
        const size_t size = size_t(reader.readUnsignedShort());
        const int opcode = reader.readShort();
        // Such a size does not even cover the header, so nobody can tell where the next message
        // begins.
        if (size < 4) {
            server.complain("a request of " + std::to_string(size) + " bytes");
            return connection_->close();
        }
        // The header stays in unread_ and is read again when more bytes come.
        if (unread_.size() < size)
            return;
        // Copied out first, since the erase below moves the bytes.
        const Bytes body(unread_.begin() + 4, unread_.begin() + ptrdiff_t(size));
        unread_.erase(unread_.begin(), unread_.begin() + ptrdiff_t(size));
        onRequest(opcode, body);
    }
}

void DemoPlayer::onRequest(int opcode, const Bytes& body) {
    // The time of arrival; a slow request keeps it although it is handled later.
    const Request request{opcode, Clock::milliseconds()};
    server.talk.push_back({opcode, request.at});
    switch (server.mannerAt("link " + std::to_string(opcode))) {
    case DemoManner::GOOD:
        return handle(request, body);
    case DemoManner::SLOW:
        // The body is captured by value, as the caller's copy is gone when the delay ends.
        return server.later({this, [this, request, body] { handle(request, body); }});
    case DemoManner::REFUSES:
        return refuse("The server is full. Please try again later.");
    case DemoManner::CLOSES:
        return connection_->close();
    case DemoManner::SILENT:
        return;
    case DemoManner::GARBLES:
        // Holds only while the handler runs; what a feature sends later is whole again.
        garbling_ = true;
        handle(request, body);
        garbling_ = false;
        return;
    }
}

void DemoPlayer::handle(const Request& request, ByteView body) {
    // Set before the handler runs, so that a feature can see which request it is answering.
    answered = request;
    const int opcode = request.opcode;
    const auto handler = handlers_.find(opcode);
    // An unknown opcode is only noted, not complained about, and its body stays unread.
    if (handler == handlers_.end()) {
        server.unanswered.insert(opcode);
        return;
    }
    const bool isGreeting = std::ranges::find(GREETINGS, opcode) != std::end(GREETINGS);
    if (!account && !isGreeting)
        return server.complain("request " + std::to_string(opcode) + " comes before the login");
    ByteReader reader(body);
    try {
        handler->second(reader);
        // By now the handler has done its work; bytes left over only lead to a complaint.
        if (reader.remaining() > 0)
            server.complain("request " + std::to_string(opcode) + " has " + std::to_string(reader.remaining()) +
                            " bytes too many");
    } catch (const DataError& error) {
        server.complain("request " + std::to_string(opcode) + ": " + error.what());
    }
}
