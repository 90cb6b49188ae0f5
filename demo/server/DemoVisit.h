#pragma once
#include "demo/server/DemoPage.h"
#include "demo/server/DemoServer.h"

// One web connection: it answers each request with a page or a file of the pack.
class DemoVisit : public Object {
public:
    DemoVisit(DemoServer& server, const Ref<DemoConnection>& connection);

    bool ended() const { return !connection_->isOpen(); }

private:
    struct Answer {
        int status = 200;
        std::string body;
        std::string range{}; // the header that names the part
    };

    void receive(ByteView bytes);
    void serve(const std::string& head);
    Answer answerTo(const std::string& path, const DemoPage::Query& query) const;
    void send(const Answer& answer);

    DemoServer& server_;
    const Ref<DemoConnection> connection_;
    std::string unread_;
};
