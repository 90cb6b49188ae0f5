/*
 * Turns the files read at the start into static settings of ResourceStore and LoadPaths. setConfig
 * copies the configuration, and setModifiedList builds the table of file versions, whose keys use
 * LoadPaths::ADD_PATH as it stands at that moment. getValue and getFValue bring single settings
 * into the form that their users expect.
 */
#include "core/Host.h"
#include "core/load/LoadPaths.h"
#include "core/load/LocalFileCache.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/ResourceStore.h"
#include "core/utils/LocalSharedStore.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

// The part of the store that reads the files which say how the client starts.

namespace {

bool isNumber(const std::string& text, double number) {
    // The leading colons are needed, because this function hides the global one of the same name.
    return ::isNumber(text) && toNumber(text) == number;
}

std::string withScheme(const std::string& address) {
    const bool hasScheme = hasPart(address, "http://") || hasPart(address, "https://");
    // An empty address stays empty and does not become a bare scheme.
    return address.empty() || hasScheme ? address : "http://" + address;
}

} // namespace

void ResourceStore::setConfig(const Xml& config) {
    const auto text = [&](const char* name) { return config.child(name).text(); };
    // Each kind of host sets only its own fields; those of the other branch keep what they had.
    if (Host::instance().isMobile) {
        MOBILETYPE = text("mobile");
        LocalFileCache::setPath(MOBILETYPE);
        MOBILERES = text("resource");
        REGION = getValue(text("region"), "");
    } else {
        SERVER_IP = text("server_ip");
        SERVER_PORTS = text("server_port");
    }
    DEBUG_STATE = toInt(text("debug"));
    LANGUAGE = text("language");
    VERSION = text("version");
    // Needs VERSION from the line before: "1.2" gives "assets/1.2".
    LoadPaths::MD5_UPDATE_PATH = "assets/" + VERSION;
    OPERATION_COM = text("operation_com");
    LoadPaths::LOAD_MODE = toInt(text("load"));
    IS_AUTOLOGIN = text("auto_login") == "1";
    DOMAIN_URL = withScheme(text("domain"));
    GAMEID = text("game_id");
    ACCOUNT_COMPANY = text("company");
    CHANNEL_ID = text("f");
    COVER_OBRX = text("cover_obrx") == "1";
    const Xml versioned = config.child("useRegionListVersion");
    // A missing entry means yes, a blank one or 0 means no, and any other text means yes, even if
    // it is no number.
    USE_REGIONLIST_VERION = !versioned || !(trim(versioned.text()).empty() || isNumber(versioned.text(), 0));
    HIDE_LOGO = isNumber(text("hide_logo"), 1);
}

void ResourceStore::setModifiedList(const Xml& list) {
    std::map<std::string, int> versions;
    const std::vector<Xml> files = list.children();
    for (const Xml& file : files) {
        const std::string url = file.attribute("url");
        const bool isWhole = hasPart(url, "assets");
        // When a file is listed twice, the later version counts.
        versions[isWhole ? url : LoadPaths::ADD_PATH + url] = toInt(file.attribute("version"));
    }
    // Replaces the former list as a whole, so files that are no longer listed disappear.
    LoadPaths::RESOURCE_LIST = std::move(versions);
    DebugLogConsole::ios("modifiy: ", files.size());

    const Value held = LocalSharedStore::getData("_modified");
    if (!held.isMap())
        DebugLogConsole::info("create _modified");
    LoadPaths::MODIFIED = held.map();
}

std::string ResourceStore::getValue(const std::string& text, const std::string& fallback) {
    if (text.empty())
        return fallback;
    // "eu" becomes "eu/", while "eu/" stays as it is.
    return text.ends_with('/') ? text : text + "/";
}

std::string ResourceStore::getFValue() {
    // The word "null" counts as missing, just like an empty text.
    const std::string value = F.empty() || F == "null" ? "-1" : F;
    DebugLogConsole::ios("Fvalue", value);
    return value;
}
