/*
 * Stands between the controller and the scene of formations. News from the server is handed
 * straight to the scene, while a reset notification from the scene's side turns into a question
 * that shows what the reset costs. show() asks the server for data just when the scene is empty,
 * then puts the scene on the screen and connects the handlers. The reset button and the offer both
 * read the same two daily counters, so they follow the same order: free resets first.
 */
#include "game/features/dungeon/MatrixFormationMapView.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/dungeon/FormationDungeonMessages.h"
#include "game/features/dungeon/FormationMatrixScene.h"
#include "game/features/dungeon/MatrixFormationController.h"
#include "game/features/player/DailyCounterController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr int RESET_PRICE = 100;

int timesLeft(int counter) {
    return controllers().dailyCounter().times(counter);
}

} // namespace

MatrixFormationMapView::MatrixFormationMapView() : formationUI_(make<FormationMatrixScene>()) {
    formationUI_->exitCallBack = {this, &MatrixFormationMapView::close};
    // States told before this view existed are replayed in the order in which they came. The scene
    // gets them before its first list, so it has to accept states for formations it does not know
    // yet.
    for (const FormationDungeonStates& states : controllers().formation().earlyStates)
        formationUI_->setStates(states);
}

// Defined here because the header knows FormationMatrixScene by name alone, while releasing the
// Ref can need the whole type.
MatrixFormationMapView::~MatrixFormationMapView() = default;

void MatrixFormationMapView::show() {
    if (formationUI_->isEmpty())
        FormationDungeonMessages::CG_OPEN_FORMATION();
    views().changeScene(formationUI_);
    refreshResetButton();
    // Emptied first, so that opening the dungeon again does not stack a second pair of handlers on
    // the first.
    formationUI_->heard.clear();
    formationUI_->heard.add(NotificationIds::FORMATION_RESET, {this, &MatrixFormationMapView::freeResetHandler});
    formationUI_->heard.add(NotificationIds::DAILY_UPDATE, {this, &MatrixFormationMapView::refreshResetButton});
}

void MatrixFormationMapView::close() {
    views().leaveScene(formationUI_);
}

void MatrixFormationMapView::clear() {
    formationUI_->destroy();
}

void MatrixFormationMapView::setMatrixList(const FormationDungeonList& list) {
    formationUI_->setMatrixList(list);
}

void MatrixFormationMapView::setStates(const FormationDungeonStates& states) {
    formationUI_->setStates(states);
}

void MatrixFormationMapView::showRaidsInfo(int experience, int itemTemplateId) {
    formationUI_->showRaidsInfo(experience, itemTemplateId);
}

void MatrixFormationMapView::endRaids() {
    formationUI_->endRaids();
}

// ---- Resets. A few are free every day, and some players can buy more.

void MatrixFormationMapView::refreshResetButton() {
    // With 2 free and 5 bought the button gets the free picture and the number 2; with 0 and 5 it
    // gets the other one and the number 5. With 0 and 0 the first argument is true, and the free
    // picture stays with a 0.
    const int free = timesLeft(DailyCounterTypes::FORMATION_FREE_FRESH);
    const int bought = timesLeft(DailyCounterTypes::FORMATION_VIP_FRESH);
    formationUI_->setResetButton(free == 0 && bought == 0,
                                 free == 0 && bought != 0 ? "matrix_resetButton" : "matrix_freeResetButton",
                                 free != 0 ? free : bought);
}

void MatrixFormationMapView::freeResetHandler() {
    // Hands over the function and not a finished offer, so the counters are read when the question
    // calls it, not here.
    PriceQuestion::ask(*formationUI_, &MatrixFormationMapView::reset);
}

Offer MatrixFormationMapView::reset() {
    const int free = timesLeft(DailyCounterTypes::FORMATION_FREE_FRESH);
    const int bought = timesLeft(DailyCounterTypes::FORMATION_VIP_FRESH);
    if (free == 0 && bought == 0)
        return Offer::none();
    // With 1 free and 3 bought the question speaks of the free one and costsMoney is false. With 0
    // and 3 it names the price of 100 and costsMoney is true.
    return {.question = free != 0 ? ResourceStore::getHtmlLang("matrix_freeTimes")
                                  : ResourceStore::getHtmlLang("matrix_vipBuyTimes", {RESET_PRICE}),
            .pay = &FormationDungeonMessages::CG_RESET_FORMATION,
            .subject = {free, bought}, // a free one that is under way may be the last
            .costsMoney = free == 0};
}
