#include "gameskit/OmbrixGamesKitDeviceInfo.h"

#include "runtime/app/NativeExtension.h"

namespace {

const std::string PREFIX = "GamesKitOMBRIX_";

// What the kit has answered so far, an empty text too.
struct Answers {
    Weak<NativeExtension> kit;
    std::map<std::string, std::string> values;
};

Answers& answers() {
    static auto& all = *new Answers;
    return all;
}

std::string orNull(const std::string& text) {
    return text.empty() ? "null" : text;
}

std::string get(const std::string& function) {
    const Ref<NativeExtension> kit = OmbrixGamesKitDeviceInfo::getExtContext();
    if (!kit)
        return "null";
    std::map<std::string, std::string>& values = answers().values;
    if (!values.contains(function))
        if (const Value answer = kit->call(function); !answer.isNone())
            values[function] = answer.toText();
    return orNull(values.contains(function) ? values[function] : "");
}

} // namespace

Ref<NativeExtension> OmbrixGamesKitDeviceInfo::getExtContext() {
    Ref<NativeExtension> kit = NativeExtension::open("com.ombrix.gameskit");
    if (kit && answers().kit != kit) {
        answers() = {kit, {}};
        if (getAppType() == "android")
            kit->call(PREFIX + "INIT");
    }
    return kit;
}

std::string OmbrixGamesKitDeviceInfo::getAppType() {
    return get(PREFIX + "getAppType");
}

std::string OmbrixGamesKitDeviceInfo::getUUID() {
    return get(PREFIX + "getUUID1");
}

std::string OmbrixGamesKitDeviceInfo::getIMEI() {
    return get(PREFIX + "getIMEI");
}

std::string OmbrixGamesKitDeviceInfo::getMAC() {
    return get(PREFIX + "getMAC");
}

std::string OmbrixGamesKitDeviceInfo::getDeviceType() {
    return get(PREFIX + "getDeviceType");
}

std::string OmbrixGamesKitDeviceInfo::getDeviceVersion() {
    return get(PREFIX + "getDeviceVersion");
}

std::string OmbrixGamesKitDeviceInfo::getConnectType() {
    const Ref<NativeExtension> kit = getExtContext();
    return orNull(kit ? kit->call(PREFIX + "getConnectType").toText() : "");
}

std::string OmbrixGamesKitDeviceInfo::isJailBroken() {
    return get(PREFIX + "isJailBroken");
}

std::string OmbrixGamesKitDeviceInfo::getAppID() {
    return get(PREFIX + "getAppID");
}

std::string OmbrixGamesKitDeviceInfo::getF() {
    return get(PREFIX + "getF");
}

std::string OmbrixGamesKitDeviceInfo::getOBFastLoginID() {
    return get("GamesKitANEOMBRIX_getOBFastLoginID");
}
