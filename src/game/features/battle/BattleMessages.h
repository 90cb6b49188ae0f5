#pragma once
#include <string>

// A report's id is a text.
struct BattleMessages {
    static void CG_PLAY_BATTLE_REPORT(const std::string& reportId); // the answer plays like any battle
    static void CG_BATTLE_PLAY_FINISH(const std::string& reportId); // the player has left the battle
};
