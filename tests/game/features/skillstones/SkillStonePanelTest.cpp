/*
 * Plays through the three tabs of the panel, where stones are set into weapons, merged and
 * quenched, and compares the exact bytes of the requests. The fixture gives two generals a
 * numbered weapon each and puts two stacks of stones into the bag; put() and tell() later change
 * items and kinds as the server would. Since server.requests() also empties the record, a test has
 * to fetch what an earlier step has sent before it can check the next one. Many helpers let 500 ms
 * pass first, because two taps close together count as a double tap.
 */
#include "game/features/skillstones/SkillStonePanel.h"

#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessageHandlers.h"
#include "game/features/items/ItemTypes.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;
using Opcodes = OpcodeTable;
using Requests = GameServer::Requests;

// The high word comes first, in messages too: ZHAO is sent as 0, 0, 0, 7, 0, 0, 0, 1.
const Long64 ZHAO{7, 1}, GUAN{7, 2};

const int LAKE = 1, STAR = 2; // kinds of stones: one for strategists, one for all

class SkillStonePanelTest : public PackFixture {
protected:
    SkillStonePanelTest() {
        std::vector<Ref<PetInfoRecord>> pets;
        for (const Long64& id : {ZHAO, GUAN}) {
            pets.push_back(make<PetInfoRecord>());
            pets.back()->petId = id;
            pets.back()->name = id == ZHAO ? "Zhao Yun" : "Guan Yu";
            pets.back()->job = 2;
        }
        controllers().pet().setPetList(pets);
        tell(LAKE, "Still lake", "3");
        tell(STAR, "Falling star", "0");
        tell(9, "Sword", "0");
        // A stone is matched to its weapon by text: the WEAPON_SKILL_ID of the stone equals the
        // ITEM_UUID of the weapon.
        put(Bags::PET_EQUIP, 1, 9, 1, ZHAO, Keys::ITEM_UUID, "z");
        put(Bags::PET_EQUIP, 1, 9, 1, GUAN, Keys::ITEM_UUID, "g");
        // Slots 0 and 5 are shown side by side as places 0 and 1, so a request that names the
        // place instead of the slot is noticed.
        put(Bags::WEAPON_SKILL, 0, LAKE, 4);
        put(Bags::WEAPON_SKILL, 5, STAR, 6);
        controllers().right().setRights(Bytes(20, 0xFF)); // all
        panel().show();
        // What the opening of the panel has asked for is dropped here.
        server.requests();
    }

    static SkillStonePanel& panel() { return views().skillStone(); }
    static ItemBagController& items() { return controllers().item(); }

    static Ref<ItemTemplateRecord> kindOf(int id, const std::string& name, const std::string& job) {
        const auto kind = make<ItemTemplateRecord>();
        kind->templateId = id;
        kind->type = ItemTypes::SKILL_WEAPON;
        kind->name = name;
        kind->icon = "starstone_1";
        kind->specProps = {{Keys::EQUIP_NEED_JOB, job}};
        return kind;
    }
    static void tell(int id, const std::string& name, const std::string& job) {
        items().addItemTemplates({kindOf(id, name, job)});
    }
    // An item, with a property that its weapon is known by.
    static void put(int bag, int slot, int kind, int amount, const Long64& owner = {}, int key = 0,
                    const std::string& id = "") {
        // A weapon has its number among specProps, a stone has that of its weapon among
        // addonProps. Without a key the item gets a pair of 0 and an empty text, which leaves it
        // unnumbered.
        const auto item = make<ItemInstanceRecord>();
        item->index = slot;
        item->templateId = kind;
        item->amount = amount;
        (key == Keys::ITEM_UUID ? item->specProps : item->addonProps) = {{key, id}};
        items().updateBagItem(owner, bag, item);
    }
    void choose(const std::string& general) {
        tapOn("Choose");
        tapOn(general);
    }
    Requests doubleTapStone(int place) { // in the bag, as it is shown now
        // The places lie 135 apart, so place 1 is tapped at x = 579 + 135 = 714.
        const Point middle{579.0 + place * 135, 182};
        pass(500); // else the tap before counts
        tap(middle);
        tap(middle);
        return server.requests();
    }
    // The owner is the chosen general in both directions, also when the stone goes back into the
    // bag.
    static Requests move(int from, int fromSlot, int to, const Long64& owner) {
        ByteWriter body;
        body.writeByte(from).writeShort(fromSlot).writeByte(to).writeShort(-1).write(owner);
        return {{Opcodes::CG_MOVE_ITEM, Bytes(ByteView(body).begin(), ByteView(body).end())}};
    }
    static void sayPreview(int kind, const std::string& name = "Still lake II") {
        ByteWriter body;
        body.writeInt(kind).writeByte(ItemTypes::SKILL_WEAPON).writeUTF(name).writeUTF("lakestone_2");
        body.writeByte(2).writeUTF("").writeShort(0).writeShort(0).writeShort(0);
        GameServer::say<ItemMessageHandlers>(Opcodes::GC_MERGE_SKILL_STONE_PREVIEW, body);
    }

