#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"

#include <string>

class SocketConnection;

// The one door to the game server.
//
//   NetworkFacade::instance().send(OpcodeTable::CG_TIDY_BAG, ByteWriter().writeByte(bagId));
class NetworkFacade : public Object {
public:
    static NetworkFacade& instance();

    void init(); // once, before anybody connects: makes the handlers of all messages known

    // Tries the ports, separated by commas, in turn. When the link is up, the login request follows by itself; when no
    // port takes it, the player reads so. Does nothing while a link is up: close it first.
    void connect(const std::string& host, const std::string& ports);
    void send(int opcode, ByteView body = {});
    bool isWaiting() const; // nothing has come from the server since the last request
    void close();           // without a word to the player; ends an attempt to connect too
    void connectionLost();

private:
    void onLinkEvent(const std::string& kind, const std::string& detail);
    void askToLeave(const std::string& why);
    void exitGame();

    Ref<SocketConnection> socket_;
    std::string portError_; // what the player reads when no other port does better
};
