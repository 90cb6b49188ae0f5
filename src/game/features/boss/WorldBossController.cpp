#include "game/features/boss/WorldBossController.h"

#include "core/config/SceneTypeIds.h"
#include "core/net/ServerClock.h"
#include "game/features/boss/WorldBossMapView.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/scene/SceneInfoData.h"
#include "game/frame/ViewManager.h"

namespace {

WorldBossMapView& view() {
    return views().boss();
}

} // namespace

void WorldBossController::onBossSceneInfo(const Ref<SceneInfoData>& scene,
                                          const std::vector<SceneObjectPropsRecord>& objects) {
    scene->setLooks(objects);
    if (!view().isOpen())
        exitPending_ = false; // that was the last boss
    view().enterScene(*scene);
}

void WorldBossController::onBossInfo(const WorldBossInfoRecord& boss, const BossRankRecord& own,
                                     const std::vector<BossRankRecord>& ranking,
                                     const std::vector<BossScenePlayerRecord>& players) {
    if (boss.endTime < ServerClock::getServerNowSec() || !view().setBossInfo(boss, own))
        return;
    view().setRankList(ranking);
    view().updateScenePlayers(players);
}

void WorldBossController::onMyDamage(int totalDamage) {
    view().setMyDamage(totalDamage);
}

void WorldBossController::onBossBody(const std::string& body) {
    view().setBossBody(body);
}

void WorldBossController::onBossDamage(int currentHp, const std::vector<BossPlayerDamageRecord>& hits) {
    view().showBossDamage(currentHp, hits);
}

void WorldBossController::onRankList(const std::vector<BossRankRecord>& ranking) {
    view().setRankList(ranking);
}

void WorldBossController::onScenePlayers(const std::vector<BossScenePlayerRecord>& players) {
    view().updateScenePlayers(players);
}

void WorldBossController::onBossHeartenSuccess(int percent) {
    view().heartenSucceeded(percent);
}

void WorldBossController::onBossHeartenFail() {
    view().heartenFailed();
}

void WorldBossController::onRebirthInfo(int times, int cost) {
    view().setRebirthInfo(times, cost);
}

void WorldBossController::onBossActEnd() {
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
        view().close();
}

void WorldBossController::closeBossIfPending() {
    if (std::exchange(exitPending_, false))
        view().close();
}
