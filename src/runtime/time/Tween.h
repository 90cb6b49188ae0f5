#pragma once
#include "runtime/base/Callback.h"

#include <memory>
#include <vector>

class DisplayObject;

// How a change runs between its start (0) and its end (1).
namespace Ease {
double out(double t); // the default: gentle, quick at first
double linear(double t);
double inOut(double t);
// Beyond the end and back: the overshoot in parts of the way, as `back(0.222)`.
Callback<double(double)> back(double overshoot);
} // namespace Ease

// Moves properties of a display object over time.
//
//   Tween::to(panel, 0.3).x(40).alpha(1).done({this, &Panel::opened});
//   Tween::to(badge, 0.3).scale(1.05).yoyo(3);
//   Tween::call(0.8, {this, &Stage::next});             // a delayed call
//
// It starts by itself with the next frame and reads its start values when it begins to move, after its delay. What had
// passed before that first frame counts as one frame at most, so that a window that was slow to build still fades in.
// It ends with its target or its owner. Duration 0 completes too. The handle may be dropped, or kept to stop it.
//
// A tween that begins to move a property takes it over from the running one; that one's other properties run on, and
// its `done` comes at its time. With nothing left to move it is dropped without `done`: a panel that fades in again
// must not be closed by the end of its fading out. A step of a sequence takes its time all the same.
class Tween {
public:
    Tween() = default;

    static Tween to(DisplayObject* target, double seconds);
    static Tween call(double seconds, Callback<void()> callback);
    // Runs the given tweens one after the other; they belong to it from then on. The sequence can be restarted, also
    // while it runs.
    static Tween sequence(const std::vector<Tween>& steps);

    // The end values. They and all that follows up to `done` are set before the tween begins.
    Tween& x(double value);
    Tween& y(double value);
    Tween& alpha(double value);
    Tween& scaleX(double value);
    Tween& scaleY(double value);
    Tween& scale(double value) { return scaleX(value).scaleY(value); }
    Tween& width(double value);
    Tween& rotation(double value);

    Tween& delay(double seconds);
    Tween& ease(Callback<double(double)> ease);
    // How often it runs again after the first time, each time the other way; -1 for ever. When an endless one is
    // completed, it comes to rest where it started. Not for sequences.
    Tween& yoyo(int times);
    Tween& started(Callback<void()> callback); // before the start values are read, so it may set them
    Tween& updated(Callback<void()> callback);
    Tween& done(Callback<void()> callback);

    bool running() const;
    void stop();     // where it is; `done` is not called
    void complete(); // at its end values, `done` is called
    void restart();  // from the beginning, its delay included, with new start values

    static void stopAll(const DisplayObject* target); // all tweens of one target, and sequences that move it
    // Brings everything that runs to its end: end values, completions and delayed calls, each once. What they start in
    // turn is dropped.
    static void completeAll();

    // For the loop: brings all tweens to the clock's time.
    static void runFrame();
    static bool anyRunning();

private:
    struct State;
    explicit Tween(Ref<State> state);
    Tween& set(int property, double value);
    Ref<State> state_;
};
