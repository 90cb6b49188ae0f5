#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/convoy/ConvoyRecords.h"

#include <vector>

class ConvoyBoatList;
class ConvoyPreparePanel;
class ConvoyProwessBuffIcon;
class ConvoyStatusBar;

// The river with the boats that cross it, and a band below it that tells what the player can do. While he prepares his
// own boat, that takes the place of the others.
class ConvoySceneView : public SceneBackground {
public:
    ConvoySceneView();
    ~ConvoySceneView() override;

    Callback<void(const ConvoyBoatRecord&)> attackCallBack;
    Callback<void(int kind)> speedCallBack; // ConvoySpeedTypes
    Callback<void()> exitCallBack;
    Callback<void()> goneCallBack; // out of the row of scenes

    void setBoatTemplates(const std::vector<ConvoyBoatTemplateRecord>& grades);
    void updateBoats(const std::vector<ConvoyBoatRecord>& boats); // new ones, and those that have changed
    void removeBoats(const std::vector<Long64>& ownerIds);
    void removeAllBoats();
    void updateEnemies(const std::vector<Long64>& ids);
    void updateLog(const ConvoyAttackNoticeRecord& notice);
    void showMilitaryInfo(const ConvoyHelpAskRecord& guard);
    void showBoatList(); // in place of the preparation

    ConvoyStatusBar& logArea() const { return *logArea_; }
    ConvoyPreparePanel& modifiedBoatArea() const { return *modifiedBoatArea_; }

    void show() override;
    void leave() override;
    void clear() override;   // out of the row of scenes
    void destroy() override; // for the next player

private:
    void openPrepareArea();
    void tick(int now);

    const Ref<Sprite> middleLayer_ = make<Sprite>();
    const Ref<ConvoyBoatList> boatListArea_;
    const Ref<ConvoyPreparePanel> modifiedBoatArea_;
    const Ref<ConvoyStatusBar> logArea_;
    const Ref<ConvoyProwessBuffIcon> militaryItem_;
    int lastSecond_ = -1; // in which the countdowns were written
};
