#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"

namespace {

// A general levies taxes. The player pays for his fresh horse, and sends him again for silver.
const Walk levy("levy", [](Walker& player) {
    player.enterGame();
    player.tap("wargate");
    player.see("Yellow Turbans");
    player.tap("Levy taxes");
    player.see("Levies left today");
    player.tap("Huang Zhong"); // level 41
    player.see("1230");
    player.see("900");
    player.pass(0.5);
    player.picture("choice");
    const auto has = [&](int property) { return player.server.player().feature<PlayerFeature>().has(property); };
    const int coins = has(GamePropertyKeys::COIN), experience = has(GamePropertyKeys::CURRENT_EXP);
    player.tap("Levy taxes");
    player.see("Back in");
    player.wait("he has brought what was promised", [&] {
        return has(GamePropertyKeys::COIN) == coins + 1230 && has(GamePropertyKeys::CURRENT_EXP) == experience + 900;
    });
    player.pass(0.4);
    player.picture("away");
    player.pass(2);
    player.see("Back in 14:5");
    player.tap("Back in");
    player.see("gold for a fresh horse?");
    player.tap("Yes");
    player.see("At home");
    player.tap("Silver");
    player.pass(0.3);
    player.picture("silver");
    player.tap("Levy taxes");
    player.see("Pay 5 gold for this levy?");
    player.tap("Yes");
    player.see("Back in");
    player.tapAt({480, 60});
    player.seeNoMore("On his way");
});

// A battle that begins by itself is not fought below the heads of those who could levy.
const Walk interrupted("levy-interrupted", [](Walker& player) {
    player.enterGame();
    player.server.happen("levy");
    player.see("Levy taxes");
    player.server.happen("battle");
    player.pass(5);
    player.tap("battle_txt_btn_skip_up");
    player.see("Watch");
});

} // namespace
