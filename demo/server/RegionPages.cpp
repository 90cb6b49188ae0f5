/*
 * Serves the documents that lead a client to a game: the list of regions, a server list for each
 * region and a config.xml for each server, with the application data, a patch archive and a simple
 * web page beside them. The DemoPage objects are made while the program starts; their functions
 * put the answer together when a page is asked for, mostly from REGIONS. The small functions at
 * the top build the XML and share out the escaping, so that a text is escaped once.
 */
#include "demo/server/DemoPage.h"
#include "demo/server/DemoServer.h"
#include "demo/tools/HashedMaker.h"
#include "demo/tools/ZipMaker.h"
#include "runtime/base/Text.h"

// Where a client learns which regions and servers there are. All of them are this one.

namespace {

struct Region {
    const char* name;
    const char* page;
    std::vector<std::string> servers; // the first one is recommended
};

// Has to stand above the constant at the end, which reads it while the program starts. Pages keep
// references to its elements, so it must stay in place. The part of a server's name before the
// hyphen becomes its path and has to differ between all servers, across regions too.
const std::vector<Region> REGIONS = {
    {"River Lands", "servers/river.xml", {"S12-Peach Garden", "S11-Red Cliffs", "S10-Crane Tower", "S9-Tiger Gate"}},
    {"Northern Plains", "servers/north.xml", {"S27-White Horse", "S26-Winter Pass", "S25-Iron Bridge"}},
};

// An element whose content and attributes are escaped already.
std::string element(const std::string& name, const std::string& content, const std::string& attributes = "") {
    return "<" + name + attributes + ">" + content + "</" + name + ">\n";
}

std::string attribute(const std::string& name, const std::string& value) {
    // The space in front lets attributes be joined with + and set right behind the element's name.
    // The value is escaped here, so callers hand it over plain.
    return " " + name + "=\"" + escapeMarkup(value) + "\"";
}

std::string address(const DemoServer& server, const std::string& path) {
    // Some paths, such as the one for verify, hold an ampersand, which would break the XML if it
    // were not escaped.
    return escapeMarkup(server.url(path));
}

// What the client's windows open in a browser.
const std::vector<std::string> WEB_PAGES = {"web_home",   "web_intro", "web_activity", "web_facebook", "web_forum",
                                            "web_notice", "web_help",  "web_QA",       "web_about",    "web_fbLogin"};

std::string regionElement(const DemoServer& server, const Region& region) {
    std::string content = element("resource_url", address(server, "")) +
                          element("server_list", address(server, region.page)) +
                          element("ipad_hd", address(server, "application.xml")) +
                          element("android_hd", address(server, "application.xml")) +
                          element("verify", address(server, "verify?name={uname}&time={time}")) +
                          element("register", address(server, "register?name={uname}&password={password}"
                                                              "&again={password}&f={f}&time={time}")) +
                          element("report", address(server, "page.html?name=update&app={appID}"));
    for (const std::string& name : WEB_PAGES)
        content += element(name, address(server, "page.html?name=" + name));
    // Compares addresses, so the caller has to pass the element of REGIONS itself; a copy would
    // not be known as the first.
    const bool isFirst = &region == &REGIONS[0];
    return element("region", content, attribute("name", region.name) + attribute("default", isFirst ? "1" : ""));
}

std::string regionList(DemoServer& server, const DemoPage::Query&) {
    std::string list;
    for (const Region& region : REGIONS)
        list += regionElement(server, region);
    return element("regions", list);
}

std::string serverList(const DemoServer& server, const Region& region) {
    // The url comes from server.url() and not from address(), as attribute() escapes it already.
    // "S12-Peach Garden" leads to games/S12; a name without a hyphen would be used whole.
    std::string list;
    for (const std::string& name : region.servers)
        list +=
            element("server", "",
                    attribute("name", name) + attribute("url", server.url("games/" + name.substr(0, name.find('-')))) +
                        attribute("default", name == region.servers[0] ? "1" : ""));
    return element("servers", list);
}

const DemoPage regions("regionlist.xml", regionList);

// The name comes from the request, so it is escaped before it enters the page. Without one the
// quotes stay empty.
const DemoPage page("page.html", [](DemoServer&, const DemoPage::Query& query) {
    const auto name = query.find("name");
    return "<!DOCTYPE html><title>Three Kingdoms</title><p>Here would be the game's page \"" +
           escapeMarkup(name == query.end() ? "" : name->second) + "\".</p>";
});

// Some maps, where clients of load mode 1 look for them.
const DemoPage patch("patch.zip", [](DemoServer& server, const DemoPage::Query&) {
    // Built at the first request and kept for later ones. If building it throws, the static stays
    // unset and the next request tries again.
    static const Bytes archive = [&server] {
        std::vector<std::pair<std::string, std::string>> files;
        for (const char* map : {"10001", "10002", "10003", "50001", "50002", "50003"}) {
            const std::string path = std::string("assets/resource/map/") + map + ".jpg";
            files.emplace_back(hashedPath(path, ""), textOf(maskedFile(server.file(path).value())));
        }
        return zipOf(files);
    }();
    return textOf(archive);
});

const DemoPage application("application.xml", [](DemoServer& server, const DemoPage::Query&) {
    const std::string patches =
        element("patch", element("patch", address(server, "patch.zip"), " min=\"1\" max=\"200\""), " enable=\"1\"");
    return element("application", patches + element("f", "demo") + element("appID", "demo") + element("dir", "0") +
                                      element("version_limit", "1.0.0") + element("version_last", "1.0.0"));
});

// The pages that each region and each of its servers has.
const bool others = [] {
    for (const Region& region : REGIONS) {
        // The captured reference is bound to the element of REGIONS, so it outlives the loop.
        DemoPage(region.page, [&region](DemoServer& server, const auto&) { return serverList(server, region); });
        // Cuts the name as serverList() does, so that config.xml lies below the url given there.
        for (const std::string& name : region.servers)
            DemoPage("games/" + name.substr(0, name.find('-')) + "/config.xml", [](DemoServer& server, const auto&) {
                return element("server", element("server_ip", "127.0.0.1") +
                                             element("server_port", std::to_string(server.gamePort())));
            });
    }
    // Initialising the constant is what runs the loop; its value does not matter.
    return true;
}();

} // namespace
