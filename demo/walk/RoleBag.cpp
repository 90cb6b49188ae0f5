#include "demo/server/GeneralsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/BagPackIds.h"

namespace {

constexpr int SWORD = 1014; // the best one in a new player's bag

// The hero puts a sword on in two ways, takes it off, sells it and has it back.
const Walk roleBag("role-bag", [](Walker& player) {
    player.enterGame();
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    const auto lies = [&](const std::string& where, int bag) {
        player.wait("the sword is " + where, [&] { return items.count(bag, SWORD) == 1; });
        player.pass(0.5);
    };
    const int& force = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::BATTLE_FORCE);
    player.openFeature("toolbar_char");
    player.see("Bag");
    player.picture("hero");
    const int before = force;

    player.take("sword_4", "slot 3:1");
    player.picture("sword-on-its-way");
    player.letGo();
    player.wait("the sword has left the bag", [&] { return items.count(BagPackIds::PRIM, SWORD) == 0; });
    player.pass(0.5);
    player.wait("he is stronger", [&] { return force > before; });
    player.see(std::to_string(force)); // in the money bar
    player.picture("sword-worn");
    player.doubleTap("slot 3:1");
    lies("taken off", BagPackIds::PRIM);
    player.tap("Tidy up"); // else it lies behind all the others
    player.see("sword_4");
    player.picture("sword-taken-off");
    player.doubleTap("sword_4");
    player.wait("it is worn again", [&] { return items.count(BagPackIds::PRIM, SWORD) == 0; });
    player.doubleTap("slot 3:1");
    lies("in the bag", BagPackIds::PRIM);
    player.tap("Tidy up");

    player.tap("role_shop");
    player.see("Market");
    player.picture("shop");
    player.doubleTap("sword_4");
    lies("sold", BagPackIds::BUYBACK);
    player.picture("sword-sold");
    player.doubleTap("slot 4:0");
    lies("bought back", BagPackIds::PRIM);
    player.tap("Tidy up");
    player.see("sword_4");
    player.picture("sword-back");
});

// What the player uses up does what its words say. All else stays, and so does what is for a higher level. What a full
// bag has no room for lies in the vault.
const Walk roleUse("role-use", [](Walker& player) {
    constexpr int PILL = 2003, LOTUS = 2012;
    player.enterGame();
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    while (!items.isFull(BagPackIds::PRIM))
        items.give(BagPackIds::PRIM, 1001);
    items.give(BagPackIds::PRIM, 1002);
    player.see("Your bag is full: River Pendant lies in your vault.");
    items.present({{LOTUS}, {1002}});
    player.see("You get Lotus, River Pendant (in your vault).");
    player.openFeature("toolbar_char");
    player.see("Strength 98");
    player.doubleTap("pill_3");
    player.see("Strength 100");
    player.wait("the pill is used up", [&] { return items.count(BagPackIds::PRIM, PILL) == 0; });
    player.server.player().feature<PlayerFeature>().change(GamePropertyKeys::LEVEL, -20);
    player.doubleTap("sword_4");
    player.see("That is for level 33.");
    const int worn = items.find(BagPackIds::PET_EQUIP, 1, GeneralsFeature::idOf(GeneralsFeature::HERO))->kind;
    player.drag("slot 3:1", "sword_4"); // nor do the two change places
    player.pass(0.5);
    player.wait("he wears the same sword", [&] {
        return items.find(BagPackIds::PET_EQUIP, 1, GeneralsFeature::idOf(GeneralsFeature::HERO))->kind == worn;
    });
    for (int i = 0; i < 5 && !player.sees("lotus_1"); ++i) // it lies further down
        player.swipe({700, 400}, {700, 340});
    const int flowers = items.count(BagPackIds::PRIM, LOTUS);
    player.doubleTap("lotus_1");
    player.see("Healers ask for it.");
    player.wait("he has eaten no lotus", [&] { return items.count(BagPackIds::PRIM, LOTUS) == flowers; });
});

// Whoever takes off all that he wears reads how strong he is without it.
const Walk roleUndressed("role-undressed", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_char");
    player.see("Life 10263");
    for (int slot = 0; slot < 6; ++slot)
        player.doubleTap("slot 3:" + std::to_string(slot));
    player.see("Life 7110");
    player.see("Power 1680");
});

// Room for more costs gold, and more of it for each slot. Whoever says no pays nothing.
const Walk roleSlots("role-slots", [](Walker& player) {
    player.enterGame();
    const int& gold = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::YUANBAO);
    const int before = gold;
    player.openFeature("toolbar_char");
    player.tap("role_store");
    player.see("Vault");
    player.picture("vault");
    player.tap("More room");
    player.see("48 gold");
    player.picture("price");
    player.tap("No");
    player.seeNoMore("48 gold");
    player.pass(1);
    player.wait("it has cost nothing", [&] { return gold == before; });
    player.tap("More room");
    player.tap("Yes");
    player.see("4 of 27");
    player.picture("more-room");
});

} // namespace
