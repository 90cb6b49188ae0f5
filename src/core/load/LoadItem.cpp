/*
 * Works out where a requested file is fetched from, and tells those who wait for it how that
 * ended. The constructor splits the path and, for a resource path, picks the kind of content and
 * the address; in MD5 mode that depends on the folder, the listed version and the copy on the
 * device. The loader then reports through onComplete, or through fail and dispatchError, and calls
 * prepareReload before it fetches again.
 */
#include "core/load/LoadItem.h"

#include "core/Host.h"
#include "core/load/LocalFileCache.h"
#include "core/load/MemoryStats.h"
#include "core/utils/MD5.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/time/Clock.h"

#include <algorithm>
#include <limits>

namespace {

std::string withStamp(const std::string& url, const std::string& stamp) {
    // Without a "?t=" find gives npos and substr takes the whole address, so stamps replace each
    // other and never pile up: "a.xml?t=1" with the stamp 2 becomes "a.xml?t=2".
    return url.empty() ? "" : url.substr(0, url.find("?t=")) + "?t=" + stamp;
}

void add(std::vector<LoadItem::Handler>& handlers, const LoadItem::Handler& handler) {
    if (handler && std::find(handlers.begin(), handlers.end(), handler) == handlers.end())
        handlers.push_back(handler);
}

void call(std::vector<LoadItem::Handler>& handlers, LoadItem& item) {
    // A handler may drop the last other reference to the item, which has to outlive the loop.
    const Ref<LoadItem> keep = &item;
    // The list is emptied before the first call, so what a handler adds meanwhile waits for the
    // next dispatch.
    for (const LoadItem::Handler& handler : std::exchange(handlers, {}))
        Loop::guard([&] { handler(item); });
}

} // namespace

LoadItem::LoadItem(const std::string& url, bool isDecrypt, int type)
    : realUrl(url), loadUrl(url), type(type), isDecrypt(isDecrypt), startTime_(Clock::milliseconds()),
      loadTime_(std::numeric_limits<double>::quiet_NaN()) {
    urlHandler();
}

bool LoadItem::hasData() const {
    return !bytes.empty() || xml || picture || clip || decoded;
}

std::string LoadItem::addTimestamp(const std::string& url) {
    return withStamp(url, MD5::hash(std::to_string(Clock::wallMilliseconds())));
}

std::string LoadItem::addVersion(const std::string& url, int version) {
    return withStamp(url, std::to_string(version));
}

void LoadItem::urlHandler() {
    const size_t dot = realUrl.rfind('.');
    if (dot == std::string::npos) {
        if (isDecrypt)
            type = LoadConstants::RES_UNKNOWN;
        return;
    }
    const size_t name = realUrl.rfind('/') + 1; // 0 without a "/"
    // In "assets/map.png" the name starts at 7 and the dot is at 10, which gives "map". A dot that
    // lies in a folder's name comes before the name and leaves it empty.
    fileName = name < dot ? realUrl.substr(name, dot - name) : "";
    // Three letters at most, which also cuts off a query: "png?x=1" gives "png", but "jpeg" gives
    // "jpe".
    fileExt = realUrl.substr(dot + 1, 3);
    if (!isDecrypt)
        return;
    if (hasPart(LoadPaths::TEXT_ALLOW, fileExt))
        type = LoadConstants::RES_TEXT;
    else if (hasPart(LoadPaths::DISPLAY_ALLOW, fileExt))
        type = LoadConstants::RES_DISPLAY;
    chooseLoadUrl();
}

