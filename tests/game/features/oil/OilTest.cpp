/*
 * Plays the server's side of the oil feature: a ladder of battles that win oil, and the window in
 * which a general's equipment is treated with it. Messages go straight into the handlers, taps go
 * to the stage, and the recorded requests and the text on show are compared with what is expected.
 * The window depends on three things that arrive separately: the generals with their worn pieces,
 * the kinds of those pieces, and the message that names the oil. Several tests therefore vary the
 * order or leave one of them out for a while.
 */
#include "core/ui/core/PanelLayer.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/oil/OilMessageHandlers.h"
#include "game/features/oil/OilMessages.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Keys = GamePropertyKeys;
using Op = OpcodeTable;

// Matches the UPDATE_OIL_ID "3" that addGeneral gives to the pieces in positions 2 and 4.
constexpr int OIL = 3;

class OilTest : public PackFixture {
protected:
    OilTest() { views().stageLayers = layers; }

    static void say(int opcode, const ByteWriter& body = {}) { GameServer::say<OilMessageHandlers>(opcode, body); }

    // Level and progress are set before the message is sent, because the panel is judged by them
    // together with the steps.
    void showLadder(int level, int passed, const std::vector<int>& steps) {
        controllers().playerProps().playerPropMap[Keys::LEVEL] = level;
        controllers().playerProps().playerPropMap[Keys::OIL_BATTLE_LEVEL] = passed;
        ByteWriter body;
        body.writeInt(50).writeShort(int(steps.size()));
        for (const int step : steps)
            body.writeByte(0).writeByte(step);
        say(Op::GC_OIL_BATTLE_PANEL, body);
    }

    // Each wears a sword and a helmet that take the oil, and shoes that don't.
    void addGeneral(uint32_t id, const std::string& name) {
        const auto general = make<PetInfoRecord>();
        general->petId = {0, id};
        general->name = name;
        controllers().pet().petList.push_back(general);
        ItemBagController::Items worn;
        // The position doubles as the template id, and the index is one less: the sword is kind 2
        // at index 1, the helmet kind 4 at index 3. The calls of preview and tellKind rely on
        // these pairs.
        for (const int position : {2, 4, 6}) {
            const auto item = make<ItemInstanceRecord>();
            item->index = position - 1;
            item->templateId = position;
            item->specProps = {{Keys::ENHANCE_LEVEL, "20"}, {Keys::ITEM_UUID, "9"}};
            item->baseProps = {{Keys::HP_MAX, "100"}};
            item->addonProps = {{Keys::UPDATE_OIL_ID, position == 6 ? "4" : "3"}};
            worn.push_back(item);
        }
        controllers().item().setBagContent(general->petId, BagPackIds::PET_EQUIP, 6, worn);
    }
    // Until a kind is told, the window can't name a piece that has its template id, so leaving
    // this call out keeps the window waiting.
    void tellKind(int position, const std::string& name) {
        const auto kind = make<ItemTemplateRecord>();
        kind->templateId = position;
        kind->name = name;
        kind->specProps = {{Keys::EQUIP_POSITION, std::to_string(position)}};
        controllers().item().addItemTemplates({kind});
    }
    // What oil would make of the piece in a slot.
    static void preview(int slot, int templateId, const std::string& health) {
        // The fields must follow in the order in which the handler reads them. Each property list
        // starts with its length, and the last one is empty. The enhance level told here is 15,
        // where the worn piece has 20.
        ByteWriter oiled;
        oiled.writeShort(slot).writeInt(templateId).writeShort(1).writeInt(0);
        oiled.writeShort(1).writeShort(Keys::ENHANCE_LEVEL).writeUTF("15");
        say(Op::GC_OIL_EQUIP_ITEM, oiled.writeShort(1).writeShort(Keys::HP_MAX).writeUTF(health).writeShort(0));
    }
    static bool isOpen(uint32_t panel) { return StageLayers::panel().isPanelOpen(panel); }

    GameServer server;
};

} // namespace

// With steps 1 and 2 and a progress of 2 nobody is left. Level 100 still belongs to the ten that
// end there, so more come at 101, while 105 has to wait for 111.
TEST_F(OilTest, AtTheTopNobodyIsLeftToFightUntilThereAreMore) {
    const std::string more = "You have beaten them all! More will come when you are level ";
    showLadder(100, 2, {1, 2});
    EXPECT_TRUE(reads(more + "101."));
    showLadder(105, 2, {1, 2});
    EXPECT_TRUE(reads(more + "111."));
    tap({480, 550});
    EXPECT_EQ(server.asked(), "");
    // A third step leaves somebody to fight. An empty list must not count as a beaten ladder
    // either, although the progress of 2 is beyond its end.
    for (const std::vector<int>& steps : {std::vector<int>{1, 2, 3}, {}}) {
        showLadder(105, 2, steps);
        EXPECT_TRUE(reads("Who beats a hero wins oil for his equipment."));
        // Time passes before each tap, so that the one of the second round isn't a quick repeat of
        // the first.
        pass(500);
        tap({480, 550});
        EXPECT_EQ(server.asked(), "1230()");
    }
}

