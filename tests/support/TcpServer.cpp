/*
 * Plays the server side over non-blocking loopback sockets in the thread of the test. An operation
 * that would block goes through persist, which hands control to waitFor so that the client can get
 * on, and then tries again. The manner decides in the constructor how far the listening socket is
 * set up, and accept hands each connection to a Peer that owns its descriptor.
 */
#include "tests/support/TcpServer.h"

#include "tests/support/WaitFor.h"

#include <arpa/inet.h>
#include <cerrno>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

namespace {

int newSocket() {
    return ::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
}

template <class Value> void setOption(int socket, int level, int option, const Value& value) {
    ::setsockopt(socket, level, option, &value, sizeof value);
}

// Repeats an operation that would block until it does not, and gives back its result.
template <class Operation> ssize_t persist(const char* what, const Operation& operation) {
    // Any failure other than EAGAIN also ends the wait and comes back as -1, so the caller has to
    // judge it.
    ssize_t result = -1;
    const bool ended = waitFor([&] {
        result = operation();
        return result >= 0 || errno != EAGAIN;
    });
    if (!ended)
        throw std::runtime_error(std::string("the client does not let the server ") + what);
    return result;
}

} // namespace

TcpServer::TcpServer(Manner manner) : socket_(newSocket()) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    auto* const general = reinterpret_cast<sockaddr*>(&address);
    socklen_t size = sizeof address;
    setOption(socket_, SOL_SOCKET, SO_RCVBUF, 4096); // so that a peer that does not read is soon felt
    // Port 0 in the address lets the system choose a free one. getsockname writes the choice into
    // the same address, which the connections below use too.
    if (::bind(socket_, general, size) != 0 || ::getsockname(socket_, general, &size) != 0)
        throw std::runtime_error("no free port");
    port_ = ntohs(address.sin_port);

    // A port that is bound but does not listen stays taken, yet turns connections away.
    if (manner != REFUSES)
        ::listen(socket_, manner == IGNORES ? 0 : SOMAXCONN);
    // With a backlog of 0, these connections use up the queue. Their sockets do not block, so
    // connect returns even when it gets no answer.
    for (int i = 0; manner == IGNORES && i < 3; ++i) {
        crowd_.push_back(newSocket());
        ::connect(crowd_.back(), general, size);
    }
}

TcpServer::~TcpServer() {
    for (const int socket : crowd_)
        ::close(socket);
    ::close(socket_);
}

TcpServer::Peer TcpServer::accept() {
    const auto socket = persist("accept a connection",
                                [&] { return ::accept4(socket_, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC); });
    // Small sends go out at once instead of being gathered into one segment.
    setOption(static_cast<int>(socket), IPPROTO_TCP, TCP_NODELAY, 1);
    return Peer(static_cast<int>(socket));
}

void TcpServer::Peer::send(ByteView bytes) {
    while (!bytes.empty()) {
        // Without MSG_NOSIGNAL, writing to a closed connection would raise SIGPIPE and end the
        // test program. A send may take only part of the bytes, so the loop goes on with the rest.
        const ssize_t sent = persist("send", [&] { return ::send(socket_, bytes.data(), bytes.size(), MSG_NOSIGNAL); });
        if (sent < 0)
            throw std::runtime_error("the client has closed the connection");
        bytes = bytes.subspan(static_cast<size_t>(sent));
    }
}

Bytes TcpServer::Peer::receive(size_t count) {
    Bytes bytes(count);
    for (size_t have = 0; have < count;) {
        const ssize_t more = persist("receive", [&] { return ::recv(socket_, &bytes[have], count - have, 0); });
        if (more <= 0)
            throw std::runtime_error("the client has closed the connection");
        have += static_cast<size_t>(more);
    }
    return bytes;
}

Bytes TcpServer::Peer::receiveToEnd() {
    Bytes bytes;
    uint8_t part[4096];
    while (true) {
        const ssize_t more = persist("see the end", [&] { return ::recv(socket_, part, sizeof part, 0); });
        // Zero is an orderly close; an error ends the collection too, and what came before is
        // returned.
        if (more <= 0)
            return bytes;
        bytes.insert(bytes.end(), part, part + more);
    }
}

void TcpServer::Peer::endSending() {
    ::shutdown(socket_, SHUT_WR);
}

void TcpServer::Peer::close() {
    // The -1 makes a second close, or the destructor after it, do nothing.
    if (socket_ >= 0)
        ::close(std::exchange(socket_, -1));
}

void TcpServer::Peer::reset() {
    // Lingering for zero seconds makes close drop unsent data and send a reset instead of the
    // usual end.
    setOption(socket_, SOL_SOCKET, SO_LINGER, linger{1, 0});
    close();
}
