/*
 * Plays the server to the scene code with hand-built messages, taps on the world map and lets time
 * pass, then checks which scene is shown, what the client has asked and which figures stand in the
 * holy city. Every test starts inside city 4, where the constructor leaves the player. asked()
 * gives the requests since its last call, so a bare call throws away what a step is not about, and
 * one call more or less shifts the next expectation.
 */
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/holycity/HegemonyCityNamePlate.h"
#include "game/features/holycity/HegemonyCityRoleAvatar.h"
#include "game/features/holycity/HegemonyCityView.h"
#include "game/features/holycity/HegemonyMessageHandlers.h"
#include "game/features/scene/SceneMessageHandlers.h"
#include "game/features/scene/WorldMapView.h"
#include "tests/game/features/scene/SceneFixture.h"

#include <algorithm>
#include <functional>
#include <vector>

namespace {

// The cities 1 and 2 are known; 4 is the holy one, which the server has just let the player into.
class HegemonyCityTest : public SceneFixture {
protected:
    // The views have to be registered before the first message reaches them. asked() stands before
    // enter(), so the first check of a test still sees anything that coming into the holy city has
    // sent.
    HegemonyCityTest() {
        NotificationBus::repalceObject(make<HegemonyCityView>());
        NotificationBus::repalceObject(make<WorldMapView>());
        sayScene(2);
        arrive();
        openMap(1);
        asked();
        enter();
    }
    // The order of the ids is the order of the places for tapOnMap(): 0 is city 1 and 2 is city 4.
    // The last short of a city is 1 for city 4 alone, whose property follows at once; the other
    // two write 0 and nothing after it.
    static void openMap(int current) {
        ByteWriter map;
        map.writeInt(current).writeShort(3);
        for (const int id : {1, 2, 4}) {
            map.writeInt(id).writeUTF("").writeShort(id * 100).writeShort(300).writeShort(id == 4);
            if (id == 4)
                map.writeShort(GamePropertyKeys::CITY_DESC).writeUTF("held by us");
        }
        GameServer::say<SceneMessageHandlers>(OpcodeTable::GC_WORLDMAP_INFO, map);
    }
    static void enter() {
        GameServer::say<HegemonyMessageHandlers>(
            OpcodeTable::GC_HEGEMONY_CITY_INFO,
            ByteWriter().writeInt(4).writeUTF("").write(Long64(9, 1)).writeUTF("").writeShort(0));
    }
    // Lists and single arrivals share this record. The id has 7 as its high half and the player's
    // number as its low one, and sayGone() must build the same pair to hit the same player.
    static void write(ByteWriter& body, int player) {
        body.write(Long64(7, uint32_t(player))).writeUTF("Player " + std::to_string(player)).writeShort(30);
        body.writeByte(1).writeShort(0);
    }
    // Both ends count: 5 to 8 announces 4 records and writes 4.
    static void sayPlayers(int page, int first, int last) {
        ByteWriter body;
        body.writeShort(page).writeShort(2).writeShort(last - first + 1);
        for (int player = first; player <= last; ++player)
            write(body, player);
        GameServer::say<HegemonyMessageHandlers>(OpcodeTable::GC_HEGEMONY_CITY_PLAYERS, body);
    }
    static void sayEntered(int player) {
        ByteWriter body;
        write(body, player);
        GameServer::say<HegemonyMessageHandlers>(OpcodeTable::GC_HEGEMONY_CITY_PLAYER_ENTER, body);
    }
    static void sayGone(int player) {
        GameServer::say<HegemonyMessageHandlers>(OpcodeTable::GC_HEGEMONY_CITY_PLAYER_EXIT,
                                                 ByteWriter().write(Long64(7, uint32_t(player))));
    }
    // Walks the scene depth first and holds references, so the figures outlive the walk for
    // whoever looks at them afterwards.
    std::vector<Ref<HegemonyCityRoleAvatar>> people() const {
        std::vector<Ref<HegemonyCityRoleAvatar>> found;
        const std::function<void(const Sprite&)> search = [&](const Sprite& parent) {
            for (const Ref<DisplayObject>& child : parent.children()) {
                if (const Ref<HegemonyCityRoleAvatar> person = child.as<HegemonyCityRoleAvatar>())
                    found.push_back(person);
                // No else here: a figure that is a sprite as well is searched too.
                if (const Ref<Sprite> sprite = child.as<Sprite>())
                    search(*sprite);
            }
        };
        search(*layers->currentScene());
        return found;
    }
    int figures() const { return int(people().size()); }
    // Clicks the item directly, without a touch or a hit test, so it needs the world map as the
    // current scene and a place that exists there.
    void tapOnMap(int place) {
        Ref<DisplayObject>(layers->currentScene()->itemLayer->childAt(place)).as<IClickable>()->onClick();
    }
    int shownScene() const { return views().curSceneType; }
};

} // namespace

