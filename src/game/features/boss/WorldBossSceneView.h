#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/boss/WorldBossGround.h"
#include "game/features/boss/WorldBossRecords.h"
#include "game/features/cooldowns/CdRecord.h"

class BaseTextField;
class BossActionRow;
class BossCdQueueItem;
class BossDamageBoard;
class BossDamageDetailView;
class BossTopArea;

// The scene of the world boss. His life is shown above the ground, the buttons of the player below it, and the damage
// board at the lower right. While the player's men rest, the scene is grey; its colours come back with the time.
class WorldBossSceneView : public SceneBackground {
public:
    WorldBossSceneView();

    const Ref<WorldBossGround> ground = make<WorldBossGround>();

    Callback<void(int kind)> inspireCallBack; // BossInspireTypes
    Callback<void()> exitCallBack;
    Callback<void()> timeOverCallBack; // each second from the end on, while the scene is on the screen

    void setBossInfo(const WorldBossInfoRecord& boss);
    void updateHp(int currentHp);
    void playHit(int damage, double delay, double riseTime);
    void setOwnDamage(int damage);
    void setRankList(const std::vector<BossRankRecord>& ranking);
    void setHeartenValue(int percent);
    void showHeartenSuccess();
    void showHeartenFail();
    void setRebirthInfo(int times, int cost);
    void updateCd(const Ref<CdRecord>& record);
    bool canAct() const; // the boss can be attacked, and the player's men are rested
    bool isSeen() const { return isSeen_; }

    void show() override;
    void leave() override;
    void clear() override;

private:
    void addBoards();
    void tick();
    void showTimes(int now);
    void showCd();
    void showDetail(bool show);

    const Ref<BossTopArea> topArea_;
    const Ref<BossActionRow> actions_;
    const Ref<BossDamageBoard> board_;
    const Ref<BossDamageDetailView> detail_;
    const Ref<BossCdQueueItem> wait_;
    const Ref<Sprite> countdown_ = make<Sprite>(); // until the boss can be attacked
    const Ref<BaseTextField> countdownText_;
    int maxHp_ = 0;
    int startTime_ = 0;
    int endTime_ = 0; // of the boss; 0 before the server has told of him
    int lastSecond_ = -1;
    bool isSeen_ = false;
};
