#pragma once
#include "core/config/SceneTypeIds.h"
#include "core/mvc/IController.h"
#include "game/features/mission/MissionDropLabel.h"
#include "game/features/mission/MissionRecord.h"
#include "game/features/mission/StageDetailRecord.h"
#include "game/features/mission/StageRecord.h"
#include "game/features/scene/BuildingFunctionHandler.h"

#include <map>
#include <optional>

// The missions that the server has told of, with their stages. The server's news change the records in place, so a
// window that shows them has only to draw them again.
class MissionController : public IController, public BuildingFunctionHandler {
public:
    using Missions = std::vector<Ref<MissionRecord>>;
    using Stages = std::vector<Ref<StageRecord>>;

    // Opens the list of a city's missions, after asking for it if need be.
    void loadMissionList(int sceneId);
    // Returns nothing for a list that is not known yet, and asks the server. The answer goes to the list's window.
    const Missions* getMissionList(int sceneId) const;
    const Missions* requestEliteMissions() const; // asks in any case, since elite missions change from day to day

    // The answers to these open the mission or stage, unless the player has gone to another scene meanwhile.
    void requestStageList(int missionId);
    void requestStageDetail(int stageId);

    // These return nothing when there is no such mission or stage.
    Ref<MissionRecord> getMission(int id) const;
    Ref<MissionRecord> getNormalMission(int id) const;
    Ref<MissionRecord> getEliteMission(int id) const; // asks the server when the list is not known yet
    Ref<StageRecord> getStage(int missionId, int stageId) const;
    // The stage itself, or the nearest one before it that the player can enter.
    Ref<StageRecord> getReachableStage(int missionId, int stageId) const;

    const Stages& getStageList(int missionId) const; // empty until the mission has been opened
    std::string getStageTitle(int missionId) const;  // the name of a picture, for ResourcePaths::getSceneTextIcon
    bool hasPassedStage(int missionId) const;
    bool isInMission() const; // the map with the stages of a mission is open

    // ---- What the server says

    void setMissionList(int sceneId, const Missions& missions);
    void setEliteMissionList(const Missions& missions);
    void setStageList(int missionId, const std::string& titleImage, int missionKind, const Stages& stages);
    void showStageDetail(const StageDetailRecord& detail);
    void updateMissionState(int missionId, int state, int starTotal);
    void updateStageState(int stageId, int missionId, int state, int stars, int missionStarCount, int missionProgress);
    void showMissionNotice(const std::string& text);
    void setLimitedStages(int missionId, const std::vector<int>& stageIds);

    // One line for each kind of enemy, in the order in which they come.
    static std::vector<MissionDropLabel> sumMosnterNum(const std::vector<MissionMonsterRecord>& monsters);

    int functionId() const override { return SceneTypeIds::FUNC_OPEN_MISSION; }
    bool openFunction(int sceneId) override; // false for an unknown list, which the server opens

    void clear() override;

private:
    struct StageMap {
        Stages stages;
        std::string titleImage;
    };

    void updateView(const Missions& missions, bool opens = true);

    std::map<int, Missions> missionList_; // by the id of their city
    std::optional<Missions> eliteMissionList_;
    std::map<int, StageMap> stageList_; // by the id of their mission
};
