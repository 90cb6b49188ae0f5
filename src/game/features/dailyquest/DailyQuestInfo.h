#pragma once
#include "runtime/base/Bytes.h"

#include <string>
#include <vector>

// One of the day's quests.
struct DailyQuestTargetRecord {
    int subType = 0;  // the kind: ARENA to TRAIN of DailyQuestConstants
    int progress = 0; // how often the player has done it; the number of stars is enough

    static DailyQuestTargetRecord read(ByteReader& body);
};

// What a quest brings besides experience. Without a count there is nothing.
struct DailyQuestRewardRecord {
    std::string name;
    int count = 0;
    int color = 0; // the grade of quality, for QualityColors

    static DailyQuestRewardRecord read(ByteReader& body);
};

// A piece of a divine weapon that the player may choose.
struct DailyQuestItemRecord {
    int itemTmplId = 0;
    std::string itemName;
    int color = 0;

    static DailyQuestItemRecord read(ByteReader& body);
};

// The price of other stars for senior quests. The first one is for one star of the week, and so on.
struct DailyQuestStateRecord {
    int id = 0;    // without a use
    int value = 0; // in gold

    static DailyQuestStateRecord read(ByteReader& body);
};

// A button for a gift that the player gets for his time offline.
struct DailyQuestTipRecord {
    int bonusKind = 0;
    std::string desc;

    static DailyQuestTipRecord read(ByteReader& body);
};

// The daily quests as the server last said. All of them have the same number of stars, which sets the reward and how
// often each has to be done.
struct DailyQuestInfo {
    int chooseType = 0; // the kind of the accepted quest
    int star = 0;
    int lilianBonus = 0; // experience
    DailyQuestRewardRecord extraItem;
    std::vector<DailyQuestTargetRecord> questList;
    int weeklyMaxStar = 0;                // of senior quests: the most stars of this week
    DailyQuestRewardRecord shenBingBonus; // of senior quests: a piece of a divine weapon
};
