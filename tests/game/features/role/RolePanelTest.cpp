/*
 * Drives the window of generals, bag, store and shop with bus notifications and simulated taps,
 * then checks the bytes that reach a test server and the pages and texts on show. The fixture
 * supplies two generals, Zhao being the leader, and item kinds 1 to 3. Calling server.requests()
 * hands over what has come in since the last call, so tests also call it to drop the traffic of
 * opening pages before the step they measure. What a gesture sends depends on the pages that are
 * open and, for some requests, on the general who is selected.
 */
#include "game/features/role/RolePanel.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/role/RoleInfoPage.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/features/shop/MallGoodsCell.h"
#include "game/features/shop/PortableShopController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;
using Requests = GameServer::Requests;

const Long64 ZHAO{0, 7}, GUAN{0, 8};

Ref<ItemInstanceRecord> item(int kind, int slot = 0) {
    const auto made = make<ItemInstanceRecord>();
    made->templateId = kind;
    made->index = slot;
    made->amount = 1;
    return made;
}

class RolePanelTest : public PackFixture {
protected:
    // Kinds 1 to 3 get their templates here because the window asks the server about kinds it does
    // not know, and such requests would mix with those the tests compare. A test that needs the
    // asking uses kinds from 100 upwards.
    RolePanelTest() {
        PetRosterController& roster = controllers().pet();
        std::vector<Ref<PetInfoRecord>> pets;
        for (const auto& [id, name] : {std::pair(ZHAO, "Zhao Yun"), std::pair(GUAN, "Guan Yu")}) {
            pets.push_back(make<PetInfoRecord>());
            pets.back()->petId = id;
            pets.back()->name = name;
            pets.back()->bodyImg = "21001";
            pets.back()->leaderFlag = id == ZHAO;
        }
        roster.setPetList(pets);
        for (const int kind : {1, 2, 3}) {
            const auto known = make<ItemTemplateRecord>();
            known->templateId = kind;
            known->name = "Thing " + std::to_string(kind);
            items.addItemTemplates({known});
        }
    }

    // With filled set to false the cell keeps its bag and slot but holds no item, which is how the
    // tests stand for a free or a locked slot.
    static Ref<BagItemCell> cell(int bag, int slot, bool filled = true) {
        const auto made = make<BagItemCell>();
        made->packId = bag;
        made->slotIndex = slot;
        if (filled)
            made->setData(item(1, slot));
        return made;
    }
    // The cell carries the goods id, and its bag is SHOP, so the window can tell an offer from
    // something the player owns even though both show kind 1.
    static Ref<MallGoodsCell> goods(int goodsId) {
        const auto offered = make<ShopGoodsRecord>();
        offered->goodsId = goodsId;
        offered->templateId = 1;
        const auto made = make<MallGoodsCell>();
        made->packId = Bags::SHOP;
        made->setGoods(offered);
        return made;
    }
    // This name hides the tap(Point) of the base classes. Tests that touch a place on the screen
    // therefore have to write LayersFixture::tap or PackFixture::tap.
    static void tap(const Ref<BagItemCell>& tapped) {
        NotificationBus::sendNotification(NotificationIds::ONCLICK_GRID, tapped);
    }
    void answer(const std::string& button) {
        tapOn(button);
        pass(500); // else the next tap makes it a double one
    }
    Requests doubleTap(const Ref<BagItemCell>& tapped) {
        NotificationBus::sendNotification(NotificationIds::ONDOUBLE_CLICK_GRID, tapped);
        return server.requests();
    }
    // The notification takes the target first and the dragged cell second. Swapped arguments would
    // turn a sale into a purchase in ADropGoesWhereItFalls.
    Requests drop(const Ref<BagItemCell>& target, const Ref<BagItemCell>& dragged) {
        NotificationBus::sendNotification(NotificationIds::ONPUT_GRID, target, dragged);
        return server.requests();
    }
    // Builds the expected body in wire order: source bag and slot, target bag and slot, then the
    // eight bytes of the owner. Double taps expect -1 as the target slot, since the player has not
    // pointed at one.
    static Requests move(int from, int fromSlot, int to, int toSlot, const Long64& owner) {
        ByteWriter body;
        body.writeByte(from).writeShort(fromSlot).writeByte(to).writeShort(toSlot).write(owner);
        return {{OpcodeTable::CG_MOVE_ITEM, Bytes(ByteView(body).begin(), ByteView(body).end())}};
    }

