/*
 * Makes the scene of visits on first use, enters and leaves it, and passes the server's news on to
 * it. News that comes before the scene exists is dropped here.
 */
#include "game/features/beauty/BeautyReceiveMapView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/StageLayers.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/beauty/BeautyReceiveScene.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

// Defined here, where BeautyReceiveScene is a complete type; the header only declares it.
BeautyReceiveMapView::~BeautyReceiveMapView() = default;

void BeautyReceiveMapView::show() {
    if (!scene_) {
        scene_ = make<BeautyReceiveScene>();
        scene_->closeCallBack = {this, &BeautyReceiveMapView::close};
        // Gives the new scene what it missed before it was made.
        setStateInfo();
    }
    // Showing the scene that already stands sends no second request and no tutor step.
    if (views().stageLayers->currentScene() == scene_)
        return;
    controllers().beauty().requestActPanel();
    views().changeScene(scene_);
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, TutorConstants::BEAUTY);
}

void BeautyReceiveMapView::close() {
    views().leaveScene(scene_);
}

void BeautyReceiveMapView::setStateInfo() {
    if (scene_)
        scene_->setData();
}

void BeautyReceiveMapView::showRechargeReceived() {
    if (scene_)
        scene_->showRechargeReceived();
}
