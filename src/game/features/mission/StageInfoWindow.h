#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/mission/MissionDropLabel.h"
#include "game/features/mission/StageDetailRecord.h"

#include <vector>

class CdButton;
class LoadImage;
class MissionMonsterItem;
class MissionStageRewardCell;
class MissionSweepCountDialog;
class SkinBitmap;
class StageReportRow;
class TipArea;
struct StageRecord;

// The window of one stage. On the left are the strength of both sides, the enemies, what can be won, and the button for
// the battle; on the right the players who have won there, and the sweep.
class StageInfoWindow : public WindowPanel {
public:
    static constexpr int BONUS_SIZE = 18; // of the bonus items' names

    StageInfoWindow();

    void update(const StageDetailRecord& detail, const std::vector<MissionDropLabel>& monsters,
                const StageRecord& stage, bool isElite);
    void setName(const std::string& name);
    void loadHeroPhoto(const std::string& head);
    void showBattleForce(int mine, int monsters);
    void showBattleReports(const std::vector<StagePlayerRecord>& players, const std::string& stageName);
    void setBonusNames(const std::vector<std::string>& names); // rich text; the line has room for two of them
    void updateCd();
    void closeSweepDialog(); // the next stage does not get an answer that was meant for this one

    Callback<void()> backCallback;
    Callback<void()> battleCallback;
    Callback<void(int times)> sweepCallback;
    Callback<void(const std::string& reportId)> reportCallback;

private:
    static constexpr int MONSTERMAX = 6;
    static constexpr int ITEMMAX = 5;
    static constexpr int REPORTS = 6;

    void addForces(Sprite& area);
    void addMonsters(Sprite& area);
    void addRewards(Sprite& area);
    void addReports(Sprite& area);

    const Ref<BaseTextField> name_;
    const Ref<SkinBitmap> myBar_;
    const Ref<SkinBitmap> monsterBar_;
    const Ref<SkinBitmap> glow_; // where the two bars meet
    const Ref<LoadImage> heroPhoto_;
    Ref<BaseTextField> myForce_, monsterForce_, exp_, coin_, yueli_, strength_, bonusNames_, reportTitle_;
    Ref<BaseTextField> bonusLabel_;
    Ref<TipArea> bonusMore_;
    std::vector<Ref<MissionMonsterItem>> monsters_;
    std::vector<Ref<MissionStageRewardCell>> cells_;
    std::vector<Ref<StageReportRow>> reports_;
    const Ref<CdButton> sweep_;
    const Ref<MissionSweepCountDialog> sweepDialog_;
};
