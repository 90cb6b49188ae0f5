/*
 * Drives the draug panel by taps and drags on the stage and checks what it then shows and which
 * requests it sends. The fixture fills the roster, the bags and the templates before the panel is
 * shown; a test then opens it and plays the server by putting new records into the controllers or
 * by sending a message to the handlers. The test server hands over the requests sent since it was
 * last asked, so the opening helpers empty that list first. Time moves only through pass(), which
 * questions and the list need to come up or settle. Two tests leave the panel closed and check the
 * rules for cost and locks directly.
 */
#include "game/features/draug/DraugPanel.h"

#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/draug/DraugController.h"
#include "game/features/draug/DraugInfo.h"
#include "game/features/draug/DraugMessageHandlers.h"
#include "game/features/draug/DraugSiftCost.h"
#include "game/features/draug/DraugSiftTypes.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/EquipPositions.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTypes.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;
using Requests = GameServer::Requests;

const Long64 ZHAO{0, 7}, GUAN{0, 8};
constexpr int SWORD = 1, CRANE = 2; // kinds; a rare crane is the next one

// Two generals have swords, and the player carries a crane.
class DraugPanelTest : public PackFixture {
protected:
    // The members at the end of the class are initialised before this body runs, so the panel is
    // fetched first and the data arrive afterwards, though still before show().
    DraugPanelTest() {
        views().stageLayers = layers;
        std::vector<Ref<PetInfoRecord>> pets;
        for (const auto& [id, name] : {std::pair(ZHAO, "Zhao"), std::pair(GUAN, "Guan")}) {
            pets.push_back(make<PetInfoRecord>());
            pets.back()->petId = id;
            pets.back()->name = name;
        }
        roster.setPetList(pets);
        items.addItemTemplates(
            {kind(SWORD, "Sword", ""), kind(CRANE, "Crane", "2"), kind(CRANE + 1, "Old crane", "3")});
        for (const Long64& owner : {ZHAO, GUAN}) {
            const auto sword = make<ItemInstanceRecord>();
            sword->index = EquipPositions::WUQI_POSITION;
            sword->templateId = SWORD;
            // A sword bears the id of its owner, so GUAN.toHexString() also names Guan's sword
            // when a draug is bound to a weapon.
            sword->specProps = {{Keys::ITEM_UUID, owner.toHexString()}};
            items.updateBagItem(owner, Bags::PET_EQUIP, sword);
        }
        controllers().draug().updateRefreshValues({{2, Keys::HP_MAX * 10 + 1, 1'000, 10}});
        // Four stones are enough for a crane with two locked lines, which takes three, but not for
        // an old crane with one, which takes six. The cost cases rely on this to reach the gold as
        // well.
        player[Keys::STONE] = 4;
        controllers().right().rightFlags.set(FunctionRightIds::DRAUG_BATCH_SIFT);
    }

    // The type ends up in DRAUG_TYPE: "2" for the crane and "3" for the old crane, which the cost
    // cases expect to take three times the stones for the same coins.
    static Ref<ItemTemplateRecord> kind(int id, const char* name, const char* type) {
        const auto made = make<ItemTemplateRecord>();
        made->templateId = id;
        made->type = ItemTypes::FENGLING;
        made->name = name;
        made->icon = "sword_1";
        made->specProps = {{Keys::DRAUG_TYPE, type}, {Keys::EQUIP_POSITION, "1"}};
        return made;
    }
    static Ref<ItemInstanceRecord> draug(int locks, int lines, int kindId = CRANE, const char* id = "77") {
        const auto made = make<ItemInstanceRecord>();
        made->templateId = kindId;
        made->price = 300;
        made->specProps = {{Keys::ITEM_UUID, id}};
        for (int i = 0; i < lines; ++i)
            made->baseProps.push_back({Keys::HP_MAX + i, std::to_string(100 + i)});
        made->addonProps = {{Keys::DRAUG_LOCK_VALUE, std::to_string(locks)}, {Keys::DRAUG_COLOR, "1,1,1"}};
        return made;
    }
    // The empty owner means the player himself. No index is set, and carried() finds the item in
    // slot 0, so a second call replaces the first draug; the tests use that as the server's
    // answer.
    void carry(const Ref<ItemInstanceRecord>& item) { items.updateBagItem({}, Bags::FENGLING, item); }
    const Ref<ItemInstanceRecord> carried() const { return items.getItem(Bags::FENGLING, 0); }

    void open() {
        panel.show();
        pass(100);
        server.requests();
    }
    // Needs a carried draug. A failed ASSERT_TRUE leaves only this helper and not the test that
    // called it, which would then run on without the batch window.
    void openBatch() {
        open();
        panel.openSiftPanel(carried());
        tap({850, 584}); // "Ten times"
        pass(500);
        ASSERT_TRUE(reads("Ten times"));
        server.requests();
    }
    // Ten outcomes of a batch: 500, 600 ... points of life.
    static void sayOutcomes() {
        ByteWriter body;
        // The 10 has to match the rounds of the loop, which goes from 500 to 1400 in steps of 100.
        // The position in this list is the index that a request to save an outcome sends back.
        body.writeByte(Bags::FENGLING).writeShort(0).writeShort(10);
        for (int life = 500; life < 1'500; life += 100)
            body.writeUTF("1").writeShort(1).writeShort(Keys::HP_MAX).writeUTF(std::to_string(life));
        GameServer::say<DraugMessageHandlers>(OpcodeTable::GC_DRAUG_ITEM_PROPS, body);
    }
    // The wait gives a question or a window time to appear or go. Requests that were sent earlier
    // and not fetched are in the result too, so a test has to empty the list before.
    Requests tapped(const std::string& text) {
        tapOn(text);
        pass(600);
        return server.requests();
    }
    // The result is a whole list with one request, so comparing it for equality also proves that
    // nothing else was sent.
    static Requests request(int opcode, const ByteWriter& body = {}) {
        return {{opcode, Bytes(ByteView(body).begin(), ByteView(body).end())}};
    }
    // Bag as a byte and slot as a short: the requests to lock, refine, save and sell all begin
    // like this, and the caller adds the rest.
    static ByteWriter place() { return ByteWriter().writeByte(Bags::FENGLING).writeShort(0); }

    GameServer server;
    PetRosterController& roster = controllers().pet();
    ItemBagController& items = controllers().item();
    PropertyMap& player = controllers().playerProps().playerPropMap;
    DraugPanel& panel = views().draug();
    const Requests nothing;
};

} // namespace

TEST_F(DraugPanelTest, LocksAndRareKindsAreDear) {
    // A crane without locks takes 1 stone and 10,000 coins, and a locked line adds the same again,
    // so mask 5 makes 3 and 30,000. A batch is ten times that: of 30 stones the player has 4, and
    // the missing 26 cost 4 gold each, 104 together. An old crane triples the stones but not the
    // coins: with one lock it needs 2 * 3 = 6, which is 4 stones and 8 gold for the other two.
    const struct {
        int locks, kind, siftType;
        int stone, gold, coin;
    } CASES[] = {{5, CRANE, DraugSiftTypes::NORMALSIFT, 3, 0, 30'000},
                 {5, CRANE, DraugSiftTypes::BATCHSIFT, 4, 104, 300'000},
                 {8, CRANE, DraugSiftTypes::NORMALSIFT, 1, 0, 10'000}, // there is no fourth line
                 {0, CRANE + 1, DraugSiftTypes::NORMALSIFT, 3, 0, 10'000},
                 {1, CRANE + 1, DraugSiftTypes::NORMALSIFT, 4, 8, 20'000}};
    for (const auto& [locks, kindId, siftType, stone, gold, coin] : CASES) {
        const Ref<ItemInstanceRecord> item = draug(locks, 3, kindId);
        const DraugSiftCost cost = DraugSiftCost::of(item, siftType, DraugInfo::countLocks(item));
        EXPECT_EQ(std::tuple(cost.stone, cost.gold, cost.coin), std::tuple(stone, gold, coin))
            << locks << " " << kindId;
    }
}

TEST_F(DraugPanelTest, TheLastOpenLineCannotBeLocked) {
    // Gives one character for each possible line, an x where the lock may be switched. A line
    // which the draug does not have gives a dash.
    const auto lockable = [](int locks, int lines) {
        std::string all;
        for (int line = 0; line < DraugInfo::MOST; ++line)
            all += DraugInfo::canLock(draug(locks, lines), line) ? "x" : "-";
        return all;
    };
    EXPECT_EQ(lockable(0, 1), "---");
    EXPECT_EQ(lockable(0, 2), "xx-");
    EXPECT_EQ(lockable(1, 2), "x--") << "it can be opened again";
    EXPECT_EQ(lockable(0, 3), "xxx");
    EXPECT_EQ(lockable(5, 3), "x-x");
}

TEST_F(DraugPanelTest, ALockIsAskedForAndShowsWhenTheServerHasSetIt) {
    carry(draug(0, 2));
    open();
    panel.openSiftPanel(carried());
    EXPECT_TRUE(reads("Price   Stones: 1   Coins: 10000"));
    // Of the three bytes after the place, the middle one is 1 to close a line and 0 to open it.
    EXPECT_EQ(tapped("Lock"), request(OpcodeTable::CG_DRAUG_LOCK_PROP, place().writeByte(1).writeByte(1).writeByte(1)));
    // The price counts the lock as soon as it is asked for, although the carried draug itself has
    // none yet.
    EXPECT_TRUE(reads("Price   Stones: 2   Coins: 20000"));
    EXPECT_EQ(tapped("Lock"), request(OpcodeTable::CG_DRAUG_LOCK_PROP, place().writeByte(1).writeByte(1).writeByte(1)))
        << "it was not set yet";
    carry(draug(2, 2));
    EXPECT_EQ(tapped("Lock"), request(OpcodeTable::CG_DRAUG_LOCK_PROP, place().writeByte(1).writeByte(0).writeByte(1)));
}

TEST_F(DraugPanelTest, FreeRefinesAskNothing) {
    carry(draug(0, 1));
    open();
    panel.openSiftPanel(carried());
    const Point refine{680, 584};
    tap(refine);
    pass(500);
    // The tap only brings up the price, and the request leaves with the Yes.
    EXPECT_EQ(server.requests(), nothing);
    EXPECT_EQ(tapped("Yes"), request(OpcodeTable::CG_DRAUG_SIFT_PROP, place().writeByte(1)));

    PriceQuestion::onAnswer(); // the server has taken the price

    const auto free = make<DailyCounterRecord>();
    free->dataType = DailyCounterTypes::DRAUG_FREE_SIFT;
    free->times = 1;
    controllers().dailyCounter().updateCounter(free);
    tap(refine);
    pass(500);
    // The second tap must be dropped while the first is unanswered: the list compared below holds
    // one request, not two.
    tap(refine);
    EXPECT_EQ(server.requests(), request(OpcodeTable::CG_DRAUG_SIFT_PROP, place().writeByte(1)));
    EXPECT_FALSE(reads("Yes")) << "the server has not answered yet";
    // This update plays the server's answer. It ends the waiting and uses up the free refine, so
    // the next tap has to ask for the price again.
    free->times = 0;
    controllers().dailyCounter().updateCounter(free);
    pass(500);
    tap(refine);
    EXPECT_TRUE(reads("Yes"));
}

TEST_F(DraugPanelTest, WhoRefinesNeitherSellsNorMovesNorLeaves) {
    carry(draug(0, 1));
    open();
    panel.openSiftPanel(carried());
    // The call returns false while the refine window is open, and it also puts up the message
    // expected next.
    EXPECT_FALSE(panel.noRefinePanelOpen());
    EXPECT_TRUE(reads("Finish refining first."));
    roster.setPetList({roster.petList}); // the tabs are made anew
    // New tabs must not lift the ban: the tap sends nothing, and Zhao stays the chosen general.
    EXPECT_EQ(tapped("Guan"), nothing);
    EXPECT_TRUE(Long64::compare(roster.draugPet->petId, ZHAO));
}

TEST_F(DraugPanelTest, OutcomesStayWhilePaymentsArrive) {
    carry(draug(0, 1));
    openBatch();
    sayOutcomes();
    pass(600);
    // Paying changes the stones while the outcomes are on show. The update may touch the price,
    // but the list has to survive it, since the next tap needs one of its rows.
    player[Keys::STONE] = 0;
    panel.updateStoneNum();
    EXPECT_EQ(tapped("Life: +600"), nothing);
    // Choosing a row has sent nothing so far. 600 is the second outcome, and they count from zero,
    // so the request carries 1.
    EXPECT_EQ(tapped("Take it"), request(OpcodeTable::CG_DRAUG_SAVE_PROP, place().writeShort(1)));
    carry(draug(0, 1)); // the server's answer
    pass(600);
    EXPECT_FALSE(reads("Life: +600"));
}

// The list shows other outcomes in the same rows as soon as it scrolls.
TEST_F(DraugPanelTest, TheButtonBelongsToTheOutcome) {
    carry(draug(0, 1));
    openBatch();
    sayOutcomes();
    pass(600);
    tapped("Life: +500");
    // The first two drags move the list up by 150 + 210 = 360, which takes the chosen row away.
    // The other two cover 230 in only 2 frames and throw the list back to its top. The pause after
    // a drag lets it come to rest.
    const struct {
        double from, to;
        int frames;
    } DRAGS[] = {{500, 350, 20}, {500, 290, 20}, {290, 520, 2}, {290, 520, 2}};
    for (const auto& [from, to, frames] : DRAGS) {
        drag({400, from}, {400, to}, frames);
        pass(2'000);
    }
    ASSERT_TRUE(reads("Take it"));
    // The button has to stand beside its own outcome again, within 10 pixels, and still send index
    // 0.
    EXPECT_NEAR(find("Take it")->toStage({}).y, find("Life: +500")->toStage({}).y, 10);
    EXPECT_EQ(tapped("Take it"), request(OpcodeTable::CG_DRAUG_SAVE_PROP, place().writeShort(0)));
}

// A general who has been hired since the tabs were made stands before them in the roster.
TEST_F(DraugPanelTest, ATabKeepsItsGeneral) {
    open();
    // The record goes straight into petList, because setPetList would make new tabs. Guan moves
    // from index 1 to 2, so a tab that went by its index would now pick Zhao.
    roster.petList.insert(roster.petList.begin(), make<PetInfoRecord>());
    tapped("Guan");
    EXPECT_TRUE(Long64::compare(roster.draugPet->petId, GUAN));
}

TEST_F(DraugPanelTest, AWeaponWithoutAnIdHasNoRoomForDraugs) {
    const Ref<ItemInstanceRecord> sword = items.getItem(Bags::PET_EQUIP, EquipPositions::WUQI_POSITION, ZHAO);
    // This changes the very record that the bag holds. It comes before open() because Zhao is the
    // general shown first.
    sword->specProps.clear();
    open();
    EXPECT_TRUE(reads("Spirits live in weapons, and this general has none."));
}

TEST_F(DraugPanelTest, OutcomesAreLeftOnlyWithAYes) {
    carry(draug(0, 1));
    openBatch();
    sayOutcomes();
    pass(600);
    tap({930, 30}); // the window's cross
    pass(500);
    // A No returns to the outcomes and tells the server nothing. The Yes further down tells it and
    // closes only the outcomes, while the panel itself stays open.
    EXPECT_EQ(tapped("No"), nothing);
    EXPECT_TRUE(reads("Life: +600"));
    tap({930, 30});
    pass(500);
    EXPECT_EQ(tapped("Yes"), request(OpcodeTable::CG_CLOSE_BATCH_PANEL));
    EXPECT_FALSE(reads("Life: +600"));
    EXPECT_TRUE(panel.isOpen());
}

// Between question and answer, the server has put another draug into the slot.
TEST_F(DraugPanelTest, OnlyTheDraugInQuestionIsSold) {
    carry(draug(0, 1));
    open();
    const auto ask = [&] {
        tap({144, 474}); // the first slot of the bag
        pass(500);
        EXPECT_EQ(tapped("Sell"), nothing);
    };
    ask();
    // The slot is the same, but the id is 78 instead of 77. A request to sell names only bag and
    // slot, so a Yes to the old question would sell the wrong draug and therefore has to send
    // nothing.
    carry(draug(0, 1, CRANE + 1, "78"));
    EXPECT_EQ(tapped("Yes"), nothing);
    // Asked anew, the question is about draug 78, and now the Yes goes through.
    ask();
    EXPECT_EQ(tapped("Yes"), request(OpcodeTable::CG_SELL_ITEM, place()));
}

TEST_F(DraugPanelTest, AWeaponHasItsOwnDraugs) {
    const auto worn = draug(0, 1);
    // Worn draugs lie in one bag without an owner, so it is this id that decides which general
    // shows them. Here it is the id of Guan's sword.
    worn->addonProps.push_back({Keys::DRAUG_BIND_WEAPON_ID, GUAN.toHexString()});
    open();
    items.updateBagItem({}, Bags::PET_FENGLING, worn);
    EXPECT_FALSE(reads("Crane"));
    tapped("Guan");
    EXPECT_TRUE(reads("Crane"));
    // The open panel has to follow the removal by itself, without another tap on the tab.
    items.removeBagItem(Bags::PET_FENGLING, 0, {});
    EXPECT_FALSE(reads("Crane"));
}
