/*
 * Works the weapon panel as a player does, with bags, generals and item kinds filled in by hand
 * through their controllers. One half is about strengthening: which weapon and which pieces are
 * offered, what stays chosen when the bag changes, and which slots the request names. The other
 * half is about order and about moving weapons between the bag and a general by double tap or
 * drop. Kinds have to be told before things of that kind are put into a bag, unless a test wants
 * them unknown.
 */
#include "game/features/divineweapons/WeaponFallDownPanel.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/divineweapons/ShenbingItems.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTypes.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/BagItemCell.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Bags = BagPackIds;
using Opcodes = OpcodeTable;
using Requests = GameServer::Requests;

const Long64 ZHAO{7, 1}, GUAN{7, 2};

class WeaponFallDownPanelTest : public PackFixture {
protected:
    WeaponFallDownPanelTest() {
        setTeam({ZHAO, GUAN});
        panel.show();
        server.requests();
    }

    // New records are made on each call, even for ids that were there before. A general who is
    // still in the team is therefore the same by id but not by address.
    static void setTeam(const std::vector<Long64>& ids) {
        std::vector<Ref<PetInfoRecord>> pets;
        for (const Long64& id : ids) {
            pets.push_back(make<PetInfoRecord>());
            pets.back()->petId = id;
            pets.back()->name = id == ZHAO ? "Zhao Yun" : "Guan Yu";
        }
        controllers().pet().setPetList(pets);
    }
    // Kinds are named after their colour: 104 is an orange weapon, 4 its pieces.
    void tell(int id) const {
        const auto kind = make<ItemTemplateRecord>();
        kind->templateId = id;
        kind->type = id > 100 ? ItemTypes::SHENBING : ItemTypes::SHENBING_PIECE;
        kind->color = id % 100;
        kind->name = (id > 100 ? "Weapon " : "Piece ") + std::to_string(id % 100);
        items.addItemTemplates({kind});
    }
    // Putting something into the same bag and slot of the same owner overwrites what lies there.
    // The empty owner goes with the player's bag; a worn weapon needs the id of its general.
    void put(int bag, int slot, int kind, const Long64& owner = {}, int amount = 1) const {
        const auto item = make<ItemInstanceRecord>();
        item->index = slot;
        item->templateId = kind;
        item->amount = amount;
        items.updateBagItem(owner, bag, item);
    }
    void tapPicked(const std::string& label) {
        pass(500);
        tapOn(label);
    }
    Requests upgrade() {
        pass(500);
        tap({480, 525}); // the button
        return server.requests();
    }
    // A pieceSlot of -1 stands for star iron, which lies in no slot.
    static Requests strengthened(int bag, int slot, const Long64& owner, int pieceSlot) {
        ByteWriter body;
        body.writeByte(bag).writeShort(slot).write(owner).writeShort(pieceSlot);
        return {{Opcodes::CG_SHENBING_ENHANCE, Bytes(ByteView(body).begin(), ByteView(body).end())}};
    }
    // A toSlot of -1 names no place, as after a double tap; a drop gives the slot it fell on.
    static Requests moved(int from, int fromSlot, int to, int toSlot, const Long64& owner) {
        ByteWriter body;
        body.writeByte(from).writeShort(fromSlot).writeByte(to).writeShort(toSlot).write(owner);
        return {{Opcodes::CG_MOVE_ITEM, Bytes(ByteView(body).begin(), ByteView(body).end())}};
    }

    GameServer server;
    ItemBagController& items = controllers().item();
    WeaponFallDownPanel& panel = views().weaponFallDown();
    const Requests nothing;
};

} // namespace

