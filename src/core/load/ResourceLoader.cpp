/*
 * Answers requests for files from what is remembered, or runs them through queues: fetching first,
 * then unmasking, then decoding for pictures or parsing for XML. `items_` finds an item weakly as
 * long as somebody holds it, and the two caches hold the ones used last. A failure comes to
 * `resLoadError`, which either fetches again or ends the item. The workers' reports start the next
 * work in the queues, so each way out of a report has to call `loadNext`.
 */
#include "core/load/ResourceLoader.h"

#include "core/Host.h"
#include "core/load/LocalFileCache.h"
#include "core/load/ResourceDescrambler.h"
#include "core/log/DebugLogConsole.h"
#include "runtime/base/Text.h"
#include "runtime/time/Clock.h"

#include <algorithm>

namespace {

constexpr int ICONS_FOR_A_FILE = 10; // so many icons are remembered for each other file
constexpr int64_t MOST_PIXELS = 2 << 20;
constexpr int64_t MOST_PIXELS_OF_ICONS = 3 << 20;

bool isWorthAnotherAttempt(const LoadItem& item) {
    return item.status == LoadConstants::ERROR && !item.isMissing && Clock::reached(item.nextAttempt());
}

// Of the pictures used last, as many stay as have so many pixels together. What somebody shows is found all the same.
void forgetOldPictures(LruCache<Ref<LoadItem>>& files, int64_t mostPixels) {
    int64_t pixels = 0;
    std::set<const LoadItem*> old;
    // Newest first: with a limit of 2 << 20, two pictures of 1024 x 1024 just fit and a third is
    // old, as is any picture after it. The old ones are collected before removal because
    // `removeIf` asks its question twice for each entry, which would spoil a running sum.
    for (const auto& entry : files.entries())
        if (const Ref<Picture>& picture = entry.data->picture)
            if ((pixels += int64_t(picture->width()) * picture->height()) > mostPixels)
                old.insert(entry.data.get());
    if (!old.empty())
        files.removeIf([&](const Ref<LoadItem>& item) { return old.contains(item.get()); });
}

bool readXml(LoadItem& item) {
    try {
        item.xml = Xml::parse(textOf(item.bytes));
    } catch (const std::exception&) { // damaged, or more than the memory holds
        return false;
    }
    item.bytes = {};
    return true;
}

} // namespace

ResourceLoader& ResourceLoader::Instance() {
    static auto& loader = *new ResourceLoader;
    return loader;
}

ResourceLoader::ResourceLoader()
    : cacheFileMap_(Host::instance().cacheMax), itemImgMap_(Host::instance().cacheMax * ICONS_FOR_A_FILE) {
    const LoaderWorker::Error error = {this, &ResourceLoader::resLoadError};
    const LoaderWorker::Complete fetched = {this, &ResourceLoader::resLoadCompelte};
    resouceLoadQueue_.initWorkers<BinaryLoaderWorker>(LoadPaths::MUTI_LOAD_COUNT, fetched, error);
    addressLoadQueue_.initWorkers<BinaryLoaderWorker>(LoadPaths::ADDRESSES, fetched, error);
    displayParseQueue_.initWorkers<DisplayLoaderWorker>(LoadPaths::MUTI_LOAD_COUNT,
                                                        {this, &ResourceLoader::resParseCompelte}, error);
    PictureMemory::makeRoom = {this, &ResourceLoader::makeRoom};
}

