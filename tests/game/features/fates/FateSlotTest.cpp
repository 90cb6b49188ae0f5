/*
 * Checks fates from three sides: wearing and swallowing them in the slot panel, hunting them on
 * the hunt map, and trading debris for them. Items go straight into the ItemBagController and the
 * tests look at what the open views then show. Taps and drags turn into requests, which the
 * GameServer collects until they are read. It does not move items by itself, so the bags stay as
 * they are until a test changes them; several tests rely on this to repeat a move from the same
 * start.
 */
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/fates/FateDebrisExchangePanel.h"
#include "game/features/fates/FateHuntMapView.h"
#include "game/features/fates/FateSlotController.h"
#include "game/features/fates/FateSlotFloatingText.h"
#include "game/features/fates/FateSlotMessageHandlers.h"
#include "game/features/fates/FateSlotPanel.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/OperationAvailability.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;
using Opcodes = OpcodeTable;

const Long64 GUAN{7, 1};

// Fates of the colours grey, green, blue and purple, and one that is nothing but experience. Guan has all his places.
class FateSlotTest : public PackFixture {
protected:
    // The values serve as template ids, so they can be passed to put() as they are.
    enum Kind { ASH = 1, WILLOW, WALL, BOW, DUST };

    FateSlotTest() {
        views().stageLayers = layers;
        for (const auto& [id, name, color] : std::vector<std::tuple<int, std::string, int>>{
                 {ASH, "Ash", 0}, {WILLOW, "Willow", 1}, {WALL, "Wall", 2}, {BOW, "Bow", 3}, {DUST, "Dust", 3}})
            items.itemTmplMap[id] = kind(id, name, color);

        const auto guan = make<PetInfoRecord>();
        guan->petId = GUAN;
        guan->name = "Guan Yu";
        controllers().pet().petList = {guan};
        // An entry holds the colour, the experience such a fate gives when swallowed, and the
        // totals at which it rises. Colour 3 comes twice, to show that the first entry counts;
        // grey has none.
        fates.setExpInfos({{1, 10, {100, 300}}, {2, 20, {100, 300, 600}}, {3, 40, {100}}, {3, 999, {}}});
        // Guan has seven open places and the bag six open cells. Cells beyond that are locked and
        // ask for gold.
        items.setBagCapacity(Bags::PET_FATESLOT, 7, GUAN);
        items.setBagCapacity(Bags::FATESLOT, 6, {});
    }

    static Ref<ItemTemplateRecord> kind(int id, const std::string& name, int color) {
        const auto made = make<ItemTemplateRecord>();
        made->templateId = id;
        made->name = name;
        made->color = color;
        return made;
    }
    // Puts a fresh fate into a slot and replaces what lay there. The rising id makes it a
    // different item even if slot and kind are the same, which is how a question can notice the
    // exchange. Dust carries its 90 as experience to give, the others as hit points.
    Ref<ItemInstanceRecord> put(int bag, int slot, int kind, int level = 1, int exp = 0) {
        const auto fate = make<ItemInstanceRecord>();
        fate->index = slot;
        fate->templateId = kind;
        fate->price = 200;
        fate->specProps = {{Keys::ITEM_UUID, std::to_string(++lastId_)},
                           {Keys::ENHANCE_LEVEL, std::to_string(level)},
                           {Keys::CUR_EXP, std::to_string(exp)}};
        fate->baseProps = {{kind == DUST ? Keys::FATESLOT_EXP : Keys::HP_MAX, "90"}};
        items.updateBagItem(bag == Bags::PET_FATESLOT ? GUAN : Long64(), bag, fate);
        return fate;
    }

    // Cells of the bag, which has two rows, and Guan's first place.
    static Point cell(int slot) { return {619 + slot / 2 * 127.0, 200 + slot % 2 * 184.0}; }
    static constexpr Point GUANS = {70, 260};

    // Builds the expected request for a move. Guan's id closes the body even when both cells lie
    // in the bag.
    static GameServer::Request moved(int fromBag, int from, int toBag, int to) {
        ByteWriter body;
        body.writeByte(fromBag).writeShort(from).writeByte(toBag).writeShort(to);
        GUAN.write(body);
        return {Opcodes::CG_MOVE_ITEM, body.bytes()};
    }

