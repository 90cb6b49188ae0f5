#pragma once
#include "core/mvc/IController.h"
#include "game/features/camp/CampBattleRecords.h"

// The battle of the camps, as the server tells of it. Its scene is never taken from under a fight: when the battle has
// ended meanwhile, the scene closes once the player has left the fight.
class CampBattleController : public IController {
public:
    void exitCampIfPending(); // the player has left a fight of the camps
    bool autoStart() const;   // his men fight on by themselves

    // ---- What the server says

    void onCampOpen(); // for everybody
    void onCampInfo(const CampInfo& info);
    void onCampStarted(); // the player waits for an opponent
    void onCampStopped(); // the player waits no more
    void onFightList(const std::vector<CampFightRecord>& fights);
    void onSideList(const std::vector<CampSideRecord>& sides);
    void onScore(const CampScoreRecord& score);
    void onMemberInfo(const CampMemberRecord& member);
    void onHeartenValue(int percent);
    void onHeartenFail();
    void onSelfFight(int amount1, int amount2); // what the player has got without an opponent
    void onCampClose();

    void clear() override { exitPending_ = false; }

private:
    bool exitPending_ = false;
};
