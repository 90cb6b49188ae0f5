#pragma once

// The numbers in the messages about daily quests, and the prices.
struct DailyQuestConstants {
    // The kinds of quests.
    static constexpr int ARENA = 1;
    static constexpr int RAID = 2;
    static constexpr int ENHANCE = 3;
    static constexpr int HUNTFATE = 4;
    static constexpr int CONSUMEYUANBAO = 5;
    static constexpr int TRAIN = 6;
    static constexpr int DROP_QUEST = -1;     // for CG_DQ_ACCEPT: gives up the accepted quest
    static constexpr int NO_CHOOSE_TYPE = -1; // no quest is accepted

    static constexpr int MAX_STAR = 5;
    static constexpr int WEEK_MAX_STAR = 10; // of senior quests, also over a week

    // Prices in gold.
    static constexpr int REFRESH_YB = 10;
    static constexpr int QUICK_FINISH_YB = 20;

    static constexpr int STATUS_UN_ACCEPT = 0;
    static constexpr int STATUS_ING = 1;
    static constexpr int STATUS_FINISH = 2; // can be handed in

    // For CG_DQ_FINISH2.
    static constexpr int FINISH_NORMAL = 0;
    static constexpr int FINISH_QUICK = 1; // at once, for gold
};
