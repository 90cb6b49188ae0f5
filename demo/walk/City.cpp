/*
 * Sends the player on a round trip in one fixed sequence of steps. He calls on the smithy and the
 * town hall, then travels by the map to two other cities and back. Every trip begins with the map
 * button, and in each city the walk waits before it opens the map again.
 */
#include "demo/walk/Walk.h"

namespace {

// From building to building, to those who stand there, and to another city.
const Walk city("city", [](Walker& player) {
    player.enterGame();
    player.pass(1);
    player.picture("arrival");
    // Proof of the music is that the server has handed out its file.
    player.wait("there is music", [&] { return player.server.served.contains("sound/20001.mp3"); });
    player.tap("smithy");
    player.pass(1);
    player.picture("running");
    player.see("Smith Lu");
    player.picture("smithy");
    player.close();
    // The finger stays down until letGo, so the picture has to be taken in between.
    player.hold("townhall");
    player.pass(1);
    player.picture("who-is-there");
    player.letGo();
    player.tap("townhall");
    player.see("Governor Tao");
    player.picture("town-hall");
    player.tap("Governor Tao");
    player.see("Welcome! The roads");
    player.close();
    player.seeNoMore("Governor Tao");

    player.tap("main_world");
    player.pass(1);
    player.picture("world-map");
    player.tap("willowford");
    player.pass(1);
    player.picture("on-the-way");
    player.seeCity();
    player.pass(1);
    player.picture("willow-ford");
    player.tap("main_world");
    player.pass(1);
    player.tap("ironpass");
    player.pass(1);
    player.seeCity();
    player.pass(1);
    player.picture("iron-pass");
    player.tap("main_world");
    player.pass(1);
    player.tap("peachgarden");
    player.pass(1);
    player.seeCity();
    player.pass(1);
    player.picture("back");
});

} // namespace
