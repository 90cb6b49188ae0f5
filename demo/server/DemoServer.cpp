/*
 * Runs two ports, one for files and pages and one for the game, and makes a DemoVisit or
 * DemoPlayer of each connection it takes. Both ask mannerAt how to behave and use later for slow
 * answers. The deliver methods prepare a folder whose settings lead back to the file port.
 * deliverSmall also fills hashed_, by which file finds the real path, so hashed names can be
 * served only after it has run.
 */
#include "demo/server/DemoServer.h"

#include "demo/server/DemoPlayer.h"
#include "demo/server/DemoVisit.h"
#include "demo/tools/HashedMaker.h"
#include "runtime/base/Text.h"
#include "runtime/files/Files.h"

#include <cstdio>
#include <filesystem>

namespace fs = std::filesystem;

namespace {

constexpr double SLOW_MILLISECONDS = 5000;
constexpr char VERSION[] = "1.0.0"; // of the application

} // namespace

// Only the port of the files can be chosen; the game takes any free one, which gamePort tells.
DemoServer::DemoServer(const Options& options)
    : accounts(options.accounts), resources_(std::filesystem::absolute(options.resources).string()),
      web_(options.port) {
    web_.connected = {this, &DemoServer::onVisit};
    game_.connected = {this, &DemoServer::onPlayer};
}

DemoServer::~DemoServer() {
    // Players go while the whole server still lives, since their features may use it as they
    // depart. Left to the order of the members, manners_ and delays_ would be gone before them.
    hangUp();
}

std::string DemoServer::url(const std::string& path) const {
    return "http://127.0.0.1:" + std::to_string(web_.number()) + "/" + path;
}

void DemoServer::behave(const std::string& step, DemoManner manner) {
    manners_[step] = manner;
    // A refused link means a closed port, so that clients cannot even connect. Asking for "link"
    // rather than the step lets the port fit after any change.
    if (mannerAt("link") == DemoManner::REFUSES)
        game_.close();
    else
        game_.open();
}

DemoManner DemoServer::mannerAt(const std::string& step) const {
    // The exact name wins, even when it is GOOD: with "link" SILENT and "link 1004" GOOD, request
    // 1004 is still answered. Otherwise the first part in alphabetical order that is not GOOD
    // decides.
    if (const auto own = manners_.find(step); own != manners_.end())
        return own->second; // whatever is said of all the others
    for (const auto& [part, manner] : manners_)
        if (manner != DemoManner::GOOD && hasPart(step, part))
            return manner;
    return DemoManner::GOOD;
}

void DemoServer::hangUp() {
    players_.clear();
}

void DemoServer::forget() {
    // First of all, since departing features may still use their account or add to the talk.
    hangUp();
    accounts.forget();
    talk = {};
    manners_.clear();
    game_.open();
    firstLevel = FIRST_LEVEL;
}

void DemoServer::happen(const std::string& event) {
    if (players_.empty())
        throw std::runtime_error("nobody plays");
    player().happen(event);
}

void DemoServer::later(const Callback<void()>& action) {
    // Timers that have run out are cleared only here, at the next delay. In a list the others keep
    // their place in memory meanwhile.
    delays_.remove_if([](const Timer& delay) { return !delay.running(); });
    delays_.emplace_back(SLOW_MILLISECONDS, 1, action).start();
}

void DemoServer::complain(const std::string& about) {
    if (talksNonsense)
        return;
    complaints.push_back(about);
    std::fprintf(stderr, "the client is not understood: %s\n", about.c_str());
}

void DemoServer::onVisit(const Ref<DemoConnection>& connection) {
    std::erase_if(visits_, [](const Ref<DemoVisit>& visit) { return visit->ended(); });
    visits_.push_back(make<DemoVisit>(*this, connection));
}

void DemoServer::onPlayer(const Ref<DemoConnection>& connection) {
    // Players who have ended stay in the list until the next one comes.
    std::erase_if(players_, [](const Ref<DemoPlayer>& player) { return player->ended(); });
    if (mannerAt("link") == DemoManner::CLOSES)
        return connection->close();
    players_.push_back(make<DemoPlayer>(*this, connection));
}

void DemoServer::deliver(const std::string& folder) const {
    fs::create_directories(folder);
    // Removes a link from an earlier delivery without touching the pack behind it; the new link
    // could not be made while the old one stands.
    fs::remove_all(folder + "/assets");
    // Works from any folder because resources_ is absolute; a relative target would be looked up
    // from where the link lies.
    fs::create_directory_symlink(resources_ + "/assets", folder + "/assets");
    writeSettings(folder, "<mobile>ipad</mobile><load>0</load>");
}

void DemoServer::deliverSmall(const std::string& folder) {
    const std::set<std::string> brought = {"assets/update/modified.xml",    "assets/update/common/common.res",
                                           "assets/update/en_US/login.res", "assets/update/en_US/style.xml",
                                           "assets/update/en_US/lang.xml",  "assets/resource/map/60003.jpg"};
    fs::remove_all(folder + "/assets");
    for (const auto& entry : fs::recursive_directory_iterator(resources_ + "/assets")) {
        if (!entry.is_regular_file())
            continue;
        const std::string path = entry.path().lexically_relative(resources_).string();
        const std::string hashed = hashedPath(path, VERSION);
        // Must be noted before file is asked for the hashed name below, or it would look for that
        // name in the pack.
        if (hashed != path)
            hashed_[hashed] = path;
        // Files that keep their name are always brought, the hashed ones only when they are in the
        // list above.
        if (hashed == path || brought.contains(path))
            Files::write(fs::absolute(folder).string() + "/" + hashed, *file(hashed));
    }
    writeSettings(folder, "<mobile>android</mobile><load>1</load>");
}

std::optional<Bytes> DemoServer::file(const std::string& path) const {
    // Names that deliverSmall has noted are served masked, all others just as they lie in the
    // pack.
    const auto hashed = hashed_.find(path);
    if (hashed == hashed_.end())
        return Files::read(resources_ + "/" + path);
    return maskedFile(*Files::read(resources_ + "/" + hashed->second));
}

// The edition is put in as it is, so it must be finished XML.
void DemoServer::writeSettings(const std::string& folder, const std::string& edition) const {
    Files::write(fs::absolute(folder).string() + "/config.xml", bytesOf(R"(<?xml version="1.0" encoding="UTF-8"?>
<config>
    <language>en_US</language>
    <version>)" + std::string(VERSION) + R"(</version>
    <region>)" + url() + R"(</region>
    <useRegionListVersion>0</useRegionListVersion>
    )" + edition + R"(
    <resource>hd</resource>
    <operation_com>ombrix</operation_com>
    <company>Three Kingdoms</company>
    <game_id>1</game_id>
</config>
)"));
}