// Handlers are added by the item's state, so that one of the two ends is called: a complete item
// takes just `done`, a failed one just `error`, and one under way takes both. An item in LOAD or
// PARSE is simply joined, and keeps the priority and patience of its first request.
Ref<LoadItem> ResourceLoader::loadFile(const std::string& url, const LoadItem::Handler& done,
                                       const LoadItem::Handler& progress, const LoadItem::Handler& error,
                                       bool isDecrypt, int priority, int type, bool useCookies, double patience) {
    const Ref<LoadItem> known = isDecrypt ? find(url) : nullptr;
    const bool isNew = !known || isWorthAnotherAttempt(*known);
    const Ref<LoadItem> item = isNew ? make<LoadItem>(url, isDecrypt, type) : known;
    if (isNew) {
        item->useCookies = useCookies;
        item->patience = patience;
        item->priority = priority;
    }
    // The failed item leaves the caches before the new one enters, because `put` keeps the value
    // of a key that is there. Its pause is handed on to the attempt that replaces it.
    if (isNew && known) {
        item->pause = known->pause;
        forget([&](const LoadItem& other) { return &other == known.get(); });
    }
    if (isNew || !cacheOf(*item))
        item->progressHandler = progress;
    if (item->status != LoadConstants::ERROR)
        item->addCompleteHandler(done);
    if (item->status != LoadConstants::COMPLETE)
        item->addErrorHandler(error);

    // The handlers have to be in place by now, as the answer may come within these calls.
    if (isNew) {
        loadNew(item);
    } else if (item->status == LoadConstants::COMPLETE) {
        item->dispatchComplete();
    } else if (item->status == LoadConstants::ERROR) {
        resLoadError(*item, LoadConstants::RES_FILE_ERROR);
    } else if (item->status == LoadConstants::CANCEL) {
        item->status = LoadConstants::LOAD;
        fetch(item);
    }
    return item;
}

// An item that fell out of its cache but is still held elsewhere is put back and shared, so the
// same file is not loaded twice. Kinds without a cache are shared just while their status is LOAD;
// afterwards null makes `loadFile` fetch anew.
Ref<LoadItem> ResourceLoader::find(const std::string& url) {
    const auto found = items_.find(url);
    const Ref<LoadItem> item = found == items_.end() ? nullptr : found->second.get();
    if (!item)
        return nullptr;
    Cache* cache = cacheOf(*item);
    if (!cache) // a file that is still on its way is as new as the next one
        return item->status == LoadConstants::LOAD ? item : nullptr;
    if (!cache->find(url)) // finding an entry makes it the youngest
        cache->put(url, item);
    return item;
}

// The caches go first, since that may release the last reference to an item; the sweep of `items_`
// then takes out its empty entry too.
void ResourceLoader::forget(const std::function<bool(const LoadItem&)>& isMeant) {
    for (Cache* cache : {&cacheFileMap_, &itemImgMap_})
        cache->removeIf([&](const Ref<LoadItem>& item) { return isMeant(*item); });
    std::erase_if(items_, [&](const auto& known) { return !known.second || isMeant(*known.second); });
}

void ResourceLoader::loadNew(const Ref<LoadItem>& item) {
    if (item->type == LoadConstants::RES_UNKNOWN || (item->isDecrypt && item->fileName.empty()))
        return resLoadError(*item, LoadConstants::RES_PATH_ERROR);
    if (Cache* cache = cacheOf(*item))
        cache->put(item->realUrl, item);
    if (item->isDecrypt) {
        // Entries whose items are gone are swept out here, which keeps the map from growing with
        // every path ever asked for.
        std::erase_if(items_, [](const auto& known) { return !known.second; });
        items_[item->realUrl] = item;
    }
    fetch(item);
}

void ResourceLoader::fetch(const Ref<LoadItem>& item) {
    (item->isDecrypt ? resouceLoadQueue_ : addressLoadQueue_).loadFile(item);
}

void ResourceLoader::fetchNext() {
    resouceLoadQueue_.loadNext();
    addressLoadQueue_.loadNext();
}

// Null means that the file is not remembered. The folder is looked at first: whatever has "item/"
// in its path goes with the icons, even an XML file.
ResourceLoader::Cache* ResourceLoader::cacheOf(const LoadItem& item) {
    if (!item.isDecrypt)
        return nullptr;
    if (hasPart(item.realUrl, "item/"))
        return &itemImgMap_;
    const bool isText = item.type == LoadConstants::RES_TEXT && item.fileExt != LoadPaths::IMG;
    const bool isAlwaysNew = item.fileExt == LoadPaths::RES || item.fileExt == LoadPaths::XML ||
                             (isText && hasPart(item.realUrl, "update/"));
    return isAlwaysNew ? nullptr : &cacheFileMap_;
}

Ref<LoadItem> ResourceLoader::getCachedItem(const std::string& url) {
    return cacheFileMap_.find(url);
}

