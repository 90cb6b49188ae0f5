#pragma once
#include "core/mvc/IView.h"
#include "game/features/scene/SceneBuildingRecord.h"

class AutoPathTipIndicator;
class CitySceneLayer;
class HeroAvatar;
struct Notification;
struct SceneInfoData;

// The city that the player is in, with its buildings, and the hero who runs from one to the other. Where the hero
// arrives, the building's function opens.
class CityMapView : public IView {
public:
    CityMapView();
    ~CityMapView() override;

    int currentSceneId() const { return currentSceneId_; } // also while another scene is shown; -1 before the first
    bool isIn(int sceneId) const { return !isInHolyCity_ && currentSceneId_ == sceneId; }
    void setCurrentSceneId(int sceneId); // enters the scene
    void moveToHolyCity();               // the player is in the holy city now, which has a view of its own
    void refresh();                      // shows the city again in which the player is
    void show() override;
    CitySceneLayer& displayRoot() const { return *map_; }

    SceneBuildingRecord* curBuildingData() const { return curData_; } // where the hero stands or runs to
    HeroAvatar* hero();                                               // none in the cover edition
    void setPracticeState(bool practising);
    void refreshFollowers();
    void refreshBeautyFollower();
    void refreshEudemonFollower();

    void refreshBuildings(); // people have come to a building, or have left
    void refreshQuestMarks();
    // An effect of ResourcePaths, in the middle of the screen or where the hero stands.
    void playEffect(const std::string& effectName, int times = 1, bool centred = true);

    void moveToBuilding(const Notification& move);
    void walkToTarget(int targetId, int buildingId, int kind); // the last part of a HeroWay
    void clickFunctionBuilding();                              // opens the first building where no people stand
    void showPathTip(bool show);                               // see AutoPathTipIndicator

    void close() override {}
    void clear() override;

private:
    void moveTo(int sceneId, bool isHolyCity);
    void showScene(const Ref<SceneInfoData>& scene);
    void placeHero(SceneBuildingRecord& building);
    void onArrive(const Ref<SceneBuildingRecord>& building);
    void clickNpcHandler(const Notification& click);
    void exitCity();
    void propChangeHandler();

    const Ref<CitySceneLayer> map_;
    const Ref<AutoPathTipIndicator> pathTip_;
    int currentSceneId_ = -1;
    bool isInHolyCity_ = false; // the id does not tell, since another city may have the same one
    int currBuilding_ = -1;     // none while the hero runs
    Ref<SceneBuildingRecord> curData_;
    std::vector<Ref<SceneBuildingRecord>> buildings_; // of the scene that was shown last
    bool isHeroInit_ = false;
};
