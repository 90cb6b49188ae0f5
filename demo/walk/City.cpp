#include "demo/walk/Walk.h"

namespace {

// Places of the cities that the stand-in server has, on the screen.
constexpr Point SMITHY{130, 520}, TOWN_HALL{480, 305}, SCENE_NAME{870, 170};
constexpr Point WILLOW_FORD{620, 360}, IRON_PASS{100, 320}, PEACH_GARDEN{290, 165}; // on the world map

// From building to building, to those who stand there, and to another city.
const Walk city("city", [](Walker& player) {
    player.enterGame();
    player.pass(1);
    player.picture("arrival");
    player.wait("there is no music", [&] { return player.server.served.contains("sound/20001.mp3"); });
    player.tapAt(SMITHY);
    player.pass(1);
    player.picture("running");
    player.see("Smith Lu");
    player.picture("smithy");
    player.tap("component_close_btn_down");
    player.holdAt(TOWN_HALL);
    player.pass(1);
    player.picture("who-is-there");
    player.letGo();
    player.tapAt(TOWN_HALL);
    player.see("Governor Tao");
    player.picture("town-hall");
    player.tap("Governor Tao");
    player.seeNoMore("Governor Tao");

    player.tapAt(SCENE_NAME);
    player.pass(1);
    player.picture("world-map");
    player.tapAt(WILLOW_FORD);
    player.pass(1);
    player.picture("on-the-way");
    player.seeCity();
    player.pass(1);
    player.picture("willow-ford");
    player.tapAt(SCENE_NAME);
    player.pass(1);
    player.tapAt(IRON_PASS);
    player.pass(1);
    player.seeCity();
    player.pass(1);
    player.picture("iron-pass");
    player.tapAt(SCENE_NAME);
    player.pass(1);
    player.tapAt(PEACH_GARDEN);
    player.pass(1);
    player.seeCity();
    player.pass(1);
    player.picture("back");
});

} // namespace