    GameServer server;
    ItemBagController& items = controllers().item();
    FateSlotController& fates = controllers().fateSlot();

private:
    int lastId_ = 0;
};

TEST_F(FateSlotTest, ALevelIsReachedWithItsLastPoint) {
    // Colour 2 rises at 100, 300 and 600. So 599 is still level 3, 600 is level 4, and more points
    // change nothing, since three thresholds make four levels.
    for (const auto& [exp, level] : {std::pair(0, 1), {99, 1}, {100, 2}, {599, 3}, {600, 4}, {10'000, 4}})
        EXPECT_EQ(fates.getLevelByExp(2, exp), level) << exp;
    EXPECT_EQ(fates.getMaxLevel(2), 4);
    EXPECT_EQ(fates.getMaxLevel(3), 2) << "the first entry counts";
    EXPECT_EQ(fates.getSwallowExp(3), 40);
    // Without the table a fate counts as level 1, however much experience it has.
    fates.clear();
    EXPECT_EQ(fates.getLevelByExp(2, 600), 1);
    EXPECT_EQ(fates.getMaxLevel(2), 1);
}

TEST_F(FateSlotTest, TheBetterFateSwallowsTheOther) {
    // Colour decides before level: a Wall of level 1 swallows a Willow of level 3. The gain is the
    // colour's own experience plus what the loser has collected, so Willow gives 10 + 7 = 17 and
    // Wall 20 + 7 = 27. Dust gives its 90 and is swallowed even by a Willow, despite its higher
    // colour. The direction of the drag does not matter for who remains.
    const struct {
        int dragged, draggedLevel, target, targetLevel;
        const char* question; // nothing: they leave each other alone
    } cases[] = {{WILLOW, 3, WALL, 1, "Wall swallows Willow and gains 17 experience."},
                 {WALL, 1, WILLOW, 3, "Wall swallows Willow and gains 17 experience."},
                 {WALL, 1, WALL, 2, "Wall swallows Wall and gains 27 experience."},
                 {WALL, 2, WALL, 1, "Wall swallows Wall and gains 27 experience."},
                 {DUST, 0, WILLOW, 1, "Willow swallows Dust and gains 90 experience."},
                 {WILLOW, 1, DUST, 0, "Willow swallows Dust and gains 90 experience."},
                 {DUST, 0, DUST, 0, nullptr},
                 {BOW, 2, WALL, 1, nullptr}}; // it cannot grow any further
    views().fateSlot().show();
    for (const auto& test : cases) {
        // Dust gets no collected experience, so that its gain is the plain 90.
        put(Bags::FATESLOT, 0, test.dragged, test.draggedLevel, test.dragged == DUST ? 0 : 7);
        put(Bags::FATESLOT, 1, test.target, test.targetLevel, test.target == DUST ? 0 : 7);
        pass(500); // the last question has gone
        drag(cell(0), cell(1));
        EXPECT_EQ(reads("Yes"), test.question != nullptr) << test.dragged << " onto " << test.target;
        if (!test.question)
            continue;
        EXPECT_TRUE(reads(test.question)) << test.question;
        server.requests();
        tapOn("Yes");
        // The request names the cells as they were dragged, not who swallows whom.
        EXPECT_EQ(server.requests(), GameServer::Requests{moved(Bags::FATESLOT, 0, Bags::FATESLOT, 1)});
    }
}

TEST_F(FateSlotTest, OnlyWhatWasAskedAboutIsSwallowed) {
    views().fateSlot().show();
    put(Bags::FATESLOT, 0, WILLOW);
    put(Bags::PET_FATESLOT, 0, WALL);
    drag(cell(0), GUANS);
    ASSERT_TRUE(reads("Yes"));
    // The slot is the same but the item is another. A yes that looked at the slot alone would give
    // away the Bow.
    put(Bags::FATESLOT, 0, BOW); // the server has put another one there meanwhile
    server.requests();
    tapOn("Yes");
    EXPECT_TRUE(server.requests().empty());
    EXPECT_TRUE(reads("That fate is not there any more."));
}

TEST_F(FateSlotTest, FatesAreWornAndTakenOffWithTwoTaps) {
    views().fateSlot().show();
    put(Bags::FATESLOT, 2, WILLOW);
    put(Bags::PET_FATESLOT, 0, WALL);
    server.requests();
    tap(cell(2));
    tap(cell(2));
    // Guan's place 0 is taken by Wall, so the fate goes to the next free one, place 1.
    EXPECT_EQ(server.requests(), GameServer::Requests{moved(Bags::FATESLOT, 2, Bags::PET_FATESLOT, 1)});
    tap(GUANS);
    tap(GUANS);
    // Slot 0 is the first free cell of the bag. The Willow still lies in slot 2, as no answer has
    // moved it.
    EXPECT_EQ(server.requests(), GameServer::Requests{moved(Bags::PET_FATESLOT, 0, Bags::FATESLOT, 0)});
    // Cell 5 is the lower one of the third column: 619 + 2 * 127 = 873 and 200 + 184 = 384.
    drag(GUANS, cell(5)); // an empty place asks nothing
    EXPECT_EQ(server.requests(), GameServer::Requests{moved(Bags::PET_FATESLOT, 0, Bags::FATESLOT, 5)});
}

TEST_F(FateSlotTest, TheNextPlayerFindsHisOwnCellsLocked) {
    views().fateSlot().show();
    // With six cells open, slot 4 needs no gold. Below, the next player has four, and the same
    // panel must lock his cells anew.
    tap(cell(4)); // open already
    EXPECT_FALSE(reads("Yes"));
    views().fateSlot().close();
    items.clear();
    items.setBagCapacity(Bags::FATESLOT, 4, {});
    views().fateSlot().show();
    tap(cell(5));
    // Slots 4 and 5 are opened together for 6 gold. Once slot 4 is open, slot 5 alone costs 4, so
    // the price is not the same for both.
    EXPECT_TRUE(reads("Open the slots up to here for 6 gold?"));
    items.setBagCapacity(Bags::FATESLOT, 5, {}); // meanwhile
    server.requests();
    // The price has changed since the question was put, so this yes buys nothing and brings up a
    // new question with the new price.
    tapOn("Yes");
    EXPECT_TRUE(server.requests().empty());
    EXPECT_TRUE(reads("Open the slots up to here for 4 gold?"));
    pass(500);
    tapOn("Yes");
    // One byte for the bag and two for the last slot to open.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Opcodes::CG_OPEN_SLOT, {Bags::FATESLOT, 0, 5}}}));
}

// ---- The hunt

TEST_F(FateSlotTest, ABuildingOpensTheHuntForThoseWhoMay) {
    // canOper does more than look: when the right is there, it opens the window as well. The
    // requests at the end show that.
    const auto tapBuilding = [](int functionId) { return OperationAvailability::canOper(functionId, 1); };
    EXPECT_EQ(tapBuilding(SceneTypeIds::FUNC_NONE), OperationAvailability::UNKNOWN);
    EXPECT_EQ(tapBuilding(SceneTypeIds::FUNC_HUNT_FATE), OperationAvailability::DECLINED);
    controllers().right().rightFlags.set(FunctionRightIds::FATE);
    EXPECT_EQ(tapBuilding(SceneTypeIds::FUNC_HUNT_FATE), OperationAvailability::OPENED);
    EXPECT_EQ(server.asked(), "1038() 1010(,7)");
}

// Opens the hunt with three masters known. The state is a bit mask by the master's id, so 1 << 1
// means that Guan Lu is here and Xu Shao is not. The requests from opening are left for the tests,
// which either check them or drop them first.
class FateHuntTest : public FateSlotTest {
protected:
    FateHuntTest() {
        hunt.show();
        fates.setHunters({{0, "Xu Shao", 400}, {1, "Guan Lu", 800}, {7, "Nobody", 1}}, 20, 3);
        fates.setHunterState(1 << 1);
    }

    FateHuntMapView& hunt = views().fateHunt();
};

TEST_F(FateHuntTest, OnlyMastersWhoAreHereHunt) {
    EXPECT_EQ(server.asked(), "1038() 1010(,7)");
    tapOn("Xu Shao\n400");
    EXPECT_TRUE(server.requests().empty());
    tapOn("Guan Lu\n800");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Opcodes::CG_HUNT_FATE, {1}}}));
    // The last value names a master. An unknown one keeps the find from being shown, while NOBODY
    // is a valid value and lets it through.
    fates.showHuntedFates({{1, 3, "Bow", 4}}); // of the fifth master nobody has told
    EXPECT_FALSE(reads("You find Bow."));
    fates.showHuntedFates({{1, 3, "Bow", FateRecord::NOBODY}});
    EXPECT_TRUE(reads("You find Bow."));
}

