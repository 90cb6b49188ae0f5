#pragma once
#include "core/data/Long64.h"
#include "runtime/base/Bytes.h"

#include <string>

// A boat on the river. Each player has one at most, so it is known by its owner.
struct ConvoyBoatRecord {
    Long64 ownerId;
    int ownerLevel = 0;
    std::string ownerName;
    std::string guildName;  // the owner's guild; empty without one
    int copperReward = 0;   // coins on board
    int prestigeReward = 0; // prestige on board
    int escortState = 0;    // 0 to 2: how the boat's tip speaks of the guard
    Long64 escortId;        // the player who guards the boat
    std::string escortName;
    int tmplId = 0;         // grade of the boat, 1 to 5
    int endTime = 0;        // the boat arrives, in server seconds
    int interceptCount = 0; // times that the boat has been stopped

    static ConvoyBoatRecord read(ByteReader& body);
};

// A grade of boats, 1 to 5.
struct ConvoyBoatTemplateRecord {
    int id = 0;
    std::string icon;
    std::string name;
    int bonusPrestige = 0;
    int bonusCopper = 0; // the player's level adds to it
    int color = 0;       // quality

    static ConvoyBoatTemplateRecord read(ByteReader& body);
};

// How far the refit of a boat has come. It has four slots; each shows one of five pictures, 0 to 4.
struct ConvoyRefitRecord {
    int slot = 0;         // the slot under work, 1 to 4
    int slotImage = 0;    // picture of the slot under work
    int defaultImage = 0; // picture of slots still to come
    int successImage = 0; // picture of finished slots

    static ConvoyRefitRecord read(ByteReader& body);
};

// A friend who can be asked for an escort.
struct ConvoyFriendRecord {
    Long64 id;
    int level = 0;
    std::string name;
    int expireTime = 0; // number that the list names in state 1
    int state = 0;      // 1 to 3: how the list describes the friend. Others are not listed

    static ConvoyFriendRecord read(ByteReader& body);
};

// Another player who can be asked for an escort.
struct ConvoyStrangerRecord {
    Long64 id;
    std::string name;

    static ConvoyStrangerRecord read(ByteReader& body);
};

// A boat has been stopped and robbed.
struct ConvoyAttackNoticeRecord {
    Long64 ownerId; // the owner of the boat
    std::string attackerName;
    int firstAmount = 0;
    int secondAmount = 0;

    static ConvoyAttackNoticeRecord read(ByteReader& body);
};

// A player who keeps watch over the river for a while.
struct ConvoyHelpAskRecord {
    int expireTime = 0; // in server seconds
    std::string playerRoleName;
    std::string avatarRes; // his figure

    static ConvoyHelpAskRecord read(ByteReader& body);
};
