/*
 * Leads a battle from its report to the way out. beginBattle() opens the scene and makes the
 * battle, startBattle() is the scene's callback that sets it going, and endBattle() brings up the
 * result after a delay. An EXIT_BATTLE notification reaches exitBattle(), which clears everything
 * and then either replays or goes on to what was waiting. battle_ is null while no battle is on,
 * and skipping or leaving then does nothing.
 */
#include "game/features/battle/BattlePlaybackView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/boot/GamePreloader.h"
#include "game/features/battle/BattleConstants.h"
#include "game/features/battle/BattleController.h"
#include "game/features/battle/BattleMessages.h"
#include "game/features/battle/BattleSceneView.h"
#include "game/features/boss/WorldBossController.h"
#include "game/features/camp/CampBattleController.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/story/StoryScriptController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/time/Tween.h"

BattlePlaybackView::BattlePlaybackView() : scene_(make<BattleSceneView>()) {
    scene_->skipHandler = {this, &BattlePlaybackView::skipBattle};
    NotificationBus::subscribeNotification(NotificationIds::EXIT_BATTLE, {this, &BattlePlaybackView::exitBattle});
}

void BattlePlaybackView::beginBattle(const Ref<BattleReportParser>& report) {
    // The end of the former battle is reported only when its id differs from the new one, so
    // playing the same report again sends nothing here.
    if (const Ref<Battle> former = std::exchange(battle_, nullptr))
        if (const std::string id = former->report->result.id; !id.empty() && id != report->result.id)
            BattleMessages::CG_BATTLE_PLAY_FINISH(id); // the server may wait for its end
    views().changeScene(scene_);
    scene_->open(*report, {this, &BattlePlaybackView::startBattle});
    // startBattle() relies on battle_, so it has to be set by the time the scene calls back.
    battle_ = make<Battle>(report, *scene_);
    if (report->isWatchedAgain) {
        scene_->showExitButton();
        scene_->setSkipMode(BattleConstants::SKIP_NORIGHT);
    } else if (report->allowSkip && report->skippable()) {
        scene_->setSkipMode(BattleConstants::SKIP_RIGHT);
    }
}

void BattlePlaybackView::startBattle() {
    views().mainHud().attachChatBox(*scene_->frontLayer);
    battle_->start({this, &BattlePlaybackView::endBattle});
}

void BattlePlaybackView::skipBattle() {
    if (battle_)
        battle_->skip();
}

void BattlePlaybackView::endBattle() {
    scene_->setSkipMode(BattleConstants::SKIP_NO);
    const auto showResult = [this] { scene_->showResult(*battle_->report); };
    Tween::call(BattleConstants::END_TIME, {battle_.get(), showResult}); // not after the next one has begun
}

void BattlePlaybackView::exitBattle(const Notification& wish) {
    if (!battle_)
        return;
    // A copy, because clear() lets go of the battle while its result is still needed below.
    const BattleResultData result = battle_->report->result;
    const bool again = wish.body.toInt() == BattleConstants::REPLAY_BTN;
    clear();
    if (!result.id.empty() && !again)
        BattleMessages::CG_BATTLE_PLAY_FINISH(result.id);
    views().leaveScene(scene_);
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE_END, result.battleType);
    controllers().camp().exitCampIfPending();
    controllers().boss().closeBossIfPending();
    // A replay returns here, so the scene's files are kept and a pending story waits until the
    // player really leaves.
    if (again)
        return controllers().battle().replay();
    GamePreloader::instance().releaseScene();
    controllers().story().playStoryIfPending();
}

void BattlePlaybackView::clear() {
    battle_ = nullptr;
    scene_->clear();
}
