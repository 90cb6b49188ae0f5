#pragma once

struct BattleForceMessages {
    static void CG_HUMAN_BATTLEFORCE_INFO(); // the answer opens the battle-power guide
};
