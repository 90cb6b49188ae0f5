/*
 * Drives the world map by taps and passing time, and reads the outcome from the requests sent and
 * the scene on show. Each test starts in city 1 with city 2 already told and city 3 unknown. So a
 * journey to 2 sends 1005(2,0) and shows the city, while one to 3 sends 1005(3,1) first and waits
 * on the map for the server's scene. Since asked() starts afresh each time, a check covers what
 * was sent after the one before.
 */
#include "game/features/scene/WorldMapView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/SceneBackground.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/frame/PendingRequest.h"
#include "tests/game/features/scene/SceneFixture.h"

namespace {

class WorldMapViewTest : public SceneFixture {
protected:
    WorldMapViewTest() {
        Resources::addPicture("component_close_btn_down", 40, 40);
        // The base class has put a map view there already, but before the close button had its
        // picture; this one is made after it.
        NotificationBus::repalceObject(make<WorldMapView>());
        sayScene(2);
        arrive();
        sayWorldMap(1, {1, 2, 3});
        asked();
    }
    HeroAvatar& hero() const {
        for (const Ref<DisplayObject>& child : layers->currentScene()->children())
            if (const Ref<HeroAvatar> avatar = child.as<HeroAvatar>())
                return *avatar;
        throw std::logic_error("there is no hero");
    }
    // Places count from 0 in the order given to sayWorldMap, so place 2 is city 3.
    void tapCity(int place) { // the cities have no pictures here
        const Ref<IClickable> icon =
            Ref<DisplayObject>(layers->currentScene()->itemLayer->childAt(place)).as<IClickable>();
        icon->onClick();
    }
};

} // namespace

TEST_F(WorldMapViewTest, TheHeroRunsToTheCityThatThePlayerChoseLast) {
    EXPECT_EQ(hero().position(), (Point{50, 320}));
    tapCity(2);
    pass(1000);
    tapCity(1);
    pass(500);
    EXPECT_EQ(asked(), "");
    pass(2000);
    EXPECT_EQ(asked(), "1005(2,0)"); // he knows it
    EXPECT_EQ(views().curSceneType, SceneTypeIds::CITY);
    EXPECT_EQ(city().currentSceneId(), 2);
}

TEST_F(WorldMapViewTest, ANewCityIsAskedForFirst) {
    tapCity(2);
    pass(5000);
    EXPECT_EQ(asked(), "1005(3,1)");
    EXPECT_EQ(views().curSceneType, SceneTypeIds::WORLDMAP);
    sayScene(3);
    EXPECT_EQ(asked(), "1005(3,0)");
    EXPECT_EQ(views().curSceneType, SceneTypeIds::CITY);
}

TEST_F(WorldMapViewTest, ARefusedJourneyIsTriedAgainFromWhereTheHeroStands) {
    tapCity(2);
    pass(5000);
    EXPECT_EQ(asked(), "1005(3,1)");
    tapCity(2);
    EXPECT_EQ(asked(), "") << "he waits";
    PendingRequest::onRefusal();
    // The hero still stands at city 3, so the new request goes out without any time passing.
    tapCity(2);
    EXPECT_EQ(asked(), "1005(3,1)");
    sayScene(3);
    EXPECT_EQ(city().currentSceneId(), 3);
}

TEST_F(WorldMapViewTest, TheServerMayLeadThePlayerLaterToWhereItHasRefusedHimFirst) {
    tapCity(2);
    pass(5000);
    PendingRequest::onRefusal();
    NotificationBus::sendNotification(NotificationIds::EXIT_WORLDMAP);
    sayScene(3); // a quest has opened the way
    EXPECT_EQ(city().currentSceneId(), 3);
}

TEST_F(WorldMapViewTest, TheServerMayLeadThePlayerLaterToWhereItHasPassedOverHim) {
    tapCity(2);
    pass(5000);
    NotificationBus::sendNotification(NotificationIds::EXIT_WORLDMAP);
    pass(60'000);
    sayScene(3);
    EXPECT_EQ(city().currentSceneId(), 3);
}

TEST_F(WorldMapViewTest, TheNextPlayerDoesNotSeeWhereTheFormerOneWas) {
    NotificationBus::endViews();
    // The map opens before the server has told of it again, so nothing of the former player may
    // stand on it.
    views().worldMap().show();
    EXPECT_EQ(layers->currentScene()->itemLayer->childCount(), 0);
    sayWorldMap(2, {1, 2});
    EXPECT_TRUE(hero().visible());
}

TEST_F(WorldMapViewTest, TheWayBackIsTheCloseButtonOrTheCityWhereHeStands) {
    tapCity(0);
    EXPECT_EQ(asked(), "1005(1,0)");
    sayWorldMap(1, {1, 2, 3});
    asked();
    // He is on the run to city 2 when the close button takes him back to city 1. The end of that
    // run must not send 1005(2,0) afterwards.
    tapCity(1);
    pass(500);
    tap({935, 20});
    EXPECT_EQ(asked(), "1005(1,0)");
    pass(5000); // the run has ended
    EXPECT_EQ(asked(), "");
}
