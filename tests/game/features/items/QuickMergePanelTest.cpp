/*
 * Plays through the window that makes an item from materials. The recipe comes in through the bag
 * controller, the stock in the main bag settles how much is missing, and the requests show whether
 * gold was to be spent. A yes counts just for the price that was read, so a changed price brings
 * the question again.
 */
#include "game/features/items/QuickMergePanel.h"

#include "core/data/BitSet.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTypes.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Requests = GameServer::Requests;

class QuickMergePanelTest : public PackFixture {
protected:
    QuickMergePanelTest() {
        controllers().right().rightFlags.set(FunctionRightIds::SCROLL_DIRECT);
        for (const int kind : {1, 2}) {
            const auto known = make<ItemTemplateRecord>();
            known->templateId = kind;
            known->name = "Thing " + std::to_string(kind);
            items.addItemTemplates({known});
        }
    }
    // The rights are in a shared controller and would stay set for later tests.
    ~QuickMergePanelTest() override { controllers().right().clear(); }

    static Ref<ItemInstanceRecord> item(int kind, int slot, int amount) {
        const auto made = make<ItemInstanceRecord>();
        made->templateId = kind;
        made->index = slot;
        made->amount = amount;
        return made;
    }
    // What lies in a slot is made of five of the first kind, at 10 gold for each that is missing.
    void sayRecipe(int slot, int price = 50) {
        const auto source = make<ItemSourceRecord>();
        source->templateId = 1;
        source->needCount = 5;
        source->itemType = ItemTypes::MATERIAL;
        // The recipe is the answer to using the item, so that call goes first; the request it
        // sends is dropped below.
        items.useItem(BagPackIds::PRIM, slot, {});
        items.showMergeInfo(BagPackIds::PRIM, slot, {}, 0, price, {source}, item(2, 0, 1));
        server.requests();
    }
    Requests answer(const std::string& button) {
        tapOn(button);
        pass(500); // else the next tap makes it a double one
        return server.requests();
    }
    static Requests merge(uint8_t slot, uint8_t type) {
        // Bag 1, the slot in two bytes, eight zero bytes for no general, and at the end 1 for gold
        // or 0 for materials alone.
        return {{OpcodeTable::CG_MERGE_ITEM, {1, 0, slot, 0, 0, 0, 0, 0, 0, 0, 0, type}}};
    }

    GameServer server;
    ItemBagController& items = controllers().item();
    QuickMergePanel& panel = views().merge();
    const Requests nothing;
};

} // namespace

TEST_F(QuickMergePanelTest, WhatIsMissingIsPaidForOnlyAfterAYes) {
    items.updateBagItem({}, BagPackIds::PRIM, item(1, 0, 3));
    sayRecipe(7);
    EXPECT_TRUE(reads("3/5"));
    // Two of five are missing, so making it from materials does nothing, and the other way costs 2
    // * 10 = 20.
    EXPECT_EQ(answer("Make it"), nothing);
    EXPECT_EQ(answer("At once"), nothing);
    EXPECT_TRUE(reads("Have it made at once? What is missing costs 20 gold."));
    EXPECT_EQ(answer("No"), nothing);
    EXPECT_TRUE(panel.isOpen());

    answer("At once");
    items.updateBagItem({}, BagPackIds::PRIM, item(1, 0, 1));
    sayRecipe(8); // another one, while the question stands
    // Four are missing now, which makes 40, but the question on the screen was for 20.
    EXPECT_EQ(answer("Yes"), nothing) << "it costs more than was read";
    EXPECT_TRUE(reads("Have it made at once? What is missing costs 40 gold."));
    items.updateBagItem({}, BagPackIds::PRIM, item(1, 0, 2)); // one more has come
    // A lower price has to be confirmed anew as well: three missing make 30.
    EXPECT_EQ(answer("Yes"), nothing);
    EXPECT_TRUE(reads("Have it made at once? What is missing costs 30 gold."));
    EXPECT_EQ(answer("Yes"), merge(8, 1));
    EXPECT_FALSE(panel.isOpen());
}

TEST_F(QuickMergePanelTest, WithAllMaterialsNothingIsAsked) {
    items.updateBagItem({}, BagPackIds::PRIM, item(1, 0, 9));
    sayRecipe(7);
    // Nine are there, but no more than the need is shown.
    EXPECT_TRUE(reads("5/5"));
    EXPECT_EQ(answer("Make it"), merge(7, 0));
    EXPECT_FALSE(panel.isOpen());
    sayRecipe(7);
    EXPECT_EQ(answer("At once"), merge(7, 0)) << "in no case for gold";
}

TEST_F(QuickMergePanelTest, AMissingPieceThatCostsLessThanOneGoldIsHadAtOnceToo) {
    items.updateBagItem({}, BagPackIds::PRIM, item(1, 0, 4));
    // Five pieces for 4 gold make less than 1 for the missing one. No question comes up, yet the
    // request ends in 1, since a material is missing.
    sayRecipe(7, 4);
    EXPECT_EQ(answer("At once"), merge(7, 1));
}
