#pragma once
#include "core/data/Long64.h"
#include "runtime/base/Bytes.h"

#include <string>
#include <vector>

// An enemy of a stage. Those with the same id are of one kind.
struct MissionMonsterRecord {
    int id = 0;
    std::string name;
    int level = 0;
    int iconId = 0; // of its badge, "battle_tt" and this number

    static MissionMonsterRecord read(ByteReader& body);
};

// A player who has won at a stage, and the record of that battle.
struct StagePlayerRecord {
    Long64 userId;
    std::string name;
    int level = 0;
    std::string reportId; // for BattleMessages::CG_PLAY_BATTLE_REPORT

    static StagePlayerRecord read(ByteReader& body);
};

// What the server tells of a stage before it is fought.
struct StageDetailRecord {
    int stageId = 0;
    int missionId = 0;
    std::string name;
    int exp = 0;
    int coin = 0;
    int yueli = 0;
    std::vector<MissionMonsterRecord> monsters; // one for each fighter
    std::vector<int> rewardItemIds;             // kinds that may be won; 0 leaves its place empty
    std::vector<StagePlayerRecord> reports;
    int monsterForce = 0;

    static StageDetailRecord read(ByteReader& body);
};
