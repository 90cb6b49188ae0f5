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

    void startTutor(int tutorId); // in place of one that runs
    void stopTutor();
    // A window that closes ends its own guide with this.
    void showLastTutorStep(int tutorId);
    // The guide behind a message of the server. False when it has none.
    bool startMsgBoxTutor(int id);
    void showFunctionOpen(int rightId); // the server has opened a feature

    bool isTutoring() const { return !steps_.empty(); }
    int curTutorId() const { return curTutorId_; } // the last one, also when it has ended; 0 before the first
    bool flyInPending = false; // the button of a new feature flies to its place: the next talk stays shut

    void init() override;
    void clear() override;

private:
    void onStep(const Notification& event);
    void onPause();
    void onGoOn();
    void showStep();

    int curTutorId_ = 0;
    int step_ = 0;
    std::vector<TutorStep> steps_; // none while no guide runs
    bool isPaused_ = false;        // for a battle, a story or the hero's way
    std::set<int> passed_;
    const Ref<TutorGuideOverlay> overlay_;
    const Ref<TutorDragDemo> demo_;
};
