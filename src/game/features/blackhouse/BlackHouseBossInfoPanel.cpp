/*
 * Gives the opponent's panel its two counters, dice through the base constructor and hit points
 * through `addCounter`. Each is known by its key in BlackHouseConstants, and `setInfo` fills them
 * by the same keys.
 */
#include "game/features/blackhouse/BlackHouseBossInfoPanel.h"

#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseCounter.h"
#include "game/features/blackhouse/BlackHouseRecords.h"

using Keys = BlackHouseConstants;

BlackHouseBossInfoPanel::BlackHouseBossInfoPanel() : BlackHouseInfoPanel("blackhouse_bluebg", Keys::BOSS_DICE) {
    const auto hp = make<BlackHouseCounter>("blackhouse_greenhp", Point{20, 0});
    addCounter(Keys::BOSS_HP, hp, "blackhousebaseinfo_hpArea");
}

void BlackHouseBossInfoPanel::setInfo(const BlackHouseBossRecord& boss) {
    setHouseName(boss.name);
    setCount(Keys::BOSS_HP, boss.hp);
    setCount(Keys::BOSS_DICE, boss.diceNum);
}
