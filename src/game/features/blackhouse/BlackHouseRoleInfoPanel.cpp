/*
 * Fills the player's panel and passes its effects on to the parts that play them. Spirits, dice
 * and omens are counters that the base class finds by key, so new values go through setCount. hp_
 * and omens_ are also kept as members for what only they can do, the lock and the flash. setInfo
 * sets the whole panel from a role record, and the other setters change one value.
 */
#include "game/features/blackhouse/BlackHouseRoleInfoPanel.h"

#include "game/features/blackhouse/BlackHouseBuffBar.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseHpCounter.h"
#include "game/features/blackhouse/BlackHouseOmenCounter.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

using Keys = BlackHouseConstants;

BlackHouseRoleInfoPanel::BlackHouseRoleInfoPanel()
    : BlackHouseInfoPanel("blackhouse_redbg", Keys::ROLE_DICE), hp_(make<BlackHouseHpCounter>()),
      omens_(make<BlackHouseOmenCounter>()), buffs_(make<BlackHouseBuffBar>()) {
    addCounter(Keys::ROLE_HP, hp_, "blackhousebaseinfo_hpArea");
    addLabel("blackhousebaseinfo_txt3");
    addCounter(Keys::ROLE_OMEN, omens_, "blackhousebaseinfo_omenArea");
    buffs_->setStyleName("blackhousebaseinfo_buffArea");
    add(buffs_);
}

void BlackHouseRoleInfoPanel::setInfo(const BlackHouseRoleRecord& role) {
    // The record holds no name, so it comes from the player's own properties.
    setHouseName(controllers().playerProps().playerBrief.name);
    setHp(role.hp);
    setCount(Keys::ROLE_DICE, role.diceNum);
    setOmen(role.omenNum);
    buffs_->initData(role.buffs);
}

void BlackHouseRoleInfoPanel::setHp(int hp) {
    setCount(Keys::ROLE_HP, hp);
}

void BlackHouseRoleInfoPanel::setOmen(int omens) {
    setCount(Keys::ROLE_OMEN, omens);
}

void BlackHouseRoleInfoPanel::lockAddHp(bool locked) {
    hp_->setLockAddHp(locked);
}

void BlackHouseRoleInfoPanel::flashOmen(const Callback<void()>& done) {
    omens_->flashOmen(done);
}

Point BlackHouseRoleInfoPanel::getOmenPoint() const {
    return omens_->toStage({});
}

void BlackHouseRoleInfoPanel::addBuff(const BlackHouseCardRecord& card, Point from, const Callback<void()>& done) {
    buffs_->addBuff(card, from, done);
}

void BlackHouseRoleInfoPanel::settle() {
    // Ends what is still pending in all three places: announced values, the omen flash and the
    // flights of buffs. A caller that waited for a done has to go on by itself.
    showAnnounced();
    omens_->stopFlash();
    buffs_->land();
}
