#pragma once
#include "game/config/PanelIds.h"
#include "game/features/role/RolePageBase.h"

#include <vector>

class ClickableHeadItem;
struct AssistRoleLevelRecord;

// Cultivation: the general whom the window shows wins his next level in a battle, with another general beside him. The
// assistant stays for the next battle, until the player chooses another one or turns to another page.
class RoleAssistPage : public RolePageBase {
public:
    static constexpr int ID = PanelIds::ROLE_ASSIST_BOX;

    RoleAssistPage();

    void showPet(const PetInfoRecord& pet) override;
    void updatePet(const PetInfoRecord& pet) override;

private:
    enum Position { FRONT = 1, BACK = 2 };

    void onClose() override;
    std::vector<Ref<PetInfoRecord>> candidates() const; // who can assist: all generals but the one who is cultivated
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
    Position position_ = FRONT; // of the assistant
    Long64 assistantId_;
    Long64 petId_;     // the general who is cultivated
    int closings_ = 0; // the page closes for each battle
};