void ResourceLoader::cancelLoad(const std::string& part) {
    resouceLoadQueue_.removeByUrl(part);
    const auto& entries = cacheFileMap_.entries();
    const auto found = std::find_if(entries.begin(), entries.end(),
                                    [&](const Cache::Entry& entry) { return hasPart(entry.key, part); });
    if (found != entries.end())
        found->data->clearCompleteHandlers();
}

void ResourceLoader::forgetFailures() {
    forget([](const LoadItem& item) { return item.status == LoadConstants::ERROR; });
}

// `items_` stays as it is, so data that somebody still holds can be found and goes back into a
// cache.
void ResourceLoader::makeRoom() {
    for (Cache* cache : {&cacheFileMap_, &itemImgMap_})
        cache->removeIf([](const Ref<LoadItem>& item) { return item->hasData(); });
}

void ResourceLoader::printCache() {
    cacheFileMap_.print();
    itemImgMap_.print();
}

// Unmasking comes before everything that reads the bytes. A picture is not complete yet: it passes
// to the decoding queue, and its handlers wait for `resParseCompelte`.
void ResourceLoader::resLoadCompelte(LoadItem& item) {
    if (item.isMasked)
        ResourceDescrambler::decode(item.bytes);
    if (item.type == LoadConstants::RES_DISPLAY) {
        item.status = LoadConstants::PARSE;
        displayParseQueue_.loadFile(&item);
    } else if (item.fileExt == LoadPaths::XML && !readXml(item)) {
        resLoadError(item, LoadConstants::RES_XML_ERROR);
    } else {
        missingFiles.erase(item.realUrl);
        item.onComplete();
    }
    fetchNext();
}

// Old pictures are dropped before the handlers run. The new one counts as well, and leaves its
// cache again if it alone is over the limit.
void ResourceLoader::resParseCompelte(LoadItem& item) {
    displayParseQueue_.loadNext();
    missingFiles.erase(item.realUrl);
    forgetOldPictures(cacheFileMap_, MOST_PIXELS);
    forgetOldPictures(itemImgMap_, MOST_PIXELS_OF_ICONS);
    item.onComplete();
}

void ResourceLoader::resLoadError(LoadItem& item, const std::string& name) {
    const double now = Clock::milliseconds();
    // Set by the first failure and kept by later ones, so the time for asking again covers the
    // attempts together.
    item.failingSince = item.failingSince.value_or(now);
    // A file that makes no sense may have been damaged on its way. Whatever is wrong with the device's own copy, the
    // server has a good one.
    const bool isCopy = !item.md5Path.empty() && item.loadUrl.starts_with(LocalFileCache::path());
    const bool isDamaged = isCopy || name == LoadConstants::RES_XML_ERROR || name == LoadConstants::RES_PARSE_TIMOUT;
    // A complete address may ask the server to do something, which must not be done twice.
    const bool isUnanswered = name == LoadConstants::RES_ANSWER_ERROR && item.isDecrypt;
    // A damaged file is fetched again at once, an unanswered one after a pause; `dispatchError` is
    // reached when neither applies.
    if (isDamaged && item.reloadNum < LoadConstants::RELOADNUM) {
        DebugLogConsole::error("重新加载");
        item.prepareReload();
        fetch(&item);
    } else if (isUnanswered && now - *item.failingSince < LoadConstants::ASK_AGAIN_FOR) {
        DebugLogConsole::error("重新加载");
        item.prepareReload();
        unanswered_.push_back(&item);
        if (!pause_.running())
            pause_.start();
    } else {
        DebugLogConsole::error(isDamaged ? "超过尝试次数" : "加载错误");
        item.fail(name != LoadConstants::RES_ANSWER_ERROR);
        item.isMissing |= name == LoadConstants::RES_MISSING_ERROR || name == LoadConstants::RES_PATH_ERROR;
        if (item.isDecrypt) // complete addresses may hold secrets
            missingFiles.insert(item.realUrl);
        item.dispatchError();
    }
    DebugLogConsole::error(name + ":" + item.toString());
    fetchNext();
    displayParseQueue_.loadNext();
}

void ResourceLoader::loadAgain() {
    // The list is emptied before the first fetch: a file that fails again at once lands in a fresh
    // list and waits for the next pause.
    for (const Ref<LoadItem>& item : std::exchange(unanswered_, {}))
        fetch(item);
}
