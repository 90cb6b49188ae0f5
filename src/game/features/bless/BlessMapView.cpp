/*
 * Opens the shrine's scene and keeps its numbers up to date. show() asks the server for the panel,
 * changes the scene and listens for changes of rights and daily counters. The server's answers
 * come back through BlessController and are handed on to the scene, with the incense counted anew
 * for gifts and results.
 */
#include "game/features/bless/BlessMapView.h"

#include "core/config/NotificationIds.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/bless/BlessController.h"
#include "game/features/bless/BlessMessages.h"
#include "game/features/bless/BlessSceneView.h"
#include "game/features/player/DailyCounterController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

BlessMapView::BlessMapView() : scene_(make<BlessSceneView>()) {
    scene_->exitCallBack = {this, &BlessMapView::close};
    scene_->showNotice(controllers().bless().notice);
}

BlessMapView::~BlessMapView() = default;

void BlessMapView::show() {
    if (views().stageLayers->currentScene() == scene_.get())
        return;
    // Asks for the gift lists only as long as none have come.
    BlessMessages::CG_OPEN_BLESS_PANEL(!hasGifts_);
    views().changeScene(scene_);
    scene_->applyRights();
    updateTimes();
    updateIncenseCount();
    // Emptied first, so a second visit does not add the same listeners twice.
    scene_->heard.clear();
    scene_->heard.add(NotificationIds::RIGHT_UPDATE, {scene_.get(), &BlessSceneView::applyRights});
    scene_->heard.add(NotificationIds::DAILY_UPDATE, {this, &BlessMapView::updateTimes});
}

void BlessMapView::close() {
    views().leaveScene(scene_);
}

void BlessMapView::updateIncenseCount() {
    scene_->setIncense(controllers().bless().incenseCount());
}

void BlessMapView::updateTimes() {
    scene_->setTimes(controllers().dailyCounter().times(DailyCounterTypes::BLESS));
}

void BlessMapView::setGifts(const BlessGifts& gifts) {
    // An empty first list counts as not told, so the next show() asks again.
    hasGifts_ = !gifts.front().empty();
    updateIncenseCount();
    scene_->setGifts(gifts);
}

void BlessMapView::showNotice(const std::vector<std::string>& lines) {
    scene_->showNotice(lines);
}

void BlessMapView::showBlessResult(int kind, const std::vector<BlessBonusItemRecord>& items) {
    updateIncenseCount();
    scene_->showBlessResult(kind, items);
}
