/*
 * Hangs the overlay with the practice figures on the hero's avatar and takes it off again. The
 * controller calls showStarted and showStopped; the overlay counts by itself in between.
 */
#include "game/features/practice/PracticeStatePanel.h"

#include "game/features/practice/IdlePracticeController.h"
#include "game/features/practice/PracticeProgressOverlay.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

PracticeStatePanel::PracticeStatePanel() : overlay_(make<PracticeProgressOverlay>()) {}

void PracticeStatePanel::showStarted(const PracticeFigures& figures) {
    show(); // what covers the figures is known only where they are
    overlay_->setFigures(figures);
}

void PracticeStatePanel::showStopped(int result) {
    overlay_->stop();
    // Any other result keeps the last figures on view, and hangs them up again if they were taken
    // off.
    if (result == 0)
        close();
    else if (!overlay_->parent())
        show();
}

void PracticeStatePanel::toggle() {
    controllers().practice().togglePractice();
}

void PracticeStatePanel::show() {
    // During a tutorial nothing is shown, and a practice that runs is asked to stop.
    if (controllers().tutor().isTutoring())
        return controllers().practice().stopPractice();
    if (HeroAvatar* hero = views().city().hero())
        hero->add(overlay_);
}

void PracticeStatePanel::close() {
    overlay_->stop();
    overlay_->removeFromParent();
}
