#include "demo/server/DemoServer.h"

#include "demo/server/DemoPlayer.h"
#include "demo/server/DemoVisit.h"
#include "runtime/files/Files.h"

#include <cstdio>
#include <filesystem>

namespace {

constexpr double SLOW_MILLISECONDS = 5000;

} // namespace

DemoServer::DemoServer(const Options& options)
    : resources(std::filesystem::absolute(options.resources).string()), accounts(options.accounts), web_(options.port) {
    web_.connected = {this, &DemoServer::onVisit};
    game_.connected = {this, &DemoServer::onPlayer};
}

DemoServer::~DemoServer() = default;

std::string DemoServer::url(const std::string& path) const {
    return "http://127.0.0.1:" + std::to_string(web_.number()) + "/" + path;
}

void DemoServer::behave(const std::string& step, DemoManner manner) {
    manners_[step] = manner;
    if (mannerAt("link") == DemoManner::REFUSES)
        game_.close();
    else
        game_.open();
}

DemoManner DemoServer::mannerAt(const std::string& step) const {
    for (const auto& [part, manner] : manners_)
        if (manner != DemoManner::GOOD && step.find(part) != std::string::npos)
            return manner;
    return DemoManner::GOOD;
}

void DemoServer::hangUp() {
    players_.clear();
}

void DemoServer::later(const Callback<void()>& action) {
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
    std::erase_if(players_, [](const Ref<DemoPlayer>& player) { return player->ended(); });
    if (mannerAt("link") == DemoManner::CLOSES)
        return connection->close();
    players_.push_back(make<DemoPlayer>(*this, connection));
}

void DemoServer::deliver(const std::string& folder) const {
    namespace fs = std::filesystem;
    fs::create_directories(folder);
    fs::remove(folder + "/assets");
    fs::create_directory_symlink(resources + "/assets", folder + "/assets");
    Files::write(fs::absolute(folder).string() + "/config.xml", bytesOf(R"(<?xml version="1.0" encoding="UTF-8"?>
<config>
    <language>en_US</language>
    <version>1.0.0</version>
    <region>)" + url() + R"(</region>
    <useRegionListVersion>0</useRegionListVersion>
    <mobile>ipad</mobile>
    <resource>hd</resource>
    <load>0</load>
    <operation_com>ombrix</operation_com>
    <company>Three Kingdoms</company>
    <game_id>1</game_id>
</config>
)"));
}
