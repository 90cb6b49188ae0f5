/*
 * Keeps the pages the server makes itself in one map by path, filled by DemoPage constructors and
 * read by find.
 */
#include "demo/server/DemoPage.h"

namespace {

// Made on first use, as constants of other .cpp files may register before this file's own are
// ready.
std::map<std::string, DemoPage::Content>& pages() {
    static std::map<std::string, DemoPage::Content> all;
    return all;
}

} // namespace

DemoPage::DemoPage(const std::string& path, Content content) {
    pages()[path] = std::move(content);
}

const DemoPage::Content* DemoPage::find(const std::string& path) {
    const auto found = pages().find(path);
    return found == pages().end() ? nullptr : &found->second;
}
