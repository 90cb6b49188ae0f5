#include "benchmarks/Figures.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "demo/gallery/ResourcePack.h"
#include "game/features/chat/ChatController.h"
#include "game/features/chat/MainChatBox.h"
#include "game/features/hud/MainHudView.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/app/Loop.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Clock.h"

#include <algorithm>
#include <ctime>

namespace {

struct Flood {
    double slowestFrame = 0; // how long it kept a core busy, in milliseconds
    double growth = 0;       // of the heap, in kilobytes
};

// A hundred lines a second for a minute, while the player reads them: short ones, long ones, faces, links, and now and
// then one that is made to do harm.
Flood flood() {
    constexpr int SECONDS = 60, LINES = 100, FRAMES = 30;
    readResourcePack();
    Clock::hold();
    SkinResources::init();
    Stage stage{960, 640};
    views().stageLayers = make<StageLayers>(&stage);
    MainChatBox& box = views().mainHud().chatBox();
    box.togglePanel();
    ChatController& chat = controllers().chat();
    const std::string faces = ":wx:se:ku:cy:dk:fn:hx:tu";
    const std::string texts[] = {
        "Who comes along to the river?", faces + faces + faces,
        "Look what I have won: [l 2;1014;4;Dragon Sword] from [l 1;00000000000000ab;Wang Yi]!",
        ("A long story about three brothers in a peach garden, who had no money and much wine, "
         "and how they came to own a third of all there is under heaven."),
        std::string(60'000, 'x') + faces};
    Flood result;
    int64_t before = 0;
    for (int frame = 0, line = 0; frame < SECONDS * FRAMES; ++frame) {
        if (frame == 10 * FRAMES)
            before = heapBytes();
        const std::clock_t begin = std::clock();
        for (; line < (frame + 1) * LINES / FRAMES; ++line) {
            const size_t kind = line % 50 == 49 ? 4 : size_t(line % 4);
            chat.receiveChatMessage({line % 3 == 0 ? 2 : 1, {0, uint32_t(line)}, "Player " + std::to_string(line)},
                                    texts[kind]);
        }
        Loop::advance(Loop::FRAME);
        stage.paintFrame();
        if (frame > 0) // the first one paints the whole window
            result.slowestFrame = std::max(result.slowestFrame, double(std::clock() - begin) * 1000 / CLOCKS_PER_SEC);
    }
    result.growth = double(heapBytes() - before) / 1000;
    box.clear();
    Clock::release();
    return result;
}

const Flood& flooded() {
    static const Flood once = flood();
    return once;
}

const Figure chatFlood("chat-flood", "ms", atMost(16), [] { return flooded().slowestFrame; });
const Figure chatFloodMemory("chat-flood-memory", "KB", atMost(500), [] { return flooded().growth; });

} // namespace
