#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Bytes.h"

#include <string>
#include <vector>

// A beauty as every player may meet her. Her id is what all other records name her by.
struct BeautyRecord {
    int beautyId = 0;
    std::string name;
    std::string head;      // the picture of a person
    std::string body;      // an effect: her figure
    int rewardType = 0;    // what a gift to her brings: BeautyConstants::TYPE_COIN ...
    int touchTimesMax = 0; // so many gifts today,
    int touchCountMax = 0; // and so many at all
    int touchGain = 0;     // coins or stamina for the first one
    int touchTipValue = 0; // the explanation of gifts ends with it
    int needCoin = 0;      // what the player must have before she comes along; 0: no matter
    int needYuanbao = 0;
    int needPlayerLevel = 0;
    int needPrestige = 0;
    int needBeautyId = 0;               // somebody who has to be with him already
    int color = 0;                      // quality
    std::vector<std::string> needItems; // each "kind=name=amount"
    std::vector<PropertyPair> propList; // what she gives the hero

    static BeautyRecord read(ByteReader& body);
};

// One who has come along.
struct BeautyStateRecord {
    int beautyId = 0;
    int status = 0;     // BeautyConstants::STATE_BE_WITH, STATE_RELAX
    int touchCount = 0; // gifts so far,
    int touchTimes = 0; // and those of today

    static BeautyStateRecord read(ByteReader& body);
};

// How far the player is with the condition that wins somebody.
struct BeautyResultRecord {
    int beautyId = 0;
    int result = 0;

    static BeautyResultRecord read(ByteReader& body);
};

// Such a condition.
struct BeautySignRecord {
    int beautyId = 0;
    int extraType = 0; // BeautyConstants::EXTRA_RECHARGE ...
    int needValue = 0; // the result that meets it
    std::string actText;

    static BeautySignRecord read(ByteReader& body);
};

// The same as BeautyResultRecord for the four who are won by visits, in the order of the cards there.
struct BeautyActionResultRecord {
    int beautyId = 0;
    int result = 0;
    std::vector<PropertyPair> propList; // BEAUTY_GOT_BONUS: the prize has been taken

    static BeautyActionResultRecord read(ByteReader& body);
};

struct BeautySkillRecord {
    int skillId = 0;
    std::string skillIcon; // of an item
    int skillType = 0;     // BeautyConstants::SKILLTYPE_MAKE ...
    std::string skillName;
    std::string skillDesc;
    int useCount = 0;     // how often she can do it yet
    int skillEndTime = 0; // of what is under way, by the server's clock
    int spreadCount = 0;  // how often that can be sped up yet,
    int scaleCost = 0;    // and for how much gold
    bool isRipe = false;  // what it has brought can be fetched

    static BeautySkillRecord read(ByteReader& body);
};

// What one who has come along has learned.
struct BeautySkillLevelRecord {
    int beautyId = 0;
    int level = 0;
    int exp = 0;
    int maxExp = 0;                           // for the next level
    std::vector<BeautySkillRecord> skillInfo; // the first one counts

    static BeautySkillLevelRecord read(ByteReader& body);
};
