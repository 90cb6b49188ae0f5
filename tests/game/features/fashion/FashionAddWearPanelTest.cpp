/*
 * Checks the window in which an item from the bag mends a fashion. Server messages are fed to the
 * FashionMessageHandlers, taps choose a fashion and confirm, and the requests that come out are
 * compared byte for byte. The item to use is found through the role panel's lastGridIndex, so the
 * fixture sets that before a test opens the window. Item names come from templates that may arrive
 * later than the items.
 */
#include "game/features/fashion/FashionAddWearPanel.h"

#include "core/mvc/NotificationBus.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/fashion/FashionMessageHandlers.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;
using Requests = GameServer::Requests;

const Long64 ZHAO{0, 7};

// The hero wears a robe, a cloak lies in the bag, and silk in its slot 5.
class FashionAddWearPanelTest : public PackFixture {
protected:
    FashionAddWearPanelTest() {
        const auto hero = make<PetInfoRecord>();
        hero->petId = ZHAO;
        hero->name = "Zhao Yun";
        hero->leaderFlag = 1;
        controllers().pet().setPetList({hero});
        // Kinds 1 to 3 get their names here, before the items that refer to them are put into the
        // bags.
        for (const auto& [kind, name] : {std::pair(1, "Robe"), std::pair(2, "Cloak"), std::pair(3, "Silk")}) {
            const auto known = make<ItemTemplateRecord>();
            known->templateId = kind;
            known->name = name;
            items.addItemTemplates({known});
        }
        put(ZHAO, Bags::FASHION, 0, 1, "60");
        put({}, Bags::PRIM, 2, 2, "0");
        put({}, Bags::PRIM, 5, 3, "");
        views().role().lastGridIndex = 5;
        server.requests();
    }

    // An empty wear leaves out the fashion properties, so silk is no fashion itself. The cloak
    // with "0" still is one and is offered for mending.
    void put(const Long64& owner, int bag, int slot, int kind, const std::string& wear) {
        const auto item = make<ItemInstanceRecord>();
        item->templateId = kind;
        item->index = slot;
        if (!wear.empty())
            item->addonProps = {{Keys::FASHION_IMAGE, "30050"}, {Keys::FASHION_WEARVALUE, wear}};
        items.updateBagItem(owner, bag, item);
    }
    static void say(int opcode, ByteView body = {}) { GameServer::say<FashionMessageHandlers>(opcode, body); }
    // Returns what was sent since the last read, so requests left over from an earlier step would
    // show up here as well.
    Requests answer(const std::string& button) {
        tapOn(button);
        pass(500); // else the next tap makes it a double one
        return server.requests();
    }

    GameServer server;
    ItemBagController& items = controllers().item();
    // Two bytes for the silk's slot, eight for the owner, one for the bag and two for the slot. An
    // owner of zero means the player's own bag, as with the cloak.
    const Bytes robe{0, 5, 0, 0, 0, 0, 0, 0, 0, 7, 14, 0, 0}; // silk, whose, the bag and the slot in it
    const Bytes cloak{0, 5, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 2};
    const Requests nothing;
};

} // namespace

TEST_F(FashionAddWearPanelTest, OnlyAYesUsesTheItemThatWasTappedTwice) {
    say(OpcodeTable::GC_ADDWEAR_PANEL_OPEN);
    // The robe is chosen as soon as the window opens, and its details are asked for without a tap.
    EXPECT_EQ(server.requests(), (Requests{{OpcodeTable::CG_WEAR_DETAILS, robe}}));
    say(OpcodeTable::GC_WEAR_DETAILS, ByteWriter().writeInt(30).writeUTF("Silk"));
    EXPECT_TRUE(reads("Silk mends Robe."));
    // The 60 is the robe's own wear value from the fixture, not a number from the message.
    EXPECT_TRUE(reads("Days that are left of it: 60"));

    answer("    [Zhao Yun]Robe");
    EXPECT_EQ(answer("    Cloak"), (Requests{{OpcodeTable::CG_WEAR_DETAILS, cloak}}));
    // The first tap merely brings up the question. Neither that nor a no may send anything, and
    // after a no the question can be raised again.
    EXPECT_EQ(answer("Mend it"), nothing);
    EXPECT_EQ(answer("No"), nothing);
    answer("Mend it");
    EXPECT_EQ(answer("Yes"), (Requests{{OpcodeTable::CG_USE_ADDWEAR, cloak}}));
    // A result of 0 closes the window.
    say(OpcodeTable::GC_USE_ADDWEAR_RESULT, ByteWriter().writeByte(0));
    EXPECT_FALSE(views().fashionAddWear().isOpen());
}

TEST_F(FashionAddWearPanelTest, FashionsGetTheirNamesWhenTheServerTellsThem) {
    // Takes the template out of the map but keeps it in the node, so that the same record can be
    // handed back below.
    const auto robeKind = items.itemTmplMap.extract(1);
    say(OpcodeTable::GC_ADDWEAR_PANEL_OPEN);
    EXPECT_FALSE(reads("    [Zhao Yun]Robe"));
    items.addItemTemplates({robeKind.mapped()});
    EXPECT_TRUE(reads("    [Zhao Yun]Robe"));
    say(OpcodeTable::GC_WEAR_DETAILS, ByteWriter().writeInt(30).writeUTF("Silk"));
    EXPECT_TRUE(reads("Silk mends Robe."));
}

TEST_F(FashionAddWearPanelTest, WithoutFashionsThereIsNothingToMend) {
    say(OpcodeTable::GC_ADDWEAR_PANEL_OPEN);
    views().fashionAddWear().close();
    NotificationBus::clear(); // another player
    server.requests();
    say(OpcodeTable::GC_ADDWEAR_PANEL_OPEN);
    // The robe of the player before must be gone, and without a chosen fashion the button does not
    // even ask.
    EXPECT_FALSE(reads("    [Zhao Yun]Robe"));
    EXPECT_EQ(answer("Mend it"), nothing);
    EXPECT_FALSE(reads("Yes"));
}

TEST_F(FashionAddWearPanelTest, NobodyEnchantsThemYet) {
    for (const int opcode : {OpcodeTable::GC_FUMO_PANEL_OPEN, OpcodeTable::GC_FASHION_STONE_GOODS}) {
        say(opcode, opcode == OpcodeTable::GC_FUMO_PANEL_OPEN ? ByteWriter() : ByteWriter().writeShort(0));
        EXPECT_TRUE(reads("This is not open yet.")) << opcode;
        // Lets the first notice fade, else the second round would read that one and pass without a
        // notice of its own.
        pass(3'000);
    }
    EXPECT_EQ(server.requests(), nothing);
}
