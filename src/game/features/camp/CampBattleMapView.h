#pragma once
#include "core/mvc/IView.h"
#include "game/features/camp/CampBattleRecords.h"

class CampBattleSceneView;
struct Offer;

// Leads the player through the battle of the camps. The player lets his men fight, once or on and on, and inspires
// them. The server finds the opponents.
class CampBattleMapView : public IView {
public:
    CampBattleMapView();
    ~CampBattleMapView() override;

    bool isOpen() const { return isOpen_; } // also below a fight
    bool autoStart() const;

    void setInfo(const CampInfo& info);
    void updateScore(const CampScoreRecord& score);
    void heartenSucceeded(int percent);
    void heartenFailed();
    void showStreak(const CampMemberRecord& member);
    void updateSides(const std::vector<CampSideRecord>& sides);
    void setCampStarted(bool started);
    void addFightResult(const CampFightRecord& fight);

    void show() override; // does nothing when the camp is open
    void close() override;
    void leave();      // closes the scene and tells the server
    void forgetLast(); // empties what is left of the last battle, for the next one

private:
    void startOrStop();
    void setAutoStart(bool on);
    void inspire(int kind);
    void setHeartenValue(int percent);
    Offer wine() const;

    CampBattleSceneView& scene();

    Ref<CampBattleSceneView> scene_; // made when there is something to show
    int heartenValue_ = 0;           // in percent
    int speeches_ = 0;               // that the server has not answered yet
    int failedWines_ = 0;
    bool isOpen_ = false;
};
