#include "core/net/SocketConnection.h"

#include "runtime/app/Loop.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

namespace {

// Two bytes for the length of the whole frame, two for the opcode. Then comes the body.
constexpr size_t HEADER = 4;

} // namespace

SocketConnection::SocketConnection() : patience_(PATIENCE, 1, {this, &SocketConnection::onSilence}) {
    link_.connected = {this, &SocketConnection::onConnected};
    link_.received = {this, &SocketConnection::receive};
    link_.closed = {this, &SocketConnection::onClosed};
    link_.failed = {this, [this] { onFailed(IO_ERROR); }};
    link_.refused = {this, [this] { onFailed(SECURITY_ERROR); }};
}

void SocketConnection::connect(const std::string& host, const std::string& ports) {
    close();
    host_ = host;
    ports_ = split(ports, ",");
    tryNextPort();
}

void SocketConnection::close() {
    link_.close();
    patience_.stop();
    ports_.clear();
    unread_.clear();
    ++closings_;
}

bool SocketConnection::connected() const {
    return link_.isConnected();
}

void SocketConnection::tryNextPort() {
    if (ports_.empty())
        return report(TRYEND);
    curPort_ = toInt(ports_.front());
    ports_.erase(ports_.begin());
    link_.connect(host_, curPort_);
    reportPort(PORT);
}

void SocketConnection::onConnected() {
    ports_.clear();
    reportPort(CONNECT);
}

void SocketConnection::onClosed() {
    patience_.stop();
    reportPort(CLOSE);
}

void SocketConnection::onSilence() {
    close();
    onClosed();
}

void SocketConnection::onFailed(const std::string& kind) {
    patience_.stop();
    reportPort(kind);
    tryNextPort();
}

void SocketConnection::send(int opcode, ByteView body) {
    if (!connected() || body.size() > MAX_BODY)
        return report(SENDERROR, std::to_string(opcode));
    ByteWriter frame;
    frame.writeShort(static_cast<int>(body.size() + HEADER)).writeShort(opcode).writeBytes(body);
    link_.send(frame);
    if (!patience_.running())
        patience_.start();
}

void SocketConnection::sendBodyOnly(ByteView bytes) {
    if (!connected())
        return report(SENDERROR, "bodyonly");
    link_.send(bytes);
}

void SocketConnection::setMessageHandler(int opcode, MessageHandlerBase::Handler handler) {
    dispatchTable_[opcode] = std::move(handler);
}

void SocketConnection::receive(ByteView bytes) {
    // Handlers read from the batch, so it must outlast them, even one that closes the link.
    struct Batch {
        SocketConnection& socket;
        Bytes bytes = std::move(socket.unread_);
        size_t next = 0; // where the next frame begins
        int closings = socket.closings_;

        bool isCurrent() const { return closings == socket.closings_; }
        // What has not been read waits here: the beginning of a frame, or all that follows one whose handler has
        // failed.
        ~Batch() {
            if (!isCurrent())
                return;
            bytes.erase(bytes.begin(), bytes.begin() + static_cast<ptrdiff_t>(next));
            socket.unread_ = std::move(bytes);
        }
    } batch{*this};
    batch.bytes.insert(batch.bytes.end(), bytes.begin(), bytes.end());

    while (batch.isCurrent()) {
        ByteReader frame(ByteView(batch.bytes).subspan(batch.next));
        if (frame.remaining() < HEADER)
            return;
        const size_t length = static_cast<size_t>(frame.readUnsignedShort());
        if (length < HEADER) { // such a frame is nonsense, and so is all that follows
            close();
            return onClosed();
        }
        if (frame.remaining() + 2 < length)
            return;
        const int opcode = frame.readShort();
        batch.next += length;
        dispatch(opcode, frame.readBytes(length - HEADER));
    }
}

void SocketConnection::dispatch(int opcode, ByteView body) {
    const auto handler = dispatchTable_.find(opcode);
    const bool known = handler != dispatchTable_.end() && handler->second;
    report(known ? MESSAGE : EXCUTEERROR, std::to_string(opcode));
    const bool isAwaited = patience_.running();
    patience_.stop();
    if (!known)
        return;
    ByteReader reader(body);
    try {
        handler->second(reader);
    } catch (const std::exception&) { // an answer that nobody can read does not count as one
        if (isAwaited && connected())
            patience_.start();
        Loop::later({this, [this] { receive({}); }}); // reads what follows the message
        throw;
    }
}

void SocketConnection::report(const std::string& kind, const std::string& detail) {
    infoCallBack(kind, detail);
}

void SocketConnection::reportPort(const std::string& kind) {
    report(kind, " " + std::to_string(curPort_));
}
