#pragma once
#include "demo/server/DemoFeature.h"

#include <map>
#include <vector>

struct DemoMission;

// The campaigns: four for each city and four elite ones, with six to ten stages each. A stage that is won opens the
// next one. Stages are numbered 1000 times their mission, and on from 1; the first mission of a city has the city's
// number.
class MissionFeature : public DemoFeature {
public:
    explicit MissionFeature(DemoPlayer& owner);

    void showMissions(int city); // the player has come to the building where they begin
    void won(int stage, int stars);

private:
    void CG_GET_NORMAL_MISSION_LIST(ByteReader& body);
    void CG_GET_ELITE_MISSION_LIST(ByteReader&);
    void CG_GET_STAGE_LIST(ByteReader& body);
    void CG_GET_STAGE_DETAIL(ByteReader& body);
    void CG_ENTER_STAGE(ByteReader& body);
    void CG_STAGE_WIPEOUT(ByteReader& body);
    void CG_ELITE_STAGE_WIPEOUT(ByteReader& body);
    void CG_REFRESH_RAID(ByteReader& body);

    int& stars(int stage) const;   // 0 until it is won
    int& isSwept(int stage) const; // today; only elite stages are
    int stateOf(int stage) const;  // MissionStageStates
    int stateOf(const DemoMission& mission) const;
    int starsOf(const DemoMission& mission) const;
    void writeMissions(ByteWriter& body, const std::vector<const DemoMission*>& missions) const;
    void sendStages(const DemoMission& mission);
    void tellStage(int stage);
    bool spend(int stamina);                  // false when there is not as much
    std::string reward(int stage, int times); // says what it was
    std::vector<int> find(int stage);         // what lies there this time
    void notice(const std::string& text);

    std::map<int, std::vector<std::string>> reports_; // how others have won, by the stage
};
