/*
 * Five walks, one for each screen size, go from the first picture to the world map. Each looks
 * into the login, the new account and the servers but goes back from them, creates a hero as a
 * guest, and hands over to lookAround, which needs the city on show.
 */
#include "demo/server/BuffsFeature.h"
#include "demo/server/QueuesFeature.h"
#include "demo/walk/Walk.h"
#include "game/features/cooldowns/CdQueueTypes.h"

namespace {

// All that the HUD can show at once, then the people of a building and the world map.
void lookAround(Walker& player) {
    player.picture("city");
    player.close(); // he stays a guest
    // The buff and the queue begin at the server, without a tap, and get some time to show before
    // the picture.
    player.server.player().feature<BuffsFeature>().add(5);
    player.server.player().feature<QueuesFeature>().begin(CdQueueTypes::TYPE_EQUIP, 36'000);
    player.pass(1.5);
    player.tap("main_qiang");
    player.swipe(player.at(-146, 80), player.at(-146, 400));
    player.picture("hud");
    player.tap("townhall");
    player.see("Governor Tao");
    player.swipe(player.at(-146, 500), player.at(-146, 200));
    player.picture("people");
    player.tap("main_world");
    player.pass(1);
    player.picture("world-map");
}

// The way into the game on other screens.
const bool screens = [] {
    // Each Walk is a temporary and gone at the end of its statement, so its constructor must keep
    // what is to be played. The phone is captured by value, for it ends with its turn of the loop.
    for (const Phone phone :
         {Phone{1136, 640}, Phone{2400, 1080}, Phone{800, 480}, Phone{1024, 768}, Phone{2048, 1536}})
        Walk("screen-" + std::to_string(phone.width) + "x" + std::to_string(phone.height), [phone](Walker& player) {
            player.phone = phone;
            player.start();
            player.see("Loading");
            player.picture("loading");
            player.see("text_start");
            player.pass(2);
            player.picture("cards");
            player.tap("text_login");
            player.pass(1);
            player.fill(1, "lin@example.org");
            player.fill(2, "plum-tree");
            player.picture("login");
            player.tap("New account");
            player.pass(1);
            player.fill(1, "lin@example.org");
            player.picture("new-account");
            player.tap("Back");
            player.tap("River Lands");
            player.pass(1);
            player.picture("servers");
            // The first Back leads from the servers to the login, the second to the cards.
            player.tap("Back");
            player.tap("Back");
            player.tap("text_start");
            player.see("selectchar_create");
            player.pass(1);
            player.picture("roles");
            player.fill(1, "Zhao Yun");
            player.tap("text_start_up");
            player.seeCity();
            player.pass(1);
            lookAround(player);
        });
    return true;
}();

} // namespace
