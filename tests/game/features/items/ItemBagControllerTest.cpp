/*
 * Exercises the keeping of items, item kinds and worn gear: by direct calls, by server messages
 * passed through ItemMessageHandlers, and by the bytes of outgoing requests. A bag is found by its
 * id and, for what generals wear, by the general as well. The tests work on the one controller in
 * the registry, so the fixture empties it before and after each of them. Requests pile up in
 * GameServer until they are read, and reading them starts a new list.
 */
#include "game/features/items/ItemBagController.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/OpcodeTable.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemMessageHandlers.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/items/ItemTypes.h"
#include "game/frame/ControllerRegistry.h"
#include "tests/support/GameServer.h"
#include "tests/support/LayersFixture.h"

namespace {

using Bags = BagPackIds;
using Items = std::vector<Ref<ItemInstanceRecord>>;

// The first number is the high half: Zhao goes out as four bytes for 1, then four for 2.
const Long64 ZHAO{1, 2}, GUAN{1, 3};

Ref<ItemInstanceRecord> item(int index, int templateId, int amount = 1) {
    // Bag and owner are left unset, because the controller fills them in when it takes the item
    // over.
    const auto made = make<ItemInstanceRecord>();
    made->index = index;
    made->templateId = templateId;
    made->amount = amount;
    return made;
}

Ref<ItemTemplateRecord> kindOf(int templateId) {
    const auto made = make<ItemTemplateRecord>();
    made->templateId = templateId;
    return made;
}

class ItemBagControllerTest : public LayersFixture {
protected:
    ItemBagControllerTest() { items.clear(); }
    ~ItemBagControllerTest() override { items.clear(); }

    void fill(int bagId, const Items& content, const Long64& owner = {}) {
        items.setBagContent(owner, bagId, 0, content);
    }
    // "slot:template" of everything in a bag.
    std::string in(int bagId, const Long64& owner = {}) const {
        // Keeps the order of getBagItems, so the tests check the sequence too. A space follows
        // each entry, also the last one, and an empty bag gives an empty text.
        std::string text;
        for (const auto& held : items.getBagItems(bagId, owner))
            text += std::to_string(held->index) + ":" + std::to_string(held->templateId) + " ";
        return text;
    }

    ItemBagController& items = controllers().item();
    GameServer server;
};

} // namespace

TEST_F(ItemBagControllerTest, AsksForUnknownKindsAndCallsEachWaitingOneOnce) {
    struct Waiting : Object {
        void arrived(const Ref<ItemTemplateRecord>& kind) { known += std::to_string(kind->templateId) + " "; }
        std::string known;
    };
    const auto first = make<Waiting>(), second = make<Waiting>();
    EXPECT_FALSE(items.getItemTemplate(1001, {first, &Waiting::arrived}));
    EXPECT_FALSE(items.getItemTemplate(1001, {first, &Waiting::arrived}));
    EXPECT_FALSE(items.getItemTemplate(1001, {second, &Waiting::arrived}));
    EXPECT_FALSE(items.getItemTemplate(1001));
    // One kind is asked for, and 1001 is 3 * 256 + 0xE9 (233). All four calls send this, even
    // where somebody is waiting already or no callback is given.
    const GameServer::Request asked{OpcodeTable::CG_ITEM_TEMPLATES, {0, 1, 0, 0, 3, 0xE9}};
    EXPECT_EQ(server.requests(), GameServer::Requests(4, asked));

    // Nobody waits for kind 7. The first 1001 calls both objects once, although one was entered
    // twice with the same method; the second 1001 finds nobody waiting.
    items.addItemTemplates({kindOf(7), kindOf(1001)});
    items.addItemTemplates({kindOf(1001)});
    EXPECT_EQ(first->known, "1001 ");
    EXPECT_EQ(second->known, "1001 ");
    // A known kind comes back at once, and the callback runs during the call, without a request.
    EXPECT_TRUE(items.getItemTemplate(1001, {first, &Waiting::arrived}));
    EXPECT_EQ(first->known, "1001 1001 ");
    EXPECT_TRUE(server.requests().empty());
}

