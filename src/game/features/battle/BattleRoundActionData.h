#pragma once
#include <string>
#include <vector>

// What one fighter does, or what happens to him.
struct BattleRoundActionData {
    // Kinds, in their order within a round.
    static constexpr int BUFF_ACTION = 0;    // health, morale or buffs change without an attack
    static constexpr int ATTACK_ACTION = 1;  // the fighter attacks
    static constexpr int DEFENCE_ACTION = 2; // what that attack does to each fighter whom it hits: see `actionList`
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
    int sourcePos = 0; // the slot of the fighter whose action this is: he attacks, or he is hit
    int targetPos = 0; // the slot of the fighter who is attacked, or the slot that a substitute takes
    int hpChange = 0;  // negative: damage
    int moraleChange = 0;
    std::string roleEffect; // an effect that plays on the fighter; "0" or an empty text: none
    std::string buffAdd;    // an effect that plays on an attacker when the attack begins
    int buffFlag = 0;       // all buffs that the fighter has afterwards: BattleBuffFlags
    int actionStatus = 0;

    bool has(int status) const { return actionStatus & status; }
    bool isClose() const { return has(DIS_CLOSE) && !has(DIS_LONG); }    // the attacker runs up to the target
    bool isCommon() const { return has(ATK_COMMON) && !has(ATK_SKILL); } // an attack without a skill
};
