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

// A battle as the server has decided it: who fights, what happens, how it ends. Each time that the battle is played it
// is decoded anew, since health and morale change in the records.
class BattleReportParser : public Object {
public:
    // Throws DataError for a text that is no report.
    static Ref<BattleReportParser> decode(std::string_view reportText, int replayFlag, int skipFlag);

    bool replay = false;
    bool isWatchedAgain = false; // the player has asked to see it again, so he may skip and leave it
    int allowSkip = 0;           // not 0: players who have the right to may skip the battle
    struct Sides {
        BattleSideRecord attacker, defender;
    };
    std::optional<Sides> sides; // in a battle between two players
    std::vector<Ref<BattleFighterData>> fighters;
    std::vector<Ref<BattleFighterData>> substitutes;
    std::vector<BattleRoundActionData> roundActions; // in the order in which they happen
    BattleResultData result;

    // All files that the battle shows: bodies, effects and its background, each once.
    const std::vector<std::string>& resList() const { return resList_; }
    void addRes(const std::string& path);

    bool skippable() const; // false: the player has to watch it to the end
    std::vector<Ref<BattleFighterData>> getAttackerFighters() const;
    Ref<BattleFighterData> getWinnerLeader() const; // nothing when nobody leads
    Ref<BattleFighterData> getLoserLeader() const;

private:
    Ref<BattleFighterData> leaderOf(bool attackers) const;

    std::vector<std::string> resList_;
};
