#pragma once
#include "core/data/Long64.h"

#include <string>
#include <vector>

// The boss whom all players of a server attack together. Times are the server's, in seconds.
struct WorldBossInfoRecord {
    std::string name;
    int level = 0;
    int maxHp = 0;
    int curHp = 0;
    std::string head;
    std::string body;
    std::vector<int> standBuildingIds; // buildings of the scene where players stand
    std::vector<int> bossBuildingIds;  // buildings that stand for the boss; the first one is his home
    int startTime = 0;                 // the boss can be attacked from then on
    int endTime = 0;                   // the boss goes

    static WorldBossInfoRecord read(ByteReader& body);
};

// What a player has done to the boss so far.
struct BossRankRecord {
    std::string name;
    int totalDamage = 0;
    int heartenPercent = 0; // how much harder the player's men strike since he has inspired them

    static BossRankRecord read(ByteReader& body);
};

// What has become of a player in the scene of the boss.
struct BossListChangeTypes {
    static constexpr int ADD = 0;
    static constexpr int DELETE = 1; // any other number means the same
};

// Another player who has come to the scene of the boss or left it.
struct BossScenePlayerRecord {
    Long64 playerId;
    std::string name;
    std::string bodyRes;
    int status = BossListChangeTypes::ADD;

    static BossScenePlayerRecord read(ByteReader& body);
};

// One attack on the boss.
struct BossPlayerDamageRecord {
    Long64 playerId;
    int hitDamage = 0;

    static BossPlayerDamageRecord read(ByteReader& body) { return {Long64::read(body), body.readInt()}; }
};
