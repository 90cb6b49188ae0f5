/*
 * Plays the enhancing of worn weapons through simulated taps. Server messages and item updates
 * change the shared controllers, the panel shows the outcome as text, and the tests compare that
 * text and the requests that the taps send. Two generals with differently priced swords show whose
 * weapon a tap pays for. Reading the requests also empties their list, so a comparison covers what
 * was sent since the last reading. The panel has to be open before the sword can be tapped.
 */
#include "game/features/items/EquipEnhancePanel.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "game/config/OpcodeTable.h"
#include "game/features/cooldowns/CdQueueMessageHandlers.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/EquipPositions.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessageHandlers.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;
using Requests = GameServer::Requests;

const Long64 ZHAO{0, 7}, GUAN{0, 8};
constexpr int SWORD = 1;

// Two generals wear swords of the same kind.
class EquipEnhancePanelTest : public PackFixture {
protected:
    // Zhao alone carries the leader flag, and the tests count on his sword being shown before
    // anybody is chosen. The player's level is above both swords and his coins cover both prices,
    // so nothing stands in the way until a test changes it.
    EquipEnhancePanelTest() {
        views().stageLayers = layers;
        std::vector<Ref<PetInfoRecord>> pets;
        for (const auto& [id, name] : {std::pair(ZHAO, "Zhao Yun"), std::pair(GUAN, "Guan Yu")}) {
            pets.push_back(make<PetInfoRecord>());
            pets.back()->petId = id;
            pets.back()->name = name;
            pets.back()->bodyImg = "21001";
            pets.back()->leaderFlag = id == ZHAO;
        }
        roster.setPetList(pets);
        player[Keys::LEVEL] = 45;
        player[Keys::COIN] = 1'000;
        const auto sword = make<ItemTemplateRecord>();
        sword->templateId = SWORD;
        sword->name = "Sword";
        sword->icon = "sword_1";
        items.addItemTemplates({sword});
        wear(ZHAO, 3, 400);
        wear(GUAN, 12, 900);
    }

    // Puts a new record into the weapon slot, which replaces the one before. Level and price are
    // special properties and travel as text.
    void wear(const Long64& general, int level, int price, int kind = SWORD) {
        const auto sword = make<ItemInstanceRecord>();
        sword->index = EquipPositions::WUQI_POSITION;
        sword->templateId = kind;
        sword->specProps = {{Keys::ENHANCE_LEVEL, std::to_string(level)}, {Keys::UPGRADE_PRICE, std::to_string(price)}};
        items.updateBagItem(general, Bags::PET_EQUIP, sword);
    }
    // The server has made the sword of a general better.
    void sayDone(const Long64& general) {
        GameServer::say<ItemMessageHandlers>(
            OpcodeTable::GC_EQUIP_ENHANCE_DONE,
            ByteWriter().writeByte(Bags::PET_EQUIP).writeShort(EquipPositions::WUQI_POSITION).write(general));
    }
    static void sayQueue(int index, int seconds) {
        ByteWriter body;
        body.writeByte(CdQueueTypes::TYPE_EQUIP).writeByte(index).writeUTF("Forge").writeByte(1).writeByte(1);
        // The end of the wait is an absolute second of the server clock, or 0 for no wait.
        body.writeByte(0).writeInt(seconds ? ServerClock::getServerNowSec() + seconds : 0).writeShort(0);
        GameServer::say<CdQueueMessageHandlers>(OpcodeTable::GC_CD_UPDATE, body);
        GameServer::say<CdQueueMessageHandlers>(OpcodeTable::GC_CD_CLEAR_COST,
                                                ByteWriter().writeByte(CdQueueTypes::TYPE_EQUIP).writeShort(2));
    }
    void choose(const Long64& general) {
        NotificationBus::sendNotification(NotificationIds::SELECT_PET, roster.getPetById(general));
    }
    // The row is looked up at each tap and hit 44 units in from its corner. The result holds all
    // requests still unread, not just those of this tap.
    Requests tapOnSword() {
        const Rect place = TutorTargets::find(TutorTargets::ENHANCE_ROW)->bounds();
        tap({place.x + 44, place.y + 44});
        pass(500); // else the next tap makes it a double one
        return server.requests();
    }
    void open() {
        panel.show();
        pass(100);
        server.requests();
    }
    static Requests enhance(const Long64& general) {
        ByteWriter body;
        body.writeByte(Bags::PET_EQUIP).writeShort(EquipPositions::WUQI_POSITION).write(general).writeBoolean(false);
        return {{OpcodeTable::CG_EQUIP_ENHANCE, Bytes(ByteView(body).begin(), ByteView(body).end())}};
    }

