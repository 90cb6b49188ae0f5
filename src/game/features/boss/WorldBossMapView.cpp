/*
 * Turns the server's news and the player's taps into calls on one scene view, which is made at the
 * first entry and used again later. enterScene has to come first: it fills the buildings and the
 * hero's starting place, on which setBossInfo depends. Once setBossInfo has stored a boss, hasBoss
 * lets the later news through to the scene. Taps are checked against the scene's state, then sent
 * as requests whose results come back as news. Leaving is asked of the server, and onGone resets
 * the state for the next visit.
 */
#include "game/features/boss/WorldBossMapView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/features/boss/BossInspireTypes.h"
#include "game/features/boss/WorldBossMessages.h"
#include "game/features/boss/WorldBossSceneView.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/formation/DeployPanel.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/features/scene/SceneInfoData.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

constexpr int MOST_HEARTEN = 100; // percent
constexpr double PATIENCE = 5;    // seconds for the server to let the player go
constexpr int CHOICES = 10;       // places that are tried for another player
constexpr double ALL_HITS = 5;    // seconds in which the hits of one message are shown

bool contains(const std::vector<int>& buildings, int id) {
    return std::ranges::find(buildings, id) != buildings.end();
}

} // namespace

WorldBossMapView::WorldBossMapView() = default;
WorldBossMapView::~WorldBossMapView() = default;

// ---- In and out

void WorldBossMapView::makeScene() {
    // The callbacks are bound only here, as the scene is kept between visits. The exit button and
    // the end of the boss's time lead to the same request to leave.
    scene_ = make<WorldBossSceneView>();
    scene_->ground->buildingCallBack = {this, &WorldBossMapView::onBuilding};
    scene_->ground->bossCallBack = {this, &WorldBossMapView::attack};
    scene_->inspireCallBack = {this, &WorldBossMapView::inspire};
    scene_->exitCallBack = {this, &WorldBossMapView::askToLeave};
    scene_->timeOverCallBack = {this, &WorldBossMapView::askToLeave};
    scene_->goneCallBack = {this, &WorldBossMapView::onGone};
}

// The buildings are set before the scene is opened, and setBossInfo looks them up by id
// afterwards. The default building becomes the hero's place.
void WorldBossMapView::enterScene(const SceneInfoData& scene) {
    controllers().practice().stopPractice();
    if (!scene_)
        makeScene();
    scene_->ground->setBuildings(scene.buildings);
    buildingId_ = scene.defaultBuildingId;
    // A second scene message while the scene is open renews the buildings but does not change the
    // scene again.
    if (!std::exchange(isOpen_, true))
        views().changeScene(scene_);
}

// The server closes the scene. When it does not answer, the scene closes all the same.
void WorldBossMapView::askToLeave() {
    // The scene reports the end of time anew each second, so without this check each report would
    // send another request and start the wait from the beginning.
    if (leaving_.running())
        return;
    WorldBossMessages::CG_QUIT_BOSS_ACT();
    leaving_ = Tween::call(PATIENCE, {this, &WorldBossMapView::close});
}

void WorldBossMapView::close() {
    if (isOpen_)
        views().leaveScene(scene_);
}

// The boss would walk on at the start screen, and the wait for the server's goodbye would end there.
void WorldBossMapView::clear() {
    if (scene_)
        scene_->clear();
}

// Stopping the wait keeps a late close from shutting a scene that has been entered again in the
// meantime. An empty boss_ has endTime 0, which makes hasBoss false. The rebirth numbers and the
// count of failed wines stay as they are.
void WorldBossMapView::onGone() {
    leaving_.stop();
    isOpen_ = false;
    boss_ = {};
    speeches_ = 0;
}

// ---- What the server says

