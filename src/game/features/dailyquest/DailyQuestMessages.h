#pragma once

struct DailyQuestMessages {
    static void CG_USE_CR_DETAIL();      // what a coin rune costs and gives now
    static void CG_TOP_BONUS(int index); // a gift for the time offline
};
