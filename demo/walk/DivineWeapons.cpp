/*
 * Tries the weapons window in two walks, one that wears and strengthens a halberd and one that
 * chooses a piece as a reward. What the player taps goes through the client, while the outcome is
 * checked both on the screen and in the server's own bags and amounts, which the walks read
 * directly.
 */
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/BagPackIds.h"

namespace {

constexpr int HALBERD = 4204; // the best weapon in a new player's bag that a general can bear

// The hero takes up the halberd that fell from the moon, and makes it stronger.
const Walk divineWeapons("divine-weapons", [](Walker& player) {
    // Level 112 is below the 130 that the place of the fan asks for, so that place can still show
    // its hint further down.
    player.server.firstLevel = 112;
    player.enterGame();
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    // A reference, so that the wait below sees the amount change; a copy would stay at 50.
    const int& iron = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::SHENBINGDEBRIS);
    player.tapAt(player.at(-146, 80));
    player.tap("top_weaponfalldown");
    player.see("Star iron 50");
    player.pass(0.5);
    player.picture("window");
    player.doubleTap("halberd_4");
    // The halberd counts as worn when none is left in the bag on the server.
    player.wait("she wears the halberd", [&] { return items.count(BagPackIds::WEAPON_FALLDOWN, HALBERD) == 0; });
    player.pass(0.5);
    player.picture("halberd");
    player.film("glow", {180, 80, 220, 240}, 8);
    player.drag("spear_3", "slot 13:1");
    player.pass(0.5);
    player.picture("two");
    player.hold("slot 13:3");
    player.see("The place of a fan, from level 130 on");
    player.letGo();
    player.tap("Strengthen");
    player.pass(0.5);
    player.picture("strengthen");
    player.tap("component_btn_up1");
    player.see("+1");
    player.pass(0.5);
    player.picture("stronger");
    player.tap("Moon Halberd shard");
    player.pass(0.5);
    player.picture("pieces");
    player.tap("Star iron");
    player.see("10 a level");
    player.tap("component_btn_up1");
    player.see("+2");
    // Of the 50 at the start 10 are gone, the price of the second level. The first level has
    // therefore taken no star iron.
    player.wait("it has cost star iron", [&] { return iron == 40; });
    player.tap("Moon Halberd");
    player.pass(0.5);
    player.picture("weapons");
    player.tap("Heaven's Bow");
    player.see("16 a level");
    player.picture("bow");
    player.close();

    player.tap("Relics");
    player.see("weapons fell down");
    player.picture("relics");
    player.close();
    player.tap("Others");
    player.tap("Guan Yu");
    player.pass(0.5);
    player.picture("guan-yu");
});

// A quest brings a piece, and the player says which.
const Walk pieces("divine-pieces", [](Walker& player) {
    player.enterGame();
    const int& gold = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::YUANBAO);
    // A copy of the amount before the choice, while gold itself follows the server. The wait below
    // compares the two.
    const int before = gold;
    player.tapAt(player.at(-146, 80));
    player.tap("top_weaponfalldown");
    player.tap("Daily quests");
    player.see("Done today");
    player.server.happen("pieces");
    player.see("Which piece would you like?");
    player.pass(0.5);
    player.picture("any");
    player.tap("Moon Bow shard");
    player.see("To choose costs 20 gold.");
    player.picture("chosen");
    player.tap("Take it");
    player.wait("it has cost gold", [&] { return gold == before - 20; });
    player.seeNoMore("Which piece would you like?");
});

} // namespace
