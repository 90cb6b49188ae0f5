#pragma once
#include "runtime/base/Ref.h"
#include "runtime/time/Tween.h"

// Hunts as many times as the player has chosen, a part of them with each request, and says at the end what it cost. He
// waits meanwhile.
class EudemonQuickHunt : public Object {
public:
    static constexpr double MOST_SECONDS = 15; // for an answer; then the hunt is over

    void start(int times, int most); // `most` in one request. One that runs goes on.
    void onResult(bool goesOn, int coins, int times);
    void clear(); // it ends, and nothing is said of it

private:
    void showWaiting();
    void next();
    void finish();

    bool isRunning_ = false;
    int left_ = 0;
    int most_ = 0;
    int coins_ = 0; // that it has cost up to now,
    int hunts_ = 0; // and for how many
    Tween next_;    // the next request, or the end of waiting for an answer
    int notice_ = 0;
};
