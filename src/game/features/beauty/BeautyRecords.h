#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Bytes.h"

#include <string>
#include <vector>

// A beauty, the same for every player. All other records name her by her id.
struct BeautyRecord {
    int beautyId = 0;
    std::string name;
    std::string head;      // the name of its picture
    std::string body;      // the name of the animation that shows her
    int rewardType = 0;    // what a gift to her brings: BeautyConstants::TYPE_COIN ...
    int touchTimesMax = 0; // gifts that can be made in a day
    int touchCountMax = 0; // gifts that can be made in all
    int touchGain = 0;     // coins or stamina for the first gift
    int touchTipValue = 0; // the last number in the explanation of gifts
    int needCoin = 0;      // these are what the player must have before she comes along; 0: nothing
    int needYuanbao = 0;
    int needPlayerLevel = 0;
    int needPrestige = 0;
    int needBeautyId = 0;               // another beauty who has to be with the player already
    int color = 0;                      // a grade of QualityColors
    std::vector<std::string> needItems; // each "kind=name=amount"
    std::vector<PropertyPair> propList; // what she gives the hero

    static BeautyRecord read(ByteReader& body);
};

// A beauty who has come along.
struct BeautyStateRecord {
    int beautyId = 0;
    int status = 0;     // BeautyConstants::STATE_BE_WITH, STATE_RELAX
    int touchCount = 0; // gifts made so far
    int touchTimes = 0; // gifts made today

    static BeautyStateRecord read(ByteReader& body);
};

// How far the player is with the condition that wins a beauty.
struct BeautyResultRecord {
    int beautyId = 0;
    int result = 0;

    static BeautyResultRecord read(ByteReader& body);
};

// A condition that wins a beauty.
struct BeautySignRecord {
    int beautyId = 0;
    int extraType = 0; // BeautyConstants::EXTRA_RECHARGE ...
    int needValue = 0; // the condition is met by this result
    std::string actText;

    static BeautySignRecord read(ByteReader& body);
};

// How far the player is with one of the four beauties who are won by visits.
struct BeautyActionResultRecord {
    int beautyId = 0;
    int result = 0;
    std::vector<PropertyPair> propList; // BEAUTY_GOT_BONUS: the prize has been taken

    static BeautyActionResultRecord read(ByteReader& body);
};

struct BeautySkillRecord {
    int skillId = 0;
    std::string skillIcon; // the name of an item's picture
    int skillType = 0;     // BeautyConstants::SKILLTYPE_MAKE ...
    std::string skillName;
    std::string skillDesc;
    int useCount = 0;     // how often the skill can still be used today
    int skillEndTime = 0; // server second in which the garden is ripe, the trip over or the beauty rested
    int spreadCount = 0;  // how often rain can still be called today
    int scaleCost = 0;    // gold for speeding the skill up
    bool isRipe = false;  // the player can fetch what the skill has brought

    static BeautySkillRecord read(ByteReader& body);
};

// What a beauty who has come along has learned.
struct BeautySkillLevelRecord {
    int beautyId = 0;
    int level = 0;
    int exp = 0;
    int maxExp = 0;                           // experience for the next level
    std::vector<BeautySkillRecord> skillInfo; // only the first one counts

    static BeautySkillLevelRecord read(ByteReader& body);
};
