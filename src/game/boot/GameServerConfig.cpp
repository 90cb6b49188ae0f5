/*
 * Fetches the settings of the current server and puts host and ports into ResourceStore. Only the
 * newest request may store or report anything; load and forget both outdate the earlier ones by
 * raising the counter.
 */
#include "game/boot/GameServerConfig.h"

#include "core/load/LoadItem.h"
#include "core/res/ResourceStore.h"
#include "mobile/MobileConfig.h"

namespace {

int requests = 0;

} // namespace

void GameServerConfig::load(const Callback<void()>& done, const Callback<void()>& failed, bool useCookies) {
    // Fails before the counter is raised, so a request already under way stays valid.
    if (MobileConfig::curServerPath.empty())
        return failed();
    // Each request remembers its number: if 2 starts while 1 is loading, the answer to 1 finds
    // requests at 2 and is dropped without a callback.
    const auto isCurrent = [request = ++requests] { return request == requests; };
    const auto giveUp = [isCurrent, failed] {
        if (isCurrent())
            failed();
    };
    const auto read = [=](LoadItem& file) {
        if (!isCurrent())
            return;
        const Xml config = MobileConfig::read(file);
        const std::string host = config.child("server_ip").text();
        const std::string ports = config.child("server_port").text();
        if (host.empty() || ports.empty())
            return failed(); // a hotspot, say, answers everything with its own page
        // Stored only when both values are present, so host and ports come from the same answer.
        ResourceStore::SERVER_IP = host;
        ResourceStore::SERVER_PORTS = ports;
        done();
    };
    MobileConfig::load(MobileConfig::getGameServerConfigPath(), read, giveUp, useCookies);
}

void GameServerConfig::forget() {
    ++requests;
}
