/*
 * Plays the formation dungeon against a test server: messages go as bytes through the handlers,
 * taps go to the stage, and the requests that come out are compared. One message lists the
 * formations with their points and keepers, another adds the templates with the hidden path, and a
 * third gives states by id, which decide what can be fought or swept. The order of these messages
 * is not fixed, and they may even come before there is a view, so several tests change it. The
 * sweep runs on the time that pass() lets go by.
 */
#include "game/config/DailyCounterTypes.h"
#include "game/config/OpcodeTable.h"
#include "game/features/dungeon/FormationDungeonMessageHandlers.h"
#include "game/features/dungeon/FormationKeeperItem.h"
#include "game/features/dungeon/FormationListView.h"
#include "game/features/dungeon/FormationMatrixScene.h"
#include "game/features/dungeon/FormationPointItem.h"
#include "game/features/dungeon/FormationRaidsPopup.h"
#include "game/features/dungeon/MatrixFormationMapView.h"
#include "game/features/player/DailyCounterController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Opcodes = OpcodeTable;
using Keeper = FormationKeeperItem;
using Spot = FormationPointItem;

// Two formations. The first has a gate with three keepers and a tower with one; a hidden path leads through the second,
// which has a bridge with one keeper.
class MatrixFormationTest : public PackFixture {
protected:
    enum { GATE = 11, TOWER = 12, BRIDGE = 21, PATH = 29 };
    // Keeper ids have to match what writePoint makes of them: the id of the point times ten, plus
    // the keeper's position counted from one. So the gate, 11, has 111 to 113, and the path, 29,
    // has 291.
    enum { SPEARMEN = 111, ARCHERS, GENERAL, WATCHMAN = 121, FERRYMAN = 211, WANDERER = 291 };
    using States = std::vector<std::pair<int, int>>;

    // Showing the view asks the server for the formations. That request is thrown away here, so
    // that a test starts with an empty list.
    MatrixFormationTest() {
        views().stageLayers = layers;
        view.show();
        server.requests();
    }

    static void writePoint(ByteWriter& body, int id, const std::string& name, const std::vector<std::string>& keepers) {
        body.writeInt(id).writeUTF(name).writeByte(id % 10).writeShort(int(keepers.size()));
        for (size_t i = 0; i < keepers.size(); ++i)
            body.writeInt(id * 10 + int(i) + 1).writeUTF(keepers[i]).writeInt(keepers[i] == "General" ? 2 : 1);
    }
    // Writes only the head of a formation. The number of points has to equal the calls of
    // writePoint that follow, or the reader would take the wrong bytes for the next formation.
    static ByteWriter& writeFormation(ByteWriter& body, int id, const std::string& name, int points) {
        return body.writeInt(id).writeUTF(name).writeUTF("").writeUTF("").writeInt(30).writeShort(points);
    }
    static void sayList() {
        ByteWriter body;
        writeFormation(body.writeShort(2), 1, "Turtle", 2);
        writePoint(body, GATE, "Gate", {"Spearmen", "Archers", "General"});
        writePoint(body, TOWER, "Tower", {"Watchman"});
        // The short 0 still belongs to the formation before and follows its last point. The one
        // written in the call of say() does the same for the second formation.
        writeFormation(body.writeShort(0), 2, "Crane", 1);
        writePoint(body, BRIDGE, "Bridge", {"Ferryman"});
        GameServer::say<FormationDungeonMessageHandlers>(Opcodes::GC_FORMATION_LIST, body.writeShort(0));
    }
    // Has the layout of the list and names formation 2 again, but with the path in place of the
    // bridge.
    static void sayTemplates() {
        ByteWriter body;
        writeFormation(body.writeShort(1), 2, "Crane", 1);
        writePoint(body, PATH, "Path", {"Wanderer"});
        GameServer::say<FormationDungeonMessageHandlers>(Opcodes::GC_FORMATION_TEMPLATES, body.writeShort(0));
    }
    // The three lists come in a fixed order, and an empty one still writes its count of 0. Whoever
    // is not named keeps the state he had.
    static void sayStates(const States& formations, const States& points, const States& keepers) {
        ByteWriter body;
        for (const States& states : {formations, points, keepers}) {
            body.writeShort(int(states.size()));
            for (const auto& [id, state] : states)
                body.writeInt(id).writeByte(state);
        }
        GameServer::say<FormationDungeonMessageHandlers>(Opcodes::GC_FORMATION_STATE_UPDATE, body);
    }
    // The second number is the experience that the popup shows later.
    static void sayReward() {
        GameServer::say<FormationDungeonMessageHandlers>(Opcodes::GC_WIPOUT_FORMATION_INFO,
                                                         ByteWriter().writeInt(0).writeInt(420).writeInt(0));
    }
    static GameServer::Request request(int opcode, const std::vector<int>& numbers = {}) {
        ByteWriter body;
        for (const int number : numbers)
            body.writeInt(number);
        return {opcode, body.bytes()};
    }
    void tapWipeOut() { tap({870, 520}); }

