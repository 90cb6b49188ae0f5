#pragma once
#include "runtime/base/Bytes.h"

#include <string_view>

// A server on the loopback that the test plays itself, so that it decides what arrives together and what apart.
// Whatever has to wait for the client lets the client's network run meanwhile, and throws when nothing comes of it.
//
//   TcpServer server;
//   link.connect("127.0.0.1", server.port());
//   TcpServer::Peer peer = server.accept();
//   EXPECT_EQ(peer.receive(4), hello);
//   peer.send(answer);
class TcpServer {
public:
    enum Manner {
        ACCEPTS,
        REFUSES, // every attempt, at once
        IGNORES, // every attempt: the client waits in vain
    };
    explicit TcpServer(Manner manner = ACCEPTS);
    ~TcpServer();
    TcpServer(const TcpServer&) = delete;
    TcpServer& operator=(const TcpServer&) = delete;

    int port() const { return port_; }

    // One connection, closed with its object.
    class Peer {
    public:
        explicit Peer(int socket) : socket_(socket) {}
        Peer(Peer&& other) noexcept : socket_(std::exchange(other.socket_, -1)) {}
        ~Peer() { close(); }

        void send(ByteView bytes);
        Bytes receive(size_t count);
        Bytes receiveToEnd(); // until the client closes
        void endSending();    // the client can still send
        void close();
        void reset(); // as if the server had died

    private:
        int socket_;
    };
    Peer accept();

private:
    int socket_;
    int port_ = 0;
    std::vector<int> crowd_; // fills the queue of a server that ignores
};
