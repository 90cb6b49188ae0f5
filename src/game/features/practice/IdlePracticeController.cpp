/*
 * Stands between the player's wish to practise and the server's word on it. Starting and stopping
 * only send a request; the practice counts as begun or ended when practiceStarted or
 * practiceStopped brings the answer, which is then passed on to the panel and the city. A timer of
 * one second compares idleSince_ with IDLE and asks for a practice when the player has been idle
 * long enough.
 */
#include "game/features/practice/IdlePracticeController.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/mission/MissionController.h"
#include "game/features/practice/PracticeMessages.h"
#include "game/features/practice/PracticeStatePanel.h"
#include "game/features/scene/CityMapView.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"
#include "runtime/time/Clock.h"

namespace {

constexpr int FIGURES_STAY = 1; // how a practice has ended: the figures stay over the hero until he moves

} // namespace

void IdlePracticeController::init() {
    resetIdleTimer();
    watch_.start();
}

void IdlePracticeController::clear() {
    practising_ = false;
    stopResult_ = 0;
}

bool IdlePracticeController::canPractice() const {
    return !practising_ && FeatureGate::isVisable(FunctionRightIds::PRACTICE);
}

void IdlePracticeController::startPractice(bool warn) {
    if (canPractice()) {
        if (controllers().mission().isInMission())
            NotificationBus::sendNotification(NotificationIds::EXIT_STAGE);
        PracticeMessages::CG_PRACTICE_START();
    } else if (warn) {
        FloatingNotice::showFailTip(ResourceStore::getLang("practise_fail_start"));
        views().practiceState.close();
    }
}

void IdlePracticeController::stopPractice() {
    if (practising_) {
        resetIdleTimer();
        // practising_ stays true here until practiceStopped is called.
        PracticeMessages::CG_PRACTICE_STOP();
    } else if (stopResult_ == FIGURES_STAY) {
        // No practice runs any more, but its last figures are still over the hero: now they go
        // too.
        views().practiceState.close();
    }
}

void IdlePracticeController::togglePractice() {
    practising_ ? stopPractice() : startPractice(true);
}

void IdlePracticeController::resetIdleTimer() {
    idleSince_ = Clock::milliseconds();
}

void IdlePracticeController::onSecond() {
    const bool isBattle = views().curSceneType == SceneTypeIds::BATTLE;
    // A battle, a running practice or a locked feature moves the start of the idle time forward
    // each second, so the full IDLE counts from the end of the last of them.
    if (isBattle || !canPractice())
        return resetIdleTimer();
    if (!Clock::reached(idleSince_ + IDLE))
        return;
    // Reset before the request, or the next tick would ask again while the answer is on its way.
    resetIdleTimer();
    startPractice(false);
}

void IdlePracticeController::practiceStarted(const PracticeFigures& figures) {
    setPractising(true);
    views().practiceState().showStarted(figures);
}

void IdlePracticeController::practiceStopped(int result) {
    stopResult_ = result;
    setPractising(false);
    resetIdleTimer();
    views().practiceState().showStopped(result);
}

void IdlePracticeController::setPractising(bool practising) {
    practising_ = practising;
    views().city.tell(&CityMapView::setPracticeState, practising);
}
