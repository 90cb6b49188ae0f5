#pragma once
#include "core/load/LoadItem.h"
#include "core/load/LoadQueue.h"
#include "core/load/LruCache.h"

#include <set>
#include <string>

// Loads every file but sounds, videos and patches: two at a time, the most urgent first, each one once for all who want
// it while it is remembered. Packed images, XML and whatever lies in "assets/update/" come anew for each request, and
// so do the answers of complete addresses.
//
// Answers may come before `loadFile` returns (the file is there already, or the path is refused), and also after
// whoever asked has lost interest: compare the item's `realUrl` with what you still want. Exactly one of `done` and
// `error` is called. A failed file stays failed while it is remembered.
class ResourceLoader : public Object {
public:
    static ResourceLoader& Instance();
    ResourceLoader(); // everybody shares the instance; a test may want one that remembers nothing

    // `url` is a resource path ("assets/resource/map/50003.jpg"), or with `isDecrypt` false a complete address. `type`
    // counts where the extension does not tell the kind, and always for an address.
    Ref<LoadItem> loadFile(const std::string& url, const LoadItem::Handler& done,
                           const LoadItem::Handler& progress = {}, const LoadItem::Handler& error = {},
                           bool isDecrypt = true, int priority = 0, int type = LoadConstants::RES_TEXT,
                           bool useCookies = true);
    Ref<LoadItem> getCachedItem(const std::string& url); // not for item icons
    void cancelLoad(const std::string& part);            // of an address; what is under way goes on
    void forgetFailures();                               // each file that could not be had is worth another attempt
    void printCache();

    std::set<std::string> missingFiles; // all resource paths that were asked for in vain since the start

private:
    using Cache = LruCache<Ref<LoadItem>>;

    void loadNew(const Ref<LoadItem>& item);
    Cache* cacheOf(const LoadItem& item);
    void resLoadCompelte(LoadItem& item);
    void resParseCompelte(LoadItem& item);
    void resLoadError(LoadItem& item, const std::string& name);

    Cache cacheFileMap_;
    Cache itemImgMap_; // icons have their own, so that a full bag pushes no maps out
    LoadQueue resouceLoadQueue_;
    LoadQueue displayParseQueue_;
};
