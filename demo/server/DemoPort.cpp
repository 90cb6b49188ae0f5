#include "demo/server/DemoPort.h"

#include "demo/server/DemoWork.h"
#include "runtime/net/Network.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

namespace {

// A socket at this number, which then says where it really is.
int bound(int& number) {
    const int made = ::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(uint16_t(number));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    auto* const general = reinterpret_cast<sockaddr*>(&address);
    socklen_t size = sizeof address;
    const int again = 1; // also right after the server before has ended
    ::setsockopt(made, SOL_SOCKET, SO_REUSEADDR, &again, sizeof again);
    if (::bind(made, general, size) != 0 || ::getsockname(made, general, &size) != 0) {
        ::close(made);
        throw std::runtime_error("port " + std::to_string(number) + " is taken");
    }
    number = ntohs(address.sin_port);
    return made;
}

} // namespace

DemoPort::DemoPort(int number) : number_(number) {
    if (number_ == 0)
        ::close(bound(number_)); // a socket that was not asked for its number would lose it when it closes
    socket_ = bound(number_);
    open();
}

DemoPort::~DemoPort() {
    Network::unwatch(socket_);
    ::close(socket_);
}

void DemoPort::open() {
    isOpen_ = true;
    ::listen(socket_, SOMAXCONN);
    Network::watch(socket_, {this, &DemoPort::accept});
}

void DemoPort::close() {
    if (!std::exchange(isOpen_, false))
        return; // a second time would spoil the connections after the next opening
    Network::unwatch(socket_);
    ::shutdown(socket_, SHUT_RDWR);
}

void DemoPort::accept() {
    const DemoWork work;
    while (true) {
        const int socket = ::accept4(socket_, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
        if (socket < 0)
            return;
        connected(make<DemoConnection>(socket));
    }
}
