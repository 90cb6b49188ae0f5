/*
 * Plays the server for the mall, the mystery shop, single goods, the carry shop and buying back,
 * and checks which purchases leave the client. Goods go in as messages through the real handlers,
 * taps and answers follow, and server.requests() yields what was sent since it was last called; a
 * call without use of its result just empties the list. Many tests change the goods between two
 * steps of a purchase, because the player must get what he saw at the price he saw, or nothing.
 * Pauses matter: taps close together count as a double tap, and goods that have just changed place
 * are not yet for sale.
 */
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/ui/txt/MoneyAmountText.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/role/RolePanel.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/scene/SceneMessages.h"
#include "game/features/settings/GameSettingsData.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/features/shop/MallController.h"
#include "game/features/shop/MallPanel.h"
#include "game/features/shop/MarketMessageHandlers.h"
#include "game/features/shop/MysteryShopPanel.h"
#include "game/features/shop/PortableShopController.h"
#include "game/features/shop/RoleMallPage.h"
#include "game/features/shop/ShopMessageHandlers.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Keys = GamePropertyKeys;
using Opcodes = OpcodeTable;
using Requests = GameServer::Requests;

constexpr int TEA = 1, SWORD = 2; // kinds of items

class ShopsTest : public PackFixture {
protected:
    ShopsTest() {
        views().stageLayers = layers;
        // The goods in the messages name their kind by number, so both kinds must be known before
        // any shop is filled.
        for (const auto& [id, name] : {std::pair(TEA, "Tea"), {SWORD, "Sword"}}) {
            const auto kind = make<ItemTemplateRecord>();
            kind->templateId = id;
            kind->name = name;
            controllers().item().addItemTemplates({kind});
        }
        player.playerBrief.roleId = {7, 1};
    }

    // Slow enough to be no double tap.
    void touch(Point at) {
        tap(at);
        pass(500);
    }
    void answer(const std::string& button) {
        pass(500); // to read
        tapOn(button);
        pass(500);
    }
    // One entry as the single goods, the carry shop and the mystery shop share it. Every currency
    // but 1 gets the word shells, which lets a test tell the server's word from one that the
    // client has itself.
    static void writeGoods(ByteWriter& body, int goodsId, int kind, int price, int currency = 1) {
        body.writeInt(goodsId).writeInt(kind).writeShort(1).writeShort(currency);
        body.writeUTF(currency == 1 ? " gold" : " shells").writeInt(price);
        body.writeShort(0).writeShort(0);
    }

    GameServer server;
    PlayerPropertyController& player = controllers().playerProps();
    const Requests nothing;
};

// ---- The mall

class MallTest : public ShopsTest {
protected:
    static constexpr int MALL = 2, CATEGORY = 11;

    struct Offer {
        int id;
        int price;
        std::map<int, int> limits{}; // by their keys
    };
    // Each is called after its id.
    static void sell(const std::vector<Offer>& offers) {
        ByteWriter body;
        body.writeShort(MALL).writeShort(1).writeByte(1).writeUTF("Group");
        body.writeShort(1).writeByte(CATEGORY).writeUTF("Category").writeShort(0);
        body.writeShort(int(offers.size()));
        for (const Offer& offer : offers) {
            body.writeInt(offer.id).writeUTF("Goods " + std::to_string(offer.id)).writeByte(0).writeInt(offer.price);
            body.writeByte(CATEGORY).writeByte(0).writeByte(0).writeInt(offer.price).writeByte(0);
            body.writeShort(0).writeInt(TEA).writeShort(1).writeInt(0).writeShort(0).writeShort(0);
            body.writeShort(int(offer.limits.size()));
            for (const auto& [key, value] : offer.limits)
                body.writeShort(key).writeUTF(std::to_string(value));
            body.writeShort(0);
        }
        GameServer::say<MarketMessageHandlers>(Opcodes::GC_MALL_GOODS, body);
    }
    void open(const std::vector<Offer>& offers) {
        views().market().show();
        sell(offers);
        pass(500);
        // Drops what opening the window has sent, so that a test sees just its own purchases.
        server.requests();
    }

