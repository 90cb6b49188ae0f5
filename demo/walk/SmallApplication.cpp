#include "demo/walk/Walk.h"

#include <algorithm>

namespace {

// Whether the client has asked for one of the game's pictures.
bool hasFetched(const Walker& player) {
    return std::ranges::any_of(player.server.served,
                               [](const std::string& path) { return path.starts_with("assets/res/"); });
}

// The application brings little more than the start screen. The rest comes over a slow network, and the phone keeps it.
const Walk smallApplication(
    "small-application",
    [](Walker& player) {
        player.server.deliverSmall(player.package());
        player.start();
        player.tap("text_start");
        player.see("selectchar_create");
        player.fill(1, "Zhao Yun");
        player.server.behave("assets/res/", DemoManner::SLOW);
        player.tap("text_start_up");
        player.seeCity();
        player.pass(1);
        player.picture("pictures-on-their-way");
        player.server.behave("assets/res/", DemoManner::GOOD);
        player.pass(10);
        player.picture("all-there");
    },
    [](Walker& player) {
        player.server.deliverSmall(player.package());
        player.start();
        player.tap("text_goon");
        player.seeCity();
        player.pass(1);
        player.picture("next-day");
        if (hasFetched(player))
            throw std::runtime_error("the phone fetches what it has");
    });

// The heroine of its start screen comes as soon as there is a region to fetch her from.
const Walk lateRegion("late-region", [](Walker& player) {
    player.server.deliverSmall(player.package());
    player.server.behave("regionlist.xml", DemoManner::REFUSES);
    player.start();
    player.see("No connection.");
    player.pass(3);
    player.server.behave("regionlist.xml", DemoManner::GOOD);
    player.tap("No connection.");
    player.see("text_start");
    player.wait("she has been fetched", [&] { return hasFetched(player); });
    player.pass(3);
    player.picture("heroine");
});

} // namespace
