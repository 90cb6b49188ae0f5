#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Callback.h"

#include <string>

// Reads one address to its end: http or https, a "file://" address in one of the application's folders, or a path
// inside the application's package. Anything from "?" on is left out of file paths.
class ByteStream {
public:
    ByteStream() = default;
    ~ByteStream() { stop(); }
    ByteStream(const ByteStream&) = delete;
    ByteStream& operator=(const ByteStream&) = delete;

    // For files, only `mostBytes` counts.
    struct Options {
        bool cookies = true;              // sends and stores them, in memory, together with all other streams
        std::string range{};              // as "bytes=0-999"; empty for the whole
        bool compressed = true;           // takes a compressed answer too, as it suits texts
        size_t mostBytes = 512u << 20;    // more than this fails
        double idleMilliseconds = 30'000; // no byte for so long fails
    };

    // Callbacks come from the loop, never from inside `load`, and end with `done` or `failed`. Each may stop the
    // stream, load again or destroy it.
    Callback<void(size_t loaded, size_t total)> progress; // as sent, maybe compressed; the total is 0 when not known
    Callback<void(Bytes&)> done;                          // may move the bytes out
    Callback<void(const std::string&)> failed;            // the reason, without the address

    void load(const std::string& url, const Options& options);
    void load(const std::string& url) { load(url, Options()); }
    void stop(); // silent
    bool loading() const { return bool(load_); }
    ByteView arrived() const;              // what is there already of what it loads
    int status() const { return status_; } // the HTTP status of the last answer, 0 without one; files answer 200

private:
    class Load;
    Ref<Load> load_;
    int status_ = 0;
};
