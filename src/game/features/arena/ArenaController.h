#pragma once
#include "core/mvc/IController.h"
#include "game/features/arena/ArenaRecords.h"

#include <vector>

// The arena is a ladder of players: whoever beats somebody above him takes a higher rank. Now and then the player's
// rank brings him a prize, which waits on the HUD.
class ArenaController : public IController {
public:
    std::vector<ArenaLogRecord> challengeLog; // the battles of the player, the newest first
    int refusedPurchases = 0;                 // of further challenges

    // ---- What the server says

    void onArenaInfo(const ArenaInfoRecord& info, const std::vector<ArenaRankRecord>& challengers,
                     const std::vector<ArenaLogRecord>& log);
    void onChallengeResult(const ArenaInfoRecord& info, const std::vector<ArenaRankRecord>& challengers,
                           const ArenaLogRecord& battle);
    void onHeroList(const std::vector<ArenaOpponentRecord>& players);
    void onBuyResult(bool success);                       // of a further challenge
    void onBonusInfo(int rank, int copper, int prestige); // a prize waits
    void onBonusClear();                                  // the player has received the prize

    void clear() override { challengeLog.clear(); }
};
