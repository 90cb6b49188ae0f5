#pragma once
#include "core/mvc/IController.h"
#include "game/features/boss/WorldBossRecords.h"
#include "runtime/base/Ref.h"

struct SceneInfoData;
struct SceneObjectPropsRecord;

// All players of a server attack the world boss together. This controller hands the server's news of him to his scene.
// When the boss goes during a battle, the scene closes only after the player has left the battle.
class WorldBossController : public IController {
public:
    void closeBossIfPending(); // the player has left a battle

    // ---- What the server says

    void onBossSceneInfo(const Ref<SceneInfoData>& scene, const std::vector<SceneObjectPropsRecord>& objects);
    void onBossInfo(const WorldBossInfoRecord& boss, const BossRankRecord& own,
                    const std::vector<BossRankRecord>& ranking, const std::vector<BossScenePlayerRecord>& players);
    void onMyDamage(int totalDamage);
    void onBossBody(const std::string& body);
    void onBossDamage(int currentHp, const std::vector<BossPlayerDamageRecord>& hits);
    void onRankList(const std::vector<BossRankRecord>& ranking);
    void onScenePlayers(const std::vector<BossScenePlayerRecord>& players);
    void onBossHeartenSuccess(int percent);
    void onBossHeartenFail();
    void onRebirthInfo(int times, int cost);
    void onBossActEnd(); // the boss has gone
    void onBossExit();   // this player is let go

    void clear() override { exitPending_ = false; }

private:
    void close();

    bool exitPending_ = false;
};
