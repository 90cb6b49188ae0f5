/*
 * Moves a story's figure and lets it strike, take blows and speak, as the steps say. Place and
 * action are changed by tweens that end by themselves, so the methods first settle what an earlier
 * blow or bubble has left running.
 */
#include "game/features/story/StoryRoleAvatar.h"

#include "core/ui/core/StageLayers.h"
#include "game/features/story/StoryRoleBubble.h"
#include "game/features/story/StoryStepData.h"

namespace {

constexpr int PUSH = 10;

// Places of figures in story files count from a point of their own.
Point onMap(int x, int y) {
    // A figure at x 110 in the file stands at 200 here.
    return {x + 90.0, y + double(StageLayers::OFFSET_H)};
}

} // namespace

StoryRoleAvatar::StoryRoleAvatar(const StoryStepData& step) {
    clickCallBack = {this, [] {}}; // taps on it lead nowhere
    setPosition(onMap(step.x, step.y));
    // The step must have a target; StoryScenePlayer::addRole() checks that before it makes a
    // figure.
    load(step.target->body);
    setDir(step.dir);
}

void StoryRoleAvatar::run(const StoryStepData& step) {
    // A blow still pending would set x back to the old place in the middle of the run.
    blow_.complete();
    const Point to = onMap(step.tox, step.toy);
    setDir(x() < to.x ? 1 : -1);
    loopCount = LOOP_INFINITER; // a blow that it has struck is over
    // Otherwise the end of a strike would call for STAND while the figure runs.
    completeCallBack = nullptr;
    if (actionType() != RUN)
        setActionType(RUN);
    Tween::to(this, step.time / 1000.0).x(to.x).y(to.y).ease(&Ease::linear).done({this, [this] {
                                                                                      setActionType(STAND);
                                                                                  }});
}

void StoryRoleAvatar::attack() {
    playOnce(ATTACT, {this, [this](FrameAnimation&) { setActionType(STAND); }});
}

void StoryRoleAvatar::takeBlow() {
    // Brings the figure back first; else a second blow within 0.2 seconds would take the pushed
    // place for the one to return to.
    blow_.complete();
    const double stood = x();
    setX(stood + (dir() == 0 ? PUSH : -PUSH));
    blow_ = Tween::call(0.2, {this, [this, stood] { setX(stood); }});
}

void StoryRoleAvatar::showBubble(const StoryStepData& step) {
    if (!pop_)
        pop_ = make<StoryRoleBubble>();
    pop_->showInfo(step);
    // Centred over the figure, with its foot at the top of the frame: a bubble of 100 by 40 over a
    // frame 120 high goes to -50, -160.
    pop_->setPosition(-pop_->width() / 2, -frameBitmap->height() - pop_->height());
    add(pop_);
    // The timer of an earlier line would take the new one away too soon.
    silence_.stop();
    silence_ = Tween::call(step.time / 1000.0, {this, [this] { pop_->destroy(); }});
}

void StoryRoleAvatar::destroy() {
    blow_.stop();
    silence_.stop();
    if (pop_)
        pop_->destroy();
    CharacterClip::destroy();
}