bool WorldBossMapView::setBossInfo(const WorldBossInfoRecord& boss, const BossRankRecord& own) {
    if (!isOpen_)
        return false;
    // The front of the list may only be read when the list has an entry.
    const SceneBuildingRecord* home =
        boss.bossBuildingIds.empty() ? nullptr : scene_->ground->getBuilding(boss.bossBuildingIds.front());
    const SceneBuildingRecord* start = scene_->ground->getBuilding(buildingId_);
    // Both places are checked before anything changes, so a refusal leaves the former state
    // untouched.
    if (!home || !start)
        return false;
    // Stored only after the checks above: setBossBody relies on bossBuildingIds having a first
    // entry whenever hasBoss is true. updateCd at the end also needs it, since it does nothing
    // without a boss.
    boss_ = boss;
    scene_->setRebirthInfo(rebirthTimes_, rebirthCost_);
    // Has to come before setOwnDamage, because the scene keeps the boss's full hit points here and
    // passes them on with each damage.
    scene_->setBossInfo(boss);
    scene_->ground->showBoss(boss.name, boss.body, {double(home->x), double(home->y)});
    scene_->ground->loadHero(controllers().pet().getBodyImage(), own.name);
    scene_->ground->placeHero(*start);
    scene_->setOwnDamage(own.totalDamage);
    heartenValue_ = own.heartenPercent;
    scene_->setHeartenValue(heartenValue_);
    updateCd(controllers().cd().getCdRecord(CdQueueTypes::BOSS, 1));
    return true;
}

void WorldBossMapView::setMyDamage(int totalDamage) {
    if (hasBoss())
        scene_->setOwnDamage(totalDamage);
}

void WorldBossMapView::setBossBody(const std::string& body) {
    // Changes the figure only: name and home come from the stored boss, and boss_.body keeps its
    // former value.
    const SceneBuildingRecord* home = hasBoss() ? scene_->ground->getBuilding(boss_.bossBuildingIds.front()) : nullptr;
    if (home)
        scene_->ground->showBoss(boss_.name, body, {double(home->x), double(home->y)});
}

// The hits are played only while the scene is seen, but the hit points are updated in either case,
// so they are right when the player returns.
void WorldBossMapView::showBossDamage(int currentHp, const std::vector<BossPlayerDamageRecord>& hits) {
    if (!hasBoss())
        return;
    if (scene_->isSeen()) {
        // The pause between hits shrinks as their number grows, within 0.1 to 1 second. 3 hits
        // would give 1.67 and get 1.0, 20 hits get 0.25, and 100 hits would give 0.05 and get 0.1,
        // which makes 10 seconds in all.
        const double step = std::clamp(ALL_HITS / double(std::max<size_t>(hits.size(), 1)), 0.1, 1.0);
        double delay = 0;
        for (const BossPlayerDamageRecord& hit : hits) {
            // The damage appears when the attacker reaches the boss. With a step of 1, the second
            // hit starts at 1, and a run of 0.5 seconds shows its number at 1.5. An attacker
            // without a figure adds 0.
            scene_->playHit(hit.hitDamage, delay + scene_->ground->strike(hit.playerId, delay), step);
            delay += step;
        }
    }
    scene_->updateHp(currentHp);
}

void WorldBossMapView::setRankList(const std::vector<BossRankRecord>& ranking) {
    if (hasBoss())
        scene_->setRankList(ranking);
}

void WorldBossMapView::updateScenePlayers(const std::vector<BossScenePlayerRecord>& players) {
    if (!hasBoss())
        return;
    for (const BossScenePlayerRecord& player : players)
        if (player.status == BossListChangeTypes::ADD)
            addPlayer(player);
        else
            scene_->ground->removePlayer(player.playerId);
}

// Chance chooses some places at the buildings. The player gets the one with most room around it.
void WorldBossMapView::addPlayer(const BossScenePlayerRecord& player) {
    // The player's own id is looked for here because the hero has a figure of his own, made by
    // loadHero.
    if (Long64::compare(player.playerId, controllers().playerProps().playerBrief.roleId))
        return;
    Point best;
    // Starts below any distance, so the first place found is taken even when its room is 0. A
    // value still below 0 after the loop means that no place was found.
    double room = -1;
    for (int i = 0; i < CHOICES && !boss_.standBuildingIds.empty(); ++i) {
        const int chosen = randomInt(0, int(boss_.standBuildingIds.size()) - 1);
        const SceneBuildingRecord* building = scene_->ground->getBuilding(boss_.standBuildingIds[size_t(chosen)]);
        if (!building)
            continue;
        // Shifts the place by 10 to 49 towards smaller x and y, so that players at one building do
        // not all stand on one spot.
        const Point place{double(building->x - randomInt(10, 49)), double(building->y - randomInt(10, 49))};
        // Equal room keeps the earlier place: of 0, 35, 20 and 35 the second is chosen.
        if (const double there = scene_->ground->roomAt(place); there > room) {
            room = there;
            best = place;
        }
    }
    // Without standing places, or when none of the chosen ids is in the scene, the player gets no
    // figure.
    if (room >= 0)
        scene_->ground->addPlayer(player.playerId, player.name, player.bodyRes, best);
}

