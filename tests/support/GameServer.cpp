/*
 * Connects the real client to a server on the loopback and reads what it sends. To know when it
 * has heard everything, requests lets the client send an end mark after its own messages; TCP
 * keeps the order, so whatever comes before the mark was asked earlier.
 */
#include "tests/support/GameServer.h"

#include "game/frame/NetworkFacade.h"
#include "runtime/app/Loop.h"

namespace {

constexpr int THE_END = 0; // no message has this number

TcpServer::Peer connect(TcpServer& server) {
    NetworkFacade::instance().init();
    NetworkFacade::instance().connect("127.0.0.1", std::to_string(server.port()));
    TcpServer::Peer client = server.accept();
    Loop::advance(100); // the client hears of it
    return client;
}

} // namespace

// server_ is declared before client_, so it has its port when the client connects.
GameServer::GameServer() : client_(connect(server_)) {
    requests(); // of the login
}

GameServer::~GameServer() {
    NetworkFacade::instance().close();
}

GameServer::Requests GameServer::requests() {
    NetworkFacade::instance().send(THE_END);
    Requests heard;
    while (true) {
        const Bytes header = client_.receive(4);
        ByteReader reader(header);
        const int length = reader.readUnsignedShort();
        const int opcode = reader.readShort();
        // The length counts the header too: 4 means an empty body.
        const Bytes body = client_.receive(length - header.size());
        if (opcode == THE_END) {
            client_.send(header); // it is still there
            return heard;
        }
        heard.push_back({opcode, body});
    }
}

std::string GameServer::asked() {
    std::string text;
    for (const Request& request : requests()) {
        ByteReader body(request.body);
        text += (text.empty() ? "" : " ") + std::to_string(request.opcode) + "(";
        // A body too short for the number is listed as bytes only.
        if (body.remaining() >= 4)
            text += std::to_string(body.readInt());
        while (body.remaining() > 0)
            text += "," + std::to_string(body.readByte());
        text += ")";
    }
    return text;
}
