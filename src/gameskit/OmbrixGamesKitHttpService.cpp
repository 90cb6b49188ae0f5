#include "gameskit/OmbrixGamesKitHttpService.h"

#include "gameskit/OmbrixGamesKitDeviceInfo.h"
#include "runtime/app/Device.h"
#include "runtime/app/NativeExtension.h"

namespace {

void call(const std::string &function, const Value::List &arguments = {}) {
    if (const Ref<NativeExtension> kit = OmbrixGamesKitDeviceInfo::getExtContext())
        kit->call("GamesKitOMBRIX_" + function, arguments);
}

Value pair(const char *key, const std::string &value) {
    return Value::List{key, value};
}

} // namespace

OmbrixGamesKitHttpService &OmbrixGamesKitHttpService::instance() {
    static auto &only = *new OmbrixGamesKitHttpService;
    return only;
}

void OmbrixGamesKitHttpService::reportActivateEvent(const std::string &gameid, const std::string &f,
                                                    const std::string &domain, const std::string &appid,
                                                    const std::string &versionid) {
    reportActivation({pair("gameid", gameid), pair("f", f), pair("domain", domain), pair("appid", appid),
                      pair("versionid", versionid)});
}

void OmbrixGamesKitHttpService::reportLoginEvent(const std::string &userid, const std::string &roleid,
                                                 const std::string &gameid, const std::string &platformid) {
    call("reportLoginEvent", {Value::List{pair("uid", userid), pair("rid", roleid), pair("gameid", gameid),
                                          pair("platformid", platformid)}});
}

void OmbrixGamesKitHttpService::reportActivation(const Value::List &pairs) {
    if (OmbrixGamesKitDeviceInfo::getAppType() != "ios") {
        Device::instance().activated.remove({this, &OmbrixGamesKitHttpService::onActivated});
        Device::instance().deactivated.add({this, &OmbrixGamesKitHttpService::onDeactivated});
    }
    call("reportActivateEvent", {pairs});
}

void OmbrixGamesKitHttpService::onActivated() {
    reportActivation({});
}

void OmbrixGamesKitHttpService::onDeactivated() {
    Device::instance().deactivated.remove({this, &OmbrixGamesKitHttpService::onDeactivated});
    Device::instance().activated.add({this, &OmbrixGamesKitHttpService::onActivated});
    call("reportDeactivateEvent");
}
