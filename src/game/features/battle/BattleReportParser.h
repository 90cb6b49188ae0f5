#pragma once
#include "game/features/battle/BattleFighterData.h"
#include "game/features/battle/BattleResultData.h"
#include "game/features/battle/BattleRoundActionData.h"
#include "game/features/battle/BattleSideRecord.h"
#include "runtime/base/Ref.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// A battle as the server has decided it: who fights, what happens, how it ends. Each playing of it has its own, as
// health and morale change in it.
class BattleReportParser : public Object {
public:
    // Throws DataError for a text that is no report.
    static Ref<BattleReportParser> decode(std::string_view reportText, int replayFlag, int skipFlag);

    bool replay = false;
    bool isWatchedAgain = false; // at the player's own wish, so he may skip and leave it
    int allowSkip = 0;           // not 0: whoever has the right to may skip it
    struct Sides {
        BattleSideRecord attacker, defender;
    };
    std::optional<Sides> sides; // where the server tells of two players
    std::vector<Ref<BattleFighterData>> fighters;
    std::vector<Ref<BattleFighterData>> substitutes;
    std::vector<BattleRoundActionData> roundActions; // in their order
    BattleResultData result;

    // All files that the battle shows: bodies, effects and its background, each once.
    const std::vector<std::string>& resList() const { return resList_; }
    void addRes(const std::string& path);

    bool skippable() const; // else the player has to watch
    std::vector<Ref<BattleFighterData>> getAttackerFighters() const;
    Ref<BattleFighterData> getWinnerLeader() const; // nobody when there is none
    Ref<BattleFighterData> getLoserLeader() const;

private:
    Ref<BattleFighterData> leaderOf(bool attackers) const;

    std::vector<std::string> resList_;
};
