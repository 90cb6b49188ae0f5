#pragma once
#include "demo/server/DemoConnection.h"

// Where clients on this machine reach the stand-in server.
class DemoPort : public Object {
public:
    explicit DemoPort(int number = 0); // 0 takes any free one; throws when the number is taken
    ~DemoPort() override;
    DemoPort(const DemoPort&) = delete;
    DemoPort& operator=(const DemoPort&) = delete;

    Callback<void(const Ref<DemoConnection>&)> connected;

    int number() const { return number_; }
    void open();
    void close(); // refuses new clients until it opens again; the number stays ours

private:
    void accept();

    int number_;
    int socket_;
    bool isOpen_ = false;
};
