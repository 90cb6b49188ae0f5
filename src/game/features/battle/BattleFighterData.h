#pragma once
#include "runtime/base/Ref.h"

#include <string>

// One fighter of a battle. Health, morale and place change while it is played.
struct BattleFighterData : Object {
    int pos = 0; // the fighter's slot, see BattleConstants
    bool isAttacker = false;
    int hp = 0;
    int maxHp = 0;
    int morale = 0;
    int maxMorale = 0;
    std::string head;
    std::string body; // the name of the fighter's animation
    std::string name;
    std::string skillName;
    int level = 0;
    int abilishType = 0; // the title that a defender bears, if any
    int leaderFlag = 0;  // whether he leads his side
    int color = 0;       // quality
    bool isDead = false;
};
