/*
 * Keeps a list of wishes and looks through it once a second while there are some. A wish is called
 * when its time has come and its owner is on a stage, and it has left the list by then, so a
 * further failure needs a new `askAgain`.
 */
#include "core/load/WantedFiles.h"

#include "runtime/app/Loop.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"

#include <algorithm>

namespace {

constexpr double LOOK_EVERY = 1000; // milliseconds

struct Wish {
    Weak<DisplayObject> owner;
    double due;
    Callback<void()> again;
};

std::vector<Wish>& wishes() {
    static auto& list = *new std::vector<Wish>;
    return list;
}

void look();

Timer& looking() {
    static Timer& timer = *new Timer(LOOK_EVERY, 0, &look); // the timer lasts until the process ends
    return timer;
}

void look() {
    // Wishes without an owner go first, because the test below reads the owner.
    std::erase_if(wishes(), [](const Wish& wish) { return !wish.owner; });
    const auto begin = std::stable_partition(wishes().begin(), wishes().end(), [](const Wish& wish) {
        return !wish.owner->stage() || !Clock::reached(wish.due);
    });
    // Copied out and erased before the calls, since `again` may lead to `askAgain`, which changes
    // the list and may restart the timer.
    const std::vector<Wish> due(begin, wishes().end());
    wishes().erase(begin, wishes().end());
    if (wishes().empty())
        looking().stop();
    for (const Wish& wish : due)
        Loop::guard(wish.again);
}

} // namespace

void WantedFiles::askAgain(DisplayObject& owner, const LoadItem& failed, const Callback<void()>& again) {
    std::erase_if(wishes(), [&](const Wish& wish) { return wish.owner.get() == &owner; });
    if (failed.isMissing)
        return;
    wishes().push_back({&owner, failed.nextAttempt(), again});
    if (!looking().running())
        looking().start();
}
