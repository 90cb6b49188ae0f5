#include "core/config/SceneTypeIds.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "demo/server/DemoPlayer.h"
#include "demo/server/DemoWork.h"
#include "demo/walk/Walk.h"
#include "demo/walk/Windows.h"
#include "game/boot/GamePreloader.h"
#include "game/config/OpcodeTable.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ViewManager.h"
#include "runtime/app/MemoryUse.h"
#include "runtime/base/Numbers.h"

#include <array>
#include <random>

namespace {

// Each is a walk of its own, too. Here all are played without starting the application anew, each by another player.
constexpr const char* STEPS[] = {
    "city",      "next-player",  "battle",       "role-bag", "mall",        "levy",      "tavern",     "guild-list",
    "arena",     "bless",        "boss",         "camp",     "convoy",      "formation", "debate",     "darts",
    "holy-city", "fates-hunt",   "eudemons",     "beauties", "black-house", "landlords", "story-oath", "six-arts",
    "draugs",    "skill-stones", "notice-board", "talents",  "link-loss",
};

const Walk& walkNamed(const std::string& name) {
    const auto found = std::ranges::find(Walk::all(), name, &Walk::name);
    if (found == Walk::all().end())
        throw std::runtime_error("there is no walk " + name);
    return *found;
}

// What the client holds, and not the server beside it.
double heldByClient(Walker& player) {
    views().show();
    player.server.forget();
    player.pass(1);
    return heldMegabytes();
}

// How many milliseconds a fixed piece of work keeps a core busy right now: one, on a machine that has nothing else to
// do. Others slow it down as much as a frame. Where memory is watched, nobody watches this.
[[gnu::no_sanitize("address", "undefined"), gnu::optimize("O2")]] double referenceWork() {
    static uint32_t pixels[64 << 10];
    std::array<double, 3> times;
    for (double& time : times) {
        const double begin = DemoWork::now();
        for (int round = 0; round < 31; ++round)
            for (uint32_t& pixel : pixels)
                pixel = pixel * 1664525 + (pixel >> 15) + 1013904223;
        time = DemoWork::now() - begin;
    }
    return std::ranges::min(times);
}

using News = std::map<int, Bytes>; // the longest that the server has said of each kind

void playAll(Walker& player, News& news) {
    for (const char* step : STEPS) {
        seedRandom(1);
        try {
            walkNamed(step).parts[0](player);
        } catch (const std::exception& error) {
            throw std::runtime_error(std::string(step) + ": " + error.what());
        }
        for (const DemoServer::Said& said : player.server.talk)
            if (said.body.size() > news[said.opcode].size())
                news[said.opcode] = said.body;
        views().show();
        player.server.forget();
    }
}

void repeat(Walker& player, const News& news, int opcode) {
    player.server.player().send(opcode, ByteWriter().writeBytes(news.at(opcode)));
    player.pass(0.1);
}

// Each comes once more to somebody who looks at his hero: he has not asked for it, or no longer waits for it. No other
// window opens over his own, unless somebody talks to him.
void interrupt(Walker& player, const News& news) {
    std::string faults;
    for (const auto& [opcode, body] : news) {
        AlertDialog::clearAll();
        views().role().show();
        const BasePanel* window = StageLayers::panel().openedLast();
        repeat(player, news, opcode);
        if (views().stageLayers->currentScene()->id != SceneTypeIds::CITY) { // the server has taken him elsewhere
            views().show();
            player.tap("text_goon");
            player.seeCity();
            player.pass(3);
        } else if (StageLayers::panel().openedLast() != window && opcode != OpcodeTable::GC_PRIVATECHAT_PANEL) {
            faults += " " + std::to_string(opcode);
        }
    }
    if (!faults.empty())
        throw std::runtime_error("an open window gives way to the messages" + faults);
}

// All come once more, in any order, to somebody who has just come into the city. Nothing fits together, but he can
// play on the next time.
void repeatNews(Walker& player, const News& news) {
    std::vector<int> kinds;
    for (const auto& [opcode, body] : news)
        kinds.push_back(opcode);
    std::mt19937 random(1);
    for (int round = 0; round < 5; ++round) {
        std::ranges::shuffle(kinds, random);
        for (const int opcode : kinds)
            repeat(player, news, opcode);
    }
    views().show();
    player.tap("text_goon");
    player.seeCity();
}

// The whole game in one evening, and once more: the second round finds all as the first one did, and leaves nothing.
Walk::Part eveningOn(Phone phone) {
    return [phone](Walker& player) {
        constexpr double MOST_GROWTH = 5; // megabytes
        player.phone = phone;
        player.takesPictures = false;
        // The three longest frames of a round. Two of them may have been held up by another program.
        std::array<double, 3> slowest{};
        double mostHeld = 0; // megabytes
        int frames = 0;
        int lateFrames = 0;
        bool isCovered = true; // the last frame showed the loading screen, or nothing: nobody waits for this one
        const auto watch = [&](double milliseconds) {
            const bool wasCovered = std::exchange(isCovered, GamePreloader::instance().isCovering());
            const double took = milliseconds > 8 && !wasCovered ? milliseconds / referenceWork() : 0;
            slowest.back() = std::max(slowest.back(), took);
            std::ranges::sort(slowest, std::greater());
            lateFrames += took > 16;
            if (++frames % 30 == 0)
                mostHeld = std::max(mostHeld, double(MemoryUse::now().used) / 1e6);
        };
        player.onFrame = {&player, watch};
        News news;
        playAll(player, news);
        const double before = heldByClient(player);
        slowest = {}; // every scene has been seen
        playAll(player, news);
        const double left = heldByClient(player) - before;
        player.note("frame", slowest.back());
        player.note("late-frames", lateFrames);
        player.note("most-memory", mostHeld);
        player.note("memory", left);
        if (left > MOST_GROWTH)
            throw std::runtime_error("the second round leaves " + numberText(left) + " MB behind");
        std::erase_if(news, [](const auto& said) { return said.second.empty(); });
        player.finish();
        player.enterGame();
        player.server.talksNonsense = true;
        interrupt(player, news);
        repeatNews(player, news);
    };
}

const LongWalk evening("evening", eveningOn({960, 640}));
const LongWalk wideEvening("evening-2400x1080", eveningOn({2400, 1080}));
const LongWalk tabletEvening("evening-1024x768", eveningOn({1024, 768}));

} // namespace