TEST_F(FateHuntTest, GreyFatesAreSoldAndOthersKept) {
    put(Bags::HUNTFATE, 3, ASH);
    put(Bags::HUNTFATE, 5, BOW);
    const Ref<ItemInstanceRecord> twofold = put(Bags::HUNTFATE, 6, ASH);
    // A second property makes this grey fate worth keeping. It has to be reported again after the
    // change, as put() has already handed it over with one.
    twofold->baseProps.push_back({Keys::CRIT, "5"});
    items.updateBagItem({}, Bags::HUNTFATE, twofold);
    server.requests();
    // Cards stand side by side 180 apart in the order of their slots. Slots 3, 5 and 6 therefore
    // leave no gaps.
    for (const double x : {115.0, 295.0, 475.0}) // the cards, in their order
        tap({x, 180});
    EXPECT_EQ(server.requests(),
              (GameServer::Requests{
                  {Opcodes::CG_SELL_FATESLOT, {3}}, {Opcodes::CG_GET_FATESLOT, {5}}, {Opcodes::CG_GET_FATESLOT, {6}}}));
    // The server has taken the sold fate away, and its price of 200 floats up. A tap alone does
    // not show the coins yet.
    items.removeBagItem(Bags::HUNTFATE, 3, {});
    EXPECT_TRUE(reads("+200 coins"));
    items.removeBagItem(Bags::HUNTFATE, 5, {});
    EXPECT_TRUE(reads("Bow")) << "until its light has gone out";
    // The card is still to be seen, but the fate behind it is gone, so a tap on it must not ask
    // for slot 5 again.
    server.requests();
    tapOn("Bow");
    EXPECT_TRUE(server.requests().empty());
    put(Bags::HUNTFATE, 5, WALL); // meanwhile
    // The new fate has the slot of the fading card but must not lie on top of it. It joins the row
    // further to the right.
    EXPECT_EQ(find("Wall")->toStage({}).y, find("Ash")->toStage({}).y);
    EXPECT_GT(find("Wall")->toStage({}).x, find("Ash")->toStage({}).x + 100);
    pass(3'000);
    EXPECT_FALSE(reads("Bow"));
    EXPECT_TRUE(reads("Ash"));
}

TEST_F(FateHuntTest, WhoeverSellsAllIsAskedWhenThereAreGoodFatesAmongThem) {
    constexpr Point SELL_ALL = {63, 570};
    put(Bags::HUNTFATE, 0, ASH);
    server.requests();
    tap(SELL_ALL);
    // Nothing but a grey fate lies there, so the request goes out without a question. Its body is
    // empty.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Opcodes::CG_SELLALL_FATESLOT, {}}}));
    put(Bags::HUNTFATE, 1, BOW);
    tap(SELL_ALL);
    // The Ash is still there, since nobody has answered the first request, and two fates at 200
    // make 400.
    EXPECT_TRUE(reads("Sell all that lies here for 400 coins? There are good fates among them."));
    EXPECT_TRUE(server.requests().empty());
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Opcodes::CG_SELLALL_FATESLOT, {}}}));
}

