#pragma once
#include <string>
#include <vector>

// How a battle ends, and what it brings.
struct BattleResultData {
    struct Item {
        std::string icon;
        std::string name;
        std::string color;
        std::string count;
    };
    struct Money {
        std::string type;
        std::string count;
    };

    std::string id;         // of the report
    int attackWin = 0;      // 1: the attackers have won, 2: they have lost
    int battleType = 0;     // BattleConstants::STAGE_PVE ...
    std::string background; // a map
    std::string title;      // a picture of the scene
    bool canFightAgain = false;
    int attackFirstBattVal = 0; // the side with the higher value acts first
    int defenceFirstBattVal = 0;
    std::string cultivatePet; // the general for whom an assistant has fought
    int attackTeamSkillType = 0;
    int defenceTeamSkillType = 0;
    std::string landownerResultType; // the end of the text's key that tells how landlords have fought
    std::string attackerEudemon;     // an animation, or nothing
    std::string defencerEudemon;

    std::vector<Item> bonusItems;
    std::vector<Money> coinBonuses;
    int expBonus = 0;
    int prestigeBonus = 0;
    int yueliBonus = 0;
    int stageStar = 0;
    int attackScore = 0;
    int defenceScore = 0;
    int totalDamage = 0; // done to a boss
    int extraCoinCoeff = 0;
    int maxHpBonus = 0;
    std::string cultivateLevel;

    bool hasWon() const { return attackWin == 1; }
};
