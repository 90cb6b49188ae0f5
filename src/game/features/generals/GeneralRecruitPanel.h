#pragma once
#include "game/frame/NotBuilt.h"

#include <vector>

class GeneralRecruitPanel : public UnbuiltView {
public:
    void setJobList(const std::vector<int>&) { notBuilt("GeneralRecruitPanel::setJobList"); } // to choose from
    void showHireTab(int) {
        notBuilt("GeneralRecruitPanel::showHireTab");
    } // 0: everybody, 1: whom the tavern recommends
    void updateTeamCount(int = -1) {
        notBuilt("GeneralRecruitPanel::updateTeamCount");
    } // how many the player may have; -1: as before
    void updatePrestige() { notBuilt("GeneralRecruitPanel::updatePrestige"); }
    void addListeners() { notBuilt("GeneralRecruitPanel::addListeners"); } // harmless when they listen already
};
