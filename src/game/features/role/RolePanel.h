#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"
#include "game/frame/NotBuilt.h"

class Button;

class RolePanel : public UnbuiltView {
public:
    int leftPageId() const { // PanelIds::ROLE_INFO_BOX ... on the left side
        notBuilt("RolePanel::leftPageId");
        return 0;
    }
    void showPage(int) { notBuilt("RolePanel::showPage"); }
    void showMallPage(int) { notBuilt("RolePanel::showMallPage"); }

    void selectPet(const Ref<PetInfoRecord>&) { notBuilt("RolePanel::selectPet"); }
    void updateInfo(const Long64&) { notBuilt("RolePanel::updateInfo"); } // his numbers have changed
    void refreshAssistRole() { notBuilt("RolePanel::refreshAssistRole"); }
    void applyRight(int) { notBuilt("RolePanel::applyRight"); }
    Button* trainBtn() const { // for the tutorial, as the next one
        notBuilt("RolePanel::trainBtn");
        return nullptr;
    }
    Button* assistRoleBtn() const {
        notBuilt("RolePanel::assistRoleBtn");
        return nullptr;
    }

    // The bags: how many slots are open, and what is in one of them.
    void setCapacity(int, int) { notBuilt("RolePanel::setCapacity"); }
    void setItem(int, int, const Ref<ItemInstanceRecord>&, const Long64& = {}) { notBuilt("RolePanel::setItem"); }
    void updateFateSlotInfo(const std::vector<Ref<ItemInstanceRecord>>&) { notBuilt("RolePanel::updateFateSlotInfo"); }
};
