#pragma once
#include "core/data/Long64.h"
#include "runtime/base/Bytes.h"

#include <string>

// A boat on the river. Each player has one at most, so it is known by its owner.
struct ConvoyBoatRecord {
    Long64 ownerId;
    int ownerLevel = 0;
    std::string ownerName;
    std::string guildName; // of the owner; empty without one
    int copperReward = 0;  // what it carries
    int prestigeReward = 0;
    int escortState = 0; // 0 to 2: how its tip words who guards it
    Long64 escortId;     // who guards it
    std::string escortName;
    int tmplId = 0;         // its grade
    int endTime = 0;        // when it arrives, in server seconds
    int interceptCount = 0; // how often it has been stopped

    static ConvoyBoatRecord read(ByteReader& body);
};

// A grade of boats, 1 to 5.
struct ConvoyBoatTemplateRecord {
    int id = 0;
    std::string icon;
    std::string name;
    int bonusPrestige = 0;
    int bonusCopper = 0; // to which the player's level adds
    int color = 0;       // quality

    static ConvoyBoatTemplateRecord read(ByteReader& body);
};

// How far the refit of a boat has come. It has four slots; each shows one of five pictures, 0 to 4.
struct ConvoyRefitRecord {
    int slot = 0;         // that the next refit works on, 1 to 4
    int slotImage = 0;    // in that one,
    int defaultImage = 0; // in those after it,
    int successImage = 0; // and in those that are done

    static ConvoyRefitRecord read(ByteReader& body);
};

// A friend who can be asked for an escort.
struct ConvoyFriendRecord {
    Long64 id;
    int level = 0;
    std::string name;
    int expireTime = 0; // only told in state 1
    int state = 0;      // 1 to 3: how he is described. Others are not shown

    static ConvoyFriendRecord read(ByteReader& body);
};

// Anybody else who can be asked for one.
struct ConvoyStrangerRecord {
    Long64 id;
    std::string name;

    static ConvoyStrangerRecord read(ByteReader& body);
};

// Somebody has stopped a boat, and taken so much from it.
struct ConvoyAttackNoticeRecord {
    Long64 ownerId; // of the boat
    std::string attackerName;
    int firstAmount = 0;
    int secondAmount = 0;

    static ConvoyAttackNoticeRecord read(ByteReader& body);
};

// Who keeps watch over the river for a while.
struct ConvoyHelpAskRecord {
    int expireTime = 0; // in server seconds
    std::string playerRoleName;
    std::string avatarRes; // his figure

    static ConvoyHelpAskRecord read(ByteReader& body);
};
