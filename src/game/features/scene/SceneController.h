#pragma once
#include "core/mvc/IController.h"
#include "game/data/FindPathTargetRecord.h"
#include "game/features/scene/SceneInfoData.h"
#include "runtime/time/Tween.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

struct NpcFunctionRecord;
struct NpcLocationRecord;
struct Notification;
struct PlayerListRowRecord;
struct SceneIconPointRecord;
struct SceneNpcLocatedRecord;
struct SceneObjectPropsRecord;

// What the server has told of the world's places, and the way through them: the hero walks by himself to an NPC, a
// stage of a mission or a function.
//
//   ControllerRegistry::instance().scene().findway(quest->submitTarget);
class SceneController : public IController {
public:
    SceneController();
    ~SceneController() override;

    SceneInfoData* getSceneInfo(int sceneId) const; // nothing until the player has been there
    void enterScene(int sceneId);                   // from the world map; the server tells of a new one first
    void openWorldMap();
    void leaveWorldMap(); // on his own way; when he comes back, the server is asked again

    // The steps follow each other half a second apart, and each waits for what the server has to tell first.
    void findway(const FindPathTargetRecord& target);
    void findNpc(int npcId, int buildingId); // who is in the same city: at once
    bool findingWay() const { return findingWay_; }
    void setFindingWay(bool finding); // false: he has arrived, or goes his own way
    void breakOff();                  // he cannot go on

    // From the missions: a list of them has arrived, a list of stages has arrived, a stage's state has changed.
    void continueFindWay();
    void finishFindWay();
    bool pointFindStage(); // whether the stage that is looked for is marked on the stage map

    // ---- What the server says

    void sceneInfoReceived(const Ref<SceneInfoData>& scene, const std::vector<SceneObjectPropsRecord>& objects);
    void worldMapReceived(int currentSceneId, const std::vector<Ref<SceneIconPointRecord>>& scenes);
    void npcDialogReceived(int npcId, const std::string& text, const std::vector<NpcFunctionRecord>& options);
    void onScenePlayers(const std::vector<Ref<PlayerListRowRecord>>& players);
    void mysteriousNpcsAdded(const std::vector<SceneNpcLocatedRecord>& npcs);
    void mysteriousNpcsRemoved(const std::vector<NpcLocationRecord>& places);

    void init() override;
    void clear() override;

private:
    void mapBgLoadComplete(const Notification& ready);
    void updateNPCTOBuilding();

    void nextStep(void (SceneController::*step)(), int waits = 0);
    void findSceneStep();
    void findBuildStep();
    void setOff();
    void walkStep();
    void findMissionStep();

    std::map<int, Ref<SceneInfoData>> sceneInfoMap_;
    std::vector<Ref<SceneIconPointRecord>> sceneList_; // on the last world map
    std::vector<SceneNpcLocatedRecord> mysteriousNpcs_;
    bool isGetWorldMap_ = false;      // it has been asked for
    bool isWorldMapOpen_ = false;     // to the player, when it was
    std::optional<int> awaitedScene_; // the new one that has been asked for

    bool findingWay_ = false;
    std::optional<FindPathTargetRecord> target_;
    Tween step_;
    int waits_ = 0;       // how often it has been put off, as the server has not answered
    int sceneBefore_ = 0; // that was shown when he was about to set off
};
