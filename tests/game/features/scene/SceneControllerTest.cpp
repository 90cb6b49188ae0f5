/*
 * Follows the automatic way to a person, mission or function, inside a city and over the world map
 * to another one. findway() starts it; the hero's arrival and the server's messages for the map
 * and the scene carry it on, and the tests supply those messages by hand. A way has to end when it
 * reaches its goal, becomes impossible, waits too long or is crossed by the player or a battle.
 * The tests read this from findingWay(), from the tip on the panel layer and from the requests
 * that asked() collects and clears.
 */
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/SceneBackground.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/mission/MissionListPanel.h"
#include "game/features/scene/AutoPathTipIndicator.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/scene/NpcGroupPanel.h"
#include "game/features/scene/SceneMessageHandlers.h"
#include "tests/game/features/scene/SceneFixture.h"

#include <algorithm>

namespace {

class FindWayTest : public SceneFixture {
protected:
    FindWayTest() {
        arrive();
        asked();
    }
    // The tip is looked up by its type among the children of the panel layer, so the check does
    // not depend on how it is placed or what it says.
    static bool isTipShown() {
        return std::ranges::any_of(StageLayers::panel().children(), [](const Ref<DisplayObject>& shown) {
            return bool(shown.as<AutoPathTipIndicator>());
        });
    }
    // The order is kind, target, scene, building and mission id. The last one is 0 here because a
    // person belongs to no mission.
    void findNpc(int npc, int sceneId, int buildingId) {
        scenes.findway({SceneTypeIds::FIND_PATH_NPC, npc, sceneId, buildingId, 0});
    }
};

} // namespace

TEST_F(FindWayTest, TheHeroGoesToAnNpcOfHisCity) {
    findNpc(7, 1, HALL); // where he stands
    // Even with no distance to run the way needs a moment to begin, so the request is not expected
    // at once.
    pass(600);
    EXPECT_EQ(asked(), "1008(7)");
    findNpc(8, 1, INN);
    pass(2500);
    EXPECT_EQ(asked(), "1008(8)"); // one of two
}

TEST_F(FindWayTest, FromTheHolyCityAWayLeadsToEachCityWhateverItsNumber) {
    city().moveToHolyCity();
    // The goal has the same scene number as the holy city where he is. Equal numbers must not be
    // taken for being there already; the world map is asked for as usual.
    findNpc(8, SceneTypeIds::HEGEMONCITY, INN);
    EXPECT_EQ(asked(), "1006()");
}

TEST_F(FindWayTest, WhoIsTouchedTakesThePlaceOfWhatWasLookedForBefore) {
    scenes.findway({SceneTypeIds::FIND_PATH_MISSION, 5, 1, HALL, 77});
    scenes.way().beginInCity(7, HALL);
    EXPECT_EQ(asked(), "1008(7)");
    // The touch has replaced the mission way, so the mission list arriving late must find nothing
    // to continue.
    scenes.continueFindWay(); // the missions that were looked for
    pass(2500);
    EXPECT_EQ(asked(), "");
}

TEST_F(FindWayTest, OnTheWayToAnotherCityHeWaitsForASlowServer) {
    findNpc(28, 2, 23);
    EXPECT_EQ(asked(), "1006()");
    pass(4000);
    EXPECT_TRUE(scenes.findingWay());
    sayWorldMap(1, {1, 2});
    pass(3000); // he runs over the map
    // The first request follows the showing of the map, the second his arrival at city 2. If the
    // map request were repeated, a "1006()" would stand here too.
    EXPECT_EQ(asked(), "1102(1) 1005(2,1)");
    pass(4000);
    sayScene(2);
    EXPECT_EQ(asked(), "1005(2,0)");
    pass(3000);
    EXPECT_EQ(city().curBuildingData()->id, 23);
    EXPECT_TRUE(reads("Person 8"));

    // City 1 is known from the first arrival, so no sayScene(1) is needed for him to reach the
    // inn.
    findNpc(8, 1, INN); // back to a city that he knows
    sayWorldMap(2, {1, 2});
    pass(8000);
    EXPECT_EQ(city().currentSceneId(), 1);
    EXPECT_EQ(city().curBuildingData()->id, INN);
}

TEST_F(FindWayTest, ItEndsWhereTheWorldMapHasNoSuchCityAndWhereThePlayerGoesHisOwnWay) {
    findNpc(28, 2, 23);
    sayWorldMap(1, {1, 3});
    pass(600);
    EXPECT_FALSE(scenes.findingWay());

    // Leaves the world map and brings back the city, so that the second way starts from there
    // again.
    city().refresh();
    findNpc(28, 2, 23);
    // The player's own tap cancels the way while its map request is still open. The answer may
    // then show the map but must not send the hero on to city 2.
    tapBuilding(TAVERN);
    EXPECT_FALSE(isTipShown());
    asked();
    sayWorldMap(1, {1, 2});
    pass(5000);
    EXPECT_EQ(asked(), "1102(1)"); // he has seen the map, and that is all
}

