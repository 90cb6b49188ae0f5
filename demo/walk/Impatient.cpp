/*
 * A random but repeatable player taps on whatever clickable things are in reach, then has to find
 * his way back to where the toolbar shows, round after round. Both halves search the stage anew at
 * each step, since a tap may have changed it. Tapping chooses blindly; going home goes by words
 * and buttons in sight.
 */
#include "core/interactive/MouseDispatcher.h"
#include "demo/walk/Walk.h"
#include "runtime/display/TextField.h"

#include <random>

namespace {

// Everything of one kind that a finger can reach now.
template <class T> void collect(const Sprite& container, std::vector<Ref<T>>& found) {
    for (const Ref<DisplayObject>& child : container.children()) {
        if (!child->visible())
            continue;
        // What is out of reach is left out, but its children are still searched and judged for
        // themselves. Being invisible, above, rules out the whole branch.
        if (const Ref<T> wanted = child.as<T>(); wanted && MouseDispatcher::isInReach(*child))
            found.push_back(wanted);
        if (const Ref<Sprite> inner = child.as<Sprite>())
            collect(*inner, found);
    }
}

Point middleOf(const DisplayObject& object) {
    const Rect bounds = object.bounds();
    return {bounds.x + bounds.width / 2, bounds.y + bounds.height / 2};
}

void tapAround(Walker& player, int taps, std::mt19937& random) {
    // Gives 0 to number - 1, and number must not be 0, hence the check for empty targets.
    const auto below = [&](size_t number) { return size_t(random() % number); };
    for (int i = 0; i < taps; ++i) {
        std::vector<Ref<IClickable>> targets;
        collect(*Stage::main(), targets);
        if (!targets.empty()) {
            const Point place = middleOf(*targets[below(targets.size())].template as<DisplayObject>());
            player.tapAt(place);
            // About one tap in three is doubled. The place was worked out before the first, so the
            // second hits whatever lies there by then.
            if (below(3) == 0)
                player.tapAt(place);
        }
        player.pass(0.1 * double(below(15)));
    }
}

// By what can be seen, and nothing else.
void goHome(Walker& player) {
    constexpr int MOST_STEPS = 150; // a battle takes its time
    constexpr const char* WAYS[] = {"component_close_btn_light",
                                    "component_close_btn_down",
                                    "component_close_btn_up",
                                    "component_btn_return",
                                    "tutor_skip",
                                    "text_goon"};
    for (int step = 0; step < MOST_STEPS && !player.sees("toolbar_bag"); ++step) {
        std::vector<Ref<TextField>> texts;
        collect(*Stage::main(), texts);
        const auto answer = std::ranges::find_if(texts, [](const Ref<TextField>& text) {
            return text->text() == "No" || text->text() == "OK" || text->text() == "Back";
        });
        const auto way = std::ranges::find_if(WAYS, [&](const char* name) { return player.sees(name); });
        // An answer goes before a button, and buttons go in the order of WAYS. Without an answer,
        // steps 4, 9, 14 and so on pass over the buttons, so one that leads nowhere cannot hold
        // him: step 4 taps at height 60, step 9 at 360.
        if (answer != texts.end())
            player.tapAt(middleOf(**answer));
        else if (way != std::end(WAYS) && step % 5 != 4)
            player.tap(*way);
        else
            player.tapAt({480, step % 2 == 0 ? 60.0 : 360.0}); // beside a small window, or at a wheel that turns
        player.pass(1);
    }
    player.see("toolbar_bag");
}

// He reads nothing and taps on whatever there is, often twice. Whenever he wants to go home, there is a way.
const LongWalk impatient("impatient", [](Walker& player) {
    constexpr int ROUNDS = 6, TAPS = 40;
    player.server.firstLevel = 5;
    player.wantsGuides = true;
    player.enterGame();
    // The seed is fixed, and the rounds share one generator, so each goes on in the sequence
    // instead of starting it again.
    std::mt19937 random(3);
    for (int round = 0; round < ROUNDS; ++round) {
        tapAround(player, TAPS, random);
        goHome(player);
    }
});

} // namespace
