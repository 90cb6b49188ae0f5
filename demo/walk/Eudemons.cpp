/*
 * Visits the beasts at home and plays what can be done with them: taking one along, leafing
 * through the catalogue, raising, teaching and merging books. Most checks read the screen, while
 * battle force and the number of books are read from the server. Where a walk needs a special
 * state, it changes the server's record first and then goes on by tapping. The numbers expected
 * later follow from that state, so they have to be changed together.
 */
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/BagPackIds.h"

namespace {

// Template id by which the walks move and count the books that beasts read.
constexpr int BOOK = 2061;

// Shared start of the walks that need the home of the beasts. The texts it waits for also pin down
// the state they begin with: three beasts in four places.
void visitBeasts(Walker& player) {
    player.enterGame();
    for (int i = 0; i < 4 && !player.sees("top_eudemon"); ++i) // the board opens, and then it scrolls
        player.swipe(player.at(-146, 80), player.at(-146, 400));
    player.tap("top_eudemon");
    player.see("3 of 4 places");
    player.see("Qilin");
    player.pass(1.5);
}

// A beast goes along with the hero, and another one lets itself be raised.
const Walk home("eudemons", [](Walker& player) {
    visitBeasts(player);
    player.picture("home");
    player.tap("Moon rabbit");
    player.tap("Come along");
    player.see("Take a rest");
    player.pass(1);
    player.picture("chosen");
    player.film("alive", {40, 200, 700, 260}, 12, 0.12);
    // Four places become seven, so the next locked one is the eighth, found after turning the
    // page. Buying it gives the 8 places expected below.
    player.server.player().feature<PlayerFeature>().change(GamePropertyKeys::EUDEMON_BAG_SIZE, 3);
    player.tap("eudemon_rightTurn_up");
    player.pass(0.8);
    player.tap("eudemon_lock");
    player.see("120 gold");
    player.picture("place");
    player.tap("Yes");
    player.see("3 of 8 places");
    player.close();
    player.seeCity();
    player.pass(2);
    player.picture("city");
    player.server.happen("battle 3"); // the beast is in the battle, too
    player.pass(6);
    player.picture("battle");
});

const Walk catalogue("eudemons-all", [](Walker& player) {
    visitBeasts(player);
    player.tap("All beasts");
    player.see("Black Tortoise");
    player.pass(1);
    player.picture("first");
    // The names serve as titles of the pictures and are not looked for on the screen. They must
    // keep the order in which the swipes bring the beasts.
    for (const char* name : {"qilin", "pixiu", "xiezhi", "serpent", "carp", "panda"}) {
        player.swipe(Walker::at(700, 300), Walker::at(200, 300));
        player.pass(1.5);
        player.picture(name);
    }
});

const Walk growth("eudemons-raise", [](Walker& player) {
    visitBeasts(player);
    player.tap("Qilin");
    player.tap("Raise");
    player.see("Level 1");
    player.pass(0.5);
    player.picture("window");
    player.tap("Level up");
    player.see("Level 2");
    player.tap("Wake up"); // the meridian
    player.see("Wake up the meridian?");
    player.picture("meridian");
    player.tap("Yes");
    player.see("Renew");
    player.pass(1);
    player.picture("awake");
    // A reference, so it follows the server's figure while the screen is played. The copy beside
    // it keeps the value from before the spirit wakes. At the end the force must be back at that
    // very number, so whatever was added in between has to leave with the beast.
    const int& force = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::BATTLE_FORCE);
    const int before = force;
    player.tap("Wake up");
    player.see("Wake up its spirit?");
    player.tap("Yes");
    player.wait("all generals gain from it", [&] { return force > before; });
    player.tap("Defence"); // locks this cell
    player.pass(0.5);
    // Defence is locked by now, which leaves Attack as the last cell that Renew could change.
    player.tap("Attack"); // the last cell cannot be locked
    player.see("One open cell always stays free.");
    player.picture("kept");
    player.tap("OK");
    player.pass(0.5);
    player.tap("Renew");
    player.see("50 gold");
    player.tap("Yes");
    player.pass(1);
    player.picture("renewed");
    player.tap("Let it go");
    player.see("150 spirit souls");
    player.picture("farewell");
    player.tap("Yes");
    player.pass(1);
    player.wait("its spirit helps nobody any more", [&] { return force == before; });
    player.picture("gone");
});

const Walk talents("eudemons-talents", [](Walker& player) {
    visitBeasts(player);
    player.tap("Nine-tailed fox");
    player.tap("Raise");
    player.tap("Talents");
    player.see("Sky 1 (up)");
    player.see("Book of beasts");
    player.pass(1);
    player.picture("window");
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    // The pack gives up 40 books and the vault gets them, so the lesson has to draw on the vault.
    // One book is read, and 39 are left.
    items.takeKind(BagPackIds::PRIM, BOOK, 40); // it reads those in the vault, too
    items.give(BagPackIds::STORE, BOOK, 40);
    player.tap("Level up");
    player.see("39");
    player.pass(0.5);
    player.picture("lesson");
    player.tap("To next step");
    player.see("Let it read");
    player.tap("Yes");
    player.see("Step 2");
    player.pass(0.5);
    player.picture("step");
    player.tap("Buy"); // some more books
    player.see("Price");
    player.pass(0.5);
    player.picture("books");
    // Closes the shop and then the talents, to see in the window for raising what the lessons have
    // brought.
    player.close();
    player.close();
    player.tap("Raise");
    player.see("Talent 1");
    player.picture("grown");
});

// Books that are worth more together. Those in the vault count, too.
const Walk merge("eudemons-books", [](Walker& player) {
    player.enterGame();
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    // He owns 40 books, and 3 of them stay in the pack: enough for one merge at three books each,
    // but not for two. The second merge has to reach into the vault.
    items.takeKind(BagPackIds::PRIM, BOOK, 37);
    items.give(BagPackIds::STORE, BOOK, 37);
    player.openFeature("toolbar_bag");
    // Short swipes keep a row from slipping past unseen, and the pause lets the list come to rest.
    // After nine tries it returns without complaint, so the caller must still ask for the book.
    const auto scrollTo = [&](const char* book) {
        for (int i = 0; i < 9 && !player.sees(book); ++i) {
            player.swipe({700, 440}, {700, 340});
            player.pass(1);
        }
    };
    scrollTo("item/book_2");
    player.tap("item/book_2");
    player.tap("Merge");
    player.see("Great book of beasts");
    player.tap("component_tree_PlusButton_light");
    player.pass(0.5);
    player.picture("count");
    player.tap("component_btn_up1");
    // Two merges use six of the 40 books, in pack and vault together, and 34 remain.
    player.wait("six books have become two", [&] { return items.owned(BOOK) == 34; });
    scrollTo("item/book_4");
    player.see("item/book_4");
    player.pass(0.5);
    player.picture("merged");
});

} // namespace
