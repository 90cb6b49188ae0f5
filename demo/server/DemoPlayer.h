#pragma once
#include "core/data/Long64.h"
#include "core/net/MessageHandlerBase.h"
#include "demo/server/DemoServer.h"

class DemoFeature;

// A client that is connected to the game, and whoever plays there.
class DemoPlayer : public Object {
public:
    DemoPlayer(DemoServer& home, const Ref<DemoConnection>& connection);
    ~DemoPlayer() override;

    DemoServer& server;
    DemoAccount* account = nullptr; // once he has logged in

    void send(int opcode, const ByteWriter& body = {});
    void refuse(const std::string& why); // the client shows the text
    void enter();                        // the game begins: every feature says what the client must know

    std::vector<std::string> events() const; // what can happen to him now, see DemoFeature
    void happen(const std::string& event);   // "battle", or "battle 3"

    Long64 roleId() const { return {uint32_t(account->roleId >> 32), uint32_t(account->roleId)}; }
    // A number that stays with the account, as its money: player.number("money", 5000) -= 20;
    // One that is called "today's ..." begins anew at midnight, see DailyCountersFeature.
    int& number(const std::string& name, int first = 0);
    template <class T> T& feature() const { // for features that need each other
        for (const Ref<DemoFeature>& feature : features_)
            if (T* found = dynamic_cast<T*>(feature.get()))
                return *found;
        throw std::logic_error("there is no such feature");
    }

    struct Request {
        int opcode = 0;
        double at = 0; // milliseconds of the clock
    };
    Request answered; // the one that is being answered, or was last

    bool ended() const { return !connection_->isOpen(); }
    bool hearsNothing() const; // the server has fallen silent: nobody speaks of his own accord either

private:
    void receive(ByteView bytes);
    void onRequest(int opcode, const Bytes& body);
    void handle(const Request& request, ByteView body);

    const Ref<DemoConnection> connection_;
    std::vector<Ref<DemoFeature>> features_;
    MessageHandlerBase::Table handlers_;
    Bytes unread_;
    bool garbling_ = false;
    bool isInGame_ = false;
};
