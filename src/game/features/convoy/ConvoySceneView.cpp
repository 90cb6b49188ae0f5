/*
 * Puts the river on the screen and switches its middle between the boats and the preparation of
 * the player's own. Server data comes in through the setters and is passed on to the areas that
 * show it; presses go out as messages or through the callbacks of the scene. While the scene is
 * shown, tick() moves the boats each frame and updates the waits and the guard once a second.
 * show() and leave() belong together, as they enter and remove that tick.
 */
#include "game/features/convoy/ConvoySceneView.h"

#include "core/Host.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/convoy/ConvoyBoatList.h"
#include "game/features/convoy/ConvoyGuardInviteArea.h"
#include "game/features/convoy/ConvoyMessages.h"
#include "game/features/convoy/ConvoyPreparePanel.h"
#include "game/features/convoy/ConvoyProwessBuffIcon.h"
#include "game/features/convoy/ConvoyStatusBar.h"

namespace {

constexpr double WIDTH = ConvoyPreparePanel::WIDTH;
constexpr double BAR_HEIGHT = 139;
constexpr double ABOVE_BADGE = 90;

} // namespace

ConvoySceneView::ConvoySceneView()
    : boatListArea_(make<ConvoyBoatList>()), modifiedBoatArea_(make<ConvoyPreparePanel>()),
      logArea_(make<ConvoyStatusBar>()), militaryItem_(make<ConvoyProwessBuffIcon>()) {
    id = SceneTypeIds::CONVOY;
    layerType = SceneTypeIds::MIDDLE;
    const bool isIPad = Host::instance().isIPad();

    // The middle is as wide as the preparation panel and centred on the stage; an iPad has it
    // further down.
    middleLayer_->setPosition((StageLayers::WIN_WIDTH - WIDTH) / 2, isIPad ? 150 : 60);
    const Ref<SkinBitmap> water = make<SkinBitmap>("convoy_bg", "convoy_bg");
    water->setX((WIDTH - water->width()) / 2); // it may flow on to both sides
    middleLayer_->add(water);
    middleLayer_->add(boatListArea_);
    offsetLayer->add(middleLayer_);

    logArea_->setY(StageLayers::WIN_HEIGHT - BAR_HEIGHT);
    offsetLayer->add(logArea_);

    // The style comes first, since the logo is placed by the badge's position. The badge itself is
    // added only when showMilitaryInfo() brings a guard.
    militaryItem_->setStyleName(isIPad ? "convoymilitaryIpad" : "convoymilitary");
    const Ref<SkinBitmap> logo = make<SkinBitmap>("convoy_logo");
    logo->setPosition(militaryItem_->x(), militaryItem_->y() - logo->height() - ABOVE_BADGE);
    offsetLayer->add(logo);

    // This area belongs to the status bar but lies on the boat list, so it leaves the screen with
    // the boats when the preparation opens.
    boatListArea_->add(logArea_->interceptArea);
    // The lambda looks up the scene's callback at the moment of the press, so its owner can set it
    // after the scene has been built. The exit button does the same.
    boatListArea_->attackCallBack = {this, [this](const ConvoyBoatRecord& boat) { attackCallBack(boat); }};
    logArea_->startCallBack = {this, &ConvoySceneView::openPrepareArea};
    modifiedBoatArea_->closedCallBack = {this, &ConvoySceneView::showBoatList};
    addExitButton({this, [this] { exitCallBack(); }});
}

ConvoySceneView::~ConvoySceneView() = default;

// ---- On and off the screen

void ConvoySceneView::show() {
    loadBackground(ResourcePaths::CONVOY_BG);
    // Also puts away a preparation that was still open when the scene was last left.
    showBoatList();
    NotificationBus::addToFrameProcessList({this, &ConvoySceneView::tick});
}

void ConvoySceneView::leave() {
    // Must name the same object and method as in show(), or the tick would go on after the scene
    // has left.
    NotificationBus::removeFromFrameProcessList({this, &ConvoySceneView::tick});
}

void ConvoySceneView::clear() {
    // Takes off the boats before the background is cleared. The tick is not removed here; that is
    // up to leave().
    boatListArea_->removeAllBoats();
    SceneBackground::clear();
}

void ConvoySceneView::tick(int now) {
    boatListArea_->rock(now);
    // Stores the new second and compares it with the old one, so only the first frame of a second
    // goes on. The rocking above needs every frame.
    if (const int second = ServerClock::getServerNowSec(); std::exchange(lastSecond_, second) == second)
        return;
    logArea_->tick();
    modifiedBoatArea_->inviteArea().tick();
    // The server sends no end of the watch to this view, so the clock is asked here.
    if (militaryItem_->hasEnded())
        militaryItem_->removeFromParent();
}

// ---- The boats, or the preparation of the player's own

void ConvoySceneView::showBoatList() {
    middleLayer_->remove(modifiedBoatArea_);
    middleLayer_->add(boatListArea_);
    logArea_->setButtonsVisible(true);
    // A tip may belong to something that has just left the screen.
    ToolTip::hide();
}

void ConvoySceneView::openPrepareArea() {
    // The panel opens without waiting for the answer, which fills it later through
    // setPrepareInfo().
    ConvoyMessages::CG_PREPARE_CONVOY();
    middleLayer_->remove(boatListArea_);
    middleLayer_->add(modifiedBoatArea_);
    // The panel may have been closed in its second step, so it is set back to the first.
    modifiedBoatArea_->showBoatStep();
    logArea_->setButtonsVisible(false);
    ToolTip::hide();
}

// ---- What the server says

void ConvoySceneView::setBoatTemplates(const std::vector<ConvoyBoatTemplateRecord>& grades) {
    // The list needs the grades to show boats, the panel to fill its cards.
    boatListArea_->setBoatTemplates(grades);
    modifiedBoatArea_->setBoatTemplates(grades);
}

void ConvoySceneView::updateBoats(const std::vector<ConvoyBoatRecord>& boats) {
    boatListArea_->updateBoats(boats);
    // Asked after the update, because the list finds the player's own boat among those it has just
    // received.
    logArea_->setSelfBoatTemplate(boatListArea_->ownBoatTemplate());
}

void ConvoySceneView::removeBoats(const std::vector<Long64>& ownerIds) {
    boatListArea_->removeBoats(ownerIds);
}

void ConvoySceneView::removeAllBoats() {
    boatListArea_->removeAllBoats();
}

void ConvoySceneView::updateEnemies(const std::vector<Long64>& ids) {
    boatListArea_->setEnemyIds(ids);
}

// The log tells only of boats that are on the river.
void ConvoySceneView::updateLog(const ConvoyAttackNoticeRecord& notice) {
    // The notice names only the owner, while the log entry needs the boat and its grade. So a
    // notice has to be logged while the boat is still in the list; without a boat or a known grade
    // it is dropped.
    const ConvoyBoatRecord* boat = boatListArea_->find(notice.ownerId);
    const ConvoyBoatTemplateRecord* grade = boat ? boatListArea_->gradeOf(*boat) : nullptr;
    if (grade)
        logArea_->addLog(notice, *boat, *grade);
}

void ConvoySceneView::showMilitaryInfo(const ConvoyHelpAskRecord& guard) {
    // A new guard replaces the former one on the same badge, which stays until tick() finds his
    // time over.
    militaryItem_->setData(guard);
    offsetLayer->add(militaryItem_);
}
