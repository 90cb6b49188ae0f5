#pragma once
#include <string>
#include <vector>

// What one fighter does, or what happens to him.
struct BattleRoundActionData {
    // Kinds, in their order within a round.
    static constexpr int BUFF_ACTION = 0;    // health, morale or buffs change outside of an attack
    static constexpr int ATTACK_ACTION = 1;  // he attacks
    static constexpr int DEFENCE_ACTION = 2; // what that attack does to all whom it hits: `actionList`
    static constexpr int ONDEPLOY_ACTION = 3;

    // Bits of `actionStatus`.
    static constexpr int DEAD = 1;
    static constexpr int COUNTER = 2;
    static constexpr int DIS_CLOSE = 4;
    static constexpr int DIS_LONG = 8;
    static constexpr int ATK_COMMON = 16;
    static constexpr int ATK_SKILL = 32;
    static constexpr int CRT_CRIT = 64;
    static constexpr int CRT_CRITICAL = 128; // a deadly strike
    static constexpr int DEF_DODGE = 256;
    static constexpr int DEF_PARRY = 512;
    static constexpr int SUB_ON = 1024; // a substitute enters

    int roundIndex = 0;
    int actionType = BUFF_ACTION;
    std::vector<BattleRoundActionData> actionList;
    int sourcePos = 0; // whose action it is: who attacks, or who is hit
    int targetPos = 0; // whom he attacks; the slot that a substitute takes
    int hpChange = 0;  // negative: damage
    int moraleChange = 0;
    std::string roleEffect; // plays on him; "0" or nothing: none
    std::string buffAdd;    // plays on an attacker when he begins
    int buffFlag = 0;       // all buffs that he has afterwards: BattleBuffFlags
    int actionStatus = 0;

    bool has(int status) const { return actionStatus & status; }
    bool isClose() const { return has(DIS_CLOSE) && !has(DIS_LONG); }    // he runs up to his target
    bool isCommon() const { return has(ATK_COMMON) && !has(ATK_SKILL); } // no skill
};
