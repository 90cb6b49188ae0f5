/*
 * One walk hires a general and dresses him, then dismisses another and takes him back. Two helpers
 * open the tavern's offer and Zhang Fei's page; each is used twice, so that before and after are
 * read in the same place. The strength is read at the server, the rest from the screen.
 */
#include "demo/server/GeneralsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"

namespace {

// Starts from the city. Wei Yan must still be on offer: Best hides him only until the offer is
// opened anew, and the walk hires Ma Chao instead.
void openOffer(Walker& player) {
    player.tap("tavern");
    player.tap("Innkeeper Hua");
    player.tap("I look for brave friends");
    player.see("Wei Yan");
}

void showZhangFei(Walker& player) {
    player.openFeature("toolbar_char");
    player.tap("Others");
    player.tap("Zhang Fei");
    player.see("Zhang Fei");
}

// The player finds new generals in the tavern, and dresses one. Another one leaves, and comes back with his sword and
// all his strength.
const Walk recruit("recruit", [](Walker& player) {
    player.enterGame();
    openOffer(player);
    player.pass(0.5);
    player.picture("offer");
    player.tap("Ma Chao");
    player.see("Silver Charge");
    player.see("Hire");
    player.picture("chosen");
    player.tap("Hire");
    player.see("From now on you ride together.");
    player.picture("hired");
    player.seeNoMore("Ma Chao");
    player.see("Generals: 6/15");
    player.see("780k");
    player.tap("Pang Tong"); // wants more prestige than there is
    player.picture("too-proud");
    player.tap("Pang Tong");
    player.pass(1);
    player.see("Generals: 6/15");
    player.tap("Best");
    player.seeNoMore("Wei Yan");
    player.picture("best");
    player.close();
    player.seeNoMore("Pang Tong");

    player.openFeature("toolbar_char");
    player.tap("Others");
    player.tap("Ma Chao");
    player.see("Life 6560");
    player.swipe({700, 400}, {700, 310});
    player.pass(1);
    player.doubleTap("robe_4");
    // The robe goes to the one whose page is open, here Ma Chao: 6560 + 300 = 6860.
    player.see("Life 6860");
    player.close();

    showZhangFei(player);
    player.see("sword_3");
    // A reference, so that the wait at the end reads the strength of that moment; the copy below
    // has to be taken before the dismissal.
    const int& force = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::BATTLE_FORCE);
    const int before = force;
    player.tap("Dismiss");
    player.pass(1);
    player.loseLink();
    player.seeCity();
    openOffer(player);
    player.tap("Zhang Fei");
    player.tap("Return");
    player.see("From now on you ride together.");
    player.close();
    showZhangFei(player);
    player.see("sword_3");
    player.wait("together they are as strong as before", [&] { return force == before; });
});

} // namespace
