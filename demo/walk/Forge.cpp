#include "demo/server/GeneralsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/BagPackIds.h"

namespace {

constexpr int GOLD = GamePropertyKeys::YUANBAO;

// The hero's sword is made better until all forges are busy; gold frees one. Then it is a general's turn.
const Walk forge("forge", [](Walker& player) {
    player.enterGame();
    const int& gold = player.server.player().feature<PlayerFeature>().has(GOLD);
    const int before = gold;
    player.openFeature("toolbar_upgrade");
    player.see("River Sword");
    player.picture("what-he-wears");
    player.tap("River Sword");
    player.see("The fire is hot");
    player.see("1200 coins");
    player.pass(0.5); // to read it
    player.picture("chosen");
    player.tap("River Sword");
    player.film("forged", {20, 150, 460, 300}, 8, 0.1);
    player.see("1500 coins");
    player.picture("better");
    player.tap("River Sword");
    player.see("All forges are busy");
    player.picture("busy");
    player.tap("River Sword");
    player.see("10 gold");
    player.picture("price-of-waiting");
    player.tap("No");
    player.seeNoMore("10 gold");
    player.pass(0.5);
    player.wait("it has cost nothing", [&] { return gold == before; });
    player.tap("River Sword");
    player.tap("Yes");
    player.see("The fire is hot");
    player.wait("it has cost what was asked", [&] { return gold == before - 10; });
    player.tap("Guan Yu");
    player.see("What Guan Yu wears");
    player.seeNoMore("The fire is hot");
    player.picture("another-general");
    player.close();
    player.seeNoMore("What Guan Yu wears");
});

// Another forge costs what the server asks for, and nothing without a yes. It is still his after the next login.
const Walk anotherForge("another-forge", [](Walker& player) {
    player.enterGame();
    const int& gold = player.server.player().feature<PlayerFeature>().has(GOLD);
    const int before = gold;
    player.tap("main_qiang");
    player.pass(1);
    player.tapAt(Walker::at(260, 170)); // the one that is not built yet
    player.see("for 100 gold?");
    player.pass(0.5);
    player.picture("price");
    player.wait("it costs nothing before the answer", [&] { return gold == before; });
    player.tap("Build it");
    player.wait("it has cost what was asked", [&] { return gold == before - 100; });
    player.loseLink();
    player.seeCity();
    player.tap("main_qiang");
    player.pass(1);
    player.tapAt(Walker::at(260, 170));
    player.see("Tap what you want to have forged.");
});

// A smith's blueprint wants more than the player has: the workshop has it, for gold. For a healer's recipe there is
// everything, at least once.
const Walk merge("merge", [](Walker& player) {
    player.enterGame();
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    const int& gold = player.server.player().feature<PlayerFeature>().has(GOLD);
    const int before = gold;
    const auto find = [&](const std::string& blueprint) {
        player.openFeature("toolbar_char");
        player.see("Tidy up");
        for (int i = 0; i < 5 && !player.sees(blueprint); ++i) // it lies further down
            player.swipe({700, 400}, {700, 340});
    };
    const auto open = [&](const std::string& blueprint) {
        find(blueprint);
        player.doubleTap(blueprint);
        player.see("What it takes");
        player.pass(0.5);
    };
    find("blueprint_4");
    player.tap("blueprint_4");
    player.tap("Open");
    player.see("What it takes");
    player.see("0/1");
    player.hold("item/sword_3");
    player.see("Smith Lu has it");
    player.picture("where-to-find-it");
    player.letGo();
    player.tap("At once");
    player.see("What is missing costs");
    player.picture("price");
    player.tap("No");
    player.seeNoMore("What is missing costs");
    player.pass(0.5);
    player.wait("it has cost nothing", [&] { return gold == before; });
    player.tap("At once");
    player.tap("Yes");
    player.wait("there is a second sword", [&] { return items.count(BagPackIds::PRIM, 1014) == 2; });
    player.wait("it has cost something", [&] { return gold < before; });

    open("blueprint_2");
    player.see("5/5");
    player.picture("recipe");
    player.tap("Make it");
    player.wait("there is a second pill", [&] { return items.count(BagPackIds::PRIM, 2003) == 2; });
    open("blueprint_2");
    player.tap("item/lotus_1");
    player.see("Merchant Ding");
    player.pass(0.5);
    player.picture("at-the-merchant");
    player.tap("Show me what you have");
    player.see("lotus_1");
    player.see("To buy");
});

// The sword that a general wears is a material itself: with its blueprint open it costs nothing but what is missing. It
// stays where it is when the player opens the blueprint for another one.
const Walk upgrade("upgrade", [](Walker& player) {
    player.enterGame();
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    const int& gold = player.server.player().feature<PlayerFeature>().has(GOLD);
    const int before = gold;
    player.openFeature("toolbar_char");
    player.tap("Others");
    player.tap("Zhang Fei");
    player.swipe({700, 400}, {700, 340});
    player.doubleTap("blueprint_4");
    player.see("0/1");
    player.close();
    constexpr int BLUEPRINT = 2006;
    items.takeKind(BagPackIds::PRIM, BLUEPRINT, 1);
    items.give(BagPackIds::STORE, BLUEPRINT); // is as good there
    player.openFeature("toolbar_char");
    player.tap("role_up");
    player.see("1/1");
    player.tap("At once");
    player.see("What is missing costs 12 gold");
    player.picture("price");
    player.tap("Yes");
    player.wait("it has cost what was asked", [&] { return gold == before - 12; });
    player.wait("he wears the better sword", [&] {
        const DemoItem* sword = items.find(BagPackIds::PET_EQUIP, 1, GeneralsFeature::idOf(21002));
        return sword && sword->kind == 1014;
    });
    player.wait("the blueprint is used up", [&] { return items.count(BagPackIds::STORE, BLUEPRINT) == 0; });
});

} // namespace
