#include "core/interactive/MouseDispatcher.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/interactive/keyboard/KeyboardShortcuts.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/datagrid/GridListItem.h"
#include "runtime/app/Loop.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"
#include "runtime/time/Clock.h"

#include <algorithm>
#include <cmath>

double MouseDispatcher::SCROLL_CLICKSTALL = 120;
Point MouseDispatcher::p;
Ref<IDraggable> MouseDispatcher::fcousObj;
Ref<IDragScrollSurface> MouseDispatcher::lastFcousObj;
bool MouseDispatcher::hold = false;
Callback<void()> MouseDispatcher::gloalmove;

namespace {

using Objects = std::vector<Ref<DisplayObject>>;

// The touch that is under way, or the last one.
struct Touch {
    double downTime = 0;
    Point downAt;
    bool hasMoved = false;
    Ref<ILongPressTip> overObj;
    bool isMouseOver = false; // the tip of `overObj` shows

    bool hasLasted(double milliseconds) const { return Clock::reached(downTime + milliseconds); }
    bool hasLastedLongerThan(double milliseconds) const {
        return Clock::milliseconds() > downTime + milliseconds + Clock::HAIR;
    }
} touch;

// A class may have the marker from two of its bases; a cast to it finds neither then.
bool isBlocker(const DisplayObject* object) {
    return dynamic_cast<const IMouseBlocker*>(object) || dynamic_cast<const IPassThroughBlocker*>(object);
}

// All that can be read in an object, but for what takes taps itself, and without digits: how many are left, or for how
// long.
void read(const DisplayObject& object, std::string& words) {
    if (const TextField* field = dynamic_cast<const TextField*>(&object))
        std::ranges::copy_if(field->text(), std::back_inserter(words),
                             [](char letter) { return letter < '0' || letter > '9'; });
    else if (const Sprite* container = dynamic_cast<const Sprite*>(&object))
        for (const Ref<DisplayObject>& child : container->children())
            if (child->visible() && !child.as<IClickable>())
                read(*child, words);
}

// What a tap is for: an object, what it says, and whom its row shows.
struct Aim {
    Weak<DisplayObject> object;
    Rect place;
    Point origin;      // stays where it is when the place grows, as that of a row does under its light
    std::string words; // a card that now says "Buy" means something else than before
    Ref<Picture> skin;
    Ref<DataGridRowBase> record;
    bool isAnswer = false;

    static Aim at(DisplayObject& target) {
        Aim aim;
        aim.object = &target;
        aim.place = target.bounds();
        aim.origin = target.toStage({});
        aim.isAnswer = dynamic_cast<ITalkAnswer*>(&target);
        if (!isBlocker(&target)) // the ground of a window or scene is the same, whatever is written there
            read(target, aim.words);
        if (const Button* button = dynamic_cast<Button*>(&target))
            aim.skin = button->upSkin;
        for (DisplayObject* around = &target; around && !aim.record; around = around->parent())
            if (const GridListItem* row = dynamic_cast<GridListItem*>(around))
                aim.record = row->data();
        return aim;
    }
    bool operator==(const Aim& other) const {
        const bool isSameRecord = record == other.record || (record && other.record && record->isSame(*other.record));
        return (isAnswer && other.isAnswer) ||
               (object.get() == other.object.get() && words == other.words && skin == other.skin && isSameRecord);
    }
};

// Taps of one finger on one spot, each within a moment of the one before. They all mean what the first one has found:
// whatever comes there meanwhile has to wait for a pause. A small neighbour that was there before does not.
struct TapSeries {
    Point at;
    double time = -TapVeil::SECOND_TAP; // of the last one
    double begin = 0;
    Aim aim; // of the first one

    bool isMeantFor(DisplayObject& target) {
        const Aim found = Aim::at(target);
        const bool goesOn = goOn();
        if (goesOn && !(found == aim) && !isBesideAim())
            return false;
        if (!goesOn)
            begin = Clock::milliseconds();
        at = MouseDispatcher::p;
        aim = found;
        time = Clock::milliseconds();
        return true;
    }

