#pragma once
#include "runtime/base/Ref.h"
#include "runtime/time/Tween.h"

// A quick hunt: as many hunts as the player has chosen, some of them with each request. A notice covers the screen
// until the last answer; then a dialog tells the cost.
class EudemonQuickHunt : public Object {
public:
    static constexpr double MOST_SECONDS = 15; // to wait for an answer; after that the hunt is over

    void start(int times, int most); // `most` hunts in one request; does nothing while a quick hunt runs
    void onResult(bool goesOn, int coins, int times);
    void clear(); // ends the hunt without a word

private:
    void showWaiting();
    void next();
    void finish();

    bool isRunning_ = false;
    int left_ = 0;
    int most_ = 0;
    int coins_ = 0; // the cost so far
    int hunts_ = 0; // hunts so far
    Tween next_;    // sends the next request, or gives up waiting for an answer
    int notice_ = 0;
};
