/*
 * Presents the generals who could assist the selected one. Each opening builds the candidates anew
 * from the roster, passes their labels to the window and shows the first of them.
 */
#include "game/features/generals/AssistRoleSelectPanel.h"

#include "core/res/ResourceStore.h"
#include "game/features/generals/AssistRolePopup.h"
#include "game/features/generals/PetRosterController.h"
#include "game/frame/ControllerRegistry.h"

AssistRoleSelectPanel::AssistRoleSelectPanel() : window_(own<AssistRolePopup>()) {
    window_->clickCallBack = {this, &AssistRoleSelectPanel::onWindowClick};
}

void AssistRoleSelectPanel::onShow() {
    // A copy, so that erasing the selected general leaves the roster itself whole.
    std::vector<Ref<PetInfoRecord>> candidates = controllers().pet().petList;
    std::erase(candidates, controllers().pet().getSelectedPet());
    std::vector<std::string> labels;
    for (const Ref<PetInfoRecord>& pet : candidates)
        labels.push_back("LV:" + std::to_string(pet->level) + " " + pet->name);
    window_->setRoleList(labels);
    // Without candidates the window keeps the values it had.
    if (!candidates.empty())
        window_->setAssistRoleData(candidates.front());
    window_->setPositionList({ResourceStore::getLang("assistRole_front"), ResourceStore::getLang("assistRole_back")});
}