    GameServer server;
    const Requests nothing;
};

} // namespace

TEST_F(SkillStonePanelTest, AStoneGoesIntoTheWeaponThatWasChosen) {
    EXPECT_EQ(doubleTapStone(0), nothing);
    EXPECT_TRUE(reads("Choose a weapon first."));
    choose("Guan Yu");
    // The one that is not for him has gone, so another one lies at its place.
    EXPECT_EQ(doubleTapStone(0), move(Bags::WEAPON_SKILL, 5, Bags::PET_WEAPON_SKILL, GUAN));
    // Of the two stacks just the one for all jobs is left for a general of job 2, so place 1 is
    // empty.
    EXPECT_EQ(doubleTapStone(1), nothing);
}

TEST_F(SkillStonePanelTest, OnlyTheStoneInTheChosenWeaponIsTakenOut) {
    const Point stone{353, 218};
    const auto doubleTap = [&] {
        pass(500);
        tap(stone);
        tap(stone);
        return server.requests();
    };
    choose("Zhao Yun");
    put(Bags::PET_WEAPON_SKILL, 0, STAR, 1, {}, Keys::WEAPON_SKILL_ID, "z");
    put(Bags::PET_WEAPON_SKILL, 1, STAR, 1, {}, Keys::WEAPON_SKILL_ID, "g"); // meanwhile, in another one
    EXPECT_EQ(doubleTap(), move(Bags::PET_WEAPON_SKILL, 0, Bags::WEAPON_SKILL, ZHAO));
    // The stone of weapon "g" is still in the same bag at slot 1 and must not appear in the
    // emptied place.
    items().removeBagItem(Bags::PET_WEAPON_SKILL, 0, {});
    EXPECT_EQ(doubleTap(), nothing);
    put(Bags::PET_EQUIP, 1, 9, 1, ZHAO); // a weapon and a stone that nobody has numbered
    // Two missing numbers must not count as equal, or this stone would seem to sit in Zhao Yun's
    // weapon.
    put(Bags::PET_WEAPON_SKILL, 2, STAR, 1);
    EXPECT_EQ(doubleTap(), nothing);
}

TEST_F(SkillStonePanelTest, AStoneShowsAlsoWhenTheServerTellsOfItsWeaponLast) {
    put(Bags::PET_EQUIP, 1, 9, 1, ZHAO);
    choose("Zhao Yun");
    // The amount 7 is the mark to look for, as the stacks in the bag hold 4 and 6.
    put(Bags::PET_WEAPON_SKILL, 0, STAR, 7, {}, Keys::WEAPON_SKILL_ID, "new");
    EXPECT_FALSE(reads("7"));
    put(Bags::PET_EQUIP, 1, 9, 1, ZHAO, Keys::ITEM_UUID, "new");
    EXPECT_TRUE(reads("7"));
}

// The server is asked about a kind of stone that the client has not met.
TEST_F(SkillStonePanelTest, AStoneOfAnUnknownKindIsShownAsSoonAsItIsKnown) {
    put(Bags::WEAPON_SKILL, 7, 3, 1);
    choose("Guan Yu");
    // The question about kind 3 is taken out here, so that the next check speaks of the move
    // alone.
    server.requests();
    EXPECT_EQ(doubleTapStone(1), nothing);
    // Job 2 is that of Guan Yu, so the stone keeps place 1 and can now be moved from slot 7.
    tell(3, "Old mountain", "2");
    EXPECT_EQ(doubleTapStone(1), move(Bags::WEAPON_SKILL, 7, Bags::PET_WEAPON_SKILL, GUAN));
}

