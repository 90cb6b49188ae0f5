#include "games/extension/Spread.h"

#include "runtime/app/NativeExtension.h"
#include "runtime/base/Log.h"

namespace {

void start(const std::string& tracker, const Value& first, const Value& second) {
    try {
        if (const Ref<NativeExtension> trackers = NativeExtension::open("com.ombrix.games.spread"))
            trackers->call(tracker, {first, second});
    } catch (const std::exception&) { // its message may name the keys
        Log::error("a tracker did not start: " + tracker);
    }
}

} // namespace

void Spread::appsflyer(const std::string& appIdKey, const std::string& userId) {
    start("appsflyer", appIdKey, userId);
}

void Spread::chartboost(const std::string& appId, const std::string& appSig) {
    start("chartboost", appId, appSig);
}

void Spread::facebook(const std::string& appId) {
    start("facebook", appId, nullptr);
}

void Spread::tapjoy(const std::string& appId, const std::string& appKey) {
    start("tapjoy", appId, appKey);
}
