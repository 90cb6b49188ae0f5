#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Callback.h"

#include <string>

// One TCP connection. It reports each event once, from the loop; closing it from this side is silent, and nothing is
// reported after it. It may be closed, connected anew or destroyed by its own callbacks.
class TcpLink {
public:
    TcpLink() = default;
    ~TcpLink() { close(); }
    TcpLink(const TcpLink&) = delete;
    TcpLink& operator=(const TcpLink&) = delete;

    Callback<void()> connected;
    Callback<void(ByteView)> received;          // what has arrived since the last call
    Callback<void()> closed;                    // by the other side or the network, however the connection ended
    Callback<void(const std::string&)> failed;  // no connection could be made, or the other side takes nothing more
    Callback<void(const std::string&)> refused; // the system does not allow it

    // Gives up any attempt or connection that there is.
    void connect(const std::string& host, int port, double timeoutMilliseconds = 10'000);
    bool isConnected() const;

    // In order and whole; the loop sends what the network does not take at once. When more than MOST_WAITING bytes
    // would wait, the link fails. Without a connection nothing is sent.
    void send(ByteView bytes);
    static constexpr size_t MOST_WAITING = 4 << 20;

    void close(); // drops what still waits to be sent

private:
    class Connection;
    Ref<Connection> connection_;
};
