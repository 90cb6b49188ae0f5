#include "benchmarks/Figures.h"
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "game/features/scene/CitySceneLayer.h"
#include "game/features/scene/HeroAvatar.h"
#include "runtime/app/Loop.h"
#include "runtime/display/Stage.h"
#include "runtime/files/Files.h"
#include "runtime/time/Clock.h"

#include <ctime>

namespace {

// The first city with its signs, and a hero who has come with an eudemon.
struct City : Object {
    City() {
        Files::setFolders({.package = "out/resources"});
        ResourceStore::LANGUAGE = "en_US";
        NotificationBus::subscribeNotification(NotificationIds::BG_READY, {this, [this] { isReady = true; }});
        std::vector<Ref<SceneBuildingRecord>> buildings;
        for (const char* sign : {"tavern", "store", "townhall", "wargate", "tower", "smithy", "market"}) {
            buildings.push_back(make<SceneBuildingRecord>());
            buildings.back()->x = int(buildings.size()) * 150;
            buildings.back()->y = 350;
            buildings.back()->buildImg = sign;
        }
        layers->switchScene(scene);
        scene->layoutBuildings(buildings, 0);
        scene->hero()->firstFrameCallBack = {this, [this] { hasHero = true; }};
        scene->loadHero("11001");
        scene->hero()->setFollower("10017", FollowerTypes::EUDEMON_TYPE);
        scene->loadBackground("10001");
        if (!Loop::advanceUntil({this, [this] { return isReady && hasHero; }}, 60'000))
            throw std::runtime_error("the city cannot be loaded: is the resource pack there?");
    }

    // From one corner of the map to the other; how long each frame kept a core busy.
    std::vector<double> walk() {
        HeroAvatar& hero = *scene->hero();
        hero.setPosition(60, 140);
        bool hasArrived = false;
        hero.runTo({1140, 740}, {1140, 740}, {this, [&hasArrived] { hasArrived = true; }});
        std::vector<double> frames;
        while (!hasArrived) {
            const std::clock_t begin = std::clock();
            Loop::advance(Loop::FRAME);
            stage.paintFrame();
            frames.push_back(double(std::clock() - begin) * 1000 / CLOCKS_PER_SEC);
        }
        return frames;
    }

    Stage stage{960, 640};
    const Ref<StageLayers> layers = make<StageLayers>(&stage);
    const Ref<CitySceneLayer> scene = make<CitySceneLayer>();
    bool isReady = false;
    bool hasHero = false;
};

// The slowest frame of a run across the whole map. It is the same one each time, so the best of its times counts.
const Figure cityWalk("city-walk", "ms", atMost(8), [] {
    Clock::hold();
    City city;
    std::vector<double> frames = city.walk();
    for (int i = 0; i < 6; ++i) {
        const std::vector<double> again = city.walk();
        for (size_t frame = 0; frame < std::min(frames.size(), again.size()); ++frame)
            frames[frame] = std::min(frames[frame], again[frame]);
    }
    Clock::release();
    return *std::ranges::max_element(frames);
});

} // namespace
