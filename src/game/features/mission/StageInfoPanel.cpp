/*
 * Connects the window about one stage with the server: showStage fills the window, and its buttons
 * come back as a battle, a sweep or a battle report. Battles and sweeps pass through
 * PriceQuestion, which gets the sending of the message as a callback. stage_ outlives the closing
 * of the view, because a further battle can be asked for from outside.
 */
#include "game/features/mission/StageInfoPanel.h"

#include "core/config/NotificationIds.h"
#include "game/features/battle/BattleMessages.h"
#include "game/features/mission/MissionController.h"
#include "game/features/mission/MissionMessages.h"
#include "game/features/mission/StageInfoWindow.h"
#include "game/features/mission/StageMapPanel.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

namespace {

const PropertyMap& player() {
    return controllers().playerProps().playerPropMap;
}

} // namespace

StageInfoPanel::StageInfoPanel() : window_(own<StageInfoWindow>()) {
    window_->backCallback = {this, [] { views().stageMap().show(); }};
    window_->battleCallback = {this, &StageInfoPanel::startBattle};
    window_->sweepCallback = {this, &StageInfoPanel::sweep};
    window_->reportCallback = {this, &BattleMessages::CG_PLAY_BATTLE_REPORT};
    // The window that ends a battle asks for another one, when this view has long been closed.
    NotificationBus::subscribeNotification(NotificationIds::BATTLE_AGAIN, {this, &StageInfoPanel::fight});
    // The count is part of the subject in fight, so the next fight differs from the last one even
    // with the same stage and the same CURRENT_PHY.
    NotificationBus::subscribeNotification(NotificationIds::EXIT_BATTLE_END, {this, [this] { ++battles_; }});
}

// The stage must not be null, as it is dereferenced below. The detail is only read here, while the
// stage is kept for later battles and sweeps.
void StageInfoPanel::showStage(const StageDetailRecord& detail, const Ref<StageRecord>& stage, bool isElite) {
    stage_ = stage;
    show();
    window_->update(detail, MissionController::sumMosnterNum(detail.monsters), *stage, isElite);
    window_->setName(detail.name);
    window_->showBattleReports(detail.reports, detail.name);
    window_->showBattleForce(player()[GamePropertyKeys::BATTLE_FORCE].toInt(), detail.monsterForce);
    // The names are shown twice: at once with what is known already, and again from the callback
    // when more has arrived.
    stage->askForBonus({this, &StageInfoPanel::showBonus});
    showBonus();
}

void StageInfoPanel::onShow() {
    window_->loadHeroPhoto(player()[GamePropertyKeys::HEAD].toText());
}

void StageInfoPanel::onClose() {
    // The question for the number of sweeps belongs to this stage, so it must not stay open after
    // the view.
    window_->closeSweepDialog();
}

void StageInfoPanel::showBonus() {
    if (stage_)
        window_->setBonusNames(stage_->bonusNames(StageInfoWindow::BONUS_SIZE));
}

void StageInfoPanel::startBattle() {
    // Only the button in the window closes the view; BATTLE_AGAIN calls fight alone.
    fight();
    close();
}

void StageInfoPanel::fight() {
    // Until a stage has been shown there is nothing to fight, and the notification has no effect.
    if (stage_)
        PriceQuestion::pay({.pay = [id = stage_->id] { MissionMessages::CG_ENTER_STAGE(id); },
                            .subject = {"fight", stage_->id, battles_, player()[GamePropertyKeys::CURRENT_PHY]},
                            .costsMoney = false});
}

void StageInfoPanel::sweep(int times) {
    // The id and the number are copied into the callback, so an answer that comes later still
    // concerns the stage that was asked about. The number is also part of the subject: 5 sweeps
    // and 10 sweeps are different questions.
    PriceQuestion::pay({.pay = [id = stage_->id, times] { MissionMessages::CG_STAGE_WIPEOUT(id, times); },
                        .subject = {"sweep", stage_->id, times, player()[GamePropertyKeys::CURRENT_PHY]}});
}

void StageInfoPanel::updateCd(const Ref<CdRecord>&) {
    window_->updateCd();
}
