/*
 * Puts scenes on the stage and checks their place, exit button, items, subscriptions and the
 * loading of their map. A scene is made, given its callbacks and items, and handed to
 * switchScene(); clear() later takes it off the stage, destroys the disposable items, reports
 * through goneCallBack and ends what was added to heard. The map's loading is reported separately,
 * by a BG_READY notification that carries the scene's id.
 */
#include "core/ui/core/SceneBackground.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/PopupMenu.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/PackageFiles.h"
#include "tests/support/Resources.h"
#include "tests/support/WaitFor.h"

namespace {

// Makes both methods public for the tests.
struct Scene : SceneBackground {
    using SceneBackground::addExitButton;
    using SceneBackground::addItem;
};

struct Figure : Sprite, IDisposable {
    // The figure has to leave its parent itself; the count shows that the scene called this.
    void destroy() override {
        removeFromParent();
        ++destroyed;
    }
    int destroyed = 0;
};

class SceneBackgroundTest : public LayersFixture {
protected:
    const Ref<Scene> scene = make<Scene>();
};

} // namespace

TEST_F(SceneBackgroundTest, ItsMiddleIsThatOfTheWindow) {
    // A ground of 1200 by 768 centred on 960 by 640 begins at (960 - 1200) / 2 = -120 and (640 -
    // 768) / 2 = -64. offsetLayer takes this back, so its origin is the window's corner.
    EXPECT_EQ(scene->position(), (Point{-120, -64}));
    layers->switchScene(scene);
    EXPECT_EQ(scene->offsetLayer->toStage({}), Point());
}

TEST_F(SceneBackgroundTest, TheWayOutIsInTheUpperRightCornerOfEveryScreen) {
    Resources::addPicture("component_close_btn_down", 40, 40);
    for (const Rect& window : {Rect{0, 0, 960, 640}, Rect{0, 0, 1024, 768}, Rect{0, 0, 1422, 640}}) {
        // The size must be set before the scene is made, since a scene has its position from the
        // start.
        StageLayers::WIN_WIDTH = int(window.width);
        StageLayers::WIN_HEIGHT = int(window.height);
        const Ref<Scene> some = make<Scene>();
        layers->switchScene(some);
        int left = 0;
        Button& exit = some->addExitButton([&left] { ++left; });
        const Ref<Figure> figure = make<Figure>();
        // Larger than the largest window, so it would hide the button if items went in front.
        figure->drawing().fill(0).rect({-500, -500, 3000, 3000});
        some->addItem(figure);
        // 40, 0 is the upper right corner of the 40 wide button, which stands 5 from both edges:
        // 955, 5 in the first window.
        EXPECT_EQ(exit.toStage({40, 0}), (Point{window.width - 5, 5}));
        EXPECT_EQ(some->childAt(some->childCount() - 1), some->frontLayer.get()); // no figure covers it
        exit.onClick();
        EXPECT_EQ(left, 1);
    }
}

TEST_F(SceneBackgroundTest, ATapOnTheGroundClosesTheMenuAndGoesNoFurther) {
    const Ref<TappedGround> hud = addGround();
    // Set before the switch, which sorts the scene into its layer by it.
    scene->layerType = 1;
    layers->switchScene(scene);
    PopupMenu::show({{"Chat", 1}}, 0, 0, {});
    tap({700, 500});
    EXPECT_FALSE(PopupMenu::isShowing());
    EXPECT_EQ(hud->taps, 0);
}

TEST_F(SceneBackgroundTest, ClearingEndsItsItems) {
    const Ref<Figure> hero = make<Figure>();
    const Ref<Figure> guard = make<Figure>();
    const Ref<Sprite> sign = make<Sprite>();
    scene->addItem(hero);
    scene->addItem(guard);
    scene->itemLayer->add(sign);
    layers->switchScene(scene);
    scene->clear();
    EXPECT_EQ(scene->parent(), nullptr);
    EXPECT_EQ(hero->destroyed + guard->destroyed, 2);
    // The sign is not disposable, so clear() leaves it in the layer.
    EXPECT_EQ(scene->itemLayer->childCount(), 1);
}

TEST_F(SceneBackgroundTest, ItsViewHearsOfTheGameUntilTheSceneIsGone) {
    int news = 0, gone = 0;
    scene->goneCallBack = [&] { ++gone; };
    scene->heard.add(NotificationIds::DAILY_UPDATE, [&] { ++news; });
    layers->switchScene(scene);
    // With false the scene below is not cleared, so it goes on hearing notifications.
    layers->switchScene(make<Scene>(), false); // above it, as a battle
    NotificationBus::sendNotification(NotificationIds::DAILY_UPDATE);
    EXPECT_EQ(gone, 0);
    scene->clear();
    NotificationBus::sendNotification(NotificationIds::DAILY_UPDATE);
    EXPECT_EQ(gone, 1);
    EXPECT_EQ(news, 1);
}

TEST_F(SceneBackgroundTest, TellsWhenItsMapIsThereOrCannotBeHad) {
    const PackageFiles package;
    package.add("assets/resource/map/sceneTest.jpg", make<Picture>(12, 8)->png());
    std::vector<int> ready;
    const NotificationBus::Subscriber listener{this,
                                               [&](const Notification& note) { ready.push_back(note.body.toInt()); }};
    NotificationBus::subscribeNotification(NotificationIds::BG_READY, listener);
    // The ids are 9, 19, 29 and 39. A missing map is reported like one that loaded, and again on a
    // second try; an empty name brings no report, so the wait stops at three.
    for (const char* map : {"sceneTest", "missing", "missing", ""}) { // each visit asks again
        scene->id += 10;
        scene->loadBackground(map);
        waitFor([&] { return ready.size() == std::min(scene->id / 10 + 1u, 3u); });
    }
    EXPECT_EQ(ready, (std::vector<int>{9, 19, 29}));
    // The listener writes to the local ready, so it must be gone before the test returns.
    NotificationBus::unsubscribeNotification(NotificationIds::BG_READY, listener);
}
