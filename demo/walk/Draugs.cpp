/*
 * Tries what can be done with the spirits: wearing, taking out, moving, selling, waking and
 * refining. Both walks start through the same helper and then compare the screen with the server's
 * data, which they read through references and small lambdas, so that each wait sees the present
 * state. Amounts that matter are copied beforehand, to have something to compare with.
 */
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DraugFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/BagPackIds.h"

namespace {

// Enters the game itself, so it has to be the first step of a walk and is called once.
void openDraugs(Walker& player) {
    player.enterGame();
    player.openActivity("top_draug");
    player.see("River Sword");
    player.pass(0.5);
}

// A crane moves into the hero's sword, which makes him stronger, a dog moves out, and a carp is sold for good.
const Walk draugs("draugs", [](Walker& player) {
    openDraugs(player);
    // Asks the server anew at each call. It serves twice: after the sale, and after the new login,
    // where the carp must not have come back.
    const auto hasCarp = [&] { return player.server.player().feature<DraugFeature>().has(BagPackIds::FENGLING, 4); };
    const int& force = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::BATTLE_FORCE);
    const int before = force;
    player.picture("weapon");
    player.tap("slot 8:0");
    player.see("Sells for");
    player.picture("card");
    player.tap("Wear");
    player.film("moving-in", {240, 50, 480, 350}, 12, 0.3);
    player.see("slot 9:7");
    player.wait("he is stronger", [&] { return force > before; });
    player.tap("slot 9:0");
    player.see("Take out");
    player.picture("menu");
    player.tap("Take out");
    player.see("slot 8:0");
    // The spirit just taken out lies in the first place of the bag and is moved on to another.
    player.drag("slot 8:0", "slot 8:6");
    player.pass(0.5);
    player.tap("slot 8:4");
    player.tap("Sell");
    player.see("Sell Young carp");
    player.picture("sale");
    player.tap("Yes");
    player.wait("the carp has gone", [&] { return !hasCarp(); });
    player.hold("slot 9:-6");
    player.see("from level 160 on");
    player.letGo();
    player.tap("Wise duck");
    player.tap("Refine");
    player.tap("Asleep. Tap to wake it up.");
    player.tap("Yes");
    player.seeNoMore("Asleep. Tap to wake it up.");
    player.picture("awake");
    player.close();
    player.tap("Guan Yu");
    player.pass(0.5);
    player.picture("another-general");
    player.loseLink();
    player.seeCity();
    player.wait("the carp stays away", [&] { return !hasCarp(); });
});

// The hen is refined: one of its powers is locked, and the others change as long as that costs nothing. Then it is
// refined ten times at once, and the best outcome is kept.
const Walk refining("draugs-refined", [](Walker& player) {
    openDraugs(player);
    DemoPlayer& role = player.server.player();
    // Looks the hen up at every call and returns a reference, so the waits below read its powers
    // as they are after each refining.
    const auto hen = [&]() -> const DemoDraug& {
        return role.feature<DraugFeature>().find(BagPackIds::PET_FENGLING, 2);
    };
    player.tap("Golden hen");
    player.tap("Refine");
    player.see("Free today: 10");
    player.picture("once");
    player.tap("Lock");
    player.wait("a power is locked", [&] { return hen().locks != 0; });
    const size_t line = hen().locks == 1 ? 0 : hen().locks == 2 ? 1 : 2;
    const int locked = hen().lines[line].value, other = hen().lines[(line + 1) % 3].value;
    player.tap("draug_succint");
    player.see("Free today: 9");
    player.wait("another power has changed", [&] { return hen().lines[(line + 1) % 3].value != other; });
    player.wait("the locked one has stayed", [&] { return hen().lines[line].value == locked; });
    player.pass(0.5);
    player.picture("locked");

    const int& coins = role.feature<PlayerFeature>().has(GamePropertyKeys::COIN);
    const int before = coins;
    // Nine free refinings were left after the first, so this takes them all away and the next one
    // has its price.
    role.feature<DailyCountersFeature>().count(DailyCounterTypes::DRAUG_FREE_SIFT, -9);
    player.see("Coins: 20000");
    player.tap("draug_succint");
    player.see("Refine this spirit?");
    player.picture("price");
    player.tap("Yes");
    player.wait("it has cost what was asked", [&] { return coins == before - 20'000; });

    player.tap("draug_succintBatch");
    player.see("The spirit is refined ten times");
    player.pass(0.5);
    player.picture("batch");
    player.tap("component_btn_up6");
    player.see("Refine this spirit ten times?");
    player.tap("Yes");
    player.see("Which of them shall it be?");
    player.pass(0.6);
    player.tap("(best)");
    player.see("Take it");
    player.picture("outcomes");
    // 20000 for the single refining and ten times 20000 for the batch make 220000. It is paid
    // before an outcome is taken, not by taking it.
    player.wait("it is paid", [&] { return coins == before - 220'000; });
    player.tap("Take it");
    player.see("The spirit is refined ten times");
    player.wait("the locked one has stayed", [&] { return hen().lines[line].value == locked; });
    // Looks at one of the two unlocked powers, the one after the locked line.
    player.wait("the others are the best", [&] { return hen().lines[(line + 1) % 3].grade == 4; });
    player.pass(0.5);
    player.picture("kept");
});

} // namespace