TEST_F(WeaponFallDownPanelTest, TheWeaponThatIsShownIsStrengthenedWithThePiecesThatAreShown) {
    for (const int kind : {103, 104, 4})
        tell(kind);
    controllers().playerProps().playerPropMap[GamePropertyKeys::SHENBINGDEBRIS] = 30;
    // Star iron for one level by colour of the weapon: 6 for colour 3 and 10 for colour 4.
    items.setWeaponFallDownValues({{3, 6}, {4, 10}});
    put(Bags::WEAPON_FALLDOWN, 2, 103);
    put(Bags::WEAPON_FALLDOWN, 5, 4, {}, 8);
    put(Bags::WEAPON_FALLDOWN_PET, 1, 104, GUAN);
    // The orange weapon is offered first although a general wears it, and with it the pieces in
    // slot 5.
    tapOn("Strengthen");
    EXPECT_TRUE(reads("Weapon 4(Guan Yu)"));
    EXPECT_EQ(upgrade(), strengthened(Bags::WEAPON_FALLDOWN_PET, 1, GUAN, 5));

    // The first tap opens the list at the entry that is shown, the second picks from it. The new
    // choice also frees the button, for no change of the bag has come since the last request.
    tapPicked("Piece 4 x 8");
    tapPicked("Star iron x 30");
    EXPECT_TRUE(reads("10 a level"));
    EXPECT_EQ(upgrade(), strengthened(Bags::WEAPON_FALLDOWN_PET, 1, GUAN, -1));

    tapPicked("Weapon 4(Guan Yu)");
    // Star iron stays chosen when the weapon changes, hence the -1 once more.
    tapPicked("Weapon 3");
    EXPECT_TRUE(reads("6 a level"));
    EXPECT_EQ(upgrade(), strengthened(Bags::WEAPON_FALLDOWN, 2, {}, -1));
}

TEST_F(WeaponFallDownPanelTest, OnlyPiecesThatThePlayerHasChosenAreSpent) {
    for (const int kind : {103, 104, 4, 5})
        tell(kind);
    put(Bags::WEAPON_FALLDOWN, 2, 103);
    put(Bags::WEAPON_FALLDOWN, 5, 4, {}, 2);
    put(Bags::WEAPON_FALLDOWN, 6, 5, {}, 9);
    tapOn("Strengthen");
    EXPECT_EQ(upgrade(), strengthened(Bags::WEAPON_FALLDOWN, 2, {}, 5));
    EXPECT_EQ(upgrade(), nothing) << "the server has not answered yet";
    // These changes stand for the server's answer and free the button. The weapon in work stays
    // chosen, although a better one now leads the list.
    put(Bags::WEAPON_FALLDOWN_PET, 0, 104, ZHAO); // comes first in the list of weapons
    put(Bags::WEAPON_FALLDOWN, 5, 4);
    EXPECT_EQ(upgrade(), strengthened(Bags::WEAPON_FALLDOWN, 2, {}, 5));

    tapPicked("Piece 4 x 1");
    // The pieces vanish while their list is open. Picking the old entry must end in a message, not
    // in Piece 5 being spent in their stead.
    items.removeBagItem(Bags::WEAPON_FALLDOWN, 5, {});
    EXPECT_TRUE(reads("Piece 4 x 1") && reads("Piece 5 x 9")) << "nothing moves in an open list";
    tapPicked("Piece 4 x 1");
    EXPECT_EQ(upgrade(), nothing);
    tapOn("OK");
    pass(500);
    tap({480, 411}); // the list of pieces
    tapPicked("Piece 5 x 9");
    EXPECT_EQ(upgrade(), strengthened(Bags::WEAPON_FALLDOWN, 2, {}, 6));
}

TEST_F(WeaponFallDownPanelTest, AWeaponTakesPiecesOfItsColourOrABetterOne) {
    for (const int kind : {103, 107, 2, 3, 4, 5, 7})
        tell(kind);
    for (const int piece : {2, 3, 4, 5, 7})
        put(Bags::WEAPON_FALLDOWN, piece, piece, {}, 9);
    // The number of the colour is not the whole rule: 107 takes 4 but not 5, while 103 takes both.
    for (const auto& [weapon, taken] : std::map<int, std::set<int>>{
             {103, {3, 4, 5, 7}}, {107, {4, 7}}}) { // a golden one takes orange pieces, not red
        // The second round overwrites the weapon of the first, so there is one to choose; the
        // pieces lie in slots 2 to 7, out of its way.
        put(Bags::WEAPON_FALLDOWN, 0, weapon);
        panel.show();
        tapOn("Strengthen");
        pass(500);
        tap({480, 411}); // the list of pieces
        pass(500);
        for (const int piece : {2, 3, 4, 5, 7}) {
            const std::string label = "Piece " + std::to_string(piece) + " x 9";
            EXPECT_EQ(reads(label), taken.contains(piece)) << label << " for " << weapon;
        }
        panel.close();
    }
}

