/*
 * Connects the client with the web page around it through the "page" extension, which is asked for
 * anew at each use and may be absent. After initJS the page can call getWebURL, which looks up a
 * key in the operator's settings and treats two keys specially.
 */
#include "game/boot/WebPageBridge.h"

#include "core/config/BuildSettings.h"
#include "core/res/ResourceStore.h"
#include "runtime/app/Device.h"
#include "runtime/app/NativeExtension.h"
#include "runtime/base/Text.h"

namespace {

constexpr std::string_view KEPT_IN_ADDRESSES = "@-_.!~*'();/?:&=+$,#";

Ref<NativeExtension> page() {
    return NativeExtension::open("page");
}

// Leads into the game that the page shows now: "game-server-address".
std::string shortcut(const std::string& link) {
    static std::vector<std::string> parts; // kept from when there was a page
    if (const Ref<NativeExtension> around = page())
        parts = split(replaceAll(around->call("getShortCut").toText(), " ", ""), "-");
    // An answer "a - b - c" gives game "a", server "b" and address "c". Padding to three parts
    // keeps the references below valid when the answer is shorter or there has been no page yet.
    parts.resize(std::max<size_t>(parts.size(), 3));
    const std::string &game = parts[0], &server = parts[1], &address = parts[2];
    if (address.empty())
        return "";
    return link + "?url=" + address + "&game=" + escapeUrl(game, KEPT_IN_ADDRESSES) +
           "&server=" + escapeUrl(server, KEPT_IN_ADDRESSES);
}

} // namespace

void WebPageBridge::initJS() {
    if (const Ref<NativeExtension> around = page())
        around->offer("getURL", &WebPageBridge::getWebURL);
}

bool WebPageBridge::available() {
    return bool(page());
}

void WebPageBridge::call(const std::string& function) {
    if (const Ref<NativeExtension> around = page())
        around->call(function);
}

std::string WebPageBridge::getWebURL(const std::string& key) {
    // The entry must exist even for the keys with special treatment; without it they give an empty
    // text too.
    const Xml entry = ResourceStore::operation.child(key);
    if (!entry)
        return "";
    if (key == "gm_kf" && ResourceStore::OPERATION_COM == ResourceStore::OMBRIX)
        return qaURL.empty() ? "2" : qaURL;
    return key == "game_shortcut" ? shortcut(entry.text()) : entry.text();
}

void WebPageBridge::openURL(const std::string& url) {
    const Ref<NativeExtension> around = page();
    // Only the exact answer "false" leads to the page's own openWin; with another answer, or
    // without a page, the device opens the address.
    if (around && around->call("isChrome").toText() == "false")
        around->call("openWin", {url});
    else
        Device::instance().openUrl(url);
}

void WebPageBridge::openOmbrixLogin(const std::string& returnUrl) {
    if (!returnUrl.empty())
        Device::instance().openUrl(std::string(BuildSettings::PORTAL_LOGIN) +
                                   "?gc=jx&url=" + escapeUrl(returnUrl, KEPT_IN_ADDRESSES));
}
