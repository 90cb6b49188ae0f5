/*
 * Plays three visits of one player, which build on each other. The first makes the account and
 * gives him things, the second logs in by hand after a wrong password, and the third relies on
 * that login being remembered. The address, the password "plum-tree" and the things on the server
 * carry over, so the order matters.
 */
#include "demo/server/ItemsFeature.h"
#include "demo/walk/Walk.h"
#include "game/features/items/BagPackIds.h"

namespace {

constexpr int LOTUS = 2012;

// Goes straight to what the server holds for the player, whatever the client shows.
ItemsFeature& itemsOf(const Walker& player) {
    return player.server.player().feature<ItemsFeature>();
}

void getAccount(Walker& player) {
    player.start();
    player.tap("text_login");
    player.pass(1);
    player.picture("login");
    player.tap("New account");
    player.pass(1);
    player.picture("new-account");
    // Here the name is no address and the second password differs from the first. The page stays
    // open after that, so the same fields are filled again below.
    player.fill(1, "lin");
    player.fill(2, "plum tree");
    player.fill(3, "pear-tree");
    player.tap("text_start_up");
    player.picture("refused");
    player.fill(1, "lin@example.org");
    player.fill(2, "plum-tree");
    player.fill(3, "plum-tree");
    player.pass(1);
    player.picture("accepted");
    player.tap("text_start_up");
    player.see("selectchar_create");
    player.pass(1);
    player.fill(1, "Lin");
    player.tap("text_start_up");
    player.seeCity();
    itemsOf(player).give(BagPackIds::PRIM, LOTUS, 100);
}

void comeBack(Walker& player) {
    player.start();
    player.see("text_goon");
    player.pass(2);
    player.picture("remembered");
    player.tap("text_login");
    player.fill(1, "lin@example.org");
    player.fill(2, "pear-tree");
    player.tap("text_start_up");
    player.see("That is not the password.");
    player.picture("wrong-password");
    player.tap("OK");
    // The address is still in its field, so only the password is typed anew.
    player.fill(2, "plum-tree");
    player.tap("text_start_up");
    player.seeCity();
}

void goOn(Walker& player) {
    player.start();
    player.tap("text_goon");
    player.seeCity();
    // The first visit gave him exactly 100, so more than 100 means that he has these and others
    // besides.
    player.wait("his things are still there", [&] { return itemsOf(player).count(BagPackIds::PRIM, LOTUS) > 100; });
}

// A player gets an account. On the next day he mistypes his password, and on the day after he goes on with one tap and
// finds his things.
const Walk account("account", getAccount, comeBack, goOn);

} // namespace
