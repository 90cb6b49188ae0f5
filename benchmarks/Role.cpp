#include "benchmarks/Figures.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "demo/gallery/ResourcePack.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTypes.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/app/Loop.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Clock.h"

#include <algorithm>
#include <ctime>

namespace {

using Keys = GamePropertyKeys;

bool never() {
    return false;
}

// How long the work keeps a core busy.
double busy(const Work& work) {
    const std::clock_t begin = std::clock();
    work();
    return double(std::clock() - begin) * 1000 / CLOCKS_PER_SEC;
}

// A hero in full armour, and a bag without a free slot.
struct FullBag {
    FullBag() {
        Clock::hold();
        readResourcePack();
        SkinResources::init();
        MouseDispatcher::init();
        const auto hero = make<PetInfoRecord>();
        hero->petId = {0, 1};
        hero->leaderFlag = Keys::LEADER;
        hero->name = "Zhao Yun";
        hero->bodyImg = "11001";
        hero->level = 45;
        hero->skillName = "Dragon's Breath";
        hero->skillDesc = "Burns whom it meets.";
        hero->props = {{Keys::PET_BATTLE_FORCE, "12960"}};
        controllers().pet().setPetList({hero});
        items.setBagContent({}, BagPackIds::PRIM, SLOTS, things(SLOTS));
        items.setBagContent(hero->petId, BagPackIds::PET_EQUIP, 6, things(6));
        window().show();
        Loop::advanceUntil(&never, 3'000); // the pictures come
        stage.paintFrame();
    }
    ~FullBag() {
        window().close();
        items.clear();
        controllers().pet().clear();
        Clock::release();
    }

    ItemBagController::Items things(int count) {
        static constexpr const char* ICONS[] = {"sword", "armour", "helmet", "horse", "potion", "ore", "gem"};
        ItemBagController::Items made;
        for (int i = 0; i < count; ++i) {
            const auto kind = make<ItemTemplateRecord>();
            kind->templateId = i;
            kind->type = ItemTypes::MATERIAL;
            kind->icon = std::string(ICONS[i % std::size(ICONS)]) + "_" + std::to_string(i % 4);
            items.addItemTemplates({kind});
            made.push_back(make<ItemInstanceRecord>());
            made.back()->templateId = i;
            made.back()->index = i;
            made.back()->amount = i + 2;
        }
        return made;
    }

    void frame() {
        Loop::advance(Loop::FRAME);
        stage.paintFrame();
    }
    static RolePanel& window() { return views().role(); } // made when the pack is there
    double open() {
        window().close();
        frame();
        return busy([&] {
            window().show();
            stage.paintFrame();
        });
    }
    // A flick from the first row to the last one, until it lies still; each of its frames.
    std::vector<double> flick() {
        open();
        std::vector<double> frames;
        stage.press({700, 440});
        for (int i = 1; i <= 60; ++i)
            frames.push_back(busy([&] {
                if (i <= 4)
                    stage.move({700, 440.0 - i * 60});
                if (i == 5)
                    stage.release({700, 200});
                frame();
            }));
        return frames;
    }

    static constexpr int SLOTS = 36;
    Stage stage{960, 640};
    const Ref<StageLayers> layers = make<StageLayers>(&stage);
    ItemBagController& items = controllers().item();
};

// From the tap to the first frame, for the tenth time and later.
const Figure bagOpen("bag-open", "ms", atMost(8), [] {
    FullBag bag;
    std::vector<double> times;
    for (int i = 0; i < 60; ++i)
        times.push_back(bag.open());
    std::sort(times.begin() + 9, times.end());
    return times[9 + (times.size() - 9) / 2];
});

// The slowest frame of a flick through all that is there. It is the same one each time, so the best of its times
// counts.
const Figure bagScroll("bag-scroll", "ms", atMost(4), [] {
    FullBag bag;
    std::vector<double> frames = bag.flick();
    for (int i = 0; i < 6; ++i) {
        const std::vector<double> again = bag.flick();
        for (size_t frame = 0; frame < frames.size(); ++frame)
            frames[frame] = std::min(frames[frame], again[frame]);
    }
    return *std::ranges::max_element(frames);
});

} // namespace
