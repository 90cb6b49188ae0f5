/*
 * Measures a city with its hud while the player stands still: the mean time of a frame and the
 * memory of the whole program. StandingCity sets up the views, the scene and the data of several
 * controllers, then runs until the scene has settled. Both figures hold the clock before they
 * build it and release it once they have their value.
 */
#include "benchmarks/Figures.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "demo/gallery/ResourcePack.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/cooldowns/CdQueueBar.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/player/PlayerBuffController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/CitySceneLayer.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/app/Loop.h"
#include "runtime/app/MemoryUse.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Clock.h"

namespace {

// What a player mostly sees: he stands in the city with his beauty, all features are open, one of them glows, and the
// forge counts down.
struct StandingCity : Object {
    StandingCity() {
        ResourceStore::LANGUAGE = "en_US";
        readResourcePack();

        // Has to come before the hud is shown and the scene changed, as both go through these
        // views.
        views().stageLayers = make<StageLayers>(&stage);
        views().mainHud().show();
        views().changeScene(scene);
        scene->loadBackground("10001");
        scene->loadHero("11001");
        scene->hero()->setPosition(600, 400);
        scene->hero()->setFollower("12001", FollowerTypes::BEAUTY_TYPE);

        // Sets all 120 bits, so that no feature within them stays closed.
        controllers().right().setRights(Bytes(15, 0xFF));
        views().mainHud().setTopFuncHighlight(TopFunctionIds::ACTIVITY, true);
        views().mainHud().setSceneName(1);
        PlayerBriefData brief;
        brief.roleId = Long64(0, 1);
        brief.name = "Zhao Yun";
        controllers().playerProps().setPlayerInfo(brief, {}, {});
        const auto buff = make<BuffRecord>();
        buff->iconId = 1;
        controllers().buff().addBuff(buff);
        const auto queue = make<CdRecord>();
        queue->id = CdQueueTypes::TYPE_EQUIP;
        queue->showInBar = queue->opened = true;
        // More than eleven days ahead, so the countdown is still running in the last frame
        // measured.
        queue->endTime = ServerClock::getServerNowSec() + 1'000'000;
        controllers().cd().updateCdRecord(queue);
        views().mainHud().cdBar().slideToggle();
        runSeconds(10); // all pictures have come
    }

    // Counts 30 frames to a second and paints after each advance, so ten seconds are 300 painted
    // frames.
    void runSeconds(int seconds) {
        for (int frame = 0; frame < seconds * 30; ++frame) {
            Loop::advance(Loop::FRAME);
            stage.paintFrame();
        }
    }

    Stage stage{960, 640};
    const Ref<CitySceneLayer> scene = make<CitySceneLayer>();
};

// The mean of its frames.
const Figure cityFrame("city-frame", "ms", atMost(1), [] {
    Clock::hold();
    StandingCity city;
    // One run is a whole second of the city, so work that does not fall into each frame is spread
    // over the mean.
    const double second = milliseconds([&] { city.runSeconds(1); });
    Clock::release();
    // Back from a second to one frame: 24 ms for the 30 frames would be 0.8 ms each.
    return second / 30;
});

// All that belongs to the program then, also what earlier figures have left behind.
const Figure cityMemory("city-memory", "MB", atMost(150), [] {
    Clock::hold();
    StandingCity city;
    // Read while the city still exists, so its pictures and views count; a megabyte is a million
    // bytes here.
    const double held = double(MemoryUse::now().total) / 1e6;
    Clock::release();
    return held;
});

} // namespace
