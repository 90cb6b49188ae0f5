/*
 * Draws the boss scene and keeps its clock. From show to leave a tick runs with the frames and
 * renews the wait, the countdown and the time left once a second. setBossInfo has to come before
 * damage and rankings, which are passed on together with its maxHp_. An endTime_ of 0 stands for
 * no boss: the times rest and canAct refuses.
 */
#include "game/features/boss/WorldBossSceneView.h"

#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"
#include "game/features/boss/BossActionRow.h"
#include "game/features/boss/BossCdQueueItem.h"
#include "game/features/boss/BossDamageBoard.h"
#include "game/features/boss/BossDamageDetailView.h"
#include "game/features/boss/BossTopArea.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr double ACTIONS_HEIGHT = 112;
constexpr Point WAIT_PLACE{20, 140}; // from the lower left corner
constexpr double GREY = -150;        // saturation when the wait begins; from -100 on the scene is quite grey

} // namespace

WorldBossSceneView::WorldBossSceneView()
    : topArea_(make<BossTopArea>()), actions_(make<BossActionRow>()), board_(make<BossDamageBoard>()),
      detail_(make<BossDamageDetailView>()), wait_(make<BossCdQueueItem>()), countdownText_(make<BaseTextField>()) {
    id = SceneTypeIds::BOSS;
    layerType = SceneTypeIds::MIDDLE;
    // Takes the index of itemLayer, which puts the ground directly beneath it.
    addAt(ground, indexOf(itemLayer));

    topArea_->setPosition((StageLayers::WIN_WIDTH - ResourceStore::getStyle("boss_topbg").w) / 2.0,
                          ResourceStore::getStyle("bossTopArea").y);
    frontLayer->add(topArea_);
    actions_->setY(StageLayers::WIN_HEIGHT - ACTIONS_HEIGHT);
    // The callback is looked up when a button is pressed, as the owner sets it only after this
    // constructor has run. The exit button works the same way.
    actions_->inspireCallBack = {this, [this](int kind) { inspireCallBack(kind); }};
    // The button in the row ends the wait just as a click on the wait itself does.
    actions_->endWaitCallBack = {wait_, &BossCdQueueItem::onClick};
    frontLayer->add(actions_);
    wait_->setPosition(WAIT_PLACE.x, StageLayers::WIN_HEIGHT - WAIT_PLACE.y);
    wait_->confirmKey = LocalSettingKeys::BOSSREBIRTH;
    wait_->setVisible(false);
    frontLayer->add(wait_);
    addBoards();

    countdown_->add(make<StyledLabel>("boss_countdown", "bossCountdown"));
    countdownText_->setStyleName("bossCountdownTxt");
    countdown_->add(countdownText_);
    countdown_->setX((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0);
    countdown_->setVisible(false);
    frontLayer->add(countdown_);
    addExitButton({this, [this] { exitCallBack(); }});
}

void WorldBossSceneView::addBoards() {
    const StyleRecord size = ResourceStore::getStyle("boss_damagebg");
    board_->setPosition(StageLayers::WIN_WIDTH - size.w, StageLayers::WIN_HEIGHT - size.h);
    board_->detailCallBack = {this, [this] { showDetail(true); }};
    board_->setVisible(false); // before there is a ranking
    frontLayer->add(board_);
    // The detail view is not added to a layer here; showDetail does that when it is wanted.
    detail_->returnCallBack = {this, [this] { showDetail(false); }};
}

// The money bar is hidden while the details are open. Calling this with false while they are
// closed raises the bar as well, which show does at each entry.
void WorldBossSceneView::showDetail(bool show) {
    if (show) {
        views().mainHud().hideMoneyBar();
        frontLayer->add(detail_);
    } else {
        views().mainHud().raiseMoneyBar();
        detail_->removeFromParent();
    }
}

// ---- On and off the screen

void WorldBossSceneView::show() {
    loadBackground(ResourcePaths::BOSS_BG);
    showDetail(false);
    isSeen_ = true;
    ground->resume();
    // No server time equals -1, so the first tick does its work at once instead of waiting for the
    // next second.
    lastSecond_ = -1;
    NotificationBus::addToFrameProcessList({this, &WorldBossSceneView::tick});
}

void WorldBossSceneView::leave() {
    // Must name the same object and method as in show, or the tick would go on.
    NotificationBus::removeFromFrameProcessList({this, &WorldBossSceneView::tick});
    isSeen_ = false;
    ground->halt();
}

void WorldBossSceneView::clear() {
    // A scene that is not seen has already left the frame list and halted its ground.
    if (isSeen_)
        leave();
    ground->clear();
    detail_->removeFromParent();
    board_->setVisible(false);
    countdown_->setVisible(false);
    actions_->setRebirthInfo(0, 0);
    // Goes through showCd too, so the buttons and the colours follow the emptied wait.
    updateCd(nullptr);
    endTime_ = 0;
    SceneBackground::clear();
}

void WorldBossSceneView::tick() {
    const int now = ServerClock::getServerNowSec();
    // Stores the new second and compares the former one, so all further frames of the same second
    // end here.
    if (std::exchange(lastSecond_, now) == now)
        return;
    // Comes before the check for a boss, because the wait is kept up to date without one too.
    showCd();
    if (endTime_ == 0)
        return;
    showTimes(now);
    // Called again each second until the scene is left or cleared; the owner has to bear the
    // repeats.
    if (now >= endTime_)
        timeOverCallBack();
}

// Shows either the time until the start or the time until the end. With start 100 and end 400,
// second 90 counts down 10, second 150 shows 250 left in the top area, and from 400 on both are
// gone.
void WorldBossSceneView::showTimes(int now) {
    const auto left = [now](int time) { return StringUtil::secondToString2((time - now) * 1000.0); };
    const bool waits = now < startTime_;
    countdown_->setVisible(waits);
    if (waits)
        countdownText_->fitText(left(startTime_));
    topArea_->setTimeLeft(waits || now >= endTime_ ? "" : left(endTime_));
}

// ---- The boss

void WorldBossSceneView::setBossInfo(const WorldBossInfoRecord& boss) {
    maxHp_ = boss.maxHp;
    startTime_ = boss.startTime;
    endTime_ = boss.endTime;
    topArea_->setBoss(boss);
    // Shows the times at once, without waiting for the next second.
    showTimes(ServerClock::getServerNowSec());
}

void WorldBossSceneView::updateHp(int currentHp) {
    topArea_->updateHp(currentHp);
}

void WorldBossSceneView::playHit(int damage, double delay, double riseTime) {
    topArea_->playHit(damage, delay, riseTime);
}

void WorldBossSceneView::setOwnDamage(int damage) {
    board_->setOwnDamage(damage, maxHp_);
    detail_->setOwnDamage(damage, maxHp_);
}

void WorldBossSceneView::setRankList(const std::vector<BossRankRecord>& ranking) {
    board_->setRanking(ranking, maxHp_);
    detail_->setRanking(ranking, maxHp_);
    // The board stays hidden until the first ranking has come, and clear hides it again.
    board_->setVisible(true);
}

// ---- What the player can do

void WorldBossSceneView::setHeartenValue(int percent) {
    actions_->setHeartenValue(percent);
}

void WorldBossSceneView::showHeartenSuccess() {
    actions_->showHeartenSuccess();
}

void WorldBossSceneView::showHeartenFail() {
    actions_->showHeartenFail();
}

void WorldBossSceneView::setRebirthInfo(int times, int cost) {
    actions_->setRebirthInfo(times, cost);
}

void WorldBossSceneView::updateCd(const Ref<CdRecord>& record) {
    wait_->setData(record);
    // Brings the display in line at once, even when the tick is not running.
    showCd();
}

void WorldBossSceneView::showCd() {
    const bool cooling = wait_->isCooling();
    if (cooling)
        wait_->updateCountdown();
    wait_->setVisible(cooling);
    actions_->setCooling(cooling);
    // The colour returns as the wait runs out. Of 60 seconds, 60 left give -150, 40 left give -100
    // and 20 left give -50, so the first third stays quite grey. The lower bound of 1 avoids a
    // division by 0.
    const double colour = cooling ? GREY * wait_->secondsLeft() / std::max(wait_->totalSecs(), 1) : 0;
    setMapSaturation(colour);
    ground->setHeroSaturation(colour);
}

bool WorldBossSceneView::canAct() const {
    // The player can act from the very second of startTime_ on, but not while his men rest.
    return endTime_ != 0 && startTime_ <= ServerClock::getServerNowSec() && !wait_->isCooling();
}
