/*
 * Tests which rows the item menu offers and what a tapped row asks of the server. The rows are
 * checked without any display, by calling ItemMenu::choices with an item, its template, a bag and
 * a page. The other tests work through one BagItemCell on the panel layer: fill() puts an item in
 * it, touchCell() opens the menu and tapOn() picks a row by its text. What was sent is then read
 * from server.requests(), which hands over what has gathered since the last call, so a second look
 * starts from nothing.
 */
#include "game/widgets/ItemMenu.h"

#include "core/net/ServerClock.h"
#include "core/ui/core/PanelLayer.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/BagItemCell.h"
#include "tests/game/widgets/ItemFixture.h"

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;
using Requests = GameServer::Requests;

constexpr const char* TEXTS =
    "<itemMenu_use text='Use'/><itemMenu_batchuse text='Use all'/><itemMenu_sell text='Sell'/>"
    "<itemMenu_open text='Open'/><itemMenu_exchange text='Exchange'/>"
    "<itemMenu_exchangeall text='Exchange all'/><itemMenu_merge text='Merge'/>"
    "<weaponFallDown_bagitem_sellconfirm text='For {0}?'/>";

class ItemMenuTest : public ItemFixture {
protected:
    // The slot number 7 comes back in the expected requests, and the cell's corner at (400, 300)
    // puts the default touch at (440, 340) inside it.
    ItemMenuTest() : ItemFixture(TEXTS) {
        cell->setPosition(400, 300);
        cell->setState(ItemTypes::OPEN);
        cell->slotIndex = 7;
        StageLayers::panel().add(cell);
    }

    // Item and cell must agree on bag and slot, so both are set from the same values before
    // setData() hands the item over.
    void fill(int bagId, const Ref<ItemInstanceRecord>& shown) {
        shown->bagId = cell->packId = bagId;
        shown->index = cell->slotIndex;
        cell->setData(shown);
    }
    void touchCell(double y = 340) {
        press({440, y});
        release({440, y});
    }
    // The menu's rows, for an item whose bag and cell are the same.
    static std::string menu(int type, int bagId, int page = PanelIds::ROLE_INFO_BOX, const Props& props = {}) {
        // The item is never put in a bag; its bagId alone says where it is, and choices() gets the
        // same id as its bag.
        const auto held = item(1);
        held->bagId = bagId;
        std::string rows;
        // Numbers are joined in the order of the rows, so "0 11 " stands for choice 0 above choice
        // 11, and an item without rows gives an empty string.
        for (const auto& [text, choice] : ItemMenu::choices(*held, *kind(1, type, props), bagId, page))
            rows += std::to_string(choice) + " ";
        return rows;
    }

    const Ref<BagItemCell> cell = make<BagItemCell>();
};

} // namespace

// The same consumable gets 0 on the default page, 5 on the mall page and 8 on the store page, but
// 9 once it lies in the store itself. The type still has its say: a material in the store gets no
// row on the mall page.
TEST_F(ItemMenuTest, OffersWhatFitsTheItemAndItsPlace) {
    EXPECT_EQ(menu(ItemTypes::CONSUME, Bags::PRIM), "0 ");
    EXPECT_EQ(menu(ItemTypes::CONSUME, Bags::PRIM, 1, {{Keys::BATCH_USE, "1"}}), "0 11 ");
    EXPECT_EQ(menu(ItemTypes::CONSUME, Bags::PRIM, PanelIds::ROLE_MALL_BOX), "5 ");
    EXPECT_EQ(menu(ItemTypes::CONSUME, Bags::PRIM, PanelIds::ROLE_STORE_BOX), "8 ");
    EXPECT_EQ(menu(ItemTypes::CONSUME, Bags::STORE, PanelIds::ROLE_STORE_BOX), "9 ");
    EXPECT_EQ(menu(ItemTypes::MATERIAL, Bags::STORE, PanelIds::ROLE_MALL_BOX), "");
    EXPECT_EQ(menu(ItemTypes::EQUIP, Bags::PRIM), "1 ");
    EXPECT_EQ(menu(ItemTypes::EQUIP, Bags::PET_EQUIP), "7 ");
    EXPECT_EQ(menu(ItemTypes::EQUIP, Bags::STORE), "");
    EXPECT_EQ(menu(ItemTypes::SHENBING, Bags::WEAPON_FALLDOWN), "1 5 ");
    EXPECT_EQ(menu(ItemTypes::SHENBING_PIECE, Bags::WEAPON_FALLDOWN), "3 14 5 ");
    EXPECT_EQ(menu(ItemTypes::SKILL_WEAPON, Bags::WEAPON_SKILL), "0 5 ");
    EXPECT_EQ(menu(ItemTypes::SKILL_WEAPON, Bags::PET_WEAPON_SKILL), "7 ");
    EXPECT_EQ(menu(ItemTypes::TALENT_ITEM, Bags::PRIM), "18 5 ");
    EXPECT_EQ(menu(ItemTypes::MINGGE, Bags::PRIM), "");

    const Props level3 = {{Keys::ITEM_LEVEL, "3"}};
    EXPECT_EQ(menu(ItemTypes::GEMSTONE, Bags::PRIM, 1, level3), "16 17 ");
    // Choice 15 needs this flag, a level on the item and a page other than ROLE_GEM_BOX. The check
    // before this line lacks the flag and the next two after the full list lack one of the others,
    // so the flag has to be set between them.
    controllers().right().rightFlags.set(FunctionRightIds::GEMSTONE);
    EXPECT_EQ(menu(ItemTypes::GEMSTONE, Bags::PRIM, 1, level3), "15 16 17 ");
    EXPECT_EQ(menu(ItemTypes::GEMSTONE, Bags::PRIM, PanelIds::ROLE_GEM_BOX, level3), "16 17 ");
    EXPECT_EQ(menu(ItemTypes::GEMSTONE, Bags::PRIM), "16 17 ");
    EXPECT_EQ(menu(ItemTypes::GEMSTONE, Bags::GEMSTONE), "7 ");
}

