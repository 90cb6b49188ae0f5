#pragma once
#include "game/data/PetInfoRecord.h"
#include "game/frame/NotBuilt.h"

class RolePanel : public UnbuiltView {
public:
    void selectPet(const Ref<PetInfoRecord> &) { notBuilt("RolePanel::selectPet"); }
    void updateInfo(const Long64 &) { notBuilt("RolePanel::updateInfo"); } // his numbers have changed
    void refreshAssistRole() { notBuilt("RolePanel::refreshAssistRole"); }
};
