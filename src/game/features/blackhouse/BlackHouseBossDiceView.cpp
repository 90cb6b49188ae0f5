/*
 * Plays a round of the fight as a chain of animations. `diceResult` stores the round and starts
 * the player's dice; the end of each animation calls `callBack` with its step, which starts the
 * next: the player's total, the ghost's dice, the ghost's total, and the meeting of both. Then
 * `updateBaseInfo` shows the new values and lets the side with fewer points play its loss before
 * the round ends. The base class supplies the dice, the flying numbers and the button, and its
 * `clear` is extended here so that a round can be broken off at any step.
 */
#include "game/features/blackhouse/BlackHouseBossDiceView.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/utils/ColorStateFilters.h"
#include "game/features/blackhouse/BlackHouseBossInfoPanel.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseRoleInfoPanel.h"
#include "game/widgets/DigitNumber.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Tween.h"

using Constants = BlackHouseConstants;

namespace {

constexpr double PANEL_FROM_RIGHT = 293;
constexpr double IN_SHADOW = 0.5;
constexpr double MEETING = 0.8; // seconds
constexpr double SELF_LOSS = 1.5, BOSS_LOSS = 2;
constexpr double LOSS_FADED = 0.5;
constexpr double SHAKE = 0.07;
constexpr int SHAKES = 20, SHAKE_REACH = 10; // an even number of shakes ends where the first one began

} // namespace

BlackHouseBossDiceView::BlackHouseBossDiceView(const Ref<BlackHouseRoleInfoPanel>& role)
    : BlackHouseDiceView(role, NotificationIds::BLACKHOUSE_BATTLEDICE), bossInfoArea_(make<BlackHouseBossInfoPanel>()),
      bossBody_(make<LoadImage>()), selfNum_(make<DigitNumber>("blackhouse_num_")),
      bossNum_(make<DigitNumber>("blackhouse_num_")),
      lossNum_(make<DigitNumber>("blackhouse_red_", DigitNumber::apart(-8))) {
    bossInfoArea_->setStyleName("blackhousebattleui_bossBaseInfoArea");
    bossInfoArea_->setX(StageLayers::WIN_WIDTH - PANEL_FROM_RIGHT);
    add(bossInfoArea_);
    // Directly above the player's figure, and so still below the numbers and dice that the base
    // class has added after it.
    addAt(bossBody_, indexOf(body) + 1);
    placeBodies();
}

void BlackHouseBossDiceView::placeBodies() {
    body->setStyleName("blackhousebattleui_body");
    bossBody_->setStyleName("blackhousebattleui_bossBody");
}

void BlackHouseBossDiceView::startBattle(const BlackHouseBossRecord& boss) {
    // This has to come first: it calls `clear`, which shows whatever was still announced from an
    // earlier fight. `setInfo` then has the last word with the values of the new ghost.
    start();
    bossInfoArea_->setInfo(boss);
    bossBody_->load(ResourcePaths::getNpcBodyHeadIcon(boss.img + "0"));
}

void BlackHouseBossDiceView::diceResult(int result, const BlackHouseBattleRoundRecord& round) {
    // Clears the previous round, which includes showing announced values. If the new ones were
    // announced before this, they would be shown before the dice have been thrown.
    startRound(result);
    // The later steps run long after this call has returned, so they read the round from this
    // member.
    round_ = round;
    roleInfoArea->announce(round.properties);
    bossInfoArea_->announce(round.properties);
    playSelfEffect();
}

void BlackHouseBossDiceView::callBack(int step) {
    // Self dice, self number, boss dice, boss number: each case starts the animation whose end
    // leads to the next one. Other steps do nothing.
    switch (step) {
    case Constants::CALLBACK_SELFDICE:
        return playSelfNum();
    case Constants::CALLBACK_SELFNUM:
        return playBossEffect();
    case Constants::CALLBACK_BOSSDICE:
        return playBossNum();
    case Constants::CALLBACK_BOSSNUM:
        return playNum();
    }
}

void BlackHouseBossDiceView::playSelfEffect() {
    setTurn(true);
    roll(round_.diceResult, roleInfoArea->diceNum(), Constants::CALLBACK_SELFDICE);
}

