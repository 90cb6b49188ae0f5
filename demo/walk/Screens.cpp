#include "demo/walk/Walk.h"

namespace {

// The way into the game on other screens.
const bool screens = [] {
    for (const Phone phone : {Phone{1136, 640}, Phone{800, 480}, Phone{1024, 768}, Phone{2048, 1536}})
        Walk("screen-" + std::to_string(phone.width) + "x" + std::to_string(phone.height), [phone](Walker &player) {
            player.phone = phone;
            player.start();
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
            player.picture("city");
        });
    return true;
}();

} // namespace
