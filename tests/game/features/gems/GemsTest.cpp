/*
 * Checks the page where gems are set into equipment, and the windows for merging and transferring
 * them. The fixture puts pets, kinds and equipment into the controllers first and opens the page
 * afterwards. Tests then tap and drag at computed points, feed answers to the JewelMessageHandlers
 * and compare the requests. The fixture drops what opening the page sent, and later reads empty
 * the collection again.
 */
#include "core/config/SceneTypeIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/gems/GemStoneController.h"
#include "game/features/gems/GemStoneSocket.h"
#include "game/features/gems/JewelMessageHandlers.h"
#include "game/features/gems/RoleGemInlayPage.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTypes.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;
using Requests = GameServer::Requests;

const Long64 ZHAO{0, 7}, GUAN{0, 8};
// Kind and quality add up to the template id: 203 is a gem of quality 3.
constexpr int PIECE = 100, GEM = 200; // kinds, and their quality
constexpr int WEAPON = 1, HORSE = 2;  // places of equipment

// The page for gems stands open, for a general with a purple weapon and an orange horse.
class GemsTest : public PackFixture {
protected:
    GemsTest() {
        std::vector<Ref<PetInfoRecord>> pets;
        for (const Long64& id : {ZHAO, GUAN}) {
            pets.push_back(make<PetInfoRecord>());
            pets.back()->petId = id;
            pets.back()->name = id == ZHAO ? "Zhao Yun" : "Guan Yu";
            pets.back()->bodyImg = "21001";
        }
        controllers().pet().setPetList(pets);
        for (int quality = 0; quality < 5; ++quality) {
            know(PIECE + quality, ItemTypes::EQUIP, quality, "Piece");
            know(GEM + quality, ItemTypes::GEMSTONE, quality, "Gem " + std::to_string(quality));
        }
        // Each text describes two sockets: 0 is closed, 1 is open and empty, a larger number is
        // the gem in it, and nothing after the comma means no entry. So the weapon has one closed
        // and one empty sky socket and a gem of quality 2 in the land.
        wear(WEAPON, 3, "0,1", "202,");
        wear(HORSE, 4, "1,0", "1,0");
        panel.showPage(PanelIds::ROLE_GEM_BOX);
        pass(100);
        server.requests();
    }

    void know(int id, int type, int quality, const std::string& name) const {
        const auto kind = make<ItemTemplateRecord>();
        kind->templateId = id;
        kind->type = type;
        kind->color = quality;
        kind->name = name;
        items.addItemTemplates({kind});
    }
    void wear(int position, int quality, const std::string& sky, const std::string& land,
              const Long64& pet = ZHAO) const {
        const auto piece = make<ItemInstanceRecord>();
        piece->index = position;
        piece->templateId = PIECE + quality;
        piece->specProps = {{Keys::SKY_JEWEL, sky}, {Keys::LAND_JEWEL, land}};
        items.updateBagItem(pet, Bags::PET_EQUIP, piece);
    }
    Ref<ItemInstanceRecord> have(int slot, int quality, int amount) const {
        const auto gem = make<ItemInstanceRecord>();
        gem->index = slot;
        gem->templateId = GEM + quality;
        gem->amount = amount;
        items.updateBagItem({}, Bags::PRIM, gem);
        return gem;
    }

    // The middles of the cells on the screen.
    static Point piece(int position) {
        // Three pieces to a column. The weapon at position 1 is at 78, 240, and position 3 starts
        // the second column at x 400.
        return Point{12 + 22 + 44.0 + position / 3 * 322, 62 + 36 + 44.0 + position % 3 * 98};
    }
    // Two sockets to a row: 0 and 1 belong to the sky, 2 and 3 to the land.
    static Point socket(int index) { return Point{12 + 140 + 44.0 + index % 2 * 90, 62 + 320 + 44.0 + index / 2 * 90}; }
    void choose(int position) {
        tap(piece(position));
        pass(500); // else the next tap makes it a double one
    }
    // The pause comes after both taps, so that they count as a pair and the next tap begins
    // afresh.
    void doubleTap(Point at) {
        tap(at);
        tap(at);
        pass(500);
    }
    Requests answer(const std::string& button) {
        tapOn(button);
        pass(500);
        return server.requests();
    }
    // These requests start with the general's id in eight bytes. The lowest alone is filled in,
    // which is enough for ids as small as 7 and 8.
    static Requests ask(int opcode, const Bytes& end, const Long64& pet = ZHAO) {
        Bytes body{0, 0, 0, 0, 0, 0, 0, uint8_t(pet.toNumber())};
        body.insert(body.end(), end.begin(), end.end());
        return {{opcode, body}};
    }
    // A mark counts as shining when it has more than one child. The colours are strung together in
    // the order of the children, so "01" means two marks.
    std::string shining() const { // the grades of the complete sets
        std::string grades;
        for (const Ref<DisplayObject>& child : panel.page<RoleGemInlayPage>().children())
            if (const Ref<GemStoneSocket> mark = child.as<GemStoneSocket>(); mark && mark->childCount() > 1)
                grades += std::to_string(mark->color);
        return grades;
    }
    // The answer to a wish to merge.
    void offerMerge(int slot) {
        // The body names the slot of the gem that was asked about, then the kind that merging
        // would give.
        ByteWriter body;
        body.writeShort(slot).writeInt(GEM + 3).writeUTF("Gem 3");
        GameServer::say<JewelMessageHandlers>(OpcodeTable::GC_MERGE_JEWEL_INFO, body);
        pass(100);
    }