void LoadItem::chooseLoadUrl() {
    isMasked = LoadPaths::LOAD_MODE == LoadPaths::MD5_LOAD;
    if (!isMasked) {
        loadUrl = LoadPaths::RES_ROOT_PATH + addTimestamp(realUrl);
        return;
    }
    if (hasPart(realUrl, LoadPaths::ADD_PATH))
        dir = LoadPaths::MD5_ADD_PATH;
    else if (hasPart(realUrl, LoadPaths::UPDATE_PATH))
        dir = LoadPaths::MD5_UPDATE_PATH;
    else
        return; // the package has the file under its own name

    const std::string hash = MD5::hash(realUrl);
    // The first two digits of the hash name a subfolder: a hash that begins with "3f" lies in
    // "assets/res/3f/" for an added file.
    md5Path = dir + "/" + hash.substr(0, 2) + "/" + hash;
    const auto listed = LoadPaths::RESOURCE_LIST.find(realUrl);
    const bool isListed = listed != LoadPaths::RESOURCE_LIST.end();

    int source = LocalFileCache::find(md5Path);
    // A copy in another version than the listed one is deleted and fetched anew. For a file that
    // is not listed there is nothing to compare, so its copy is taken as it is.
    if (source == LoadConstants::CACHE && isListed && !LocalFileCache::holds(md5Path, listed->second)) {
        LocalFileCache::del(md5Path);
        source = LoadConstants::WEB;
    }
    if (source == LoadConstants::WEB && isListed)
        LocalFileCache::expect(md5Path, listed->second);

    // This bare path stays for a file in the package; the other two sources put their root before
    // it.
    loadUrl = md5Path;
    if (source == LoadConstants::CACHE)
        loadUrl = LocalFileCache::path() + md5Path;
    else if (source == LoadConstants::WEB)
        loadUrl = LoadPaths::RES_ROOT_PATH + md5Path;
    if (fileExt == LoadPaths::XML || fileExt == LoadPaths::TXT || fileExt == LoadPaths::LUA)
        loadUrl = addTimestamp(loadUrl);
    // Takes the place of the time stamp that a text has just got, so a listed text of this folder
    // goes out with its version alone.
    if (dir == LoadPaths::MD5_ADD_PATH && isListed && loadUrl.starts_with("http"))
        loadUrl = addVersion(loadUrl, listed->second); // caches on the way may answer until the version changes
    Host::instance().trace("load:" + loadUrl + "," + realUrl + "," + md5Path + "," + std::to_string(source));
}

void LoadItem::addCompleteHandler(const Handler& handler) {
    add(completeHandlers_, handler);
}

void LoadItem::addErrorHandler(const Handler& handler) {
    add(errorHandlers_, handler);
}

void LoadItem::dispatchComplete() {
    // Cleared before the complete handlers run, so an error handler that one of them adds is kept.
    // Without any content the complete handlers are not called and stay in their list.
    clearErrorHandlers();
    if (hasData())
        call(completeHandlers_, *this);
}

void LoadItem::dispatchError() {
    LocalFileCache::del(md5Path);
    clearCompleteHandlers();
    call(errorHandlers_, *this);
}

void LoadItem::fail(bool wasAnswered) {
    if (std::exchange(status, LoadConstants::ERROR) == LoadConstants::ERROR)
        return; // somebody has asked for it since
    // Answered failures in a row give 10, 20, 40 seconds and so on up to 300; one without an
    // answer sets the pause back to 10.
    pause = LoadConstants::pauseAfter(pause, wasAnswered);
    failingSince = Clock::milliseconds(); // the pause begins now, and not with the first attempt
}

void LoadItem::reject() {
    fail(true);
    LocalFileCache::del(md5Path);
}

void LoadItem::onProgress(size_t loaded, size_t total) {
    bytesLoaded = static_cast<uint32_t>(loaded);
    bytesTotal = static_cast<uint32_t>(total);
    // Needs a progress handler; BinaryLoaderWorker looks for one before it calls this.
    progressHandler(*this);
}

void LoadItem::onComplete() {
    status = LoadConstants::COMPLETE;
    // `pause` is not reset with it, so a file that arrives but is then rejected is left alone for
    // longer each time.
    failingSince.reset();
    loadTime_ = Clock::milliseconds() - startTime_;
    if (picture)
        MemoryStats::sumSize(MemoryStats::LOADED, fileFullName(), *picture);
    dispatchComplete();
}

void LoadItem::prepareReload() {
    status = LoadConstants::LOAD;
    ++reloadNum;
    bytesLoaded = bytesTotal = 0;
    LocalFileCache::del(md5Path);
    if (isDecrypt)
        chooseLoadUrl(); // the copy on the device may have been the source, and is gone now
    // Replaces a version in the address too: "?t=7" would let a cache on the way repeat the file
    // that was no good.
    loadUrl = addTimestamp(loadUrl);
}

std::string LoadItem::toString() const {
    // A complete address may have anything in its path, also what somebody has typed.
    const size_t host = realUrl.find("://");
    // The 3 skips "://", so the "/" that is found ends the host. If nothing is found, substr takes
    // the whole text.
    const size_t end = isDecrypt || host == std::string::npos ? realUrl.find('?') : realUrl.find('/', host + 3);
    return "File[url:" + realUrl.substr(0, end) + ",status:" + std::to_string(status) +
           ",loadTime:" + numberText(loadTime_) + ",reloadNum:" + std::to_string(reloadNum) + "]";
}