TEST_F(FateHuntTest, CardsComeBackWithTheSceneButNotForTheNextPlayer) {
    for (int slot = 0; slot < 25; ++slot) // more than have room
        put(Bags::HUNTFATE, slot, BOW);
    // The view closes before this card has had time to fade.
    items.removeBagItem(Bags::HUNTFATE, 2, {});
    hunt.close();
    pass(100);
    server.requests();
    hunt.show();
    EXPECT_TRUE(reads("Bow"));
    // The hunt is known already, so showing it again asks the server for nothing.
    EXPECT_TRUE(server.requests().empty());

    hunt.close();
    items.clear();
    NotificationBus::endViews();
    views().fateHunt().show();
    EXPECT_FALSE(reads("Bow"));
    // After the change of player the same two requests go out as on the very first opening, which
    // means that nothing of the old hunt is taken for known.
    EXPECT_EQ(server.asked(), "1038() 1010(,7)");
}

// ---- Debris

TEST_F(FateSlotTest, DebrisBuysWhatItIsEnoughFor) {
    PropertyMap& player = controllers().playerProps().playerPropMap;
    player.change(Keys::LEVEL, 40);
    player.change(Keys::FATESLOT_DEBRIS, 500);
    const auto offer = [](const std::string& name, const std::string& cost, const std::string& level,
                          const std::string& place) {
        // The id is 100 plus the number of digits in the cost. A cost of 300 gives 103, the last
        // byte of the request further down.
        const auto fate = kind(100 + int(cost.size()), name, 2);
        fate->specProps = {{Keys::FATESLOT_DEBRIS_NUM, cost}};
        if (!level.empty())
            fate->specProps.push_back({Keys::FATESLOT_DEBRIS_LEVEL, level});
        if (!place.empty())
            fate->specProps.push_back({Keys::FATESLOT_DEBRIS_SEQUENCE, place});
        return fate;
    };
    // A place of 0 or none at all keeps an offer out of the list. The rest is sorted by place from
    // high to low: Fair with 7, Dear with 4, Late with 3.
    fates.showDebrisTemplates({offer("Hidden", "1", "", "0"), offer("Late", "300", "50", "3"),
                               offer("Forgotten", "1", "", ""), offer("Dear", "800", "", "4"),
                               offer("Fair", "300", "30", "7")});
    ASSERT_EQ(fates.debrisTemplates.size(), 3u);
    EXPECT_EQ(fates.debrisTemplates[0]->name, "Fair");
    EXPECT_EQ(fates.debrisTemplates[2]->name, "Late");

    server.requests();
    // The player has level 40 and 500 debris. Late wants level 50 and Dear costs 800, so neither
    // gets as far as the question.
    for (const char* name : {"Late", "Dear"}) {
        tapOn(name);
        tapOn("Trade");
        EXPECT_FALSE(reads("Yes")) << name;
    }
    tapOn("Fair");
    tapOn("Trade");
    EXPECT_TRUE(reads("Trade 300 star debris for [Fair]?"));
    tapOn("Yes");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{Opcodes::CG_FATESLOT_DEBRIS_EXCHAGE, {0, 0, 0, 103}}}));

    player.change(Keys::FATESLOT_DEBRIS, 200);
    // The window is told of the new amount here; 200 is less than the 300 that Fair costs.
    views().fateDebrisExchange().updateDebrisNum();
    tapOn("Trade"); // still offered, but out of reach now
    EXPECT_FALSE(reads("Yes"));
}

} // namespace

// Whoever hunts quickly reads what he has found before, too.
TEST_F(FateSlotTest, WhatIsFoundIsNeverWrittenOverWhatWasFoundBefore) {
    const auto layer = make<Sprite>();
    stage->add(layer);
    // The four texts start at the same point 150 milliseconds apart, close enough for all of them
    // to be there together.
    for (int hunt = 0; hunt < 4; ++hunt) {
        FateSlotFloatingText::play(*layer, "You find Ash.", {300, 400}, {0, 900});
        pass(150);
    }
    // This is a reference to the layer's own list, so it also shows the lines disappearing at the
    // end.
    const auto& lines = layer->children();
    ASSERT_EQ(lines.size(), 4u);
    // An older line must end above the start of the next one. The 0.01 allows for rounding.
    for (size_t i = 1; i < lines.size(); ++i)
        EXPECT_LE(lines[i - 1]->y() + lines[i - 1]->height(), lines[i]->y() + 0.01);
    pass(3'000);
    EXPECT_TRUE(lines.empty());
}