    // Whether this tap belongs to the series. Also for one that finds nothing, as under a veil: it is no pause.
    bool goOn() {
        const bool goesOn =
            touch.downTime < time + TapVeil::SECOND_TAP && distance(MouseDispatcher::p, at) <= TapVeil::SAME_SPOT;
        if (goesOn)
            time = Clock::milliseconds();
        return goesOn;
    }

private:
    // Whether the finger has gone on to something else: what it found first still stands where it did.
    bool isBesideAim() const {
        const Ref<DisplayObject> first = aim.object.get();
        return first && first->toStage({}) == aim.origin && !aim.place.contains(MouseDispatcher::p) &&
               MouseDispatcher::isInReach(*first);
    }
} series;

Ref<Effect> clickEffect; // the ring where the last tap was

void endClickEffect() {
    if (const Ref<Effect> ended = std::exchange(clickEffect, nullptr))
        ended->destroy();
}

void updatePosition(Point position) {
    if (std::abs(position.x) <= StageLayers::WIN_WIDTH && std::abs(position.y) <= StageLayers::WIN_HEIGHT)
        MouseDispatcher::p = position;
}

// The object, or else its direct parent, when it bears the role.
template <class Role> Ref<Role> bearer(const Ref<DisplayObject>& object) {
    if (const Ref<Role> own = object.as<Role>())
        return own;
    return Ref<DisplayObject>(object->parent()).as<Role>();
}

// What the object lies on, at whatever depth, or is itself.
Ref<IDragScrollSurface> surfaceUnder(DisplayObject* object) {
    for (; object; object = object->parent())
        if (IDragScrollSurface* surface = dynamic_cast<IDragScrollSurface*>(object))
            return surface;
    return nullptr;
}

bool letsPass(const Ref<DisplayObject>& object) {
    const Ref<IPassThroughBlocker> blocker = object.as<IPassThroughBlocker>();
    return blocker && blocker->passThrough();
}

// A finger that drags or scrolls has long left what it came down on.
void checkLongPress() {
    if (touch.isMouseOver || touch.hasMoved || !touch.overObj || !touch.hasLasted(MouseDispatcher::DOWNMOUSE_STALL))
        return;
    touch.isMouseOver = true;
    const Ref<ILongPressTip> held = touch.overObj;
    held->showLongPressTip();
}

void endLongPress() {
    NotificationBus::removeFromFrameProcessList(&checkLongPress);
    touch.isMouseOver = false;
    if (const Ref<ILongPressTip> held = std::exchange(touch.overObj, nullptr))
        held->hideLongPressTip();
}

// Presses the object if it is the first one that wants to be. Returns whether the search for further ones goes on.
bool searchGoesOn(const Ref<DisplayObject>& object, bool& pressed) {
    const Ref<IPressable> pressable = object.as<IPressable>();
    const Ref<ILongPressTip> tip = object.as<ILongPressTip>();
    if (pressable && pressable->pressEnabled() && !pressed) {
        pressed = true;
        pressable->onPress();
    }
    if (tip)
        touch.overObj = tip;
    if (pressable)
        return !(tip && pressed);
    return tip || !isBlocker(object) || letsPass(object);
}

void onDown(const PointerEvent& event) {
    touch = Touch();
    touch.downTime = Clock::milliseconds();
    touch.downAt = event.position;
    MouseDispatcher::lastFcousObj = nullptr; // a drag swallows its own tap, not that of the next touch
    NotificationBus::addToFrameProcessList(&checkLongPress);
    KeyboardShortcuts::isCtrl = event.ctrl;
    KeyboardShortcuts::isShift = event.shift;
    updatePosition(event.position);
    bool pressed = false;
    MouseDispatcher::searchDown(MouseDispatcher::p,
                                [&](const Ref<DisplayObject>& object) { return searchGoesOn(object, pressed); });
}

void onMove(const PointerEvent& event) {
    MouseDispatcher::gloalmove();
    MouseDispatcher::lastFcousObj = nullptr;
    if (!MouseDispatcher::fcousObj)
        return updatePosition(event.position);

    const Ref<DisplayObject> target = event.target;
    const Ref<IDraggable> dragged = MouseDispatcher::fcousObj;
    dragged->onDragMove();
    Loop::redraw();
    touch.hasMoved |= distance(event.position, touch.downAt) > MouseDispatcher::TREMBLE;
    if (!touch.hasMoved || !touch.hasLastedLongerThan(MouseDispatcher::SCROLL_CLICKSTALL))
        return;
    MouseDispatcher::lastFcousObj = surfaceUnder(target);
    PopupMenu::hide();
}

void onUp() {
    if (!touch.hasMoved)
        series.goOn(); // also where this becomes no tap, as when a row closes up under the finger: it is no pause
    MouseDispatcher::clearDragFocus();
    endLongPress();
}

void onTap(const PointerEvent& event) {
    updatePosition(event.position);
    MouseDispatcher::effectHandler(MouseDispatcher::p);
    endLongPress();

    bool isTopMost = true;
    const Objects hits = StageLayers::stage->objectsAt(MouseDispatcher::p);
    for (auto hit = hits.rbegin(); hit != hits.rend(); ++hit) {
        if (const Ref<IClickable> clickable = bearer<IClickable>(*hit)) {
            if (MouseDispatcher::lastFcousObj && surfaceUnder(clickable.as<DisplayObject>()))
                break;
            const Ref<FrameAnimation> effect = clickable.as<FrameAnimation>();
            const bool isLight = effect && !effect->clickCallBack; // the tap is for what lies below
            if (!isLight && std::exchange(isTopMost, false) && !series.isMeantFor(*clickable.as<DisplayObject>()))
                break;
            MouseDispatcher::hold = true;
            if (!touch.hasLastedLongerThan(MouseDispatcher::DOWNMOUSE_STALL))
                clickable->onClick();
            if (MouseDispatcher::hold)
                return;
        } else if ((isBlocker(*hit) || isBlocker((*hit)->parent())) && !letsPass(*hit)) {
            if (isTopMost && series.goOn())
                TapVeil::prolong(**hit);
            break;
        }
    }
    MouseDispatcher::lastFcousObj = nullptr;
}

void onDoubleTap(const PointerEvent& event) {
    updatePosition(event.position);
    const Objects hits = StageLayers::stage->objectsAt(MouseDispatcher::p);
    for (auto hit = hits.rbegin(); hit != hits.rend(); ++hit)
        if (const Ref<IDoubleClickable> clicked = bearer<IDoubleClickable>(*hit)) {
            if (series.isMeantFor(*clicked.as<DisplayObject>()))
                clicked->doubleClick();
            return;
        }
    onTap(event); // nobody waits for two: a quick player taps twice
}

} // namespace

