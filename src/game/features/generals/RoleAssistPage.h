#pragma once
#include "game/config/PanelIds.h"
#include "game/features/role/RolePageBase.h"

#include <vector>

class ClickableHeadItem;
struct AssistRoleLevelRecord;

// Cultivation: the general whom the window shows wins his next level in a battle, with another general beside him.
class RoleAssistPage : public RolePageBase {
public:
    static constexpr int ID = PanelIds::ROLE_ASSIST_BOX;

    RoleAssistPage();

    void showPet(const PetInfoRecord& pet) override; // the first of the others assists him
    void updatePet(const PetInfoRecord& pet) override;

private:
    enum Position { FRONT = 1, BACK = 2 };

    std::vector<Ref<PetInfoRecord>> candidates() const;
    void showAssistant();
    void showLevel(const std::string& name, const AssistRoleLevelRecord* level);
    void showNext(const AssistRoleLevelRecord* next, int level);
    void setReady(bool ready, const std::string& tip);
    void choose();
    void onChosen(const Ref<PetInfoRecord>& pet);
    void stand(Position position);
    void fight();

    const Ref<BaseTextField> cultivation_, name_, level_, hp_, strength_, intellect_, uniqueSkill_, tip_;
    const Ref<ClickableHeadItem> head_;
    const Ref<Button> frontBtn_, backBtn_, battleBtn_;
    Position position_ = FRONT;
    Long64 assistantId_;
};
