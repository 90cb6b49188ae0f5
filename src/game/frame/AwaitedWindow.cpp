#include "game/frame/AwaitedWindow.h"

#include "core/ui/core/BasePanel.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/core/PanelLayer.h"
#include "game/config/OpcodeTable.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"
#include "runtime/time/Clock.h"

#include <limits>
#include <map>
#include <set>

namespace {

constexpr double NEVER = -std::numeric_limits<double>::infinity();
constexpr double PATIENCE = 30'000; // milliseconds; what comes later, the server says by itself
constexpr double PARTS = 10'000;    // an answer may have several parts, and none of them opens what the first did not
constexpr double SAME_TAP = 100;    // many a window closes itself with its request

// The requests of one kind.
struct Sent {
    int unanswered = 0;
    double answeredAt = NEVER; // when an answer has found the player waiting,
    double leftAt = NEVER;     // and when it has found him elsewhere

    // Where the player was when he made the last one.
    double time = NEVER;
    int scene = 0;             // its kind, of SceneTypeIds
    Weak<BasePanel> window;    // that was open
    Weak<DisplayObject> input; // that he typed into

    bool isAwaited() const { return unanswered > 0 && !Clock::reached(time + PATIENCE); }
    bool isLeft(const IView* view) const;
};

struct Requested : Object {
    std::map<int, Sent> sent;  // by the numbers of OpcodeTable
    double windowTime = NEVER; // when a window was last asked for
};
OnePerStage<Requested> requested;

// The requests by which a player asks for a window.
std::set<int>& windows() {
    static std::set<int> requests;
    return requests;
}

// When the player last went to a building or talked with somebody, which may lead to any window.
double placeTime() {
    return requested->sent[OpcodeTable::CG_CLICK_BUILDING].time;
}

DisplayObject* typesInto() {
    DisplayObject* focus = StageLayers::stage->focus();
    const TextField* field = dynamic_cast<TextField*>(focus);
    return field && field->editable() ? focus : nullptr;
}

bool Sent::isLeft(const IView* view) const {
    const BasePanel *open = StageLayers::panel().openedLast(), *closed = StageLayers::panel().justClosed();
    const auto isAwaitedOne = [view](const BasePanel* panel) { return view && panel && panel->ownerView() == view; };
    // Of two buildings, the first one may have opened its window while he waits for the second.
    const bool hasOpened =
        open && open != window.get() && !isAwaitedOne(open) && open->openedAt > answeredAt + SAME_TAP;
    const bool hasClosed = !open && window && window->closedAt > time + SAME_TAP;
    // Where he has tapped twice, the first answer has opened the awaited window.
    const bool hasSeenIt = !open && answeredAt > time && isAwaitedOne(closed);
    const DisplayObject* typing = typesInto();
    return scene != views().curSceneType || hasOpened || hasClosed || hasSeenIt || (typing && typing != input.get()) ||
           time + SAME_TAP < requested->windowTime;
}

} // namespace

bool Awaited::addWindows(Requests requests) {
    windows().insert(requests);
    return true;
}

void Awaited::onConnect() {
    requested->sent.clear();
}

void Awaited::onRequest(int request) {
    if (request == OpcodeTable::CG_CLICK_NPC_FUNC)
        request = OpcodeTable::CG_CLICK_BUILDING;
    Sent& sent = requested->sent[request];
    const int unanswered = sent.isAwaited() ? sent.unanswered + 1 : 1;
    sent = {.unanswered = unanswered,
            .time = Clock::milliseconds(),
            .scene = views().curSceneType,
            .window = StageLayers::panel().openedLast(),
            .input = typesInto()};
    if (windows().contains(request))
        requested->windowTime = sent.time;
}

bool Awaited::isDue(int request) {
    return requested->sent[request].isAwaited();
}

Awaited::State Awaited::take(Requests requests, const IView* view) {
    Sent* last = nullptr;
    bool isLeft = false;
    for (const int request : requests) {
        Sent& sent = requested->sent[request];
        isLeft |= !Clock::reached(sent.leftAt + PARTS) && sent.leftAt > placeTime();
        if (sent.isAwaited() && (!last || sent.time > last->time))
            last = &sent;
    }
    if (!last)
        return isLeft ? LEFT : UNASKED;
    --last->unanswered;
    if (!last->isLeft(view)) {
        last->answeredAt = Clock::milliseconds();
        return WAITS;
    }
    if (last->time < placeTime())
        return UNASKED; // most things that are used open nothing, so their requests wait for an answer in vain
    last->leftAt = Clock::milliseconds();
    return LEFT;
}

bool Awaited::isFree(const IView* view) {
    const BasePanel* closed = StageLayers::panel().justClosed();
    return !StageLayers::panel().openedLast() && !(view && closed && closed->ownerView() == view);
}
