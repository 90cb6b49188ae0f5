#include "core/ani/FrameAnimation.h"

#include "core/config/ResourcePaths.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Clock.h"

#include <algorithm>
#include <cmath>

namespace {

// A cycle counts as over when less than this is left of it: the next frame might come too late.
constexpr int END_OF_CYCLE = 70;

} // namespace

FrameAnimation::FrameAnimation() {
    setTakesPointer(false);
    setChildrenTakePointer(false);
    add(frameBitmap);
}

bool FrameAnimation::load(const std::string& path, int priority) {
    if (path == resPath_)
        return false;
    resPath_ = path;
    active = true;
    AnimationData::load(path, {this, &FrameAnimation::onDataLoaded}, {this, &FrameAnimation::onError}, priority);
    return true;
}

void FrameAnimation::setActionType(int action) {
    actionType_ = action;
    resetAction(action);
}

void FrameAnimation::setDir(double dir) {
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
    if (ready)
        std::exchange(firstFrameCallBack, nullptr)(*this);
}

void FrameAnimation::onDataLoaded(AnimationData& data) {
    if (data.resPath != resPath_ || !active)
        return;
    aniData = &data;
    resetAction(actionType_);
    play();
}

void FrameAnimation::onError(LoadItem& item) {
    if (item.realUrl != resPath_ || !active)
        return;
    errorHandler();
    DebugLogConsole::info("Ani Load Error", item.realUrl);
    if (item.realUrl == resPath_) // nobody has destroyed it or loaded something else
        load(ResourcePaths::DEFAULT_ANI);
}

void FrameAnimation::resetAction(int action) {
    const int frames = aniData ? aniData->frameCount(action) : 0;
    if (frames == 0)
        return;
    beginTime_ = toInt(Clock::milliseconds());
    frameTime_ = aniData->frameTime(action);
    totalFrame_ = frames;
    totalTime_ = frames * frameTime_;
    curFrame_ = -1;
}

void FrameAnimation::onFrame(int time) {
    const Ref<AnimationData> data = aniData;
    if (!data)
        return;
    const int passed = std::max(time - beginTime_, 0);
    int inCycle = passed % totalTime_;
    if (totalTime_ - inCycle < END_OF_CYCLE) {
        inCycle = totalTime_ - 1;
        if (loopCount > 0 && ++curLoop_ >= loopCount)
            return completeAnimation();
    }
    // Where no frame came at the end of a cycle.
    const int cycles = int(std::lround(double(passed) / totalTime_));
    if (loopCount != LOOP_INFINITER && cycles > loopCount) {
        DebugLogConsole::info(resPath_, curLoop_, cycles, loopCount);
        return completeAnimation();
    }

    const int index = inCycle / frameTime_;
    if (index == curFrame_)
        return;
    curFrame_ = index;
    progressCallBack((index + 1) * 100 / totalFrame_);
    if (aniData != data || curFrame_ != index) // it has been destroyed or restarted
        return;
    const AnimationFrame* frame = data->getFrame(actionType_, index);
    if (!frame)
        return;
    frameBitmap->setPosition(dir() * frame->x, frame->y);
    frameBitmap->setPicture(frame->data);
    if (index == 1 && !isReady)
        setFrameReady(true);
}

void FrameAnimation::completeAnimation() {
    progressCallBack(100);
    completeCallBack(*this);
}

void FrameAnimation::destroy() {
    const Ref<FrameAnimation> keep = this;
    removeFromParent();
    stop();
    aniData = nullptr;
    active = false;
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
    setPosition(0, 0);
}