    GameServer server;
    ItemBagController& items = controllers().item();
    RolePanel& panel = views().role();
    const Requests nothing;
    // Bag 1, slot 5 as two bytes, then the eight bytes of Zhao's id {0, 7}. For Guan the last byte
    // would be 8, so comparing with this constant also checks who is meant.
    const Requests use{{OpcodeTable::CG_USE_ITEM, {1, 0, 5, 0, 0, 0, 0, 0, 0, 0, 7}}};
    const Requests sell{{OpcodeTable::CG_SELL_ITEM, {1, 0, 5}}};
    // The goods id 9 as four bytes. No bag slot is part of it, so a purchase looks the same
    // wherever the goods are dropped.
    const Requests buy{{OpcodeTable::CG_BUY_GOODS, {0, 0, 0, 9}}};
};

} // namespace

TEST_F(RolePanelTest, ADoubleTapDoesWhatThePageBesideTheBagIsFor) {
    panel.showPage(PanelIds::ROLE_INFO_BOX);
    EXPECT_EQ(doubleTap(cell(Bags::PRIM, 5)), use);
    EXPECT_EQ(doubleTap(cell(Bags::PET_EQUIP, 1)), move(Bags::PET_EQUIP, 1, Bags::PRIM, -1, ZHAO));
    EXPECT_EQ(doubleTap(cell(Bags::FASHION, 0)), move(Bags::FASHION, 0, Bags::PRIM, -1, ZHAO));
    EXPECT_EQ(doubleTap(cell(Bags::PRIM, 5, false)), nothing) << "nothing lies there";
    EXPECT_EQ(panel.lastGridIndex, 5);

    panel.showPage(PanelIds::ROLE_STORE_BOX);
    // The way into the store names no owner, while the way back out of it carries the id of the
    // general on show.
    EXPECT_EQ(doubleTap(cell(Bags::PRIM, 5)), move(Bags::PRIM, 5, Bags::STORE, -1, {}));
    EXPECT_EQ(doubleTap(cell(Bags::STORE, 3)), move(Bags::STORE, 3, Bags::PRIM, -1, ZHAO));

    panel.showPage(PanelIds::ROLE_MALL_BOX);
    EXPECT_EQ(doubleTap(cell(Bags::PRIM, 5)), sell);
    EXPECT_EQ(doubleTap(goods(9)), buy);
    EXPECT_EQ(doubleTap(cell(Bags::BUYBACK, 2)), move(Bags::BUYBACK, 2, Bags::PRIM, -1, ZHAO));
    // Turning the right page takes the bag away while the mall stays on the left. The requests
    // caused by that are dropped before the double tap is measured.
    panel.turnTo(PanelIds::ROLE_ROLE_PROP2_BOX);
    server.requests();
    const Ref<BagItemCell> tapped = cell(Bags::PRIM, 5);
    tap(tapped);
    EXPECT_EQ(doubleTap(tapped), nothing) << "the bag is not there";

    panel.close();
    EXPECT_EQ(doubleTap(cell(Bags::PRIM, 5)), nothing);
}

