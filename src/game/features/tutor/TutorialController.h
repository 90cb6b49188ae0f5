#pragma once
#include "core/mvc/IController.h"
#include "core/mvc/Notification.h"
#include "game/features/tutor/TutorHighlightData.h"

#include <set>

class TutorDragDemo;
class TutorGuideOverlay;

// Leads new players through their first quests and through each feature when it opens. A guide is named by
// TutorConstants and has its steps in the tutorial's script; one runs at a time, and each once until the next login.
//
// Features tell with TUTOR_STEP that something has been opened or done, which is what the steps wait for:
//
//   sendNotification(TUTOR_STEP);                     // the guide that runs moves on
//   sendNotification(TUTOR_STEP, TutorConstants::BEAUTY);      // only this guide
//   sendNotification(TUTOR_STEP, TutorConstants::BEAUTY, 2);   // from this step; at any other the guide ends
//   sendNotification(TUTOR_STEP, {}, {}, {id, 0});    // but not this guide at this step
class TutorialController : public IController {
public:
    TutorialController();
    ~TutorialController() override;

    void startTutor(int tutorId); // ends the guide that runs
    void stopTutor();
    void showLastTutorStep(int tutorId); // a window that closes ends its own guide with this
    // Starts the guide behind a message of the server. False when there is none.
    bool startMsgBoxTutor(int id);
    void showFunctionOpen(int rightId); // the server has opened a feature

    bool isTutoring() const { return !steps_.empty(); }
    int curTutorId() const { return curTutorId_; } // the last guide, also when it has ended; 0 before the first one
    bool flyInPending = false;                     // a new feature is being announced, and no talk opens

    void init() override;
    void clear() override;

private:
    void onStep(const Notification& event);
    void onPause();
    void onGoOn();
    void showStep();
    bool isAboutTalk(int step) const; // the step points at somebody to talk to, or at an answer

    int curTutorId_ = 0;
    int step_ = 0;
    std::vector<TutorStep> steps_; // empty while no guide runs
    bool isPaused_ = false;        // during a battle, a story or the hero's way
    std::set<int> passed_;         // the guides that have run since the login
    const Ref<TutorGuideOverlay> overlay_;
    const Ref<TutorDragDemo> demo_;
};
