#pragma once
#include "core/data/Long64.h"
#include "game/data/PropertyPair.h"
#include "runtime/base/Bytes.h"

#include <string>

// How the player stands in the arena.
struct ArenaInfoRecord {
    int rank = 0;
    int winCount = 0;
    int battleForce = 0;
    int rankPrestige = 0; // the next prize for his rank, in prestige
    int copper = 0;       // and in coins
    int bonusTime = 0;    // when he gets it, in server seconds; 0: nobody knows yet

    static ArenaInfoRecord read(ByteReader& body);
};

// Somebody whom the player can challenge. The rank says whom a challenge means.
struct ArenaRankRecord {
    int rank = 0;
    std::string head;
    std::string name;
    int level = 0;
    int rankPrestige = 0; // the prize for this rank
    int copper = 0;

    static ArenaRankRecord read(ByteReader& body);
};

// A battle that the player has fought in the arena.
struct ArenaLogRecord {
    std::string opponentName;
    bool isWin = false;
    bool isAttack = false; // he was the challenger
    int rankChange = 0;    // above 0: up
    int rank = 0;          // his own, afterwards
    std::string battleReportId;
    int secondsAgo = 0;

    static ArenaLogRecord read(ByteReader& body);
};

// Somebody in the ranking.
struct ArenaOpponentRecord {
    Long64 playerId;
    int rank = 0;
    std::string name;
    int level = 0;
    int rankTrend = 0; // 1: up, -1: down

    static ArenaOpponentRecord read(ByteReader& body);
};
