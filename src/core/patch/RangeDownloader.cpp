#include "core/patch/RangeDownloader.h"

#include "core/load/LoadItem.h"
#include "core/patch/PatchConstants.h"
#include "core/utils/MD5.h"
#include "runtime/files/Files.h"

#include <algorithm>

namespace {

constexpr int64_t RANGE = 1'000'000;
constexpr size_t MOST = 512u << 20; // bytes of an archive

std::string labelOf(const std::string& file) {
    return file + ".label";
}

void forget(const std::string& file) {
    Files::remove(file);
    Files::remove(labelOf(file));
}

} // namespace

RangeDownloader::RangeDownloader(Progress progress, Complete complete, Error error)
    : progress_(std::move(progress)), complete_(std::move(complete)), error_(std::move(error)) {
    stream_.failed = {this, &RangeDownloader::fail};
}

void RangeDownloader::load(const std::string& url) {
    if (url.empty())
        return;
    if (url == url_ && total_ > 0 && Files::exists(file_))
        return goOn();
    url_ = url;
    file_ = PatchConstants::path() + LoadItem(url, false, LoadConstants::RES_TEXT).fileName + ".zip";
    total_ = 0;
    probe();
}

// Asks for the whole archive, only to hear its length.
void RangeDownloader::probe() {
    stream_.progress = {this, &RangeDownloader::onProbed};
    stream_.done = {this, [this] { fail("the archive is empty"); }};
    stream_.load(url_, {.range = "bytes=0-"}); // a range is never packed on its way, which would change the length
}

void RangeDownloader::onProbed(size_t, size_t total) {
    pause(); // the archive itself comes in parts, or is there already
    if (total == 0)
        return fail("the server does not tell the length");
    if (total > MOST)
        return fail("the archive is too large");
    total_ = static_cast<int64_t>(total);
    // Another archive may have the same name, and this one may have been replaced.
    const std::string label = MD5::hash(url_) + " " + std::to_string(total_);
    const std::optional<Bytes> present = Files::read(labelOf(file_));
    if (!present || textOf(*present) != label) {
        Files::remove(file_);
        Files::write(labelOf(file_), bytesOf(label));
    }
    goOn();
}

void RangeDownloader::goOn() {
    const int64_t present = Files::sizeOf(file_).value_or(0);
    if (present == total_)
        return finish();
    if (present > total_)
        Files::remove(file_);
    loadNextRange();
}

void RangeDownloader::loadNextRange() {
    const int64_t start = Files::sizeOf(file_).value_or(0);
    end_ = std::min(start + RANGE, total_); // included, so a full part has a byte more
    stream_.progress = nullptr;
    stream_.done = {this, &RangeDownloader::onRange};
    stream_.load(url_, {.range = "bytes=" + std::to_string(start) + "-" + std::to_string(end_),
                        .mostBytes = static_cast<size_t>(std::min(RANGE + 1, total_ - start))});
}

void RangeDownloader::onRange(const Bytes& bytes) {
    if (stream_.status() != 206 || bytes.empty())
        return fail("the server does not send parts");
    if (!Files::append(file_, bytes)) {
        clear(); // the device is full, and needs the room for other things
        return fail("the archive cannot be saved");
    }
    const double percent = 100.0 * static_cast<double>(end_) / static_cast<double>(total_);
    const bool isWhole = Files::sizeOf(file_) == total_;
    if (!isWhole)
        loadNextRange(); // first, so that the receiver of the report can pause it
    progress_(percent);
    if (isWhole)
        finish();
}

void RangeDownloader::finish() {
    const std::string file = file_; // the receiver may begin with the next archive
    try {
        const std::optional<Bytes> archive = Files::read(file);
        if (!archive)
            throw std::runtime_error("the archive cannot be read");
        complete_(*archive);
    } catch (const std::exception& error) {
        return fail(error.what());
    }
    forget(file);
}

void RangeDownloader::fail(const std::string& reason) {
    pause();
    error_(reason);
}

void RangeDownloader::pause() {
    stream_.stop();
}

void RangeDownloader::clear() {
    pause();
    forget(file_);
}
