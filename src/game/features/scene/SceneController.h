#pragma once
#include "core/mvc/IController.h"
#include "game/features/scene/HeroWay.h"
#include "game/features/scene/SceneInfoData.h"
#include "game/frame/PendingRequest.h"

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

// What the server has told of the world's places. The hero can find his way through them by himself, see HeroWay. Other
// features send him from here:
//
//   controllers().scene().findway(quest->submitTarget);
class SceneController : public IController {
public:
    SceneController();
    ~SceneController() override;

    SceneInfoData* getSceneInfo(int sceneId) const; // nothing until the player has been there
    void enterScene(int sceneId);                   // from the world map. The server tells of a new scene first
    // Whether the player has asked for it from there, and the server has not let him in: he waits, or it has refused.
    bool isShut(int sceneId) const { return asked_.contains(sceneId); }
    void openWorldMap();
    void leaveWorldMap(); // ends the way of the hero too. The next `openWorldMap` asks the server again
    // The server lets the player into a scene. False when that answers a request which the player has given up since:
    // he has turned back on the world map, or chosen another scene.
    bool isStillWanted(int sceneId);

    // ---- The way that the hero finds by himself

    void findway(const FindPathTargetRecord& target) { way_->begin(target); }
    bool findingWay() const { return way_->isUnderWay(); }
    void endWay() { way_->end(); }

    // For the missions: their list has arrived, a list of stages has arrived, the state of a stage has changed.
    void continueFindWay() { way_->missionsReceived(); }
    void finishFindWay() { way_->stagesReceived(); }
    bool pointFindStage() { return way_->pointFindStage(); }

    HeroWay& way() const { return *way_; } // for the scenes through which the way leads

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

    std::map<int, Ref<SceneInfoData>> sceneInfoMap_;
    std::vector<SceneNpcLocatedRecord> mysteriousNpcs_;
    std::map<int, PendingRequest> asked_; // scenes that the server has not let the player into yet
    int wanted_ = -1;                     // the last scene that the player has asked for, as long as he waits for it
    bool isGetWorldMap_ = false;          // the client has asked for the world map, and has no answer yet
    bool hasSceneList_ = false;           // the world map has something to show
    const Ref<HeroWay> way_ = make<HeroWay>();
};