void BlackHouseBossDiceView::playSelfNum() {
    selfNum_->setNumber(round_.diceResult);
    // The total starts midway between the figures, where the dice are thrown, and flies to the
    // player's figure.
    fly(*selfNum_, middleTo(*bossBody_), body->position() + Point{body->width() - 100, 50},
        Constants::CALLBACK_SELFNUM);
}

void BlackHouseBossDiceView::playBossEffect() {
    setTurn(false);
    roll(round_.bossResult, bossInfoArea_->diceNum(), Constants::CALLBACK_BOSSDICE);
}

void BlackHouseBossDiceView::playBossNum() {
    bossNum_->setNumber(round_.bossResult);
    fly(*bossNum_, middleTo(*bossBody_), bossBody_->position() + Point{80, 50}, Constants::CALLBACK_BOSSNUM);
}

// Both totals meet in the middle.
void BlackHouseBossDiceView::playNum() {
    const Point middle = middleTo(*bossBody_) - Point{20, 0};
    // With the middle at 400 and a player's total 60 wide, the totals go to 380 - 30 = 350 and 380
    // + 40 + 30 = 450. The first then ends at 410, which leaves a gap of 40. Both flights last
    // equally long, so only one of them reports its end.
    const double half = selfNum_->width() / 2;
    Tween::to(selfNum_, MEETING).x(middle.x - half).y(middle.y);
    Tween::to(bossNum_, MEETING)
        .x(middle.x + 40 + half)
        .y(middle.y)
        .done({this, &BlackHouseBossDiceView::updateBaseInfo});
}

void BlackHouseBossDiceView::updateBaseInfo() {
    roleInfoArea->showAnnounced();
    bossInfoArea_->showAnnounced();
    setBusy(false);
    // 7 against 4 gives a lead of 3, and the ghost plays a loss of 3. A draw plays no loss and
    // ends the round at once.
    const int lead = round_.diceResult - round_.bossResult;
    if (lead > 0)
        playLoss(*bossBody_, lead, BOSS_LOSS);
    else if (lead < 0)
        playLoss(*body, -lead, SELF_LOSS);
    else
        endRound();
}

void BlackHouseBossDiceView::playLoss(LoadImage& loser, int loss, double seconds) {
    // 20 shakes of 0.07 seconds take 1.4 seconds, less than either loss lasts, so the figure is
    // back in its place before `endRound` comes.
    Tween::to(&loser, SHAKE).x(loser.x() + randomInt(-SHAKE_REACH, SHAKE_REACH)).yoyo(SHAKES - 1);
    lossNum_->setNumber(loss, "blackhouse_red_-");
    // The same number serves every loss, and the one before has left it half faded.
    lossNum_->setAlpha(1);
    lossNum_->setPosition(loser.x() + loser.width() / 2, loser.y() + loser.height() - 50);
    numbers->add(lossNum_);
    Tween::to(lossNum_, seconds).y(loser.y() + 50).alpha(LOSS_FADED).done({this, &BlackHouseBossDiceView::endRound});
}

void BlackHouseBossDiceView::setTurn(bool isPlayers) {
    LoadImage& thrower = isPlayers ? *body : *bossBody_;
    LoadImage& other = isPlayers ? *bossBody_ : *body;
    ColorStateFilters::setGlow(&thrower);
    thrower.setAlpha(1);
    ColorStateFilters::setGlow(&other, false);
    other.setAlpha(IN_SHADOW);
}

void BlackHouseBossDiceView::clear() {
    BlackHouseDiceView::clear();
    // A round that is broken off must not lose its values, so what is still announced is shown
    // now.
    roleInfoArea->showAnnounced();
    bossInfoArea_->showAnnounced();
    for (const Ref<LoadImage>& figure : {body, bossBody_}) {
        Tween::stopAll(figure);
        ColorStateFilters::setGlow(figure, false);
        figure->setAlpha(1);
    }
    // A shake that was stopped halfway leaves its figure beside its place. The styles are
    // therefore set again, after the tweens have been stopped.
    placeBodies();
}
