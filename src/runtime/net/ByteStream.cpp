/*
 * Loads the bytes behind a URL, from a local file or over HTTP with curl, and reports to the
 * ByteStream that asked. ByteStream::load replaces any earlier Load; the new one reads its file
 * when a timer fires, or gathers what curl delivers in take while serve watches the progress.
 * Stream and Load point at each other through load_ and stream_, and stop cuts both links. The end
 * goes through finish, which calls done or failed.
 */
#include "runtime/net/ByteStream.h"

#include "runtime/app/Loop.h"
#include "runtime/files/Files.h"
#include "runtime/net/Transfer.h"
#include "runtime/time/Timer.h"

#include <curl/curl.h>
#include <new>
#include <optional>

namespace {

constexpr char TOO_LARGE[] = "more bytes than there is room for";

// One jar for all loads that want cookies, kept until the process ends. It has no lock functions,
// so the transfers that share it must stay on one thread.
CURLSH* cookieJar() {
    static CURLSH* const jar = [] {
        CURLSH* made = curl_share_init();
        curl_share_setopt(made, CURLSHOPT_SHARE, CURL_LOCK_DATA_COOKIE);
        return made;
    }();
    return jar;
}

} // namespace

// One address on its way. The stream lets go of it before the last report, or when it is stopped.
class ByteStream::Load : public Object {
public:
    // The file is read from the timer and not here, because finish needs the stream's load_, which
    // is set only after this constructor returns.
    Load(ByteStream& stream, const std::string& path, size_t mostBytes)
        : stream_(&stream), mostBytes_(mostBytes), timer_(0, 1, {this, [this, path] { readFile(path); }}) {
        timer_.start();
    }

    // Here the timer is the watch for silence: serve starts it anew whenever something has
    // arrived, and if it runs out the load fails.
    Load(ByteStream& stream, const std::string& url, const Options& options)
        : stream_(&stream), mostBytes_(options.mostBytes),
          timer_(options.idleMilliseconds, 1, {this, [this] { finish("the server does not answer"); }}) {
        timer_.start();
        transfer_.emplace(Callback<void()>(this, &Load::serve));
        transfer_->setConnectTime(options.idleMilliseconds);
        void* const curl = transfer_->handle();
        curl_easy_setopt(curl, CURLOPT_URL, url.c_str());
        curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "http,https");
        // Without this, curl would by default follow a redirect to FTP as well.
        curl_easy_setopt(curl, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(curl, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(curl, CURLOPT_MAXREDIRS, 10L);
        // Makes a status from 400 on a failure, so that the server's error page is not taken for
        // the content.
        curl_easy_setopt(curl, CURLOPT_FAILONERROR, 1L);
        curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, &Load::take);
        curl_easy_setopt(curl, CURLOPT_WRITEDATA, this);
        if (options.cookies) {
            curl_easy_setopt(curl, CURLOPT_SHARE, cookieJar());
            curl_easy_setopt(curl, CURLOPT_COOKIEFILE, ""); // switches them on
        }
        // The empty text offers every encoding that curl can unpack. The limit in take then
        // applies to the unpacked bytes.
        if (options.compressed && options.range.empty()) // the places in a range are those of the file itself
            curl_easy_setopt(curl, CURLOPT_ACCEPT_ENCODING, "");
        // Curl wants the range without its unit: "bytes=0-99" becomes "0-99". Without an equals
        // sign npos + 1 is 0, and the whole text is used.
        if (!options.range.empty())
            curl_easy_setopt(curl, CURLOPT_RANGE, options.range.substr(options.range.find('=') + 1).c_str());
        transfer_->start();
    }

    const Bytes& bytes() const { return bytes_; }

    // May run in the middle of readFile or serve, when a listener stops the stream from progress.
    // After that neither may touch stream_ or transfer_.
    void letGo() {
        stream_ = nullptr;
        transfer_.reset();
        timer_.stop();
    }

private:
    void readFile(const std::string& path) {
        // Asked before reading, so that a file over the limit never gets into memory. An unknown
        // size is no failure yet; the read decides.
        const std::optional<int64_t> size = Files::sizeOf(path);
        if (size && static_cast<uint64_t>(*size) > mostBytes_)
            return finish(TOO_LARGE);
        std::optional<Bytes> bytes = Files::read(path);
        if (!bytes)
            return finish("no such file");
        bytes_ = std::move(*bytes);
        stream_->status_ = 200;
        if (report(bytes_.size(), bytes_.size()))
            finish();
    }

