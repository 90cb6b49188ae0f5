#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Callback.h"

// A connection that a client has made to the stand-in server. The loop serves it.
class DemoConnection : public Object {
public:
    explicit DemoConnection(int socket);
    ~DemoConnection() override { close(); }
    DemoConnection(const DemoConnection&) = delete;
    DemoConnection& operator=(const DemoConnection&) = delete;

    Callback<void(ByteView)> received;
    Callback<void()> closed; // by the client

    bool isOpen() const { return socket_ >= 0; }
    void send(ByteView bytes);
    void close(); // silently

private:
    void serve();
    void sendWaiting();
    void read();
    void watch();

    int socket_;
    Bytes waiting_;   // to be sent
    size_t sent_ = 0; // how many of those have been sent already
};
