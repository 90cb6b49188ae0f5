#pragma once
#include "game/frame/NotBuilt.h"

#include <vector>

class GeneralRecruitPanel : public UnbuiltView {
public:
    void setJobList(const std::vector<int>&) { notBuilt("GeneralRecruitPanel::setJobList"); } // to choose from
    // 0: everybody, 1: whom the tavern recommends
    void showHireTab(int) { notBuilt("GeneralRecruitPanel::showHireTab"); }
    // How many the player may have; -1: as before.
    void updateTeamCount(int = -1) { notBuilt("GeneralRecruitPanel::updateTeamCount"); }
    void updatePrestige() { notBuilt("GeneralRecruitPanel::updatePrestige"); }
    void addListeners() { notBuilt("GeneralRecruitPanel::addListeners"); } // harmless when they listen already
};
