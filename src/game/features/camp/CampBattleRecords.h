#pragma once
#include "core/data/Long64.h"

#include <string>
#include <vector>

// A player in the battle of the camps, and how many fights he has won in a row.
struct CampMemberRecord {
    std::string name;
    int winStreak = 0;

    static CampMemberRecord read(ByteReader& body);
};

// What the player has done and won in this battle.
struct CampScoreRecord {
    int prestigeTotal = 0;
    int moneyTotal = 0;
    int winCount = 0;
    int loseCount = 0;
    int bestStreak = 0;
    int currentStreak = 0;

    static CampScoreRecord read(ByteReader& body);
};

// A fight that is over. When no opponent was found, there is no winner, and the player stands as the loser together
// with what he gets.
struct CampFightRecord {
    Long64 winnerId;
    std::string winnerName;
    int winnerSide = 0;
    int winnerAmount2 = 0;   // second amount for the winner; the log calls it coins
    int streakEndAmount = 0; // for the winner, who has ended the loser's streak
    int winnerAmount1 = 0;   // first amount for the winner; the log calls it prestige
    int winnerStreak = 0;
    Long64 loserId;
    std::string loserName;
    int loserSide = 0;
    int loserAmount2 = 0;
    int loserAmount1 = 0;
    int loserStreak = 0; // the streak that this fight has ended

    static CampFightRecord read(ByteReader& body);
};

struct CampLevelNameRecord {
    int level = 0;
    std::string name;

    static CampLevelNameRecord read(ByteReader& body);
};

struct CampSideRecord {
    int side = 0; // 1 or 2
    std::vector<CampLevelNameRecord> highGroup;
    std::vector<CampLevelNameRecord> lowerGroup;

    static CampSideRecord read(ByteReader& body);
};

// All that the server tells a player who comes into the camp.
struct CampInfo {
    int remainMs = 0;                // until the battle ends
    bool autoStartRight = false;     // the player may let his men fight on by themselves
    bool seniorInspireRight = false; // the player may inspire his men for gold
    int heartenValue = 0;            // in percent
    CampMemberRecord member;
    CampScoreRecord score;
    std::vector<CampSideRecord> sides;
};
