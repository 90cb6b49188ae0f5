/*
 * Moves properties of display objects over time, calls back after delays and chains both in
 * sequences. A Tween is a handle on a shared State; start() enters that in one global list, which
 * runFrame() advances. A state is WAITING while its delay lasts, then MOVING, when it takes its
 * properties over from other tweens and reads their values, and IDLE once it has ended or was
 * stopped. Callbacks may stop, restart or start tweens, so `plays` is compared around them and the
 * list is walked by index.
 */
#include "runtime/time/Tween.h"

#include "runtime/app/Loop.h"
#include "runtime/display/DisplayObject.h"
#include "runtime/time/Clock.h"

#include <cmath>

namespace {

// What a tween can move, and how it is read and written.
struct Property {
    double (DisplayObject::*get)() const;
    void (DisplayObject::*set)(double);
};
// These numbers index `properties`, `to` and `from` and are the bits of `wanted` and `held`, so
// the table must keep the same order.
enum { X, Y, ALPHA, SCALE_X, SCALE_Y, WIDTH, ROTATION, PROPERTIES };
constexpr std::array<Property, PROPERTIES> properties{{{&DisplayObject::x, &DisplayObject::setX},
                                                       {&DisplayObject::y, &DisplayObject::setY},
                                                       {&DisplayObject::alpha, &DisplayObject::setAlpha},
                                                       {&DisplayObject::scaleX, &DisplayObject::setScaleX},
                                                       {&DisplayObject::scaleY, &DisplayObject::setScaleY},
                                                       {&DisplayObject::width, &DisplayObject::setWidth},
                                                       {&DisplayObject::rotation, &DisplayObject::setRotation}}};

} // namespace

double Ease::out(double t) {
    return t * (2 - t);
}

double Ease::linear(double t) {
    return t;
}

// The halves mirror each other and meet at 0.5: 0.25 gives 0.125 and 0.75 gives 0.875.
double Ease::inOut(double t) {
    return t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t);
}

Callback<double(double)> Ease::back(double overshoot) {
    // The curve 1 + (s + 1) u^3 + s u^2 with u = t - 1 goes beyond its end by 4 s^3 / (27 (s + 1)^2): find that s.
    overshoot = std::max(overshoot, 0.0);
    // Halves the range from s to high sixty times; high starts beyond the answer. An overshoot of
    // 0.1 gives an s of about 1.70, and 0 or less gives 0, a curve that does not pass its end.
    double s = 0;
    double high = 27 * overshoot + 1;
    for (int i = 0; i < 60; ++i) {
        const double middle = (s + high) / 2;
        (4 * middle * middle * middle < 27 * overshoot * (middle + 1) * (middle + 1) ? s : high) = middle;
    }
    return [s](double t) {
        const double u = t - 1;
        return 1 + u * u * ((s + 1) * u + s);
    };
}

// One tween, delayed call or sequence: its plan, and how far it is.
struct Tween::State : Object {
    // Weak, so a tween does not keep its target alive. `aimed` tells a target that is gone from a
    // delayed call that never had one.
    Weak<DisplayObject> target;
    bool aimed = false; // has or had a target
    std::array<double, PROPERTIES> to{};
    unsigned wanted = 0; // the properties in `to`, a bit each
    std::vector<Ref<State>> steps;
    bool isStep = false;
    double length = 0; // of one run, in milliseconds
    double delay = 0;
    int again = 0; // runs after the first, every other one backwards; -1 for ever
    Callback<double(double)> ease;
    Callback<void()> started;
    Callback<void()> updated;
    Callback<void()> done;

    enum { IDLE, WAITING, MOVING } phase = IDLE;
    bool fresh = false;  // has not seen a frame yet
    bool listed = false; // in `all`
    unsigned plays = 0;  // changes with every start and stop, so that a caller sees what a callback has done
    double begin = 0;    // when its delay is over
    double end = 0;      // when it ended
    std::array<double, PROPERTIES> from{};
    unsigned held = 0; // the properties that no newer tween has taken over
    size_t step = 0;

    // Everything that runs. What has ended stays until the end of the next frame, since callbacks reach in here while
    // the list is walked.
    static std::vector<Ref<State>>& all() {
        static auto& tweens = *new std::vector<Ref<State>>;
        return tweens;
    }
    static inline bool completing = false; // nothing new starts

    static bool earlier(const Ref<State>& a, const Ref<State>& b) { return a->begin < b->begin; }

    bool lost() const { return aimed && !target; }
    bool moves(const DisplayObject* object) const {
        return (aimed && target.get() == object) ||
               std::any_of(steps.begin(), steps.end(), [&](const Ref<State>& part) { return part->moves(object); });
    }

    // Does nothing for a step, which its sequence plays, or while completeAll() runs. A stopped
    // tween may still be in the list, so `listed` prevents a second entry.
    void start() {
        if (completing || isStep)
            return;
        stop();
        play(Clock::milliseconds());
        fresh = true;
        if (!listed)
            all().push_back(this);
        listed = true;
    }

