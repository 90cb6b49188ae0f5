/*
 * Two walks through the window for weapon skills, one moving and merging stones, the other
 * hardening one. Texts and pictures show what the client draws, while the waits compare it with
 * the server's own bags and points. Both walks open the window by the same spot and icon, and each
 * enters the game for itself.
 */
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/BagPackIds.h"

namespace {

constexpr int BEST = 4104; // of the stones in a new player's bag

// A stone goes into the hero's sword and out again, six become a better one, and the one in the sword is quenched.
const Walk skillStones("skill-stones", [](Walker& player) {
    player.enterGame();
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    // Counts anew at each call, and only in the pack of stones set into weapons. The merges
    // further down look into the other pack, WEAPON_SKILL.
    const auto inWeapons = [&](int kind) { return items.count(BagPackIds::PET_WEAPON_SKILL, kind); };

    player.tapAt(player.at(-146, 80));
    player.tap("top_weaponskill");
    player.see("Skill stones");
    player.pass(0.5);
    player.picture("bag");
    // No weapon is chosen yet, so this has to be turned down. The same double tap sets the stone
    // in later on.
    player.doubleTap("starstone_4");
    player.see("Choose a weapon first.");
    player.tap("weaponskill_selectbtnbg");
    player.see("Guan Yu");
    player.pass(0.5);
    player.picture("weapons");
    player.tap("Zhao Yun");
    player.see("River Sword");
    player.pass(0.5);
    player.picture("stones-for-her");
    // The stone is only picked up and carried here. It drops into the slot at letGo, which is why
    // the picture comes in between.
    player.take("starstone_4", "slot 11:0");
    player.picture("on-its-way");
    player.letGo();
    player.wait("the stone is in the sword", [&] { return inWeapons(BEST) == 1; });
    player.pass(0.5);
    player.picture("set-in");
    // A double tap works both ways: on the slot it takes the stone out, on the bag it sets it in.
    player.doubleTap("slot 11:1");
    player.wait("it is in the bag again", [&] { return inWeapons(BEST) == 0; });
    player.pass(0.5);
    player.picture("taken-out");
    player.doubleTap("starstone_4");
    player.wait("the stone is in the sword", [&] { return inWeapons(BEST) == 1; });

    player.tap("Merge");
    player.pass(0.5);
    player.picture("to-merge");
    player.doubleTap("lakestone_1");
    player.pass(0.5);
    player.picture("enough");
    player.tap("component_btn_up1");
    player.film("flash", {24, 128, 441, 254}, 8);
    player.wait("four have become one", [&] { return items.count(BagPackIds::WEAPON_SKILL, 4132) == 1; });
    player.pass(0.5);
    player.picture("merged");
    player.tap("Merge all");
    player.tap("component_plus");
    player.tap("component_plus");
    player.see("grade 4");
    player.picture("all");
    player.tap("component_btn_up1");
    player.see("Really merge all stones");
    player.picture("asked");
    player.tap("No");
    player.seeNoMore("Really merge all stones");
    // After the "No" the stones must still be there to merge, so the question is raised a second
    // time from the start.
    player.tap("Merge all");
    player.tap("component_btn_up1");
    player.pass(0.5); // a quick second tap does not answer the question
    // The button that raised the question also confirms it, so "Yes" is not tapped here.
    player.tap("component_btn_up1");
    player.wait("all are merged", [&] { return items.count(BagPackIds::WEAPON_SKILL, 4112) == 0; });
    player.pass(0.5);
    player.picture("all-merged");
});

// A stone in a weapon gets harder. The dearer ways ask first.
const Walk quenching("quenching", [](Walker& player) {
    player.enterGame();
    // Has to refer to the stored value itself: with a mere copy, the wait for points < before
    // would never end. The line below takes the copy to compare with.
    const int& points = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::REFINE_STONE);
    const int before = points;
    player.tapAt(player.at(-146, 80));
    player.tap("top_weaponskill");
    player.tap("Quench");
    player.see("Sell stones for points");
    player.picture("empty");
    player.tap("weaponskill_selectbtnbg");
    player.tap("Guan Yu");
    player.see("Hardness 2");
    player.pass(0.5);
    player.picture("stone");
    player.tap("In dew");
    player.see("200 gold");
    player.picture("asked");
    player.tap("No");
    player.seeNoMore("200 gold");
    player.pass(0.5);
    // This is true from the start if nothing was charged, so the half second before it matters: it
    // gives a wrong charge time to arrive.
    player.wait("it has cost nothing", [&] { return points == before; });
    player.tap("In dew");
    player.tap("Yes");
    // Any drop will do, so the walk does not depend on the exact price in points.
    player.wait("it has cost points", [&] { return points < before; });
    player.film("flash", {24, 128, 441, 254}, 8);
    player.see("9 left today");
    player.tap("In snow");
    player.tap("Yes");
    player.see("Hardness 3");
    player.pass(1);
    player.picture("harder");
    player.hold("weaponskill_tan");
    player.picture("what-comes");
    player.letGo();
    player.hold("item/helmet_2");
    player.see("Defence +3%");
    player.letGo();
});

} // namespace
