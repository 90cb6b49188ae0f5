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
    int rankPrestige = 0; // prestige in the next prize for the player's rank
    int copper = 0;       // coins in that prize
    int bonusTime = 0;    // server second in which the prize is paid; 0 when none has been announced

    static ArenaInfoRecord read(ByteReader& body);
};

// Somebody whom the player can challenge. A challenge names him by his rank.
struct ArenaRankRecord {
    int rank = 0;
    std::string head; // the name of its picture
    std::string name;
    int level = 0;
    int rankPrestige = 0; // prestige in the prize for this rank
    int copper = 0;       // coins in that prize

    static ArenaRankRecord read(ByteReader& body);
};

// A battle that the player has fought in the arena.
struct ArenaLogRecord {
    std::string opponentName;
    bool isWin = false;
    bool isAttack = false; // the player was the challenger
    int rankChange = 0;    // above 0 when the player has risen
    int rank = 0;          // the player's rank after the battle
    std::string battleReportId;
    int secondsAgo = 0;

    static ArenaLogRecord read(ByteReader& body);
};

// A famous victory. The server's messages contain it, but no window shows it.
struct ArenaNoticeRecord {
    Long64 playerId;
    std::string name;
    int noticeValue = 0;
    std::string notice;

    static ArenaNoticeRecord read(ByteReader& body);
};

// Somebody in the ranking.
struct ArenaOpponentRecord {
    Long64 playerId;
    int rank = 0;
    std::string name;
    int level = 0;
    int rankTrend = 0; // 1 when he has risen, -1 when he has fallen

    static ArenaOpponentRecord read(ByteReader& body);
};