    GameServer server;
    ItemBagController& items = controllers().item();
    GemStoneController& jewel = controllers().jewel();
    RolePanel& panel = views().role();
    const Requests nothing;
};

} // namespace

TEST_F(GemsTest, ASocketIsOpenedInThePieceThatIsShownAndForItsPrice) {
    choose(WEAPON);
    tap(socket(0));
    EXPECT_TRUE(reads("Open this socket for 5 opening stones?"));
    EXPECT_EQ(answer("No"), nothing);
    tap(socket(0));
    // After the position come the side, 1 for the sky or 2 for the land, and the socket's index on
    // that side. Socket 3 is therefore sent as 2, 1.
    EXPECT_EQ(answer("Yes"), ask(OpcodeTable::CG_OPEN_JEWEL_SLOT, {WEAPON, 1, 0}));

    choose(HORSE);
    tap(socket(3));
    EXPECT_TRUE(reads("Open this socket for 10 opening stones?"));
    EXPECT_EQ(answer("Yes"), ask(OpcodeTable::CG_OPEN_JEWEL_SLOT, {HORSE, 2, 1}));

    // Another general wears something else at the same place.
    wear(HORSE, 2, "0,", "", GUAN);
    // The chosen place stays, but the page must now look at what Guan wears there. His first
    // socket is closed like the weapon's, yet no question appears.
    panel.page<RoleGemInlayPage>().selectPet(controllers().pet().getPetById(GUAN));
    server.requests();
    tap(socket(0));
    EXPECT_FALSE(reads("Yes")) << "blue pieces have no further sockets";
}

TEST_F(GemsTest, GemsGoIntoThePieceWhoseSocketsShowAndComeOutOfIt) {
    have(0, 1, 4);
    choose(WEAPON);
    // No pause here on purpose: the drag has to reach the horse although its picture has not
    // arrived.
    tap(piece(HORSE)); // it is still on its way to the middle
    drag({593, 182}, socket(2));
    // The last two bytes are the gem's slot in the bag. In the weapon this socket is taken, in the
    // horse it is free.
    EXPECT_EQ(server.requests(), ask(OpcodeTable::CG_INSERT_JEWEL, {HORSE, 2, 0, 0, 0}));
    pass(1500);

    choose(WEAPON);
    doubleTap(socket(2));
    EXPECT_EQ(server.requests(), ask(OpcodeTable::CG_REMOVE_JEWEL, {WEAPON, 2, 0}));
    // The gem still sits in its socket, as no answer has removed it, so dragging it out gives the
    // same request as the double tap.
    drag(socket(2), {593, 312});
    EXPECT_EQ(server.requests(), ask(OpcodeTable::CG_REMOVE_JEWEL, {WEAPON, 2, 0})) << "back into the bag";
    doubleTap(socket(1));
    EXPECT_EQ(server.requests(), nothing) << "there is no gem";
    drag(piece(WEAPON), {593, 312});
    EXPECT_EQ(server.requests(), nothing) << "equipment is taken off elsewhere";
}

TEST_F(GemsTest, AnAnswerAboutAnotherPieceChangesNothing) {
    choose(HORSE);
    ByteWriter other, shown;
    // Both messages report a gem in the first sky socket of one of Zhao's pieces; they differ in
    // the position alone. The weapon is not on show, so its message must leave the horse's socket
    // empty.
    other.write(ZHAO).writeByte(WEAPON).writeByte(1).writeByte(0).writeInt(GEM + 1);
    shown.write(ZHAO).writeByte(HORSE).writeByte(1).writeByte(0).writeInt(GEM + 1);
    GameServer::say<JewelMessageHandlers>(OpcodeTable::GC_JEWEL_INSERTED, other);
    doubleTap(socket(0));
    EXPECT_EQ(server.requests(), nothing);
    GameServer::say<JewelMessageHandlers>(OpcodeTable::GC_JEWEL_INSERTED, shown);
    doubleTap(socket(0));
    EXPECT_EQ(server.requests(), ask(OpcodeTable::CG_REMOVE_JEWEL, {HORSE, 1, 0}));
}

