#pragma once
#include "core/mvc/IController.h"
#include "game/features/practice/PracticeFigures.h"
#include "runtime/time/Timer.h"

// A hero who has nothing else to do can practise, which brings experience. The player begins a practice with a button;
// after five minutes without a battle it begins by itself. It ends as soon as the hero moves. The server decides all of
// it.
class IdlePracticeController : public IController {
public:
    static constexpr double IDLE = 300'000; // milliseconds until a practice begins by itself

    bool canPractice() const;
    void startPractice(bool warn); // with `warn`, the player reads when he cannot practise
    void stopPractice();
    void togglePractice();
    void resetIdleTimer(); // the player has done something

    // ---- What the server says

    void practiceStarted(const PracticeFigures& figures);
    void practiceStopped(int result); // 0 when the player has ended it, else the last figures stay over the hero

    void init() override;
    void clear() override;

private:
    void setPractising(bool practising);
    void onSecond();

    bool practising_ = false;
    int stopResult_ = 0;
    double idleSince_ = 0;
    Timer watch_{1000, 0, {this, &IdlePracticeController::onSecond}};
};
