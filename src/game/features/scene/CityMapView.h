#pragma once
#include "game/features/scene/HeroAvatar.h"
#include "game/features/scene/SceneBuildingRecord.h"
#include "game/frame/NotBuilt.h"

// The scene that the player is in: its buildings, and his hero who runs from one to the other.
class CityMapView : public UnbuiltView {
public:
    int currentSceneId() const { return -1; } // also while another scene is shown; -1 before the first
    void setCurrentSceneId(int) { notBuilt("CityMapView::setCurrentSceneId"); } // enters it
    void refresh() { notBuilt("CityMapView::refresh"); }                        // back into the current scene

    SceneBuildingRecord *curBuildingData() const { return nullptr; } // where the hero stands or runs to
    HeroAvatar *hero() {                                             // none in the cover edition
        notBuilt("CityMapView::hero");
        return nullptr;
    }
    void setPracticeState(bool) { notBuilt("CityMapView::setPracticeState"); }
    void refreshFollowers() { notBuilt("CityMapView::refreshFollowers"); }
    void refreshBeautyFollower() { notBuilt("CityMapView::refreshBeautyFollower"); }
    void refreshEudemonFollower() { notBuilt("CityMapView::refreshEudemonFollower"); }

    void refreshQuestMarks() { notBuilt("CityMapView::refreshQuestMarks"); }
    // An effect of ResourcePaths, in the middle of the screen or where the hero stands.
    void playEffect(const std::string &, int /*times*/ = 1, bool /*centred*/ = true) {
        notBuilt("CityMapView::playEffect");
    }
    void clickFunctionBuilding() { notBuilt("CityMapView::clickFunctionBuilding"); } // the first without people
    void showPathTip(bool) { notBuilt("CityMapView::showPathTip"); }                 // "walking by himself"
};
