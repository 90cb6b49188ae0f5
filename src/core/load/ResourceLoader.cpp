#include "core/load/ResourceLoader.h"

#include "core/Host.h"
#include "core/load/ResourceDescrambler.h"
#include "core/log/DebugLogConsole.h"
#include "runtime/base/Text.h"

#include <algorithm>

namespace {

bool readXml(LoadItem& item) {
    try {
        item.xml = Xml::parse(textOf(item.bytes));
    } catch (const DataError&) {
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

ResourceLoader::ResourceLoader() : cacheFileMap_(Host::instance().cacheMax), itemImgMap_(Host::instance().cacheMax) {
    const LoaderWorker::Error error = {this, &ResourceLoader::resLoadError};
    resouceLoadQueue_.initWorkers<BinaryLoaderWorker>({this, &ResourceLoader::resLoadCompelte}, error);
    displayParseQueue_.initWorkers<DisplayLoaderWorker>({this, &ResourceLoader::resParseCompelte}, error);
}

Ref<LoadItem> ResourceLoader::loadFile(const std::string& url, const LoadItem::Handler& done,
                                       const LoadItem::Handler& progress, const LoadItem::Handler& error,
                                       bool isDecrypt, int priority, int type, bool useCookies) {
    Ref<LoadItem> item = isDecrypt ? cacheFileMap_.find(url) : nullptr;
    if (!item && isDecrypt)
        item = itemImgMap_.find(url);
    const bool isNew = !item;
    if (isNew) {
        item = make<LoadItem>(url, isDecrypt, type);
        item->useCookies = useCookies;
        item->priority = priority;
        item->progressHandler = progress;
    }
    if (item->status != LoadConstants::ERROR)
        item->addCompleteHandler(done);
    if (item->status != LoadConstants::COMPLETE)
        item->addErrorHandler(error);

    if (isNew) {
        loadNew(item);
    } else if (item->status == LoadConstants::COMPLETE) {
        item->dispatchComplete();
    } else if (item->status == LoadConstants::ERROR) {
        resLoadError(*item, LoadConstants::RES_FILE_ERROR);
    } else if (item->status == LoadConstants::CANCEL) {
        item->status = LoadConstants::LOAD;
        resouceLoadQueue_.loadFile(item);
    }
    return item;
}

void ResourceLoader::loadNew(const Ref<LoadItem>& item) {
    if (item->type == LoadConstants::RES_UNKNOWN || (item->isDecrypt && item->fileName.empty()))
        return resLoadError(*item, LoadConstants::RES_PATH_ERROR);
    if (Cache* cache = cacheOf(*item))
        cache->put(item->realUrl, item);
    resouceLoadQueue_.loadFile(item);
}

ResourceLoader::Cache* ResourceLoader::cacheOf(const LoadItem& item) {
    if (!item.isDecrypt)
        return nullptr;
    if (hasPart(item.realUrl, "item/"))
        return &itemImgMap_;
    const bool isAlwaysNew =
        item.fileExt == LoadPaths::RES || item.fileExt == LoadPaths::XML || hasPart(item.realUrl, "update/");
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
    for (Cache* cache : {&cacheFileMap_, &itemImgMap_})
        cache->removeIf([](const Ref<LoadItem>& item) { return item->status == LoadConstants::ERROR; });
}

void ResourceLoader::printCache() {
    cacheFileMap_.print();
    itemImgMap_.print();
}

void ResourceLoader::resLoadCompelte(LoadItem& item) {
    if (item.isMasked)
        ResourceDescrambler::decode(item.bytes);
    if (item.type == LoadConstants::RES_DISPLAY) {
        item.status = LoadConstants::PARSE;
        displayParseQueue_.loadFile(&item);
    } else if (item.fileExt == LoadPaths::XML && !readXml(item)) {
        resLoadError(item, LoadConstants::RES_XML_ERROR);
    } else {
        item.onComplete();
    }
    resouceLoadQueue_.loadNext();
}

void ResourceLoader::resParseCompelte(LoadItem& item) {
    displayParseQueue_.loadNext();
    item.onComplete();
}

void ResourceLoader::resLoadError(LoadItem& item, const std::string& name) {
    // What arrived and makes no sense may have been damaged on its way.
    const bool mayHelpAgain = name == LoadConstants::RES_XML_ERROR || name == LoadConstants::RES_PARSE_TIMOUT;
    if (mayHelpAgain && item.reloadNum < LoadConstants::RELOADNUM) {
        DebugLogConsole::error("重新加载");
        item.prepareReload();
        resouceLoadQueue_.loadFile(&item);
    } else {
        DebugLogConsole::error(mayHelpAgain ? "超过尝试次数" : "加载错误");
        item.status = LoadConstants::ERROR;
        if (item.isDecrypt) // complete addresses may hold secrets
            missingFiles.insert(item.realUrl);
        item.dispatchError();
    }
    DebugLogConsole::error(name + ":" + item.toString());
    resouceLoadQueue_.loadNext();
    displayParseQueue_.loadNext();
}
