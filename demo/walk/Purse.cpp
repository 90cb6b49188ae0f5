/*
 * Two walks play through what opens at the money bar: the ranks behind the gold, the runes behind
 * the coins. Both enter the game afresh and find things by the words or pictures on show, so
 * another price or amount stops them.
 */
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"

namespace {

// A tap on his gold shows the player's rank, and what the next ones bring.
const Walk vip("vip", [](Walker& player) {
    player.enterGame();
    player.tap("main_yuanbaobtn");
    player.see("VIP 3");
    player.pass(1);
    player.picture("next-rank");
    player.swipe({700, 400}, {200, 400});
    player.see("What VIP 5 brings");
    player.tap("My rank");
    player.see("What you may do now");
    player.picture("mine");
    player.close();
    // The change is added at the server: 3 + 8 makes VIP 11, so 12 is the next rank.
    player.server.player().feature<PlayerFeature>().change(GamePropertyKeys::VIP_LEVEL, 8);
    player.tap("main_yuanbaobtn");
    player.tap("All ranks");
    player.see("What VIP 12 brings");
    player.pass(1);
    player.picture("highest");
});

// A tap on his coins offers him more of them.
const Walk coinRune("coin-rune", [](Walker& player) {
    player.enterGame();
    player.tap("860k");
    player.see("Use one");
    player.pass(0.5);
    player.picture("offer");
    player.tap("Use one");
    player.see("870k");
    player.tap("870k");
    player.see("4 gold");
    player.tap("Use 9");
    // Nine at 4 gold would be 36, so the later ones cost more.
    player.see("Pay 108 gold for 9 coin runes?");
    player.picture("question");
    player.tap("No");
    player.seeNoMore("Use 9");
    // A no closes the whole offer, and the coins, still 870k, open it again.
    player.tap("870k");
    player.tap("Use all others of today, too");
    player.tap("Use one");
    player.see("Pay 108 gold for all 9 coin runes");
    player.picture("all");
    player.tap("No");
    player.tap("870k");
    player.tap("Use 9");
    player.tap("Yes");
    player.see("980k");
    player.picture("richer");
});

} // namespace