TEST_F(OilTest, TwoQuickTapsStartOneBattle) {
    const Point start{480, 550};
    showLadder(50, 0, {1});
    tap(start);
    tap(start);
    // Reading the requests also empties the record, which is why the same text is expected again
    // below and not two of them.
    EXPECT_EQ(server.asked(), "1230()");
    showLadder(50, 0, {1}); // he has lost
    pass(500);
    tap(start);
    EXPECT_EQ(server.asked(), "1230()");
}

TEST_F(OilTest, TheWindowWaitsForAllPiecesThatItOffers) {
    addGeneral(1, "Guan Yu");
    addGeneral(2, "Zhang Fei");
    tellKind(2, "Sword");
    say(Op::GC_OIL_EQUIP_PANEL, ByteWriter().writeInt(OIL));
    // One kind is asked for, number 4. The sword is known already, the helmets of both generals
    // share one question, and the shoes take another oil and so needn't be known.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Op::CG_ITEM_TEMPLATES, {0, 1, 0, 0, 0, 4}}})); // once
    EXPECT_FALSE(isOpen(PanelIds::ADDMONSTER));
    tellKind(4, "Helmet");
    EXPECT_TRUE(isOpen(PanelIds::ADDMONSTER));
    EXPECT_TRUE(reads("【Weapon】Sword"));
    EXPECT_FALSE(reads("【Shoes】"));
    EXPECT_EQ(server.asked(), "1232(0,0,0,0,1,2)"); // what oil would do to the sword
}

TEST_F(OilTest, TheWindowDoesNotComeOverAnotherOneThatThePlayerHasOpenedMeanwhile) {
    addGeneral(1, "Guan Yu");
    tellKind(2, "Sword");
    OilMessages::CG_OPEN_EXCHANGE_OIL_SHOP();
    say(Op::GC_OIL_EQUIP_PANEL, ByteWriter().writeInt(OIL));
    // The ladder comes up while the helmet is still unknown, so the oil window is ready only after
    // something else has taken its place.
    showLadder(50, 0, {1});
    tellKind(4, "Helmet");
    EXPECT_FALSE(isOpen(PanelIds::ADDMONSTER));
    EXPECT_TRUE(reads("Who beats a hero wins oil for his equipment."));
}

TEST_F(OilTest, WhatIsShownIsOiled) {
    addGeneral(1, "Guan Yu");
    tellKind(2, "Sword");
    tellKind(4, "Helmet");
    say(Op::GC_OIL_EQUIP_PANEL, ByteWriter().writeInt(OIL));
    tapOn("【Helmet】Helmet");
    // Throws away what was asked while the window opened and the helmet was chosen, so that the
    // tap below stands alone.
    server.requests();
    // The helmet has 100 health now and would have 120, and both numbers must be on show.
    preview(3, 4, "120");
    for (const char* text : {"copper 10", "copper 5", "100", "120"})
        EXPECT_TRUE(reads(text)) << text;
    tapOn("Oil it");
    EXPECT_EQ(server.asked(), "1233(0,0,0,0,1,4)");
    say(Op::GC_OIL_EQUIP_SUCCESS);
    EXPECT_FALSE(isOpen(PanelIds::ADDMONSTER));
    EXPECT_TRUE(reads("It shines, and is better than before!"));
}

TEST_F(OilTest, WhatOilWouldMakeOfTheFormerPieceIsNotShownBesideTheNextOne) {
    addGeneral(1, "Guan Yu");
    tellKind(2, "Sword");
    tellKind(4, "Helmet");
    say(Op::GC_OIL_EQUIP_PANEL, ByteWriter().writeInt(OIL)); // it asks for the sword
    tapOn("【Helmet】Helmet");
    // This answers the question about the sword, but the helmet has been chosen since. Slot 1
    // isn't the slot on show, so 777 is dropped, while slot 3 fits and 888 appears.
    preview(1, 2, "777");
    EXPECT_FALSE(reads("777"));
    preview(3, 4, "888");
    EXPECT_TRUE(reads("888"));
}

TEST_F(OilTest, OilMayMakeAnotherKindOfPiece) {
    addGeneral(1, "Guan Yu");
    tellKind(2, "Sword");
    tellKind(4, "Helmet");
    tellKind(9, "Dragon sword");
    say(Op::GC_OIL_EQUIP_PANEL, ByteWriter().writeInt(OIL));
    // The slot decides whether an answer fits, not the template: slot 1 holds kind 2, and the
    // answer with kind 9 is shown all the same.
    preview(1, 9, "999");
    EXPECT_TRUE(reads("Dragon sword"));
    EXPECT_TRUE(reads("999"));
}

TEST_F(OilTest, NothingToOilOpensNothing) {
    addGeneral(1, "Guan Yu");
    // The pieces take oil 3 or 4, so none fits 7, and the player gets a sentence in place of an
    // empty window.
    say(Op::GC_OIL_EQUIP_PANEL, ByteWriter().writeInt(7));
    EXPECT_FALSE(isOpen(PanelIds::ADDMONSTER));
    EXPECT_TRUE(reads("Your generals wear nothing that takes this oil."));
}
