#pragma once
#include "core/load/LoadItem.h"
#include "core/load/LoadQueue.h"
#include "core/load/LruCache.h"
#include "runtime/time/Timer.h"

#include <set>
#include <string>
#include <unordered_map>
#include <vector>

// Loads every file but sounds, videos and patches: two resources at a time, the most urgent first, each one once for
// all who want it. For the answer of a complete address somebody waits, so it never waits for another file. The files
// used last are remembered, and so is every file whose item somebody still holds. What is read once and may be newer
// the next time comes anew for each request: packed images, XML, the texts in "assets/update/", and the answers of
// complete addresses.
//
// Answers may come before `loadFile` returns (the file is there already, or the path is refused), and also after
// whoever asked has lost interest: compare the item's `realUrl` with what you still want. Exactly one of `done` and
// `error` is called.
//
// A file that got no answer is asked for again for some seconds before it counts as failed. The failure is remembered
// for some seconds too, so that a window full of icons does not ask for each of them at every turn, and for longer each
// time that a file comes damaged. One that does not exist stays missing until `forgetFailures`.
class ResourceLoader : public Object {
public:
    static ResourceLoader& Instance();
    ResourceLoader(); // everybody shares the instance; a test may want one that remembers nothing

    // `url` is a resource path ("assets/resource/map/50003.jpg"), or with `isDecrypt` false a complete address. `type`
    // counts where the extension does not tell the kind, and always for an address.
    Ref<LoadItem> loadFile(const std::string& url, const LoadItem::Handler& done,
                           const LoadItem::Handler& progress = {}, const LoadItem::Handler& error = {},
                           bool isDecrypt = true, int priority = 0, int type = LoadConstants::RES_TEXT,
                           bool useCookies = true, double patience = LoadConstants::PATIENCE);
    Ref<LoadItem> getCachedItem(const std::string& url); // not for item icons
    void cancelLoad(const std::string& part);            // of an address; what is under way goes on
    void forgetFailures();                               // each file that could not be had is worth another attempt
    void printCache();

    // The resource paths that were asked for in vain, and have not come since.
    std::set<std::string> missingFiles;

private:
    using Cache = LruCache<Ref<LoadItem>>;

    Ref<LoadItem> find(const std::string& url);
    void forget(const std::function<bool(const LoadItem&)>& isMeant);
    void loadNew(const Ref<LoadItem>& item);
    void fetch(const Ref<LoadItem>& item);
    void fetchNext();
    void loadAgain();
    void makeRoom();
    Cache* cacheOf(const LoadItem& item);
    void resLoadCompelte(LoadItem& item);
    void resParseCompelte(LoadItem& item);
    void resLoadError(LoadItem& item, const std::string& name);

    Cache cacheFileMap_;
    Cache itemImgMap_; // icons are small and come in crowds, which must push no maps out
    std::unordered_map<std::string, Weak<LoadItem>> items_; // on their way, remembered, or held by somebody
    std::vector<Ref<LoadItem>> unanswered_;                 // wait for their next attempt
    Timer pause_{LoadConstants::ASK_AGAIN_AFTER, 1, {this, &ResourceLoader::loadAgain}};
    LoadQueue resouceLoadQueue_;
    LoadQueue addressLoadQueue_;
    LoadQueue displayParseQueue_;
};