TEST_F(RolePanelTest, WhatAGeneralTakesOffIsSeenInTheBag) {
    // Registers kind 1 a second time, now as equipment; the fixture had given it no type.
    const auto kind = make<ItemTemplateRecord>();
    kind->templateId = 1;
    kind->type = ItemTypes::EQUIP;
    items.addItemTemplates({kind});
    items.setBagContent(ZHAO, Bags::PET_EQUIP, 6, {item(1, 1)});
    panel.showPage(PanelIds::ROLE_INFO_BOX);
    panel.turnTo(PanelIds::ROLE_TRAIN_BOX);
    pass(1000);
    server.requests();
    // Beside the training page a double tap on worn equipment must neither send a move nor turn
    // the page. The button "Take off" is a plain decision, so it does both: the item goes to the
    // bag and the bag comes into view.
    EXPECT_EQ(doubleTap(cell(Bags::PET_EQUIP, 1)), nothing) << "what he has paid for may wait on the page";
    EXPECT_EQ(panel.rightPageId(), PanelIds::ROLE_TRAIN_BOX);
    LayersFixture::tap({177, 470});
    tapOn("Take off"); // at once
    EXPECT_EQ(server.requests(), move(Bags::PET_EQUIP, 1, Bags::PRIM, -1, ZHAO));
    EXPECT_EQ(panel.rightPageId(), PanelIds::ROLE_BAG_BOX);
}

TEST_F(RolePanelTest, ASecondTapDoesNothingWhenAnotherPageHasComeBesideTheBag) {
    items.setBagContent({}, Bags::PRIM, 30, {item(1, 0)});
    panel.showPage(PanelIds::ROLE_INFO_BOX);
    pass(1000);
    server.requests();
    LayersFixture::tap({578, 182});
    // The two taps are 150 + 100 = 250 ms apart, which is close enough for a double tap; answer()
    // waits 500 ms to avoid one. The page that opens between them must keep the second tap from
    // selling the item.
    pass(150);
    controllers().carryShop().showCarryShopGoods({}); // the player wants to wear the sword, not to sell it
    pass(100);
    LayersFixture::tap({578, 182});
    EXPECT_EQ(server.requests(), nothing);
}

// The page of the gems begins with the leader, whomever the window has shown before.
TEST_F(RolePanelTest, APillIsForTheGeneralWhomThePlayerSees) {
    const auto pill = make<ItemTemplateRecord>();
    pill->templateId = 9;
    pill->type = ItemTypes::DANYAO;
    items.addItemTemplates({pill});
    const Ref<BagItemCell> cellOfPill = cell(Bags::PRIM, 5);
    // Replaces the item of kind 1 that cell() has put in, keeping slot 5 so that the request can
    // be compared with use.
    cellOfPill->setData(item(9, 5));
    panel.showPage(PanelIds::ROLE_INFO_BOX);
    // Guan is selected first so that the change back to the leader on the gem page can be seen. If
    // the choice survived, the request would end in 8 instead of 7.
    panel.selectPet(controllers().pet().getPetById(GUAN));
    panel.showPage(PanelIds::ROLE_GEM_BOX);
    server.requests();
    EXPECT_EQ(doubleTap(cellOfPill), use);
    // Using the pill also brings the info page back, so the player sees the general who has taken
    // it.
    EXPECT_EQ(panel.leftPageId(), PanelIds::ROLE_INFO_BOX);
    EXPECT_TRUE(reads("Zhao Yun\nAnyone, level 0"));
}

TEST_F(RolePanelTest, ADropGoesWhereItFalls) {
    panel.showPage(PanelIds::ROLE_INFO_BOX);
    panel.selectPet(controllers().pet().getPetById(GUAN));
    // The owner is Guan because he is selected, though Zhao is the leader. Unlike a double tap, a
    // drop names the exact slot it falls on.
    EXPECT_EQ(drop(cell(Bags::PET_EQUIP, 1), cell(Bags::PRIM, 5)), move(Bags::PRIM, 5, Bags::PET_EQUIP, 1, GUAN));
    EXPECT_EQ(drop(cell(Bags::PRIM, 8), cell(Bags::FASHION, 0)), move(Bags::FASHION, 0, Bags::PRIM, 8, GUAN));
    const Ref<BagItemCell> same = cell(Bags::PRIM, 5);
    EXPECT_EQ(drop(same, same), nothing);

    panel.showPage(PanelIds::ROLE_MALL_BOX);
    // Beside the shop the direction decides: a bag item dropped on goods is sold, goods dropped on
    // a bag slot are bought, and goods dropped on goods do nothing.
    EXPECT_EQ(drop(goods(9), cell(Bags::PRIM, 5)), sell);
    EXPECT_EQ(drop(cell(Bags::PRIM, 5), goods(9)), buy);
    EXPECT_EQ(drop(goods(8), goods(9)), nothing);
}

