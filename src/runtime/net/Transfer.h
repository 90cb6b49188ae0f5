#pragma once
#include "runtime/base/Callback.h"

#include <optional>
#include <string>

// One curl handle among all that the loop's wait serves. For the classes of this folder: they set its options, start
// it, and look at it whenever `served` is called. Destroying it ends the transfer and closes its connection; that is
// allowed at any time and never waits, not even for a name look-up.
class Transfer : public Object {
public:
    // `served` is called from the loop after each wait, from `start` on.
    explicit Transfer(Callback<void()> served);
    ~Transfer() override;
    Transfer(const Transfer&) = delete;
    Transfer& operator=(const Transfer&) = delete;

    void* handle() const { return handle_; }
    void start();
    // Gives up connecting after so long, and tries each address of the host for its share of that time.
    void setConnectTime(double milliseconds);

    bool ended() const { return result_.has_value(); }
    bool succeeded() const { return result_ == 0; }
    std::string failure() const; // why it did not succeed, without the address

    // For a connection that its owner reads and writes: what else ends the wait.
    void watch(int socket, bool untilWritable);

private:
    friend struct NetworkWait;

    void* handle_;
    Callback<void()> served_;
    std::optional<int> result_;
    int socket_ = -1;
    bool untilWritable_ = false;
};
