#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/arena/ArenaRecords.h"
#include "game/features/cooldowns/CdRecord.h"

#include <vector>

class ArenaBattleLogLine;
class ArenaOpponentHead;
class BaseTextField;
class CdQueueItem;
class LoadImage;
class SkinBitmap;

// The arena: at the left how the player stands, in the middle his last battles, at the right his picture, and along the
// lower edge those whom he can challenge.
class ArenaSceneView : public SceneBackground {
public:
    ArenaSceneView();

    Callback<void(int rank)> challengeCallBack;
    Callback<void(const std::string& reportId, const std::string& question)> replayCallBack;
    Callback<void()> buyCallBack;     // another challenge
    Callback<void()> endWaitCallBack; // to the next one
    Callback<void()> landlordsCallBack;
    Callback<void()> exitCallBack;
    Callback<void()> goneCallBack; // out of the row of scenes

    void setMyInfo(const ArenaInfoRecord& info);
    void setTimes(int left, bool canBuy); // challenges
    void setCd(const Ref<CdRecord>& record);
    int quickCdCost() const; // 0 when the wait cannot be ended
    void setChallengers(std::vector<ArenaRankRecord> opponents);
    void setLogs(const std::vector<ArenaLogRecord>& battles);

    void show() override;
    void leave() override;
    void clear() override;   // out of the row of scenes
    void destroy() override; // for the next player

private:
    void addMyself();
    double addOpponents();
    void addLog(double room);
    Ref<BaseTextField> addText(Sprite& parent, const std::string& styleName, const std::string& key = "");
    Ref<Button> addButton(Sprite& parent, const std::string& key, const std::string& styleName,
                          const Callback<void()>& tapped);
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

    std::vector<Ref<ArenaOpponentHead>> heads_; // from the right
    Ref<BaseTextField> cdLabel_, cdTime_;
    Ref<Button> cdButton_;
    const Ref<CdQueueItem> wait_; // never shown: it tells the time that is left and its price

    ArenaInfoRecord info_;
    int lastSecond_ = -1; // in which the countdowns were written
};