// A blueprint is used up for what the general wears who is shown.
TEST_F(RolePanelTest, ABlueprintMakesThePieceBetterOnWhichItLies) {
    const auto sword = make<ItemTemplateRecord>();
    sword->templateId = 4;
    // The property links the two items: kind 3, which lies in the bag, is the blueprint for kind
    // 4, which Guan wears in slot 1.
    sword->specProps = {{Keys::UPGRADE_TUZHI, "3"}};
    items.addItemTemplates({sword});
    items.updateBagItem({}, Bags::PRIM, item(3));
    items.updateBagItem(GUAN, Bags::PET_EQUIP, item(4, 1));
    panel.showPage(PanelIds::ROLE_INFO_BOX);
    panel.selectPet(controllers().pet().getPetById(GUAN));
    server.requests();
    LayersFixture::tap({12 + 15 + 94 + 66, 62 + 336 + 16}); // on the weapon's upper right corner
    // The request names the worn piece and not the blueprint: the equipment bag, slot 1 as two
    // bytes, then Guan's id ending in 8.
    EXPECT_EQ(server.requests(),
              (Requests{{OpcodeTable::CG_OPEN_ITEM, {Bags::PET_EQUIP, 0, 1, 0, 0, 0, 0, 0, 0, 0, 8}}}));
}

TEST_F(RolePanelTest, SlotsCostWhatTheQuestionSays) {
    panel.showPage(PanelIds::ROLE_STORE_BOX);
    // Without a known capacity there is no way to count the slots to be paid for, so no question
    // may come up.
    tap(cell(Bags::PRIM, 20, false));
    EXPECT_FALSE(reads("Yes")) << "nobody knows yet how many there are";

    items.setBagCapacity(Bags::PRIM, 18, {});
    items.setBagCapacity(Bags::STORE, 19, {});
    const auto price = [&](const std::string& gold) {
        return reads("Open the slots up to here for " + gold + " gold?");
    };
    // The prices follow from the slot numbers: slot 18 costs 2, slot 19 costs 4 and slot 20 costs
    // 6. With 18 slots open, slot 20 costs 2 + 4 + 6 = 12; the store already has 19, so its next
    // two cost 4 + 6 = 10.
    tap(cell(Bags::PRIM, 18, false));
    EXPECT_TRUE(price("2"));
    answer("No");
    tap(cell(Bags::PRIM, 20, false));
    EXPECT_TRUE(price("12"));
    answer("No");
    tapOn("More room");
    EXPECT_TRUE(price("10")) << "the rest of the row";
    answer("No");
    EXPECT_EQ(server.requests(), nothing);

    tapOn("More room");
    answer("Yes");
    // Bag 2 and the last slot to open, 20, as two bytes. The price is not sent.
    EXPECT_EQ(server.requests(), (Requests{{OpcodeTable::CG_OPEN_SLOT, {2, 0, 20}}}));

    tap(cell(Bags::PRIM, 20, false));
    // The capacity grows from 18 to 20 while the question for 12 gold is open. A "Yes" to the
    // outdated price must not be sent; the window asks again with 6 gold for the one slot left.
    items.setBagCapacity(Bags::PRIM, 20, {}); // meanwhile
    answer("Yes");
    EXPECT_EQ(server.requests(), nothing);
    EXPECT_TRUE(price("6"));
}

