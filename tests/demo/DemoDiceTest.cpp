/*
 * Fights one battle between two equal sides and gathers the kinds, statuses and buffs of its
 * actions as bits, to see that none is missing.
 */
#include "demo/server/DemoDice.h"

#include "game/features/battle/BattleRoundActionData.h"
#include "runtime/base/Numbers.h"

#include <gtest/gtest.h>

namespace {

TEST(DemoDiceTest, AGreatBattleHasEveryKindOfBlow) {
    const std::vector<DemoFighter> rebels = BattleFeature::rebels(10, 45);
    const DemoDice battle(rebels, rebels, BattleConstants::STAGE_PVE, 1);
    int kinds = 0, statuses = 0, buffs = 0;
    const auto look = [&](const Json& action) {
        buffs |= action[8].get<int>();
        statuses |= action[9].get<int>();
    };
    for (const auto& [round, actions] : battle.rounds.items())
        for (const auto& [kind, action] : actions.items()) {
            kinds |= 1 << toInt(kind);
            // A defence action is a list of hits, the other kinds are a single one.
            if (toInt(kind) != BattleRoundActionData::DEFENCE_ACTION)
                look(action);
            else
                for (const Json& hit : action)
                    look(hit);
        }
    EXPECT_EQ(kinds, 0b1111);
    // Twice a flag minus one sets that bit and all below: 8 gives 15.
    EXPECT_EQ(statuses, 2 * BattleRoundActionData::SUB_ON - 1);
    EXPECT_EQ(buffs, 2 * BattleBuffFlags::BUFF_HIDING - 1);
}

} // namespace
