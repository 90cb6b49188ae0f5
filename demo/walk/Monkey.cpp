/*
 * Sends random touches, keys and text to the main stage of a running game, to find errors and
 * growing memory. Each of the six rounds plays in the game, then with the link cut, then after the
 * return to the start screen, and logs in again. Errors that the loop reports are gathered in the
 * child and judged only after the last round. All chance comes from one generator with a fixed
 * seed, so equal screens get equal moves.
 */
#include "core/config/NotificationIds.h"
#include "core/interactive/cursor/PointerRoles.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "demo/walk/Walk.h"
#include "game/frame/ViewManager.h"
#include "runtime/app/Loop.h"
#include "runtime/app/MemoryUse.h"
#include "runtime/display/TextField.h"

#include <random>

namespace {

// A child with ten fingers: it taps, holds, drags and types wherever there is something, and never waits.
class Monkey : public Object {
public:
    Monkey() { Loop::setErrorHandler({this, &Monkey::onError}); }

    void play(int moves) {
        for (int i = 0; i < moves; ++i) {
            move();
            // Zero to five frames pass, so a move can fall into the middle of whatever the last
            // one began.
            Loop::advance(double(below(6)) * Loop::FRAME);
        }
        // A press without its release may be left over from move(), and must not reach into what
        // comes next.
        stage_.release({0, 0});
    }

    std::string errors;

private:
    int below(int number) { return int(random_() % uint32_t(number)); }

    void move() {
        // Drawn before the choice, even for keys and text that need no place. Moving it would
        // change every later move of the seed.
        const Point from = place();
        switch (below(8)) {
        case 0:
            return stage_.press(from); // and forgets that finger
        case 1:
            return stage_.release(from);
        case 2:
            return drag(from, place());
        case 3:
            return key();
        case 4:
            // Bytes beyond ASCII, a tag, an escaped ampersand and a placeholder, all of which text
            // handling could take for its own.
            return stage_.type("\xE5\xBC\xA0 <b>&amp;{0}");
        case 5:
            // No time passes between the first release and the second press, which makes this a
            // quick double tap.
            tap(from, 50);
            return tap(from, 50);
        case 6:
            return tap(from, 600);
        default:
            return tap(from, 50);
        }
    }
    void tap(Point at, double milliseconds) {
        stage_.press(at);
        Loop::advance(milliseconds);
        stage_.release(at);
    }
    void drag(Point from, Point to) {
        stage_.press(from);
        for (const double way : {0.1, 0.5, 1.0}) {
            Loop::advance(Loop::FRAME);
            stage_.move(from + (to - from) * way);
        }
        stage_.release(to);
    }
    void key() {
        constexpr int KEYS[] = {Key::BACK, Key::ENTER, Key::BACKSPACE, Key::LEFT, Key::DELETE, 'A', 'V'};
        KeyEvent event{.code = KEYS[below(std::size(KEYS))], .ctrl = below(4) == 0};
        stage_.key(event);
        event.down = false;
        stage_.key(event);
    }

    // Mostly on something that can be touched.
    Point place() {
        std::vector<Ref<DisplayObject>> targets;
        collect(stage_, targets);
        // Asking for empty() first keeps below() from dividing by zero further down. One time in
        // four the place is anywhere on the 960 by 640 area.
        if (targets.empty() || below(4) == 0)
            return {double(below(960)), double(below(640))};
        const Rect bounds = targets[size_t(below(int(targets.size())))]->bounds();
        return {bounds.x + bounds.width / 2, bounds.y + bounds.height / 2};
    }
    static void collect(const Sprite& container, std::vector<Ref<DisplayObject>>& targets) {
        for (const Ref<DisplayObject>& child : container.children()) {
            // A hidden container is left out with everything inside it.
            if (!child->visible())
                continue;
            if (child.as<IClickable>() || child.as<IPressable>() || child.as<TextField>())
                targets.push_back(child);
            // A container that can be touched itself is listed and still searched, so its children
            // can be hit too.
            if (const Ref<Sprite> inner = child.as<Sprite>())
                collect(*inner, targets);
        }
    }

    void onError(const std::exception& error) { errors += std::string(error.what()) + "; "; }

    Stage& stage_ = *Stage::main();
    std::mt19937 random_{7};
};

// It plays at the start screen and in the city, where the link is lost now and then. Each time a player gets in again.
const LongWalk monkey("monkey", [](Walker& player) {
    constexpr int ROUNDS = 6, MOVES = 150;
    constexpr int64_t MOST_GROWTH = 50'000'000; // bytes, from the second round on, with what windows keep
    player.enterGame();
    player.server.talksNonsense = true; // it types what no server wants to hear
    const Ref<Monkey> child = make<Monkey>();
    int64_t memory = 0;
    for (int round = 0; round < ROUNDS; ++round) {
        child->play(MOVES);
        player.server.hangUp();
        child->play(MOVES / 5);
        views().show();
        child->play(MOVES / 5);
        // The child may have left the start screen while it played there, so it is shown once more
        // before the login.
        views().show();
        player.wait("the start screen is there", [&] { return player.sees("text_goon"); });
        NotificationBus::sendNotification(NotificationIds::QUICK_LOGIN_BTN); // of two such cards, the guest's
        player.wait("the game goes on", [] {                                 // wherever it had gone
            const SceneBackground* scene = views().stageLayers->currentScene();
            return views().isEnterGame() && scene && scene->stage();
        });
        // The first two rounds may fill what is kept for good, so only the four rounds after this
        // count as growth.
        if (round == 1)
            memory = MemoryUse::now().used;
    }
    if (!child->errors.empty())
        throw std::runtime_error("errors: " + child->errors);
    if (MemoryUse::now().used > memory + MOST_GROWTH)
        throw std::runtime_error("the client has grown");
});

} // namespace