TEST_F(RolePanelTest, WhoHasToPayForTheStoreIsAskedFirst) {
    const Point storeTab{684, 551}, shopTab{610, 551};
    panel.showPage(PanelIds::ROLE_INFO_BOX);
    for (const Point tab : {storeTab, shopTab}) {
        // answer() looks for the button "No", so this loop also proves that both tabs bring up a
        // question.
        PackFixture::tap(tab);
        answer("No");
    }
    EXPECT_EQ(server.requests(), nothing);
    EXPECT_EQ(panel.leftPageId(), PanelIds::ROLE_INFO_BOX);
    PackFixture::tap(storeTab);
    answer("Yes");
    EXPECT_EQ(server.requests(), (Requests{{OpcodeTable::CG_QUICK_STORE, {}}}));
    // The flag is set directly instead of through a server message. With it the tab opens the
    // store without a question and without a request.
    controllers().right().rightFlags.set(FunctionRightIds::FREE_QUICK_SHOP);
    PackFixture::tap(storeTab);
    EXPECT_EQ(server.requests(), nothing);
    EXPECT_EQ(panel.leftPageId(), PanelIds::ROLE_STORE_BOX);
}

TEST_F(RolePanelTest, AFashionIsSeenUnlessItIsHiddenAndGreyWhenItIsWornOut) {
    panel.showPage(PanelIds::ROLE_INFO_BOX);
    // Puts on a new robe with the given properties and describes the avatar found on the page: its
    // resource path, plus " grey" when it carries a filter.
    const auto looks = [&](const char* shown, const char* wear) {
        const Ref<ItemInstanceRecord> robe = item(2);
        robe->addonProps = {
            {Keys::FASHION_IMAGE, "30050"}, {Keys::FASHION_SHOW, shown}, {Keys::FASHION_WEARVALUE, wear}};
        items.updateBagItem(ZHAO, Bags::FASHION, robe);
        for (const Ref<DisplayObject>& child : panel.page<RoleInfoPage>().children())
            if (const Ref<HeroAvatar> hero = child.as<HeroAvatar>())
                return hero->resPath() + (hero->filters().empty() ? "" : " grey");
        return std::string();
    };
    EXPECT_EQ(looks("1", "5"), ResourcePaths::getCharPath("30050"));
    EXPECT_EQ(looks("1", "0"), ResourcePaths::getCharPath("30050") + " grey");
    // Hidden and worn out at once: hiding wins, and the general's usual figure must not turn grey
    // because of a robe nobody sees.
    const std::string plain = looks("0", "0");
    EXPECT_EQ(plain.find("30050"), std::string::npos) << plain;
    EXPECT_EQ(plain.find("grey"), std::string::npos) << plain;
}

TEST_F(RolePanelTest, WhileItIsClosedItAsksForNothing) {
    // Kinds 100 to 102 have no template. Both bags are filled while the window is closed, so the
    // questions about them have to wait until show().
    items.setBagContent({}, Bags::PRIM, 30, {item(100, 0), item(101, 1)});
    items.setBagContent(ZHAO, Bags::PET_EQUIP, 6, {item(102, 1)});
    EXPECT_EQ(server.requests(), nothing);
    panel.show();
    EXPECT_TRUE(reads("2 of 30"));
    EXPECT_EQ(server.requests().size(), 3u) << "one for each kind of item";
    // setBagContent replaces the whole bag, so the item in slot 0 must vanish from the count
    // although no message removes it.
    items.setBagContent({}, Bags::PRIM, 30, {item(100, 1)});
    EXPECT_TRUE(reads("1 of 30")) << "the other one has gone";
}

TEST_F(RolePanelTest, TheNextPlayerFindsNothingOfTheLastOne) {
    items.setBagContent({}, Bags::PRIM, 30, {item(1, 0), item(1, 1)});
    panel.showPage(PanelIds::ROLE_STORE_BOX);
    panel.close();
    NotificationBus::clear();
    NotificationBus::endViews();
    // The window is fetched through views() again, because panel was bound before endViews(). The
    // 18 slots show that the 30 of the last player are forgotten too.
    views().role().show();
    EXPECT_TRUE(reads("0 of 18"));
    EXPECT_FALSE(reads("Zhao Yun\nAnyone, level 0"));
    EXPECT_EQ(views().role().leftPageId(), PanelIds::ROLE_INFO_BOX);
}