void WorldBossMapView::heartenSucceeded(int percent) {
    // A success may answer a wine while no speech is open, so the count is held at 0. It is kept
    // up even when no boss is shown.
    speeches_ = std::max(speeches_ - 1, 0);
    if (!hasBoss())
        return;
    heartenValue_ = percent;
    scene_->showHeartenSuccess();
    scene_->setHeartenValue(percent);
}

// The server says the same of speeches and of wine.
void WorldBossMapView::heartenFailed() {
    // A failure is put down to an open speech first. With one speech open, the first failure
    // brings speeches_ to 0 and a second one raises failedWines_.
    if (speeches_ > 0)
        --speeches_;
    else
        ++failedWines_;
    if (hasBoss())
        scene_->showHeartenFail();
}

// The numbers are kept even when no boss is shown yet; setBossInfo hands them to the scene later.
void WorldBossMapView::setRebirthInfo(int times, int cost) {
    rebirthTimes_ = times;
    rebirthCost_ = cost;
    if (hasBoss())
        scene_->setRebirthInfo(times, cost);
}

void WorldBossMapView::updateCd(const Ref<CdRecord>& record) {
    if (hasBoss())
        scene_->updateCd(record);
}

// ---- What the player wants

void WorldBossMapView::onBuilding(const SceneBuildingRecord& building) {
    // A tap on the hero's own building, during a run or while the player may not act does nothing.
    // A building in neither list is ignored, and one in both counts as a standing place.
    const int id = building.id;
    if (id == buildingId_ || !scene_->canAct() || scene_->ground->heroRuns())
        return;
    if (contains(boss_.standBuildingIds, id)) {
        controllers().practice().stopPractice();
        scene_->ground->moveHero(building);
        // Set as soon as the run starts, so it names the goal and not the place the hero is
        // passing.
        buildingId_ = id;
    } else if (contains(boss_.bossBuildingIds, id)) {
        attack();
    }
}

// Checks again whether the player can act, because a tap on the boss comes here directly, without
// onBuilding.
void WorldBossMapView::attack() {
    if (!scene_->canAct() || scene_->ground->heroRuns())
        return;
    controllers().practice().stopPractice();
    // The request is sent only when the ground calls back after the hero's run, not at the tap.
    scene_->ground->attack(&WorldBossMessages::CG_ATTACK_BOSS);
}

// A speech is sent at once and counted as open, so that its answer can be told from that of a
// wine. Wine and rebirth go through a price question first, and an unknown kind does nothing.
void WorldBossMapView::inspire(int kind) {
    switch (kind) {
    case BossInspireTypes::BOSSINSPIRE_EXPERIENCE:
        if (heartenValue_ >= MOST_HEARTEN)
            return FloatingNotice::showFailTip(ResourceStore::getLang("BossHeartMax"));
        ++speeches_; // they are made one after the other
        return WorldBossMessages::CG_BOSS_HEARTEN(kind);
    case BossInspireTypes::BOSSINSPIRE_INGOT:
        return PriceQuestion::ask(*scene_, {this, &WorldBossMapView::wine});
    case BossInspireTypes::BOSSINSPIRE_REBIRTH:
        return PriceQuestion::ask(*scene_, {this, &WorldBossMapView::rebirth});
    case BossInspireTypes::BOSSINSPIRE_DEPLOY:
        return views().deploy().toggle();
    }
}

// At 100 percent or more there is nothing to buy, and the offer carries only the reason.
Offer WorldBossMapView::wine() const {
    if (heartenValue_ >= MOST_HEARTEN)
        return Offer::none(ResourceStore::getLang("BossHeartMax"));
    return {.question = ResourceStore::getLang("BossHeart"),
            .pay = [] { WorldBossMessages::CG_BOSS_HEARTEN(BossInspireTypes::BOSSINSPIRE_INGOT); },
            .subject = {failedWines_}, // they may have cost nothing
            .neverAskKey = LocalSettingKeys::BOSSINSPIRE};
}

Offer WorldBossMapView::rebirth() const {
    // 0 is also the value before the server has sent any rebirth numbers, so no question is asked
    // until then.
    if (rebirthTimes_ == 0)
        return Offer::none();
    return {.question = ResourceStore::getLang("BossRebirthHeart", {rebirthCost_}),
            .pay = &WorldBossMessages::CG_BOSS_REVIVE};
}
