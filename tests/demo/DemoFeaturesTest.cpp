/*
 * Joins a player of the demo server and the client's message handlers by a socket pair within one
 * process. A test writes a request to its end, the player's features answer, and the answer is cut
 * into messages and handed to the handlers, which fill the client's controllers. The expectations
 * look at those controllers, so they cover both what the server writes and what the client reads.
 * The controllers are emptied before and after each test.
 */
#include "demo/server/DemoPlayer.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/generals/HireablePetRecord.h"
#include "game/features/generals/PetMessageHandlers.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessageHandlers.h"
#include "game/features/notices/SystemMessageHandlers.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/DailyCounterMessageHandlers.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/player/PlayerPropertyMessageHandlers.h"
#include "game/features/player/StaminaPriceMessageHandlers.h"
#include "game/features/player/StaminaPurchaseController.h"
#include "game/frame/ControllerRegistry.h"
#include "tests/support/LayersFixture.h"

#include <gmock/gmock.h>
#include <sys/socket.h>
#include <unistd.h>

using testing::IsEmpty;
using Keys = GamePropertyKeys;

namespace {

// A player who is in the game of the stand-in server, and what the client makes of what he is told.
class DemoFeaturesTest : public LayersFixture {
protected:
    // The handlers have to be known before the player enters, because the listen() at the end
    // hands them what entering sends, and a message without a handler is dropped silently.
    DemoFeaturesTest() {
        forget();
        know<PlayerPropertyMessageHandlers>();
        know<DailyCounterMessageHandlers>();
        know<StaminaPriceMessageHandlers>();
        know<PetMessageHandlers>();
        know<SystemMessageHandlers>();
        know<ItemMessageHandlers>();

        int ends[2];
        // Without SOCK_NONBLOCK the read in listen() would wait forever whenever no answer is
        // there. The first end goes to the player's connection, the second stays with the test.
        EXPECT_EQ(::socketpair(AF_UNIX, SOCK_STREAM | SOCK_NONBLOCK, 0, ends), 0);
        socket = ends[1];
        player = make<DemoPlayer>(server, make<DemoConnection>(ends[0]));
        player->account = &server.accounts.guest("a device");
        server.accounts.createRole(*player->account, "Zhao Yun", 4);
        player->enter();
        listen();
    }
    ~DemoFeaturesTest() override {
        ::close(socket);
        forget();
        // Checked after every test, so a request that the server complains about fails the test
        // even if the test itself looks at something else.
        EXPECT_THAT(server.complaints, IsEmpty());
        // Members are destroyed in reverse order of declaration, so the server would go first and
        // leave the player, declared above it, behind.
        player = nullptr; // before its server
    }

    // A controller that a new test fills has to be emptied here too, or its contents could reach
    // the next test.
    void forget() {
        store.clear();
        roster.clear();
        controllers().dailyCounter().clear();
        controllers().phyPrice().clear();
        controllers().item().clear();
    }
    void ask(int opcode, const ByteWriter& body = {}) {
        // The length counts the two shorts of the header as well: a body of 8 bytes is sent with
        // length 12.
        const ByteWriter frame = ByteWriter().writeShort(int(body.size() + 4)).writeShort(opcode).writeBytes(body);
        EXPECT_EQ(::write(socket, frame.bytes().data(), frame.size()), ssize_t(frame.size()));
        // The answer has been handled when ask() returns, so a test can look at the controllers on
        // its next line.
        listen();
    }