    GameServer server;
    MatrixFormationMapView& view = views().formation();
};

} // namespace

TEST_F(MatrixFormationTest, EitherListMayComeFirst) {
    sayTemplates();
    EXPECT_FALSE(reads("Turtle"));
    sayList();
    EXPECT_TRUE(reads("Gate"));
    sayTemplates(); // once more
    // The path is unlocked like the bridge, so its state alone would not keep it off the map; it
    // has to stay hidden because it comes from the templates.
    sayStates({{1, 1}, {2, 1}}, {{BRIDGE, Spot::POINT_UNLOCK}, {PATH, Spot::POINT_UNLOCK}}, {});
    tapOn("Crane");
    EXPECT_TRUE(reads("Bridge"));
    EXPECT_FALSE(reads("Path"));
    EXPECT_FALSE(reads("Tower")) << "it belongs to the formation before";

    // After clear() the view must not go on with the formations it knows but has to ask for them
    // again.
    view.clear();
    view.show();
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(Opcodes::CG_OPEN_FORMATION)})) << "the next player";
}

TEST_F(MatrixFormationTest, WhatIsToldBeforeItOpensMakesNoScene) {
    // The constructor has already made a view. This call puts it away, as ifMade() confirms below,
    // so from here on the test fetches the view anew and leaves the member alone.
    NotificationBus::endViews();
    sayTemplates();
    sayList();
    sayStates({{1, 1}}, {}, {});
    sayReward();
    EXPECT_FALSE(views().formation.ifMade());
    views().formation().show();
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(Opcodes::CG_OPEN_FORMATION)}));
    sayList();
    EXPECT_TRUE(reads("Gate"));
}

TEST_F(MatrixFormationTest, OnlyThoseOfThePointAreFought) {
    sayList();
    sayTemplates();
    // The general gets no state at all. Of the three at the gate only the spearmen, who have
    // KEEPER_PASS, can be fought; neither KEEPER_DIM nor a missing state lets a tap through.
    sayStates({}, {{GATE, Spot::POINT_PASS}, {TOWER, Spot::POINT_UNLOCK}},
              {{SPEARMEN, Keeper::KEEPER_PASS}, {ARCHERS, Keeper::KEEPER_DIM}, {WATCHMAN, Keeper::KEEPER_UNLOCK}});
    tapOn("Gate");
    for (const char* who : {"Archers", "General", "Spearmen"})
        tapOn(who);
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(Opcodes::CG_BREAK_FROMATION, {SPEARMEN, GATE, 1})}));

    tap({30, 300}); // closes it
    tapOn("Tower");
    EXPECT_TRUE(reads("Watchman"));
    EXPECT_FALSE(reads("Archers"));
    EXPECT_FALSE(reads("General"));
    // A keeper of the gate who was left behind on the scene would still take this tap, even if his
    // name were gone.
    tap({480, 320}); // where he stood
    EXPECT_TRUE(server.requests().empty());
}