TEST_F(WeaponFallDownPanelTest, NothingIsStrengthenedWithoutAWeaponOrPieces) {
    tell(103);
    tapOn("Strengthen");
    EXPECT_TRUE(reads("You have no relic yet. They are rare."));
    tapOn("OK");
    // Now there is a weapon but neither pieces nor star iron, which gives the other message.
    put(Bags::WEAPON_FALLDOWN, 0, 103);
    pass(500);
    tapOn("Strengthen");
    EXPECT_TRUE(reads("It takes pieces or star iron to strengthen a weapon. Daily quests bring star iron."));
}

TEST_F(WeaponFallDownPanelTest, TheBestComeFirstAndWhatIsUnknownLast) {
    for (const int kind : {2, 102, 104})
        tell(kind);
    int slot = 0;
    // The kinds fill slots 0 to 4. Slot 2 with 104 leads, then 102 comes before the pieces of its
    // own colour, which keep the order of their slots, 1 before 4. Kind 9 was never told and goes
    // last.
    for (const int kind : {9, 2, 104, 102, 2})
        put(Bags::WEAPON_FALLDOWN, slot++, kind);
    std::vector<int> slots;
    for (const Ref<ItemInstanceRecord>& item : ShenbingItems::sortedBag({}))
        slots.push_back(item->index);
    EXPECT_EQ(slots, (std::vector{2, 3, 1, 4, 0}));
}

TEST_F(WeaponFallDownPanelTest, WeaponsMoveBetweenTheBagAndTheGeneralWhoIsShown) {
    const auto cell = [&](int bag, int slot, bool filled = true) {
        const auto made = make<BagItemCell>();
        made->packId = bag;
        made->slotIndex = slot;
        const auto weapon = make<ItemInstanceRecord>();
        weapon->index = slot;
        if (filled)
            made->setData(weapon);
        // The cell is made before the tap or drop is sent, so emptying the requests here leaves
        // only those of the move itself.
        server.requests();
        return made;
    };
    const auto doubleTap = [&](const Ref<BagItemCell>& tapped) {
        NotificationBus::sendNotification(NotificationIds::ONDOUBLE_CLICK_GRID, tapped);
        return server.requests();
    };
    const auto drop = [&](const Ref<BagItemCell>& target, const Ref<BagItemCell>& dragged) {
        NotificationBus::sendNotification(NotificationIds::ONPUT_GRID, target, dragged);
        return server.requests();
    };
    const int bag = Bags::WEAPON_FALLDOWN, worn = Bags::WEAPON_FALLDOWN_PET;
    // Guan Yu is second in the team, which shows that the selection decides and not the first
    // place.
    NotificationBus::sendNotification(NotificationIds::SELECT_PET, controllers().pet().getPetById(GUAN));
    EXPECT_EQ(doubleTap(cell(bag, 4)), moved(bag, 4, worn, -1, GUAN));
    EXPECT_EQ(doubleTap(cell(worn, 2)), moved(worn, 2, bag, -1, GUAN));
    EXPECT_EQ(doubleTap(cell(bag, 4, false)), nothing);
    EXPECT_EQ(drop(cell(worn, 1, false), cell(bag, 4)), moved(bag, 4, worn, 1, GUAN));
    // Both cells belong to the bag, so there is nobody to give the weapon to or take it from.
    EXPECT_EQ(drop(cell(bag, 4), cell(bag, 4)), nothing);

    // The selection is found again by id among the new records. Once that id is gone, the moves go
    // to the general who is left.
    setTeam({ZHAO, GUAN}); // somebody has got a new level
    EXPECT_EQ(doubleTap(cell(bag, 4)), moved(bag, 4, worn, -1, GUAN));
    setTeam({ZHAO}); // he has left
    EXPECT_EQ(doubleTap(cell(bag, 4)), moved(bag, 4, worn, -1, ZHAO));
}