    void play(double at) {
        ++plays;
        phase = WAITING;
        begin = at + delay;
        step = 0;
    }

    void stop() {
        ++plays;
        phase = IDLE;
        if (step < steps.size())
            steps[step]->stop();
    }

    // False when the callback has stopped or restarted this tween.
    bool call(const Callback<void()>& callback) {
        const unsigned before = plays;
        Loop::guard(callback);
        return before == plays;
    }

    // Brings it to a time. True when it has reached its end.
    bool advance(double now) {
        if (phase == IDLE)
            return false;
        if (lost()) {
            stop();
            return false;
        }
        if (phase == WAITING) {
            if (now < begin - Clock::HAIR)
                return false;
            phase = MOVING;
            // Called before take(), so a position that the callback sets is where the movement
            // begins. The callback may also stop this tween or destroy the target that take()
            // would read.
            if (!call(started) || lost())
                return false;
            take();
        }
        return steps.empty() ? move(now) : advanceSteps(now);
    }

    // Takes its properties over from other tweens and reads where they are.
    void take() {
        if (!steps.empty())
            return steps.front()->play(begin);
        held = wanted;
        if (held)
            for (const Ref<State>& other : all())
                other->yield(*this);
        for (int i = 0; i < PROPERTIES; ++i)
            if (held >> i & 1)
                from[i] = (*target.*properties[i].get)();
    }

    // Gives up what a newer tween on the same target has begun to move: one that moves X and Y
    // goes on with X when the newer takes Y. With nothing left it stops, without its done
    // callback. A step runs on without moving anything, so that its sequence keeps its time.
    void yield(const State& newer) {
        if (this == &newer || phase != MOVING)
            return;
        if (step < steps.size())
            return steps[step]->yield(newer);
        if (target.get() != newer.target.get() || !(held & newer.held))
            return;
        held &= ~newer.held;
        if (!held && !isStep)
            stop();
    }

    // An eased part may lie outside 0 to 1. At exactly 1 the wanted value itself is set, free of
    // rounding. The Ref keeps the object alive while its setters run.
    void place(double part) {
        const Ref<DisplayObject> object = target.get();
        for (int i = 0; object && i < PROPERTIES; ++i)
            if (held >> i & 1)
                (*object.*properties[i].set)(part == 1 ? to[i] : from[i] + (to[i] - from[i]) * part);
    }

    bool move(double now) {
        const double runs = (now - begin) / length;
        // Passes on the planned end and not the time of the frame, so that the steps of a sequence
        // do not drift.
        if (length <= 0 || (again >= 0 && now >= begin + length * (again + 1.0) - Clock::HAIR))
            return finish(begin + std::max(length, 0.0) * (again + 1.0));
        // With a length of 1000 and 1250 gone, run 1 is a quarter through; being odd it goes
        // backwards, so the part is 0.75.
        const double run = std::floor(runs);
        const double part = std::fmod(run, 2) == 1 ? 1 - (runs - run) : runs - run;
        place(ease ? ease(part) : Ease::out(part));
        call(updated);
        return false;
    }

    // An odd number of further runs ends where the first began, and so does an endless tween that
    // is completed. The done callback is left out when the updated one stops or restarts the
    // tween.
    bool finish(double at) {
        place(again % 2 != 0 ? 0 : 1);
        return call(updated) && conclude(at);
    }

    bool conclude(double at) {
        // Set before the call, so that the callback can start this tween again.
        phase = IDLE;
        end = at;
        call(done);
        return true;
    }

    // Several steps can end in one frame. If one was planned to end at 1000 and the frame comes at
    // 1016, the next, without a delay, is already moved by 16 milliseconds. A step that was
    // stopped by itself is passed over and the next one begins now; a step whose target is gone
    // stops the whole sequence, without its done callback.
    bool advanceSteps(double now) {
        const unsigned before = plays;
        while (step < steps.size()) {
            const Ref<State> part = steps[step];
            const bool ended = part->advance(now);
            if (before != plays || (!ended && part->phase != IDLE))
                return false;
            if (part->lost()) {
                stop();
                return false;
            }
            end = ended ? part->end : now;
            if (++step < steps.size())
                steps[step]->play(end);
        }
        return conclude(end);
    }

    void complete() {
        if (phase == IDLE)
            return;
        if (lost())
            return stop();
        // A waiting tween has to take its properties first, or `held` and `from` would be those of
        // an earlier run.
        if (phase == WAITING) {
            phase = MOVING;
            take();
        }
        const double now = Clock::milliseconds();
        if (steps.empty()) {
            finish(now);
            return;
        }
        const unsigned before = plays;
        while (step < steps.size()) {
            const Ref<State> part = steps[step];
            part->complete();
            if (before != plays)
                return;
            // Played before it is completed, since complete() passes over what is IDLE.
            if (++step < steps.size())
                steps[step]->play(now);
        }
        conclude(now);
    }
};

Tween::Tween(Ref<State> state) : state_(std::move(state)) {}