TEST_F(ItemBagControllerTest, CountsInBagAndStoreAndWhatAGeneralWears) {
    fill(Bags::PRIM, {item(0, 5, 3), item(1, 6, 9)});
    fill(Bags::STORE, {item(0, 5, 4)});
    fill(Bags::PET_EQUIP, {item(1, 5)}, ZHAO);
    // 3 in the bag and 4 in the store make 7. The second argument is a ceiling, with 0 for none: 5
    // cuts the sum to 5, while 9 leaves it at 7. Naming Zhao adds the one he wears.
    EXPECT_EQ(items.getItemCount(5), 7);
    EXPECT_EQ(items.getItemCount(5, 5), 5);
    EXPECT_EQ(items.getItemCount(5, 9), 7);
    EXPECT_EQ(items.getItemCount(5, 0, ZHAO), 8);
    EXPECT_EQ(items.findBagItemByTemplate(5)->bagId, Bags::PRIM);
    EXPECT_FALSE(items.findBagItemByTemplate(99));
    EXPECT_EQ(items.findItemPos(6), std::pair(Bags::PRIM, 1));
    EXPECT_FALSE(items.findItemPos(99));
}

TEST_F(ItemBagControllerTest, WhatWasSoldLastComesFirst) {
    fill(Bags::BUYBACK, {item(1, 10), item(3, 30), item(2, 20)});
    EXPECT_EQ(in(Bags::BUYBACK), "1:10 3:30 2:20 "); // as the server sees it
    // The update sorts the bag by slot, highest first, whereas the complete content above kept the
    // order in which it came.
    items.updateBagItem({}, Bags::BUYBACK, item(4, 40));
    EXPECT_EQ(in(Bags::BUYBACK), "4:40 3:30 2:20 1:10 ");
}

TEST_F(ItemBagControllerTest, KeepsWhatEachGeneralWears) {
    fill(Bags::PET_EQUIP, {item(0, 1), item(1, 2)}, ZHAO);
    fill(Bags::PET_EQUIP, {item(1, 3)}, GUAN);
    // Slot 1 is taken and gets replaced, slot 2 is new. Zhao's gear stays as it was, and the
    // removal at his empty slot 2 leaves Guan's item there alone.
    items.updateBagItem(GUAN, Bags::PET_EQUIP, item(1, 4));
    items.updateBagItem(GUAN, Bags::PET_EQUIP, item(2, 5));
    items.removeBagItem(Bags::PET_EQUIP, 0, ZHAO);
    items.removeBagItem(Bags::PET_EQUIP, 2, ZHAO); // where nothing is
    EXPECT_EQ(in(Bags::PET_EQUIP, ZHAO), "1:2 ");
    EXPECT_EQ(in(Bags::PET_EQUIP, GUAN), "1:4 2:5 ");
    EXPECT_EQ(items.getItem(Bags::PET_EQUIP, 2, GUAN)->ownerPetId, GUAN);
    EXPECT_EQ(in(Bags::PET_EQUIP), "");
}

TEST_F(ItemBagControllerTest, ItemsChangePlaces) {
    fill(Bags::PRIM, {item(3, 30), item(4, 40)});
    fill(Bags::PET_EQUIP, {item(1, 10)}, ZHAO);
    // The two items trade places: 30 goes to Zhao's slot 1 and 10 to slot 3 of the bag. What
    // arrives is appended, which is why slot 4 is read before slot 3.
    items.swapBagItems(Bags::PRIM, 3, Bags::PET_EQUIP, 1, ZHAO);
    EXPECT_EQ(in(Bags::PRIM), "4:40 3:10 ");
    EXPECT_EQ(in(Bags::PET_EQUIP, ZHAO), "1:30 ");
    // With one side empty a swap is a plain move, and it works in both directions. The item must
    // take on the id of its new bag.
    items.swapBagItems(Bags::PRIM, 4, Bags::STORE, 0, {}); // an empty slot
    EXPECT_EQ(in(Bags::PRIM), "3:10 ");
    EXPECT_EQ(in(Bags::STORE), "0:40 ");
    EXPECT_EQ(items.getItem(Bags::STORE, 0)->bagId, Bags::STORE);
    items.swapBagItems(Bags::PRIM, 4, Bags::STORE, 0, {}); // from there
    EXPECT_EQ(in(Bags::PRIM), "3:10 4:40 ");
    EXPECT_EQ(in(Bags::STORE), "");
}

