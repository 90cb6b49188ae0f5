#pragma once
#include "core/net/MessageHandlerBase.h"
#include "tests/support/TcpServer.h"

#include <gtest/gtest.h>

// The game's server as a test plays it: it hears what the client asks, and says what the test wants.
//
//   GameServer server;
//   tapOn("Sell");
//   EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_SELL_ITEM, {1, 0, 5}}}));
//   GameServer::say<ItemMessageHandlers>(OpcodeTable::GC_BAG_ITEM_REMOVE, removed);
class GameServer {
public:
    struct Request {
        int opcode;
        Bytes body;
        bool operator==(const Request&) const = default;
        friend void PrintTo(const Request& request, std::ostream* out) { // for a failed test
            *out << request.opcode << " "
                 << testing::PrintToString(std::vector<int>(request.body.begin(), request.body.end()));
        }
    };
    using Requests = std::vector<Request>;

    GameServer(); // the client is connected from now on
    ~GameServer();

    Requests requests(); // since the last time
    std::string asked(); // the same, as "1007(12) 1005(1,0)": a first whole number, and the bytes that follow

    // A message for one class of handlers, which has to read all of it.
    template <class Handlers> static void say(int opcode, ByteView body = {}) {
        const Ref<Handlers> handlers = make<Handlers>();
        MessageHandlerBase::Table table;
        handlers->registerInto(table);
        ByteReader reader(body);
        table.at(opcode)(reader);
        EXPECT_EQ(reader.remaining(), 0u) << "of message " << opcode;
    }

private:
    TcpServer server_;
    TcpServer::Peer client_;
};
