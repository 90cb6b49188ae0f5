#pragma once
#include "runtime/base/Bytes.h"

#include <string>
#include <vector>

// One of the day's quests.
struct DailyQuestTargetRecord {
    int subType = 0;  // its kind, of DailyQuestConstants
    int progress = 0; // how often it has been done; it has to be as often as there are stars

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

// The daily quests as the server last said. All share their stars: these set the reward, and how often each has to be
// done.
struct DailyQuestInfo {
    int chooseType = 0; // the kind of the accepted one
    int star = 0;
    int lilianBonus = 0; // experience
    DailyQuestRewardRecord extraItem;
    std::vector<DailyQuestTargetRecord> questList;
    int weeklyMaxStar = 0;                // of senior quests
    DailyQuestRewardRecord shenBingBonus; // the same
};
