#include "gameskit/OmbrixGamesKitHttpService.h"

#include "gameskit/OmbrixGamesKitDeviceInfo.h"
#include "runtime/app/Device.h"
#include "runtime/app/NativeExtension.h"

namespace {

// The kit takes all that a report says as one list of pairs.
void report(const std::string& event, const Value::List& pairs) {
    if (const Ref<NativeExtension> kit = OmbrixGamesKitDeviceInfo::getExtContext())
        kit->call("GamesKitOMBRIX_report" + event, {Value(pairs)});
}

Value pair(const char* key, const std::string& value) {
    return Value::List{key, value};
}

} // namespace

OmbrixGamesKitHttpService& OmbrixGamesKitHttpService::instance() {
    static auto& only = *new OmbrixGamesKitHttpService;
    return only;
}

void OmbrixGamesKitHttpService::reportActivateEvent(const std::string& gameid, const std::string& f,
                                                    const std::string& domain, const std::string& appid,
                                                    const std::string& versionid) {
    reportActivation({pair("gameid", gameid), pair("f", f), pair("domain", domain), pair("appid", appid),
                      pair("versionid", versionid)});
}

void OmbrixGamesKitHttpService::reportLoginEvent(const std::string& userid, const std::string& roleid,
                                                 const std::string& gameid, const std::string& platformid) {
    report("LoginEvent",
           {pair("uid", userid), pair("rid", roleid), pair("gameid", gameid), pair("platformid", platformid)});
}

void OmbrixGamesKitHttpService::reportActivation(const Value::List& pairs) {
    Device& device = Device::instance();
    device.activated.remove({this, &OmbrixGamesKitHttpService::onActivated});
    if (OmbrixGamesKitDeviceInfo::getAppType() == "ios")
        device.deactivated.remove(
            {this, &OmbrixGamesKitHttpService::onDeactivated}); // the kit may have been silent before
    else
        device.deactivated.add({this, &OmbrixGamesKitHttpService::onDeactivated});
    report("ActivateEvent", pairs);
}

void OmbrixGamesKitHttpService::onActivated() {
    reportActivation({});
}

void OmbrixGamesKitHttpService::onDeactivated() {
    Device::instance().deactivated.remove({this, &OmbrixGamesKitHttpService::onDeactivated});
    Device::instance().activated.add({this, &OmbrixGamesKitHttpService::onActivated});
    if (const Ref<NativeExtension> kit = OmbrixGamesKitDeviceInfo::getExtContext())
        kit->call("GamesKitOMBRIX_reportDeactivateEvent");
}
