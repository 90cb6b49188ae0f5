/*
 * Plays the city map against scripted server messages: the hero appears at a building, runs to
 * others and opens them when he arrives. arrive() brings him into city 1, and asked() returns the
 * requests since its last call as text, such as "1007(12)" for the tavern, so a bare call clears
 * the record. Movement needs time, which pass() supplies in milliseconds. Scene data and the city
 * view are kept apart, which is why a fresh start clears both.
 */
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/OpcodeTable.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/features/scene/SceneMessageHandlers.h"
#include "runtime/app/Loop.h"
#include "tests/game/features/scene/SceneFixture.h"

namespace {

class CityMapViewTest : public SceneFixture {
protected:
    Point hero() { return city().displayRoot().hero()->position(); }
    // One who comes to the hall of the first city.
    static void sayVisitor(int opcode) {
        // The two messages order their fields differently. An arrival gives the person first and
        // then scene 1 and the hall; a departure gives the place first and then the id 90.
        ByteWriter visitor;
        visitor.writeShort(1);
        if (opcode == OpcodeTable::GC_MYSTERIOUS_NPC_ADD)
            visitor.writeInt(90).writeUTF("Wanderer").writeShort(1).writeUTF("").writeUTF("").writeUTF("");
        visitor.writeInt(1).writeInt(HALL);
        if (opcode == OpcodeTable::GC_MYSTERIOUS_NPC_REMOVE)
            visitor.writeInt(90);
        GameServer::say<SceneMessageHandlers>(opcode, visitor);
    }
};

} // namespace

TEST_F(CityMapViewTest, TheHeroArrivesAtTheDefaultBuildingOfTheFirstScene) {
    arrive();
    EXPECT_EQ(asked(), "1005(1,0)");
    EXPECT_EQ(city().curBuildingData()->id, HALL);
    EXPECT_EQ(hero(), (Point{600, 290}));
    EXPECT_EQ(city().displayRoot().buildings().size(), 3u);
    EXPECT_EQ(scenes.getSceneInfo(1)->getBuilding(TAVERN)->buildImg, "tavern");
    EXPECT_EQ(scenes.getSceneInfo(1)->getBuilding(HALL)->buildImg, "");

    const Ref<SceneInfoData> known = scenes.getSceneInfo(1);
    // Hearing of the same city again must keep the record other code may hold, and must not ask
    // for the scene a second time.
    sayScene(1);
    EXPECT_EQ(scenes.getSceneInfo(1), known);
    EXPECT_EQ(asked(), "");
}

TEST_F(CityMapViewTest, HeRunsToABuildingAndOpensItThere) {
    arrive();
    asked();
    tapBuilding(TAVERN); // 400 px away
    // He covers 400 px in about two seconds: after 1900 ms he still runs, after 2100 ms he stands
    // there. The request may go out on arrival and not before.
    pass(1900);
    EXPECT_EQ(city().displayRoot().hero()->actionType(), HeroAvatar::RUN);
    EXPECT_EQ(city().displayRoot().hero()->dir(), -1);
    EXPECT_EQ(asked(), "");
    pass(200);
    EXPECT_EQ(hero(), (Point{200, 290}));
    EXPECT_EQ(city().displayRoot().hero()->actionType(), HeroAvatar::STAND);
    EXPECT_EQ(asked(), "1007(12)");
    tapBuilding(TAVERN); // where he is
    EXPECT_EQ(asked(), "1007(12)");
}

TEST_F(CityMapViewTest, ATapOnTheRoofLeadsIntoTheHouse) {
    arrive();
    asked();
    tap({280, 140}); // between two of them
    pass(3000);
    EXPECT_EQ(hero(), (Point{600, 290}));
    tap({100, 100}); // 136 above the tavern's door
    pass(3000);
    EXPECT_EQ(hero(), (Point{200, 290}));
    EXPECT_EQ(asked(), "1007(12)");
}

TEST_F(CityMapViewTest, AnotherBuildingOnTheWayIsTheOneThatOpens) {
    arrive();
    asked();
    tapBuilding(TAVERN);
    pass(1000);
    // The second tap replaces the first goal after about half of the way, so no "1007(12)" may
    // follow. The inn has people in it and shows them without asking the server; the request comes
    // when one of them is chosen.
    tapBuilding(INN);
    pass(6000);
    EXPECT_EQ(hero(), (Point{600, 590}));
    EXPECT_TRUE(reads("Person 9"));
    EXPECT_EQ(asked(), "");
    tapOn("Person 9");
    EXPECT_EQ(asked(), "1008(9)");
    EXPECT_FALSE(reads("Person 9"));
}

