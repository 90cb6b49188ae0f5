/*
 * Joins the wheel's scene to the GodDart controller. Taps in the scene come in through callbacks
 * set once in the constructor and go on to the controller or straight to the server. News goes the
 * other way: update, applyState and showResult read the controller's current data and state and
 * pass them to the scene, so the controller must have stored them before it calls.
 */
#include "game/features/goddart/GodDartMapView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/features/goddart/GodDartController.h"
#include "game/features/goddart/GodDartGameView.h"
#include "game/features/goddart/GodDartMessages.h"
#include "game/features/newactivity/NewActivityController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

namespace {

GodDartController& godDart() {
    return controllers().godDart();
}

// Each throw costs gold or darts, so the next one waits until the server has answered the last.
void start() {
    PriceQuestion::pay({.pay = &GodDartMessages::CG_THROW_DART_START, .subject = {godDart().answeredStarts}});
}

} // namespace

GodDartMapView::GodDartMapView() : scene_(make<GodDartGameView>()) {
    scene_->startCallBack = &start;
    scene_->throwCallBack = [] { godDart().throwDart(); };
    scene_->goonCallBack = &GodDartMessages::CG_DART_CONTINUE;
    scene_->closeCallBack = {this, &GodDartMapView::leave};
    scene_->getDartCallBack = {this, [this] {
                                   // The activities open only once leave has closed the scene; a
                                   // refused leave shows its tip and nothing more.
                                   if (leave())
                                       controllers().cycleActivity().openActivities();
                               }};
}

GodDartMapView::~GodDartMapView() = default;

void GodDartMapView::show() {
    views().changeScene(scene_);
    update();
}

void GodDartMapView::close() {
    views().leaveScene(scene_);
}

// The scene's own ways out pass through here, while close leaves the scene without asking
// holdsPlayer.
bool GodDartMapView::leave() {
    if (godDart().holdsPlayer()) {
        FloatingNotice::showImportantTip(ResourceStore::getLang("goddart_tip"));
        return false;
    }
    close();
    return true;
}

void GodDartMapView::update() {
    scene_->setInfo(godDart().data);
    applyState();
}

void GodDartMapView::applyState() {
    scene_->setState(godDart().state);
}

void GodDartMapView::showResult(int sector) {
    // The scene gets the controller's present state first, then the sector.
    applyState();
    scene_->showResult(sector);
}
