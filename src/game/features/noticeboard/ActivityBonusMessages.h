#pragma once
#include <string>

// Requests of the notice board.
struct ActivityBonusMessages {
    static void CG_QUERY_ACTIVITY_BONUS();
    static void CG_GET_BONUS(int kind, int bonusId);
    static void CG_PRIZE_PLATFORM_ACTIVE(const std::string& code); // claims the gift that has this code
};
