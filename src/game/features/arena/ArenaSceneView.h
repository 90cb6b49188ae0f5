#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/arena/ArenaRecords.h"
#include "game/features/cooldowns/CdRecord.h"

#include <optional>
#include <vector>

class ArenaBattleLogLine;
class ArenaOpponentHead;
class BaseTextField;
class CdQueueItem;
class LoadImage;
class SkinBitmap;

// The arena. At the left stands how the player is doing, in the middle are his last battles, at the right is his
// picture, and along the lower edge are those whom he can challenge.
class ArenaSceneView : public SceneBackground {
public:
    ArenaSceneView();

    Callback<void(int rank)> challengeCallBack;
    Callback<void(const std::string& reportId, const std::string& question)> replayCallBack;
    Callback<void()> buyCallBack;     // the player wants another challenge
    Callback<void()> endWaitCallBack; // the player does not want to rest
    Callback<void()> landlordsCallBack;
    Callback<void()> exitCallBack;

    void setMyInfo(const ArenaInfoRecord& info);
    void setTimes(int left, bool canBuy);    // how many challenges are left, and whether gold buys more
    void setCd(const Ref<CdRecord>& record); // the rest between two challenges
    void setChallengers(std::vector<ArenaRankRecord> opponents);
    void setLogs(const std::vector<ArenaLogRecord>& battles);

    void show() override;
    void leave() override;

private:
    void addMyself();
    double addOpponents(); // gives back the height that is left for all else
    void addLog(double room);
    DisplayObject* opponentTarget() const;

    void placeBody();
    void tick();
    void showBonus();
    void showCd();

    const Ref<LoadImage> body_;
    const Ref<Sprite> myself_ = make<Sprite>();
    Ref<BaseTextField> name_, numbers_, times_, timesOver_;
    Ref<Button> buyButton_;

    const Ref<SkinBitmap> logBg_;
    std::vector<Ref<ArenaBattleLogLine>> logs_;
    Ref<BaseTextField> bonus_;

    std::vector<Ref<ArenaOpponentHead>> heads_; // the first one stands at the right
    Ref<BaseTextField> cdLabel_, cdTime_;
    Ref<Button> cdButton_;
    const Ref<CdQueueItem> wait_; // is never shown, but knows how much time is left

    std::optional<ArenaInfoRecord> info_; // once the server has told
    int lastSecond_ = -1;                 // the server second in which the countdowns were written
};
