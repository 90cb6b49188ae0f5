#include "demo/walk/Walk.h"

namespace {

void openBoard(Walker& player, const std::string& button) {
    for (int i = 0; i < 3 && !player.sees(button); ++i) // the board opens, and then it scrolls
        player.swipe(player.at(-146, 80), player.at(-146, 400));
}

// An impatient player among others, who call while he is busy: he taps twice, and everything opens once. Battles come
// over windows, questions and other scenes, and each time he is back where he was.
void playInCompany(Walker& player) {
    const auto fight = [&] {
        player.server.happen("duel");
        player.see("battle_txt_btn_skip_up");
        player.leaveBattle();
    };
    player.enterGame();
    openBoard(player, "top_convoy");
    player.doubleTap("top_notice");
    player.see("Day 4");
    player.pass(1);
    player.see("Day 4");
    player.close();
    player.pass(0.5);

    player.doubleTap("top_convoy"); // the way out lies where this button was
    player.see("Crossings left");
    player.pass(1);
    player.tap("Send a boat");
    player.see("This is your boat");
    fight();
    player.see("Crossings left");
    player.close();
    player.seeCity();
    player.pass(0.5);

    player.tap("top_arena");
    player.see("Tap whom you want to challenge");
    player.tap("Cai Yan");
    player.leaveBattle();
    player.see("You beat Cai Yan");
    player.pass(0.5);
    player.tap("Lu Su");
    player.see("End the wait");
    player.server.happen("whisper 2");
    fight();
    player.see("You beat Cai Yan");
    if (player.sees("End the wait"))
        throw std::runtime_error("the question has outlived the battle");
    player.close();
    player.seeCity();
    player.pass(0.5);

    player.openFeature("toolbar_friend"); // who has written during the battle
    player.see("my stables are always open");
    player.picture("a-friend-has-waited");
}

const LongWalk company("company", [](Walker& player) { playInCompany(player); });
const LongWalk wideCompany("company-2400x1080", [](Walker& player) {
    player.phone = {2400, 1080};
    playInCompany(player);
});

} // namespace
