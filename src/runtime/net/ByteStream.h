#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Callback.h"

#include <memory>
#include <string>

// Reads one address to its end: http or https, a "file://" address in one of the application's folders, or a path
// inside the application's package. Anything from "?" on is left out of file paths.
class ByteStream {
public:
    ByteStream();
    ~ByteStream();

    struct Options {
        bool cookies = true;
        std::string range;                // as "bytes=0-999"; empty for the whole
        size_t mostBytes = 512u << 20;    // more than this fails
        double idleMilliseconds = 30'000; // no byte for so long fails
    };

    // Callbacks come from the loop, never from inside `load`, and end with `done` or `failed`.
    Callback<void(size_t loaded, size_t total)> progress; // the total is 0 when it is not known
    Callback<void(Bytes &)> done;                         // may move the bytes out
    Callback<void(const std::string &)> failed;           // the reason, without the address

    void load(const std::string &url, const Options &options);
    void load(const std::string &url) { load(url, Options()); }
    void stop(); // silent
    bool loading() const;
    int status() const; // the HTTP status of the last answer, 0 without one; files answer 200

private:
    struct State;
    std::unique_ptr<State> state_;
};
