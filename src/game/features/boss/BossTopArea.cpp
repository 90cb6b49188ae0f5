/*
 * Shows the boss's head, name, life and remaining time. The life bar has two sources: updateHp()
 * sets a known value, while playHit() takes each hit off the last one, so the next updateHp()
 * replaces whatever the hits have added up to.
 */
#include "game/features/boss/BossTopArea.h"

#include "core/config/FontSizes.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/ProgressBar.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/battle/BattleDamageNumber.h"

#include <algorithm>

namespace {

constexpr double LAST_HIT = 80; // from the bar's right end
constexpr double IN_BAR = 10;   // where a number begins to rise
constexpr double FADE = 0.2;

} // namespace

BossTopArea::BossTopArea()
    : head_(make<LoadImage>()), name_(make<BaseTextField>()), time_(make<BaseTextField>()),
      hp_(make<ProgressBar>("bossbar.hp", true, FontSizes::FONT_SIZE_SMALLL)),
      barWidth_(ResourceStore::getStyle("bossbar.hp").w) {
    add(SkinResources::getRectShape("component_tip_tipbg", "boss_topbg"));
    head_->setStyleName("bossHeadImg");
    add(head_);
    add(make<SkinBitmap>("component_grid_border88", "boss_headbg"));
    name_->setStyleName("bossName");
    add(name_);
    time_->setStyleName("boss_stopTime");
    add(time_);
    add(hp_);
    add(hits_);
}

void BossTopArea::setBoss(const WorldBossInfoRecord& boss) {
    head_->load(ResourcePaths::getNpcSmallHeadIcon(boss.head));
    name_->fitText(ResourceStore::getLang("boss_name", {boss.level, boss.name}), barWidth_);
    // Must come before updateHp(), which hands the maximum to the bar.
    maxHp_ = boss.maxHp;
    updateHp(boss.curHp);
}

void BossTopArea::updateHp(int currentHp) {
    lastHp_ = currentHp;
    hp_->setData(currentHp, maxHp_);
}

void BossTopArea::playHit(int damage, double delay, double riseTime) {
    // Negative damage leaves the bar as it is, and life stops at zero.
    updateHp(std::max(lastHp_ - std::max(damage, 0), 0));
    // The maximum is 0 until setBoss() has been called, hence the guard against dividing by it.
    const double part = maxHp_ > 0 ? double(lastHp_) / maxHp_ : 0;
    // The number rises where the bar now ends, but its left edge stays 80 short of the right end.
    // On a bar 400 wide, half life gives 200 and full life 320; the number is then placed 40
    // further right.
    const double x = std::max(std::min(barWidth_ * part, barWidth_ - LAST_HIT), 0.0);
    BattleDamageNumber::play(*hits_, -damage, {hp_->x() + x + LAST_HIT / 2, hp_->y() + IN_BAR},
                             BattleDamageNumber::BOSS, {delay, riseTime, FADE});
}

void BossTopArea::setTimeLeft(const std::string& time) {
    time_->fitText(time.empty() ? "" : ResourceStore::getLang("BossStop", {time}));
}
