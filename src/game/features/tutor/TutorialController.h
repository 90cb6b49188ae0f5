#pragma once
#include "game/frame/NotBuilt.h"

// Guides are named by TutorConstants.
class TutorialController : public UnbuiltController {
public:
    void startTutor(int /*tutorId*/) { notBuilt("TutorialController::startTutor"); } // once, until the next login
    void stopTutor() { notBuilt("TutorialController::stopTutor"); }
    // A window that closes ends its own guide with this.
    void showLastTutorStep(int /*tutorId*/) { notBuilt("TutorialController::showLastTutorStep"); }
    // The guide behind a message of the server. False when it has none.
    bool startMsgBoxTutor(int /*id*/) {
        notBuilt("TutorialController::startMsgBoxTutor");
        return false;
    }
    void showFunctionOpen(int /*rightId*/) { notBuilt("TutorialController::showFunctionOpen"); }

    bool isTutoring() const {
        notBuilt("TutorialController::isTutoring");
        return false;
    }
    int curTutorId() const { // the last one, also when it has ended; 0 before the first
        notBuilt("TutorialController::curTutorId");
        return 0;
    }
    bool flyInPending = false; // the button of a new feature flies to its place: the next talk stays shut
};
