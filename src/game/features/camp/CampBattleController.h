#pragma once
#include "core/mvc/IController.h"
#include "game/features/camp/CampBattleRecords.h"

// In the battle of the camps the players of a server stand on two sides and fight one another in pairs. This controller
// hands the server's news of the battle to its scene. When the battle ends during a fight, the scene closes only after
// the player has left the fight.
class CampBattleController : public IController {
public:
    void exitCampIfPending(); // the player has left a battle
    bool autoStart() const;   // the player's men fight on by themselves

    // ---- What the server says

    void onCampOpen(); // the battle begins, and players can come
    void onCampInfo(const CampInfo& info);
    void onCampStarted(); // the player waits for an opponent
    void onCampStopped(); // the player waits no more
    void onFightList(const std::vector<CampFightRecord>& fights);
    void onSideList(const std::vector<CampSideRecord>& sides);
    void onScore(const CampScoreRecord& score);
    void onMemberInfo(const CampMemberRecord& member);
    void onHeartenValue(int percent);
    void onHeartenFail();
    void onSelfFight(int amount1, int amount2); // what the player gets when no opponent was found
    void onCampClose();

    void clear() override { exitPending_ = false; }

private:
    bool exitPending_ = false;
};
