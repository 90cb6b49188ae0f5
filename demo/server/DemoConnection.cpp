/*
 * Carries bytes between one client and the loop, which calls serve() when the socket is ready.
 * What cannot be sent at once waits in a buffer, and what arrives goes to the received callback.
 * The socket has to be non-blocking, since reading goes on until nothing is left.
 */
#include "demo/server/DemoConnection.h"

#include "demo/server/DemoWork.h"
#include "runtime/net/Network.h"

#include <cerrno>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

DemoConnection::DemoConnection(int socket) : socket_(socket) {
    const int atOnce = 1;
    ::setsockopt(socket_, IPPROTO_TCP, TCP_NODELAY, &atOnce, sizeof atOnce);
    watch();
}

void DemoConnection::send(ByteView bytes) {
    if (!isOpen())
        return;
    waiting_.insert(waiting_.end(), bytes.begin(), bytes.end());
    sendWaiting();
}

void DemoConnection::close() {
    if (!isOpen())
        return;
    // The system may give the number of a closed socket to a new one, so the watch has to end
    // first.
    Network::unwatch(socket_);
    ::close(std::exchange(socket_, -1));
}

void DemoConnection::serve() {
    const DemoWork work;
    const Ref<DemoConnection> self = this; // what it reports may end it
    sendWaiting();
    read();
}

void DemoConnection::sendWaiting() {
    while (isOpen() && sent_ < waiting_.size()) {
        const ssize_t taken = ::send(socket_, &waiting_[sent_], waiting_.size() - sent_, MSG_NOSIGNAL);
        if (taken <= 0)
            return watch(); // when the client is gone, the next reading tells
        sent_ += size_t(taken);
    }
    waiting_.clear();
    sent_ = 0;
    watch();
}

void DemoConnection::read() {
    uint8_t part[16 << 10];
    // Asked anew each time, because the callback may close the connection.
    while (isOpen()) {
        const ssize_t count = ::recv(socket_, part, sizeof part, 0);
        if (count < 0 && (errno == EAGAIN || errno == EINTR))
            return;
        if (count <= 0) {
            close();
            // Comes last, when isOpen() is false already; serve() keeps the object alive until
            // then.
            return closed();
        }
        received(ByteView(part, size_t(count)));
    }
}

void DemoConnection::watch() {
    // Asks for room to write only while bytes wait, or an idle socket would wake the loop again
    // and again.
    if (isOpen())
        Network::watch(socket_, {this, &DemoConnection::serve}, !waiting_.empty());
}
