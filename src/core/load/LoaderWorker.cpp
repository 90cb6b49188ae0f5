/*
 * Takes one file at a time from its start to a report of completion or error, and lets go of it
 * before reporting, so that the callback can give the worker its next file. The binary worker
 * streams the bytes in, saves a copy on the device where one is kept, and sorts failures by what
 * the server said. The display worker expects an item that has its bytes already and decodes them
 * piece by piece.
 */
#include "core/load/LoaderWorker.h"

#include "core/load/LocalFileCache.h"
#include "runtime/display/Clip.h"
#include "runtime/files/Files.h"

void LoaderWorker::loadFile(const Ref<LoadItem>& item) {
    // Set before the start, because the handlers of both workers take the item from here.
    file_ = item;
    start(*item);
}

void LoaderWorker::onComplete() {
    // The local reference keeps the item alive through the callback, though the worker no longer
    // holds it.
    const Ref<LoadItem> item = std::exchange(file_, nullptr);
    complete_(*item);
}

void LoaderWorker::onError(const std::string& name) {
    const Ref<LoadItem> item = std::exchange(file_, nullptr);
    error_(*item, name);
}

BinaryLoaderWorker::BinaryLoaderWorker(Complete complete, Error error)
    : LoaderWorker(std::move(complete), std::move(error)) {
    stream_.progress = {this, &BinaryLoaderWorker::onProgress};
    stream_.done = {this, &BinaryLoaderWorker::onBytes};
    stream_.failed = {this, &BinaryLoaderWorker::onFailed};
}

void BinaryLoaderWorker::start(LoadItem& item) {
    // Texts are counted as they are unpacked on the way.
    constexpr size_t MOST_LIST = 4u << 20, MOST_TEXT = 8u << 20, MOST_RESOURCE = 64u << 20;
    const bool isText = !item.isDecrypt || item.fileExt == LoadPaths::XML || item.fileExt == LoadPaths::TXT ||
                        item.fileExt == LoadPaths::LUA;
    // A complete address may bring 4 MiB, a text resource 8 and any other resource 64. The first
    // counts as text as well, so it too is asked for in compressed form.
    const size_t most = !item.isDecrypt ? MOST_LIST : isText ? MOST_TEXT : MOST_RESOURCE;
    stream_.load(
        item.loadUrl,
        {.cookies = item.useCookies, .compressed = isText, .mostBytes = most, .idleMilliseconds = item.patience});
}

void BinaryLoaderWorker::onProgress(size_t loaded, size_t total) {
    if (file().progressHandler)
        file().onProgress(loaded, total);
}

void BinaryLoaderWorker::onBytes(Bytes& bytes) {
    if (bytes.empty())
        return onError(LoadConstants::RES_SIZE_ERROR);
    LoadItem& item = file();
    item.bytes = std::move(bytes);
    const bool isNew = LocalFileCache::isModified(item.md5Path);
    const bool isOnDevice = Files::pathOf(item.loadUrl).has_value();
    // What was read from the device needs no new copy.
    if (!isOnDevice && (isNew || item.dir == LoadPaths::MD5_ADD_PATH))
        LocalFileCache::save(item.md5Path, item.bytes);
    // Told after the save, so the bytes are handed over before their version counts as arrived.
    if (isNew)
        LocalFileCache::arrived(item.md5Path);
    onComplete();
}

void BinaryLoaderWorker::onFailed() {
    const int status = stream_.status();
    // A local file that fails counts as missing whatever the status. Otherwise 403 is a refusal,
    // while 503 or no status at all counts as no answer.
    if (status == 404 || Files::pathOf(file().loadUrl))
        onError(LoadConstants::RES_MISSING_ERROR);
    else if (status >= 400 && status < 500)
        onError(LoadConstants::RES_IO_ERROR);
    else
        onError(LoadConstants::RES_ANSWER_ERROR);
}

void DisplayLoaderWorker::start(LoadItem&) {
    Piecework::add({this, &DisplayLoaderWorker::decode});
}

Piecework::Piece DisplayLoaderWorker::decode() {
    LoadItem& item = file();
    Piecework::Piece piece;
    try {
        piece = decodeNext(item);
    } catch (const std::exception&) { // damaged, or more than the memory holds
        // Dropped before the report, which may start the next file here: decodeNext makes a new
        // reader only when there is none.
        reader_ = nullptr;
        onError(LoadConstants::RES_IO_ERROR);
        return {};
    }
    if (piece.goesOn)
        return piece;
    reader_ = nullptr;
    // The packed bytes are no longer needed once the picture or clip exists.
    item.bytes = {};
    onComplete();
    return piece;
}

Piecework::Piece DisplayLoaderWorker::decodeNext(LoadItem& item) {
    constexpr size_t UNPACKED = 10; // a clip holds about so many times the size of its file
    if (item.fileExt == LoadPaths::SWF) {
        item.clip = Clip::read(item.bytes);
        // A clip is read in one go, and its cost is told afterwards: a file of 100,000 bytes
        // counts as 1,000,000.
        return {item.bytes.size() * UNPACKED};
    }
    if (!reader_)
        reader_ = std::make_unique<PictureReader>(item.bytes);
    const Piecework::Piece piece = reader_->next(Piecework::PIECE);
    // Until the last piece is done the item has no picture, so nobody finds half of one.
    if (!piece.goesOn)
        item.picture = reader_->picture();
    return piece;
}
