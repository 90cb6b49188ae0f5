#pragma once
#include "core/mvc/IController.h"
#include "game/features/arena/ArenaRecords.h"

#include <vector>

// The arena is a ladder: the player rises by beating those above him. Now and then his rank brings him a prize, which
// waits on the HUD.
class ArenaController : public IController {
public:
    std::vector<ArenaLogRecord> challengeLog; // of his battles, the newest first

    // ---- What the server says

    void onArenaInfo(const ArenaInfoRecord& info, const std::vector<ArenaRankRecord>& challengers,
                     const std::vector<ArenaLogRecord>& log);
    void onChallengeResult(const ArenaInfoRecord& info, const std::vector<ArenaRankRecord>& challengers,
                           const ArenaLogRecord& battle);
    void onHeroList(const std::vector<ArenaOpponentRecord>& players);
    void onBuyResult(bool success);
    void onBonusInfo(int rank, int copper, int prestige);
    void onBonusClear(); // the prize has been paid

    void clear() override { challengeLog.clear(); }
};
