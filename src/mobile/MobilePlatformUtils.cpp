#include "mobile/MobilePlatformUtils.h"

#include "core/config/BuildSettings.h"
#include "core/config/FontSizes.h"
#include "core/config/ResourcePaths.h"
#include "core/load/ResourceLoader.h"
#include "core/log/DebugLogConsole.h"
#include "game/boot/SystemEnvironment.h"
#include "games/extension/Spread.h"
#include "gameskit/OmbrixGamesKitDeviceInfo.h"
#include "gameskit/OmbrixGamesKitHttpService.h"
#include "mobile/MobileConfig.h"
#include "plexa/ane/AneManager.h"
#include "plexa/ane/DeviceContext.h"
#include "plexa/ane/DialogContext.h"
#include "runtime/app/Device.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <deque>
#include <random>

using Kit = OmbrixGamesKitDeviceInfo;

namespace {

// What a kit answers, or nothing when it fails.
std::string ask(std::string (*value)()) {
    try {
        return value();
    } catch (const std::exception& error) {
        DebugLogConsole::error("a kit of the phone: ", error.what());
        return "";
    }
}

// ---- The channel value

void onChannelFile(LoadItem& file) {
    ResourceStore::F = MobileConfig::read(file).child("f").text();
    DebugLogConsole::ios("file F:", ResourceStore::F);
}

void onNoChannelFile() {
    DebugLogConsole::ios("F load error");
    DebugLogConsole::ios("file F:", ResourceStore::F);
    MobilePlatformUtils::isF = false;
}

// ---- Alerts

struct Alert {
    std::string title, content, first, second;
    MobilePlatformUtils::Answer answer;
};

std::deque<Alert>& alerts() { // the first one is on the screen
    static auto& all = *new std::deque<Alert>;
    return all;
}

void showAlert() {
    while (!alerts().empty()) {
        const Alert& alert = alerts().front();
        try {
            return AneManager::dialogContext().showAlert(alert.title, alert.content, alert.first, alert.second);
        } catch (const std::exception& error) {
            DebugLogConsole::error("no alert: ", error.what());
            alerts().pop_front();
        }
    }
}

void onAlertClosed(const std::string& button) {
    if (alerts().empty())
        return;
    const Alert closed = alerts().front();
    alerts().pop_front();
    showAlert();
    closed.answer(button);
}

// Opens a page when the first button is pressed.
MobilePlatformUtils::Answer opening(const std::string& url) {
    return [url](const std::string& button) {
        if (button == "0")
            Device::instance().openUrl(url);
    };
}

// ---- The id of this installation

std::string newId() {
    std::random_device system; // not to be guessed: who knows the id can log in
    std::string id;
    for (int i = 0; i < 4; ++i)
        id += hexText(system(), 8);
    return id;
}

} // namespace

void MobilePlatformUtils::checkPromoteSDK() {
    Spread::appsflyer(BuildSettings::APPSFLYER_KEY);
    Spread::tapjoy(BuildSettings::TAPJOY_ID, BuildSettings::TAPJOY_KEY);
    Spread::chartboost(BuildSettings::CHARTBOOST_ID, BuildSettings::CHARTBOOST_SIGNATURE);
    Spread::facebook(BuildSettings::FACEBOOK_ID);
}

void MobilePlatformUtils::initPreLang() {
    OK = ResourceStore::getLang("mobile_alertOk");
    CANCEl = ResourceStore::getLang("mobile_alertCancel");
    NETERROR = ResourceStore::getLang("mobile_netFail");
    PHONE3GERROR = ResourceStore::getLang("mobile_3gFail");
    EXITGAME = ResourceStore::getLang("mobile_exitGame");
}

void MobilePlatformUtils::initDeivce() {
    const std::string f = ask(&Kit::getF);
    DebugLogConsole::ios("ane F:" + f + "---" + ResourceStore::F);
    isF = true;
    if (Kit::isKnown(f))
        ResourceStore::F = f;
    else
        for (const std::string& path : ResourcePaths::getFRes())
            ResourceLoader::Instance().loadFile(path, &onChannelFile, {}, &onNoChannelFile, false);
    const std::string package = ask(&Kit::getAppID);
    MobileConfig::packName = Kit::isKnown(package) ? package : "";
    DebugLogConsole::ios("packname: ", MobileConfig::packName);
}

bool MobilePlatformUtils::VIP_CLOSE() {
    return MobileConfig::mobileConfig.child("vip_close").text() == "1";
}

std::string MobilePlatformUtils::getUDID() {
    if (const std::string id = ask(&Kit::getOBFastLoginID); Kit::isKnown(id))
        return id;
    Store installation("qx_installation");
    if (installation.get("id").isNone()) {
        installation.set("id", newId());
        installation.flush();
    }
    return installation.get("id").toText();
}

std::string MobilePlatformUtils::getDeviceInfo() {
    std::vector<std::string> fields{MobileConfig::MOBILETYPE};
    try {
        for (const auto value : {&Kit::getDeviceType, &Kit::getDeviceVersion, &Kit::getUUID, &Kit::getMAC,
                                 &Kit::getIMEI, &MobilePlatformUtils::getUDID})
            fields.push_back(value());
        fields.insert(fields.end(), 3, "-1");
        fields.push_back(Kit::getConnectType());
        fields.push_back(Kit::isJailBroken());
    } catch (const std::exception& error) { // the server takes what there is
        DebugLogConsole::error("the publisher's kit: ", error.what());
    }
    return join(fields, "|");
}

