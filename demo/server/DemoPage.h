#pragma once
#include <functional>
#include <map>
#include <string>

class DemoServer;

// An address whose content the stand-in server makes itself; all others are files of the resource pack. To add one,
// write into a .cpp file of this folder:
//
//   const DemoPage notice("notice.html", [](DemoServer &, const DemoPage::Query &) { return "<h1>Welcome!</h1>"; });
struct DemoPage {
    using Query = std::map<std::string, std::string>; // what stands behind the "?"
    using Content = std::function<std::string(DemoServer& server, const Query& query)>;

    DemoPage(const std::string& path, Content content);

    static const Content* find(const std::string& path);
};
