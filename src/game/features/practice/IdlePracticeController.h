#pragma once
#include "core/mvc/IController.h"
#include "game/features/practice/PracticeFigures.h"
#include "runtime/time/Timer.h"

// While the hero has nothing else to do, he practises and gains experience: when the player wants it, or by himself
// after five minutes without a battle. He stops as soon as he moves. The server decides all of it.
class IdlePracticeController : public IController {
public:
    static constexpr double IDLE = 300'000; // ms until he begins by himself

    bool canPractice() const;
    void startPractice(bool warn); // when it is not possible, only `warn` says so
    void stopPractice();
    void togglePractice();
    void resetIdleTimer(); // the player has done something

    // ---- What the server says

    void practiceStarted(const PracticeFigures& figures);
    void practiceStopped(int result); // 0: the player has ended it; else the last figures stay over the hero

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