TEST_F(HegemonyCityTest, ThePlayerIsNeverToldToHaveLeftWhereHeStands) {
    EXPECT_EQ(asked(), "");
    enter(); // the server says it again
    EXPECT_EQ(asked(), "");

    // The map names city 4 as the one he comes from, and closing it asks for 4 again. The scene is
    // back at once, with no enter() in between.
    openMap(4);
    EXPECT_EQ(asked(), "1102(4)");
    views().worldMap().close();
    EXPECT_EQ(asked(), "1005(4,0)");
    EXPECT_EQ(shownScene(), SceneTypeIds::HEGEMONCITY);

    openMap(4);
    asked();
    tapOnMap(2); // the icon of the city itself
    EXPECT_EQ(asked(), "1005(4,0)");
    openBattle();
    views().leaveScene(layers->currentScene());
    EXPECT_EQ(shownScene(), SceneTypeIds::HEGEMONCITY);
    EXPECT_EQ(asked(), "");

    // No map has been opened since city 3, so the message itself has to bring about the request
    // that names 3.
    sayScene(3);
    asked();
    enter(); // without the map
    EXPECT_EQ(asked(), "1102(3)");
}

TEST_F(HegemonyCityTest, ACityMayHaveTheNumberOfTheHolyScene) {
    // The id of a city and the type of a scene are different numbers that may be equal, here 20.
    // An ordinary city must be shown for it all the same.
    sayScene(SceneTypeIds::HEGEMONCITY);
    EXPECT_EQ(asked(), "1005(20,0) 1102(4)");
    EXPECT_EQ(shownScene(), SceneTypeIds::CITY);
    openMap(SceneTypeIds::HEGEMONCITY);
    enter();
    city().refreshBuildings(); // somebody has come to the other one
    EXPECT_EQ(shownScene(), SceneTypeIds::HEGEMONCITY);
    EXPECT_NE(city().hero()->x(), 600);
}

TEST_F(HegemonyCityTest, WhoeverTurnsBackOnTheWorldMapIsWhereHeWas) {
    openMap(4);
    tapOnMap(0);
    // Short enough to catch him on his way; the 5000 further down let him arrive.
    pass(300);
    asked();
    NotificationBus::sendNotification(NotificationIds::EXIT_WORLDMAP);
    EXPECT_EQ(asked(), "1005(4,0)");
    EXPECT_EQ(shownScene(), SceneTypeIds::HEGEMONCITY);

    openMap(4);
    tapOnMap(0);
    pass(5000);
    EXPECT_EQ(shownScene(), SceneTypeIds::CITY);
    // The same the other way round: he starts from city 1 towards the holy one, so turning back
    // has to name 1 and not 4.
    openMap(1);
    tapOnMap(2);
    pass(300);
    asked();
    NotificationBus::sendNotification(NotificationIds::EXIT_WORLDMAP);
    EXPECT_EQ(asked(), "1005(1,0)");
    EXPECT_EQ(shownScene(), SceneTypeIds::CITY);
}

TEST_F(HegemonyCityTest, TheServerMayMoveThePlayerThereWhenHeHasJustEnteredACity) {
    openMap(4);
    tapOnMap(0);
    pass(5000);
    EXPECT_EQ(shownScene(), SceneTypeIds::CITY);
    // He has not asked for the holy city, yet the message alone changes the scene, because he
    // stands in a city and has not turned back from a journey there.
    enter();
    EXPECT_EQ(shownScene(), SceneTypeIds::HEGEMONCITY);
}

