#pragma once
#include "core/ani/AnimationData.h"
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"

#include <string>

// Plays one action of an animation file: figures, effects, decorations. It starts by itself when its file has arrived,
// and goes on after its last cycle until somebody stops or destroys it.
//
//   figure->load("b1");
//   figure->playOnce(FrameAnimation::ATTACT, {this, &Battle::onAttacked});
class FrameAnimation : public Sprite, public IClickable {
public:
    static constexpr int STAND = 0, RUN = 1, ATTACT = 2, CAST = 2; // actions
    static constexpr int LOOP_INFINITER = -1, LOOP_ONE = 1, LOOP_THREE = 3;

    FrameAnimation();

    // Whether it began to load: the path that it has already does nothing. Subclasses take an id. As long as a file
    // cannot be had, the default animation stands in for it, see `hasStandIn`.
    virtual bool load(const std::string& path, int priority = 0);
    const std::string& resPath() const { return resPath_; }
    int actionType() const { return actionType_; }
    virtual void setActionType(int action); // from its first frame
    // Plays an action from its first frame to its last and calls `done` once. What cannot be played, because its file
    // or the action in it is missing, is over with the next frame; one whose file is still on its way waits for it.
    // Afterwards the action repeats until it gets another one. A further `playOnce`, or `destroy`, drops `done`.
    void playOnce(int action, const Callback<void(FrameAnimation&)>& done);
    double dir() const { return frameBitmap->scaleX(); }
    virtual void setDir(double dir); // -1 mirrors it about its anchor
    void play();
    void stop();
    virtual void destroy(); // back to a fresh one, off the display: its look, its callbacks and its tweens too
    void onClick() override;

    int loopCount = LOOP_INFINITER;
    bool hasStandIn = true;                             // false: a file that cannot be had shows nothing
    Callback<void()> clickCallBack;                     // without one, taps are for what lies behind
    Callback<void(FrameAnimation&)> firstFrameCallBack; // once, with the second frame or the only one
    Callback<void(FrameAnimation&)> completeCallBack;   // at every frame after the end; mostly `playOnce` is better
    Callback<void(int percent)> progressCallBack;       // with every new picture, and 100 before the completion
    Callback<void()> errorHandler;                      // once for a file that cannot be had

    virtual void onFrame(int time);

    const Ref<Bitmap> frameBitmap = make<Bitmap>(); // shows the frames

protected:
    // The first real frame is up: a subclass may now place what stands above the figure. It comes again when a file
    // arrives for which another has stood in.
    virtual void setFrameReady(bool ready);
    virtual void onDataLoaded(AnimationData& data);
    virtual void onError(LoadItem& item);
    void resetAction(int action);
    void completeAnimation();
    void playNothing(); // there will be no data: it completes all the same

    Ref<AnimationData> aniData;
    bool isReady = false;
    bool active = false; // between `load` and `destroy`

private:
    void waitFor(const LoadItem& failed);

    std::string resPath_;
    int uses_ = 0; // grows with each `load` and `destroy`
    bool hasNothing_ = false;
    int actionType_ = STAND;
    int beginTime_ = 0;
    int frameTime_ = 1;
    int totalFrame_ = 1;
    int totalTime_ = 1;
    int curFrame_ = -1;
    int curLoop_ = 0;
};
