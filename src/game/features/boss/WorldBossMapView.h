#pragma once
#include "core/mvc/IView.h"
#include "game/features/boss/WorldBossRecords.h"
#include "game/features/cooldowns/CdRecord.h"
#include "runtime/time/Tween.h"

class WorldBossSceneView;
struct Offer;
struct SceneBuildingRecord;
struct SceneInfoData;

// Leads the player through the attack on the world boss. The hero runs to the boss, the server fights the battle, and
// then the player's men rest, which gold can shorten. The scene opens and closes when the server says so.
class WorldBossMapView : public IView {
public:
    WorldBossMapView();
    ~WorldBossMapView() override;

    bool isOpen() const { return isOpen_; } // also below a battle

    // ---- What the server says. News of the boss are ignored while no boss is shown.

    void enterScene(const SceneInfoData& scene);
    // Returns false when the scene has no place for the boss.
    bool setBossInfo(const WorldBossInfoRecord& boss, const BossRankRecord& own);
    void setMyDamage(int totalDamage);
    void setBossBody(const std::string& body);
    void showBossDamage(int currentHp, const std::vector<BossPlayerDamageRecord>& hits);
    void setRankList(const std::vector<BossRankRecord>& ranking);
    void updateScenePlayers(const std::vector<BossScenePlayerRecord>& players);
    void heartenSucceeded(int percent);
    void heartenFailed();
    void setRebirthInfo(int times, int cost);
    void updateCd(const Ref<CdRecord>& record);

    void show() override {} // opens with the server's scene
    void close() override;
    void clear() override;

private:
    bool hasBoss() const { return boss_.endTime != 0; }
    void makeScene();
    void addPlayer(const BossScenePlayerRecord& player);
    void onBuilding(const SceneBuildingRecord& building);
    void attack();
    void inspire(int kind); // BossInspireTypes
    Offer wine() const;
    Offer rebirth() const;
    void askToLeave();
    void onGone();

    Ref<WorldBossSceneView> scene_; // made when the first boss comes
    WorldBossInfoRecord boss_;
    int buildingId_ = -1;  // where the hero stands, or runs to
    int heartenValue_ = 0; // in percent
    int speeches_ = 0;     // that the server has not answered yet
    int failedWines_ = 0;
    int rebirthTimes_ = 0;
    int rebirthCost_ = 0;
    bool isOpen_ = false;
    Tween leaving_; // runs while the server may still answer the wish to leave
};
