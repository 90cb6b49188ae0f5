#pragma once
#include "game/features/battle/BattleResultData.h"

#include <string>

// What a battle has brought, as rich texts. `counted`, from 0 to 1, is how much of each amount they show: a
// CountingText runs them up.
struct BattleSpoils {
    static std::string part(int amount, double counted);
    static std::string part(const std::string& amount, double counted); // one that is no whole number shows as it is

    static std::string coin(const BattleResultData::Money& money, const std::string& amount);
    static std::string coins(const BattleResultData& result, double counted); // of all kinds, in one text
    static std::string prestige(const BattleResultData& result, double counted);
};