    // References with initialisers are bound before the constructor's body runs, so forget() can
    // already use them there.
    PlayerPropertyController& store = controllers().playerProps();
    PetRosterController& roster = controllers().pet();
    Ref<DemoPlayer> player;

private:
    template <class Handlers> void know() {
        const Ref<Handlers> made = make<Handlers>();
        made->registerInto(table);
        // Keeps the handler alive for as long as the table that calls it. The table is declared
        // later and therefore goes first.
        handlers.push_back(made);
    }
    void listen() {
        // Gives the player time to read the request and to answer it before the one read below.
        pass(200);
        Bytes bytes(100'000);
        // With nothing to read the result is -1, which becomes a size of 0, and the loop does not
        // run.
        bytes.resize(size_t(std::max<ssize_t>(0, ::read(socket, bytes.data(), bytes.size()))));
        for (ByteReader reader(bytes); reader.remaining() > 0;) {
            const int size = reader.readUnsignedShort(), opcode = reader.readShort();
            // Each message gets a reader of its own, so a handler that reads too little cannot
            // shift the start of the next message.
            ByteReader body(reader.readBytes(size_t(size - 4)));
            if (const auto handler = table.find(opcode); handler != table.end()) {
                handler->second(body);
                EXPECT_EQ(body.remaining(), 0) << "bytes of " << opcode << " are left over";
            }
        }
    }

    std::vector<Ref<MessageHandlerBase>> handlers;
    MessageHandlerBase::Table table;
    DemoServer server{{}};
    int socket = -1;
};

} // namespace

TEST_F(DemoFeaturesTest, ThePlayerHasAHeroAndFourGenerals) {
    EXPECT_EQ(store.playerBrief.name, "Zhao Yun");
    EXPECT_EQ(store.level(), 45);
    ASSERT_EQ(roster.petList.size(), 5);
    EXPECT_EQ(roster.petList[0]->name, "Zhao Yun");
    EXPECT_EQ(roster.getBodyImage(), "11002");

    const Long64 guan = roster.getPetByName("Guan Yu")->petId;
    // The client does not know this property from entering alone. It comes with the answer to the
    // request below.
    EXPECT_EQ(store.getRoleProp(guan, Keys::CRIT).toInt(), 0);
    ByteWriter id;
    guan.write(id);
    ask(OpcodeTable::CG_PET_B_PROPS, id);
    EXPECT_GT(store.getRoleProp(guan, Keys::CRIT).toInt(), 0);
}

TEST_F(DemoFeaturesTest, StaminaCostsGoldAndGetsDearer) {
    // Kept as numbers beforehand, because the purchase changes the gold, the price and the count
    // that they are compared with.
    const int gold = store.playerPropMap[Keys::YUANBAO].toInt(), cost = controllers().phyPrice().cost();
    const int left = controllers().dailyCounter().times(DailyCounterTypes::BUY_STAMINA);
    EXPECT_GT(cost, 0);
    ask(OpcodeTable::CG_BUY_STAMINA);
    EXPECT_EQ(store.playerPropMap[Keys::YUANBAO].toInt(), gold - cost);
    EXPECT_GT(controllers().phyPrice().cost(), cost);
    EXPECT_EQ(controllers().dailyCounter().times(DailyCounterTypes::BUY_STAMINA), left - 1);
}

TEST_F(DemoFeaturesTest, GeneralsAreHiredAndSentAway) {
    ask(OpcodeTable::CG_HIREABLE_PET_LIST);
    ASSERT_FALSE(roster.hireablePets.empty());
    // Copied before hiring, since the answers may replace the records in the roster. The number is
    // also needed later to find the same general again.
    const int cheapest = roster.hireablePets[0]->petTemplate.tmplId;
    const int coins = store.coin(), cost = roster.hireablePets[0]->needCoin;
    ask(OpcodeTable::CG_HIRE_PET, ByteWriter().writeInt(cheapest));
    EXPECT_EQ(roster.petList.size(), 6);
    EXPECT_EQ(store.coin(), coins - cost);

    ByteWriter id;
    roster.getPetByTemplateId(cheapest)->petId.write(id);
    ask(OpcodeTable::CG_REMOVE_BATTLE_PET, id);
    EXPECT_EQ(roster.petList.size(), 5);
    // The flag is part of the list of those for hire, so the list has to be asked for again after
    // the general has left.
    ask(OpcodeTable::CG_HIREABLE_PET_LIST);
    EXPECT_EQ(roster.getHireablePet(cheapest)->returnFlag, 1);
}

TEST_F(DemoFeaturesTest, ItemsAreWornAndSold) {
    ItemBagController& items = controllers().item();
    const Long64 hero = roster.petList[0]->petId;
    // Bag and slot, the beginning that wearing and selling have in common. Wearing adds the one
    // who is to wear the thing.
    const auto request = [](int slot) {
        ByteWriter body;
        body.writeByte(BagPackIds::PRIM).writeShort(slot);
        return body;
    };
    const Ref<ItemInstanceRecord> sword = items.getBagItems(BagPackIds::PRIM).at(0);
    // One template is asked for: the count comes first, then its number. The name is known to the
    // client only after that.
    ask(OpcodeTable::CG_ITEM_TEMPLATES, ByteWriter().writeShort(1).writeInt(sword->templateId));
    ASSERT_TRUE(items.itemTmplMap.contains(sword->templateId));
    EXPECT_EQ(items.itemTmplMap[sword->templateId]->name, "Dragon Sword");

    ByteWriter worn = request(0);
    hero.write(worn);
    ask(OpcodeTable::CG_USE_ITEM, worn);
    EXPECT_EQ(items.getItem(BagPackIds::PET_EQUIP, 1, hero), sword);
    EXPECT_TRUE(items.getItem(BagPackIds::PRIM, 0)); // what the hero has worn before

    // Slot 0 now holds the exchanged weapon. Its price has to be read before the sale empties the
    // slot.
    const int coins = store.coin(), price = items.getItem(BagPackIds::PRIM, 0)->price;
    ask(OpcodeTable::CG_SELL_ITEM, request(0));
    EXPECT_EQ(store.coin(), coins + price);
    EXPECT_FALSE(items.getItem(BagPackIds::PRIM, 0));
    EXPECT_EQ(items.getBagItems(BagPackIds::BUYBACK).size(), 1u);
}

TEST_F(DemoFeaturesTest, GeneralsWearEachThingInItsPlaceOnly) {
    ItemBagController& items = controllers().item();
    const Long64 hero = roster.petList[0]->petId;
    const auto move = [&](int fromBag, int fromSlot, int toBag, int toSlot) {
        ByteWriter body;
        body.writeByte(fromBag).writeShort(fromSlot).writeByte(toBag).writeShort(toSlot);
        hero.write(body);
        ask(OpcodeTable::CG_MOVE_ITEM, body);
    };
    // SWORD and POTION are slots of the bag, WEAPON and HELMET slots of what the hero wears.
    constexpr int SWORD = 0, POTION = 10, WEAPON = 1, HELMET = 3;
    const Ref<ItemInstanceRecord> helmet = items.getItem(BagPackIds::PET_EQUIP, HELMET, hero);
    const Ref<ItemInstanceRecord> potion = items.getItem(BagPackIds::PRIM, POTION);
    const Ref<ItemInstanceRecord> sword = items.getItem(BagPackIds::PRIM, SWORD);
    // Neither a potion nor a sword fits the place of the helmet. Both moves must leave the helmet
    // where it is.
    move(BagPackIds::PRIM, POTION, BagPackIds::PET_EQUIP, HELMET);
    move(BagPackIds::PRIM, SWORD, BagPackIds::PET_EQUIP, HELMET);
    EXPECT_EQ(items.getItem(BagPackIds::PET_EQUIP, HELMET, hero), helmet);

    // The target slot is taken by the potion, which stays there, while the helmet still leaves the
    // hero.
    move(BagPackIds::PET_EQUIP, HELMET, BagPackIds::PRIM, POTION); // goes beside it
    EXPECT_EQ(items.getItem(BagPackIds::PRIM, POTION), potion);
    EXPECT_FALSE(items.getItem(BagPackIds::PET_EQUIP, HELMET, hero));
    move(BagPackIds::PRIM, SWORD, BagPackIds::PET_EQUIP, WEAPON);
    EXPECT_EQ(items.getItem(BagPackIds::PET_EQUIP, WEAPON, hero), sword);
}

TEST_F(DemoFeaturesTest, WhatHappensByItselfCanBeCalledByName) {
    // The text starts with the name of the event, here followed by a number. An unknown name
    // throws.
    player->happen("buff 5");
    EXPECT_THROW(player->happen("avalanche"), std::runtime_error);
    player->feature<PlayerFeature>().change(Keys::GUILDID, "7");
    // The change above is seen by the client only when something reads the socket. The purchase
    // itself does not matter here.
    ask(OpcodeTable::CG_BUY_STAMINA); // and listen
    EXPECT_EQ(store.playerPropMap[Keys::GUILDID].toText(), "7");
}