    static constexpr Point BUY{533, 261}; // of the first goods
    // The body is the mall as a short, 0 and 2, and the goods' id as an int: 1 * 256 + 0x2C = 300.
    const Requests bought300{{Opcodes::CG_BUY_MALL_ITEM, {0, 2, 0, 0, 1, 0x2C}}};
};

} // namespace

TEST_F(MallTest, AYesBuysWhatTheQuestionNames) {
    open({{300, 50}});
    touch(BUY);
    EXPECT_TRUE(reads("Buy Goods 300 for 50 gold?"));
    answer("No");
    EXPECT_EQ(server.requests(), nothing);

    touch(BUY);
    // Goods 300 have moved to the second row while the question is open. The answer must follow
    // the id and not the row, or he would buy goods 200.
    sell({{200, 10}, {300, 50}}); // others stand in that row now
    answer("Yes");
    EXPECT_EQ(server.requests(), bought300);

    PriceQuestion::onAnswer(); // the server has taken the price
    open({{300, 50}});
    touch(BUY);
    // The price rises from 50 to 80 under the open question. The first Yes buys nothing and brings
    // a new question with the new price; the second one buys.
    sell({{300, 80}});
    answer("Yes");
    EXPECT_EQ(server.requests(), nothing) << "he has agreed to 50";
    EXPECT_TRUE(reads("Buy Goods 300 for 80 gold?"));
    answer("Yes");
    EXPECT_EQ(server.requests(), bought300);
    PriceQuestion::onAnswer();
    touch(BUY);
    sell({{200, 10}});
    answer("Yes");
    EXPECT_EQ(server.requests(), nothing) << "there are none left";
    EXPECT_TRUE(reads("There is nothing like that in the mall."));
}

TEST_F(MallTest, AfterTheirTimeGoodsAreSoldToNobody) {
    const int now = ServerClock::getServerNowSec();
    open({{300, 50, {{Keys::MALL_ITEM_START_TIME, now - 50}, {Keys::MALL_ITEM_STOP_TIME, now + 50}}}});
    touch(BUY);
    EXPECT_TRUE(reads("Buy Goods 300 for 50 gold?"));
    // The goods were on sale for another 50 seconds when the question came. A jump of 100 puts the
    // clock past their end, so the answer has to look at the time again.
    ServerClock::TIME_DELTA += 100;
    answer("Yes");
    EXPECT_EQ(server.requests(), nothing);
    EXPECT_TRUE(reads("There is nothing like that in the mall."));
}

TEST_F(MallTest, APriceIsWholeHoweverLongItIs) {
    // The last price is the largest an int can hold, with ten digits, and has to fit into the same
    // 46 pixels as 50.
    for (const int price : {50, 128'000, 1'188'888, 2'147'483'647}) {
        open({{300, price}});
        const TextField* text = find(std::to_string(price));
        ASSERT_TRUE(text);
        EXPECT_LE(text->width(), 46) << price << " lies below the picture of the money";
    }
}

TEST_F(MallTest, AFingerBuysNothingThatHasComeUnderIt) {
    open({{300, 50}});
    // The finger goes down on goods 300 and comes up over goods 200, which have taken the row
    // meanwhile, so this is no tap on either.
    press(BUY);
    sell({{200, 900}, {300, 50}});
    release(BUY);
    EXPECT_FALSE(reads("Yes"));
    pass(500);
    // Goods 100 are new in the first row. A tap at once is ignored, since it may have been meant
    // for what stood there before; half a second later the same tap brings the question.
    sell({{100, 700}, {200, 900}});
    tap(BUY); // a moment too late
    EXPECT_FALSE(reads("Yes"));
    pass(500);
    touch(BUY);
    EXPECT_TRUE(reads("Buy Goods 100 for 700 gold?"));
}