TEST_F(MatrixFormationTest, ASweepAsksForOneAfterTheOther) {
    sayList();
    sayTemplates();
    tapWipeOut();
    EXPECT_TRUE(server.requests().empty()) << "there is nobody";

    // The wanderer does not count, and whoever stands in a closed formation is not found.
    sayStates({{1, 1}}, {{GATE, Spot::POINT_UNLOCK}},
              {{SPEARMEN, Keeper::KEEPER_UNLOCK}, {ARCHERS, Keeper::KEEPER_UNLOCK}, {WANDERER, Keeper::KEEPER_UNLOCK}});
    tapWipeOut();
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(Opcodes::CG_WIPOUT_FORMATION_START)}));
    // Two keepers count, with 15 seconds for each, which makes 30. A keeper's own request leaves
    // when his time is over and not at the start.
    EXPECT_TRUE(reads("00:30"));
    pass(15'500);
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(Opcodes::CG_WIPOUT_FORMATION, {SPEARMEN, GATE, 1})}));
    // Only the spearmen change. The gate and the archers keep what they were told before, so the
    // sweep can go on to the archers.
    sayStates({}, {}, {{SPEARMEN, Keeper::KEEPER_DIM}});
    sayReward();
    pass(15'000);
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(Opcodes::CG_WIPOUT_FORMATION, {ARCHERS, GATE, 1})}));
    EXPECT_FALSE(FormationRaidsPopup::isRaidsComplete);
    // Now 15.5 + 15 + 1.5 = 32 seconds have gone by, more than the 30 for both keepers, and the
    // sweep ends by itself with a request to cancel.
    pass(1'500);
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(Opcodes::CG_WIPOUT_CANCEL)}));
    EXPECT_TRUE(FormationRaidsPopup::isRaidsComplete);
    EXPECT_TRUE(reads("420 experience\n")) << "until he has read it";
    pass(60'000);
    EXPECT_TRUE(server.requests().empty());

    tap({30, 200});
    tapWipeOut(); // the server has not said that the archers are beaten
    EXPECT_FALSE(reads("420 experience\n"));
    // Only the archers still have KEEPER_UNLOCK, so the new sweep is for one keeper and 15
    // seconds.
    EXPECT_TRUE(reads("00:15"));
    // The flag belongs to the class and not to one popup. If clear() did not set it in the middle
    // of a sweep, it would stay false for whoever plays next.
    view.clear();
    EXPECT_TRUE(FormationRaidsPopup::isRaidsComplete) << "the next player can fight";
}

// A few resets are free, and only those that are not cost gold.
TEST_F(MatrixFormationTest, AResetCostsWhatTheQuestionSays) {
    const auto say = [](int type, int left) {
        const auto counter = make<DailyCounterRecord>();
        counter->dataType = type;
        counter->times = left;
        controllers().dailyCounter().updateCounter(counter);
    };
    // The question needs time to come up before the answer is tapped. The result holds all that
    // was sent since the last call, so the one tap that opened the question is covered as well.
    const auto reset = [&](const std::string& answer) {
        pass(500);
        tapOn(answer);
        pass(500);
        return server.requests();
    };
    const GameServer::Requests nothing, sent{request(Opcodes::CG_RESET_FORMATION)};
    const std::string price = "Let all keepers return for 100 gold?";
    // With one reset left of either kind, the free one goes first, and the question names no
    // price.
    say(DailyCounterTypes::FORMATION_FREE_FRESH, 1);
    say(DailyCounterTypes::FORMATION_VIP_FRESH, 1);
    tapOn("Reset");
    EXPECT_FALSE(reads(price));
    EXPECT_EQ(reset("Yes"), sent);
    // The free one is used up and the VIP one is left, so both the button and the question now
    // speak of gold.
    say(DailyCounterTypes::FORMATION_FREE_FRESH, 0);
    tapOn("Reset for gold");
    EXPECT_TRUE(reads(price));
    EXPECT_EQ(reset("No"), nothing);
    tapOn("Reset for gold");
    EXPECT_EQ(reset("Yes"), sent);
}

TEST_F(MatrixFormationTest, StatesAreKeptForTheFirstVisit) {
    NotificationBus::endViews();
    // No view exists yet, and no list has named these ids. The states have to be kept until both
    // are there, or the sweep would find nobody and send nothing.
    sayStates({{1, 1}}, {{GATE, Spot::POINT_UNLOCK}}, {{SPEARMEN, Keeper::KEEPER_UNLOCK}});
    views().formation().show();
    server.requests();
    sayList();
    sayTemplates();
    tapWipeOut();
    EXPECT_EQ(server.requests(), (GameServer::Requests{request(Opcodes::CG_WIPOUT_FORMATION_START)}));
}