    GameServer server;
    PetRosterController& roster = controllers().pet();
    ItemBagController& items = controllers().item();
    PropertyMap& player = controllers().playerProps().playerPropMap;
    EquipEnhancePanel& panel = views().upgrade();
    const Requests nothing;
};

} // namespace

TEST_F(EquipEnhancePanelTest, TheSecondTapPaysForWhatCanBeSeen) {
    open();
    EXPECT_EQ(tapOnSword(), nothing) << "it is only chosen";
    EXPECT_TRUE(reads("Next level: 400 coins"));
    EXPECT_EQ(tapOnSword(), enhance(ZHAO));

    choose(GUAN);
    tapOnSword();
    // Guan's sword is chosen by now. News about Zhao's must change neither the price shown, 900,
    // nor the sword that the next tap pays for.
    wear(ZHAO, 4, 500); // the answer comes late
    sayDone(ZHAO);
    EXPECT_TRUE(reads("Next level: 900 coins"));
    EXPECT_EQ(tapOnSword(), enhance(GUAN));
    wear(GUAN, 13, 1'000);
    sayDone(GUAN);
    EXPECT_TRUE(reads("Next level: 1000 coins"));

    // No template was added for this kind, so the price has to come from the item's own
    // properties.
    wear(ZHAO, 1, 70, SWORD + 1);
    choose(ZHAO);
    tapOnSword();
    EXPECT_TRUE(reads("Next level: 70 coins")) << "the server has not told yet what it is";
}

TEST_F(EquipEnhancePanelTest, SaysWhatStandsInTheWay) {
    // The sword is at level 3 and costs 400. Exactly 400 coins are enough and 399 are not; a
    // player of level 3 is refused and one of level 4 is not. The third case lacks coins too, yet
    // the level is named, so that reason goes first.
    const struct {
        int level, coins;
        const char* says;
        bool isPossible;
    } CASES[] = {{45, 400, "The fire is hot: tap it again for the next level.", true},
                 {45, 399, "You have not enough coins for the next level.", false},
                 {3, 0, "It cannot have a higher level than you.", false},
                 {4, 400, "The fire is hot: tap it again for the next level.", true}};
    open();
    tapOnSword();
    for (const auto& [level, coins, says, isPossible] : CASES) {
        pass(6'000); // the server has refused the last attempt
        player[Keys::LEVEL] = level;
        player[Keys::COIN] = coins;
        NotificationBus::sendNotification(NotificationIds::PROP_CHANGE);
        EXPECT_TRUE(reads(says)) << level << " " << coins;
        // One tap is enough, since the sword was chosen before the loop and stays so.
        EXPECT_EQ(tapOnSword(), isPossible ? enhance(ZHAO) : nothing) << level << " " << coins;
    }
}

TEST_F(EquipEnhancePanelTest, WhileAllForgesAreBusyGoldEndsTheShortestWait) {
    open();
    tapOnSword();
    sayQueue(1, 300);
    sayQueue(2, 100);
    // The shorter wait counts: 100 seconds read as 01:40. The 4 gold fit a price of two for each
    // minute begun, as do the 2 gold for 3 seconds further down.
    EXPECT_TRUE(reads("All forges are busy. The next one is free in 01:40."));
    const char* question = "Have a forge free at once for 4 gold?";
    EXPECT_EQ(tapOnSword(), nothing);
    EXPECT_TRUE(reads(question));
    tapOn("No");
    pass(500);
    EXPECT_EQ(server.requests(), nothing);

    tapOnSword();
    tapOn("Yes");
    pass(500);
    EXPECT_EQ(server.requests(), (Requests{{OpcodeTable::CG_QUICK_CD, {CdQueueTypes::TYPE_EQUIP, 2}}}));

    sayQueue(2, 3);
    tapOnSword();
    EXPECT_TRUE(reads("Have a forge free at once for 2 gold?"));
    // The question is overtaken: with a forge free, a yes must buy nothing. The next tap on the
    // sword, still chosen, goes through as usual.
    pass(3'000); // the wait ends by itself
    tapOn("Yes");
    pass(1'000);
    EXPECT_EQ(server.requests(), nothing);
    EXPECT_EQ(tapOnSword(), enhance(ZHAO));
}

TEST_F(EquipEnhancePanelTest, TheNextPlayerFindsNothingOfTheLastOne) {
    open();
    choose(GUAN);
    panel.close();
    NotificationBus::clear();
    // The panel is the same object and the roster still holds Guan, so a choice kept from before
    // would be readable here.
    panel.show();
    EXPECT_FALSE(reads("What Guan Yu wears"));
    EXPECT_FALSE(reads("green 2"));
}
