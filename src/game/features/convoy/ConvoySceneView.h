#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/convoy/ConvoyRecords.h"

#include <vector>

class ConvoyBoatList;
class ConvoyPreparePanel;
class ConvoyProwessBuffIcon;
class ConvoyStatusBar;

// The scene of the river: the boats that cross it, and the status bar below them. While the player prepares his own
// boat, the preparation takes the place of the boats.
class ConvoySceneView : public SceneBackground {
public:
    ConvoySceneView();
    ~ConvoySceneView() override;

    Callback<void(const ConvoyBoatRecord&)> attackCallBack;
    Callback<void()> exitCallBack;

    void setBoatTemplates(const std::vector<ConvoyBoatTemplateRecord>& grades);
    void updateBoats(const std::vector<ConvoyBoatRecord>& boats); // new ones, and those that have changed
    void removeBoats(const std::vector<Long64>& ownerIds);
    void removeAllBoats();
    void updateEnemies(const std::vector<Long64>& ids);
    void updateLog(const ConvoyAttackNoticeRecord& notice);
    void showMilitaryInfo(const ConvoyHelpAskRecord& guard);
    void showBoatList(); // takes the place of the preparation

    ConvoyBoatList& boatListArea() const { return *boatListArea_; }
    ConvoyStatusBar& logArea() const { return *logArea_; }
    ConvoyPreparePanel& modifiedBoatArea() const { return *modifiedBoatArea_; }

    void show() override;
    void leave() override;
    void clear() override; // the scene has left the row of scenes

private:
    void openPrepareArea();
    void tick(int now);

    const Ref<Sprite> middleLayer_ = make<Sprite>();
    const Ref<ConvoyBoatList> boatListArea_;
    const Ref<ConvoyPreparePanel> modifiedBoatArea_;
    const Ref<ConvoyStatusBar> logArea_;
    const Ref<ConvoyProwessBuffIcon> militaryItem_;
    int lastSecond_ = -1; // the countdowns were written in it
};
