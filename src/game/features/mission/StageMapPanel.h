#pragma once
#include "game/frame/NotBuilt.h"

class StageMapPanel : public UnbuiltView {
public:
    int missionId() const { // whose stages it shows
        notBuilt("StageMapPanel::missionId");
        return 0;
    }
    void selectStage(int, bool) { notBuilt("StageMapPanel::selectStage"); }
    void updateWipeoutCd() { notBuilt("StageMapPanel::updateWipeoutCd"); }
};
