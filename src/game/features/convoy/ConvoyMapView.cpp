/*
 * Opens and closes the river scene, keeps its counters and countdowns current, and checks an
 * attack before it is offered. The scene reports back through three callbacks set in the
 * constructor: for an attack, for a wish to leave and for its disappearance. Leaving takes several
 * steps: leave asks the server, close takes the scene off, and onGone clears isOpen_ and stops the
 * timer. isOpen_ therefore stays true until the scene has gone.
 */
#include "game/features/convoy/ConvoyMapView.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/utils/Html.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/convoy/ConvoyBoatList.h"
#include "game/features/convoy/ConvoyController.h"
#include "game/features/convoy/ConvoyMessages.h"
#include "game/features/convoy/ConvoyPreparePanel.h"
#include "game/features/convoy/ConvoySceneView.h"
#include "game/features/convoy/ConvoyStatusBar.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

namespace {

using Counters = DailyCounterTypes;

int timesLeft(int counter) {
    return controllers().dailyCounter().times(counter);
}

Ref<CdRecord> queue(int type) {
    return controllers().cd().getCdRecord(type, 1);
}

bool isCooling(int type) {
    const Ref<CdRecord> record = queue(type);
    // A queue without a record counts as not cooling.
    return record && record->isCooling();
}

} // namespace

ConvoyMapView::ConvoyMapView() : scene_(make<ConvoySceneView>()) {
    scene_->attackCallBack = {this, &ConvoyMapView::intercept};
    scene_->exitCallBack = {this, &ConvoyMapView::leave};
    scene_->goneCallBack = {this, &ConvoyMapView::onGone};
    const ConvoyController& known = controllers().convoy();
    scene_->setBoatTemplates(known.grades);
    scene_->updateEnemies(known.enemies);
    if (known.guard)
        scene_->showMilitaryInfo(*known.guard);
}

ConvoyMapView::~ConvoyMapView() = default;

void ConvoyMapView::enterConvoy() {
    ConvoyMessages::CG_ENTER_CONVOY();
}

void ConvoyMapView::show() {
    // A list of boats that comes while the river is open calls show again; the boats already there
    // must then stay.
    if (std::exchange(isOpen_, true))
        return;
    scene_->removeAllBoats(); // boats that were told of while the river was closed
    views().changeScene(scene_);
    updateDailyCounts();
    // Cleared first, so that opening the river again does not add a second listener.
    scene_->heard.clear();
    scene_->heard.add(NotificationIds::DAILY_UPDATE, {this, &ConvoyMapView::updateDailyCounts});
}

// The server closes the river. When it does not answer, the river closes all the same.
void ConvoyMapView::leave() {
    ConvoyMessages::CG_EXIT_CONVOY();
    leaving_.start();
}

void ConvoyMapView::close() {
    if (!isOpen_)
        return;
    views().leaveScene(scene_);
    scene_->modifiedBoatArea().closePanel();
}

void ConvoyMapView::onGone() {
    isOpen_ = false;
    leaving_.stop();
}

// ---- What changes by itself

void ConvoyMapView::updateDailyCounts() {
    scene_->logArea().updateCounters(timesLeft(Counters::CONVOY_COUNT), timesLeft(Counters::CONVOY_SABER_COUNT),
                                     timesLeft(Counters::CONVOY_ATTACK_COUNT),
                                     timesLeft(Counters::CONVOY_LEFT_BUY_COUNT));
    scene_->modifiedBoatArea().updateRefitTimes(timesLeft(Counters::CONVOY_REPAIR_COUNT));
}

// A countdown that changes while the river is closed still reaches the scene, since onBoatList
// calls this again after show.
void ConvoyMapView::updateConvoyCd() {
    if (const Ref<CdRecord> record = queue(CdQueueTypes::CONVOY); record && isOpen_)
        scene_->logArea().updateConvoyCd(record);
}

void ConvoyMapView::updateInterceptCd() {
    if (const Ref<CdRecord> record = queue(CdQueueTypes::CONVOY_ATTAKER); record && isOpen_)
        scene_->logArea().updateInterceptCd(record);
}

// ---- What the player wants

void ConvoyMapView::intercept(const ConvoyBoatRecord& boat) {
    // The order decides which reason the player sees: with no attacks left he is told so, even if
    // he is also cooling down or has chosen his own boat.
    if (timesLeft(Counters::CONVOY_ATTACK_COUNT) < 1)
        return FloatingNotice::showFailTip(ResourceStore::getLang("convoy_noIntercept"));
    if (isCooling(CdQueueTypes::CONVOY_ATTAKER))
        return scene_->logArea().clickInterceptCd();
    if (Long64::compare(boat.ownerId, controllers().playerProps().playerBrief.roleId))
        return FloatingNotice::showFailTip(ResourceStore::getLang("convoy_selfIntercept"));
    // Only the id is captured, and the offer comes from a callback, so each call looks up the boat
    // and the counters afresh. The boat may have landed since the player chose it.
    PriceQuestion::ask(*scene_, {this, [this, id = boat.ownerId] { return interception(id); }});
}

Offer ConvoyMapView::interception(const Long64& ownerId) const {
    const ConvoyBoatRecord* boat = scene_->boatListArea().find(ownerId);
    if (!boat)
        return Offer::none(ResourceStore::getLang("convoy_landed"));
    const int attacksLeft = timesLeft(Counters::CONVOY_ATTACK_COUNT);
    if (attacksLeft < 1)
        return Offer::none(ResourceStore::getLang("convoy_noIntercept"));
    // pay copies the id, because ownerId is a reference that may be gone by the time the player
    // agrees.
    return {.question = ResourceStore::getHtmlLang("convoy_interceptTip", {Html::plain(boat->ownerName)}),
            .pay = [ownerId] { ConvoyMessages::CG_ATTACK_CONVOY_BOAT(ownerId); },
            .subject = {ownerId.toHexString(), attacksLeft},
            .costsMoney = false};
}