TEST_F(GemsTest, ASetShinesWhenEveryPieceHasItsGems) {
    for (int position = 0; position < 6; ++position) {
        EXPECT_EQ(shining(), "") << position << " pieces";
        // Each piece gets a sky gem of quality 1 and a land gem of quality 2. The least is 1, so
        // the marks 0 and 1 shine once the sixth piece is on.
        wear(position, 0, "0,201", "202,1");
    }
    EXPECT_EQ(shining(), "01") << "as good as the least of them";
    // Better gems in the sky do not make up for the empty land: one piece without puts out both
    // marks.
    wear(3, 0, "204,204", "0,1");
    EXPECT_EQ(shining(), "") << "no gem of the land";
}

TEST_F(GemsTest, NobodyMergesMoreThanHeHasOrSomethingElse) {
    constexpr Point MERGE{366, 394}; // the button
    const auto merge = [](int count) {
        return Requests{{OpcodeTable::CG_CONFIRM_MERGE_JEWEL, {0, 0, 0, uint8_t(count)}}};
    };
    const Ref<ItemInstanceRecord> gem = have(0, 2, 8);
    // Eight gems are enough for two merges. Typing 50 is cut down to that, while nothing or 0
    // counts as one.
    for (const auto& [typed, most] : std::map<std::string, int>{{"", 1}, {"0", 1}, {"2", 2}, {"50", 2}}) {
        jewel.merge(gem);
        server.requests();
        offerMerge(0);
        // The field for the amount starts with 1, and the tap on it lets the typing go there.
        tapOn("1");
        type(typed);
        tap(MERGE);
        pass(500);
        EXPECT_EQ(server.requests(), merge(most)) << "after typing \"" << typed << "\"";
    }
    jewel.merge(gem);
    offerMerge(0);
    server.requests();
    EXPECT_EQ(answer("Cancel"), nothing);

    jewel.merge(gem);
    server.requests();
    have(1, 1, 9);
    offerMerge(1);
    EXPECT_FALSE(reads("Cancel")) << "he has chosen another gem since";
    offerMerge(0);
    // The slot that the window was opened for now holds another gem. Merging must send nothing,
    // and the window closes.
    have(0, 4, 9); // the bag has been tidied up
    tap(MERGE);
    EXPECT_EQ(server.requests(), nothing);
    EXPECT_FALSE(reads("Cancel"));
}

TEST_F(GemsTest, AnAnswerThatComesInABattleOpensNothing) {
    jewel.merge(have(0, 2, 8));
    // The scene type belongs to the view manager and not to this test, so the old value is kept
    // and put back at the end.
    const int scene = std::exchange(views().curSceneType, SceneTypeIds::BATTLE);
    offerMerge(0);
    EXPECT_FALSE(reads("Cancel"));
    views().curSceneType = scene;
}

TEST_F(GemsTest, GemsBecomeTheKindThatWasChosen) {
    jewel.transfer(have(0, 2, 8));
    server.requests();
    ByteWriter body;
    // The slot, the number of kinds on offer, and then an id and a name for each.
    body.writeShort(0).writeShort(3);
    for (const int quality : {1, 2, 4})
        body.writeInt(GEM + quality).writeUTF("Gem " + std::to_string(quality));
    GameServer::say<JewelMessageHandlers>(OpcodeTable::GC_TRANSFER_JEWEL_INFO, body);
    tapOn("1");
    type("2");
    tapOn("Gem 1");
    EXPECT_FALSE(reads("Gem 2")) << "that is what he has";
    tapOn("Gem 4");
    // The amount of 2 comes first and then the kind, 200 + 4 = 204, which was tapped last.
    EXPECT_EQ(answer("Transfer"),
              (Requests{{OpcodeTable::CG_CONFIRM_TRANSFER_JEWEL, {0, 0, 0, 2, 0, 0, 0, uint8_t(GEM + 4)}}}));
}

TEST_F(GemsTest, ShowsAllThatTheServerSaysOfAGeneralWhoIsChosenNowhereElse) {
    // The roster has Guan selected while the page still shows Zhao. New content for Zhao's
    // equipment must reach the page all the same.
    controllers().pet().selectedPetId = GUAN;
    const auto sword = make<ItemInstanceRecord>();
    sword->index = WEAPON;
    sword->templateId = PIECE + 3;
    sword->specProps = {{Keys::SKY_JEWEL, "1,0"}};
    items.setBagContent(ZHAO, Bags::PET_EQUIP, 6, {sword});
    choose(WEAPON);
    // This socket was open and empty before and is closed in the new content, so the question can
    // only come from the new sword.
    tap(socket(1));
    EXPECT_EQ(answer("Yes"), ask(OpcodeTable::CG_OPEN_JEWEL_SLOT, {WEAPON, 1, 1}));
}
