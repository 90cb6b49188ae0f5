/*
 * Opens the waiting room and counts its time down on the frame list. updateWaitTime sets the
 * seconds and starts countDown, which writes the text about once a second and takes itself off the
 * list when the time is up or the scene is gone. Leaving through close also tells the server,
 * while hide only leaves the scene.
 */
#include "game/features/debate/DebateWaitView.h"

#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/utils/StringUtil.h"
#include "game/features/activity/ActivityController.h"
#include "game/features/activity/ActivityMessages.h"
#include "game/features/debate/DebateWaitScene.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

DebateWaitView::DebateWaitView() : scene_(make<DebateWaitScene>()) {
    scene_->exitCallBack = {this, &DebateWaitView::close};
    scene_->rankingCallBack = [] { controllers().activity().openGiftRank(); };
}

DebateWaitView::~DebateWaitView() = default;

void DebateWaitView::updateWaitTime(int seconds) {
    if (!scene_->parent())
        show();
    secondsLeft_ = seconds;
    NotificationBus::addToFrameProcessList({this, &DebateWaitView::countDown});
}

void DebateWaitView::show() {
    views().changeScene(scene_);
}

void DebateWaitView::close() {
    hide();
    ActivityMessages::CG_QUIT_DEBATE_ACTIVITY();
}

void DebateWaitView::hide() {
    views().leaveScene(scene_);
}

void DebateWaitView::countDown() {
    // Called far more often than once a second, this goes on only when the server's second has
    // changed, and remembers the new one in the same step.
    if (const int now = ServerClock::getServerNowSec(); std::exchange(lastSecond_, now) == now)
        return;
    // From 2 the text shows 1, then 0, and at -1 the countdown ends with the message about waiting
    // for the server.
    if (!scene_->parent() || --secondsLeft_ < 0) {
        NotificationBus::removeFromFrameProcessList({this, &DebateWaitView::countDown});
        return scene_->setWait(ResourceStore::getLang("waitTimeTxt_WaitServerMsg"));
    }
    scene_->setWait(ResourceStore::getLang("DebateWaitMapUI_waitDesc1") +
                    StringUtil::secondToString2(secondsLeft_ * 1000.0) +
                    ResourceStore::getLang("DebateWaitMapUI_waitDesc2"));
}
