#pragma once
#include "core/mvc/IController.h"
#include "game/features/battle/BattleReportParser.h"

#include <string>

// Takes the battles that the server sends, loads the files that they show, and has them played.
class BattleController : public IController {
public:
    void clear() override;

    void playReport(const std::string& reportText, int replayFlag, int skipFlag);
    // Replays a battle between two players. The last three tell how it ended and what it has brought.
    void playPvpReport(const std::string& reportText, const BattleReportParser::Sides& sides, int outcome, int coins,
                       int prestige);
    void replay();           // the last one once more
    bool isUnderWay() const; // loads, or is shown until the player leaves it

private:
    Ref<BattleReportParser> decode(const std::string& reportText, int replayFlag, int skipFlag);
    void load(const Ref<BattleReportParser>& report);

    std::string lastReport_;
    bool isLoading_ = false;
};