TEST_F(ItemMenuTest, AChoiceAsksTheServer) {
    know(1, ItemTypes::MATERIAL);
    know(2, ItemTypes::TUZHI);
    know(3, ItemTypes::CONSUME, {{Keys::BATCH_USE, "1"}});
    know(4, ItemTypes::GEMSTONE);
    // The first pair is written out because the braces after it take their type from it.
    for (const auto& [kindId, row] : {std::pair(1, "Sell"), {2, "Open"}, {3, "Use all"}, {4, "Merge"}}) {
        fill(Bags::PRIM, item(kindId));
        touchCell();
        tapOn(row);
        // A tapped row takes the menu with it; otherwise the next round would open one on top of
        // the last.
        EXPECT_FALSE(reads(row));
    }
    // The requests of all four rounds are compared at once, so their order counts too.
    EXPECT_EQ(server.requests(), (Requests{{OpcodeTable::CG_SELL_ITEM, {1, 0, 7}},
                                           {OpcodeTable::CG_USE_ITEM, {1, 0, 7, 0, 0, 0, 0, 0, 0, 0, 0}},
                                           {OpcodeTable::CG_BATCH_USE_ITEM, {1, 0, 7}},
                                           {OpcodeTable::CG_MERGE_JEWEL, {0, 7}}}));
}

// The menu stays open while the cell gets other contents. The uuid decides whether the choice
// still holds: "a" with 5 instead of 1 is sold, "b" is not, although kind, amount and slot are the
// same.
TEST_F(ItemMenuTest, WhatHasTakenTheItemsPlaceIsLeftAlone) {
    know(1, ItemTypes::MATERIAL);
    fill(Bags::PRIM, item(1, 1, {{Keys::ITEM_UUID, "a"}}));
    touchCell();
    fill(Bags::PRIM, item(1, 5, {{Keys::ITEM_UUID, "a"}})); // more of the same
    tapOn("Sell");
    EXPECT_EQ(server.requests().size(), 1u);
    touchCell();
    fill(Bags::PRIM, item(1, 5, {{Keys::ITEM_UUID, "b"}}));
    tapOn("Sell");
    EXPECT_TRUE(server.requests().empty());
}

// The second touch falls on the same point as the first, when the menu may already be open. A
// "Sell" row under the finger would send a request, which is what the empty list rules out.
TEST_F(ItemMenuTest, ADoubleTapChoosesNothing) {
    know(1, ItemTypes::MATERIAL);
    fill(Bags::PRIM, item(1));
    cell->setTakesDoubleTap(true);
    for (const double y : {300.0, 3.0}) { // also where there is no room above
        // The touch is one below the cell's upper edge, as near as can be to a menu that stands
        // above it.
        cell->setY(y);
        touchCell(y + 1);
        touchCell(y + 1);
        pass(1'000);
    }
    EXPECT_TRUE(server.requests().empty());
}

TEST_F(ItemMenuTest, PiecesAreExchangedOnlyAfterAYes) {
    know(1, ItemTypes::SHENBING_PIECE);
    const auto pieces = item(1, 5);
    // The price is for the whole pile: 100 for 5 pieces makes 20 for one, and the two questions
    // name 20 and 100.
    pieces->price = 100;
    fill(Bags::WEAPON_FALLDOWN, pieces);
    const auto choose = [&](const char* row, const char* question, const char* answer) {
        touchCell();
        tapOn(row);
        EXPECT_TRUE(reads(question));
        pass(500); // to read it
        tapOn(answer);
        pass(500);
    };
    choose("Exchange", "For 20?", "No");
    EXPECT_TRUE(server.requests().empty());
    choose("Exchange", "For 20?", "Yes");
    choose("Exchange all", "For 100?", "Yes");
    EXPECT_EQ(server.requests(),
              (Requests{{OpcodeTable::CG_SELL_ONE_ITEM, {12, 0, 7}}, {OpcodeTable::CG_SELL_ITEM, {12, 0, 7}}}));

    pass(6'000); // the server has refused: one can try again
    touchCell();
    tapOn("Exchange all");
    // Another item takes the slot while the question is open, so this Yes must not sell it.
    fill(Bags::WEAPON_FALLDOWN, item(2));
    pass(500);
    tapOn("Yes");
    pass(500);
    // With an amount of 0 there is nothing to divide by, and the question names the full price of
    // 100.
    pieces->amount = 0;
    fill(Bags::WEAPON_FALLDOWN, pieces);
    choose("Exchange", "For 100?", "No");
    const Requests asked = server.requests();
    // Just the request for the whole pile is counted, since that is the one the late Yes would
    // have sent.
    EXPECT_EQ(std::ranges::count(asked, OpcodeTable::CG_SELL_ITEM, &GameServer::Request::opcode), 0);
}

TEST_F(ItemMenuTest, FashionThatIsOutOfDateIsGrey) {
    know(1, ItemTypes::EQUIP);
    // The end is given in seconds from the server's present time. An item whose end is this very
    // second is still good; one second past it is grey.
    const auto until = [&](int seconds) {
        const std::string end = std::to_string(ServerClock::getServerNowSec() + seconds);
        fill(Bags::FASHION, item(1, 1, {}, {{Keys::FASHION_INVALIDTIME, end}}));
        return cell->invalid();
    };
    EXPECT_TRUE(until(-1));
    EXPECT_FALSE(until(0));
    // A cell without an item must answer as well, and is not grey.
    cell->setData(nullptr);
    EXPECT_FALSE(cell->invalid());
}