Tween Tween::to(DisplayObject* target, double seconds) {
    const Ref<State> state = make<State>();
    state->target = target;
    state->aimed = true;
    state->length = seconds * 1000;
    // Starts before the properties and callbacks are set on the handle; they are first read when
    // it is advanced or completed.
    state->start();
    return Tween(state);
}

Tween Tween::call(double seconds, Callback<void()> callback) {
    const Ref<State> state = make<State>();
    state->delay = seconds * 1000;
    state->done = std::move(callback);
    state->start();
    return Tween(state);
}

Tween Tween::sequence(const std::vector<Tween>& steps) {
    const Ref<State> state = make<State>();
    for (const Tween& tween : steps) {
        if (!tween.state_)
            continue;
        // The step was started when it was made. Stopped and marked, it can no longer be started
        // on its own.
        tween.state_->stop();
        tween.state_->isStep = true;
        state->steps.push_back(tween.state_);
    }
    state->start();
    return Tween(state);
}

// Needs a state, like the setters below. A new value for a property that is moving counts at once;
// a further property counts from the next start, as `held` is filled when the movement begins.
Tween& Tween::set(int property, double value) {
    state_->to[property] = value;
    state_->wanted |= 1u << property;
    return *this;
}

Tween& Tween::x(double value) {
    return set(X, value);
}

Tween& Tween::y(double value) {
    return set(Y, value);
}

Tween& Tween::alpha(double value) {
    return set(ALPHA, value);
}

Tween& Tween::scaleX(double value) {
    return set(SCALE_X, value);
}

Tween& Tween::scaleY(double value) {
    return set(SCALE_Y, value);
}

Tween& Tween::width(double value) {
    return set(WIDTH, value);
}

Tween& Tween::rotation(double value) {
    return set(ROTATION, value);
}

Tween& Tween::delay(double seconds) {
    // Replaces the former delay and does not add to it: a tween started at 5000 without one begins
    // at 7000 after delay(2).
    state_->begin += seconds * 1000 - state_->delay;
    state_->delay = seconds * 1000;
    return *this;
}

Tween& Tween::ease(Callback<double(double)> ease) {
    state_->ease = std::move(ease);
    return *this;
}

Tween& Tween::yoyo(int times) {
    state_->again = times;
    return *this;
}

Tween& Tween::started(Callback<void()> callback) {
    state_->started = std::move(callback);
    return *this;
}

Tween& Tween::updated(Callback<void()> callback) {
    state_->updated = std::move(callback);
    return *this;
}

Tween& Tween::done(Callback<void()> callback) {
    state_->done = std::move(callback);
    return *this;
}

bool Tween::running() const {
    return state_ && state_->phase != State::IDLE && !state_->lost();
}

void Tween::stop() {
    if (state_)
        state_->stop();
}

void Tween::complete() {
    if (const Ref<State> state = state_) // a callback may drop this handle
        state->complete();
}

void Tween::restart() {
    if (state_)
        state_->start();
}

// A sequence stops as a whole when one of its steps, even a later one, has this target.
void Tween::stopAll(const DisplayObject* target) {
    for (const Ref<State>& tween : State::all())
        if (tween->moves(target))
            tween->stop();
}

void Tween::completeAll() {
    if (State::completing)
        return;
    // Keeps start() from doing anything, so a done callback that restarts its tween cannot bring
    // it back to life here.
    State::completing = true;
    // A copy, because a callback may get here while runFrame() walks the list by index, and
    // sorting would shift its places.
    std::vector<Ref<State>> left = State::all();
    std::stable_sort(left.begin(), left.end(), State::earlier);
    for (const Ref<State>& tween : left)
        tween->complete();
    State::completing = false;
}

void Tween::runFrame() {
    std::vector<Ref<State>>& all = State::all();
    const double now = Clock::milliseconds();
    // A tween started longer ago than one frame counts as started one frame ago, so that a slow
    // frame does not swallow its first part.
    for (const Ref<State>& tween : all)
        if (std::exchange(tween->fresh, false))
            tween->begin = std::max(tween->begin, now - Loop::FRAME + tween->delay);
    // Tweens with the same begin keep their order in the list. Of two that begin to move the same
    // property in this frame, the later one gets it.
    std::stable_sort(all.begin(), all.end(), State::earlier);
    // The count is taken first: what callbacks start is appended and waits for the next frame.
    // Appending may move the storage, which an index survives.
    for (size_t i = 0, count = all.size(); i < count; ++i) {
        const Ref<State> tween = all[i]; // what it calls may start others
        tween->advance(now);
    }
    // Clearing `listed` lets start() enter the tween again.
    std::erase_if(all, [](const Ref<State>& tween) {
        if (tween->phase == State::IDLE)
            tween->listed = false;
        return !tween->listed;
    });
}

bool Tween::anyRunning() {
    const std::vector<Ref<State>>& all = State::all();
    return std::any_of(all.begin(), all.end(),
                       [](const Ref<State>& tween) { return tween->phase != State::IDLE && !tween->lost(); });
}
