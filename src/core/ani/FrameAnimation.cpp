/*
 * Plays one action of an animation file by the clock. `load` asks for the data, `onDataLoaded`
 * starts the action and joins the frame list, and `onFrame` works out the picture from the time
 * that has passed, so a slow screen skips pictures instead of lagging. `completeAnimation` tells
 * the owner, and `destroy` makes the object like new. Answers and callbacks may come when it
 * already plays something else, so path, `active` and `uses_` are compared before they count.
 */
#include "core/ani/FrameAnimation.h"

#include "core/config/ResourcePaths.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/load/WantedFiles.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowPanel.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Tween.h"

#include <algorithm>
#include <cmath>

namespace {

// A cycle counts as over when less than this is left of it: the next frame might come too late.
constexpr int END_OF_CYCLE = 70;

// Whether it lies wholly under an open window with a ground of its own, as large ones have.
bool isUnderWindow(const DisplayObject& animation) {
    const auto* window =
        StageLayers::rootLayout ? dynamic_cast<const WindowPanel*>(StageLayers::panel().openedLast()) : nullptr;
    if (!window || window->alpha() < 1 || !window->visible())
        return false;
    // Climbs to the layer that lies directly in the root layout, as only there can the order be
    // compared with the panels' layer. What lies in that layer or above it, such as an animation
    // in the window itself, does not count as covered.
    const DisplayObject* layer = &animation;
    while (layer->parent() && layer->parent() != StageLayers::rootLayout.get())
        layer = layer->parent();
    if (!layer->parent() ||
        StageLayers::rootLayout->indexOf(layer) >= StageLayers::rootLayout->indexOf(&StageLayers::panel()))
        return false;
    const Rect ground = window->ownBounds();
    const Rect covered = animation.bounds(window);
    return ground.contains({covered.x, covered.y}) && ground.contains({covered.right(), covered.bottom()});
}

} // namespace

FrameAnimation::FrameAnimation() {
    setTakesPointer(false);
    setChildrenTakePointer(false);
    add(frameBitmap);
}

bool FrameAnimation::load(const std::string& path, int priority) {
    if (path == resPath_ && active)
        return false;
    // All this must be set before the data is asked for: the answer may come within the call, and
    // `onDataLoaded` drops it unless path and `active` fit.
    resPath_ = path;
    active = true;
    hasNothing_ = false;
    ++uses_;
    AnimationData::load(path, {this, &FrameAnimation::onDataLoaded}, {this, &FrameAnimation::onError}, priority);
    return true;
}

void FrameAnimation::setActionType(int action) {
    actionType_ = action;
    resetAction(action);
}

void FrameAnimation::playOnce(int action, const Callback<void(FrameAnimation&)>& done) {
    loopCount = LOOP_ONE;
    curLoop_ = 0;
    completeCallBack = [done](FrameAnimation& played) {
        // Reset before `done` is called, so that `done` may begin another `playOnce` without
        // losing it again.
        played.loopCount = LOOP_INFINITER;
        played.completeCallBack = nullptr;
        done(played);
    };
    setActionType(action);
}

void FrameAnimation::setDir(double dir) {
    // The picture's x is the frame's x times the direction. With a frame at -20, turning from 1 to
    // -1 moves it to 20 at once; from 0 there is nothing to divide by, so it waits for the next
    // frame.
    if (const double before = this->dir(); before != 0)
        frameBitmap->setX(frameBitmap->x() / before * dir); // the next frame may be long in coming
    frameBitmap->setScaleX(dir);
}

void FrameAnimation::play() {
    NotificationBus::addToFrameProcessList({this, &FrameAnimation::onFrame});
}

void FrameAnimation::stop() {
    NotificationBus::removeFromFrameProcessList({this, &FrameAnimation::onFrame});
}

void FrameAnimation::onClick() {
    MouseDispatcher::hold = bool(clickCallBack);
    clickCallBack();
}

void FrameAnimation::setFrameReady(bool ready) {
    isReady = ready;
    // The callback is taken out before it is called, so it comes once and may set a new one.
    if (ready)
        std::exchange(firstFrameCallBack, nullptr)(*this);
}

void FrameAnimation::onDataLoaded(AnimationData& data) {
    // Data for an earlier path, or after `destroy`, is dropped.
    if (data.resPath != resPath_ || !active)
        return;
    aniData = &data;
    resetAction(actionType_);
    play();
}

void FrameAnimation::onError(LoadItem& item) {
    if (item.realUrl != resPath_ || !active)
        return;
    DebugLogConsole::info("Ani Load Error", item.realUrl);
    if (item.fileName == ResourcePaths::DEFAULT_ANI)
        return playNothing();
    const int use = uses_;
    errorHandler();
    if (use != uses_) // it has been destroyed or loads something else
        return;
    if (!hasStandIn || !load(ResourcePaths::DEFAULT_ANI))
        playNothing();
    if (loopCount == LOOP_INFINITER) // what plays once is over soon
        waitFor(item);
}