    // Curl's, which knows no exceptions; to take less than the whole ends the transfer.
    static size_t take(char* bytes, size_t, size_t count, void* self) try {
        Load& load = *static_cast<Load*>(self);
        // Subtracting cannot wrap, as bytes_ never grows past the limit. With room for 100 and 90
        // held, 10 more fit and 11 do not.
        load.tooLarge_ = count > load.mostBytes_ - load.bytes_.size();
        if (!load.tooLarge_)
            load.bytes_.insert(load.bytes_.end(), bytes, bytes + count);
        return load.tooLarge_ ? 0 : count;
    } catch (const std::bad_alloc&) {
        // Running out of memory is reported as too large as well.
        return static_cast<Load*>(self)->tooLarge_ = true, 0;
    }

    void serve() {
        void* const curl = transfer_->handle();
        long status = 0;
        long headers = 0;
        curl_off_t loaded = 0;
        curl_off_t total = 0;
        curl_easy_getinfo(curl, CURLINFO_RESPONSE_CODE, &status);
        curl_easy_getinfo(curl, CURLINFO_HEADER_SIZE, &headers);
        curl_easy_getinfo(curl, CURLINFO_SIZE_DOWNLOAD_T, &loaded);
        curl_easy_getinfo(curl, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &total);

        stream_->status_ = static_cast<int>(status);
        // Headers count too, so a redirect or a slow start of the answer also keeps the watch from
        // running out.
        if (std::exchange(arrived_, headers + loaded) != headers + loaded)
            timer_.start();
        // Progress is reported only when bytes_ has changed. Curl gives -1 for an unknown total,
        // which becomes 0.
        if (std::exchange(reported_, bytes_.size()) != bytes_.size() &&
            !report(static_cast<size_t>(loaded), static_cast<size_t>(std::max<curl_off_t>(total, 0))))
            return;
        // The limit is looked at first, since curl itself would only speak of a failed write.
        // While the transfer still runs, neither branch is taken and a later call goes on.
        if (transfer_->succeeded())
            finish();
        else if (transfer_->ended())
            finish(tooLarge_       ? TOO_LARGE
                   : status >= 400 ? "HTTP status " + std::to_string(status)
                                   : transfer_->failure());
    }

    // False when the stream wants no more of it.
    bool report(size_t loaded, size_t total) {
        Loop::guard([&] { stream_->progress(loaded, total); });
        // The listener may have stopped the stream or begun another load; either way letGo has
        // emptied stream_.
        return stream_;
    }

    void finish(const std::string& failure = {}) {
        // Kept in a local because stop() empties stream_ through letGo. The bytes stay in this
        // Load, so done can still be given them.
        ByteStream& stream = *stream_;
        stream.stop(); // before the last report, so that its receiver can load again
        if (failure.empty())
            stream.done(bytes_);
        else
            stream.failed(failure);
    }

    ByteStream* stream_; // nothing once the stream has let go
    const size_t mostBytes_;
    Timer timer_;
    std::optional<Transfer> transfer_;
    Bytes bytes_;
    bool tooLarge_ = false;
    curl_off_t arrived_ = 0; // with headers
    size_t reported_ = 0;
};

void ByteStream::load(const std::string& url, const Options& options) {
    // Comes first, so that the old load can no longer report or set a status for the new one.
    stop();
    status_ = 0;
    if (const std::optional<std::string> path = Files::pathOf(url))
        load_ = make<Load>(*this, *path, options.mostBytes);
    else
        load_ = make<Load>(*this, url, options);
}

// The view holds only until more bytes arrive or the load ends, as bytes_ may move when it grows.
ByteView ByteStream::arrived() const {
    return load_ ? ByteView(load_->bytes()) : ByteView();
}

void ByteStream::stop() {
    // Taken out of load_ before letGo, so that a second stop finds nothing to do.
    if (const Ref<Load> load = std::move(load_))
        load->letGo();
}