void MouseDispatcher::init() {
    series = {};
    Stage& stage = *StageLayers::stage;
    stage.setTakesDoubleTap(true);
    stage.pointerDown.add(&onDown);
    stage.pointerMoved.add(&onMove);
    stage.pointerUp.add(&onUp);
    stage.tapped.add(&onTap);
    stage.doubleTapped.add(&onDoubleTap);
}

void MouseDispatcher::setDragFocus(IDraggable* draggable) {
    const Ref<IDraggable> next = draggable;
    if (const Ref<IDraggable> former = std::exchange(fcousObj, nullptr))
        former->onDragEnd();
    fcousObj = next;
}

void MouseDispatcher::searchDown(Point point, const Visitor& goesOn) {
    const Ref<DisplayObject> stage = StageLayers::stage;
    const Objects hits = StageLayers::stage->objectsAt(point);
    auto following = hits.rbegin();
    const auto nextHit = [&] { return following == hits.rend() ? stage : *following++; };

    Ref<DisplayObject> current = nextHit();
    Ref<DisplayObject> next = nextHit();
    while (const Ref<Sprite> parent = current->parent()) {
        if (!goesOn(current))
            return;
        if (parent->contains(next)) {
            current = next;
            next = nextHit();
        } else {
            current = parent;
        }
    }
}

bool MouseDispatcher::isInReach(const DisplayObject& object, const Sprite* besides) {
    if (!object.stage())
        return false;
    const Rect bounds = object.bounds();
    const Sprite* container = dynamic_cast<const Sprite*>(&object);
    const Objects hits = StageLayers::stage->objectsAt({bounds.x + bounds.width / 2, bounds.y + bounds.height / 2});
    for (auto hit = hits.rbegin(); hit != hits.rend(); ++hit) {
        if (TapVeil::isVeil(**hit) || (besides && besides->contains(*hit)))
            continue; // a veil is gone in a moment
        if (*hit == &object || (container && container->contains(*hit)))
            return true;
        if (isBlocker(*hit) || isBlocker((*hit)->parent()))
            return false;
    }
    return false;
}

bool MouseDispatcher::hasNotPausedSince(double moment) {
    return moment >= series.begin && !Clock::reached(series.time + TapVeil::SECOND_TAP);
}

void MouseDispatcher::effectHandler(Point point) {
    endClickEffect();
    clickEffect = Effect::play(*StageLayers::stage, ResourcePaths::MOUSE_CLICK, point, [] { clickEffect = nullptr; });
    ToolTip::hide();
}