// What stands in its place plays until it comes, unless something else is loaded meanwhile.
void FrameAnimation::waitFor(const LoadItem& failed) {
    // Wraps an answer so that it counts only while this use lasts.
    const auto onlyNow = [this, use = uses_](const auto& answer) {
        return [this, use, answer](auto& what) {
            if (use == uses_)
                answer(what);
        };
    };
    const auto arrived = [this](AnimationData& data) {
        resPath_ = data.resPath;
        hasNothing_ = isReady = false;
        onDataLoaded(data);
    };
    // If the file fails again, `waitFor` begins anew, so the asking goes on as long as this use
    // does.
    const auto again = [=, this, use = uses_, path = failed.realUrl] {
        if (use == uses_)
            AnimationData::load(path, {this, onlyNow(arrived)},
                                {this, onlyNow([this](LoadItem& item) { waitFor(item); })});
    };
    WantedFiles::askAgain(*this, failed, {this, again});
}

void FrameAnimation::playNothing() {
    hasNothing_ = true;
    aniData = nullptr;
    // It joins the frame list even with nothing to show, because a limited animation gets its end
    // from `onFrame`.
    play();
}

void FrameAnimation::resetAction(int action) {
    // For an action without frames the old times stay, so `totalTime_` does not become 0, by which
    // `onFrame` would divide.
    const int frames = aniData ? aniData->frameCount(action) : 0;
    if (frames == 0)
        return;
    beginTime_ = toInt(Clock::milliseconds());
    frameTime_ = aniData->frameTime(action);
    totalFrame_ = frames;
    totalTime_ = frames * frameTime_;
    // No index is -1, so the first frame counts as a change and is shown.
    curFrame_ = -1;
}

void FrameAnimation::onFrame(int time) {
    // Only endless animations rest, since somebody may wait for the end of the others. Under a
    // window, one that has no picture yet still goes on until it has its first.
    if (loopCount == LOOP_INFINITER && (!stage() || (frameBitmap->picture() && isUnderWindow(*this))))
        return; // it goes on where it would be when it can be seen again
    // A callback below may destroy the animation, and this keeps the data until the frame is done.
    const Ref<AnimationData> data = aniData;
    if (loopCount != LOOP_INFINITER && (hasNothing_ || (data && data->frameCount(actionType_) == 0)))
        return completeAnimation();
    if (!data)
        return;
    const int passed = std::max(time - beginTime_, 0);
    // With 8 frames of 100 ms, a cycle lasts 800 ms. At 740 ms only 60 are left, so the time moves
    // to 799, the last frame, and with a `loopCount` of 1 the animation completes.
    int inCycle = passed % totalTime_;
    if (totalTime_ - inCycle < END_OF_CYCLE) {
        inCycle = totalTime_ - 1;
        if (loopCount > 0 && ++curLoop_ >= loopCount)
            return completeAnimation();
    }
    // Its time has passed, but no frame came at the end of a cycle, or it was passed over then.
    const int cycles = int(std::lround(double(passed) / totalTime_));
    // With the same 800 ms and one loop, frames at 730 and 810 ms both miss the end of the cycle;
    // at 810 the whole cycles reach 1, and it completes here.
    if (loopCount != LOOP_INFINITER && (cycles > loopCount || (loopCount > 0 && passed / totalTime_ >= loopCount))) {
        DebugLogConsole::info(resPath_, curLoop_, cycles, loopCount);
        return completeAnimation();
    }

    const int index = inCycle / frameTime_;
    if (index == curFrame_)
        return;
    // Stored before the callback, so that a restart, which sets it to -1, can be noticed
    // afterwards. The progress is in percent: index 3 of 8 frames gives 50.
    curFrame_ = index;
    progressCallBack((index + 1) * 100 / totalFrame_);
    if (aniData != data || curFrame_ != index) // it has been destroyed or restarted
        return;
    const AnimationFrame* frame = data->getFrame(actionType_, index);
    if (!frame)
        return;
    frameBitmap->setPosition(dir() * frame->x, frame->y);
    frameBitmap->setPicture(frame->data);
    // Ready means that the second picture has been reached, or the first when there is no other.
    if ((index > 0 || totalFrame_ == 1) && !isReady)
        setFrameReady(true);
}

void FrameAnimation::completeAnimation() {
    // The copy keeps the callback alive while it runs, even if it clears or replaces the member.
    // It also shows whether the progress callback has destroyed the animation or given it a new
    // end.
    const Callback<void(FrameAnimation&)> complete = completeCallBack;
    progressCallBack(100);
    if (complete == completeCallBack) // else something new has begun
        complete(*this);
}

void FrameAnimation::destroy() {
    const Ref<FrameAnimation> keep = this;
    removeFromParent();
    stop();
    aniData = nullptr;
    active = false;
    hasStandIn = true;
    hasNothing_ = false;
    // Makes void whatever still waits for a file on behalf of this use.
    ++uses_;
    resPath_.clear();
    actionType_ = STAND;
    frameTime_ = totalTime_ = 1;
    curFrame_ = -1;
    curLoop_ = 0;
    loopCount = LOOP_INFINITER;
    frameBitmap->setScale(1);
    frameBitmap->setPicture(nullptr);
    isReady = false;
    clickCallBack = nullptr;
    progressCallBack = nullptr;
    completeCallBack = nullptr;
    firstFrameCallBack = nullptr;
    errorHandler = nullptr;

    // What others may have done to it as a display object is undone too, since a pooled one comes
    // back for somebody else.
    Tween::stopAll(this);
    setPosition(0, 0);
    setScale(1);
    setRotation(0);
    setAlpha(1);
    setVisible(true);
    setFilters({});
    setColorTransform({});
    setBlend(Blend::NORMAL);
    setClip({});
    setMask(nullptr);
}
