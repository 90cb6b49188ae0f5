/*
 * Runs the debate as a cycle driven by server messages and a countdown on the frames. A question
 * starts the countdown for the answer; the right answer replaces it with a short one for looking
 * at the result. All progress lies in one state, which is reset when the scene is left. The end
 * may be found here, after the last question, or told by the server, and both ways meet in
 * announceEnd.
 */
#include "game/features/debate/DebateMapView.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/StageLayers.h"
#include "game/features/activity/ActivityMessages.h"
#include "game/features/debate/DebateQuizScene.h"
#include "game/features/debate/DebateWaitView.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr int SECOND = 1000;
constexpr int ANSWER_SECONDS = 3; // for which the right answer is shown

} // namespace

DebateMapView::DebateMapView() : scene_(make<DebateQuizScene>()) {
    scene_->answerCallBack = {this, &DebateMapView::answer};
    scene_->exitCallBack = {this, &DebateMapView::close};
    scene_->goneCallBack = {this, [this] {
                                stopCountdown();
                                state_ = {};
                            }};
}

DebateMapView::~DebateMapView() = default;

// ---- On and off the screen

void DebateMapView::show() {
    views().changeScene(scene_);
    views().debateWait.tell(&DebateWaitView::hide);
    scene_->setScore(state_.correct, state_.wrong);
    showTalent();
    // The scene is kept and may be shown again; without clearing, showTalent would be registered
    // once more each time.
    scene_->heard.clear();
    scene_->heard.add(NotificationIds::PROP_CHANGE, {this, &DebateMapView::showTalent});
}

void DebateMapView::close() {
    views().debateWait.tell(&DebateWaitView::hide); // the debate may have ended before the first question
    views().leaveScene(scene_);
    state_ = {};
    ActivityMessages::CG_QUIT_DEBATE_ACTIVITY();
}

void DebateMapView::showTalent() {
    scene_->setTalent(controllers().playerProps().playerPropMap[GamePropertyKeys::GIFT_VAL].toInt());
}

// ---- One question

void DebateMapView::expectDebate() {
    isEndTold_ = false;
}

void DebateMapView::showQuestion(const DebateQuestionRecord& question) {
    if (views().stageLayers->currentScene() != scene_.get()) // the waiting room may lie above it
        show();
    isEndTold_ = false;
    state_.question = question;
    state_.isAnswerKnown = false;
    state_.chosen = 0;
    scene_->setQuestion(question);
    stopCountdown();
    state_.secondsLeft = question.answerTime;
    // A question without answer time gets no countdown at all.
    if (question.answerTime > 0) {
        scene_->setCountdown(question.answerTime);
        NotificationBus::addToFrameProcessList({this, &DebateMapView::countDown});
    }
}

void DebateMapView::answer(int chosen) {
    state_.chosen = chosen;
    ActivityMessages::CG_DEBATE_ANSWER(chosen);
}

void DebateMapView::showOwnAnswer(int answer) {
    scene_->showOwnAnswer(answer);
}

void DebateMapView::showPlayers(const std::vector<Ref<DebatePlayerRecord>>& left,
                                const std::vector<Ref<DebatePlayerRecord>>& right) {
    scene_->addPlayers(left, right);
}

void DebateMapView::showCorrectAnswer(int answer) {
    if (!state_.question)
        return;
    state_.isAnswerKnown = true;
    // A question the player left open counts neither as right nor as wrong and gets no stamp.
    if (state_.chosen) {
        const bool isRight = state_.chosen == answer;
        ++(isRight ? state_.correct : state_.wrong);
        scene_->playStamp(isRight);
    }
    if (answer == 1 || answer == 2)
        scene_->revealAnswer(answer == 1 ? state_.question->answer1 : state_.question->answer2);
    scene_->setScore(state_.correct, state_.wrong);
    state_.secondsLeft = ANSWER_SECONDS;
    // Makes the next frame count at once instead of waiting out a second, as the clock is far past
    // 0. The display then runs 3, 2, 1, 0.
    state_.lastStep = 0;
    NotificationBus::addToFrameProcessList({this, &DebateMapView::countDown});
}

void DebateMapView::showScore(int correct, int wrong) {
    // These totals replace the ones counted here and do not add to them.
    state_.correct = correct;
    state_.wrong = wrong;
    scene_->setScore(correct, wrong);
}

// ---- The time

void DebateMapView::stopCountdown() {
    NotificationBus::removeFromFrameProcessList({this, &DebateMapView::countDown});
}

void DebateMapView::countDown(int clock) {
    // The clock is in milliseconds and frames come far more often than once a second, so most
    // calls end here.
    if (clock - state_.lastStep < SECOND)
        return;
    scene_->setCountdown(state_.secondsLeft);
    if (state_.secondsLeft > 0) {
        state_.lastStep = clock;
        --state_.secondsLeft;
        return;
    }
    stopCountdown();
    // The question can be read without a check, because isAnswerKnown is set only when there is
    // one.
    if (state_.isOver || (state_.isAnswerKnown && state_.question->remainNum <= 0))
        announceEnd();
}

void DebateMapView::debateEnd() {
    if (isEndTold_) // after the last question the client has told it by itself
        return;
    state_.isOver = true;
    // While seconds remain, only the flag is set, and countDown announces the end once it reaches
    // 0.
    if (state_.secondsLeft <= 0)
        announceEnd();
}

void DebateMapView::announceEnd() {
    stopCountdown();
    // The exchange lets the dialog open once per debate, whichever way the end is found. The flag
    // lies outside the state so that closing does not reset it; expectDebate or a new question
    // does.
    if (!std::exchange(isEndTold_, true))
        AlertDialog::confirm(ResourceStore::getLang("Debate_end"), {this, &DebateMapView::close});
}
