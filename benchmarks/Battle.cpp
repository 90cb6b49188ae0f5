#include "benchmarks/Figures.h"
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "demo/gallery/ResourcePack.h"
#include "demo/server/DemoDice.h"
#include "game/boot/GamePreloader.h"
#include "game/features/battle/BattleController.h"
#include "game/features/battle/BattleSceneView.h"
#include "game/features/scene/CitySceneLayer.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/app/Loop.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Clock.h"

#include <chrono>
#include <ctime>

namespace {

// Nine against nine, and two who wait, with every kind of blow.
std::string greatBattle() {
    const std::vector<DemoFighter> rebels = BattleFeature::rebels(10, 45);
    const DemoDice dice(rebels, rebels, BattleConstants::STAGE_PVE, 1);
    const Json result = {"", 1, "50002", BattleConstants::STAGE_PVE, Json::array({"", 0, ""}), "hulao"};
    return Json{{"1", dice.fighters}, {"2", dice.rounds}, {"3", result}, {"4", dice.substitutes}}.dump();
}

// The client in its city, as far as battles need it. The clock is held, so pauses cost nothing.
struct Field : Object {
    Field() {
        Clock::hold();
        ResourceStore::LANGUAGE = "en_US";
        readResourcePack();
        views().stageLayers = make<StageLayers>(&stage);
        GamePreloader::instance().loadConfigRes(stage); // there are none, but now it knows the stage
        Loop::advance(1000);
        GamePreloader::instance().hide();
        views().changeScene(city);
    }
    ~Field() override {
        leave();
        Clock::release();
    }

    void begin() {
        controllers().battle().playReport(report, 0, 0);
        while (!scene() || scene()->numberLayer->childCount() == 0)
            frame();
    }
    void frame() {
        Loop::advance(Loop::FRAME);
        stage.paintFrame();
    }
    void leave() { NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE); }
    BattleSceneView* scene() const { return dynamic_cast<BattleSceneView*>(views().stageLayers->currentScene()); }

    // A minute from the first blow on; how long each frame kept a core busy.
    std::vector<double> play() {
        begin();
        std::vector<double> frames;
        for (int i = 0; i < 60 * 30; ++i) {
            const std::clock_t before = std::clock();
            frame();
            frames.push_back(double(std::clock() - before) * 1000 / CLOCKS_PER_SEC);
        }
        leave();
        return frames;
    }

    const std::string report = greatBattle();
    Stage stage{960, 640};
    const Ref<CitySceneLayer> city = make<CitySceneLayer>();
};

const Figure battleFrame("battle-frame", "ms", atMost(1.5), [] {
    Field field;
    const std::vector<double> frames = field.play();
    double sum = 0;
    for (const double frame : frames)
        sum += frame;
    return sum / double(frames.size());
});

// It is the same one each time, so the best of its times counts.
const Figure battleSlowest("battle-slowest", "ms", atMost(10), [] {
    Field field;
    std::vector<double> frames = field.play();
    for (int i = 0; i < 3; ++i) {
        const std::vector<double> again = field.play();
        for (size_t frame = 0; frame < frames.size(); ++frame)
            frames[frame] = std::min(frames[frame], again[frame]);
    }
    return *std::ranges::max_element(frames);
});

// From the report to the first blow, with all files on the device, without the pauses that belong to the play.
const Figure battleStart("battle-start", "ms", atMost(1000), [] {
    Field field;
    const auto begin = std::chrono::steady_clock::now();
    field.begin();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count();
});

// How many times as long a report takes as its text alone.
const Figure battleReport("battle-report-ratio", "", atMost(3), [] {
    const std::string report = greatBattle();
    return ratio([&] { BattleReportParser::decode(report, 0, 0); }, [&] { parseJson(report); });
});

// What fifty battles leave behind.
const Figure battleMemory("battle-memory", "MB", atMost(1), [] {
    Field field;
    const auto fight = [&] {
        field.begin();
        for (int i = 0; i < 90; ++i)
            field.frame();
        field.leave();
        field.frame();
    };
    for (int i = 0; i < 3; ++i)
        fight();
    const int64_t before = heapBytes();
    for (int i = 0; i < 50; ++i)
        fight();
    return double(heapBytes() - before) / 1e6;
});

} // namespace
