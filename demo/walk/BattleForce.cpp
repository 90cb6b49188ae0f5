#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"

namespace {

// A tap on the battle force in the money bar opens advice on how to raise it.
const Walk battleForce("battle-force", [](Walker& player) {
    player.enterGame();
    player.tap("main_zhanlibtn");
    player.see("Study the art of war");
    player.picture("advice");
    player.server.player().feature<PlayerFeature>().change(GamePropertyKeys::BATTLE_FORCE, 360);
    player.see("19914");
    player.close();
    player.seeNoMore("Study the art of war");
});

} // namespace
