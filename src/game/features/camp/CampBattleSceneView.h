#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/camp/CampBattleRecords.h"

class BaseTextField;
class Button;
class CampBattleResultLog;
class CampBossGroupView;
class FadeDriftText;
class FlickerNumberText;
class SkinBitmap;
class TabBar;

// The scene of the camp. The log of the fights is in the middle; the score of the player and his buttons are below it.
class CampBattleSceneView : public SceneBackground {
public:
    static constexpr int FOR_EXPERIENCE = 1, FOR_GOLD = 2; // kinds of inspiration
    static constexpr int MOST_HEARTEN = 100;               // percent; nobody can be inspired any more

    CampBattleSceneView();
    ~CampBattleSceneView() override;

    Callback<void()> startCallBack; // the player wants to fight, or to stop when he has started
    Callback<void(bool on)> autoStartCallBack;
    Callback<void(int kind)> inspireCallBack;
    Callback<void()> exitCallBack;

    void updateScore(const CampScoreRecord& score);
    void setExperience(int points);
    void setRemainTime(int milliseconds);
    void updateRights(bool autoStart, bool seniorInspire);
    void showStreak(const CampMemberRecord& member); // a streak of up to three fights is not shown
    void updateSides(const std::vector<CampSideRecord>& sides);
    void setHeartenValue(int percent);
    void showHeartenFail(int experience);
    void addFightResult(const CampFightRecord& fight, bool own);

    bool isStarted() const { return isStarted_; }
    void setStarted(bool started);
    bool autoStart() const { return isAutoStart_; }

    void show() override;
    void leave() override;
    void clear() override;   // the scene has left the row of scenes
    void destroy() override; // forgets the last battle

private:
    void addPanel();
    void addTitle();
    void addInspiration();
    void addBar();
    Ref<Button> addRowButton(const std::string& skin, const Callback<void()>& tapped);
    Ref<Sprite> addBox(int width);
    void layoutRow();

    void tick();
    void showTime();
    void setAutoStart(bool on);
    void onAutoStart();
    void onExit();
    void showList(int tab);
    void openPlayerList();

    const Ref<SkinBitmap> panel_, bar_;
    const Ref<Sprite> middle_ = make<Sprite>(); // the panel with the log, and what stands beside it
    const Ref<Sprite> row_ = make<Sprite>();
    Ref<BaseTextField> streak_, time_, heartenUnit_;
    Ref<FlickerNumberText> experience_, hearten_;
    Ref<Button> goldButton_, experienceButton_, startButton_, autoStartButton_;
    Ref<BaseTextField> current_, best_, won_, lost_, prestige_, money_;
    Ref<CampBattleResultLog> allResult_, myResult_;
    Ref<TabBar> tabs_;
    Ref<FadeDriftText> fail_;
    Ref<CampBossGroupView> players_; // made when they are first shown
    std::vector<CampSideRecord> sides_;

    bool isStarted_ = false;
    bool isAutoStart_ = false;
    int endTime_ = 0; // in server seconds
    int lastSecond_ = -1;
};
