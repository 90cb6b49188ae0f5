#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/BagPackIds.h"

using Keys = GamePropertyKeys;

namespace {

// Waits until a number of items has come into the bag, and their price has left the purse.
class Bought {
public:
    Bought(Walker& player, int kind, int money)
        : player_(player), kind_(kind), money_(player.server.player().feature<PlayerFeature>().has(money)),
          had_(count()), before_(money_) {}

    void expect(int more, int price) {
        player_.wait("it is bought for its price", [&] { return count() == had_ + more && money_ == before_ - price; });
        player_.pass(0.5);
    }

private:
    int count() const { return player_.server.player().feature<ItemsFeature>().count(BagPackIds::PRIM, kind_); }

    Walker& player_;
    const int kind_;
    const int& money_;
    const int had_, before_;
};

// The player finds goods by their category and by a word, says no to a price, and then yes. Some are sold for points.
// Without a word the search finds all goods, and each visit begins with all groups open.
const Walk mall("mall", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_market");
    player.see("Food and drink");
    player.pass(1);
    player.picture("mall");

    player.hold("horse_3");
    player.pass(0.5);
    player.picture("tip");
    player.letGo();

    player.tap("Raw materials");
    player.see("20 × Lotus");
    Bought lotus(player, 2012, Keys::YUANBAO);
    player.tap("Buy");
    player.see("Buy 20 × Lotus for 25 gold?");
    player.picture("price");
    player.tap("No");
    player.pass(1);
    lotus.expect(0, 0);
    player.tap("Buy");
    player.tap("Yes");
    lotus.expect(20, 25);
    player.picture("bought");

    player.fill("What are you looking for?", "drop");
    player.tap("Search");
    player.see("River drop");
    player.picture("found");
    player.server.player().feature<PlayerFeature>().change(Keys::INTEGRATION, 1000);
    player.fill("drop", "beasts");
    player.tap("Search");
    player.see("Book of beasts");
    Bought book(player, 2061, Keys::INTEGRATION);
    player.tap("Buy");
    player.tap("Yes");
    book.expect(1, 120);
    player.fill("beasts", "");
    player.tap("Search");
    player.see("10 × Spring water");
    player.tap("For every day");
    player.tap("Robes");
    player.see("Cloak");
    player.picture("robes");
    player.close();
    player.openFeature("toolbar_market");
    player.see("Raw materials");
});

// A double tap buys from the carry shop, sells to it, and buys back, as long as there are coins.
const Walk carryShop("carry-shop", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_char");
    player.tap("role_shop");
    player.see("Market");
    Bought wine(player, 2002, Keys::COIN);
    player.tap("slot 10002:1");
    player.see("Coins 450");
    player.pass(1);
    player.picture("goods");
    player.tap("role_detail");
    player.see("Warms the heart");
    player.pass(0.5);
    player.picture("details");
    player.tap("role_detail");
    player.seeNoMore("Warms the heart");
    player.doubleTap("slot 10002:1");
    wine.expect(1, 450);
    player.picture("bought");

    Bought sword(player, 1014, Keys::COIN);
    player.doubleTap("sword_4");
    player.wait("it is sold",
                [&] { return player.server.player().feature<ItemsFeature>().count(BagPackIds::BUYBACK, 1014) == 1; });
    player.see("slot 4:0");
    player.tap("slot 4:0");
    player.pass(1);
    player.picture("sold");
    PlayerFeature& role = player.server.player().feature<PlayerFeature>();
    const int coins = role.has(Keys::COIN);
    role.change(Keys::COIN, -coins);
    player.doubleTap("slot 4:0");
    player.see("That is more than you have.");
    player.tap("OK");
    player.tap("To buy");
    player.doubleTap("slot 10002:1");
    player.see("That is more than you have.");
    player.tap("OK");
    role.change(Keys::COIN, coins);
    player.tap("Buy back");
    player.doubleTap("slot 4:0");
    sword.expect(0, 0);
    player.picture("bought-back");
});

// In the market of a city he buys in the same way.
const Walk market("market", [](Walker& player) {
    player.enterGame();
    player.tap("market");
    player.see("To buy");
    player.pass(1);
    Bought wine(player, 2002, Keys::COIN);
    player.doubleTap("slot 10002:1");
    wine.expect(1, 450);
    player.picture("bought");
    player.close();
    player.tap("market"); // where he stands now
    player.see("To buy");
});

// The first tap on a card turns it, and the second one buys. The goods are the same after the next login.
const Walk mysteryShop("mystery-shop", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_char");
    player.tap("role_secret");
    player.see("Mystery shop");
    player.pass(1);
    player.picture("cards");
    Bought gem(player, 2022, Keys::YUANBAO);
    player.tap("gem_3");
    player.see("Buy");
    player.pass(0.5);
    player.picture("turned");
    player.tap("gem_3");
    gem.expect(1, 110);
    player.see("You have found Amethyst.");
    player.picture("sold");

    player.tap("New goods");
    player.see("20 gold");
    player.picture("price");
    player.tap("Yes");
    player.see("Book of beasts");
    player.pass(1);
    player.picture("other-goods");
    player.tap("Bag");
    player.see("Tidy up");

    player.loseLink();
    player.seeCity();
    player.openFeature("toolbar_char");
    player.tap("role_secret");
    Bought book(player, 2061, Keys::YUANBAO);
    player.tap("book_2");
    player.see("Buy");
    player.tap("book_2");
    book.expect(1, 45);
});

// The player says how many pieces of the only goods on offer shall be bought. Gold that was a gift pays, too, and no
// more than the price even where the purse of an old account is below zero.
const Walk singleGoods("single-goods", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_char");
    player.see("Bag");
    Bought books(player, 2061, Keys::YUANBAO);
    player.server.happen("offer 2061");
    player.see("Book of beasts");
    player.pass(0.5);
    player.picture("offer");
    player.fill("1", "3");
    player.see("165 gold");
    player.picture("three");
    player.tap("Buy");
    books.expect(3, 165);
    player.picture("bought");
    PlayerFeature& role = player.server.player().feature<PlayerFeature>();
    role.change(Keys::YUANBAO, -role.has(Keys::YUANBAO) - 5);
    Bought another(player, 2061, Keys::PRIZE_YUANBAO);
    player.server.happen("offer 2061");
    player.see("55 gold");
    player.tap("Buy");
    another.expect(1, 55);
});

} // namespace
