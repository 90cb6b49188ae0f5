#pragma once
#include "runtime/net/ByteStream.h"

#include <string>

// Fetches an archive in parts of a million bytes. What has arrived lies in a temporary file, so that an interrupted
// download goes on where it stopped, also after a restart of the client.
class RangeDownloader : public Object {
public:
    using Progress = Callback<void(double percent)>;
    using Complete = Callback<void(const Bytes& archive)>; // when it throws, the temporary file stays
    using Error = Callback<void(const std::string& reason)>;

    RangeDownloader(Progress progress, Complete complete, Error error);

    void load(const std::string& url); // anew, or on after `pause`
    void pause();
    void clear(); // stops, and forgets what has arrived

private:
    void probe();
    void onProbed(size_t loaded, size_t total);
    void goOn();
    void loadNextRange();
    void onRange(const Bytes& bytes);
    void finish();
    void fail(const std::string& reason);

    const Progress progress_;
    const Complete complete_;
    const Error error_;
    ByteStream stream_;
    std::string url_;
    std::string file_;  // the temporary file; the one beside it tells what archive it belongs to
    int64_t total_ = 0; // 0 until the server has told it
    int64_t end_ = 0;
};