TEST_F(SkillStonePanelTest, FourStonesAreMergedAndThreeAreNot) {
    // Both requests name the slot in two bytes, the high one first: 0, 0 here and 0, 5 for the
    // stack in slot 5.
    const Requests asked{{Opcodes::CG_PUT_MERGE_SKILL_STONE, {0, 0}}}, merged{{Opcodes::CG_MERGE_SKILL_STONE, {0, 0}}};
    const auto merge = [&] {
        pass(500);
        tap({244, 540}); // the button
        return server.requests();
    };
    tapOn("Merge");
    EXPECT_EQ(doubleTapStone(0), asked);
    EXPECT_EQ(merge(), nothing) << "before the server has told what comes of it";
    sayPreview(4);
    EXPECT_EQ(merge(), merged);
    put(Bags::WEAPON_SKILL, 0, LAKE, 3);
    EXPECT_EQ(merge(), nothing);
    // Eight stones would be enough, but the stack that was put there was of another kind.
    put(Bags::WEAPON_SKILL, 0, STAR, 8); // something else lies there now
    EXPECT_EQ(merge(), nothing);

    EXPECT_EQ(doubleTapStone(0), asked);
    // Leaving the tab gives up the stack, and an answer that comes after the return must not bring
    // it back.
    tapOn("Set in");
    tapOn("Merge");
    sayPreview(4); // too late
    EXPECT_EQ(merge(), nothing);
}

// Two stacks are put there faster than the server answers.
TEST_F(SkillStonePanelTest, TheLastStackIsShownWithWhatComesOfIt) {
    tapOn("Merge");
    doubleTapStone(0);
    doubleTapStone(1);
    // This answers the stack that was put there first and has been replaced since; the second
    // answer has to win.
    sayPreview(4, "Still lake II");
    sayPreview(5, "Falling star II");
    // A finger held down for 500 ms brings up the name.
    press({353, 218}); // what comes of it
    pass(500);
    EXPECT_TRUE(reads("Falling star II"));
    release({353, 218});
    pass(500);
    tap({244, 540}); // the button
    EXPECT_EQ(server.requests(), (Requests{{Opcodes::CG_MERGE_SKILL_STONE, {0, 5}}}));
}

TEST_F(SkillStonePanelTest, AllStonesAreMergedOnlyAfterAYes) {
    tapOn("Merge");
    const auto ask = [&](const std::string& answer) {
        tapOn("Merge all");
        pass(500);
        // Two buttons now bear the text "Merge all", so this one is tapped by its position.
        tap({386, 380}); // the button of the same name
        pass(500);
        tapOn(answer);
        pass(500);
        return server.requests();
    };
    EXPECT_EQ(ask("No"), nothing);
    EXPECT_EQ(ask("Merge"), (Requests{{Opcodes::CG_BATCH_MERGE_STONE, {2}}}));
}

// Another general may be chosen while the question stands.
TEST_F(SkillStonePanelTest, TheStoneIsQuenchedForWhichThePlayerWasAsked) {
    put(Bags::PET_WEAPON_SKILL, 0, STAR, 1, {}, Keys::WEAPON_SKILL_ID, "z");
    tapOn("Quench");
    EXPECT_EQ(server.requests(), (Requests{{Opcodes::CG_WEAPON_REFINE_INFO, {}}}));
    const Point first{100, 517}, second{245, 517};
    tap(first);
    EXPECT_EQ(server.requests(), nothing) << "there is no stone";
    choose("Zhao Yun");
    pass(500);
    tap(first);
    // The first byte is 1 for the first button and 2 for the second, and the id of the general
    // follows in eight bytes. The first button sends at once, the second waits for a Yes.
    EXPECT_EQ(server.requests(), (Requests{{Opcodes::CG_REFINE_WEAPON, {1, 0, 0, 0, 7, 0, 0, 0, 1}}}));
    tap(second);
    pass(500);
    tapOn("No");
    pass(500);
    EXPECT_EQ(server.requests(), nothing);
    tap(second);
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.requests(), (Requests{{Opcodes::CG_REFINE_WEAPON, {2, 0, 0, 0, 7, 0, 0, 0, 1}}}));
}