TEST_F(HegemonyCityTest, ItNeverTakesTheBattleAway) {
    openBattle();
    enter(); // the server says it again
    EXPECT_EQ(shownScene(), SceneTypeIds::BATTLE);
    views().leaveScene(layers->currentScene());
    EXPECT_EQ(shownScene(), SceneTypeIds::HEGEMONCITY);
    EXPECT_EQ(asked(), "");

    sayScene(3);
    openMap(3);
    tapOnMap(2);
    pass(5000);
    // The answer comes while the battle is shown, so it has to be kept until the battle is left
    // and decide then which scene follows.
    openBattle(); // before the server has answered
    enter();
    EXPECT_EQ(shownScene(), SceneTypeIds::BATTLE);
    views().leaveScene(layers->currentScene());
    EXPECT_EQ(shownScene(), SceneTypeIds::HEGEMONCITY);
}

// Of the holy city and of any other one.
TEST_F(HegemonyCityTest, WhoeverHasTurnedBackIsNotLetInAnyMore) {
    sayScene(5);
    // The second round relies on the first: a late answer that was obeyed would leave him
    // somewhere other than in city 5.
    for (const bool isHoly : {true, false}) {
        const auto answer = [isHoly] { isHoly ? enter() : sayScene(3); };
        sayWorldMap(5, {5, isHoly ? 4 : 3});
        tapOnMap(1);
        // The way is over by now, but the map stays until the server has answered.
        pass(5000);
        EXPECT_EQ(shownScene(), SceneTypeIds::WORLDMAP);
        NotificationBus::sendNotification(NotificationIds::EXIT_WORLDMAP);
        openBattle();
        asked();
        // Too late, for he has turned back. The answer may neither replace the battle nor be kept
        // for the time after it.
        answer();
        EXPECT_EQ(shownScene(), SceneTypeIds::BATTLE);
        views().leaveScene(layers->currentScene());
        EXPECT_EQ(shownScene(), SceneTypeIds::CITY);
        EXPECT_EQ(city().currentSceneId(), 5);
        EXPECT_EQ(asked(), "");
    }
}

TEST_F(HegemonyCityTest, EachPlayerHasOneFigureAsLongAsHeIsThere) {
    // Player 2 is in the list and arrives again, which gives no second figure: 1 to 4 make four.
    // Player 9 was never there, so his going changes nothing.
    sayPlayers(1, 1, 3);
    sayEntered(2);
    sayEntered(4);
    EXPECT_EQ(figures(), 4);
    sayGone(2);
    sayGone(9);
    EXPECT_EQ(figures(), 3);
    sayPlayers(2, 5, 8);
    EXPECT_EQ(figures(), 3) << "of the next page, only the list tells";

    openMap(4);
    sayGone(3); // his figure may be somebody else's by now
    views().city().refresh();
    EXPECT_EQ(figures(), 6); // 1, 4 and those of the second page
    // Forty are listed but only 31 figures stand, which is the limit.
    sayPlayers(1, 1, 40);
    EXPECT_EQ(figures(), 31);
}

TEST_F(HegemonyCityTest, InACrowdNoNameLiesOnAnother) {
    sayPlayers(1, 1, 31);
    std::vector<Rect> names;
    for (const Ref<HegemonyCityRoleAvatar>& person : people())
        if (person->plate->visible()) {
            const Rect place = person->plate->bounds();
            // Each visible plate is compared with the visible ones before it, which covers every
            // pair.
            EXPECT_TRUE(std::ranges::none_of(names, [&](const Rect& other) { return other.intersects(place); }));
            names.push_back(place);
        }
    // Hiding all the names would pass the check above too.
    EXPECT_GT(names.size(), 5u);
}

TEST_F(HegemonyCityTest, TheNextPlayerMeetsNobodyOfTheFormerOnes) {
    sayPlayers(1, 1, 3);
    // Ends the session without a word from the server, so the players 1 to 3 are never said to
    // have gone. Whatever is still kept of them would show up beside player 7.
    StageLayers::clear();
    NotificationBus::clear();
    NotificationBus::endViews();
    asked();
    views().hegemonyCity().refreshScene();
    EXPECT_EQ(asked(), "");
    openMap(1);
    enter();
    sayPlayers(1, 7, 7);
    EXPECT_EQ(figures(), 1);
}
