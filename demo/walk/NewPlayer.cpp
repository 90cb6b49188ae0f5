#include "demo/walk/Walk.h"

namespace {

// A new player starts without an account, creates a role and reaches the city.
const Walk newPlayer("new-player", [](Walker& player) {
    player.start();
    player.see("Loading");
    player.picture("loading");
    player.see("text_start");
    player.pass(2);
    player.picture("cards");
    player.tap("text_start");
    player.see("selectchar_create");
    player.pass(1);
    player.picture("roles");
    player.swipe({260, 300}, {60, 300});
    player.picture("next-roles");
    player.swipe({260, 300}, {60, 300});
    player.picture("last-roles");
    player.fill(1, "Zhao Yun");
    player.picture("name");
    player.tap("text_start_up");
    player.seeCity();
    player.pass(1);
    player.picture("city");
});

} // namespace