void MobilePlatformUtils::show(const std::string& content, const std::string& first, const std::string& second,
                               const std::string& title, const Answer& answer) {
    DialogContext& dialogs = AneManager::dialogContext();
    if (!dialogs.isSupported())
        return DebugLogConsole::ios("no alerts here: ", content);
    dialogs.alertClosed.add(&onAlertClosed);
    alerts().push_back({title, content, first, second, answer});
    if (alerts().size() == 1)
        showAlert();
}

bool MobilePlatformUtils::checkNetworkStatus() {
    const std::string status = ask([] { return AneManager::deviceContext().getNetworkStatus(); });
    output("getNetworkStatus:" + status);
    if (status == "Unknown") {
        show(NETERROR, OK, CANCEl, "", [] {
            if (SystemEnvironment::PLATFORM == SystemEnvironment::AND)
                Device::instance().exit();
            else
                checkNetworkStatus();
        });
        return false;
    }
    if (status == "3G") {
        show(PHONE3GERROR, OK, CANCEl);
        return false;
    }
    return true;
}

bool MobilePlatformUtils::versionCheck() {
    const Xml& config = MobileConfig::mobileConfig;
    const auto setting = [&](const char* name) { return config.child(name).text(); };
    const auto text = [&](const char* name) { return config.child(ResourceStore::LANGUAGE).child(name).text(); };
    if (setting("uphold") == "1") {
        show(text("uphold_content"), OK, CANCEl, "", opening(text("uphold_url")));
        return true;
    }
    if (SystemEnvironment::PLATFORM == SystemEnvironment::AND)
        return false;
    const bool isForced = isOlder(ResourceStore::VERSION, setting("version_limit"));
    if (!isForced && (isUpdateOffered || !isOlder(ResourceStore::VERSION, setting("version_last"))))
        return false;
    isUpdateOffered = true;
    const std::string page = MobileConfig::curRegion().child("report").text();
    show(text("update_content"), OK, CANCEl, text(isForced ? "force_update" : "update_title"),
         opening(replaceFirst(page, "{appID}", MobileConfig::appID)));
    return true;
}

bool MobilePlatformUtils::isOlder(const std::string& version, const std::string& than) {
    const std::vector<std::string> own = split(version, ".");
    std::vector<std::string> other = split(than, ".");
    other.resize(std::max(own.size(), other.size()));
    for (size_t i = 0; i < own.size(); ++i)
        if (toInt(own[i]) != toInt(other[i]))
            return toInt(own[i]) < toInt(other[i]);
    return false;
}

void MobilePlatformUtils::IOSReportActivate() {
    if (!MobileConfig::mobileConfig || ResourceStore::MOBILE_DEBUG_STATE)
        return;
    const std::string server = replaceAll(replaceAll(MobileConfig::curServerPath, "http://", ""), "/", "");
    const std::string channel =
        ResourceStore::F.empty() ? MobileConfig::mobileConfig.child("f").text() : ResourceStore::F;
    try {
        OmbrixGamesKitHttpService::instance().reportActivateEvent(ResourceStore::GAMEID, channel, server,
                                                                  MobileConfig::appID, ResourceStore::VERSION);
    } catch (const std::exception& error) {
        DebugLogConsole::error("no launch report: ", error.what());
    }
}

void MobilePlatformUtils::IOSReportLogin(const std::string& userId, const std::string& roleId) {
    output("IOSReportLogin:" + userId + "," + roleId);
    try {
        OmbrixGamesKitHttpService::instance().reportLoginEvent(userId, roleId, ResourceStore::GAMEID, "");
    } catch (const std::exception& error) {
        DebugLogConsole::error("no login report: ", error.what());
    }
}

void MobilePlatformUtils::output(const std::string& text) {
    if (!ResourceStore::MOBILE_DEBUG_STATE)
        return;
    DebugLogConsole::info(text);
    AneManager::deviceContext().debugLog(text);
}

Ref<NativeText> MobilePlatformUtils::createNativeInput(const std::string& styleName) {
    const StyleRecord style = ResourceStore::getStyle(styleName);
    const std::string font = style.text("font");
    const int size = style.number("size");
    const int colour = style.number("color");
    Rect place = placeOfInput(styleName);
    if (!SystemEnvironment::isIPad()) {
        place.width = place.width > 0 ? place.width : 100;
        place.height = place.height > 0 ? place.height : 20;
    }

    Ref<NativeText> input = make<NativeText>();
    input->setFont(font.empty() ? "tahoma" : font, size ? size : FontSizes::FONT_SIZE_NORMAL,
                   colour ? colour : 0xFFFFFF);
    input->setKeyboard(NativeText::Keyboard::EMAIL);
    input->setPlace(place);
    return input;
}

Rect MobilePlatformUtils::placeOfInput(const std::string& styleName) {
    const StyleRecord style = ResourceStore::getStyle(styleName);
    const Rect place{double(style.x), double(style.y), double(style.w), double(style.h)};
    return SystemEnvironment::isIPad() ? place.moved(30, 60) : place;
}