TEST_F(CityMapViewTest, ARunEndsWithItsScene) {
    // Four ways to leave, each taken 500 ms into a run of about two seconds. A run that went on
    // would open the tavern during the 5000 ms that follow.
    const std::function<void()> ways[] = {
        [this] { openBattle(); },
        [] { sayScene(2); },
        [] {
            sayWorldMap(1, {1, 2});
        },
        [this] { city().clear(); },
    };
    for (const auto& leave : ways) {
        scenes.clear();
        arrive();
        tapBuilding(TAVERN);
        pass(500);
        leave();
        // Drops what the leaving itself has sent, so that a request found later can come only from
        // the run.
        asked();
        pass(5000);
        EXPECT_EQ(asked(), "");
        EXPECT_EQ(city().displayRoot().hero()->actionType(), HeroAvatar::STAND);
    }
}

TEST_F(CityMapViewTest, AMapIsReadyAlsoWhenItCannotBeLoadedAndAgainAfterTheNextLogin) {
    int ready = 0;
    NotificationBus::subscribeNotification(NotificationIds::BG_READY, {this, [&](const Notification& note) {
                                                                           EXPECT_EQ(note.body, SceneTypeIds::CITY);
                                                                           ++ready;
                                                                       }});
    const auto becomesReady = [&](int times) {
        // The count is a running total over the test, so the calls expect 1, 2 and 3. The limit of
        // 60,000 ms makes a signal that never comes fail instead of hanging.
        return Loop::advanceUntil({this, [&ready, times] { return ready == times; }}, 60'000);
    };
    EXPECT_FALSE(views().isEnterGame());
    sayScene(1, "a map that nobody has");
    EXPECT_TRUE(becomesReady(1));
    EXPECT_TRUE(views().isEnterGame()); // the loading screen has gone
    scenes.clear();
    city().clear();
    sayScene(1, "a map that nobody has");
    EXPECT_TRUE(becomesReady(2));
    sayScene(2, "../../a map from elsewhere");
    EXPECT_TRUE(becomesReady(3));
}

TEST_F(CityMapViewTest, VisitorsComeAndGo) {
    sayVisitor(OpcodeTable::GC_MYSTERIOUS_NPC_ADD); // before anybody knows of the city
    sayVisitor(OpcodeTable::GC_MYSTERIOUS_NPC_ADD);
    EXPECT_EQ(city().displayRoot().buildings().size(), 0u);
    arrive();
    const Ref<SceneBuildingRecord> hall = scenes.getSceneInfo(1)->getBuilding(HALL);
    // Person 7 lives in the hall, and the wanderer was announced twice before the city was known.
    // Two entries mean that he was remembered, and counted once.
    ASSERT_EQ(hall->npcs.size(), 2u);
    tapBuilding(HALL);
    EXPECT_TRUE(reads("Wanderer"));
    sayVisitor(OpcodeTable::GC_MYSTERIOUS_NPC_REMOVE);
    EXPECT_EQ(hall->npcs.size(), 1u);
    EXPECT_EQ(hero(), (Point{600, 290}));
}

TEST_F(CityMapViewTest, HeadsComeUpWhileABuildingIsHeldAndLeadTheHeroToTheirOwner) {
    arrive();
    asked();
    const Point inn = city().displayRoot().toStage({605, 605});
    press(inn);
    pass(900);
    // The point on the head is worked out in map coordinates, here (570, 566), and turned into a
    // stage position while the map is still in place. The press of 900 ms is what brings the heads
    // up.
    const Point head = city().displayRoot().toStage({600 - 60 + 30, 600 - 54 + 20});
    release(inn);
    tap(head);
    EXPECT_TRUE(scenes.findingWay());
    pass(2500);
    EXPECT_EQ(asked(), "1008(8)");
    tap(head); // slid away by now
    EXPECT_FALSE(scenes.findingWay());
}

TEST_F(CityMapViewTest, TheFirstBuildingWithoutPeopleIsAskedFor) {
    city().clickFunctionBuilding();
    EXPECT_EQ(asked(), "");
    arrive();
    asked();
    // The hall and the inn have people, so the tavern is the first building without any. Before
    // the arrival there is no building to choose, and the call sends nothing.
    city().clickFunctionBuilding();
    EXPECT_EQ(asked(), "1007(12)");
}