TEST_F(MallTest, GoodsAreSoldForTheirLevelsAndTimes) {
    const int now = ServerClock::getServerNowSec();
    player.playerPropMap[Keys::LEVEL] = 20;
    // At level 20, goods 1 show that both level limits include their own value, while 2 and 3 miss
    // by one. Goods 5 end in this very second and still count; 6 have not begun. Goods 7 have no
    // limits and are sent first, yet come last in the list, so it does not keep the order of the
    // message.
    sell({{7, 1},
          {1, 1, {{Keys::MALL_ITEM_MIN_LEVEL, 20}, {Keys::MALL_ITEM_MAX_LEVEL, 20}}},
          {2, 1, {{Keys::MALL_ITEM_MIN_LEVEL, 21}}},
          {3, 1, {{Keys::MALL_ITEM_MAX_LEVEL, 19}}},
          {4, 1, {{Keys::MALL_ITEM_START_TIME, now + 50}}}, // without an end it counts for nothing
          {5, 1, {{Keys::MALL_ITEM_START_TIME, now - 50}, {Keys::MALL_ITEM_STOP_TIME, now}}},
          {6, 1, {{Keys::MALL_ITEM_START_TIME, now + 50}, {Keys::MALL_ITEM_STOP_TIME, now + 99}}}});
    const MallController& mall = controllers().mall();
    std::vector<int> seen;
    for (const Ref<MarketGoodsRecord>& goods : mall.mallItems)
        seen.push_back(goods->id);
    EXPECT_EQ(seen, (std::vector{1, 4, 5, 7}));
}

// ---- The mystery shop

namespace {

class MysteryShopTest : public ShopsTest {
protected:
    // The shop is opened through its controller, and the player must have the right to it first.
    MysteryShopTest() { controllers().right().rightFlags.set(FunctionRightIds::MISTERY_SHOP); }

