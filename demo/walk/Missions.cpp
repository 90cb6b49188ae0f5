#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"

namespace {

void openMissions(Walker& player) {
    player.enterGame();
    player.tap("wargate");
    player.see("Yellow Turbans");
    player.pass(1);
}

// From the gate of the city to a stage, and through its battle to the next one.
const Walk missions("missions", [](Walker& player) {
    openMissions(player);
    player.picture("list");
    player.tap("Guandu"); // not yet
    player.tap("Hulao Gate");
    player.see("11/24");
    player.pass(1);
    player.picture("map");
    player.hold("misson_boss_close");
    player.see("Equipment that can be won");
    player.picture("what-it-costs");
    player.letGo();
    player.tap("misson_5");
    player.see("Outer Wall");
    player.pass(1);
    player.picture("stage");
    player.tap("Fight");
    player.see("Xiliang rider");
    player.pass(2);
    player.picture("battle");
    player.tap("battle_txt_btn_skip_up");
    player.see("Again");
    player.pass(3);
    player.picture("victory");
    player.leaveBattle();
    player.see("misson_6");
    player.pass(1);
    player.picture("next-stage");
    player.tap("component_btn_return");
    player.see("White Gate Tower");
    player.close();
    player.seeNoMore("White Gate Tower");
});

// The player closes the list of one city, and goes to the gate of the next one at once.
const Walk gates("gates", [](Walker& player) {
    openMissions(player);
    player.close();
    player.tap("main_world");
    player.pass(1);
    player.tap("willowford");
    player.tap("shipyard");
    player.see("Red Cliffs");
});

// A stage that has been won is swept several times, and gold ends the rest that follows.
const Walk sweep("sweep", [](Walker& player) {
    openMissions(player);
    player.tap("Yellow Turbans");
    player.see("misson_1");
    player.tap("misson_1");
    player.see("Burning Fence");
    player.tap("Sweep");
    player.see("Sweep this stage");
    player.picture("how-often");
    player.fill("10", "4");
    player.tap("OK");
    player.see("Swept 4 times");
    player.see("1 × Village Sword, 4 × Iron ore");
    player.picture("swept");
    player.pass(0.5); // to read it
    player.tap("OK");
    player.see("Wait 03:5");
    player.picture("rest");
    player.tap("Wait 03:5");
    player.see("End the wait for 8 gold?");
    player.picture("question");
    player.pass(0.5);
    player.tap("Yes");
    player.seeNoMore("Wait");
    player.tap("Hua Tuo"); // how he has won there
    player.see("Turban archer");
    player.leaveBattle();
    player.see("misson_1");
});

// The stages of an elite mission are swept all at once, and can be fought again after a refresh.
const Walk elite("elite", [](Walker& player) {
    openMissions(player);
    player.tap("Elite");
    player.see("The Flying General");
    player.pass(1);
    player.hold("Tigers of Xiliang");
    player.see("Ma Chao among your generals");
    player.picture("list");
    player.letGo();
    player.tap("The Flying General");
    player.see("Sweep all");
    player.pass(1);
    player.picture("map");
    player.server.player().feature<PlayerFeature>().change(GamePropertyKeys::CURRENT_PHY, -100);
    player.see("20/200");
    player.tap("Sweep all");
    player.see("Your stamina is not enough");
    player.picture("too-tired");
    player.tap("Yes");
    player.see("Stages swept: 2");
    player.pass(1);
    player.tap("OK");
    player.see("Wait 03:5");
    player.picture("swept");
    player.tap("Refresh");
    player.pass(0.5);
    player.tap("Yes");
    player.seeNoMore("be fought again today");
    player.pass(1);
    player.picture("refreshed");
});

} // namespace