TEST_F(ItemBagControllerTest, MergingCostsWhatIsMissing) {
    const auto source = [](int templateId, int type, int need) {
        const auto made = make<ItemSourceRecord>();
        made->templateId = templateId;
        made->itemType = type;
        made->needCount = need;
        return made;
    };
    fill(Bags::PRIM, {item(0, 1, 1), item(1, 2, 9)});
    const auto ore = source(1, ItemTypes::MATERIAL, 4), silk = source(2, ItemTypes::MATERIAL, 6);
    const auto sword = source(3, ItemTypes::EQUIP, 1), bow = source(4, ItemTypes::EQUIP, 1);
    // A missing piece comes to 10 here. Of the ore 3 of 4 are missing, and the sword entirely, so
    // it is 40; the 9 silk cover the 6 needed. Further down seven pieces are missing, yet six are
    // charged.
    EXPECT_EQ(items.mergeCost(10, 110, {ore, silk, sword}, {}), 40);
    EXPECT_EQ(items.mergeCost(10, 110, {sword, bow}, {}), 20);
    EXPECT_EQ(items.mergeCost(10, 110, {silk}, {}), 0);
    EXPECT_EQ(items.mergeCost(10, 110, {sword, bow, bow, bow, bow, bow, bow}, {}), 60) << "the window shows six";
    fill(Bags::PET_EQUIP, {item(1, 3)}, ZHAO);
    EXPECT_EQ(items.mergeCost(10, 110, {sword, bow}, ZHAO), 10) << "he wears the sword";
}

TEST_F(ItemBagControllerTest, TellsWhichItemHasBecomeStronger) {
    Value told = "nothing";
    const NotificationBus::Subscriber listener = {this, [&](const Notification& notice) { told = notice.body; }};
    NotificationBus::subscribeNotification(NotificationIds::UPGRADE_UPDATE, listener);
    items.enhanceDone(Bags::PET_EQUIP, 1, ZHAO);
    // At an empty slot there is no item to tell of, so the first text stays.
    EXPECT_EQ(told, Value("nothing"));
    fill(Bags::PET_EQUIP, {item(1, 10)}, ZHAO);
    items.enhanceDone(Bags::PET_EQUIP, 1, ZHAO);
    EXPECT_EQ(told.object<ItemInstanceRecord>(), items.getItem(Bags::PET_EQUIP, 1, ZHAO));
    // The listener refers to a local variable, so it has to leave the bus before the test ends.
    NotificationBus::unsubscribeNotification(NotificationIds::UPGRADE_UPDATE, listener);
}

TEST_F(ItemBagControllerTest, TheNextPlayerFindsNothing) {
    items.addItemTemplates({kindOf(1)});
    for (int bagId = Bags::PRIM; bagId <= Bags::FASHION; ++bagId)
        fill(bagId, {item(0, 1)}, ZHAO);
    items.clear();
    for (int bagId = Bags::PRIM; bagId <= Bags::FASHION; ++bagId)
        EXPECT_EQ(in(bagId, ZHAO), "");
    EXPECT_FALSE(items.getItemTemplate(1));
}

TEST_F(ItemBagControllerTest, MessagesFillTheBags) {
    ByteWriter content;
    // Of the two ids the second is the owner of what follows. The item itself starts with its
    // slot, 5, and its kind, 1001.
    ZHAO.write(content);
    GUAN.write(content);
    content.writeByte(Bags::PET_EQUIP).writeShort(6).writeShort(1);
    content.writeShort(5).writeInt(1001).writeShort(2).writeInt(300);
    content.writeShort(1).writeShort(8000).writeUTF("12"); // special properties
    content.writeShort(0).writeShort(0);
    GameServer::say<ItemMessageHandlers>(OpcodeTable::GC_BAG_CONTENT, content);
    const Ref<ItemInstanceRecord> worn = items.getItem(Bags::PET_EQUIP, 5, GUAN);
    ASSERT_TRUE(worn);
    EXPECT_EQ(worn->price, 300);
    EXPECT_EQ(worn->ownerPetId, GUAN);
    EXPECT_EQ(worn->specProps, (std::vector<PropertyPair>{{8000, "12"}}));

    ByteWriter moved;
    moved.writeByte(Bags::PET_EQUIP).writeShort(5).writeByte(Bags::PRIM).writeShort(8);
    GUAN.write(moved);
    GameServer::say<ItemMessageHandlers>(OpcodeTable::GC_BAG_ITEM_MOVE, moved);
    EXPECT_EQ(in(Bags::PRIM), "8:1001 ");

    ByteWriter cut = content;
    // With three bytes less the message breaks off after the item's properties. The handler must
    // read everything before it stores anything, or Guan would wear the item again.
    const ByteView damaged = ByteView(cut).first(cut.size() - 3);
    EXPECT_THROW(GameServer::say<ItemMessageHandlers>(OpcodeTable::GC_BAG_CONTENT, damaged), DataError);
    EXPECT_EQ(in(Bags::PET_EQUIP, GUAN), ""); // nothing has changed

    ByteWriter removed;
    removed.writeByte(Bags::PRIM).writeShort(8);
    Long64().write(removed);
    GameServer::say<ItemMessageHandlers>(OpcodeTable::GC_BAG_ITEM_REMOVE, removed);
    EXPECT_EQ(in(Bags::PRIM), "");
}

