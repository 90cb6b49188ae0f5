/*
 * Hands each server message about the boss to his view, mostly unchanged. Its only state is
 * exitPending_: the end of the boss and the dismissal of the player both go through close(), which
 * puts off closing the view during a battle. closeBossIfPending() makes up for it afterwards.
 */
#include "game/features/boss/WorldBossController.h"

#include "core/config/SceneTypeIds.h"
#include "core/net/ServerClock.h"
#include "game/features/boss/WorldBossMapView.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/scene/SceneInfoData.h"
#include "game/frame/ViewManager.h"

void WorldBossController::onBossSceneInfo(const Ref<SceneInfoData>& scene,
                                          const std::vector<SceneObjectPropsRecord>& objects) {
    scene->setLooks(objects);
    WorldBossMapView& view = views().boss();
    // Has to be asked before enterScene(). If the view is still open, a pending end concerns this
    // very scene and is kept.
    if (!view.isOpen())
        exitPending_ = false; // the pending end was that of the last boss
    view.enterScene(*scene);
}

void WorldBossController::onBossInfo(const WorldBossInfoRecord& boss, const BossRankRecord& own,
                                     const std::vector<BossRankRecord>& ranking,
                                     const std::vector<BossScenePlayerRecord>& players) {
    WorldBossMapView* view = views().boss.ifMade();
    // The order counts: news of a boss whose end time has passed must not reach setBossInfo(). If
    // that call returns false, the ranking and the players of the same message are dropped too.
    if (!view || boss.endTime < ServerClock::getServerNowSec() || !view->setBossInfo(boss, own))
        return;
    view->setRankList(ranking);
    view->updateScenePlayers(players);
}

void WorldBossController::onMyDamage(int totalDamage) {
    views().boss.tell(&WorldBossMapView::setMyDamage, totalDamage);
}

void WorldBossController::onBossBody(const std::string& body) {
    views().boss.tell(&WorldBossMapView::setBossBody, body);
}

void WorldBossController::onBossDamage(int currentHp, const std::vector<BossPlayerDamageRecord>& hits) {
    views().boss.tell(&WorldBossMapView::showBossDamage, currentHp, hits);
}

void WorldBossController::onRankList(const std::vector<BossRankRecord>& ranking) {
    views().boss.tell(&WorldBossMapView::setRankList, ranking);
}

void WorldBossController::onScenePlayers(const std::vector<BossScenePlayerRecord>& players) {
    views().boss.tell(&WorldBossMapView::updateScenePlayers, players);
}

void WorldBossController::onBossHeartenSuccess(int percent) {
    views().boss.tell(&WorldBossMapView::heartenSucceeded, percent);
}

void WorldBossController::onBossHeartenFail() {
    views().boss.tell(&WorldBossMapView::heartenFailed);
}

void WorldBossController::onRebirthInfo(int times, int cost) {
    views().boss().setRebirthInfo(times, cost); // it may come before the scene does
}

void WorldBossController::onBossActEnd() {
    // The highlight goes out at once, even if the view has to wait for the end of a battle.
    views().mainHud().setTopFuncHighlight(TopFunctionIds::ACTIVITY, false);
    close();
}

void WorldBossController::onBossExit() {
    close();
}

void WorldBossController::close() {
    if (views().curSceneType == SceneTypeIds::BATTLE)
        exitPending_ = true;
    else
        views().boss.close();
}

void WorldBossController::closeBossIfPending() {
    // Reads and clears the flag in one step, so a second call does not close a boss view opened
    // later.
    if (std::exchange(exitPending_, false))
        views().boss.close();
}
