#pragma once
#include "core/net/MessageHandlerBase.h"
#include "runtime/base/Bytes.h"
#include "runtime/base/Callback.h"
#include "runtime/net/TcpLink.h"
#include "runtime/time/Timer.h"

#include <string>
#include <vector>

// The one link to the game server. It cuts the stream into messages and hands each one to its handler. What happens to
// the link is told to `infoCallBack`.
//
// A port that fails, or does not answer for 10 seconds, is reported and followed by the next one at once. TRYEND comes
// when none is left; also when the link itself fails later. When no answer of any kind comes for PATIENCE after a
// request, the link counts as closed.
class SocketConnection : public Object {
public:
    static constexpr const char* PORT = "link:";
    static constexpr const char* TRYEND = "try Port End";
    static constexpr const char* CONNECT = "connect";
    static constexpr const char* CLOSE = "close";
    static constexpr const char* IO_ERROR = "ioError";
    static constexpr const char* SECURITY_ERROR = "securityError";
    static constexpr const char* MESSAGE = "message";
    static constexpr const char* EXCUTEERROR = "cmdError";
    static constexpr const char* SENDERROR = "sendError";
    static constexpr size_t MAX_BODY = 65'531;
    static constexpr double PATIENCE = 45'000; // ms; in the game there is a ping every 30 seconds

    SocketConnection();

    Callback<void(const std::string& kind, const std::string& detail)> infoCallBack;

    void connect(const std::string& host, const std::string& ports); // ports separated by commas
    bool connected() const;
    bool isWaiting() const { return patience_.running(); } // nothing has come since the last request
    // Without a link, or with more than MAX_BODY bytes, nothing is sent, and the report says so.
    void send(int opcode, ByteView body);
    void sendBodyOnly(ByteView bytes); // without a header
    void close();                      // reports nothing; ends an attempt to connect, too

    // Makes the handlers of a class known. For a message that two classes claim, the later one wins.
    template <class T> Ref<T> addMessageHandler() {
        Ref<T> handlers = make<T>();
        handlers->registerInto(dispatchTable_);
        handlers_.push_back(handlers);
        return handlers;
    }
    void setMessageHandler(int opcode, MessageHandlerBase::Handler handler);

    // Bytes from the link, in any pieces. Public for tests and benchmarks. When a handler fails, its error ends this,
    // and what follows its message is read in the loop's next turn.
    void receive(ByteView bytes);

private:
    void tryNextPort();
    void onConnected();
    void onClosed();
    void onSilence();
    void onFailed(const std::string& kind);
    void dispatch(int opcode, ByteView body);
    void report(const std::string& kind, const std::string& detail = "");
    void reportPort(const std::string& kind);

    TcpLink link_;
    Timer patience_; // runs from a request until there is an answer of any kind
    std::string host_;
    std::vector<std::string> ports_; // ports that have not been tried yet
    int curPort_ = 0;
    Bytes unread_; // what has arrived of the next frame
    int closings_ = 0;
    MessageHandlerBase::Table dispatchTable_;
    std::vector<Ref<MessageHandlerBase>> handlers_;
};