TEST_F(ItemBagControllerTest, AGeneralsPlacesForFatesOnlyBecomeMore) {
    PetRosterController& roster = controllers().pet();
    // A pair holds the count the server names and the count kept afterwards: 4 after 5 is ignored.
    for (const auto& [count, held] : {std::pair(3, 3), std::pair(5, 5), std::pair(4, 5)}) {
        ByteWriter capacity;
        capacity.writeByte(Bags::PET_FATESLOT).writeShort(count);
        GUAN.write(capacity);
        GameServer::say<ItemMessageHandlers>(OpcodeTable::GC_BAG_CAPACITY, capacity);
        EXPECT_EQ(roster.getFateSlotCapacity(GUAN), held);
    }
    // The fixture clears the items but not the roster, which is shared as well.
    roster.clear();
}

TEST_F(ItemBagControllerTest, RequestsNameThePlace) {
    items.moveItem(Bags::PRIM, 7, Bags::STORE, -1);
    items.useItem(Bags::PRIM, 7, ZHAO);
    items.sellItem(Bags::PRIM, 7);
    ItemMessages::CG_OPEN_SLOT(Bags::STORE, 7);
    ItemMessages::CG_OPEN_ITEM(Bags::PRIM, 7, ZHAO);
    ItemMessages::CG_SHENBING_ENHANCE(Bags::WEAPON_FALLDOWN, 7, ZHAO, 9);
    ItemMessages::CG_MERGE_ITEM(Bags::PRIM, 7, ZHAO, 1);
    ItemMessages::CG_EQUIP_ENHANCE(Bags::PET_EQUIP, 1, ZHAO, true);
    ItemMessages::CG_REFINE_WEAPON(3, GUAN);
    ItemMessages::CG_QUICK_STORE();
    // The round brackets make eight zero bytes, sent where no general is meant; braces would make
    // a single byte of value 8.
    const Bytes zhao{0, 0, 0, 1, 0, 0, 0, 2}, guan{0, 0, 0, 1, 0, 0, 0, 3}, nobody(8);
    const auto bytes = [](Bytes head, const Bytes& owner, Bytes tail = {}) {
        head.insert(head.end(), owner.begin(), owner.end());
        head.insert(head.end(), tail.begin(), tail.end());
        return head;
    };
    // The list is compared in the order of the calls. Slots take two bytes, high byte first, so -1
    // leaves as 0xFFFF. Selling and opening a slot name no owner.
    EXPECT_EQ(server.requests(),
              (GameServer::Requests{{OpcodeTable::CG_MOVE_ITEM, bytes({1, 0, 7, 2, 0xFF, 0xFF}, nobody)},
                                    {OpcodeTable::CG_USE_ITEM, bytes({1, 0, 7}, zhao)},
                                    {OpcodeTable::CG_SELL_ITEM, {1, 0, 7}},
                                    {OpcodeTable::CG_OPEN_SLOT, {2, 0, 7}},
                                    {OpcodeTable::CG_OPEN_ITEM, bytes({1, 0, 7}, zhao)},
                                    {OpcodeTable::CG_SHENBING_ENHANCE, bytes({12, 0, 7}, zhao, {0, 9})},
                                    {OpcodeTable::CG_MERGE_ITEM, bytes({1, 0, 7}, zhao, {1})},
                                    {OpcodeTable::CG_EQUIP_ENHANCE, bytes({3, 0, 1}, zhao, {1})},
                                    {OpcodeTable::CG_REFINE_WEAPON, bytes({3}, guan)},
                                    {OpcodeTable::CG_QUICK_STORE, {}}}));
}
