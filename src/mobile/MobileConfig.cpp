#include "mobile/MobileConfig.h"

#include "core/load/LoadItem.h"
#include "core/load/LocalFileCache.h"
#include "core/load/ResourceLoader.h"
#include "core/log/DebugLogConsole.h"
#include "game/boot/SystemEnvironment.h"
#include "gameskit/OmbrixGamesKitDeviceInfo.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/time/Clock.h"

namespace {

Xml region;

std::string logged(const std::string& path) {
    DebugLogConsole::ios(path);
    return path;
}

std::string withTime(const std::string& address) {
    return replaceFirst(address, "{time}", std::to_string(Clock::wallMilliseconds()) + "_");
}

bool hasEntry(const std::vector<Xml>& entries, const std::vector<const char*>& attributes) {
    return std::any_of(entries.begin(), entries.end(), [&](const Xml& entry) {
        return std::none_of(attributes.begin(), attributes.end(),
                            [&](const char* attribute) { return entry.attribute(attribute).empty(); });
    });
}

} // namespace

void MobileConfig::load(const std::string& address, const Handler& done, const Handler& failed, bool useCookies,
                        double patience) {
    ResourceLoader::Instance().loadFile(address, done, {}, failed, false, 0, LoadConstants::RES_TEXT, useCookies,
                                        patience);
}

std::string MobileConfig::getRegionPath() {
    const std::string version = ResourceStore::USE_REGIONLIST_VERION ? "_" + ResourceStore::VERSION : "";
    return logged(REGION + "regionlist" + version + ".xml");
}

std::string MobileConfig::getAppConfigPath() {
    return logged(region.child(MOBILETYPE + "_" + MOBILERES).text());
}

std::string MobileConfig::getServerListPath() {
    return logged(region.child("server_list").text());
}

std::string MobileConfig::getGameServerConfigPath() {
    return logged(curServerPath + "config.xml");
}

std::string MobileConfig::getVerifyPath(const std::string& userName) {
    return withTime(replaceFirst(region.child("verify").text(), "{uname}", escapeUrl(userName)));
}

std::string MobileConfig::getRegPath(const std::string& userName, const std::string& password) {
    std::string path = replaceFirst(region.child("register").text(), "{uname}", escapeUrl(userName));
    for (int i = 0; i < 2; ++i) // it is given twice, as the player typed it
        path = replaceFirst(path, "{password}", escapeUrl(password));
    path = withTime(path);
    if (SystemEnvironment::PLATFORM == SystemEnvironment::AND || !ResourceStore::F.empty())
        path = replaceFirst(path, "{f}", escapeUrl(ResourceStore::getFValue()));
    return path;
}

Xml MobileConfig::read(const LoadItem& file) {
    if (file.xml)
        return file.xml;
    try {
        return Xml::parse(textOf(file.bytes));
    } catch (const DataError&) {
        return {};
    }
}

bool MobileConfig::initRegionConfig(const Xml& regions) {
    const std::vector<Xml> entries = regions.children();
    if (!hasEntry(entries, {"name"}))
        return false;
    regionlist = entries;
    serverlist.clear();
    return true;
}

bool MobileConfig::initSeverList(const Xml& servers) {
    const std::vector<Xml> entries = servers.children();
    if (!hasEntry(entries, {"name", "url"}))
        return false;
    serverlist = entries;
    return true;
}

void MobileConfig::initMobileConfig(const Xml& configuration) {
    mobileConfig = configuration;
    if (!OmbrixGamesKitDeviceInfo::isKnown(ResourceStore::F)) {
        ResourceStore::F = configuration.child("f").text();
        DebugLogConsole::ios("xml F:", ResourceStore::F);
    }
    appID = configuration.child("appID").text();
    LocalFileCache::setDir(toInt(configuration.child("dir").text()));
}

const Xml& MobileConfig::curRegion() {
    return region;
}

void MobileConfig::setCurRegion(const Xml& chosen) {
    region = chosen;
    LoadPaths::RES_ROOT_PATH = ResourceStore::getValue(region.child("resource_url").text(), "");
    ResourceLoader::Instance().forgetFailures(); // it may have what could not be had before
}

void MobileConfig::setCurServer(const std::string& name) {
    if (serverlist.empty()) {
        curServerName.clear();
        curServerPath.clear();
        return;
    }
    lastServerName = curServerName;
    const Xml found = searchItem(name, serverlist);
    const Xml& server = found ? found : serverlist.front();
    curServerName = server.attribute("name");
    curServerPath = ResourceStore::getValue(server.attribute("url"), "");
}

Xml MobileConfig::searchItem(const std::string& name, const std::vector<Xml>& entries) {
    const auto find = [&](const char* attribute, const std::string& value) {
        const auto entry = std::find_if(entries.begin(), entries.end(), [&](const Xml& candidate) {
            return candidate.hasAttribute(attribute) && candidate.attribute(attribute) == value;
        });
        return entry == entries.end() ? Xml() : *entry;
    };
    if (!name.empty())
        if (const Xml named = find("name", name))
            return named;
    const Xml first = find("default", "1");
    return first ? first : find("default", "0");
}
