#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"

namespace {

void openHeroes(Walker& player) {
    player.tapAt(player.at(-146, 10));
    player.pass(0.5);
    player.tap("top_twelvehero");
    player.see("Who beats a hero wins oil");
    player.pass(1.5);
}

// The player beats the first of the twelve heroes and wins oil, which makes a piece of his equipment better.
const Walk oil("oil", [](Walker& player) {
    player.enterGame();
    openHeroes(player);
    player.picture("first-hero");
    player.tap("oil_startwar");
    player.pass(4);
    player.picture("battle");
    player.see("You have won: Dragon oil");
    player.pass(1);
    player.picture("won");
    player.leaveBattle();
    player.see("Who beats a hero wins oil");
    player.pass(1.5);
    player.picture("second-hero");
    player.tap("Use the oil");
    player.see("Oil it");
    player.pass(1);
    player.picture("equipment");
    player.tap("Generals");
    player.see("Zhang Fei");
    player.picture("generals");
    player.tap("Zhang Fei");
    player.pass(1);
    const int& force = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::BATTLE_FORCE);
    const int before = force;
    player.tap("Oil it");
    player.see("It shines");
    player.wait("his force has grown", [&] { return force > before; });
    player.picture("oiled");

    player.server.happen("heroes 5");
    player.tap("top_twelvehero");
    player.pass(1.5);
    player.picture("too-strong");
    player.close();
    player.server.happen("heroes 12");
    player.tap("top_twelvehero");
    player.see("You have beaten them all!");
    player.pass(1);
    player.picture("top");
});

// The link is lost while the player holds a hero in his eye. After the next login he challenges him as if nothing had
// happened.
const Walk lostOil("oil-lost", [](Walker& player) {
    player.enterGame();
    openHeroes(player);
    player.tap("Use the oil");
    player.see("You have no oil.");
    player.pass(0.5);
    player.tap("OK");
    player.pass(0.5);
    player.tap("oil_startwar");
    player.pass(3);
    player.loseLink();
    player.seeCity();
    player.pass(1);
    openHeroes(player);
    player.picture("again");
    player.tap("oil_startwar");
    player.see("You have won: Dragon oil");
    player.leaveBattle();
    player.see("Who beats a hero wins oil");
});

} // namespace