TEST_F(FindWayTest, ItEndsWhereTheCityHasNoSuchBuilding) {
    findNpc(28, 1, 23);
    EXPECT_TRUE(isTipShown());
    pass(600);
    EXPECT_FALSE(scenes.findingWay());
    EXPECT_FALSE(isTipShown());
}

TEST_F(FindWayTest, ItEndsWhenTheServerKeepsSilent) {
    findNpc(28, 2, 23); // over a world map that is not open to the player yet
    // Silence is borne for a while: after 4000 ms a slow server is still awaited in the test
    // above, after 25,000 ms the way has been given up.
    pass(25'000);
    EXPECT_FALSE(scenes.findingWay());
    EXPECT_FALSE(isTipShown());
}

TEST_F(FindWayTest, ItEndsWhereTheHeroIsStoppedAndWhereThePlayerLeavesTheWorldMap) {
    findNpc(8, 1, INN);
    pass(1000);
    EXPECT_TRUE(isTipShown());
    openBattle();
    EXPECT_FALSE(scenes.findingWay());
    EXPECT_FALSE(isTipShown());

    // The battle has to be left first, since no way can be started from within one.
    views().leaveScene(layers->currentScene());
    findNpc(28, 2, 23);
    sayWorldMap(1, {1, 2});
    EXPECT_TRUE(isTipShown());
    NotificationBus::sendNotification(NotificationIds::EXIT_WORLDMAP);
    asked();
    pass(5000);
    EXPECT_EQ(asked(), "");
    EXPECT_FALSE(isTipShown());
}

TEST_F(FindWayTest, ABattleThatBeginsBeforeHeSetsOffEndsIt) {
    findNpc(8, 1, INN);
    // After 300 ms the way is planned but the hero has not moved yet. The battle has to cancel
    // that waiting start as well as a run.
    pass(300);
    openBattle();
    pass(5000);
    EXPECT_FALSE(reads("Person 8"));
    EXPECT_FALSE(scenes.findingWay());
    EXPECT_FALSE(isTipShown());
}

TEST_F(FindWayTest, FromAnotherSceneHeGoesBackToTheCityFirst) {
    const auto holy = make<SceneBackground>();
    holy->id = SceneTypeIds::HEGEMONCITY;
    views().changeScene(holy);
    findNpc(8, 1, INN);
    // The return to the city happens within the call; the way through it then takes its usual
    // time.
    EXPECT_EQ(views().curSceneType, SceneTypeIds::CITY);
    asked();
    pass(5000);
    EXPECT_EQ(asked(), "1008(8)");
}

TEST_F(FindWayTest, ABattleIsNotLeftForAWay) {
    openBattle();
    scenes.findway({SceneTypeIds::FIND_PATH_FUNCTION, 8, 1, TAVERN, 0});
    findNpc(28, 2, 23);
    pass(5000);
    EXPECT_EQ(asked(), "");
    EXPECT_FALSE(scenes.findingWay());
}

TEST_F(FindWayTest, TheWayToAnotherCityOutlivesWhatItPassesThrough) {
    BitSet& rights = controllers().right().rightFlags;
    // The rights live in a controller outside this fixture, so they are saved here and put back at
    // the end. A failed EXPECT does not stop the test, so the last line is still reached.
    const BitSet before = rights;
    rights.set(FunctionRightIds::WORLD_MAP);
    sayWorldMap(1, {1, 2});
    city().refresh();
    tapBuilding(TAVERN);
    pass(300);
    // Opens a question about the map before the way begins, so that the way has to cope with an
    // answer it did not ask for itself.
    scenes.openWorldMap();
    pass(200);
    findNpc(28, 2, 23);
    scenes.continueFindWay(); // missions of the first city
    asked();
    sayWorldMap(1, {1, 2}); // the map covers the city, and the hero runs there
    EXPECT_TRUE(scenes.findingWay());
    pass(1000);
    sayWorldMap(1, {1, 2}); // he has set off already
    pass(4000);
    // Two map messages came in, but the map is reported once and the city asked for once: the
    // second message must not restart the run.
    EXPECT_EQ(asked(), "1102(1) 1005(2,1)");
    rights = before;
}

TEST_F(FindWayTest, WhoeverTriesAgainGetsToAnotherCityWhereTheServerHasPassedOverTheMap) {
    BitSet& rights = controllers().right().rightFlags;
    const BitSet before = rights;
    rights.set(FunctionRightIds::WORLD_MAP);
    sayWorldMap(1, {1, 2});
    city().refresh();
    asked();
    findNpc(28, 2, 23);
    pass(1000);
    findNpc(28, 2, 23);
    // The first request got no answer. A new try has to send its own instead of waiting for the
    // old one, and a single answer then serves the way.
    EXPECT_EQ(asked(), "1006() 1006()");
    sayWorldMap(1, {1, 2});
    pass(5000);
    EXPECT_EQ(asked(), "1102(1) 1005(2,1)");
    rights = before;
}

TEST_F(FindWayTest, ItEndsWhereThePlayerHasToChoose) {
    scenes.way().beginInCity(8, INN);
    pass(2500);
    views().npcGroup().close();
    // Drops what the arrival has sent, so that a request seen below could come only from
    // continuing the finished way.
    asked();
    scenes.continueFindWay(); // missions of somebody else
    EXPECT_EQ(asked(), "");
}

TEST_F(FindWayTest, ItEndsAtTheListWhereTheMissionIsLocked) {
    const Ref<MissionRecord> mission = make<MissionRecord>();
    mission->id = 77;
    mission->type = MissionStageStates::MISSION_NORMAL;
    mission->state = MissionStageStates::STAGE_LOCK;
    controllers().mission().setMissionList(1, {mission});
    // Closes the list beforehand, so that finding it open at the end proves that the way has
    // opened it.
    views().mission().close();
    scenes.findway({SceneTypeIds::FIND_PATH_MISSION, 5, 1, HALL, 77});
    pass(2500);
    EXPECT_FALSE(scenes.findingWay());
    EXPECT_TRUE(views().mission().isOpen());
}

// The hero stands at the gate, and the server has not told of the stages yet.
TEST_F(FindWayTest, ItEndsWhereThePlayerLeavesTheCityBeforeTheMissionOpens) {
    const Ref<MissionRecord> mission = make<MissionRecord>();
    mission->id = 77;
    mission->type = MissionStageStates::MISSION_NORMAL;
    // An open stage differs from a locked one: the way does not end at the gate but stays active
    // until the stages are known.
    mission->state = MissionStageStates::STAGE_OPEN;
    controllers().mission().setMissionList(1, {mission});
    views().mission().close();
    scenes.findway({SceneTypeIds::FIND_PATH_MISSION, 5, 1, HALL, 77});
    pass(2500);
    EXPECT_TRUE(scenes.findingWay());
    openBattle();
    EXPECT_FALSE(scenes.findingWay()) << "no guide would show, and the next list of missions would lead there";
}

TEST_F(FindWayTest, ItEndsWhereTheFunctionOpens) {
    scenes.findway({SceneTypeIds::FIND_PATH_FUNCTION, 4, 1, TAVERN, 0});
    pass(2500);
    // The request names the building, 12, and not the function number 4 given to findway().
    EXPECT_EQ(asked(), "1007(12)");
    EXPECT_FALSE(scenes.findingWay());
}

TEST_F(FindWayTest, TheWorldMapIsAskedForOnceWhileItsAnswerIsAwaited) {
    scenes.openWorldMap();
    scenes.openWorldMap(); // not open to the player: the server decides
    EXPECT_EQ(asked(), "1006() 1006()");

    BitSet& rights = controllers().right().rightFlags;
    const BitSet before = rights;
    rights.set(FunctionRightIds::WORLD_MAP);
    scenes.openWorldMap(); // the server may have passed over the others
    scenes.openWorldMap(); // there is nothing to show yet
    // With the right but without any map data both calls have to ask, and the city stays on show.
    EXPECT_EQ(asked(), "1006() 1006()");
    EXPECT_EQ(views().curSceneType, SceneTypeIds::CITY);
    sayWorldMap(1, {1});
    city().refresh();
    asked();
    scenes.openWorldMap();
    // Data from last time is there now. The first call still asks for fresh data, and the second,
    // while that is awaited, shows the old map instead of asking again.
    EXPECT_EQ(asked(), "1006()");
    scenes.openWorldMap();
    EXPECT_EQ(asked(), "1102(1)"); // what was there last time covers the city
    NotificationBus::sendNotification(NotificationIds::EXIT_WORLDMAP);
    asked();
    scenes.openWorldMap(); // the last answer never came
    EXPECT_EQ(asked(), "1006()");

    scenes.openWorldMap();
    NotificationBus::sendNotification(NotificationIds::EXIT_WORLDMAP);
    // The late answer must be stored without pulling the player back to a map he has already left.
    sayWorldMap(1, {1});
    EXPECT_EQ(views().curSceneType, SceneTypeIds::CITY) << "he has been on the map already";
    rights = before;
}

TEST_F(FindWayTest, ADamagedMessageChangesNothing) {
    ByteWriter scene;
    // The short announces 20 entries but a single int follows, so reading runs out of data. The
    // scene must not be stored half read, and the current city must stay.
    scene.writeInt(5).writeUTF("Name").writeUTF("Map").writeInt(51).writeShort(20).writeInt(51);
    EXPECT_THROW(GameServer::say<SceneMessageHandlers>(OpcodeTable::GC_SCENE_INFO, scene), DataError);
    EXPECT_FALSE(scenes.getSceneInfo(5));
    EXPECT_EQ(city().currentSceneId(), 1);
}
