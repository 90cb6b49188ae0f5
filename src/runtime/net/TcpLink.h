#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Callback.h"

#include <memory>
#include <string>

// One TCP connection. It reports each event once, from the loop; closing it from this side is silent, and nothing is
// reported after it.
class TcpLink {
public:
    TcpLink();
    ~TcpLink();

    Callback<void()> connected;
    Callback<void(ByteView)> received;           // what has arrived since the last call
    Callback<void()> closed;                     // by the other side or the network
    Callback<void(const std::string &)> failed;  // no connection could be made, or it broke
    Callback<void(const std::string &)> refused; // the system does not allow it

    // Gives up any attempt or connection that there is.
    void connect(const std::string &host, int port, double timeoutMilliseconds = 10'000);
    bool isConnected() const;
    bool isConnecting() const;
    void send(ByteView bytes); // in order and whole; the loop sends what the network does not take at once
    void close();

private:
    struct State;
    std::unique_ptr<State> state_;
};
