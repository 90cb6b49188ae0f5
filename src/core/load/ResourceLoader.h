#pragma once
#include "core/load/LoadItem.h"

#include <memory>
#include <string>

// Loads every file but sounds, videos and patches: two at a time, the most urgent first, each one once for all who want
// it while it is remembered.
//
// Answers may come before `loadFile` returns (the file is there already, or the path is refused), and also after
// whoever asked has lost interest: compare the item's `realUrl` with what you still want.
class ResourceLoader {
public:
    static ResourceLoader &Instance();

    // `url` is a resource path ("assets/resource/map/50003.jpg"), or with `isDecrypt` false a complete address.
    Ref<LoadItem> loadFile(const std::string &url, const LoadItem::Handler &done,
                           const LoadItem::Handler &progress = {}, const LoadItem::Handler &error = {},
                           bool isDecrypt = true, int priority = 0, int type = LoadConstants::RES_TEXT,
                           bool useCookies = true);
    Ref<LoadItem> getCachedItem(const std::string &url);
    void cancelLoad(const std::string &part);
    void printCache();

private:
    ResourceLoader();
    ~ResourceLoader();
    struct State;
    std::unique_ptr<State> state_;
};
