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
    std::vector<int> standBuildingIds; // of the scene: where players stand
    std::vector<int> bossBuildingIds;  // where he is; the first is his home
    int startTime = 0;                 // when he can be attacked
    int endTime = 0;                   // when he goes

    static WorldBossInfoRecord read(ByteReader& body);
};

// What a player has done to the boss so far.
struct BossRankRecord {
    std::string name;
    int totalDamage = 0;
    int heartenPercent = 0; // how much harder the player's men strike since he has inspired them

    static BossRankRecord read(ByteReader& body);
};

// Another player who has come, or gone.
struct BossScenePlayerRecord {
    static constexpr int ADD = 0; // any other status takes him away

    Long64 playerId;
    std::string name;
    std::string bodyRes;
    int status = ADD;

    static BossScenePlayerRecord read(ByteReader& body);
};

// One attack.
struct BossPlayerDamageRecord {
    Long64 playerId;
    int hitDamage = 0;

    static BossPlayerDamageRecord read(ByteReader& body) { return {Long64::read(body), body.readInt()}; }
};
