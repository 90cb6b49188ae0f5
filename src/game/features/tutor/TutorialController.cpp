/*
 * Runs one guide at a time. startTutor loads its steps, showStep puts the current one on the
 * overlay and starts a drag where the step has one, and TUTOR_STEP moves step_ on until stopTutor
 * empties the list. A guide counts as running while steps_ is not empty, and step_ must be a valid
 * place in it whenever showStep is called. A pause hides the step but keeps both, so onGoOn can
 * show it again.
 */
#include "game/features/tutor/TutorialController.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/features/generals/GeneralRecruitPanel.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/noticeboard/NoticeBoardPanel.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/features/quest/NpcDialogPanel.h"
#include "game/features/tutor/FunctionOpenPanel.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorDragDemo.h"
#include "game/features/tutor/TutorGuideOverlay.h"
#include "game/features/tutor/TutorScript.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

using Tutor = TutorConstants;

constexpr int MSG_HIRE = 19; // the message that leads to the tavern

bool pointsAtPeople(int tutorId, int step) {
    const auto pointer = TutorStepTargets::of(tutorId, step);
    return pointer && pointer->target == TutorTargets::NPC_HEAD;
}

// The step is the value right after the guide's id. With {7, 0} guide 7 ignores the event at step
// 0 but not at step 1. An id at the very end has no step and skips nothing.
bool isSkipped(const Value::List& marks, int tutorId, int step) {
    const auto guide = std::ranges::find(marks, Value(tutorId));
    return guide != marks.end() && guide + 1 != marks.end() && *(guide + 1) == Value(step);
}

} // namespace

TutorialController::TutorialController() : overlay_(make<TutorGuideOverlay>()), demo_(make<TutorDragDemo>()) {
    // The end of a drag takes the same way as a feature's report, so onStep alone moves a guide
    // on.
    demo_->done = [] { NotificationBus::sendNotification(NotificationIds::TUTOR_STEP); };
}

TutorialController::~TutorialController() = default;

void TutorialController::init() {
    const auto hear = [](uint32_t id, const NotificationBus::Subscriber& handler) {
        NotificationBus::subscribeNotification(id, handler);
    };
    hear(NotificationIds::TUTOR_STEP, {this, &TutorialController::onStep});
    hear(NotificationIds::TUTOR_PAUSE, {this, &TutorialController::onPause});
    hear(NotificationIds::TUTOR_GOON, {this, &TutorialController::onGoOn});
    hear(NotificationIds::EXIT_BATTLE, {this, &TutorialController::onGoOn});
    hear(NotificationIds::TUTOR_STOP, {this, &TutorialController::stopTutor});
}

void TutorialController::clear() {
    stopTutor();
    passed_.clear();
    curTutorId_ = 0;
    views().functionOpen.tell(&FunctionOpenPanel::clear);
    flyInPending = false;
}

void TutorialController::startTutor(int tutorId) {
    views().noticeBoard.close();
    // A guide that has run before stops here, and the one that runs now goes on untouched. The id
    // is marked even if the script turns out to have no steps for it.
    if (!passed_.insert(tutorId).second)
        return;
    controllers().practice().stopPractice();
    curTutorId_ = tutorId;
    step_ = 0;
    steps_ = TutorScript::stepsOf(tutorId);
    if (steps_.empty())
        return stopTutor();
    views().npcDialog.close();
    showStep();
}

void TutorialController::stopTutor() {
    steps_.clear();
    step_ = 0;
    isPaused_ = false;
    demo_->stop();
    overlay_->close();
}

// A drag that cannot be shown reports its step as done at once: nothing may follow it here.
void TutorialController::showStep() {
    isPaused_ = false;
    demo_->stop();
    overlay_->show(steps_[size_t(step_)], TutorStepTargets::of(curTutorId_, step_));
    if (const auto drag = TutorDragDemo::of(curTutorId_, step_))
        demo_->start(*drag);
}

// ---- What features tell

void TutorialController::onStep(const Notification& event) {
    if (steps_.empty() || isSkipped(event.args, curTutorId_, step_))
        return;
    // An event without a body is for whichever guide runs, except UPGRADE_LIST, which moves on
    // only when it is named.
    const bool isForAll = event.body.isNone() && curTutorId_ != Tutor::UPGRADE_LIST;
    if (!isForAll && event.body != Value(curTutorId_))
        return;
    // UPGRADE alone ignores the wrong step and waits where it is.
    if (!event.type.isNone() && event.type != Value(step_)) {
        if (curTutorId_ != Tutor::UPGRADE)
            stopTutor();
        return;
    }
    // The hero only passes the people of a building, unless one of them is to be chosen. Somebody who talks has been
    // chosen already. Others may speak up by themselves, while the guide waits for something else.
    const bool arePeopleShown = event.args.size() > 2, talks = event.args.size() == 2;
    // The number of args tells the kind of event: more than two for people, exactly two for a
    // talk, fewer for a plain report, which passes both checks. At step 0 of TASK2_DONE people
    // count, since step 1 is NPC_HEAD. In TASK2_UNDONE they do not, since step 1 is an answer.
    if (arePeopleShown && !pointsAtPeople(curTutorId_, step_ + 1))
        return;
    if (talks && !isAboutTalk(step_) && !isAboutTalk(step_ + 1))
        return;
    ++step_;
    // A talk makes the choice of a person needless: at step 0 of TASK2_DONE it leads straight to
    // step 2, the answer.
    if (talks && pointsAtPeople(curTutorId_, step_))
        ++step_;
    // The second increment can lead one past the end, so a test for equality would not do.
    if (step_ >= int(steps_.size()))
        stopTutor();
    else
        showStep();
}

// Looks further than pointsAtPeople: at answers too, and at targets that the script names. The
// check of the bound is needed because onStep also asks about the step after the last.
bool TutorialController::isAboutTalk(int step) const {
    if (step >= int(steps_.size()))
        return false;
    std::vector<std::optional<TutorPointer>> pointers = {TutorStepTargets::of(curTutorId_, step)};
    for (const TutorHighlightData& light : steps_[size_t(step)])
        pointers.push_back(TutorStepTargets::named(light.lightTarget));
    return std::ranges::any_of(pointers, [](const std::optional<TutorPointer>& pointer) {
        return pointer && (pointer->target == TutorTargets::NPC_HEAD || pointer->target == TutorTargets::NPC_OPTION);
    });
}

void TutorialController::onPause() {
    if (steps_.empty())
        return;
    // The steps stay, so isTutoring() is still true. A TUTOR_STEP that counts during the pause
    // shows the next step and thereby ends it.
    isPaused_ = true;
    demo_->stop();
    overlay_->close();
}

void TutorialController::onGoOn() {
    // Only a running guide can be paused, and stopTutor resets the flag, so there is a step to
    // show here.
    if (isPaused_)
        showStep();
}

void TutorialController::showLastTutorStep(int tutorId) {
    // For a guide of three steps the event carries 2. One that heeds events without a body then
    // moves past its end from step 2, and is stopped by the mismatch at step 0, unless it is
    // UPGRADE. The check for steps also keeps size() - 1 from wrapping round.
    if (!steps_.empty() && tutorId == curTutorId_)
        NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, {}, steps_.size() - 1);
}

bool TutorialController::startMsgBoxTutor(int id) {
    if (id != MSG_HIRE)
        return false;
    views().tavern().show();
    controllers().pet().requestHireablePets();
    startTutor(Tutor::Msg19);
    // Also true when the guide has run already: the tavern opens, but no steps follow.
    return true;
}

void TutorialController::showFunctionOpen(int rightId) {
    views().functionOpen().announce(rightId);
}