    // Each of the goods takes its price as its id, so other prices are other goods as well. The
    // next change is due 3600 seconds from now, which the tests on time count from.
    static void bring(const std::vector<int>& prices, int currency = 1) {
        ByteWriter body;
        body.writeInt(ServerClock::getServerNowSec() + 3'600).writeShort(int(prices.size()));
        for (const int price : prices)
            writeGoods(body, price, TEA, price, currency);
        GameServer::say<ShopMessageHandlers>(Opcodes::GC_MISTERYSHOP_GOODS, body);
    }
    void open(const std::vector<int>& prices) {
        shops.openMisteryShop();
        bring(prices);
        server.requests();
    }
    // Bit n of the mask stands for card n, counted from 0: 0b1000 marks card 3 as sold.
    static void markBought(int mask) {
        GameServer::say<ShopMessageHandlers>(Opcodes::GC_MISTERYSHOP_GOODS_STATE, ByteWriter().writeByte(mask));
    }
    // Three cards to a row. Card 4 has 4 % 3 = 1 and 4 / 3 = 1, which gives x = 90 + 145 = 235 and
    // y = 192 + 191 = 383.
    static Point card(int number) { return {90 + number % 3 * 145.0, 192 + number / 3 * 191.0}; }
    // A purchase names the card and not the goods, so the client itself must make sure that the
    // card still holds what he turned.
    static GameServer::Request bought(uint8_t number) { return {Opcodes::CG_BUY_MISTERYSHOP_GOODS, {0, 0, 0, number}}; }

    PortableShopController& shops = controllers().carryShop();
    const Requests asked{{Opcodes::CG_OPEN_MISTERYSHOP, {}}};
};

} // namespace

TEST_F(MysteryShopTest, TheSecondTapBuysWhatTheFirstOneHasTurned) {
    open({1, 2, 3, 4, 5, 6});
    // Two taps on different cards turn one after the other and buy nothing; it takes a second tap
    // on the same card.
    touch(card(2));
    touch(card(3));
    EXPECT_EQ(server.requests(), nothing);
    touch(card(3));
    EXPECT_EQ(server.requests(), (Requests{bought(3)}));

    markBought(0b1000);
    touch(card(3));
    touch(card(3));
    EXPECT_EQ(server.requests(), nothing) << "it is sold";

    touch(card(0));
    // Card 0 gets other goods after it was turned. The next tap therefore counts as a first one
    // again, and the one after it buys.
    bring({900, 2, 3, 4, 5, 6});
    touch(card(0));
    EXPECT_EQ(server.requests(), nothing) << "he has turned other goods";
    touch(card(0));
    EXPECT_EQ(server.requests(), (Requests{bought(0)}));
}

TEST_F(MysteryShopTest, WhatIsSoldForIncenseHoldsUpNoPurchase) {
    const auto buy = [this](int number) {
        touch(card(number));
        touch(card(number));
    };
    open({1, 2});
    bring({1, 2}, MoneyAmountText::FOYUAN_XIANG);
    buy(0);
    bring({1, 2});
    // This purchase goes out although PriceQuestion::onAnswer has not been called for the one paid
    // with incense. The purchase for gold is answered before the next one.
    buy(1);
    PriceQuestion::onAnswer();
    buy(1);
    EXPECT_EQ(server.requests(), (Requests{bought(0), bought(1), bought(1)}));
}

TEST_F(MysteryShopTest, WhatIsThereIsAskedForOnlyWhenItMayHaveChanged) {
    MysteryShopPanel& window = views().mysteryShop();
    for (int i = 0; i < 2; ++i) { // the server may have refused the first time
        shops.openMisteryShop();
        EXPECT_EQ(server.requests(), asked);
    }
    bring({1, 2, 3});
    // The goods are known now and not yet due for a change, so opening the window again shows them
    // without a request.
    window.close();

    shops.openMisteryShop();
    EXPECT_EQ(server.requests(), nothing);
    EXPECT_TRUE(window.isOpen());
    window.close();

    player.playerBrief.roleId = {7, 2}; // somebody else has other goods on the same cards
    shops.openMisteryShop();
    EXPECT_EQ(server.requests(), asked);
    EXPECT_FALSE(window.isOpen());
    bring({1, 2, 3});
    // The goods are due in an hour, but after 300 seconds what the client knows is already too old
    // to be shown unasked.
    ServerClock::TIME_DELTA += 300;
    shops.openMisteryShop();
    EXPECT_EQ(server.requests(), asked);
}

TEST_F(MysteryShopTest, WhoeverStaysSeesTheNextGoodsBeforeHeBuysThem) {
    const auto buyFirst = [this] {
        touch(card(0));
        touch(card(0));
        return server.requests();
    };
    open({1, 2, 3});
    touch(card(0));
    // 3600 - 3598 leaves two seconds. That close to the change no tap buys, because the server
    // might already sell the next goods from the same card.
    ServerClock::TIME_DELTA += 3'598;
    pass(500);
    EXPECT_EQ(buyFirst(), nothing) << "the server's clock may be ahead";
    // With the half second before and the two taps of half a second each, at least 5.5 seconds
    // have gone by since the jump. The change is overdue, and the open window asks for the new
    // goods by itself.
    pass(4'000);
    EXPECT_EQ(server.requests(), asked);
    EXPECT_EQ(buyFirst(), nothing) << "they are on their way";
    pass(5'000);
    EXPECT_EQ(server.requests(), nothing) << "once is enough";
    bring({4, 5, 6});
    // Card 0 was turned long ago, but with the old goods, so it again takes both taps to buy.
    EXPECT_EQ(buyFirst(), (Requests{bought(0)}));
}

TEST_F(MysteryShopTest, NobodyPaysForNewGoodsWhenTheyComeForNothing) {
    controllers().right().rightFlags.set(FunctionRightIds::MISTERY_SHOP_REFRESH);
    open({1, 2, 3});
    tapOn("New goods");
    // The question was asked an hour ahead, and by the time of the answer the free goods are due.
    // The Yes must not pay for them.
    ServerClock::TIME_DELTA += 3'600;
    answer("Yes");
    EXPECT_EQ(server.requests(), nothing);

    // Without the usual question a tap would pay at once. With 3600 - 3500 = 100 seconds left the
    // player is asked all the same, since waiting costs nothing.
    GameSettingsData::setConfirm(LocalSettingKeys::MISTERY_FRESH, false);
    bring({4, 5, 6});
    ServerClock::TIME_DELTA += 3'500;
    tapOn("New goods");
    EXPECT_TRUE(reads("New goods come soon, and cost nothing then. Do you want others right now?"));
    // What he wanted to replace is gone, so his Yes no longer fits and sends nothing.
    bring({7, 8, 9});
    answer("Yes");
    EXPECT_EQ(server.requests(), nothing);
}

TEST_F(MysteryShopTest, NewGoodsThatHaveComeByThemselvesAreNotPaidAway) {
    controllers().right().rightFlags.set(FunctionRightIds::MISTERY_SHOP_REFRESH);
    const Requests refreshed{{Opcodes::CG_REFRESH_MISTERYSHOP, {}}};
    open({1, 2, 3});
    tapOn("New goods");
    answer("Yes");
    EXPECT_EQ(server.requests(), refreshed);
    tapOn("New goods");
    EXPECT_FALSE(reads("Yes")) << "they are on their way";
    bring({4, 5, 6});
    tapOn("New goods");
    // The question was about the goods 4, 5 and 6. The first Yes meets others, so it sends nothing
    // and the question stands again, now about 7, 8 and 9.
    bring({7, 8, 9}); // the time for the next ones may be the same
    answer("Yes");
    EXPECT_EQ(server.requests(), nothing);
    answer("Yes"); // now he has seen these
    EXPECT_EQ(server.requests(), refreshed);
    views().mysteryShop().close();
    bring({1, 2, 3});
    EXPECT_FALSE(views().mysteryShop().isOpen()) << "he has left";
}

TEST_F(MysteryShopTest, AnEmptyCardSellsNothing) {
    open({5});
    touch(card(1));
    EXPECT_FALSE(reads("Buy"));
    touch(card(1));
    EXPECT_EQ(server.requests(), nothing);
}

TEST_F(MysteryShopTest, EveryKindOfMoneyHasAWord) {
    open({5});
    // For 2, 3 and 4 the message says shells, so the words expected here are the client's own. The
    // unknown currency 9 falls back on what the server wrote.
    for (const auto& [currency, price] :
         {std::pair(1, "5 gold"), {2, "5 gold"}, {3, "5 coins"}, {4, "5 incense"}, {9, "5 shells"}}) {
        bring({5}, currency);
        EXPECT_TRUE(reads(price));
    }
}

// ---- The others

TEST_F(ShopsTest, OfSingleGoodsOneBuysAsManyAsOneCanPay) {
    player.playerPropMap[Keys::YUANBAO] = 1'000;
    const auto offer = [](int price) {
        ByteWriter body;
        writeGoods(body, 300, TEA, price);
        GameServer::say<ShopMessageHandlers>(Opcodes::GC_SINGLE_INFO, body);
    };
    // The goods' id 300 as an int, then the number of pieces as another int, of which the last
    // byte is enough here.
    const auto bought = [](uint8_t count) {
        return Requests{{Opcodes::CG_SINGLE_BUY, {0, 0, 1, 0x2C, 0, 0, 0, count}}};
    };
    offer(300);
    tapOn("1");
    // A purse of 1000 pays for 1000 / 300 = 3 pieces, so the 5 becomes 3 and the sum 3 * 300 =
    // 900.
    type("5");
    EXPECT_TRUE(reads("Together 900 gold"));
    answer("Buy");
    EXPECT_EQ(server.requests(), bought(3));
    EXPECT_FALSE(reads("Buy"));

    // One piece already costs more than the purse holds, yet it is still offered and its sum
    // shown. The number stays at one, also when the field is left empty.
    offer(2'000);
    EXPECT_TRUE(reads("Together 2000 gold"));
    tapOn("1"); // which empties the field
    answer("Buy");
    EXPECT_EQ(server.requests(), bought(1));
}

TEST_F(ShopsTest, TheCarryShopSellsForThePriceThatWasTapped) {
    const auto offer = [](int price) {
        ByteWriter body;
        body.writeShort(1);
        writeGoods(body, 9, TEA, price);
        GameServer::say<ShopMessageHandlers>(Opcodes::GC_CARRYSHOP_GOODS, body);
    };
    // The middle of the first place in the shop, at 108 and 324. The next place lies 135 pixels
    // further to the right.
    const Point first{12 + 32 + 20 + 44, 62 + 214 + 4 + 44};
    const Requests bought{{Opcodes::CG_BUY_GOODS, {0, 0, 0, 9}}};
    offer(50);
    pass(100);
    server.requests();
    tap(first);
    // The price changes between two quick taps. Together they would be a purchase for 900, though
    // the first was made at 50.
    offer(900);
    tap(first);
    EXPECT_EQ(server.requests(), nothing);
    pass(500);
    tap(first);
    // The same message with the same price must not break up a double tap, or a mere repeat from
    // the server would swallow purchases.
    offer(900); // the same again
    tap(first);
    EXPECT_EQ(server.requests(), bought);
    drag(first, first + Point{135, 0}); // to another place in the shop
    EXPECT_EQ(server.requests(), nothing);

    const auto tea = make<ItemInstanceRecord>(); // paid with something that is not in the purse
    tea->templateId = TEA;
    tea->amount = 1;
    // The goods reach the bag, which is the sign that the first purchase is done;
    // PriceQuestion::onAnswer is not called in this test.
    controllers().item().updateBagItem({}, BagPackIds::PRIM, tea);
    offer(900);
    pass(500);
    server.requests();
    tap(first);
    tap(first);
    EXPECT_EQ(server.requests(), bought) << "he has got the first one, and wants another";
}

TEST_F(ShopsTest, AShopInTheCityOpensOverNoOtherWindow) {
    // Clicks a shop in the city, lets something happen while its goods are on their way, and tells
    // whether their arrival has opened the role window. That window is closed first, or it would
    // still be open from the round before.
    const auto isOffered = [this](const Callback<void()>& deed) {
        views().role.close();
        SceneMessages::CG_CLICK_BUILDING(14);
        pass(1'000);
        deed();
        GameServer::say<ShopMessageHandlers>(Opcodes::GC_CARRYSHOP_GOODS, ByteWriter().writeShort(0));
        return views().role().isOpen();
    };
    EXPECT_TRUE(isOffered({}));
    EXPECT_FALSE(isOffered([] { views().market().show(); }));
    // With the market gone the shop opens again, so the refusal above was due to that window and
    // does not last.
    views().market.close();
    EXPECT_TRUE(isOffered({}));
}

TEST_F(ShopsTest, WhatWasSoldComesBackFromItsOwnSlot) {
    views().role().showPage(RoleMallPage::ID);
    for (const int slot : {3, 8}) { // the last one stands first
        const auto sold = make<ItemInstanceRecord>();
        sold->templateId = SWORD;
        sold->index = slot;
        controllers().item().updateBagItem({}, BagPackIds::BUYBACK, sold);
    }
    pass(100);
    server.requests();
    // The item from slot 8 stands first, so the second place holds the one from slot 3.
    const Point second{12 + 32 + 20 + 44 + 135, 62 + 214 + 4 + 44};
    tap(second);
    tap(second);
    const Requests requests = server.requests();
    ASSERT_EQ(requests.size(), 1u);
    EXPECT_EQ(requests[0].opcode, Opcodes::CG_MOVE_ITEM);
    // The second and third byte are the slot, 0 and 3. A client that sent the place on the screen
    // would give another number there. What follows the first six bytes is not compared.
    EXPECT_EQ(Bytes(requests[0].body.begin(), requests[0].body.begin() + 6), (Bytes{4, 0, 3, 1, 0xFF, 0xFF}));
}

TEST_F(ShopsTest, WhoeverSellsSeesWhereHeCanHaveItBackAndCanStillCallTheShop) {
    controllers().right().rightFlags.set(FunctionRightIds::FREE_QUICK_SHOP);
    RolePanel& window = views().role();
    window.showPage(PanelIds::ROLE_INFO_BOX);
    const auto sold = make<ItemInstanceRecord>();
    sold->templateId = SWORD;
    // An item arriving among the sold ones brings up the page for buying back, although the window
    // was open on another one.
    controllers().item().updateBagItem({}, BagPackIds::BUYBACK, sold);
    pass(100);
    EXPECT_TRUE(reads("Buy back"));
    server.requests();
    tap({610, 551}); // the tab of the bag
    // Going back to the bag asks for the shop first and for a bag second, and the comparison holds
    // them to this order.
    EXPECT_EQ(server.requests(), (Requests{{Opcodes::CG_OPEN_CARRYSHOP, {}}, {Opcodes::CG_BAG_INFO, {4}}}));
}
