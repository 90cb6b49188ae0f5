/*
 * Plays a walk in three parts: wearing a robe, mending a cloak with silk, and tapping a moonstone
 * that does nothing yet. The parts share the helper `use`, which opens the bag, looks for an item
 * and double-taps it. Texts on the screen are checked as well as the item counts that the server
 * holds.
 */
#include "demo/server/ItemsFeature.h"
#include "demo/walk/Walk.h"
#include "game/features/items/BagPackIds.h"

namespace {

// The hero puts on a robe, goes for a walk in it, and has the tailor mend an old cloak.
const Walk fashion("fashion", [](Walker& player) {
    player.enterGame();
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    const auto use = [&](const std::string& item) {
        player.openFeature("toolbar_char");
        player.see("Tidy up");
        // Up to five short swipes of 60 each, and none if the item is in sight already.
        for (int i = 0; i < 5 && !player.sees(item); ++i) // it lies further down
            player.swipe({700, 400}, {700, 340});
        player.doubleTap(item);
    };
    use("item/robe_4");
    player.wait("the robe has left the bag", [&] { return items.count(BagPackIds::PRIM, 2050) == 0; });
    player.pass(0.5);
    player.picture("robe-worn");
    player.close();
    player.seeNoMore("Tidy up");
    player.pass(0.5);
    player.picture("in-the-city");

    use("item/silk_2");
    player.see("Silk of Chengdu mends Robe of the red court");
    player.picture("tailor");
    player.tap("component_dropdownlist_face2");
    player.pass(0.3);
    player.picture("fashions");
    player.tap("Cloak of the white crane");
    player.see("Silk of Chengdu mends Cloak of the white crane");
    player.pass(0.3);
    player.picture("worn-out");
    player.tap("Mend it");
    player.see("This uses up the cloth");
    player.picture("question");
    player.tap("Yes");
    // Exactly one piece has to remain, so the walk depends on how much silk the player starts
    // with.
    player.wait("a piece of silk is left", [&] { return items.count(BagPackIds::PRIM, 2070) == 1; });
    player.seeNoMore("Mend it");

    use("item/moonstone_3"); // enchants fashions, one day
    player.see("This is not open yet");
    player.picture("no-enchanting");
});

} // namespace
